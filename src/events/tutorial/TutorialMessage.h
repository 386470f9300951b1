#pragma once

#include <string>

namespace bwk {

enum class TutorialStyle { NotificationMandatory, Overlay, SideNotification };

/// One step of the tutorial, in the player's language.
struct TutorialMessage {
    /// The key under which the step is remembered as shown.
    std::string id;
    std::string heading;
    /// The body; "{n}" separates its pages.
    std::string msg;
    TutorialStyle tutorialStyle = TutorialStyle::NotificationMandatory;
};

} // namespace bwk
