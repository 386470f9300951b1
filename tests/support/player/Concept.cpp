#include "support/player/Concept.h"

#include "catalogue/genres/EGenre.h"
#include "support/GameApplication.h"
#include "support/player/Choices.h"
#include "support/player/Messages.h"

namespace bwk::Player {
namespace {

/// Long enough for the click lock to run out and for a page to slide in.
constexpr double PAUSE_SECONDS = 0.6;
constexpr double LONGEST_FILL_SECONDS = 3;

void tapAndWait(GameApplication& app, SceneObject& target) {
    app.tap(target);
    app.advance(PAUSE_SECONDS);
}

SceneObject& control(GameApplication& app, const std::string& name, int index = 0) {
    return *app.find("pageConcept").findAll(name).at(static_cast<std::size_t>(index));
}

bool isEmptySlot(GameApplication& app, const std::string& name) {
    const SceneObject& slot = control(app, name);
    return slot.isActiveInHierarchy() && !slot.get<bool>("filled");
}

bool canBeHad(const SceneObject& row) {
    return !row.get<bool>("dimmed") && !(row.has("tooExpensive") && row.get<bool>("tooExpensive"));
}

SceneObject* findRow(GameApplication& app, const std::string& page, const std::string& name) {
    for (SceneObject* row : app.find(page + "/rows").children())
        if (row->isActiveSelf() && (name.empty() ? canBeHad(*row) : app.reads(row->find("text"), name)))
            return row;
    return nullptr;
}

void openTopicTab(GameApplication& app, const std::string& page, std::size_t tab) {
    tapAndWait(app, control(app, "buttonTopic"));
    if (!app.isShown(page))
        tapAndWait(app, *app.find("tabsBar").findAll("tabButton").at(tab));
}

void acceptLicenceOffer(GameApplication& app) {
    if (app.isShown("prompt/buttonYes"))
        tapAndWait(app, app.find("prompt/buttonYes"));
}

} // namespace

void tapChoice(GameApplication& app, const std::string& page, const std::string& name) {
    awaitRows(app);
    if (!app.advanceUntil([&] { return findRow(app, page, name) != nullptr; }, LONGEST_FILL_SECONDS))
        throw std::runtime_error(page + " does not offer \"" + name + "\"");
    tapAndWait(app, *findRow(app, page, name));
}

void pickTopic(GameApplication& app, const std::string& name) {
    openTopicTab(app, "pageTopic", 0);
    tapChoice(app, "pageTopic", name);
}

void pickShow(GameApplication& app, const std::string& name) {
    openTopicTab(app, "pageLicence", 1);
    readMessages(app);
    tapChoice(app, "pageLicence", name);
    tapAndWait(app, app.find("buttonSelectLicence"));
    acceptLicenceOffer(app);
}

void pickGenre(GameApplication& app, const std::string& name, int slot) {
    tapAndWait(app, control(app, "buttonGenre", slot));
    tapChoice(app, "pageGenre", name);
}

void pickPlatform(GameApplication& app, const std::string& name, int slot) {
    tapAndWait(app, control(app, "buttonPlatform", slot));
    tapChoice(app, "pagePlatform", name);
    acceptLicenceOffer(app);
}

void pickEngine(GameApplication& app, const std::string& name) {
    tapAndWait(app, control(app, "buttonEngine"));
    tapChoice(app, "pageEngine", name);
}

void fillConcept(GameApplication& app, const ConceptChoices& choices) {
    app.advance(PAUSE_SECONDS);
    if (!choices.title.empty()) {
        app.tap(control(app, "inputName"));
        app.type(choices.title + "\n");
    }
    if (!choices.show.empty())
        pickShow(app, choices.show);
    else if (!choices.topic.empty() || isEmptySlot(app, "buttonTopic"))
        pickTopic(app, choices.topic);
    if (!choices.genre.empty() || isEmptySlot(app, "buttonGenre"))
        pickGenre(app, choices.genre);
    if (!choices.secondGenre.empty())
        pickGenre(app, choices.secondGenre, 1);
    for (int slot = 0; slot < std::ssize(choices.platforms); ++slot)
        pickPlatform(app, choices.platforms[slot], slot);
    if (isEmptySlot(app, "buttonPlatform"))
        pickPlatform(app);
    if (!choices.engine.empty() || isEmptySlot(app, "buttonEngine"))
        pickEngine(app, choices.engine);

    if (choices.size)
        app.tap(control(app, "buttonSize", static_cast<int>(*choices.size)));
    if (choices.audience)
        app.tap(control(app, "buttonAudience", static_cast<int>(*choices.audience)));
    if (choices.mmo && !control(app, "buttonMMO").get<bool>("selected"))
        app.tap(control(app, "buttonMMO"));
}

void startDevelopment(GameApplication& app, const std::string& graphics) {
    tapAndWait(app, control(app, "buttonNext"));
    tapChoice(app, "pageGraphics", graphics);
    tapAndWait(app, app.find("pageGraphics/buttonConfirm"));
}

void designGame(GameApplication& app, const ConceptChoices& choices) {
    fillConcept(app, choices);
    startDevelopment(app, choices.graphics);
}

} // namespace bwk::Player
