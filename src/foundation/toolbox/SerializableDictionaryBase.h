#pragma once

#include <map>
#include <optional>
#include <vector>

namespace bwk {

/// A map that is stored as two parallel arrays, for formats whose keys can only be texts.
template <typename Key, typename Value>
class SerializableDictionaryBase : public std::map<Key, Value> {
public:
    /// Fills the arrays. An empty map leaves both absent.
    void OnBeforeSerialize() {
        dropArrays();
        if (this->empty())
            return;
        _keys.emplace();
        _values.emplace();
        for (const auto& [key, value] : *this) {
            _keys->push_back(key);
            _values->push_back(value);
        }
    }

    /// Takes over the arrays if both are there. A key without a value gets the default; a repeated key keeps its last.
    void OnAfterDeserialize() {
        if (_keys && _values) {
            this->clear();
            _values->resize(_keys->size());
            for (std::size_t i = 0; i < _keys->size(); ++i)
                (*this)[(*_keys)[i]] = (*_values)[i];
        }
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
