#pragma once

#include <optional>
#include <string>

namespace bwk {

struct ScrambleSettings {
    std::string salt = "!w1nt3rf0xj4ckd4wl1ngqu3z!";
    // Turn these off to read the preferences file while developing.
    bool encryptKeys = true;
    bool encryptValues = true;
};

/// Preferences that are stored scrambled for one device. This deters casual editing; it keeps no secrets.
class EncryptedPlayerPrefs {
public:
    explicit EncryptedPlayerPrefs(ScrambleSettings settings = {});

    // Read. An entry that is missing, empty or not a number gives the default.
    std::optional<std::string> GetString(const std::string& key) const;
    bool GetBool(const std::string& key, bool defaultValue) const;
    int GetInt(const std::string& key, int defaultValue) const;
    float GetFloat(const std::string& key, float defaultValue) const;

    // Write.
    void SetString(const std::string& key, const std::string& value);
    void SetBool(const std::string& key, bool value) { SetString(key, value ? "true" : "false"); }
    void SetInt(const std::string& key, int value) { SetString(key, std::to_string(value)); }
    void SetFloat(const std::string& key, float value);

private:
    std::string storedKey(const std::string& key) const;
    std::string scramble(const std::string& text) const;
    std::string unscramble(const std::string& stored) const;

    ScrambleSettings settings;
    std::u16string passphrase;
};

} // namespace bwk
