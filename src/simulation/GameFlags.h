#pragma once

namespace bwk {

/// The switches and factors that tune the game as a whole.
struct GameFlags {
    // Switches of the rules.
    bool DEBUG = true;
    bool TUTORIAL_DISABLED = false;
    bool CONFERENCE_DISABLED = false;
    bool GAME_OVER_DISABLED = false;
    bool RANDOMIZE_TOPICS = true;

    // How long a game takes, by its size.
    double SMALL_GAME_DURATION_FACTOR = 1;
    double MEDIUM_GAME_DURATION_FACTOR = 2;
    double LARGE_GAME_DURATION_FACTOR = 3;
    double AAA_GAME_DURATION_FACTOR = 6;
    int MAIN_MISSIONS_PER_GAME = 9;

    // How many points a game is expected to have, by its size.
    double SMALL_GAME_POINTS_FACTOR = 1;
    double MEDIUM_GAME_POINTS_FACTOR = 1.2;
    double LARGE_GAME_POINTS_FACTOR = 1.4;
    double AAA_GAME_POINTS_FACTOR = 1.8;

    // Platforms.
    double MULTIPLATFORM_DURATION_FACTOR = 1.45;
    double MULTIPLATFORM_WEIGHTING = 0.7;
    /// Weeks for which an own console stays on the market.
    int CONSOLE_SALES_LENGTH = 144;

    // The office and its sounds.
    bool GROUP_POINTS = true;
    bool SKIP_FRAME = false;
    bool SLOWDOWN_BASEIMAGE = false;
    bool BUBBLE_SOUND_AT_SPAWN_TIME = true;
    bool BUBBLE_SOUND_AT_END_OF_ANIMATION = true;
    bool LIMIT_SPAWN_SOUNDS = false;
    bool LIMIT_SOUND_INSTANCE = false;
};

} // namespace bwk
