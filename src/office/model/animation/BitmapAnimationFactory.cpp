/*
 * Builds the animation players for seated staff, their screens and desk objects, and for lab
 * workers. For staff, the pose, the facing and the look numbers are formatted into sheet names,
 * which are looked up in the catalogue and stacked with sorting orders that fit them around the
 * desk. Lab workers are picked from fixed tables by worker id instead. The layers keep pointers to
 * catalogue records, so the catalogue has to outlive the players made here.
 */
#include "office/model/animation/BitmapAnimationFactory.h"

#include "config/GameConfig.h"
#include "office/model/animation/AnimationSpriteSheets.h"
#include "office/model/animation/CompositeBitmapAnimation.h"
#include "simulation/GameManager.h"
#include "simulation/OfficeLevel.h"
#include "simulation/ports/IStaffFigure.h"
#include "simulation/records/people/Character.h"

#include <fmt/format.h>

#include <algorithm>

namespace bwk::BitmapAnimationFactory {
namespace {

// Sorting orders. Desks stand at about 1000 and computers at about 3000.
constexpr int UNDER_DESK = 0;
constexpr int OVER_DESK = 2000;
constexpr int FOREMOST = 4000;

constexpr int FIRST_FEMALE_LOOK = 9;
constexpr int LEVEL_WITH_OWN_CUPS = 2;

/// The number of a pair of hands, and the colour that it takes while thinking.
struct Hands {
    int look = 1;
    Color GameConfig::* tint = nullptr;
};

struct HandsOfHead {
    int head;
    Hands front;
    Hands back;
};

constexpr auto BLACK = &GameConfig::colorHandsBlack;
constexpr auto YELLOW = &GameConfig::colorHandsYellow;
// Head 4 facing the player, for example, gets hands 5 with the yellow tint, and hands 4 with the
// black one when turned away. A head without a row gets hands 1, untinted.
constexpr HandsOfHead HANDS[] = {
    {4, {5, YELLOW}, {4, BLACK}},
    {7, {5, YELLOW}, {4, BLACK}},
    {5, {4, BLACK}, {5, YELLOW}},
    {8, {4, BLACK}, {5, YELLOW}},
    {10, {9}, {10, YELLOW}},
    {11, {10, BLACK}, {9}},
    {9, {9}, {9}},
    {12, {12, YELLOW}, {12, BLACK}},
};

/// A worker who sits behind a table has legs on a sheet of their own, which goes under it.
struct WorkerSheet {
    std::string_view name;
    int sortingOrder;
    // When set, the name is only a stem, to which `_pants` and `_body` are added for the two
    // sheets.
    bool isSplit = false;
};

// By worker id. The thirteenth worker looks like the twelfth.
constexpr std::array<WorkerSheet, 12> HARDWARE_CREW{{
    {"hwFrontFemale1", 1000},
    {"hwBackMale2", 2000},
    {"hwBackFemale2", 1000},
    {"hwBackMale1", 3000},
    {"hwFrontMale2", 2000},
    {"hwFrontMale3", 0},
    {"hwBackFemale3", 1000},
    {"hwBackFemale4", 3000},
    {"hwFrontFemale2", 0},
    {"hwFrontMale4", 2000},
    {"hwFrontFemale4", 1000},
    {"hwBackFemale1", 1000},
}};
constexpr std::array<WorkerSheet, 12> RESEARCH_CREW{{
    {"rndFemaleTypingBack1", 1000},
    {"rndMaleTypingBack1", 1000},
    {"rndOperator1", 1000},
    {"rndActor1", 1000},
    {"rndFemaleBoardBack1", 1000},
    {"rndFemaleTableBack1", 2000},
    {"rndMaleFrontTable1", 1000, true},
    {"rndMaleTableBack1", 1000},
    {"rndMaleTableBack2", 1000},
    {"rndFemaleTableFront1", 1000, true},
    {"rndMaleFrontTable2", 1000, true},
    {"rndMaleBoardFront1", 1000},
}};

bool facesPlayer(const Character& person) {
    return person.getOrientation() == CharacterOrientation::SE;
}

// Only a fifth of a person's speed shows in the animation: a factor of 1 plays at 1, a factor of 2
// at 1.2 and a factor of 0.5 at 0.9.
double speedOf(const Character& person) {
    return person.speedFactor * 0.2 + 0.8;
}

std::string_view kindOf(StaffPose pose) {
    switch (pose) {
        case StaffPose::Typing: return "typing";
        case StaffPose::Thinking: return "thinking";
        case StaffPose::DrawNotepad: return "notepad";
        case StaffPose::SitBack: break;
    }
    // Sitting back uses the sheets named "idle".
    return "idle";
}

Hands handsOf(int head, bool isFront) {
    const auto* row = std::ranges::find(HANDS, head, &HandsOfHead::head);
    if (row == std::end(HANDS))
        return {};
    return isFront ? row->front : row->back;
}

Animation inFrontOf(const Character& person, const BitmapAnimationData& data) {
    return std::make_unique<BitmapAnimationX>(AnimationLayer{&data, FOREMOST}, speedOf(person));
}

} // namespace

Animation createAnimation(const AnimationSpriteSheets& sheets, const GameConfig& config, StaffPose pose,
                          const Character& person) {
    const bool isFront = facesPlayer(person);
    // Someone facing the player sits behind the desk, so chair and trousers go under it and the
    // rest over it. Seen from behind, the whole person is in front of desk and computer.
    const int lower = isFront ? UNDER_DESK : FOREMOST;
    const int upper = isFront ? OVER_DESK : FOREMOST;
    // Look numbers become part of a sheet name, and `Item` throws for a name that it lacks, so
    // they are brought into range first.
    const int head = std::clamp(person.flags.head, 1, Character::LOOK_COUNT);
    const Hands hands = handsOf(head, isFront);
    // `hands.tint` is a pointer to a member of the config, so the colour is read only here, and
    // only for the thinking pose. Other poses get the default colour.
    const Color handTint = hands.tint && pose == StaffPose::Thinking ? config.*hands.tint : Color();
    // Typing towards the player with look 1 and part "chair" gives `typingFrontC1_chair`.
    const auto sheet = [&](int look, std::string_view part) {
        return &sheets.Item(fmt::format("{}{}C{}_{}", kindOf(pose), isFront ? "Front" : "Back", look, part));
    };

    // The chair comes first and so is the sheet that is really played: its frame ranges and pace
    // drive all the layers added below. These go from back to front.
    auto figure = std::make_unique<CompositeBitmapAnimation>(AnimationLayer{sheet(1, "chair"), lower}, speedOf(person));
    // Trousers come in two kinds only: look 1 for heads 1 to 8, and look 9 for the heads from 9
    // on.
    figure->addAnimation({sheet(head < FIRST_FEMALE_LOOK ? 1 : FIRST_FEMALE_LOOK, "pants"), lower});
    figure->addAnimation({sheet(hands.look, "hand"), upper, handTint});
    figure->addAnimation({sheet(std::clamp(person.flags.body, 1, Character::LOOK_COUNT), "body"), upper});
    figure->addAnimation({sheet(head, "head"), upper});
    return figure;
}

Animation createScreenAnimation(const AnimationSpriteSheets& sheets, int level, const Character& person) {
    return facesPlayer(person) ? nullptr : inFrontOf(person, sheets.Item(fmt::format("typingScreenL{}", level)));
}

Animation createDeskObject(const AnimationSpriteSheets& sheets, int level, const Character& person) {
    const char* cup = level == LEVEL_WITH_OWN_CUPS ? "teaCupImageLevel2" : "teaCupImage";
    return inFrontOf(person, sheets.Item(facesPlayer(person) ? cup : "notepadImage"));
}

Animation createLabWorker(const AnimationSpriteSheets& sheets, int zone, int workerId) {
    const auto& crew = zone == GameManager::HW_LAB_ZONE ? HARDWARE_CREW : RESEARCH_CREW;
    // Ids past the end of the table share its last entry, so worker 12 gets entry 11.
    const WorkerSheet& worker = crew[std::min<std::size_t>(workerId, crew.size() - 1)];
    const std::string name(worker.name);
    if (!worker.isSplit)
        return std::make_unique<BitmapAnimationX>(AnimationLayer{&sheets.Item(name), worker.sortingOrder});

    // The legs lead the stack and stay under the table, while the body keeps the sorting order
    // from the crew table.
    auto figure = std::make_unique<CompositeBitmapAnimation>(AnimationLayer{&sheets.Item(name + "_pants"), UNDER_DESK});
    figure->addAnimation({&sheets.Item(name + "_body"), worker.sortingOrder});
    return figure;
}

Vec2 GetScreenOffset(int level) {
    return level == OfficeLevel::HEADQUARTERS ? Vec2{-0.624f, -0.83f} : Vec2{-0.681f, -0.622f};
}

} // namespace bwk::BitmapAnimationFactory
