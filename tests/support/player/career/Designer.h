#pragma once

#include "support/player/career/Judgement.h"

#include <array>
#include <string>
#include <vector>

namespace bwk {

class Character;
class GameApplication;
struct PresentationServices;
struct ProjectContract;
struct StageMission;

/// The side of a scripted player that makes games: it fills in the concept screen and plans the three stages.
class Designer {
public:
    Designer(GameApplication& app, Judgement& judgement);

    // Each works its open screen to the end.
    /// Keeps whatever a publisher, an earlier game or a licensed show has settled.
    void designGame();
    void planStage();

    /// 0 for a deal that the company had better leave alone.
    double worthOf(const ProjectContract& deal);
    /// Of the styles among these features, the one to use. Null when there is none.
    static ResearchItemPtr finestGraphics(const ResearchItems& features);
    static ResearchItemPtr newestCopyProtection(const ResearchItems& features);

private:
    struct Idea {
        TopicPtr topic;
        const GameGenreType* genre = nullptr;
        std::string_view audience;
        PlatformPtr platform;
    };
    /// What is still open to choose from.
    struct Options {
        TopicList topics;
        std::vector<const GameGenreType*> genres;
        std::vector<std::string_view> audiences;
        PlatformList platforms;
        GameSize size = GameSize::small;
    };
    using Shares = std::array<double, 3>;

    void considerLicensedShow();
    Options freeOptions(GameSize size) const;
    Options optionsFor(const Game& game, GameSize size) const;
    std::pair<Idea, double> bestIdea(const Options& options);
    double promiseOf(const Idea& idea, GameSize size);
    double expertiseIn(const GameGenreType* genre) const;
    GameSize chooseSize(const Game& game) const;
    const GameGenreType* chooseSecondGenre(const Idea& idea);
    PlatformPtr chooseSecondPlatform(const Idea& idea, const Options& options);
    bool wantsMmo(const Idea& idea, GameSize size);
    std::string chooseGraphics(const Game& game) const;

    std::array<float, 3> chooseSliders(const std::vector<StageMission>& areas);
    void chooseFeatures(const std::vector<StageMission>& areas, const Shares& shares);
    bool isNeededLater(const Character& person);
    std::array<std::size_t, 3> chooseStaff(const std::vector<StageMission>& areas, const Shares& shares);

    GameApplication& app;
    PresentationServices& services;
    Judgement& judgement;
};

} // namespace bwk
