#pragma once

#include "screens/development/concept/SubPanelGameConcept.h"
#include "screens/development/concept/SubPanelGameEngine.h"
#include "screens/development/concept/SubPanelGameGenre.h"
#include "screens/development/concept/SubPanelGameGraphics.h"
#include "screens/development/concept/SubPanelGamePlatform.h"
#include "screens/development/concept/SubPanelGameTopic.h"
#include "screens/development/concept/SubPanelMovieLicense.h"
#include "ui/pages/ControllerForPages.h"
#include "ui/pages/ControllerForSubMenus.h"
#include "ui/panels/AbstractBWKPanel.h"
#include "ui/widgets/tabs/WidgetTabBar.h"

namespace bwk {

/// Where the player designs a new game. Every choice goes straight into the company's current game; starting hands that
/// to the game manager, and closing drops it. It is entered with `GameDefinitionEnterParams`.
class PanelDevelopNewGame : public AbstractBWKPanel {
public:
    PanelDevelopNewGame();

private:
    // Its life.
    void OnInitOnce() override;
    void wireConceptPage();
    void watchNameField();
    void OnEnter(const std::any& onEnterParams) override;
    void OnBackRequested() override;
    void OnLeave() override;
    void OnButtonClose() override;

    // Keeping the screen in step with the game.
    void MenuControllerOnSubPanelChanged();
    void showCurrentPage();
    void ProcessGameRestrictions();
    void UpdateUI();
    double UpdateGameDefinitionCost();
    void SetGameConceptHeader();
    LockedSettingsType locks() const;
    bool isExpansionPack() const;

    // Going from page to page.
    void openPage(BWKButtonContainer& pressed, AbstractSubPanel& page, int entryId = 0);
    void OnButtonPickTopicFromGameConcept();
    void OnTabsSelectedHandler(int tab);
    void OnButtonChangeToGenreSelection(int slot);
    void OnButtonChangeToPlatformSelection(int slot);
    void OnButtonNext();
    void goBack();

    // The choices that need no page.
    void OnButtonGameSize(int index);
    void OnButtonTargetAudience(int index);
    void OnButtonToggleMMO();

    // Starting development.
    void OnButtonStartDevelopment();
    void startDevelopment();
    void closeGameDefinition();

    SubPanelGameConcept& conceptPage = attach<SubPanelGameConcept>("pageConcept");
    SubPanelGameTopic& subPanelTopics = attach<SubPanelGameTopic>("pageTopic");
    SubPanelMovieLicense& subPanelMovies = attach<SubPanelMovieLicense>("pageLicence");
    SubPanelGameGenre& subPanelGenres = attach<SubPanelGameGenre>("pageGenre");
    SubPanelGamePlatform& subPanelPlatforms = attach<SubPanelGamePlatform>("pagePlatform");
    SubPanelGameEngine& subPanelEngine = attach<SubPanelGameEngine>("pageEngine");
    SubPanelGameGraphics& subPanelGameGraphics = attach<SubPanelGameGraphics>("pageGraphics");
    WidgetTabBar& tabsBar;
    SceneObject& goCostValues = child("costValues");
    Label& textCost = attach<Label>("costValues/textTotal");

    /// Between the concept page and the pages of its choices.
    ControllerForSubMenus menuController;
    /// From the concept page on to the graphics.
    ControllerForPages pagesController;
    Subscription pageChanges;

    /// The game being designed; null once it has been started or dropped.
    GamePtr game;
    NotificationPtr notification;
    std::string originalName;
    /// The topic button opens the tab that was last used.
    bool wasMovieLicenceSelected = false;
};

} // namespace bwk
