#include "office/model/tweens/Tweens.h"

#include "office/model/OfficeScenery.h"

namespace bwk {

Tween& Tweens::start(std::shared_ptr<DisplayObject> target) {
    return *running.emplace_back(std::make_shared<Tween>(std::move(target), scenery.canvasXOfOffice()));
}

void Tweens::Tick(double delta) {
    if (running.empty())
        return;
    const double officeX = scenery.canvasXOfOffice();
    for (std::size_t index = running.size(); index-- > 0;) {
        if (index >= running.size())
            continue;
        const std::shared_ptr<Tween> tween = running[index];
        tween->tick(delta, officeX);
    }
    std::erase_if(running, [](const std::shared_ptr<Tween>& tween) { return tween->hasEnded(); });
}

} // namespace bwk
