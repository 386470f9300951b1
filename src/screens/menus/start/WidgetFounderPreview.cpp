#include "screens/menus/start/WidgetFounderPreview.h"

#include "config/GameConfig.h"
#include "engine/canvas/widgets/Picture.h"
#include "foundation/Logger.h"
#include "screens/menus/start/FounderLook.h"
#include "shell/resources/ResourceKeys.h"
#include "simulation/records/people/Character.h"

namespace bwk {
namespace {

using ResourceKeys::pictureName;

constexpr Logger logger{"bwk::WidgetFounderPreview"};

std::string numberedPicture(const char* fieldName, int number) {
    return pictureName(ResourceKeys::FindResourceKeyForFieldName(fieldName + std::to_string(number)));
}

} // namespace

void WidgetFounderPreview::show(const FounderLook& look) {
    drawImage("chair", pictureName(ResourceKeys::PreviewChair));
    drawImage("pants", pictureName(look.sex == Sex::male ? ResourceKeys::PreviewPants1 : ResourceKeys::PreviewPants9));
    drawImage("desk", pictureName(ResourceKeys::PreviewDesk));
    drawImage("hands", numberedPicture("PreviewHands", look.hands()));
    drawImage("body", numberedPicture("PreviewBody", look.body()));
    drawImage("head", numberedPicture("PreviewHead", look.head()));
    drawImage("face", services.gameConfig.GetFace(CharacterOrientation::NW, look.head(), look.body()));
}

void WidgetFounderPreview::drawImage(const char* layer, const std::string& picture) {
    if (Picture::exists(picture))
        attach<Picture>(layer).setSource(picture);
    else
        logger.ErrorDefault(std::string("Sprite is null for image ") + layer);
}

} // namespace bwk
