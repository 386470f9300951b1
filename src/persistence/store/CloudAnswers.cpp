/*
 * Answers the questions callers have about a failed cloud call: whether the blob is missing, which
 * conflict was met and what to tell the player or the log.
 */
#include "persistence/store/CloudAnswers.h"

#include "platform/VelmoraSdkMediator.h"

namespace bwk::CloudAnswers {
namespace {

const PlatformAnswer* answerOf(const CloudFailure& failure) {
    // `get_if` gives null for any alternative but its own, so a failure that is plain text yields
    // null here.
    if (const auto* read = std::get_if<BlobReadAnswer>(&failure))
        return read;
    return std::get_if<BlobWriteAnswer>(&failure);
}

} // namespace

std::string valueOf(const std::string& blobText) {
    return blobText == VelmoraSdkMediator::NULL_STR ? std::string() : blobText;
}

bool isMissing(const CloudFailure& failure) {
    const PlatformAnswer* answer = answerOf(failure);
    return answer && answer->error && answer->error->code == PlatformError::NotFound;
}

const BlobConflict* conflictOf(const CloudFailure& failure) {
    if (const auto* read = std::get_if<BlobReadAnswer>(&failure); read && read->conflict)
        return &*read->conflict;
    if (const auto* write = std::get_if<BlobWriteAnswer>(&failure); write && write->conflict)
        return &*write->conflict;
    return nullptr;
}

std::string reasonOf(const CloudFailure& failure) {
    // The most specific reason wins: a plain text, then the platform's message, then the conflict.
    if (const auto* refusal = std::get_if<std::string>(&failure))
        return *refusal;
    if (const PlatformAnswer* answer = answerOf(failure); answer && answer->error)
        return answer->error->message;
    return conflictOf(failure) ? "The cloud holds a different copy." : "The cloud cannot be used.";
}

} // namespace bwk::CloudAnswers
