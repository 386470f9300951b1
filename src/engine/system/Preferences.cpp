/*
 * Keeps small values as one JSON object in a file. Nothing is cached: reading a value parses the
 * file again, and setting one loads the whole object, changes it and writes it back, so that the
 * other keys survive.
 */
#include "engine/system/Preferences.h"

#include "engine/core/Log.h"
#include "engine/system/Files.h"

#include <nlohmann/json.hpp>

namespace bwk::Preferences {
namespace {

using Json = nlohmann::json;

std::string filePath() {
    return Files::dataFolder() + "/preferences.json";
}

Json load() {
    try {
        Json values = Json::parse(Files::read(filePath()).value_or("{}"));
        // Valid JSON of another kind, such as a list, also ends in the empty object, since looking
        // up a key in it would throw.
        if (values.is_object())
            return values;
    } catch (const std::exception& failure) {
        Log::warning(std::string("The preferences are unreadable and start afresh: ") + failure.what());
    }
    return Json::object();
}

void store(const Json& values) {
    try {
        // Malformed UTF-8 is replaced, for dump would otherwise throw an exception that is no
        // FileError.
        Files::write(filePath(), values.dump(2, ' ', false, Json::error_handler_t::replace));
    } catch (const FileError& failure) {
        Log::error(failure.what());
    }
}

void set(const std::string& key, Json value) {
    Json values = load();
    values[key] = std::move(value);
    store(values);
}

} // namespace

int getInt(const std::string& key, int fallback) {
    // A missing key becomes null in this temporary object only, and null is no integer.
    const Json value = load()[key];
    return value.is_number_integer() ? value.get<int>() : fallback;
}

std::string getString(const std::string& key, const std::string& fallback) {
    const Json value = load()[key];
    return value.is_string() ? value.get<std::string>() : fallback;
}

void setInt(const std::string& key, int value) {
    set(key, value);
}

void setString(const std::string& key, const std::string& value) {
    set(key, value);
}

bool has(const std::string& key) {
    return load().contains(key);
}

void remove(const std::string& key) {
    if (Json values = load(); values.erase(key) > 0)
        store(values);
}

void removeAll() {
    store(Json::object());
}

} // namespace bwk::Preferences
