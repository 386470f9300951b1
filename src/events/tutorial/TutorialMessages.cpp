/*
 * Holds the catalogue of built-in tutorial steps and produces them in the player's language on
 * request. The table stores untranslated texts together with the function that translates them, so
 * nothing is translated until find or getAll is called. Both pass the chosen rows through
 * translated, which runs the row's translator and then puts the click verb into the body. No
 * result is kept between calls; the caller owns the strings it receives. Tutorial uses find both
 * to show a step and to rebuild the help page from recorded ids.
 */
#include "events/tutorial/TutorialMessages.h"

#include "events/tutorial/Tutorial.h"
#include "foundation/BWKExtensions.h"
#include "foundation/helpers/Translatable.h"

namespace bwk::TutorialMessages {
namespace {

// Gives localize the exact shape that Step::translate points to. localize itself can also take a
// second argument, as in Tutorial::getClickVerb, so the table refers to this one-argument function
// instead.
std::string englishText(std::string_view text) {
    return BWKExtensions::localize(text);
}

/// In the body, "{n}" turns the page and "{0}" is the verb for pressing something.
struct Step {
    // Must be unique and match the string that Tutorial passes to show, letter for letter;
    // devConsole, for example, asks for "consoleDev". show calls value() on the result of find, so
    // an id without a row here throws std::bad_optional_access. The id is also what the company
    // and the tutorial settings remember. After a rename, the old entries no longer match: the
    // step counts as new again, and the help page drops it for companies that recorded the old id.
    std::string_view id;
    // Becomes the notification's header only for an overlay. For the other styles toNotification
    // puts "Tutorial" there, so the heading of "level2", for instance, reaches just those who read
    // the TutorialMessage itself. Unlike the body, it is not run through format, so a "{0}" in it
    // would stay as it is.
    std::string_view heading;
    // Serves as a format string with a single value, so "{0}" is the only number that can be
    // filled in, though it may occur more than once, as in "level2". For the English steps the
    // wording is also what localize receives, so an edit here changes what a translation has to be
    // found by, not just what English players read.
    std::string_view body;
    // Differs from the default of TutorialMessage, which is NotificationMandatory. A row that
    // names no style is therefore an overlay with its own heading, and translated always copies
    // the style across, so the default of TutorialMessage never applies to a catalogue step.
    TutorialStyle style = TutorialStyle::Overlay;
    // A plain function pointer can be stored in a constexpr table. Rows are filled by position and
    // this member comes last, so a row that names another translator must spell out its style too,
    // even when that is Overlay.
    std::string (*translate)(std::string_view) = englishText;
};

/// The streamer steps name terms of the streamers' own texts.
std::string streamerText(std::string_view term) {
    // Here the argument is a key and not a readable text: "tutorial_open_menu_header" is looked up
    // under "streamers". The text that comes back for a body still passes through format in
    // translated, so "{0}" in it becomes the click verb as well.
    return BWKExtensions::LocalizeTerm(term, "streamers");
}

// The order of the rows matters only to getAll, which keeps it; find goes by id, and the help page
// follows the company's own list. It is not the order of play: "hypePoints" stands before
// "createGame". Neighboring literals are joined without a gap, so a piece that ends in
// mid-sentence needs its own trailing space, while one that ends in "{n}" needs none. Figures in
// the texts, such as the 700 design points in "designSpecialist", are plain words that nothing
// here ties to the game's rules, so they have to be kept in step by hand.
constexpr Step STEPS[] = {
    {"createdCompany", "Create a company",
     "Congratulations, you own a game company! Its headquarters is a garage and its entire staff is you, which should "
     "keep the meetings short.{n}"
     "Time to make your first game. Close this message and {0} anywhere to open the action menu."},
    {"hypePoints", "Hype points",
     "Making a great game is only half the job; people have to hear about it, too. Hype measures how excited players "
     "are before they have even played it.{n}"
     "For now, hype mostly comes from chance events. Later you can stir it up yourself, with marketing and other "
     "schemes."},
    {"researchMenu", translatable("Research"),
     "Research unlocks new options for your games. Try not to spend every research point at once: you will want some "
     "for an engine of your own.{n}"
     "Hint: a topic and genre that you have never combined before earn twice the research."},
    {"hireStaff", "Hiring staff",
     "The search is over and the applicants are waiting. Look them over and hire the one who suits your company "
     "best.{n}"
     "Nobody has to be perfect on their first day. You can always train your staff later."},
    {"createGame", "Create a game",
     "Every game starts with an idea. Choose what kind of game to make, give it a name and pick its graphics "
     "technology.{n}"
     "The choice is modest for now. It will grow along with your experience."},
    {"targetAudience", "Target audience",
     "You can now aim a game at young players, at mature players or at everyone.{n}"
     "Choose with care: not every topic suits every age, and some platforms have a favorite audience of their own."},
    {"finishingPhase", "Finishing phase",
     "Development is complete, and the 'Finish' button will publish your game. Wait a little first, until most of the "
     "bugs are fixed.{n}"
     "Reviewers have a gift for finding the ones you leave in, and your ratings will show it."},
    {"rndProjectStarted", "R&D project started",
     "The lab is on the case, and its status card shows how far it has come. Curiosity needs feeding: on a budget of 0 "
     "the project will never advance."},
    {"gameReleased", "Game released",
     "Your game is off to be published. The reviews will be in soon, with the first sales close behind. Try not to "
     "bite your nails."},
    {"firstGameFinished", "First game finished",
     "Now that your first game is out, find out what went right and what did not. A game report earns research points "
     "and insights for your next games.{n}"
     "To write one, close this message, {0} anywhere to open the action menu and choose the game report."},
    {"gamePoints", "Game points",
     "Development has begun!{n}"
     "As you work, design points and technology points bubble up. The more of them you collect, the better your game "
     "can be.{n}"
     "Bugs bubble up as well. That is perfectly normal, but fix them before the release: players do not find them "
     "charming."},
    {"gameDevCompleted", "Game development completed",
     "Your game is finished! Every game makes you better at making games, and here is the experience that this one has "
     "earned you."},
    {"firstEngine", "First engine",
     "Your very own game engine is ready, and it purrs. Be sure to pick it when you create your next game."},
    {"researchedCustomEngine", "Research custom engine",
     "You can now build game engines of your own. To start on one, close this message and {0} anywhere to open the "
     "action menu."},
    {"researchedEnginePart", "Research engine part",
     "You have researched your first engine part. It is no use on the shelf: build a new engine that includes it, and "
     "your games can put it to work."},
    {"creatingEngine", "Creating engine",
     "Your engine is under construction. Once the last bolt is tight, you can use it for new games."},
    {"consoleReleased", "Console released",
     "Your console is in stores! Other people are now carrying your hardware home on the bus.{n}"
     "Some of them will drop it. Every week brings maintenance points, which your hardware team has to work off.{n}"
     "Keep the hardware lab funded, or your customers will grow unhappy. The console's sales graph shows how well the "
     "team is keeping up."},
    {"needsAHoliday", "Staff vacation",
     "Even people who love their work need a break from it. When an employee's efficiency keeps falling, it is time "
     "for a vacation.{n}"
     "To grant one, {0} on the employee and choose Send on Vacation."},
    {"marketingUnlocked", "Marketing Unlocked",
     "You can now toot your own horn. Marketing appears in the action menu whenever a game is in development."},
    {"marketing", translatable("Marketing"),
     "Marketing brings your game to people who would never have found it, at a price. Timing matters: too early and "
     "they forget, too late and they never hear.{n}"
     "No campaign can save a bad game. It only makes the disappointment spread faster, and that costs you buyers."},
    {"gameReportComplete", "Game report complete",
     "Every game has something to teach you, so make a report on each one, by the end of the year after its release at "
     "the latest. Now put those research points to use: {0} on your character and choose Research."},
    {"additionalSpecialists", "Additional Specialists",
     "One design specialist is enough to open the R&D lab, but it pays to have more. Each further design specialist "
     "lowers the running costs of both labs."},
    {"boosts", translatable("Boosts"),
     "You have unlocked boosts! A boost raises somebody's output for a short, glorious while. To set it off, tap the "
     "lightning bolt on their tag.{n}"
     "Afterwards it has to recharge. The longer you let it build up, the stronger the next one will be."},
    {"contractsUnlocked", "Contracts unlocked",
     "Other companies will now pay you to do their work. To see what is on offer, close this message and {0} anywhere "
     "to open the action menu."},
    {"devPhases", "Development phases",
     "A game is developed in three stages. At the start of each, you decide which areas get the most attention.{n}"
     "Time spent on one area is missing from another, so turn down whatever matters little for your kind of game. The "
     "help menu describes every area."},
    {"staffResponsibility", "Staff responsibilities",
     "A game of this size is too much for one head. Put someone in charge of each area.{n}"
     "Match people to the work that suits their skills, and keep an eye on their workload: nobody does their best at "
     "150%."},
    {"additionalFeatures", "Additional game features",
     "Extra features make a game better, and more expensive. For now there is only 'Basic Sound', but a beep is a "
     "beginning.{n}"
     "The graphics you chose are listed here too. They cannot be changed halfway through a game."},
    {"missionHints", translatable("Hints"),
     "Your game reports have taught you how much each area matters. These insights now appear as hints, unless you "
     "switch them off in the settings.{n}"
     "Hints range from '+++' (vital) to '---' (a waste of time). A question mark means that you learned it from the "
     "same genre with another topic, so take it with a grain of salt."},
    {"designSpecialist", "Design specialist",
     "There is room here for an R&D lab, but it takes a design specialist to run one. Anyone with at least 700 design "
     "points can train for the job.{n}"
     "Technology specialists will come in useful too, a little later on."},
    {"rndLabReady", "R&D lab is ready",
     "The whiteboards are up and the coffee is on. Drag the view to the left, or tap the R&D Lab card, to visit your "
     "new lab."},
    {"rndLab", "R&D lab",
     "Welcome to the R&D lab, where ideas too big for the office go. Its budget starts at 0, so first raise it with "
     "the slider on the lab's card. Then {0} anywhere in the lab and choose Start Project. You can cancel a project "
     "there as well."},
    {"level2", "Level 2",
     "Welcome to your new office! From now on everybody has a menu of their own, where they research, train and write "
     "game reports: {0} on a person to open it, and anywhere else to run the company.{n}"
     "Before you hire anyone you must take a management course, for their sake. To begin, close this message, {0} on "
     "your character and open the training menu.",
     TutorialStyle::NotificationMandatory},
    {"hwLabReady", "Hardware lab is ready",
     "The soldering irons are warm. Drag the view to the right, or tap the Hardware Lab card, to visit your new lab. "
     "Its budget starts at 0, and the slider on that card raises it."},
    {"hireMoreStaff", "Hiring more staff",
     "This office has room for up to four employees, but an empty desk never asks for a salary. Hire slowly: many a "
     "young studio has grown itself into bankruptcy."},
    {"findStaff", "Finding staff",
     "To fill a position you have to advertise it. Set a budget and choose how to test the applicants.{n}"
     "A larger budget attracts more of them. The test decides whether they lean toward design, toward technology, or a "
     "bit of both."},
    {"contracts", translatable("Contracts"),
     "Contracts bring in cash and a few research points. All you have to do is produce the design and technology "
     "points that the client wants before the deadline.{n}"
     "Miss it and you pay a penalty. Start small, until you know how fast you really are."},
    {"staffReachedLvl5", "Level 5 unlocks",
     "Someone has reached level 5! They can now take the Boost training, if they have at least 500 design or "
     "technology points.{n}"
     "It is well worth the trouble. A boost at the right moment can turn a good game into a hit."},
    {"publishers", translatable("Publishers"),
     "A publisher puts your game in front of a huge audience, which makes your fan base grow. Once you have enough "
     "fans you can publish larger games yourself; for a medium game, aim for at least 100K.{n}"
     "Read the contract first. It says what kind of game to make and what score it must reach, and falling short costs "
     "a penalty.{n}"
     "Mind the royalty rate, too. That is your share of every sale. The publisher keeps the rest and sleeps very "
     "well."},
    {"staffHired", "Staff hired",
     "Congratulations on your first employee! Newcomers need a while to find their feet, and the coffee. The "
     "efficiency bar shows how far they have come.{n}"
     "The Staff Welcome speeds this up, but it is only on offer in their first seven weeks. To give it, {0} on the new "
     "employee and open the training menu."},
    {"mmoOnSale", "MMO on sale",
     "Your MMO is online! It earns money like any game, but its servers cost money every week. The sales card shows "
     "both.{n}"
     "The more players have ever joined, the more the servers cost. After a year or so they usually eat up all that "
     "the game earns, and then it is time to pull the plug: {0} on its sales card to take it off the market.{n}"
     "You can also research expansion packs now, to lure players back when they have seen it all."},
    {"firstSales", "First sales",
     "People are buying your game, and you are not even related to all of them! The money comes in every week, and the "
     "sales graph shows how it is doing."},
    {"training", translatable("Training"),
     "Regular training keeps a team sharp. Spread it out, though: one course straight after another goes in one ear "
     "and out the other.{n}"
     "Each course improves different skills. A good team has design specialists, technology specialists and a few "
     "all-rounders to translate between them."},
    {"consoleDev", "Console Development",
     "Building a console takes a fortune up front, and a hardware crew that expects to be paid all the way through.{n}"
     "Its technical features and its QA budget decide how well it is built and how it fares in stores. Its look is up "
     "to your taste."},
    {"pirateMode", "Pirate Mode",
     "You are playing in Pirate Mode, in which lots of people enjoy your games and few of them pay. Your sales are "
     "severely reduced. To fight back, research copy protection, build it into an engine, and select it in the first "
     "stage of each game.{n}"
     "Beware: copy protection annoys your honest fans, and pirates crack it quickly, so it soon goes out of date.{n}"
     "Game reports show how much piracy has cost you and how well your protection is holding up."},
    {"pirateShareOffers", "Share Offers",
     "When money is tight, you can sell shares in your company. The cash comes at once, but from then on the "
     "shareholders take dividends from the profit on your game sales.{n}"
     "The more shares you sell, the larger those dividends become.{n}"
     "From time to time you will be offered the chance to buy shares back, at a handsome profit to their holders.",
     TutorialStyle::NotificationMandatory},
    {"streamerFirstContact", "tutorial_first_contact_header", "tutorial_first_contact_text", TutorialStyle::Overlay,
     streamerText},
    {"streamerOpenMenu", "tutorial_open_menu_header", "tutorial_open_menu_text", TutorialStyle::Overlay, streamerText},
    {"streamerOpenMenuPage2", "tutorial_open_menu_page2_header", "tutorial_open_menu_page2_text",
     TutorialStyle::Overlay, streamerText},
};

// Builds an independent message from a row: the views are turned into strings of its own, so a
// caller may change or move it without touching the table. The language is the one in force at the
// time of the call, and a message kept for longer does not follow a later change.
TutorialMessage translated(const Step& step) {
    // The body is translated first and filled in afterwards. The other way round, localize would
    // be handed "Close this message and tap anywhere" instead of the text with "{0}", and the key
    // of a streamer step would be formatted instead of its text. The verb is translated separately
    // by getClickVerb. The values follow the member order of TutorialMessage: id, heading, msg,
    // tutorialStyle.
    return {std::string(step.id), step.translate(step.heading),
            BWKExtensions::format(step.translate(step.body), Tutorial::getClickVerb()), step.style};
}

} // namespace

// Searches the table from the top and translates just the row that matches, so a failed search
// costs no translation. The result is the caller's own, which lets getAllShownMessages move the
// message out of it.
std::optional<TutorialMessage> find(std::string_view id) {
    // Ids are compared whole and with regard to case, so "marketing" does not stop at
    // "marketingUnlocked", which comes earlier in the table. If two rows shared an id, the second
    // could never be found.
    for (const Step& step : STEPS)
        if (step.id == id)
            return translated(step);
    // An unknown id is an ordinary case for the help page: messages that other services write are
    // recorded by id as well, but have no row here. Tutorial::show, by contrast, relies on getting
    // a message.
    return std::nullopt;
}

// Returns the whole catalogue, whether or not a step has been shown, and records nothing. Each
// call translates every heading and body again, so a caller that needs the list repeatedly does
// better to hold on to it.
std::vector<TutorialMessage> getAll() {
    std::vector<TutorialMessage> messages;
    // Goes through the table from top to bottom, so the result has one message per row in the same
    // order, starting with "createdCompany" and ending with "streamerOpenMenuPage2".
    for (const Step& step : STEPS)
        messages.push_back(translated(step));
    return messages;
}

} // namespace bwk::TutorialMessages
