#include "MenusFixture.h"
#include "catalogue/knowledge/Knowledge.h"

namespace bwk {
namespace {

class ChangingCompanies : public MenusFixture {
protected:
    ChangingCompanies() { launchIntoOffice(); }
};

TEST_F(ChangingCompanies, ACareerOutlivesEveryAttemptToFoundAnotherCompany) {
    fillEverySlot();
    services().knowledge.setTopicAudienceWeightingKnowledge(company(), *company().topics.front(), "young");
    const std::string career = company().name;
    const std::vector<std::pair<const char*, const char*>> steps{
        {"buttonNew", "inputCompanyName"},
        {"PanelCreateNewCompany/buttonContinue", "PanelPromptYesNo/prompt"},
        {"PanelPromptYesNo/buttonNo", "saveHint"},
    };
    for (std::size_t last = 0; last < steps.size(); ++last) {
        SCOPED_TRACE(steps[last].second);
        openMenu();
        for (std::size_t step = 0; step <= last; ++step) {
            press(steps[step].first);
            if (step == 0)
                Player::readWelcome(app());
        }
        ASSERT_TRUE(app().isShown(steps[last].second));

        launch();
        Player::continueFromTitle(app());
        EXPECT_EQ(company().name, career);
        openMenu();
        EXPECT_FALSE(isGreyedOut("buttonSave"));
        press("PanelMainMenu/buttonContinue");
    }
}

} // namespace
} // namespace bwk
