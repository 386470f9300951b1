#pragma once

#include <string>
#include <vector>

namespace bwk {

class JsonFields;

/// Translates between the game's achievement ids and those of a social platform.
class AchievementMapping {
public:
    static constexpr const char* idInvalidNative = "invalid_native_id";
    static constexpr const char* invalidId = "invalid_id";

    /// The mapping in the game's data.
    static AchievementMapping shipped();

    std::string GetNativeId(const std::string& id) const;
    std::string GetIdFromNativeId(const std::string& nativeId) const;
    std::vector<std::string> nativeIds() const;

    void SetMapping(const std::string& id, const std::string& nativeId);
    void Clear() { idToNativeIdMapping.clear(); }

    void describe(JsonFields& fields);

private:
    struct Entry {
        std::string id;
        std::string nativeId;

        void describe(JsonFields& fields);
    };

    std::vector<Entry> idToNativeIdMapping;
};

} // namespace bwk
