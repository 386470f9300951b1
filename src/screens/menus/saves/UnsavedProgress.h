#pragma once

#include <functional>
#include <string>

namespace bwk {

struct PresentationServices;

/// Stands between progress and whatever is about to take its place.
namespace UnsavedProgress {

/// Another company is about to take this one's place in the autosave. Leaves at once when nothing would be lost, and
/// otherwise if the player says so. The slot is the one about to be loaded; it is empty when a new company is to be
/// founded.
void askBeforeLeaving(PresentationServices& services, const std::string& nextSlot, std::function<void()> leave);

/// The running company is about to be saved to its own slot, which may hold a later day of it.
void askBeforeSaving(PresentationServices& services, std::function<void()> save);

} // namespace UnsavedProgress
} // namespace bwk
