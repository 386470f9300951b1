#pragma once

#include "engine/core/routines/Scheduler.h"
#include "engine/scene/Component.h"
#include "engine/scene/Handle.h"

#include <any>
#include <memory>
#include <string>
#include <string_view>
#include <typeinfo>
#include <unordered_map>
#include <vector>

namespace bwk {

class AbstractFSMState;
class AbstractUIPanel;
class BuildInfo;
class FSMSystem;
class LabelLocalization;

/// The base of an application's one controller: it matches the screen states to the panels of the loaded scenes,
/// starts the state machine "game", and runs delayed calls.
class AbstractGameController {
public:
    using Callback = std::function<void()>;

    AbstractGameController();
    virtual ~AbstractGameController();

    // Screens.
    /// Null until the scenes have loaded.
    FSMSystem* FsmSystem() const;
    void ChangeStateNoFade(const std::string& stateName, std::any onEnterParams = {});

    // Panels. They are known from the moment the scenes have loaded; until then these answer null.
    template <class Panel>
    Panel* GetUIPanel() const {
        return static_cast<Panel*>(panelOfType(typeid(Panel)));
    }
    AbstractUIPanel* GetUIPanel(std::string_view className) const;

    // The same for a caller that cannot do without the panel. These throw a `SceneError` that names it.
    template <class Panel>
    Panel& requirePanel() const {
        if (Panel* panel = GetUIPanel<Panel>())
            return *panel;
        failForLackOf(typeid(Panel));
    }
    /// For a caller that lies below the panel's own folder: the panel that derives from a `PanelRole`.
    template <class Role>
    Role& panelInRole() const {
        // Some are asked for several times a frame, and a search takes many casts.
        void*& known = panelsByRole[&serviceKey<Role>];
        for (auto panel = allPanels.begin(); !known && panel != allPanels.end(); ++panel)
            known = dynamic_cast<Role*>(*panel);
        if (!known)
            failForLackOf(typeid(Role));
        return *static_cast<Role*>(known);
    }

    // Delayed calls. With nothing to wait for, they are made at once. They outlive the screen that asked for them, so
    // guard whatever they capture.
    void InvokeDelayedByFrames(Callback callback, int frames);
    /// In scaled time, which stands still while the player is away.
    void InvokeDelayedBySeconds(Callback callback, float seconds);
    void InvokeDelayedBySecondsRealTime(Callback callback, float seconds);
    /// Tests the condition now, and again after every interval of real time.
    void InvokeDelayedByCondition(Callback callback, std::function<bool()> condition, float conditionCheckInterval = 0);
    /// Runs a routine for as long as the controller lives.
    RoutineHandle StartCoroutine(Routine routine) { return routines.start(std::move(routine)); }

    // The language of the labels that carry a code.
    void SetLanguage(const std::string& language);
    /// Such as "de-at".
    const std::string& Locale() const { return locale; }
    LabelLocalization& Labels() const { return *labels; }

    /// The running build's record; an empty one is made, with a warning, if there is none.
    BuildInfo& GetBuildInfo();

    // Screenshots.
    bool isScreenshotEnabled = true;
    std::string screenshotKey = "F9";
    /// How many times as wide and as high as the window.
    int screenshotSuperSize = 1;
    /// The folder; the data folder when empty.
    std::string screenshotPath;

protected:
    virtual std::string StartupGameState() const = 0;

    // Registering states and the class names of their panels, before `Start`.
    AbstractFSMState& RegisterGameStateWithPanels(std::unique_ptr<AbstractFSMState> state,
                                                  const std::vector<std::string>& panelTypes);
    /// To those registered so far.
    void AddPanelToAllStates(const std::string& panelType);
    static void AddPanelToState(AbstractFSMState& gameState, const std::string& panelType);

    // The steps of its life, which the derived controller calls.
    void Awake();
    /// When the scenes have loaded.
    void Start();
    void Update();

private:
    void InitializeGameStatePanels();
    void reportDuplicateStates() const;
    static void activateDisabledChildren();
    void saveScreenshot() const;
    void invokeAfter(Wait wait, Callback callback);
    AbstractUIPanel* panelOfType(const std::type_info& type) const;
    [[noreturn]] static void failForLackOf(const std::type_info& type);

    std::vector<std::unique_ptr<AbstractFSMState>> gameStates;
    std::vector<AbstractUIPanel*> allPanels;
    mutable std::unordered_map<const void*, void*> panelsByRole;
    Handle<FSMSystem> fsmSystem;
    std::string locale;
    std::unique_ptr<LabelLocalization> labels;
    RoutineGroup routines;
};

} // namespace bwk
