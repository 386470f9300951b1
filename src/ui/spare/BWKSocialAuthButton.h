#pragma once

#include "ui/controls/BWKButtonContainer.h"

namespace bwk {

/// The button for the player's platform account. Its part "imageOn" shows that they are signed in.
class BWKSocialAuthButton : public BWKButtonContainer {
public:
    void SetIsAuthenticated(bool authenticated) { imageOn.setActive(authenticated); }

private:
    SceneObject& imageOn = child("imageOn");
};

} // namespace bwk
