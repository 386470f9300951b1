#pragma once

#include "debug/cheats/CheatPage.h"
#include "engine/core/Lifetime.h"
#include "shell/PresentationServices.h"

namespace bwk {

/// A page whose entries work on the running company, and do nothing while there is none.
class CompanyCheatPage : public CheatPage {
protected:
    CompanyCheatPage(RulesServices& services, std::string name, CheatColorScheme colors = {})
        : CheatPage(std::move(name), colors), services(services) {}

    Company* company() const;

    /// Turns `act(company, values...)` into an entry's action.
    template <class Act>
    auto onCompany(Act act) const {
        return [this, act](const auto&... values) {
            if (Company* running = company())
                act(*running, values...);
        };
    }

    /// An event that repeats one of the company's, whichever company is running, and is raised when that changes.
    Event<>& follow(Event<> Company::* event);

    RulesServices& services;

private:
    struct Relay {
        Event<> changed;
        Subscription toCompany;
    };

    std::list<Relay> relays;
    Lifetime lifetime;
};

class GameResourcesCheatView : public CompanyCheatPage {
public:
    explicit GameResourcesCheatView(RulesServices& services);

private:
    void declareCash();
    void declareFans();
};

/// The speed is that of animations: the game's own clock follows the wall's. Weeks that are skipped never happen.
class GameTimeCheatsView : public CompanyCheatPage {
public:
    explicit GameTimeCheatsView(RulesServices& services);

private:
    void declareSpeed();
    void declareDate();
    void setSpeed(float factor);

    Event<> OnGameSpeedChange;
    Event<> OnDateChanged;
};

class ResearchCheatView : public CompanyCheatPage {
public:
    explicit ResearchCheatView(RulesServices& services);

private:
    void ResearchAllTopics(Company& company) const;
    void AddSuperEngine(Company& company) const;
};

class StreamersCheatView : public CompanyCheatPage {
public:
    explicit StreamersCheatView(RulesServices& services);
};

} // namespace bwk
