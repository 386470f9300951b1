#include "persistence/store/UnsentSaves.h"

#include "engine/system/Files.h"
#include "foundation/Logger.h"
#include "foundation/toolbox/CryptoTools.h"
#include "persistence/store/DataStoreLocal.h"

namespace bwk::UnsentSaves {
namespace {

constexpr Logger logger{"bwk::UnsentSaves"};

/// It holds one digest to a line.
std::string noteFile(const std::string& key) {
    return DataStoreLocal::GetFullFilePath(key) + ".unsent";
}

/// Whoever needs the slot itself reports a file that cannot be read.
std::string readOrEmpty(const std::string& path) {
    try {
        return Files::read(path).value_or("");
    } catch (const FileError&) {
        return {};
    }
}

std::string bodyOnDisk(const std::string& key) {
    return readOrEmpty(DataStoreLocal::GetFullFilePath(key));
}

} // namespace

void noteReplacing(const std::string& key) {
    try {
        if (const std::string body = bodyOnDisk(key); !body.empty())
            Files::append(noteFile(key), CryptoTools::MD5(body) + '\n');
    } catch (const std::runtime_error& error) {
        logger.WarnDefault(error.what());
    }
}

void noteAnswered(const std::string& key, const std::string& body) {
    try {
        // Otherwise a later save is still on its way.
        if (body == bodyOnDisk(key))
            Files::remove(noteFile(key));
    } catch (const FileError& error) {
        logger.WarnDefault(error.what());
    }
}

bool wasReplaced(const std::string& key, const std::string& cloudBody) {
    const std::string digests = readOrEmpty(noteFile(key));
    return !digests.empty() && digests.find(CryptoTools::MD5(cloudBody)) != std::string::npos;
}

} // namespace bwk::UnsentSaves
