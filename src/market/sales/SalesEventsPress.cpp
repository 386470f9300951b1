/*
 * Composes the press quote that praises a game for one of its strong focus areas, and lists the
 * journalists who can be quoted. generateReviewMessage picks a strong area, looks up praise by the
 * area's id, picks a journalist whose medium already exists in the company's current year, and
 * frames the praise with an opening and a closing sentence. The tables hold untranslated
 * templates: each sentence is localized first, and the names of company and game are filled in
 * last. A game without a strong area gets no review.
 */
#include "catalogue/research/ResearchItem.h"
#include "foundation/BWKExtensions.h"
#include "market/Story.h"
#include "market/reviews/FocusShare.h"
#include "market/sales/SalesEvents.h"
#include "simulation/General.h"
#include "simulation/records/company/Company.h"

#include <map>

namespace bwk {

using namespace BWKExtensions;

namespace {

// The starting year belongs to the medium and not to the outlet, so changing one constant below
// moves a whole group of journalists at once.
struct Medium {
    const char* type;
    int firstYear;
};

// Magazines have to be there from the first year, because generateReviewMessage picks from
// whatever getPossibleSources returns and does not check for an empty list.
constexpr Medium MAGAZINE{"magazine", 1};
constexpr Medium TV_SHOW{"TV show", 10};
constexpr Medium BLOG{"blog", 16};

// The table rows fill these fields by position, and getPossibleSources unpacks them by position
// too. Outlet and name are both plain strings, so a row with the two exchanged still compiles and
// prints a wrong byline.
struct Journalist {
    const char* outlet;
    const char* name;
    Medium medium;
};

// One row stands for one person, so an outlet with three journalists takes up three places in the
// list that a source is picked from. The order of the rows does not matter, since they are
// filtered by medium.
constexpr Journalist JOURNALISTS[] = {
    {"Joystick Gazette", "Marlowe Finch", MAGAZINE},
    {"Joystick Gazette", "Ottilie Brandt", MAGAZINE},
    {"Bits & Bobs Monthly", "Desmond Okoro", MAGAZINE},
    {"The Cartridge", "Henrietta Vale", MAGAZINE},
    {"Sprite Collision", "Tobias Wrenfield", MAGAZINE},
    {"Loading Times", "Priya Castellan", MAGAZINE},
    {"Home Computer Hobbyist", "Walter Nyberg", MAGAZINE},
    {"Extra Continue", "Josefa Marchetti", MAGAZINE},
    {"Scanline Quarterly", "Ambrose Teague", MAGAZINE},
    {"The Cheat Sheet Courier", "Nell Hargreave", MAGAZINE},
    {"Saturday Power-Up", "Dex Callaway", TV_SHOW},
    {"Saturday Power-Up", "Mina Solberg", TV_SHOW},
    {"Saturday Power-Up", "Rufus Adeyemi", TV_SHOW},
    {"Thumbs Tonight", "Carla Winterbourne", TV_SHOW},
    {"Thumbs Tonight", "Felix Amano", TV_SHOW},
    {"Thumbs Tonight", "Gus Pellerin", TV_SHOW},
    {"The Late Level", "Imogen Strake", TV_SHOW},
    {"Breakfast Bytes", "Barnaby Quill", TV_SHOW},
    {"Patch Notes & Pastries", "Suki Lindqvist", BLOG},
    {"Patch Notes & Pastries", "Omar Whitlock", BLOG},
    {"Unskippable Opinions", "Tamsin Roke", BLOG},
    {"The Backlog Diaries", "Leopold Ashgrove", BLOG},
    {"Lag Spike Daily", "Yara Delacorte", BLOG},
};

// The pieces of a rave review, where {0} is the company and {1} the game.
using Texts = std::vector<const char*>;

// These are handed to localize with the placeholders still in them. Filling in the names earlier
// would give every company and game a different text to translate. A sentence may use both
// placeholders, one or neither, because format gets both names in any case.
const Texts OPENINGS = {
    "If you are not a fan of {0} now then chances are you will be after playing their latest hit {1}.",
    "Ladies and gentlemen, the surprise hit of the year is {1} by {0}.",
    "When I started playing {1} I had no idea what I was in for.",
    "There are a lot of good surprises waiting for you in {1}.",
    "Another memorable game by {0} has been released.",
    "I have been playing {1} and have tremendously enjoyed the experience.",
    "{0} surprises us again with a very enjoyable game.",
};

// A closing is picked without regard to the opening or the praise, so each one must make sense
// after any of them.
const Texts CLOSINGS = {
    "Rarely will a game captivate you as much as {1}.",
    "{1} really deserves the top spots in the charts.",
    "Simply one of the best games I've played.",
    "Well, what can I say? Stop reading. Start playing.",
    "A stellar effort by {0}.",
    "To {0}: Keep the hits coming please :)",
    "Only a game with unicorns, rainbows, pirates and ninjas could possibly be better.",
    "Summary: best. game. ever.",
};

// The keys are matched against ResearchItem ids, exactly as spelled, and not against translated
// names. If an id changes without its key, the lookup misses and the review appears without
// praise. Each list needs at least one sentence, since one is picked from it unchecked.
const std::map<std::string, Texts> PRAISE_BY_FOCUS_AREA = {
    {"Engine",
     {
         "There is a rare technical polish in this game which really comes through in the overall experience.",
         "The game shines of technical excellence. Clearly the developers know what they are doing.",
         "I was positively surprised to see the level of polish that went into the underlying game engine. The effort "
         "really paid off.",
     }},
    {"Gameplay",
     {
         "In this type of game the core gameplay mechanics are really important and the developer has nailed it.",
         "I have rarely seen such responsive game controls. A true joy to play.",
         "The attention to detail to the core gameplay has really paid off.",
     }},
    {"Story/Quests",
     {
         "This game doesn't just tell a story, no, it manages to draw you in so that you truly feel part of an "
         "adventure.",
         "A true achievement in interactive story telling, the characters and the captivating scenarios just stick in "
         "your mind.",
         "Whoever wrote the story of {1} will likely win a prize for it.",
     }},
    {"Dialogs",
     {
         "The character dialogues in this game are just oustanding. Rarely will you be so captivated in a "
         "conversation.",
         "The term dialogue tree really doesn't do {1} justice. This game has a dialogue forest... in a good way.",
         "A perfect example on how dialogues in a game can be so much more thrilling than in a movie or book. At every "
         "stage I felt like I really had choices and was driving the story.",
     }},
    {"Level Design",
     {
         "The progression in this story is just perfect. Just when you start to think things settle down something "
         "surprising will happen.",
         "The level design is both sophisticated and surprisingly intuitive. I never felt like I was guided through a "
         "level but I never ever got lost either. A true achievement.",
         "Simply iconic level designs, from start to finish.",
     }},
    {"AI",
     {
         "The computer-controlled entities in this game are so incredibly convincing that I caught myself talking at "
         "them at times.",
         "Rarely manages a game to blend the A.I. so well into the game world that you just feel completely immersed.",
         "The game responds to the player in such a realistic fashion that it makes you sometimes forget that this is "
         "just a game.",
     }},
    {"World Design",
     {
         "A wonderfully imaginative gameworld makes {1} a joy to discover. You will spend hours travelling through "
         "this world.",
         "This is world design at its best. Brave, imaginative and unapologetically following its incredible artistic "
         "vision.",
         "The attention to detail in the world design really sets this game apart from others in the genre.",
     }},
    {"Graphic",
     {
         "Visually pleasing is an understatement. This game looks incredibly good.",
         "The art style in {1} blends so well with the general feeling of the game. A perfect match.",
         "Truly oustanding visual design is only one of the many reasons why {1} deserves your attention.",
     }},
    {"Sound",
     {
         "I rarely highlight the sound of a game instead of the many other noteworthy features but in {1} the sound "
         "design was truly awe-inspiring.",
         "The sound in this game gives you goose bumps. Very well designed.",
         "The game doesn't just look good it sounds incredibly good too. A true feast for players who appreciate high "
         "quality sound.",
     }},
};

} // namespace

// The list grows with the company's years: ten magazine writers from year 1, eight TV journalists
// more from year 10 and five bloggers more from year 16. A company in year 12 can therefore be
// quoted by 18 people.
std::vector<InterviewSource> SalesEvents::getPossibleSources(const Company& company) {
    std::vector<InterviewSource> sources;
    for (const auto& [outlet, name, medium] : JOURNALISTS) {
        if (company.isLaterOrEqualThan(medium.firstYear))
            sources.push_back({outlet, name, medium.type});
    }
    return sources;
}

// The picks happen in separate statements and so in a fixed order: area, praise, journalist,
// opening, closing. Inside one expression, C++ would leave the order of the random draws open.
std::optional<std::string> SalesEvents::generateReviewMessage(Company& company, const Game& game) const {
    const auto strengths = filter(FocusShare::allOf(game, services), &FocusShare::isStrong);
    // Nothing can be picked from an empty list, so a default FocusShare takes its place and the
    // test of its area below covers that case too.
    const FocusShare strength = strengths.empty() ? FocusShare() : pickRandom(strengths, company);
    if (!strength.area)
        return std::nullopt;

    const std::string praise = getCoreReviewMessageFromMission(company, *strength.area);
    // The list of sources is a temporary that ends with this statement, so the chosen source is
    // kept as a copy and not as a reference.
    const InterviewSource source = pickRandom(getPossibleSources(company), company);
    const std::string opening = localize(pickRandom(OPENINGS, company));
    const std::string closing = localize(pickRandom(CLOSINGS, company));
    // The three sentences are joined before formatting, so {0} and {1} mean company and game in
    // all of them. The byline needs a format call of its own because there the same placeholders
    // mean author and outlet.
    return format(opening + " " + praise + " " + closing, printedName(company), printedTitle(game)) +
           format("\n{0}, {1}", General::GetLocalizedInterviewSourceAuthor(source.author),
                  General::GetLocalizedInterviewSourceName(source.name));
}

// Returns the praise localized but with its placeholders unfilled, which is left to the caller. An
// area that has no entry in the table yields an empty string and not an error.
std::string SalesEvents::getCoreReviewMessageFromMission(Company& company, const ResearchItem& focusArea) {
    const auto praise = PRAISE_BY_FOCUS_AREA.find(focusArea.id);
    return praise == PRAISE_BY_FOCUS_AREA.end() ? std::string() : localize(pickRandom(praise->second, company));
}

} // namespace bwk
