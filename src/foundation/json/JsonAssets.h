#pragma once

#include "engine/system/Assets.h"
#include "foundation/json/Json.h"

/// Reads the game's data files. What is thrown names the file, and the key at fault: one that no record reads, too.
namespace bwk::Json {

template <class T>
void readAssetInto(const std::string& asset, T& record) {
    JsonContext context;
    context.refusesUnknownKeys = true;
    try {
        readInto(Assets::read(asset), record, context);
    } catch (const JsonError& error) {
        throw JsonError(asset + ": " + error.what());
    }
}

template <class T>
T readAsset(const std::string& asset) {
    T record{};
    readAssetInto(asset, record);
    return record;
}

} // namespace bwk::Json
