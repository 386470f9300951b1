#pragma once

#include <functional>
#include <limits>
#include <map>
#include <string>
#include <type_traits>
#include <utility>

namespace bwk {

class JsonValue;

/// What one read or write does differently: what it refuses, and the converters that it uses in place of the usual form
/// of a type.
///
/// A record cannot know which catalogue its pointers lead into, so whoever reads or writes it says so here.
class JsonContext {
public:
    using Converter = std::function<void(JsonValue& value, void* member)>;

    /// For the game's own files, in which a key that no record reads is a slip.
    bool refusesUnknownKeys = false;
    /// Reading refuses a text of more bytes.
    std::size_t longestText = std::numeric_limits<std::size_t>::max();

    /// Hands every member of type `T` to `converter`, in both directions. Serves class and pointer types.
    template <class T>
    void convert(std::function<void(JsonValue&, T&)> converter) {
        converters[&typeTag<T>] = [converter = std::move(converter)](JsonValue& value, void* member) {
            converter(value, *static_cast<T*>(member));
        };
    }

    /// Stores every `Pointer` as `{"id": id}`. An id that `find` does not know reads as null.
    template <class Pointer>
    void convertById(std::function<Pointer(const std::string& id)> find) {
        convert<Pointer>([find = std::move(find)](auto& value, Pointer& record) {
            if (value.writing())
                record ? value.writeId(record->id) : value.writeNull();
            else
                record = value.isNull() ? nullptr : find(value.readId());
        });
    }

    template <class T>
    const Converter* converterFor() const {
        const auto found = converters.find(&typeTag<T>);
        return found == converters.end() ? nullptr : &found->second;
    }

private:
    /// Its address tells types apart, incomplete ones too.
    template <class T>
    static inline char typeTag = 0;

    std::map<const void*, Converter> converters;
};

} // namespace bwk
