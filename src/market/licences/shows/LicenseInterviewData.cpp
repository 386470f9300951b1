/*
 * Turns a press question about a licensed game into a notification. ToNotification collects the
 * translated header, the description and the priced options, then adds the picture and the source.
 * The abilities are a smaller set than those of the challenges, but the terms of a gain and the
 * cost rule are shared through GainTerms and OptionGains.
 */
#include "market/licences/shows/LicenseInterviewData.h"

#include "events/Notification.h"
#include "foundation/BWKExtensions.h"
#include "foundation/json/JsonFields.h"
#include "market/Story.h"
#include "market/licences/LicenceTexts.h"
#include "simulation/records/game/Game.h"

namespace bwk {

using namespace BWKExtensions;

// The names keep the order of this nested EAbility. Its numbers are not those of the challenges'
// enumeration: DialogView is 1 here and -1 there.
JsonEnumNames jsonEnumNames(LicenseInterviewData::EAbility) {
    static constexpr std::string_view NAMES[] = {"None",    "DialogView", "Currency",
                                                 "FanBase", "HypeImpact", "SalesBoost"};
    return NAMES;
}

void LicenseInterviewData::DecisionType::describe(JsonFields& fields) {
    fields("abilityType", abilityType);
    GainTerms::describe(fields);
}

std::string LicenseInterviewData::LocalizedHeader() const {
    return LicenceTexts::translate(headerStringKey);
}

std::string LicenseInterviewData::LocalizedDescription(const Game* game) const {
    const std::string text = LicenceTexts::translate(descriptionStringKey);
    // Without a game there is nothing to price by, so the text keeps its cost tag.
    return game ? LicenceTexts::withTotalCost(text, map(gainsCollection, &DecisionGain::costFactor), *game) : text;
}

std::vector<std::string> LicenseInterviewData::LocalizedButtonStrings(const Game* game) const {
    // The factors go by position, so gainsCollection must keep the order of the options. An option
    // whose first money gain has the value 2 passes 2; one without a money gain passes 0.
    return LicenceTexts::pricedOptions(choiceStrings, map(gainsCollection, &DecisionGain::costFactor), game);
}

NotificationPtr LicenseInterviewData::ToNotification(const Game& game, double weeksUntilFired) const {
    NotificationPtr question = Story{.header = LocalizedHeader(),
                                     .text = LocalizedDescription(&game),
                                     .icon = NotificationIconType::LocalNewsAndMedia,
                                     .category = NotificationCategory::IndustryNews,
                                     .delay = weeksUntilFired,
                                     .mandatory = true}
                                   .toNotification();
    question->options = LocalizedButtonStrings(&game);
    question->imageSprite = icon;
    // The kind keeps an interview apart from a challenge that has the same key.
    question->effectSource = EffectSource{EffectSource::Kind::Interview, headerStringKey, game.id};
    return question;
}

void LicenseInterviewData::describe(JsonFields& fields) {
    fields("isInitial", isInitial);
    fields.required("headerStringKey", headerStringKey);
    fields("descriptionStringKey", descriptionStringKey);
    fields("choiceStrings", choiceStrings);
    fields("gainsCollection", gainsCollection);
    fields("icon", icon);
}

} // namespace bwk
