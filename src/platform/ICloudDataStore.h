#pragma once

#include "platform/sdk/PlatformAnswers.h"

#include <functional>
#include <variant>

namespace bwk {

/// The cloud store cannot be used, or was asked for a blob without an id.
struct CloudUnusable {};

/// Why a cloud request failed: a refusal in words, or the platform's whole answer with its error or conflict.
using CloudFailure = std::variant<std::string, CloudUnusable, BlobReadAnswer, BlobWriteAnswer>;

/// Where the data store keeps its cloud copies. An id that lacks the player's id has it appended. Every request ends
/// in exactly one of its callbacks, any of which may be empty.
class ICloudDataStore {
public:
    using Callback = std::function<void()>;
    using TextCallback = std::function<void(const std::string&)>;
    using FailureCallback = std::function<void(const CloudFailure&)>;
    using ReadCallback = std::function<void(const BlobReadAnswer&)>;

    virtual ~ICloudDataStore() = default;

    /// False while a write is on its way.
    virtual bool IsSaveAllowed() const = 0;
    /// The player's blob ids, as last listed.
    virtual std::vector<std::string> SlotsList() = 0;

    virtual void Initialize(Callback callback, FailureCallback callbackError) = 0;
    /// Refuses at once while another write is on its way, and after `Disable`. A conflict is a failure.
    virtual void SaveTextToFile(const std::string& slotId, const std::string& data, Callback callback,
                                FailureCallback callbackError) = 0;
    /// A conflict is a failure, and so is a blob that does not exist.
    virtual void FindSlotAndReadData(const std::string& slotId, TextCallback callback,
                                     FailureCallback callbackError) = 0;
    virtual void FindSlotAndReadDataNoResolve(const std::string& slotId, ReadCallback onJobDone) = 0;

    /// Switches cloud saving off for the rest of the run.
    virtual void Disable() = 0;
};

} // namespace bwk
