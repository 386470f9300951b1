#pragma once

// The helper library that rules and screens share, all in namespace `BWKExtensions`. The helpers that need a scene are
// in "foundation/scene/".

#include "foundation/helpers/Formatting.h"
#include "foundation/helpers/Lists.h"
#include "foundation/helpers/Localize.h"
#include "foundation/helpers/RandomPicks.h"
#include "foundation/helpers/Rounding.h"
