#pragma once

#include "office/model/LabCrews.h"
#include "office/model/OfficeScenery.h"
#include "office/model/PointBubbles.h"
#include "office/model/StaffFigure.h"
#include "office/model/TrainingGains.h"
#include "office/model/animation/AnimationSpriteSheets.h"
#include "office/model/tweens/Tweens.h"
#include "simulation/ports/IOfficeView.h"

namespace bwk {

/// All that the office does for the rules, with nothing drawn: figures, bubbles, training gains and lab crews.
/// `VisualsManager` adds the picture.
class OfficeModel : public IOfficeView, public OfficeScenery {
public:
    explicit OfficeModel(RulesServices& services) : rules(services) {}

    // Staff figures.
    StaffFigure& figureOf(Character& character) override;
    StaffFigure* findFigure(const Character& character) override;
    void removeStaff(Character& character) override;
    /// Gives everyone a figure, and launches the pending points that have no bubble.
    void reloadAllCharacters();
    /// Replaces every figure, for a new look or a new room. Each goes on where the old one left off.
    void resetAllCharacters();
    void refreshTrainingOverlays();

    void reset() override;
    void finishEngine() override;

    // Game time.
    /// Moves the tweens, and then the figures.
    void tickTweens(double gameMilliseconds) override;
    void clearTweens() override;

    // The labs.
    void tickLabCrews() override { labCrews.tick(); }
    void refreshLabCrew() override;
    void storeLabCrews(Company& company) override { labCrews.store(company); }

private:
    RulesServices& rules;

public:
    AnimationSpriteSheets sheets;
    Tweens tweens{*this};
    PointBubbles bubbles{rules, *this, tweens};
    TrainingGains trainingGains{rules, tweens};
    LabCrews labCrews{rules, *this};

protected:
    virtual std::shared_ptr<StaffFigure> makeFigure(CharacterPtr person);
    virtual void onCrewsRebuilt() {}

    std::vector<std::shared_ptr<StaffFigure>> figures;
};

} // namespace bwk
