#pragma once

#include "events/tutorial/TutorialMessage.h"

#include <vector>

/// The help pages that are there from the start.
namespace bwk::DesignHelp {

/// One for each stage of development, and a piece of advice; in the current language.
std::vector<TutorialMessage> GetAllSpecialMessages();

} // namespace bwk::DesignHelp
