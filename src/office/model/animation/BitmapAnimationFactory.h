#pragma once

#include "engine/core/Geometry.h"

#include <memory>

namespace bwk {

class AnimationSpriteSheets;
class BitmapAnimationX;
class Character;
class GameConfig;
enum class StaffPose;

/// Picks and stacks the sheets of the people in the office.
namespace BitmapAnimationFactory {

using Animation = std::unique_ptr<BitmapAnimationX>;

/// Chair, trousers, hands, body and head, by the person's look and the way the desk faces.
Animation createAnimation(const AnimationSpriteSheets& sheets, const GameConfig& config, StaffPose pose,
                          const Character& person);
/// Null for someone whose monitor faces away from the player.
Animation createScreenAnimation(const AnimationSpriteSheets& sheets, int level, const Character& person);
/// The notepad, or the tea cup of someone who faces the player.
Animation createDeskObject(const AnimationSpriteSheets& sheets, int level, const Character& person);
Animation createLabWorker(const AnimationSpriteSheets& sheets, int zone, int workerId);

/// From a figure's origin to the middle of its monitor.
Vec2 GetScreenOffset(int level);

} // namespace BitmapAnimationFactory
} // namespace bwk
