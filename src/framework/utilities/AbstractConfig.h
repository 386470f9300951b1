#pragma once

#include <string>

namespace bwk {

class JsonFields;

/// A configuration that tools can write to the data folder, and read back after it has been edited there.
class AbstractConfig {
public:
    virtual ~AbstractConfig() = default;

    virtual std::string ConfigFileName() const = 0;
    virtual void describe(JsonFields& fields) = 0;

    std::string GameConfigPath() const;
    void SaveToDisk() const;
    /// Writes the file first if there is none. Fields that it lacks keep their values.
    void OverwriteWithValuesFromDisk();
};

} // namespace bwk
