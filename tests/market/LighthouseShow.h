/*
 * Holds one complete show as JSON, with the texts it refers to, for tests that load it in place of
 * the shipped data. The parts are tied together by string keys: a question's header key is also
 * the id by which conditions name it. Answer 0 to the lamp gives the launch its bonus and the
 * review its bright body, answer 1 the dim body. The first answer to the launch opens the
 * SubDialog whose header key is its stringKey. Amounts, keys and the order of options are expected
 * literally in the tests, so change both together.
 */
#pragma once

namespace bwk::LighthouseShow {

/// A licensed show with one of everything.
inline constexpr char DATA[] = R"({
  "licence": {
    "id": "lighthouse", "icon": "icon_licence_lighthouse", "name": "lighthouse",
    "notificationHeaderKey": "news_header", "notificationBodyKey": "news_body", "scoredReviewKey": "press",
    "cost": 1000, "releaseDate": "1/2/4", "reward": {"typeOfReward": "Cash", "amount": 5000},
    "genreWeightings": [1, 0.9, 0.8, 0.7, 0.6, 0.6], "audienceWeightings": [0.8, 1, 0.9],
    "focusPreferences": [{"xName": "fog", "xValue": 0.8, "yName": "gulls", "yValue": 0.4, "zName": "tea", "zValue": 0}]
  },
  "challenges": [
    {
      "executionStage": 1, "executionOrder": "DuringStage",
      "headerStringKey": "lamp", "descriptionStringKey": "lamp_text", "choiceStrings": "lamp_options",
      "icon": "icon_licence_lighthouse",
      "gainsCollection": [
        {"decisions": [{"abilityType": "Currency", "effectType": "Negative", "value": 100, "stringKey": "lamp"}]},
        {"decisions": [{"abilityType": "Currency", "effectType": "Negative", "value": 10, "stringKey": "lamp"}]}
      ]
    },
    {
      "executionStage": 3, "executionOrder": "FinishStage",
      "headerStringKey": "launch", "descriptionStringKey": "launch_text", "choiceStrings": "yes_no",
      "conditionalOptions": [{
        "typeOfRequisite": "PreviousAction", "actionId": "lamp", "decisionIdx": 0, "effectiveString": "bright",
        "gainsCollection": [{"decisions": [{"abilityType": "ReviewImpact", "effectType": "Positive", "value": 0.5}]}]
      }],
      "gainsCollection": [
        {"decisions": [{"abilityType": "DialogView", "stringKey": "sure"}]},
        {"decisions": [{"abilityType": "GameTitle"}]}
      ]
    },
    {
      "executionStage": 3, "executionOrder": "SubDialog",
      "headerStringKey": "sure", "descriptionStringKey": "launch_text", "choiceStrings": "yes_no",
      "gainsCollection": [{"decisions": [{"abilityType": "GameTitle"}]}, {"decisions": [{"abilityType": "GameTitle"}]}]
    }
  ],
  "interviews": [{
    "isInitial": true, "headerStringKey": "chat", "descriptionStringKey": "chat_text", "choiceStrings": "chat_options",
    "icon": "icon_licence_lighthouse",
    "gainsCollection": [
      {"decisions": [{"abilityType": "Currency", "effectType": "Negative", "value": 50, "stringKey": "chat"}]},
      {"decisions": []}
    ]
  }],
  "review": {
    "industryNewsIntros": [
      {"forRating": "Weak", "stringKey": "intro"}, {"forRating": "Average", "stringKey": "intro"},
      {"forRating": "Strong", "stringKey": "intro"}
    ],
    "industryNewsBodies": [
      {"forRating": "Strong", "stringKey": "bright",
       "reviewMessageOption": [{"requiredOptionTag": "lamp", "requiredOptionIndex": 0}]},
      {"forRating": "Strong", "stringKey": "dim",
       "reviewMessageOption": [{"requiredOptionTag": "lamp", "requiredOptionIndex": 1}]}
    ],
    "industryNewsConclusions": [{
      "forRating": "Strong", "stringKey": "outro",
      "conditionalOptions": [
        {"typeOfRequisite": "Quiz", "effectiveString": "quiz"},
        {"typeOfRequisite": "FitGenre", "actionId": "lamp", "decisionIdx": 1, "effectiveString": "fit"}
      ]
    }]
  }
})";

// The licence block finds its name, news header, news body and press text under these keys. The
// press text holds three alternatives, separated by bars.
inline constexpr char LICENCE_TEXTS[] = R"({
  "lighthouse": "The Lighthouse", "news_header": "On air", "news_body": "A new show.", "press": "Low|Middle|High"
})";

// The raw string needs its own delimiter, because an option text ending in a bracket and a quote
// would close a plain one. Options are separated by bars and stand in the order of
// gainsCollection, one for each entry; {0} takes the price of that option. The leading space in
// the bright text lets it follow the launch text, giving "Ready? Bright."
inline constexpr char CHALLENGE_TEXTS[] = R"json({
  "lamp": "The lamp", "lamp_text": "Which lamp for {[GAME_NAME]}?", "lamp_options": "Brass ({0})|Tin ({0})",
  "launch": "The launch", "launch_text": "Ready?", "sure": "Are you sure", "yes_no": "Yes|No",
  "chat": "A chat", "chat_text": "{[JOURNALIST_TAG]} asks.", "chat_options": "Buy lunch ({0})|Don't",
  "intro": "On {[GAME_NAME]}.", "bright": " Bright.", "dim": "Dim.", "outro": "The end.",
  "quiz": "Best|Middle|Worst", "fit": "Unfit|Fit"
})json";

} // namespace bwk::LighthouseShow
