#pragma once

#include <map>
#include <optional>
#include <string>
#include <string_view>

namespace bwk {

struct LocaElement {
    std::string localizedText;
    std::optional<std::string> comment;
};

/// A table of label texts by code.
class LocaData {
public:
    /// Reads `{"locaVersion": 1, "locaData": {code: {"localizedText", "comment"}}}`. Throws on anything else.
    static LocaData FromJson(std::string_view json);

    // Read.
    int ElementCount() const { return static_cast<int>(locaData.size()); }
    bool ContainsKey(const std::string& code) const { return locaData.contains(code); }
    std::optional<std::string> TryGetValue(const std::string& code) const;

    // Write.
    void SetOrReplace(const std::string& code, LocaElement element);
    void Add(const LocaData& other, bool replaceExisting);
    void Add(const std::map<std::string, std::string>& texts, bool replaceExisting);

    // Export for translators, in the order of the codes.
    std::string ToSimpleCSV() const;
    std::string ToSimpleJson() const;

    std::map<std::string, LocaElement> locaData;
};

} // namespace bwk
