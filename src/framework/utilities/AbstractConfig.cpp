/*
 * Saves a configuration as JSON in the data folder and reads it back into the same object.
 */
#include "framework/utilities/AbstractConfig.h"

#include "engine/system/Files.h"
#include "foundation/json/Json.h"

#include <nlohmann/json.hpp>

namespace bwk {

std::string AbstractConfig::GameConfigPath() const {
    return Files::dataFolder() + "/" + ConfigFileName();
}

void AbstractConfig::SaveToDisk() const {
    constexpr int INDENT = 2;
    // The text is parsed again only to be printed with indentation, which makes it easier to edit
    // by hand.
    Files::write(GameConfigPath(), Json::parseTree(Json::write(*this)).dump(INDENT) + "\n");
}

void AbstractConfig::OverwriteWithValuesFromDisk() {
    if (!Files::exists(GameConfigPath()))
        SaveToDisk();
    // When the read yields nothing, the object stays as it is.
    if (const auto text = Files::read(GameConfigPath()))
        Json::readInto(*text, *this);
}

} // namespace bwk
