// The last word, which the news service asks for once the final score has been shown.

#include "events/themes/Theme.h"

namespace bwk::EventThemes {
namespace {

NotificationPtr thankPlayer(EventContext&) {
    const auto thanks = compose(
        {.header = say("Thank you"),
         .text = say("Congratulations, you have finished Brindlewick! It is a long way from the garage, and you know "
                     "better than anyone how much goes into a game. Thank you for playing ours.\nIf you enjoyed it, "
                     "please tell your friends. We hear that hype matters.") +
                 "{n}" +
                 say("If you wish you can continue playing but please note that there will be no more platform "
                     "releases or other story elements."),
         .icon = Icon::ThankYou,
         .urgency = Urgency::Mandatory});
    thanks->image = "images/corvantis.png";
    return thanks;
}

// Neither event has a trigger here, and END_OF_GAME has nothing to build either. Its entry must
// stay all the same, because ORDER in the catalogue names the id and definitionOf() throws for an
// id that no theme defines.
constexpr EventDefinition EVENTS[] = {
    {.id = EventIds::END_OF_GAME},
    {.id = EventIds::END_OF_GAME_NATIVE, .build = thankPlayer},
};

} // namespace

// The span points at the constant table above, which lives as long as the program, so callers may
// keep it.
EventTable endOfGameEvents() {
    return EVENTS;
}

} // namespace bwk::EventThemes
