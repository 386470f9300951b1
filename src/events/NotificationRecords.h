#pragma once

#include <optional>
#include <string>

namespace bwk {

class JsonFields;

/// An effect that waits until its notification has been read.
struct NotificationActionType {
    // The kinds of effect, spelt as saves hold them.
    static constexpr char ADJUST_CASH_STR[] = "adjustCash";
    static constexpr char ADJUST_HYPE_STR[] = "adjustHype";
    static constexpr char ADJUST_FANS_STR[] = "adjustFans";
    static constexpr char ADJUST_RP_STR[] = "adjustRP";
    static constexpr char ACHIEVEMENT_STR[] = "achivement";
    static constexpr char SET_FLAG_STR[] = "setFlag";

    /// Each kind fills only what it uses.
    struct Data {
        /// A company flag and its new value.
        std::string key = {};
        bool value = false;
        double amount = 0;
        /// What the cash log calls the amount.
        std::string label = {};
        /// An achievement.
        std::string id = {};

        void describe(JsonFields& fields);
    };

    std::string typeOfAction;
    Data data;

    void describe(JsonFields& fields);
};

struct NotificationFlags {
    /// Marks the story about an unanswered patch request, which a patch that comes in time rewrites.
    std::optional<bool> isPatchNotification;

    void describe(JsonFields& fields);
};

/// Where a notification's callbacks came from. Callbacks cannot be saved, so loading attaches them again from this.
struct EffectSource {
    enum class Kind { Challenge, Interview, IndustryReview, Announcement };

    Kind kind = Kind::Challenge;
    /// The challenge or interview that is asked.
    std::string headerKey = {};
    std::string gameId = {};
    /// Who gains the experience that a challenge offers, if it names someone.
    std::string learnerId = {};
    /// The gains for opening the message have been granted and must not be granted again.
    bool showActionApplied = false;

    void describe(JsonFields& fields);
};

} // namespace bwk
