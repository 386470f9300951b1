#pragma once

#include "platform/ICloudDataStore.h"

#include <string>

/// Reading what the cloud answers.
namespace bwk::CloudAnswers {

/// A deleted slot is a blob without bytes, which the platform words as "null". Both give the empty text.
std::string valueOf(const std::string& blobText);
/// Whether the cloud has nothing under the id that was asked for.
bool isMissing(const CloudFailure& failure);
/// Null when the failure is of another kind.
const BlobConflict* conflictOf(const CloudFailure& failure);
std::string reasonOf(const CloudFailure& failure);

} // namespace bwk::CloudAnswers
