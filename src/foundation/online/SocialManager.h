#pragma once

#include "engine/core/Event.h"
#include "foundation/Logger.h"

#include <string>
#include <vector>

namespace bwk {

/// Stands where a platform's social sign-in would: this one has none, so nobody signs in and nobody has friends.
class SocialManager {
public:
    /// Reports a failed sign-in.
    void Start() {
        logger.InfoServices("SocialManager not used on this platform");
        OnAuthenticationFinished(false);
    }

    bool IsAuthenticated() const { return false; }
    std::string UserId() const { return {}; }
    std::string UserName() const { return {}; }

    /// With `debug`, two made-up friends to try a list with.
    std::vector<std::string> GetFriendIds(bool debug) const {
        return debug ? std::vector<std::string>{"G:1000000001", "G:1000000002"} : std::vector<std::string>{};
    }

    Event<bool> OnAuthenticationFinished;

private:
    static constexpr Logger logger{"bwk::SocialManager"};
};

} // namespace bwk
