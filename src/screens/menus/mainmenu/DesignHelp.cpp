/*
 * Builds the fixed help pages from a constant table of source strings. GetAllSpecialMessages turns
 * each stage into one page, with textOf joining its sections into the body, and then adds the
 * advice as a last page. Translation happens anew on each call, so the table itself stays
 * independent of the language.
 */
#include "screens/menus/mainmenu/DesignHelp.h"

#include "foundation/BWKExtensions.h"
#include "foundation/helpers/Translatable.h"

namespace bwk::DesignHelp {
namespace {

using BWKExtensions::localize;
using BWKExtensions::LocalizeOriginal;

// Both members are source strings for the lookup: textOf sends the title through LocalizeOriginal
// and the description through localize.
struct Section {
    const char* title;
    const char* description;
};

struct Stage {
    const char* heading;
    // Every stage must fill all three. A shorter initialiser would still compile, but would leave
    // null pointers for textOf to pass on.
    Section sections[3];
};

constexpr Stage STAGES[] = {
    {"Stage 1",
     {{translatable("Engine"),
       "The game engine provides the basic building block of a game, the underlying technology. A good "
       "engine also enables things like multiplayer support, video playback and realistic physics."},
      {translatable("Gameplay"),
       "Gameplay defines how a player interacts with the game and how the game mechanics, the rules that "
       "make a game tick, work."},
      {translatable("Story/Quests"),
       "Storytelling and giving players goals to complete have been the basics of games for a long time."}}},
    {"Stage 2",
     {{translatable("Dialogues"),
       "Dialogues are part of storytelling as well but also provide interaction between NPC's "
       "(non-player characters) and the player."},
      {"Level Design", "Level design defines the structure a player takes through a game. This includes simple things "
                       "like where objects are located but also the story arcs in a game."},
      {"Artificial Intelligence",
       "A.I. is how computer controlled entities (enemies, companions or the world itself) reacts to the player."}}},
    {"Stage 3",
     {{"World Design", "Some games invent an entire virtual world. World design delivers a back story to a game and "
                       "makes the game world more sophisticated and believable."},
      {translatable("Graphics"),
       "The most obvious part of a game are its graphics but that doesn't mean it is always the most "
       "important part."},
      {translatable("Sound"),
       "While sound is not as often noticed as the graphics of a game, sound design plays a vital part to "
       "making a game great."}}},
};

constexpr char ADVICE[] =
    "Think about what game you want to create, then decide what areas are really important for this game and focus on "
    "those. Don't hesitate to experiment and to change the values of the sliders around a lot.";

std::string textOf(const Stage& stage) {
    std::string text;
    for (const Section& section : stage.sections) {
        // Puts the gap between sections only, so three sections get two gaps and the page neither
        // starts nor ends with one.
        if (!text.empty())
            text += "\n\n";
        // In English the first section becomes "<b>Engine</b>", a blank line, then "The game
        // engine provides...".
        text += "<b>" + LocalizeOriginal(section.title) + "</b>\n\n" + localize(section.description);
    }
    return text;
}

} // namespace

// Three stages and the advice make four pages. Their ids are all empty, so a caller has to tell
// them apart by position.
std::vector<TutorialMessage> GetAllSpecialMessages() {
    std::vector<TutorialMessage> pages;
    for (const Stage& stage : STAGES)
        pages.push_back({.id = "", .heading = LocalizeOriginal(stage.heading), .msg = textOf(stage)});
    pages.push_back({.id = "", .heading = LocalizeOriginal("Hints"), .msg = localize(ADVICE)});
    return pages;
}

} // namespace bwk::DesignHelp
