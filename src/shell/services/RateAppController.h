#pragma once

#include "engine/core/Log.h"
#include "engine/scene/Component.h"
#include "engine/system/Desktop.h"

namespace bwk {

/// The two answers to a request for a rating. Its layout names the game's page in a store as `storeAddress`.
class RateAppController : public Component {
public:
    static bool CanShowAppRating() { return true; }

    void UserAccept() const {
        Desktop::openAddress(storeAddress);
        Log::info("UserAccept");
    }
    void UserDecline() const { Log::info("UserDecline"); }

private:
    std::string storeAddress = tuning<std::string>("storeAddress");
};

} // namespace bwk
