#pragma once

#include <algorithm>
#include <string>
#include <vector>

namespace bwk {

class JsonFields;

/// What a gain changes. The numbers are stored in saves.
enum class EAbility {
    DialogView = -1,
    None,
    Currency,
    FanBase,
    HypeImpact,
    ReviewImpact,
    Piracy,
    ProductionTime,
    SalesBoost,
    DesignBoost,
    TechPointBoost,
    DevBoost,
    ResearchBoost,
    BugsBoost,
    AudienceY,
    AudienceE,
    AudienceM,
    GameTitle = 255,
    RandomCharacterXp = 512,
    CharacterXp,
    EnginePart,
    QuizEntry = 1024,
    ScoredReviewMatch = 1048,
    ScoreAudienceReviewMatchE,
    ScoreAudienceReviewMatchM,
    ScoreAudienceReviewMatchY,
    SliderImpact,
};

/// The sign of a gain.
enum class EEffect { Negative = -1, None, Positive };

enum class EApplication { None = -1, Addition, Multiplication, Percentage = 255 };

/// How much a gain gives and in what way, whatever it is a gain of.
struct GainTerms {
    EEffect effectType = EEffect::None;
    /// Otherwise the gain waits for the game's reviews.
    bool isInstant = true;
    double value = 0;
    /// A cash-log label, the next question, a focus area or an engine part.
    std::string stringKey;
    EApplication applicationMethod = EApplication::Addition;

    void describe(JsonFields& fields);
};

/// One consequence of an answer to a licence challenge.
struct DecisionType : GainTerms {
    EAbility abilityType = EAbility::None;

    void describe(JsonFields& fields);
};

/// All the consequences of one option.
template <class Decision>
struct OptionGains {
    std::vector<Decision> decisions;

    /// The value of the first money gain, which the game's unit price turns into the option's price; else 0.
    double costFactor() const {
        const auto money =
            std::ranges::find(decisions, decltype(Decision::abilityType)::Currency, &Decision::abilityType);
        return money == decisions.end() ? 0 : money->value;
    }

    void describe(std::same_as<JsonFields> auto& fields) { fields("decisions", decisions); }
};

using DecisionGain = OptionGains<DecisionType>;

} // namespace bwk
