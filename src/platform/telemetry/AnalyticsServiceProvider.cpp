/*
 * Turns milestones of play into PlatformEvent records and passes them to services.sdkMediator.
 * Milestones with a kind of their own fill a few plain fields, while the others go out as Custom
 * events whose details customEvent packs into JSON text. The start of the first-time course and
 * its steps 3 to 7 leave a flag in Preferences, so a later call finds the flag and sends nothing.
 * The provider holds no state beyond its reference to the services, which must outlive it.
 */
#include "platform/telemetry/AnalyticsServiceProvider.h"

#include "engine/core/Log.h"
#include "engine/system/Preferences.h"
#include "foundation/json/Json.h"
#include "platform/VelmoraSdkMediator.h"
#include "simulation/RulesServices.h"

#include <algorithm>
#include <cmath>
#include <limits>

namespace bwk {
namespace {

using Kind = PlatformEvent::Kind;

/// The platform counts in 32 bits, which a rich company outgrows.
int saturated(double amount) {
    using Limits = std::numeric_limits<int>;
    // The clamp comes before the cast because converting a double outside the range of int is
    // undefined. With a 32-bit int, 3000000000 becomes 2147483647. NaN would pass through the
    // clamp unchanged, so it is caught first and sent as 0.
    return std::isnan(amount) ? 0 : static_cast<int>(std::clamp<double>(amount, Limits::min(), Limits::max()));
}

// The details are turned into text before the event is returned. The event then owns a plain
// string, so the callbacks below may capture their caller's arguments by reference.
PlatformEvent customEvent(std::string name, const std::function<void(JsonFields&)>& describe) {
    return {.kind = Kind::Custom, .name = std::move(name), .json = Json::writeText({}, [&](JsonValue& value) {
                                                               value.object(describe);
                                                           })};
}

// The event carries its number as a float, which holds the small step numbers exactly.
PlatformEvent stepEvent(int number, const std::string& name, const std::string& description) {
    return {
        .kind = Kind::FtueStepComplete, .number = static_cast<float>(number), .name = name, .description = description};
}

} // namespace

void AnalyticsServiceProvider::OnFtueGameStarted() {
    constexpr const char* guard = "onFtueGameStarted";
    // A stored 0 still lets the event through here, unlike in sendStepOnce, where the mere
    // presence of the key blocks it.
    if (Preferences::getInt(guard) > 0)
        return;
    Preferences::setInt(guard, 1);
    services.sdkMediator.LogInGameEvent({.kind = Kind::FtueStart});
}

void AnalyticsServiceProvider::OnFtueGameFinished() {
    // This step goes straight to the mediator and leaves no flag, so each call sends it again.
    services.sdkMediator.LogInGameEvent(stepEvent(2, "onFtueGameFinished", "The First game produced"));
}

void AnalyticsServiceProvider::OnFtueGameEngineFinished() {
    sendStepOnce(3, "onFtueGameEngineFinished", "The First game engine produced");
}

void AnalyticsServiceProvider::OnFtueMarketingCampaignStarted() {
    sendStepOnce(4, "onFtueMarketingCampaignStarted", "The First marketing campaign started");
}

void AnalyticsServiceProvider::OnFtuePublishingContractStarted() {
    sendStepOnce(5, "onFtuePublishingContractStarted", "The First publishing contract");
}

void AnalyticsServiceProvider::OnFtueResearchCompleted() {
    sendStepOnce(6, "onFtueResearchCompleted", "The First research completed");
}

void AnalyticsServiceProvider::OnFtuePublishingContractFinished() {
    sendStepOnce(7, "onFtuePublishingContractFinished", "The First publishing contract completed");
}

// The event's name doubles as its key in Preferences. Renaming a step would therefore send it
// again on a device that has already reported it.
void AnalyticsServiceProvider::sendStepOnce(int number, const std::string& name, const std::string& description) {
    if (Preferences::has(name))
        return;
    // The flag is set before the event goes out, so a step counts as reported even if the event
    // gets no further.
    Preferences::setInt(name, 1);
    services.sdkMediator.LogInGameEvent(stepEvent(number, name, description));
}

void AnalyticsServiceProvider::OnFtueComplete() {
    services.sdkMediator.LogInGameEvent({.kind = Kind::FtueComplete});
}

void AnalyticsServiceProvider::OnProgressCheckpoint(int number, const std::string& name) {
    services.sdkMediator.LogInGameEvent(
        {.kind = Kind::Checkpoint, .number = static_cast<float>(number), .name = name, .type = name});
}

void AnalyticsServiceProvider::OnOfficeMoveFinished(int level) {
    services.sdkMediator.LogInGameEvent(customEvent(
        "ProgressCheckpointComplete", [&](JsonFields& fields) { fields.writeOnly("current_level", level); }));
}

void AnalyticsServiceProvider::OnGameComplete() {
    services.sdkMediator.LogInGameEvent({.kind = Kind::GameComplete});
}

void AnalyticsServiceProvider::OnLocalizationChange(const std::string& langCode) {
    services.sdkMediator.LogInGameEvent(
        customEvent("onLocalizationChange", [&](JsonFields& fields) { fields.writeOnly("langCode", langCode); }));
}

void AnalyticsServiceProvider::OnMovieLicenseEvent(const LicensedGameReport& report) {
    services.sdkMediator.LogInGameEvent(customEvent("onMovieLicenseEvent", [&](JsonFields& fields) {
        fields.writeOnly("licenseId", report.licenseId);
        fields.writeOnly("score", report.score);
        fields.writeOnly("gameLength", report.gameLength);
        fields.writeOnly("date", report.date);
        fields.writeOnly("numberOfIssues", report.numberOfIssues);
        fields.writeOnly("balance", saturated(report.balance));
        fields.writeOnly("fans", saturated(report.fans));
        fields.writeOnly("rewards", Json::write(report.rewards));
    }));
}

void AnalyticsServiceProvider::OnStreamViewed(const StreamReport& report) {
    services.sdkMediator.LogInGameEvent(customEvent("onStreamViewed", [&](JsonFields& fields) {
        fields.writeOnly("date", report.date);
        fields.writeOnly("hasBeenSkipped", report.watched);
        fields.writeOnly("streamerId", report.streamerId);
        fields.writeOnly("streamerCost", report.streamerCost);
        fields.writeOnly("score", report.score);
        fields.writeOnly("streamerIncome", report.streamerIncome);
        fields.writeOnly("gameLength", report.gameLength);
    }));
}

void AnalyticsServiceProvider::OnAchievementEvent() {
    SendEvent("onAchievement");
}

void AnalyticsServiceProvider::SendEvent(const std::string& eventName) {
    if (eventName.empty())
        Log::error("[Analytics Event] ERROR: eventName cannot be null!");
}

} // namespace bwk
