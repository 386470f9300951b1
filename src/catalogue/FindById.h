#pragma once

#include <string_view>

namespace bwk {

/// The first record with this id in a list of pointers; null when there is none.
template <typename List>
typename List::value_type findById(const List& records, std::string_view id) {
    for (const auto& record : records) {
        if (record && record->id == id)
            return record;
    }
    return nullptr;
}

} // namespace bwk
