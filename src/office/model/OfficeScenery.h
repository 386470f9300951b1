#pragma once

#include "engine/core/Geometry.h"

#include <string>

namespace bwk {

class Character;

/// Where things are seen and how they sound. No rule depends on it: as it stands, it is an office that nobody watches.
class OfficeScenery {
public:
    struct Placement {
        Vec2 inWorld;
        Vec2 onCanvas;
    };

    virtual ~OfficeScenery() = default;

    /// Of the office's middle, which moves as the camera pans.
    virtual double canvasXOfOffice() const { return 0; }
    virtual Placement placementOf(const Character&) const { return {}; }
    virtual Vec2 canvasPositionOfLabPlace(int /*zone*/, int /*workerId*/) const { return {}; }
    virtual Vec2 canvasPositionOfCounter(const std::string& /*type*/) const { return {}; }

    virtual void playBubbleSound(const std::string& /*type*/, bool /*hasArrived*/) {}
    virtual void pulseCounter(const std::string& /*type*/) {}
    virtual void playPong() {}
};

} // namespace bwk
