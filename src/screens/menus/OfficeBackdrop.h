#pragma once

#include "engine/core/routines/Routine.h"

namespace bwk {

struct PresentationServices;

/// What the menu screens do to the office and its displays while they stand in front of them.
namespace OfficeBackdrop {

void setBlurred(PresentationServices& services, bool blurred);

/// Hides the cash and project displays now, and again after the change of screen, which shows them.
Routine hideStatusDisplays(PresentationServices& services);
void showStatusDisplays(PresentationServices& services);

} // namespace OfficeBackdrop
} // namespace bwk
