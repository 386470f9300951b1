#pragma once

#include "ui/controls/BWKButtonContainer.h"
#include "ui/controls/BWKFilledImage.h"

namespace bwk {

/// Stands on the first free desk: the button that starts a search for staff, or the progress of that search.
class WidgetVacancy : public UIComponent {
public:
    WidgetVacancy();

    void offer(int level, int slot);
    void withdraw() { freeSlot.reset(); }
    /// Keeps it on its desk as the camera moves.
    void followDesk();

    void update() override;

private:
    /// From 0 to 1; absent while no search runs.
    std::optional<double> searchProgress() const;
    void OnButtonHire();
    void explainManagementTraining() const;
    void explainHiring() const;

    BWKButtonContainer& buttonFillPosition = attach<BWKButtonContainer>("buttonFillPosition");
    BWKFilledImage& animationFindStaff = attach<BWKFilledImage>("staffSearch");
    std::optional<int> freeSlot;
    Vec2 deskInWorld;
};

} // namespace bwk
