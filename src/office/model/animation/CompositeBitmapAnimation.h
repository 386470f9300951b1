#pragma once

#include "office/model/animation/BitmapAnimationX.h"

namespace bwk {

/// Several sheets that move as one. Only the first is played; the others show its frame, so they cannot fall out of
/// step.
class CompositeBitmapAnimation final : public BitmapAnimationX {
public:
    using BitmapAnimationX::BitmapAnimationX;

    void addAnimation(const AnimationLayer& layer) { stack.push_back(layer); }
    /// Whatever the state names that the sheet lacks, the stop marker included, is played as the loop.
    void loadState(BitmapAnimationSaveState state) override;
};

} // namespace bwk
