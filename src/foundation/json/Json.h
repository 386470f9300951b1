#pragma once

#include "foundation/json/JsonFields.h"

/// Turns records, and lists and maps of them, into JSON text and back. Everything here throws `JsonError`.
namespace bwk::Json {

// Documents, for the rare caller that edits a tree (and includes the JSON library to do so).
nlohmann::ordered_json parseTree(std::string_view text);
std::string printTree(const nlohmann::ordered_json& tree);

// The forms beneath the templates below, for a root that is not a record.
void readText(std::string_view text, const JsonContext& context, const std::function<void(JsonValue&)>& describe);
std::string writeText(const JsonContext& context, const std::function<void(JsonValue&)>& describe);

/// The record as one line of JSON.
template <class T>
std::string write(const T& record, const JsonContext& context = {}) {
    return writeText(context, [&record](JsonValue& value) { value(const_cast<T&>(record)); });
}

/// Overwrites the members of `record` that the text mentions.
template <class T>
void readInto(std::string_view text, T& record, const JsonContext& context = {}) {
    readText(text, context, [&record](JsonValue& value) { value(record); });
}

template <class T>
T read(std::string_view text, const JsonContext& context = {}) {
    T record{};
    readInto(text, record, context);
    return record;
}

} // namespace bwk::Json
