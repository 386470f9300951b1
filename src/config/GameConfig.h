#pragma once

#include "catalogue/genres/GenresConfig.h"
#include "config/BuildHelperConfig.h"
#include "config/GameRating.h"
#include "config/HypeConfig.h"
#include "config/ScrollViewConfig.h"
#include "engine/core/Color.h"
#include "framework/utilities/AbstractConfig.h"

#include <cstdint>
#include <set>
#include <string>
#include <string_view>
#include <vector>

namespace bwk {

class Character;
enum class CharacterOrientation;
enum class NotificationIconType : std::int32_t;
enum class ResearchCategory;
enum class TrainingCategory;

/// The game's tuning values, limits and picture names. The defaults stand here; `assets/data/game_config.json`
/// overrides them.
class GameConfig : public AbstractConfig {
public:
    enum class TextInputLimit { Default, None, CompanyName, PlayerName, GameName, EngineName, ConsoleName };

    static constexpr int DEFAULT_CONTENT_WIDTH = 1334;
    static constexpr int DEFAULT_CONTENT_HEIGHT = 750;
    static constexpr int DEFAULT_CONTENT_WIDTH_TABLET = 1920;
    static constexpr int DEFAULT_CONTENT_HEIGHT_TABLET = 1080;

    /// Reads the shipped values. A missing or malformed file throws an error that names the file and the key.
    void Initialize();
    std::string ConfigFileName() const override { return "game_config.json"; }
    void describe(JsonFields& fields) override;

    // Limits, ratings and the version.
    int GetCharacterLimit(TextInputLimit kind) const;
    ERatingType GetRatingByScore(double score) const;
    const HypeData* GetHypeConfig(EHypeLevel level) const;
    const GenreData* GetGenreConfig(EGenre genre) const;
    Color GetAudienceColor(std::string_view audience) const;
    float GetSpeechBubbleDurationMiliSeconds() const { return speechBubbleDuration * 1000; }
    /// The app version and the build number, such as "1.0.3".
    std::string GetBuildVersion() const;

    // Pictures. Each answers the name of a picture under assets/art/icons/, or the empty name when there is none.
    std::string GetIconByName(std::string_view name) const;
    /// As `GetIconByName`, with a warning when the picture is missing.
    std::string GetSpriteByName(std::string_view name) const;
    std::string GetGenreIcon(std::string_view genreId) const;
    /// As the genre's own data names it.
    std::string GetGenreSprite(EGenre genre) const;
    std::string GetTopicIconSprite(std::string_view topicId) const;
    std::string GetPlatformIcon(std::string_view imagePath) const;
    std::string GetAchievementIcon(std::string_view achievementId) const;
    std::string GetProjectIcon(std::string_view iconUri) const;
    /// By the letter of the skill: "t", "d", "s" or "r".
    std::string GetTrainingIcon(std::string_view prefix) const;
    /// In the clothes that they wear in the office.
    std::string GetFace(const Character& character) const;
    std::string GetFace(CharacterOrientation orientation, int headId, int bodyId) const;
    /// The head alone.
    std::string GetFace(CharacterOrientation orientation, int headId) const;
    std::string GetSVGForResearchCategory(ResearchCategory category) const;
    std::string GetSVGForTrainingCategory(TrainingCategory category) const;
    std::string GetSpriteForNotificationItem(NotificationIconType iconType) const;
    /// Makes a name known to the lookups, as `Initialize` does for every shipped picture.
    void addPicture(std::string name) { pictureNames.insert(std::move(name)); }

    // The build, and switches for developers.
    bool isRelease = false;
    bool isVerboseResourceManager = false;
    bool useCompactCashLog = false;
    bool isMenuFullyUnlocked = false;
    bool isAllStreamersUnlocked = false;
    BuildHelperConfig buildHelperConfig;
    std::vector<std::string> saveGamePaths;

    // Rules.
    float defaultGameLengthModifier = 1.16667f;
    bool isNewGameInterviewSystem = true;
    /// Also the score that a licensed game needs for its reward.
    double rateAppScoreThreshold = 7;
    double rateAppGameYearThreshold = 3;
    double rateAppWeeksUntilFired = 4.5;
    GameRatingConfig gameRatingConfig;
    HypeConfig hypesConfig;
    /// From `assets/data/genres.json`.
    GenresConfig genresConfig;

    // The asset paths of the balancing data.
    std::string balancingResearch = "data/research.json";
    std::string balancingTraining = "data/training.json";
    std::string balancingPlatforms = "data/platforms.json";

    // The longest text that each kind of field takes.
    int defaultCharacterLimit = 64;
    int companyNameCharacterLimit = 20;
    int playerNameCharacterLimit = 20;
    int gameNameCharacterLimit = 35;
    int engineNameCharacterLimit = 20;
    int consoleNameCharacterLimit = 20;

    // The development progress, 0 to 1, at which an interview may come, blinks and is withdrawn.
    float notificationGameInterviewAppearProgress = 0.02f;
    float notificationGameInterviewAppearProgressMax = 0.3f;
    float notificationGameInterviewBlinkProgress = 0.5f;
    float notificationGameInterviewDisappearProgress = 0.75f;

    // Durations, in seconds.
    float notificationLifeTime = 30;
    float notificationMandatoryDelay = 0.33f;
    float tutorialOverlayDelay = 0.5f;
    float speechBubbleDuration = 2;
    float buttonLockDurationAfterClick = 0.5f;
    float buttonShakeDuration = 0.2f;
    float buttonPulsateDuration = 0.2f;

    // Look and feel.
    int targetFrameRateHigh = 60;
    int targetFrameRateDefault = 30;
    ScrollViewConfig globalScrollViewConfig;
    Color colorSelectedItem{0, 1, 0, 1};
    Color colorCostsTooHigh{1, 0, 0, 1};
    Color audienceColorY{1, 1, 1, 1};
    Color audienceColorE{1, 1, 0, 1};
    Color audienceColorM{1, 0, 0, 1};
    Color colorHandsBlack{1, 1, 1, 1};
    Color colorHandsYellow{1, 1, 1, 1};
    std::string spriteCorvantis = "corvantis";
    std::string spriteCake = "cake";
    std::string faceGenericFemaleSVG = "face_generic_female";
    std::string faceGenericMaleSVG = "face_generic_male";

private:
    std::set<std::string, std::less<>> pictureNames;
};

} // namespace bwk
