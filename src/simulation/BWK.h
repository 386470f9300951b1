/*
 * Passes a text key to whoever listens on one event, so that code that reaches a milestone need
 * not know who watches. A caller hands one of the constants to `fire`, which raises `OnFired` with
 * it; a listener gets the keys of all areas and picks out its own by comparing text. The constants
 * are grouped by area, and the prefix of a key names its group.
 */
#pragma once

#include "engine/core/Event.h"

#include <string_view>

namespace bwk {

/// Announces the milestones of play by key. No rule depends on it; it is there for whoever wants to watch.
class BWK {
public:
    // The texts are what a listener sees, so two constants with equal text could not be told
    // apart, and a changed text misses listeners that spell it out. Being views of literals, they
    // stay valid for the whole run.
    struct Gameplay {
        static constexpr std::string_view AFTER_GAME_REVIEW = "gameplay.afterGameReview";
        static constexpr std::string_view BEFORE_GAME_REVIEW = "gameplay.beforeGameReview";
        static constexpr std::string_view AFTER_RELEASE_GAME = "gameplay.afterReleaseGame";
        static constexpr std::string_view BEFORE_RELEASE_GAME = "gameplay.beforeReleaseGame";
        static constexpr std::string_view CONTRACT_FINISHED = "gameplay.contractFinished";
        static constexpr std::string_view CONTRACT_STARTED = "gameplay.contractStarted";
        static constexpr std::string_view ENGINE_FINISHED = "gameplay.engineFinished";
        static constexpr std::string_view ENGINE_STARTED = "gameplay.engineStarted";
        static constexpr std::string_view FEATURE_FINISHED = "gameplay.featureFinished";
        static constexpr std::string_view GAME_DEFINITION_CANCELED = "gameplay.gameDefinitionCanceled";
        static constexpr std::string_view RESEARCH_COMPLETED = "gameplay.researchCompleted";
        static constexpr std::string_view RESEARCH_STARTED = "gameplay.researchStarted";
        static constexpr std::string_view SALES_CALCULATED = "gameplay.salesCalculated";
        static constexpr std::string_view TRAINING_FINISHED = "gameplay.trainingFinished";
        static constexpr std::string_view WEEK_PROCEEDED = "gameplay.weekProceeded";
        static constexpr std::string_view STAFF_APPLICANTS_GENERATED = "gameplay.staffApplicantsGenerated";
        static constexpr std::string_view STAFF_HIRED = "gameplay.staffHired";
        static constexpr std::string_view STAFF_FIRED = "gameplay.staffFired";
    };

    struct Saves {
        static constexpr std::string_view NEW_GAME = "saves.newGame";
        static constexpr std::string_view SAVING = "saves.saving";
        static constexpr std::string_view LOADING = "saves.loading";
        static constexpr std::string_view LOADED = "saves.loaded";
    };

    struct Ui {
        static constexpr std::string_view DIALOG_OPEN = "ui.dialogOpen";
        static constexpr std::string_view DIALOG_CLOSE = "ui.dialogClose";
        static constexpr std::string_view CONTEXT_MENU_SHOWING = "ui.contextMenuShowing";
        static constexpr std::string_view BEFORE_SHOWING_NOTIFICATION = "ui.beforeShowingNotification";
    };

    Event<std::string_view> OnFired;

    // Takes the key as it comes, without checking it against the constants. A key built at run
    // time must live at least as long as the call.
    void fire(std::string_view key) { OnFired(key); }
};

} // namespace bwk
