#pragma once

#include <functional>
#include <string>

namespace bwk {

struct PresentationServices;

/// Stands between a company with unsaved progress and another that is about to take its place in the autosave.
namespace UnsavedProgress {

/// Leaves at once when nothing would be lost, and otherwise if the player says so. The slot is the one about to be
/// loaded; it is empty when a new company is to be founded.
void askBeforeLeaving(PresentationServices& services, const std::string& nextSlot, std::function<void()> leave);

} // namespace UnsavedProgress
} // namespace bwk
