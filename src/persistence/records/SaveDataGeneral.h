#pragma once

#include <map>
#include <string>

namespace bwk {

class JsonFields;

/// The general dictionary: all small values in one record, so that one write takes them to the cloud.
struct SaveDataGeneral {
    /// Counts the changes.
    int version = 1;
    std::map<std::string, std::string> data;

    /// Empty when there is no such key.
    std::string valueOf(const std::string& key) const;
    void change(const std::string& key, const std::string& value);

    void describe(JsonFields& fields);
};

} // namespace bwk
