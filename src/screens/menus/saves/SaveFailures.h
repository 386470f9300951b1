#pragma once

#include <functional>
#include <string>

namespace bwk {

struct PresentationServices;

/// Tells the player that a game could not be read or written. Both lift the loading overlay first.
namespace SaveFailures {

void explainFailedLoad(PresentationServices& services, const std::string& reason, std::function<void()> onOk);
void explainFailedSave(PresentationServices& services, const std::string& reason, std::function<void()> onOk = {});

} // namespace SaveFailures
} // namespace bwk
