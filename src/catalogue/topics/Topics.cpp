/*
 * Loads the list of topics from its asset and answers lookups by id. Initialize has to run before
 * the lookups can find anything, since both search the list it fills. The translated name goes
 * through findById as well, and a designer's table can be dumped from the same list.
 */
#include "catalogue/topics/Topics.h"

#include "catalogue/FindById.h"
#include "engine/core/Log.h"
#include "foundation/json/JsonAssets.h"

#include <fmt/format.h>
#include <fmt/ranges.h>

namespace bwk {

void Topics::Initialize() {
    Json::readAssetInto("data/topics.json", *this);
}

TopicPtr Topics::findById(std::string_view id) const {
    // The namespace must be spelled out, because the member of the same name hides the free
    // function.
    return bwk::findById(topics, id);
}

std::string Topics::GetTopicNameLocalized(std::string_view id) const {
    if (const TopicPtr topic = findById(id))
        return topic->NameLocalized();
    Log::error(fmt::format("Failed to find localized name for topic with id {}", id));
    return std::string(id);
}

void Topics::DebugLogGenreWeightings(const std::string& folder) const {
    std::string table = fmt::format("Name;{}\n", fmt::join(GENRE_IDS, ";"));
    for (const TopicPtr& topic : topics) {
        // A topic without weightings still gets a full row, filled with the default weights. The
        // columns match the header as long as the weights stand in the order of GENRE_IDS.
        const GenreWeightings weightings = topic->genreWeightings.value_or(GenreWeightings());
        table += fmt::format("{};{}\n", topic->name, fmt::join(weightings.weights, ";"));
    }
    Files::write(folder + "/GenreWeightings.csv", table);
    Log::info(table);
}

void Topics::describe(JsonFields& fields) {
    fields.required("topics", topics);
}

} // namespace bwk
