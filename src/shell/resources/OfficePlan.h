#pragma once

#include "engine/core/Geometry.h"

#include <map>
#include <optional>
#include <span>
#include <string>
#include <string_view>
#include <vector>

// The floor plans of the four offices, in world units.

namespace bwk {

class JsonFields;

/// A whole picture, by its top left corner.
struct PlacedPicture {
    std::string picture;
    Vec2 position;
    int order = 0;

    void describe(JsonFields& fields);
};
using PlacedPictures = std::vector<PlacedPicture>;

/// An area that is filled at run time, by its middle. Text on it is sheared to lie on its wall.
struct PlacedPanel {
    Vec2 position;
    Vec2 size;
    float shear = 0;
    std::string color;
    int order = 0;

    void describe(JsonFields& fields);
};

/// What moves in the rooms, or comes and goes.
enum class Prop {
    FirstAirConditioner,
    SecondAirConditioner,
    HardwareScreenWall,
    HardwareTv,
    Pong,
    Printer,
    ResearchLeftScreen,
    ResearchRightScreen,
    WaterCooler
};
std::span<const std::string_view> jsonEnumNames(Prop);

/// A small animation, by the name of its sheet.
struct PlacedProp {
    std::string record;
    Vec2 position;
    int order = 0;

    void describe(JsonFields& fields);
};

struct DeskPlan {
    Vec2 position;
    PlacedPictures computer;

    void describe(JsonFields& fields);
};

struct ZonePlan {
    PlacedPictures pictures;
    /// Shown in their place while the zone is locked.
    PlacedPictures locked;
    std::vector<Vec2> workers;

    void describe(JsonFields& fields);
};

struct LevelPlan {
    int level = 1;
    float orthographicSize = 6;
    float pixelsPerUnit = 100;
    PlacedPictures pictures;
    /// By slot.
    std::vector<DeskPlan> desks;
    /// One, or all three in the headquarters.
    std::vector<ZonePlan> zones;
    std::map<Prop, PlacedProp> props;
    /// From the middle of a monitor.
    PlacedPanel screenText;
    std::optional<PlacedPanel> sign;
    std::optional<PlacedPanel> pedestal;

    /// Every picture that the room may show, each once.
    std::vector<std::string> pictureNames() const;
    void describe(JsonFields& fields);
};

/// What all figures share, from their origin.
struct FigurePlan {
    float tapRadius = 1;
    /// Where a tag ends that stands above the head, and where one begins that hangs below the chair.
    Vec2 labelAbove;
    Vec2 labelBelow;

    void describe(JsonFields& fields);
};

/// A frame of the table-tennis game at which the ball is heard.
struct PongCue {
    int frame = 0;
    std::string sound;

    void describe(JsonFields& fields);
};

struct OfficePlan {
    /// Reads `assets/data/office.json`. Throws unless it holds the levels 1 to 4 in order.
    static OfficePlan Load();
    /// Null, with an error, for a level that does not exist.
    const LevelPlan* GetStageLevel(int level) const;
    void describe(JsonFields& fields);

    std::vector<Vec2> zoneCenters;
    FigurePlan figure;
    std::vector<PongCue> pongCues;
    std::vector<LevelPlan> levels;
};

} // namespace bwk
