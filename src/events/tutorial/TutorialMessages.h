#pragma once

#include "events/tutorial/TutorialMessage.h"

#include <optional>
#include <string_view>
#include <vector>

/// The steps of the tutorial. They are translated as they are asked for, and so follow a change of language.
namespace bwk::TutorialMessages {

std::optional<TutorialMessage> find(std::string_view id);
std::vector<TutorialMessage> getAll();

} // namespace bwk::TutorialMessages
