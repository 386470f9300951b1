#pragma once

namespace bwk {

struct Date;
struct RulesServices;

/// Finds the dated content that falls into a week, however long the game is.
class TimelineTools {
public:
    explicit TimelineTools(RulesServices& services) : services(services) {}

    /// Calls `create` for each item whose `dateOf` falls into the week. Nothing is ever due in the very first week.
    template <typename Items, typename DateOf, typename Create>
    void CreateStories(const Items& items, double week, DateOf dateOf, Create create) const {
        for (const auto& item : items)
            if (isDue(dateOf(item), week))
                create(item);
    }

private:
    bool isDue(const Date& date, double week) const;

    RulesServices& services;
};

} // namespace bwk
