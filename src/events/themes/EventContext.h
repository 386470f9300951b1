#pragma once

#include "events/EventsFwd.h"
#include "simulation/RulesServices.h"
#include "simulation/records/company/Company.h"

#include <string>

namespace bwk {

/// What an event sees of the game while one of its functions runs, and the things that many events do.
class EventContext {
public:
    EventContext(RulesServices& services, Company& company)
        : services(services), company(company), flags(company.flags) {}

    // Time.
    /// The game time in milliseconds, in which most flags keep their dates.
    double now() const;
    static double weeks(double count);

    // Chance. Each call is one draw of the company's generator.
    double draw() { return company.getRandom(); }
    double drawUpTo(double limit) { return limit * draw(); }
    /// Anyone but the founder, unless the founder works alone.
    Character& randomEmployee();
    InterviewSource randomPressSource();

    // The company. Names come without the braces that a player may have typed.
    Character& founder() const { return *company.staff.front(); }
    std::string companyName() const;
    std::string founderName() const;
    /// The name as the press prints it, which is now and then misspelt. Costs a draw.
    std::string getCompanyNameForMediaStory();
    /// The latest release, or null.
    Game* lastGame() const;
    /// The released games made under a licence, oldest first.
    GameList gamesOfLicence(std::string_view licenceId) const;
    bool wasReleasedMoreThan(const Game& game, double weeksAgo) const;
    /// Journalists call early in a game's development.
    bool GetIsValidTimeForInterview() const;
    /// Fills the tags for the company, the founder and a game.
    std::string withNames(const std::string& text, const std::string& gameTitle) const;

    // Consequences.
    enum class Who { Everyone, Employees };
    void adjustEfficiency(Who who, double change);
    /// Secrecy is only counted once the first game for mature players has drawn the press's attention.
    void adjustSecrecy(int change);

    // Sending messages.
    /// Files the message until its delay has run out.
    void schedule(NotificationPtr message);
    /// Puts the message, page by page, ahead of everything that is due.
    void showNext(const NotificationPtr& message);
    /// Answers the player at once in the dialog. A reply has no effects.
    void reply(const NotificationPtr& message);

    RulesServices& services;
    Company& company;
    CompanyFlagsType& flags;
};

} // namespace bwk
