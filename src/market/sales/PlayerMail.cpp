/*
 * Writes two kinds of player letter by joining random fragments, and posts them to the company
 * with a delay. Both start with drawOpening, whose praise has no closing punctuation so that a
 * clause with "but" can follow. The complaint letter ends the sentence there, while the pirate
 * letter goes on to a confession that starts with "so". The fragments therefore fit only in the
 * order in which the two spawn functions append them. Texts are localized before they are joined.
 */
#include "market/sales/PlayerMail.h"

#include "catalogue/genres/GameGenreType.h"
#include "foundation/BWKExtensions.h"
#include "foundation/localization/LocalizationManager.h"
#include "market/Story.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/game/Game.h"
#include "simulation/records/people/Character.h"

namespace bwk::PlayerMail {

using namespace BWKExtensions;

namespace {

using Texts = std::vector<const char*>;

const Texts PRAISE = {"I quite liked {0}", "I really enjoyed your game {0}", "{0} is really interesting",
                      "{0} is awesome"};

// Each entry closes the sentence itself. The one in parentheses is a single string split over two
// lines.
const Texts DRM_COMPLAINTS = {
    "but your use of copy protection makes the game really slow.",
    "but the included copy protection software is really inconvenient.",
    ("but the game stopped working saying that it wasn't a genuine copy! I swear I bought it and I'm very unhappy "
     "about this."),
    "but the copy protection in that game constantly crashes my system.",
    "but I hate how inconvenient the copy protection is.",
};

const Texts DRM_CLOSINGS = {
    "Can you please not use it in the future?",
    "A friend of mine pirated the game and he doesn't have any issues! This isn't fair!",
    "Thanks for your understanding.",
    "Please don't punish your fans for piracy!",
    "I will never buy anything from your company again!",
    "I will make sure to warn all of my friends about this.",
};

// No closing punctuation here or in the other excuses, because drawConfession finishes the
// sentence.
const Texts TIMELESS_EXCUSES = {
    "but I hated the ending",
    "but it really needs more features",
    "but it needs more depth",
    "but it could use more polish",
    "but it's not as good as other games",
    "but other games are better",
    "but I think it's too expensive",
    "but I think it needs to be at least 30 cheaper",
    "but I don't like you",
    "but I think parts of it should work differently",
};

const Texts MODERN_EXCUSES = {"but I'm saving up for this new graphics card", "but I think it's not really AAA quality",
                              "but it isn't AAA quality"};

const Texts AFTERTHOUGHTS = {
    "Anyway, just make better games, okay?",
    "Anyway, you really should release more updates for it.",
    "Looking forward to the sequel.",
    "You should give the game away for free.",
    "But hey, I've told my friends of the game so that's free publicity for you!",
};

// Picks first and localizes after, so callers pass untranslated texts.
std::string pickText(const Texts& texts, Company& company) {
    return localize(pickRandom(texts, company));
}

/// A greeting, and the start of a sentence that a "but" will spoil.
std::string drawOpening(Company& company, const Game& game) {
    const std::vector<std::string> greetings = {
        format(localize("Hey {0},", "email greeting, where {0} is company name"), printedName(company)),
        localize("Hi there,", "email greeting"),
        localize("Greetings,", "email greeting"),
        localize("Dear developers,", "email greeting"),
        format(localize("Hello {0},", "email greeting, where {0} is CEO name"), printedFounder(company)),
    };
    // Drawing the greeting in its own statement puts it before the praise; inside one sum the
    // order of the two draws would be unspecified.
    const std::string greeting = pickRandom(greetings, company);
    return greeting + "\n" + format(pickText(PRAISE, company), printedTitle(game));
}

// The share is the threshold for one draw: a draw of 0.6 gives a male name at a share of 0.9 and a
// female one at 0.5.
std::string drawSignature(Company& company, double shareOfMen) {
    const char* names = company.getRandom() < shareOfMen ? "maleFirst" : "femaleFirst";
    return LocalizeTerm(pickRandom(LocalizationManager::GetTermsList(names), company));
}

std::string drawExcuse(Company& company, const Game& game) {
    const std::string genre = game.genre->NameLocalized();
    // A draw of 0 gives 12 hours and a draw of 0.5 gives 162.
    const int hours = FloorToInt(company.getRandom() * 300 + 12);
    // This pool holds finished texts, as its entries need different values filled in, so the pick
    // at the end does not go through pickText.
    std::vector<std::string> excuses = {
        format(localize("but I've played more interesting {0} games before"), genre),
        format(localize("but other {0} are more innovative"), genre),
        format(localize("but I've only played {0} hours of it"), hours),
    };
    for (const char* excuse : TIMELESS_EXCUSES)
        excuses.push_back(localize(excuse));
    // The first member of staff is never named. With fewer than two there would be nobody left to
    // pick from.
    if (company.staff.size() >= 2) {
        const CharacterPtr employee = pickRandom(skip(company.staff, 1), company);
        excuses.push_back(format(localize("but I don't like that {0} works for you"), employee->NameLocalized()));
    }
    if (company.isLaterOrEqualThan(15)) {
        for (const char* excuse : MODERN_EXCUSES)
            excuses.push_back(localize(excuse));
    }
    return pickRandom(excuses, company);
}

std::string drawConfession(Company& company) {
    // Later dates add to the pool and take nothing away, so the early confessions stay possible.
    Texts confessions = {"so I stole it.", "so I pirated it.", "so I didn't want to buy it.",
                         "so I think you don't deserve my money."};
    if (company.isLaterOrEqualThan(14))
        confessions.push_back("so I downloaded your game from a gamez website.");
    if (company.isLaterOrEqualThan(20))
        confessions.push_back("so I used a torrent.");
    return pickText(confessions, company);
}

std::string drawPostscript(Company& company) {
    Texts postscripts = {"PS: I want to work in the games industry. Do you have a job for me?"};
    if (company.isLaterOrEqualThan(18, 9, 1))
        postscripts.push_back("- Sent from my grPhone.");
    // The list is drawn from only when the first draw is below 0.2; otherwise the letter ends with
    // its signature.
    return company.getRandom() < 0.2 ? "\n\n" + pickText(postscripts, company) : "";
}

void send(Company& company, const std::string& text, NotificationIconType icon) {
    // A draw of 0.5 gives a delay of 6, and a draw of 0 gives 2.5.
    const double delay = 2.5 + 7 * company.getRandom();
    post(company, {.header = localize("Mail", "header"), .text = text, .icon = icon, .delay = delay});
}

} // namespace

void spawnDrmStory(Company& company, const Game& game) {
    std::string text = drawOpening(company, game);
    text += " " + pickText(DRM_COMPLAINTS, company);
    text += "\n" + pickText(DRM_CLOSINGS, company);
    text += "\n" + drawSignature(company, 0.5);
    send(company, text, NotificationIconType::GamersEnquiry);
}

void spawnPirateStory(Company& company, const Game& game) {
    std::string text = drawOpening(company, game);
    text += " " + drawExcuse(company, game);
    text += " " + drawConfession(company) + "\n";
    // Without an afterthought, the newline after the confession and the one before the signature
    // leave a blank line between them.
    if (company.getRandom() < 0.5)
        text += pickText(AFTERTHOUGHTS, company);
    text += "\n" + drawSignature(company, 0.9);
    text += drawPostscript(company);
    send(company, text, NotificationIconType::SoftwarePirate);
}

} // namespace bwk::PlayerMail
