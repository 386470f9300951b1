#pragma once

#include "engine/core/Lifetime.h"
#include "persistence/store/DataStoreLocal.h"
#include "platform/ICloudDataStore.h"

// Cloud stores for targets that have no platform. The desktop game uses neither.

namespace bwk {

/// What they have in common: they are never busy, list nothing, and answer a read before it returns.
class SubstituteCloudStore : public ICloudDataStore {
public:
    bool IsSaveAllowed() const override { return true; }
    std::vector<std::string> SlotsList() override { return {}; }
    void FindSlotAndReadData(const std::string& id, TextCallback callback, FailureCallback failure) override;
};

/// For a system without cloud saves: it refuses every request.
class UnsupportedCloudStore : public SubstituteCloudStore {
public:
    static constexpr const char* REFUSAL = "IsCloudSaveEnabled == false";

    void Initialize(Callback callback, FailureCallback failure) override;
    void SaveTextToFile(const std::string& id, const std::string& text, Callback callback,
                        FailureCallback failure) override;
    void FindSlotAndReadDataNoResolve(const std::string& id, ReadCallback done) override;
    void Disable() override {}
};

/// For development: it reads the device's own slot files, and writes into files beside them.
class DebugCloudStore : public SubstituteCloudStore {
public:
    static constexpr const char* WRITE_PREFIX = "debug_cloud_";

    void Initialize(Callback callback, FailureCallback failure) override;
    void SaveTextToFile(const std::string& id, const std::string& text, Callback callback,
                        FailureCallback failure) override;
    void FindSlotAndReadDataNoResolve(const std::string& id, ReadCallback done) override;
    void Disable() override { enabled = false; }

private:
    /// Does some work on the files, and tells why not if it could not.
    std::optional<std::string> attempt(const Callback& work) const;

    DataStoreLocal files;
    bool enabled = true;
    Lifetime lifetime;
};

} // namespace bwk
