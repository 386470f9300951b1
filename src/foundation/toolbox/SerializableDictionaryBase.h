#pragma once

#include "foundation/json/JsonFields.h"

#include <map>
#include <optional>
#include <vector>

namespace bwk {

/// A map with keys of any kind. JSON holds it as two parallel arrays, `{"_keys": [...], "_values": [...]}`.
template <typename Key, typename Value>
class SerializableDictionaryBase : public std::map<Key, Value> {
public:
    /// Fills the arrays. An empty map leaves both absent.
    void OnBeforeSerialize() {
        dropArrays();
        if (this->empty())
            return;
        std::vector<Key>& keys = _keys.emplace();
        std::vector<Value>& values = _values.emplace();
        for (const auto& [key, value] : *this) {
            keys.push_back(key);
            values.push_back(value);
        }
    }

    /// Takes over the arrays if both are there. A key without a value gets the default; a repeated key keeps its last.
    void OnAfterDeserialize() {
        if (_keys && _values) {
            const std::vector<Key>& keys = _keys.value();
            const std::vector<Value>& values = _values.value();
            this->clear();
            for (std::size_t i = 0; i < keys.size(); ++i)
                (*this)[keys[i]] = i < values.size() ? values[i] : Value();
        }
        dropArrays();
    }

    void describe(JsonFields& fields) {
        if (fields.writing())
            OnBeforeSerialize();
        fields.whenSet("_keys", _keys);
        fields.whenSet("_values", _values);
        if (fields.reading())
            OnAfterDeserialize();
        dropArrays();
    }

    std::optional<std::vector<Key>> _keys;
    std::optional<std::vector<Value>> _values;

private:
    void dropArrays() {
        _keys.reset();
        _values.reset();
    }
};

} // namespace bwk
