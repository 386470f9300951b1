/*
 * Stands in for the platform's cloud, either by refusing each request or by working on local
 * files. Plain reads go through `FindSlotAndReadDataNoResolve`, which each store answers in its
 * own way, and the file store sends its reads and writes through `attempt`, which turns a disabled
 * store or a file error into a reason.
 */
#include "persistence/store/SubstituteCloudStores.h"

#include "engine/core/Engine.h"
#include "engine/system/Files.h"
#include "foundation/CommonExtensions.h"
#include "platform/VelmoraSdkMediator.h"

namespace bwk {
namespace {

using CommonExtensions::InvokeSafeNoWarning;

BlobReadAnswer refusedRead(const std::string& reason) {
    BlobReadAnswer answer;
    answer.error = PlatformError{.message = reason};
    return answer;
}

} // namespace

void SubstituteCloudStore::FindSlotAndReadData(const std::string& id, TextCallback callback, FailureCallback failure) {
    // Capturing by reference relies on the read being answered before it returns. The error is
    // checked first because a refused answer has no blob.
    FindSlotAndReadDataNoResolve(id, [&](const BlobReadAnswer& answer) {
        if (answer.error)
            InvokeSafeNoWarning(failure, answer.error->message);
        else
            InvokeSafeNoWarning(callback, answer.blob->bytes);
    });
}

void UnsupportedCloudStore::Initialize(Callback, FailureCallback failure) {
    InvokeSafeNoWarning(failure, REFUSAL);
}

void UnsupportedCloudStore::SaveTextToFile(const std::string&, const std::string&, Callback, FailureCallback failure) {
    InvokeSafeNoWarning(failure, REFUSAL);
}

void UnsupportedCloudStore::FindSlotAndReadDataNoResolve(const std::string&, ReadCallback done) {
    InvokeSafeNoWarning(done, refusedRead(REFUSAL));
}

void DebugCloudStore::Initialize(Callback callback, FailureCallback) {
    InvokeSafeNoWarning(callback);
}

void DebugCloudStore::SaveTextToFile(const std::string& id, const std::string& text, Callback callback,
                                     FailureCallback failure) {
    // Since `attempt` runs inside the posted step, a `Disable` call made before then still stops
    // the write.
    Engine::current().mainThread.post(lifetime.guard([=, this] {
        if (const auto reason = attempt([&] { files.saveSlot(WRITE_PREFIX + id, text); }))
            InvokeSafeNoWarning(failure, *reason);
        else
            InvokeSafeNoWarning(callback);
    }));
}

void DebugCloudStore::FindSlotAndReadDataNoResolve(const std::string& id, ReadCallback done) {
    BlobReadAnswer answer;
    const auto reason = attempt([&] {
        // A missing file is no error here; it gives a blob with empty bytes.
        answer.blob = Blob{files.TryGetValueFromLocalCache(id), DataStoreLocal::GetKeyLastSaveDate(id).ToString()};
    });
    InvokeSafeNoWarning(done, reason ? refusedRead(*reason) : answer);
}

// No value means that the work was done. Exceptions other than `FileError` pass through to the
// caller.
std::optional<std::string> DebugCloudStore::attempt(const Callback& work) const {
    if (!enabled)
        return VelmoraSdkMediator::MESSAGE_DISABLED;
    try {
        work();
        return std::nullopt;
    } catch (const FileError& error) {
        return error.what();
    }
}

} // namespace bwk
