#pragma once

#include "office/widgets/WidgetCharacterStats.h"
#include "simulation/records/people/Hiring.h"
#include "ui/lists/AbstractSelectionItem.h"

namespace bwk {

/// Someone who has applied for a job, with the salary that they ask.
class SelectionItemApplicant : public AbstractSelectionItem<ApplicantData> {
public:
    static constexpr char LAYOUT[] = "screens/main/staff/PersonRow";

private:
    void OnSetContent(const ApplicantData& applicant, const std::any&) override {
        widgetCharacterStats.ApplyCharacter(applicant);
        widgetCharacterStats.SetSalary(applicant.salary);
        widgetCharacterStats.SetIsSalaryVisible(true);
    }

    WidgetCharacterStats& widgetCharacterStats = attach<WidgetCharacterStats>("stats");
};

} // namespace bwk
