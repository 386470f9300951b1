#pragma once

#include "engine/scene/Component.h"
#include "shell/resources/OfficePlan.h"

namespace bwk {

class AnimationSpriteSheets;
class AtlasLibrary;
class Sprite;
class StageProp;
class WallText;

/// One office, built from its plan: the room, its labs, computers and props.
class StageLevel : public Component {
public:
    StageLevel(const LevelPlan& plan, const AnimationSpriteSheets& sheets, AtlasLibrary& atlases);

    const LevelPlan& plan;

    // Each of these does nothing in a room that has no such thing.
    /// A locked zone shows its shuttered picture.
    void EnableZone(int zone, bool enable);
    void showComputer(int slot, bool shown);
    void DisableAllComputers();
    void UpdateCompanyName(const std::string& name);
    /// An empty name clears the pedestal.
    void SetGameConsole(const std::string& picture);

    /// Null when this room has none.
    StageProp* prop(Prop name) const;

private:
    struct StageLevelZone {
        SceneObject* graphics;
        SceneObject* disabledGraphics;
    };

    SceneObject& place(std::string_view name, const PlacedPictures& pictures);

    std::vector<StageLevelZone> zones;
    std::vector<SceneObject*> computers;
    std::map<Prop, StageProp*> props;
    WallText* textCompanyName = nullptr;
    Sprite* consoleImg = nullptr;
};

} // namespace bwk
