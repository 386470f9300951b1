/*
 * Holds the fixed strings by which code refers to translated texts, the tags inside them and some
 * ids, together with small helpers that build a full translation key. A full key is a category, a
 * slash and a term, so a caption constant from the "ui" group goes through GetUiString and an
 * English source text through GetOriginalString. The constants are char arrays: comparing two of
 * them with == compares addresses, so one side has to be a std::string or std::string_view. Values
 * have to match the translation data letter for letter, whatever the constant is called.
 */
#pragma once

#include <string>
#include <string_view>

/// The translation keys, text tags and ids that more than one part of the game spells out.
namespace bwk::GlobalLocalizationsDefinition {

// The categories that translation keys are filed under.
inline constexpr char CHALLENGE_CATEGORY_STR[] = "license_challenge";
// Already ends in the slash, so it is for putting directly before a term. Passed to GetStringKey
// as a category it would give two slashes; CHALLENGE_CATEGORY_STR is the form for that.
inline constexpr char LICENSE_CHALLENGE_STR[] = "license_challenge/";
inline constexpr char MOVIE_LICENSE_TAB[] = "movie_license";
inline constexpr char TOPIC_CATEGORY_STR[] = "game_topic";
inline constexpr char UI_CATEGORY_STR[] = "ui";
inline constexpr char ORIGINAL_CATEGORY_STR[] = "original";
inline constexpr char GENRE_CATEGORY_STR[] = "genre";
inline constexpr char RESEARCH_CATEGORY_STR[] = "research";
// The value is "categories", which the name of the constant does not suggest.
inline constexpr char MISSIONS_CATEGORY_STR[] = "categories";
inline constexpr char STREAMERS_CATEGORY_STR[] = "streamers";
inline constexpr char MOVIE_COMPANIES_CATEGORY_STR[] = "movie_companies";
// From here to the name lists some categories are written in camel case, unlike "movie_companies"
// above. The spelling is part of the key.
inline constexpr char INTERVIEW_SOURCE_CATEGORY_STR[] = "interviewSource";
inline constexpr char FEMALE_FIRST_CATEGORY_STR[] = "femaleFirst";
inline constexpr char MALE_FIRST_CATEGORY_STR[] = "maleFirst";
inline constexpr char SURNAME_CATEGORY_STR[] = "surnames";
inline constexpr char T_NAME_CATEGORY_STR[] = "tNames";
inline constexpr char D_NAME_CATEGORY_STR[] = "dNames";
inline constexpr char NEUTRAL_NAME_CATEGORY_STR[] = "neutralNames";
inline constexpr char T_NAME_FEMALE_CATEGORY_STR[] = "tNamesFemale";
inline constexpr char D_NAME_FEMALE_CATEGORY_STR[] = "dNamesFemale";
inline constexpr char NEUTRAL_NAME_FEMALE_CATEGORY_STR[] = "neutralNamesFemale";
inline constexpr char REVIEWERS_CATEGORY_STR[] = "reviewers";

// Notification headers, in the category "ui".
inline constexpr char NTF_INDUSTRY_NWS_HEADER[] = "ntf_industry_nws_header";
inline constexpr char NTF_SLIDERED_HEADER[] = "ntf_header_slider_notxt";

// The names of the tags that are filled in when a text is shown.
inline constexpr char ADDITIONAL_SALES_TAG[] = "ADDITIONAL_SALES";
inline constexpr char COMPANY_NAME_TAG[] = "COMPANY_NAME";
// Here the suffix _TAG belongs to the value, as it does for the topic, journalist and publication
// tags. The other tags in this group have values without it.
inline constexpr char COST_TAG[] = "COST_TAG";
inline constexpr char CHARACTER_TAG[] = "CHARACTER";
inline constexpr char NPC_NAME_TAG[] = "NPC_NAME";
inline constexpr char CURRENT_PLATFORM_TAG[] = "CURRENT_PLATFORM";
inline constexpr char GAME_ENGINE_TAG[] = "GAME_ENGINE";
inline constexpr char EXPENSES_TAG[] = "EXPENSES";
inline constexpr char GAME_NAME_TAG[] = "GAME_NAME";
// The value is "GAME_GENRE", whereas the random and previous genre tags have values that follow
// their constants.
inline constexpr char GENRE_TAG[] = "GAME_GENRE";
inline constexpr char RANDOM_GENRE_TAG[] = "RANDOM_GENRE";
inline constexpr char PREV_GENRE_TAG[] = "PREV_GENRE";
inline constexpr char PLAYER_NAME_TAG[] = "PLAYER_NAME";
inline constexpr char NET_GAIN_TAG[] = "NET_GAIN";
inline constexpr char STREAMER_NAME_TAG[] = "STREAMER_NAME";
inline constexpr char TOPIC_TAG[] = "TOPIC_TAG";
inline constexpr char FOLLOWERS_COUNT_TAG[] = "FOLLOWERS_COUNT";
inline constexpr char JOURNALIST_TAG[] = "JOURNALIST_TAG";
inline constexpr char PUBLICATION_TAG[] = "PUBLICATION_TAG";

// The same tags as they stand in a text, and the page break of a notification.
inline constexpr char ADDITIONAL_SALES_TAG_STR[] = "{[ADDITIONAL_SALES]}";
inline constexpr char COMPANY_NAME_TAG_STR[] = "{[COMPANY_NAME]}";
inline constexpr char COST_TAG_STR[] = "{[COST_TAG]}";
inline constexpr char CURRENT_PLATFORM_TAG_STR[] = "{[CURRENT_PLATFORM]}";
inline constexpr char GAME_ENGINE_TAG_STR[] = "{[GAME_ENGINE]}";
inline constexpr char CHARACTER_TAG_STR[] = "{[CHARACTER]}";
inline constexpr char NPC_NAME_TAG_STR[] = "{[NPC_NAME]}";
inline constexpr char EXPENSES_TAG_STR[] = "{[EXPENSES]}";
inline constexpr char GAME_NAME_TAG_STR[] = "{[GAME_NAME]}";
inline constexpr char GENRE_TAG_STR[] = "{[GAME_GENRE]}";
inline constexpr char RANDOM_GENRE_TAG_STR[] = "{[RANDOM_GENRE]}";
inline constexpr char PREV_GENRE_TAG_STR[] = "{[PREV_GENRE]}";
inline constexpr char PLAYER_NAME_TAG_STR[] = "{[PLAYER_NAME]}";
inline constexpr char TOPIC_TAG_STR[] = "{[TOPIC_TAG]}";
inline constexpr char NET_GAIN_TAG_STR[] = "{[NET_GAIN]}";
inline constexpr char STREAMER_NAME_TAG_STR[] = "{[STREAMER_NAME]}";
inline constexpr char FOLLOWERS_COUNT_TAG_STR[] = "{[FOLLOWERS_COUNT]}";
// Has no bare twin in the group above.
inline constexpr char STREAMER_AUDIENCE_TAG_STR[] = "{[STREAMER_AUDIENCE]}";
inline constexpr char JOURNALIST_TAG_STR[] = "{[JOURNALIST_TAG]}";
inline constexpr char PUBLICATION_TAG_STR[] = "{[PUBLICATION_TAG]}";
// Also without a bare twin, and its value says PRODUCTION_NAME, not PRODUCTION_TAG.
inline constexpr char PRODUCTION_TAG_STR[] = "{[PRODUCTION_NAME]}";
// Does not follow the bracket pattern, so code that looks for "{[" will not find it.
inline constexpr char XP_NUMBER_TAG_STR[] = "{_}";
// Three literal characters, a brace pair around the letter n, and not a newline escape.
inline constexpr char SPLIT_STR_KEY[] = "{n}";

// Captions and labels, in the category "ui".
inline constexpr char OK_KEY[] = "btn_ok";
inline constexpr char BTN_OK[] = "btn_ok";
inline constexpr char BTN_CONTINUE[] = "btn_continue";
inline constexpr char BTN_DECRYPT_MESSAGE[] = "btn_decrypt_message";
inline constexpr char BTN_NEW[] = "btn_new";
inline constexpr char BTN_NO[] = "btn_no";
inline constexpr char BTN_LOAD[] = "btn_load";
inline constexpr char BTN_OPT_OUT[] = "btn_opt_out";
inline constexpr char BTN_SAVE[] = "btn_save";
inline constexpr char BTN_SETTINGS[] = "btn_settings";
inline constexpr char BTN_SURE[] = "btn_sure";
inline constexpr char BTN_ACHIEVEMENTS[] = "btn_achievements";
inline constexpr char BTN_CREDITS[] = "btn_credits";
inline constexpr char BTN_HELP[] = "btn_help";
// Written "btn_highscore", without an underscore between the last two words.
inline constexpr char BTN_HIGH_SCORE[] = "btn_highscore";
inline constexpr char BTN_ACCEPT_OFFER[] = "btn_accept_offer";
inline constexpr char BTN_ACCEPT[] = "btn_accept";
inline constexpr char BTN_DECLINE[] = "btn_decline";
inline constexpr char BTN_AGREE[] = "btn_agree";
// "formated" with one t is part of the key here and in the other keys that carry it. Respelling it
// only in this header would make the lookup miss its entry.
inline constexpr char BTN_AGREE_RECEIVE_FORMATED[] = "btn_agree_receive_formated";
inline constexpr char BTN_NO_BNCRPT[] = "btn_no_bncrpt";
inline constexpr char BTN_NOT_TIME[] = "btn_not_time";
inline constexpr char BTN_NOT_YET[] = "btn_not_yet";
inline constexpr char BTN_WATCH_STREAM[] = "btn_watch_stream";
inline constexpr char BTN_PAY_FORMATED[] = "btn_pay_formated";
inline constexpr char BTN_YES[] = "btn_yes";
inline constexpr char BTN_STREAMERS[] = "btn_streamers";
inline constexpr char BTN_MARKETING[] = "btn_marketing";
// This key and the next carry no "btn_" prefix, unlike the captions above them.
inline constexpr char STOP_STREAM[] = "stop_stream";
inline constexpr char START_STREAM[] = "start_stream";
inline constexpr char COST_KEY[] = "cost_lbl";
inline constexpr char SHARE_OFFER_LBL[] = "share_offer_lbl";
inline constexpr char REPORT_KNOWLEDGE_KEY[] = "lic_gamereport_knowledge";
// A different key from BTN_CONTINUE: "ui/continue" against "ui/btn_continue", so each can have its
// own text.
inline constexpr char CONTINUE_KEY[] = "continue";
inline constexpr char COST_FORMATED[] = "cost_formated";
inline constexpr char RP[] = "research_points";
inline constexpr char TAP_START_KEY[] = "tap_start";
inline constexpr char TAP_CONTINUE_KEY[] = "tap_continue";

// English source texts, and ids that double as source texts.
inline constexpr char STATS_LBL_BUGS[] = "Bugs";
inline constexpr char STATS_LBL_DESIGN[] = "Design";
inline constexpr char STATS_LBL_ENGINE[] = "Engine";
inline constexpr char STATS_LBL_RESEARCH[] = "Research";
inline constexpr char STATS_LBL_TECH[] = "Technology";
inline constexpr char R_GENERAL_STR[] = "General";
// Equal to STATS_LBL_ENGINE, so both lead to the same entry under "original".
inline constexpr char R_ENGINE_STR[] = "Engine";
// Contains a slash itself, giving "original/Story/Quests". Code that takes a key apart must split
// at the first slash, not the last.
inline constexpr char R_STRYQST_STR[] = "Story/Quests";
inline constexpr char PICK_GENRE_STR[] = "Pick Genre";
inline constexpr char PICK_TOPIC_STR[] = "Pick Topic";
inline constexpr char PICK_ENGINE_STR[] = "Pick Engine";
// Category and subcategory share the value "DRM", so the string alone does not tell which is
// meant.
inline constexpr char SUB_CATEGORY_DRM[] = "DRM";
inline constexpr char CATEGORY_DRM[] = "DRM";
// The sizes are in lower case, as are the audiences further down. Comparisons with == are
// case-sensitive, so "AAA" would not match.
inline constexpr char AAA_STR[] = "aaa";
inline constexpr char SMALL_STR[] = "small";
inline constexpr char LARGE_STR[] = "large";
inline constexpr char MEDIUM_STR[] = "medium";
inline constexpr char PC_STR[] = "PC";
// One word without a space, unlike "No Project" or "Special Items".
inline constexpr char BUG_FIXING_STR[] = "BugFixing";
inline constexpr char FOCUS_STR[] = "focus";
inline constexpr char PREPARATION_STR[] = "preparation";
inline constexpr char AUD_YOUNG_STR[] = "young";
inline constexpr char AUD_MATURE_STR[] = "mature";
inline constexpr char AUD_EVERYONE_STR[] = "everyone";
inline constexpr char CATEGORY_SPECIAL_ITEMS_STR[] = "Special Items";
inline constexpr char FEMALE_STR[] = "Female";
inline constexpr char MALE_STR[] = "Male";
inline constexpr char CONTRACT_STR[] = "Contract";
inline constexpr char NO_PROJECT_STR[] = "No Project";
inline constexpr char CUSTOM_GAME_ENGINE_STR[] = "Custom Game Engine";
// Singular in the value, although the constant is plural.
inline constexpr char GRAPHICS_STR[] = "Graphic";
inline constexpr char CATEGORY_SOUND_STR[] = "Sound";
inline constexpr char ENGLISH_STR[] = "English";

/// The translation key of a term: "genre" and "Action" give "genre/Action".
inline std::string GetStringKey(std::string_view category, std::string_view key) {
    return std::string(category).append("/").append(key);
}

inline std::string GetUiString(std::string_view key) {
    return GetStringKey(UI_CATEGORY_STR, key);
}

// For terms whose English text serves as the key: "Pick Genre" gives "original/Pick Genre".
inline std::string GetOriginalString(std::string_view key) {
    return GetStringKey(ORIGINAL_CATEGORY_STR, key);
}

/// The whole key of the OK button's caption.
inline constexpr char OK_STR_KEY[] = "ui/btn_ok";

} // namespace bwk::GlobalLocalizationsDefinition
