#include "office/stage/StageLevel.h"

#include "engine/world/Sprite.h"
#include "office/stage/StageProp.h"
#include "office/stage/WallText.h"

namespace bwk {

StageLevel::StageLevel(const LevelPlan& plan, const AnimationSpriteSheets& sheets, AtlasLibrary& atlases) : plan(plan) {
    place("room", plan.pictures);
    for (const ZonePlan& zone : plan.zones)
        zones.push_back({&place("zone", zone.pictures), &place("lockedZone", zone.locked)});
    for (const DeskPlan& desk : plan.desks)
        computers.push_back(&place("computer", desk.computer));
    for (const auto& [name, placed] : plan.props)
        props[name] = &object().createChild(placed.record).add<StageProp>(placed, sheets, atlases);
    if (plan.sign)
        textCompanyName = &object().spawn<WallText>(WallText::LAYOUT, *plan.sign);
    if (plan.pedestal) {
        consoleImg = &object().createChild("console").add<Sprite>();
        consoleImg->object().setPosition(plan.pedestal->position);
        consoleImg->setSortingOrder(plan.pedestal->order);
    }
}

SceneObject& StageLevel::place(std::string_view name, const PlacedPictures& pictures) {
    SceneObject& group = object().createChild(name);
    for (const PlacedPicture& placed : pictures) {
        Sprite& sprite = group.createChild("picture").add<Sprite>();
        sprite.object().setPosition(placed.position);
        sprite.setFrame({.picture = placed.picture, .pivot = {0, 0}, .pixelsPerUnit = plan.pixelsPerUnit});
        sprite.setSortingOrder(placed.order);
    }
    return group;
}

void StageLevel::EnableZone(int zone, bool enable) {
    if (zone < 0 || zone >= std::ssize(zones))
        return;
    zones[zone].graphics->setActive(enable);
    zones[zone].disabledGraphics->setActive(!enable);
}

void StageLevel::showComputer(int slot, bool shown) {
    if (slot >= 0 && slot < std::ssize(computers))
        computers[slot]->setActive(shown);
}

void StageLevel::DisableAllComputers() {
    for (SceneObject* computer : computers)
        computer->setActive(false);
}

void StageLevel::UpdateCompanyName(const std::string& name) {
    if (textCompanyName)
        textCompanyName->label.setPlainText(name);
}

void StageLevel::SetGameConsole(const std::string& picture) {
    if (!consoleImg)
        return;
    SpriteFrame frame{.picture = picture};
    consoleImg->setFrame(frame);
    if (const float width = consoleImg->worldBounds().width; width > 0) {
        frame.pixelsPerUnit *= width / plan.pedestal.value().size.x;
        consoleImg->setFrame(frame);
    }
}

StageProp* StageLevel::prop(Prop name) const {
    const auto found = props.find(name);
    return found == props.end() ? nullptr : found->second;
}

} // namespace bwk
