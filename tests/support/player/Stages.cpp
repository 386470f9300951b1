/*
 * Takes a game through its stages, completion and reviews, and makes choices on the research,
 * training and marketing screens. Controls are looked up under the name of their panel, so one on
 * another open panel is not taken by mistake. Most functions settle first, which lets the screen
 * come to rest and reads away messages, then tap rows by caption and confirm. What can't be found
 * or never answers throws, while a refused choice closes the screen and gives false.
 */
#include "support/player/Stages.h"

#include "simulation/GameManager.h"
#include "support/GameApplication.h"
#include "support/player/Choices.h"
#include "support/player/Messages.h"

namespace bwk::Player {
namespace {

/// Long enough for a card to rise, its rows to appear and the click lock to lift.
constexpr double SETTLING_SECONDS = 0.6;
// Each tap follows a settling of 0.6 s, so the game gets at least 120 s before this gives up.
constexpr int MOST_TAPS = 200;

void settle(GameApplication& app) {
    app.advance(SETTLING_SECONDS);
    readMessages(app);
}

// Keeps tapping the title, or the button itself when there is no title, until the button is
// interactable. The button is not confirmed here, so the caller can still choose another one.
void tapUntilButtonAnswers(GameApplication& app, const std::string& panel) {
    const auto answers = [&] {
        const SceneObject* button = app.tryFind(panel + "/buttonConfirm");
        return button && button->get<bool>("interactable");
    };
    for (int taps = 0; !answers(); ++taps) {
        if (taps == MOST_TAPS)
            throw std::runtime_error(panel + " never offers its button");
        settle(app);
        // A hasty tap may have begun to rename the game, which hides its title until the next tap beside the field.
        const SceneObject* title = app.tryFind(panel + "/textHeader");
        app.tapAt((title ? *title : app.find(panel + "/buttonConfirm")).canvasRect().center());
    }
    readMessages(app);
}

void confirm(GameApplication& app, const std::string& panel) {
    app.tap(panel + "/buttonConfirm");
    app.frame();
}

// Waits for the rows, then searches all "/text" labels before any "/textName", and taps the first
// that reads as the caption.
void tapRow(GameApplication& app, const std::string& panel, const std::string& caption) {
    awaitRows(app);
    for (const char* part : {"/text", "/textName"}) {
        for (SceneObject* label : app.findAll(panel + part)) {
            if (app.reads(*label, caption))
                return app.tap(*label);
        }
    }
    throw std::runtime_error(panel + " does not offer " + caption);
}

bool confirmOrClose(GameApplication& app, const std::string& panel) {
    const SceneObject* button = app.tryFind(panel + "/buttonConfirm");
    // A missing button counts as a refusal, just as an inactive one does.
    const bool isAccepted = button && !button->get<bool>("inactive");
    app.tap(panel + (isAccepted ? "/buttonConfirm" : "/buttonClose"));
    app.frame();
    return isAccepted;
}

bool choose(GameApplication& app, const std::string& panel, const std::string& caption) {
    settle(app);
    tapRow(app, panel, caption);
    return confirmOrClose(app, panel);
}

void assignStaff(GameApplication& app, const StagePlan& plan) {
    const std::vector<SceneObject*> slots = app.findAll("PanelDevelopmentStage/staffSlot");
    const std::vector<SceneObject*> cards = app.findAll("PanelDevelopmentStage/staffCard");
    for (std::size_t index = 0; index < slots.size(); ++index) {
        // Goes on through the cards from stage to stage. With three slots and four cards, stage 1
        // takes cards 0, 1, 2 and stage 2 takes 3, 0, 1.
        const std::size_t turn = (app.services.gameManager.getCurrentDevStage() - 1) * slots.size() + index;
        app.drag(*cards.at(plan.staff ? plan.staff->at(index) : turn % cards.size()), *slots[index]);
    }
}

} // namespace

void setFocusSliders(GameApplication& app, std::array<float, 3> positions) {
    // The positions below are read straight from the layout, so it must be up to date.
    app.scene().canvas().relayout();
    const std::vector<SceneObject*> sliders = app.findAll("PanelDevelopmentStage/slider");
    for (std::size_t index = 0; index < positions.size(); ++index) {
        const SceneObject& slider = *sliders.at(index);
        const Rect track = slider.canvasRect();
        // The handle travels less than the whole track. With the track at 100, an inset of 10 and
        // a travel of 200, position 0.25 drags to 160.
        const float x = track.x + slider.get<float>("inset") + positions[index] * slider.get<float>("travel");
        app.drag(slider.find("handle").canvasRect().center(), {x, track.center().y});
    }
}

void confirmStage(GameApplication& app, const StagePlan& plan) {
    // Everything is set before the confirming tap, which ends the work on this screen.
    settle(app);
    if (plan.sliders)
        setFocusSliders(app, *plan.sliders);
    for (const std::string& feature : plan.features)
        tapRow(app, "PanelDevelopmentStage", feature);
    assignStaff(app, plan);
    confirm(app, "PanelDevelopmentStage");
}

void watchGameComplete(GameApplication& app) {
    tapUntilButtonAnswers(app, "PanelGameComplete");
}

void releaseFinishedGame(GameApplication& app) {
    watchGameComplete(app);
    confirm(app, "PanelGameComplete");
}

void throwFinishedGameAway(GameApplication& app) {
    watchGameComplete(app);
    app.tap("PanelGameComplete/buttonTrash");
    app.advance(SETTLING_SECONDS);
    // The bin only asks, and the game goes once the question is answered.
    app.tap("PanelPromptYesNo/buttonYes");
    app.frame();
}

void readReviews(GameApplication& app) {
    tapUntilButtonAnswers(app, "PanelReviews");
    confirm(app, "PanelReviews");
}

bool research(GameApplication& app, const std::string& item) {
    return choose(app, "PanelResearch", item);
}

bool researchTopic(GameApplication& app, const std::string& topic) {
    settle(app);
    tapRow(app, "PanelResearch", "New Topic");
    // The page of topics may not open, as when the row is refused. Then no topic is tapped, and
    // the button's state decides the answer.
    if (app.isShown("PanelResearch/pageTopic")) {
        app.advance(2 * SETTLING_SECONDS);
        tapRow(app, "PanelResearch", topic);
    }
    return confirmOrClose(app, "PanelResearch");
}

bool train(GameApplication& app, const std::string& course) {
    return choose(app, "PanelTraining", course);
}

bool market(GameApplication& app, const std::string& action) {
    return choose(app, "PanelMarketing", action);
}

} // namespace bwk::Player
