#pragma once

#include "catalogue/CatalogueFwd.h"
#include "foundation/MersenneTwister.h"
#include "simulation/records/game/GameEnums.h"

#include <string_view>

namespace bwk {

class Company;
class Game;
struct RulesServices;

enum class PlayerSkill {
    /// A veteran, who knows the catalogue's weightings by heart.
    Good,
    /// Plays with care, but knows only what the game reports have shown.
    Fair,
    /// Picks at random, and spends whatever there is.
    Careless,
    /// A veteran who never leaves the garage, and makes much the same games over and over.
    Homebody,
};

/// What a scripted player believes about the game, and how much they dare to spend.
class Judgement {
public:
    Judgement(RulesServices& services, PlayerSkill skill, int seed) : skill(skill), services(services), whim(seed) {}

    const PlayerSkill skill;
    bool isCareless() const { return skill == PlayerSkill::Careless; }
    bool isVeteran() const { return skill == PlayerSkill::Good || isHomebody(); }
    bool isHomebody() const { return skill == PlayerSkill::Homebody; }

    // How well things go together, from 0.6 to 1.
    double fit(const TopicType& topic, const GameGenreType* genre);
    double fit(const TopicType& topic, std::string_view audience);
    double fit(const PlatformType& platform, const GameGenreType* genre);
    double fit(const PlatformType& platform, std::string_view audience);
    double importance(const BaseMission& area, const Game& game);

    /// How much these features add to a game that has room for them all.
    static double worthOf(const ResearchItems& features);
    /// The worth of the features that an AAA game has room for.
    static constexpr double AAA_ROOM = 150;
    /// With less, it scores no better than a large game.
    static constexpr double WORTH_FOR_AAA = 105;

    // Money.
    /// The largest size of game that the team and the bank account can carry.
    GameSize sizeWithinReach() const;
    /// What is left beside the next game and a few months' running costs.
    double spareCash() const;
    bool canSpare(double price) const { return price <= 0 || price <= spareCash(); }
    /// An MMO, and each expansion of one, costs four times as much as any other game, its licence included.
    bool canAffordMmo(GameSize size, double licenceCost) const {
        return canSpare((size == GameSize::aaa ? 60e6 : 30e6) + 4 * licenceCost);
    }

    // Whims. They never draw from the game's own generators.
    double random() { return whim.random(); }
    bool feelsLike(double chance) { return random() < chance; }
    int pick(std::size_t count) { return whim.genrand_N(static_cast<int>(count)); }

private:
    double believe(double truth, bool hasBeenShown);

    RulesServices& services;
    MersenneTwister whim;
};

} // namespace bwk
