/*
 * Assembles one flat list of event definitions from the tables of the separate themes. catalogue()
 * first checks that each event a theme defines has a place in ORDER, then walks ORDER and looks up
 * each id among the themes. A mismatch in either direction therefore ends in a std::logic_error
 * instead of a list with a gap. The themes decide what an event does, and ORDER decides where it
 * stands.
 */
#include "events/themes/EventCatalogue.h"

#include "events/EventIds.h"

#include <algorithm>
#include <stdexcept>
#include <string>

namespace bwk::EventThemes {
namespace {

using namespace EventIds;

// The sequence of themes has no effect on the sequence of events. A theme left out here makes
// definitionOf() throw as soon as ORDER names one of its ids.
constexpr EventTable (*THEMES[])() = {bankEvents,       officeMoveEvents,  localPressEvents,   officeLifeEvents,
                                      crimeEvents,      fanConflictEvents, publicImageEvents,  gameInterviewEvents,
                                      technologyEvents, shareEvents,       licensedShowEvents, felgrinEvents,
                                      filmEvents,       streamerEvents,    endOfGameEvents};

/// The random-event clock picks by position, so reordering this changes the future of every saved game.
constexpr std::string_view ORDER[] = {
    IN_DEV_BAILOUT,
    ANNOUNCE_CONSOLE,
    HOBBY_COMPUTER_CLUB,
    LOCAL_NEWS_PAPER,
    LOCAL_NEWS_STORY,
    FIRST_MATURE_GAME,
    FIRST_MATURE_GAME_STORY,
    MOVE_TO_LEVEL_2,
    BAILOUT,
    MINI_BAILOUT,
    GAME_OVER,
    MOVE_TO_LEVEL_3,
    MOVE_TO_LEVEL_4,
    UNLOCK_HW_LAB,
    UNLOCK_RND_LAB,
    SECURITY_UPGRADE,
    INVESTMENT_SCAM,
    PATCH_REQUIRED,
    INDUSTRIAL_SPY_TOPIC,
    INDUSTRIAL_SABOTAGE,
    WOMEN_IN_TECH,
    PIRACY,
    FAN_GAME,
    FAN_GAME_LETTER,
    CODING_CONTEST,
    CREDIT_CARD,
    SOLAR_POWER,
    AIR_CON_REQUEST,
    AIR_CON_PLEA,
    AIR_CON_MUTINY,
    PRODUCT_PLACEMENT,
    PRODUCT_PLACEMENT_FINISHED,
    END_OF_GAME,
    END_OF_GAME_NATIVE,
    GAME_INTERVIEW,
    GAME_INTERVIEW_QUESTIONS,
    GAME_INTERVIEW_Q1,
    GAME_INTERVIEW_Q2,
    PATENT_TROLL,
    OLD_ENGINE,
    FIRE_EMPLOYEE,
    BUY_SHARES_OFFER,
    BUY_BACK_SHARES,
    VELMORA_LICENSE_INTRO,
    STREAMER_FIRST_CONTACT,
    STREAMER_SCAMMER,
    STREAMER_STREAMING,
    GIMBREL_FOLLOWUP,
    QUELLON_ADVERSARY_LETTER,
    QUELLON_ADVERSARY_NEWS,
    QUELLON_INCLUSIVE,
    QUELLON_NEMESIS,
    FELGRIN_FIRST_REACTIONS,
    FELGRIN_CHARTS,
    FELGRIN_INQUIRY,
    FELGRIN_RECKONING,
    SCREEN_NEWS,
    GAME_MOVIE_OFFER,
    GAME_MOVIE_RELEASE,
};

// Returns the first match, so a second definition with the same id would be ignored without an
// error.
const EventDefinition& definitionOf(std::string_view id) {
    for (const auto theme : THEMES)
        for (const EventDefinition& definition : theme())
            if (definition.id == id)
                return definition;
    throw std::logic_error("No theme defines the event " + std::string(id));
}

void requirePlaceInOrder(std::string_view id) {
    if (std::ranges::find(ORDER, id) == std::end(ORDER))
        throw std::logic_error("ORDER leaves out the event " + std::string(id));
}

} // namespace

std::vector<EventDefinition> catalogue() {
    // The loop over ORDER below would silently drop an event that ORDER lacks, hence this pass
    // beforehand.
    for (const auto theme : THEMES)
        for (const EventDefinition& definition : theme())
            requirePlaceInOrder(definition.id);
    std::vector<EventDefinition> events;
    for (const auto id : ORDER)
        events.push_back(definitionOf(id));
    return events;
}

} // namespace bwk::EventThemes
