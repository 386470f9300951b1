/*
 * Draws a founder's look as a stack of pictures, one for each named layer. The chair and desk are
 * fixed, the pants follow the sex, and hands, body and head follow the numbers in the look. The
 * face comes from the game configuration instead of the resources.
 */
#include "screens/menus/start/WidgetFounderPreview.h"

#include "config/GameConfig.h"
#include "engine/canvas/widgets/Picture.h"
#include "foundation/Logger.h"
#include "screens/menus/start/FounderLook.h"
#include "shell/resources/ResourceManager.h"
#include "simulation/records/people/Character.h"

#include <fmt/format.h>

namespace bwk {
namespace {

constexpr Logger logger{"bwk::WidgetFounderPreview"};

} // namespace

void WidgetFounderPreview::show(const FounderLook& look) {
    const Resources& resources = services.resourceManager.resources;
    // Goes from field name to resource key to picture. With hands() at 3, for example, the field
    // is PreviewHands3.
    const auto drawLayer = [&](const char* layer, const std::string& fieldName) {
        const std::string key = resources.FindResourceKeyForFieldName(fieldName);
        drawImage(layer, resources.FindResourceForResourceKey(key));
    };
    drawLayer("chair", "PreviewChair");
    drawLayer("pants", look.sex == Sex::male ? "PreviewPants1" : "PreviewPants9");
    drawLayer("desk", "PreviewDesk");
    drawLayer("hands", fmt::format("PreviewHands{}", look.hands()));
    drawLayer("body", fmt::format("PreviewBody{}", look.body()));
    drawLayer("head", fmt::format("PreviewHead{}", look.head()));
    drawImage("face", services.gameConfig.GetFace(CharacterOrientation::NW, look.head(), look.body()));
}

void WidgetFounderPreview::drawImage(const char* layer, const std::string& picture) {
    // A missing picture is logged and its layer left alone, so it keeps showing what it had before
    // while the other layers are still drawn.
    if (Picture::exists(picture))
        attach<Picture>(layer).setSource(picture);
    else
        logger.ErrorDefault(std::string("Sprite is null for image ") + layer);
}

} // namespace bwk
