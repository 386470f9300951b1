#include "support/player/Messages.h"

#include "support/GameApplication.h"
#include "ui/UI.h"
#include "ui/widgets/TextAnimator.h"

#include <algorithm>

namespace bwk::Player {
namespace {

constexpr char OPTION[] = "PanelNotifications/buttonOption";
constexpr char SKIP[] = "PanelNotifications/buttonSkipAnimation";
constexpr char OPENING_CARD[] = "PanelSideNotifications/opening";
/// More than any message takes, so that one which never ends fails the test.
constexpr int MOST_TAPS = 400;

void waitFor(GameApplication& app, const std::function<bool()>& condition, const std::string& what) {
    if (!app.advanceUntil(condition))
        throw std::runtime_error("Waited in vain for " + what);
}

void waitForButtons(GameApplication& app) {
    waitFor(app, [&] { return !app.services.ui.clickLock.isLocked(); }, "the buttons to answer again");
}

void repeatWhile(const std::function<bool()>& isOpen, const std::function<void()>& act) {
    for (int taps = 0; isOpen(); ++taps) {
        if (taps == MOST_TAPS)
            throw std::runtime_error("A message will not go away");
        act();
    }
}

/// Tapping it on would take longer with a longer text, so that a career would change with the wording of its messages.
void endTyping(GameApplication& app, std::string_view text, const std::function<bool()>& isTyping) {
    auto* typewriter = app.find(text).component<TextAnimator>();
    waitFor(app, [&] { return typewriter->IsAnimating() || !isTyping(); }, "a text to be typed");
    typewriter->FinishAnimation();
}

} // namespace

bool isDialogOpen(GameApplication& app) {
    return app.isShown("PanelNotifications/notification");
}

bool isTutorialOpen(GameApplication& app) {
    return app.isShown("PanelTutorial");
}

void readPage(GameApplication& app) {
    SceneObject* skip = app.tryFind(SKIP);
    const auto isTyping = [skip] { return skip && skip->isActiveInHierarchy(); };
    if (isTyping())
        endTyping(app, "PanelNotifications/message", isTyping);
}

void answerDialog(GameApplication& app, int option) {
    waitFor(app, [&] { return isDialogOpen(app); }, "the dialog");
    readPage(app);
    waitForButtons(app);
    const std::vector<SceneObject*> buttons = app.findAll(OPTION);
    if (buttons.empty())
        app.tap("PanelNotifications/sliderConfirm");
    else
        app.tap(*buttons[std::min<std::size_t>(option, buttons.size() - 1)]);
    waitForButtons(app);
}

void readTutorial(GameApplication& app) {
    waitForButtons(app);
    repeatWhile([&] { return isTutorialOpen(app); },
                [&] {
                    endTyping(app, "PanelTutorial/textMessage",
                              [&] { return !app.isShown("PanelTutorial/textTapToContinue"); });
                    app.tap("PanelTutorial/buttonContinue");
                });
}

void readMessages(GameApplication& app, int option) {
    const auto hasMessage = [&] {
        waitFor(app, [&] { return !app.isShown(OPENING_CARD); }, "a card to open");
        return isTutorialOpen(app) || isDialogOpen(app);
    };
    repeatWhile(hasMessage, [&] { isTutorialOpen(app) ? readTutorial(app) : answerDialog(app, option); });
}

bool openCard(GameApplication& app) {
    std::vector<SceneObject*> cards = app.findAll("PanelSideNotifications/buttonCard");
    std::erase_if(cards, [&](SceneObject* card) { return !app.canTap(*card); });
    if (cards.empty())
        return false;
    app.tap(*std::ranges::max(cards, {}, [](const SceneObject* card) { return card->canvasRect().y; }));
    const SceneObject* opening = app.tryFind(OPENING_CARD);
    if (!opening)
        return false;
    waitFor(app, [&] { return !opening->isActiveInHierarchy(); }, "the card to open");
    return true;
}

} // namespace bwk::Player
