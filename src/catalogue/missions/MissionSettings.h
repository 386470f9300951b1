#pragma once

namespace bwk {

/// The pace of development. Durations are milliseconds of game time.
struct MissionSettings {
    double BASE_RESEARCH_POINTS = 1.5;
    int BASE_POINTS = 5;
    int BASE_DURATION = 1800;
    int BASE_ENGINE_DURATION = 1500;
    int PREP_DURATION = 1000;
    int FINISH_DURATION = 1000;
};

} // namespace bwk
