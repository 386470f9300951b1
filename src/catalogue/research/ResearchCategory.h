#pragma once

namespace bwk {

/// The tabs under which research items are listed. `Cash` and `Research` only name icons.
enum class ResearchCategory {
    AI,
    Cash,
    Dialogues,
    Engine,
    Gameplay,
    General,
    Graphic,
    LevelDesign,
    Research,
    Sound,
    Story,
    WorldDesign
};

/// The tabs under which trainings are listed.
enum class TrainingCategory { Management, Specialists, TeachAndLearn, PracticePracticePractice, BookStudies };

} // namespace bwk
