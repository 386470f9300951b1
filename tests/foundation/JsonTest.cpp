/*
 * Exercises the JSON layer through a sample record that holds one member of each supported form.
 * The tests read and write it back, fill an existing object, compare error messages and convert
 * pointers by id. One description function on the record serves both directions, so reading and
 * writing cannot disagree about the keys.
 */
#include "foundation/json/Json.h"

#include <gtest/gtest.h>

namespace bwk {
namespace {

enum class Shelf { top, bottom };

// Names are looked up by the enumerator's value, so they must keep the order of Shelf. The unnamed
// parameter only selects the overload by type.
JsonEnumNames jsonEnumNames(Shelf) {
    static constexpr std::array<std::string_view, 2> names{"top", "bottom"};
    return names;
}

struct Author {
    std::string id;
};

struct Book {
    std::string title;
    double price = 0;
    float weight = 0;
    std::int64_t sold = 0;
    std::optional<int> edition;
    Shelf shelf = Shelf::top;
    std::map<Shelf, bool> allowed;
    std::vector<bool> read;
    std::pair<std::string, bool> loan;
    std::vector<std::pair<std::string, int>> chapters;
    std::vector<std::shared_ptr<Book>> sequels;
    std::string note;

    // The order of the calls is the order of the keys in the written text, which the round trip
    // compares literally.
    void describe(JsonFields& fields) {
        fields.required("title", title);
        fields("price", price);
        fields("weight", weight);
        fields("sold", sold);
        fields("edition", edition);
        fields("shelf", shelf);
        fields("allowed", allowed);
        fields("read", read);
        fields("loan", loan);
        fields.orderedMap("chapters", chapters);
        fields.nullWhenEmpty("sequels", sequels);
        fields.whenSet("note", note);
        // Repeats the title under a second key, which is not taken back when reading.
        fields.writeOnly("Name", title);
    }
};

std::string errorOfReading(const std::string& text) {
    try {
        Json::read<Book>(text);
    } catch (const JsonError& error) {
        return error.what();
    }
    return "no error";
}

TEST(Json, KeepsEveryFormThroughARoundTrip) {
    // Each member has a trap: 1.4 must not come out with the extra digits of a float widened to
    // double, the largest 64-bit integer would lose precision as a double, and "z" must stay ahead
    // of "a". An enum is a number as a value but a name as a key. The empty note leaves no key at
    // all.
    const std::string text = R"({"title":"Ä [{\"","price":1.0,"weight":1.4,"sold":9223372036854775807,"edition":null,)"
                             R"("shelf":1,"allowed":{"bottom":true},"read":[true,false],)"
                             R"("loan":{"Key":"Ann","Value":true},"chapters":{"z":1,"a":2},"sequels":null,)"
                             R"("Name":"Ä [{\""})";
    EXPECT_EQ(Json::write(Json::read<Book>(text)), text);
}

TEST(Json, LeavesAbsentMembersAloneAndIgnoresUnknownKeys) {
    Book book;
    book.price = 5;
    // Reading is looser than writing: an enum is also accepted by name, and 2.0 passes as a whole
    // number. The absent price keeps its 5.
    Json::readInto(R"({"colour":1,"shelf":"bottom","edition":2.0,"title":"A"})", book);
    EXPECT_EQ(book.price, 5);
    EXPECT_EQ(book.shelf, Shelf::bottom);
    EXPECT_EQ(book.edition, 2);
}

TEST(Json, ErrorsNameTheKey) {
    // The path counts list elements from zero, and the null sequel before the faulty one is
    // accepted, hence index 1. The last row must be refused by a depth limit, before nested calls
    // use up the stack.
    const std::pair<std::string, std::string> cases[] = {
        {R"({"title":"A","sequels":[null,{"title":3}]})", "sequels[1].title: expected a text"},
        {R"({"title":null})", "title: is missing"},
        {R"({"title":"A","edition":3000000000})", "edition: is out of range"},
        {R"({"title":"A","edition":1.5})", "edition: expected a whole number"},
        {R"({"title":"A","shelf":2})", "shelf: is out of range"},
        {"[]", "The JSON text: expected an object"},
        {std::string(100'000, '['), "The JSON text is nested too deeply"},
    };
    for (const auto& [text, error] : cases)
        EXPECT_EQ(errorOfReading(text), error);
    EXPECT_THROW(Json::read<Book>(R"({"title":"A)"), JsonError);
}

TEST(Json, NumbersThatAreNotFiniteStayReadable) {
    // JSON has no notation for these values, so NaN comes back as 0 and negative infinity as the
    // lowest double.
    const std::vector<double> numbers{std::numeric_limits<double>::quiet_NaN(),
                                      -std::numeric_limits<double>::infinity()};
    EXPECT_EQ(Json::read<std::vector<double>>(Json::write(numbers)),
              (std::vector<double>{0, std::numeric_limits<double>::lowest()}));
}

TEST(Json, CatalogueRecordsAreStoredById) {
    const Author known{"ann"};
    JsonContext context;
    // An id that the lookup doesn't know becomes a null pointer, and is written as null
    // afterwards, so the unknown id itself does not survive.
    context.convertById<const Author*>([&](const std::string& id) { return id == known.id ? &known : nullptr; });

    const auto authors = Json::read<std::vector<const Author*>>(R"([{"id":"ann"},{"id":"gone"}])", context);
    EXPECT_EQ(authors, (std::vector<const Author*>{&known, nullptr}));
    EXPECT_EQ(Json::write(authors, context), R"([{"id":"ann"},null])");
}

} // namespace
} // namespace bwk
