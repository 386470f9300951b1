/*
 * Stores every entry as text, with its key and its value scrambled on the way in and unscrambled
 * on the way out. The typed readers and writers all go through `GetString` and `SetString`, which
 * apply the two switches in the settings. The passphrase comes from the device and the salt, so
 * entries can only be read back with the same device identifier, salt and switches.
 */
#include "foundation/toolbox/EncryptedPlayerPrefs.h"

#include "engine/system/Preferences.h"
#include "engine/system/Unicode.h"
#include "foundation/toolbox/Caesar.h"
#include "foundation/toolbox/CryptoTools.h"
#include "foundation/toolbox/DeviceHelpers.h"

#include <fmt/format.h>

#include <charconv>

namespace bwk {
namespace {

// The whole text must be the number: "12" gives 12, while "12px", " 12", an empty text or a value
// too large for the type gives the fallback.
template <typename Number>
Number parseOr(const std::optional<std::string>& text, Number fallback) {
    if (!text)
        return fallback;
    Number number{};
    const auto [end, error] = std::from_chars(text->data(), text->data() + text->size(), number);
    return error == std::errc() && end == text->data() + text->size() ? number : fallback;
}

} // namespace

// The passphrase reads the salt from `settings`, not from `chosen`, which has been moved from by
// then. This relies on `settings` being declared before `passphrase`.
EncryptedPlayerPrefs::EncryptedPlayerPrefs(ScrambleSettings chosen)
    : settings(std::move(chosen)),
      passphrase(Unicode::toUtf16(CryptoTools::MD5(DeviceHelpers::DeviceId() + settings.salt))) {}

std::optional<std::string> EncryptedPlayerPrefs::GetString(const std::string& key) const {
    const std::string stored = Preferences::getString(storedKey(key));
    // The store's empty answer stands for a missing entry, so a saved empty string also reads as
    // missing.
    if (stored.empty())
        return std::nullopt;
    return settings.encryptValues ? unscramble(stored) : stored;
}

bool EncryptedPlayerPrefs::GetBool(const std::string& key, bool defaultValue) const {
    const auto text = GetString(key);
    // Any stored text other than "true" counts as false, even "1" or "True"; the default is for
    // missing entries only.
    return text ? *text == "true" : defaultValue;
}

int EncryptedPlayerPrefs::GetInt(const std::string& key, int defaultValue) const {
    return parseOr(GetString(key), defaultValue);
}

float EncryptedPlayerPrefs::GetFloat(const std::string& key, float defaultValue) const {
    return parseOr(GetString(key), defaultValue);
}

void EncryptedPlayerPrefs::SetString(const std::string& key, const std::string& value) {
    Preferences::setString(storedKey(key), settings.encryptValues ? scramble(value) : value);
}

void EncryptedPlayerPrefs::SetFloat(const std::string& key, float value) {
    // Writes the shortest digits that read back as the same `float`, where `std::to_string` would
    // stop at six decimals and turn 0.0000001 into zero.
    SetString(key, fmt::to_string(value));
}

std::string EncryptedPlayerPrefs::storedKey(const std::string& key) const {
    // The same key must scramble to the same text each time, or a later read would not find the
    // entry.
    return settings.encryptKeys ? scramble(key) : key;
}

std::string EncryptedPlayerPrefs::scramble(const std::string& text) const {
    // One unit for each byte: UTF-8 never uses 255, so every script survives the round trip.
    std::u16string units;
    for (const char byte : text)
        units += static_cast<unsigned char>(byte);
    return Unicode::fromUtf16(Caesar::Encrypt(units, passphrase));
}

std::string EncryptedPlayerPrefs::unscramble(const std::string& stored) const {
    const std::u16string units = Caesar::Decrypt(Unicode::toUtf16(stored), passphrase);
    // Narrows each unit back to the one byte that `scramble` widened.
    return {units.begin(), units.end()};
}

} // namespace bwk
