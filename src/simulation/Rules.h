#pragma once

#include <memory>

namespace bwk {

class IGameController;
class IGameUI;
class IOfficeView;
class ISound;
class IStatusBar;
struct RulesServices;

/// What the rules need from whoever presents them. The ports are not called before `Rules::Initialize()`, nor
/// while the `Rules` are torn down.
struct RulesPorts {
    IGameUI& ui;
    IOfficeView& office;
    IStatusBar& statusBar;
    ISound& sound;
    IGameController& controller;
};

/// Owns one of every service of the rules: constructs them, initialises them, and tears them down in reverse.
class Rules {
public:
    explicit Rules(const RulesPorts& ports);
    ~Rules();

    /// Lets every service load its data and subscribe to the others. Call it once, when the ports are ready.
    void Initialize();

    RulesServices& services();

private:
    struct Owned;
    std::unique_ptr<Owned> owned;
};

} // namespace bwk
