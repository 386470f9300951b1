#pragma once

#include "events/EventDefinition.h"

#include <span>
#include <vector>

namespace bwk::EventThemes {

using EventTable = std::span<const EventDefinition>;

/// The events of all themes, in the order in which they are polled and drawn.
std::vector<EventDefinition> catalogue();

// The themes, each in the file of its name.
EventTable bankEvents();
EventTable officeMoveEvents();
EventTable localPressEvents();
EventTable officeLifeEvents();
EventTable crimeEvents();
EventTable fanConflictEvents();
EventTable publicImageEvents();
EventTable gameInterviewEvents();
EventTable technologyEvents();
EventTable shareEvents();
EventTable licensedShowEvents();
EventTable felgrinEvents();
EventTable filmEvents();
EventTable streamerEvents();
EventTable endOfGameEvents();

/// Names the winner of the coding contest, unless someone is still at it.
void announceCodingContestResult(EventContext& context);

} // namespace bwk::EventThemes
