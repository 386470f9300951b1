#pragma once

#include "events/DecisionNotifications.h"
#include "events/Notification.h"
#include "support/HeadlessGame.h"

namespace bwk {

/// A headless game whose state a test writes by hand, and in which it raises and answers one event at a time.
class Studio : public HeadlessGame {
public:
    static constexpr double CASH = 3'000'000;
    static constexpr int FANS = 10'000;

    /// A garage in its first week, with `CASH` and `FANS`.
    explicit Studio(const HeadlessOptions& options = {});

    CompanyFlagsType& flags() { return company().flags; }
    Character& employee() { return *company().staff.at(1); }

    // Setting the scene.
    void setYear(int year);
    void pass(double weeks);
    void growTo(int level, int employees);
    /// A profitable action game that came out just now.
    GamePtr addRelease(double score = 8, std::string licenceId = {});
    /// An action game that is a fifth done.
    GamePtr addGameInDevelopment();
    EnginePtr addEngine();
    void addEnginePart(const std::string& id);
    /// Replaces the flags and the waiting messages by what a save keeps of them.
    void reloadFlagsAndMessages();

    // Events.
    bool isDue(std::string_view id);
    NotificationPtr raise(std::string_view id);
    /// Answers the last page, and reads the replies in the dialog.
    void answer(const NotificationPtr& message, int option);
    /// Reads everything that is pending or due, and whatever follows from that, without passing time.
    void readEverything();
    /// Raises the event, answers it and reads what follows.
    void play(std::string_view id, int option);

    /// Every page that was answered or read.
    NotificationList& pagesRead() { return ui.shown; }

private:
    GamePtr makeGame();
};

} // namespace bwk
