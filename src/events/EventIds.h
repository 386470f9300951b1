/*
 * Gives the string keys that tie a decision event together across the catalogue, the company's
 * trigger counts and the `sourceId` of its notifications. Lookups compare the whole string, case
 * included, and `DecisionNotifications::event` throws for an id that the catalogue lacks. A
 * constant may be renamed freely, but a changed string loses its count in existing saves: the
 * event reads as never fired, and one limited to a single firing could come again.
 */
#pragma once

/// The ids of the decision events. Saves hold them, so their spellings are fixed.
namespace bwk::EventIds {

inline constexpr char IN_DEV_BAILOUT[] = "inDevBailout";
inline constexpr char ANNOUNCE_CONSOLE[] = "announceConsole";
inline constexpr char HOBBY_COMPUTER_CLUB[] = "hobbyComputerClub";
inline constexpr char LOCAL_NEWS_PAPER[] = "localNewsPaper";
// The string differs from the constant's name here and in several rows below, so search saves for
// the string, not for the constant.
inline constexpr char LOCAL_NEWS_STORY[] = "localNewsActiveCallback";
// The string says "Adult" where the next one says "Mature"; both stay as they are.
inline constexpr char FIRST_MATURE_GAME[] = "firstAdultGame";
inline constexpr char FIRST_MATURE_GAME_STORY[] = "firstMatureGameInterviewActiveCallback";
inline constexpr char MOVE_TO_LEVEL_2[] = "moveToLevel2";
inline constexpr char BAILOUT[] = "bailout";
inline constexpr char MINI_BAILOUT[] = "miniBailout";
inline constexpr char GAME_OVER[] = "gameOver";
inline constexpr char MOVE_TO_LEVEL_3[] = "moveToLevel3";
inline constexpr char MOVE_TO_LEVEL_4[] = "moveToLevel4";
inline constexpr char UNLOCK_HW_LAB[] = "unlockHwLab";
inline constexpr char UNLOCK_RND_LAB[] = "unlockRnDLab";
inline constexpr char SECURITY_UPGRADE[] = "securityUpgrade1";
inline constexpr char INVESTMENT_SCAM[] = "scam1";
inline constexpr char PATCH_REQUIRED[] = "patchRequired";
inline constexpr char INDUSTRIAL_SPY_TOPIC[] = "industrialSpyTopic";
inline constexpr char INDUSTRIAL_SABOTAGE[] = "industrialSabotage";
inline constexpr char WOMEN_IN_TECH[] = "womenInTech";
inline constexpr char PIRACY[] = "piracy1";
// Spelt without the second "e" of "infringement", as is the letter's id below. Correcting either
// would start a new key.
inline constexpr char FAN_GAME[] = "infringment";
inline constexpr char FAN_GAME_LETTER[] = "infringmentCallback";
inline constexpr char CODING_CONTEST[] = "codingContest";
inline constexpr char CREDIT_CARD[] = "creditCard";
inline constexpr char SOLAR_POWER[] = "solarPower";
inline constexpr char AIR_CON_REQUEST[] = "airCon1";
inline constexpr char AIR_CON_PLEA[] = "airCon1Callback";
// Numbered 2, although this list has no plain "airCon2"; the number is only part of the key.
inline constexpr char AIR_CON_MUTINY[] = "airCon2Callback";
inline constexpr char PRODUCT_PLACEMENT[] = "productPlacement1";
inline constexpr char PRODUCT_PLACEMENT_FINISHED[] = "productPlacement1Finished";
inline constexpr char END_OF_GAME[] = "endOfGame1";
inline constexpr char END_OF_GAME_NATIVE[] = "endOfGameNative";
// All in lower case, unlike the "gameInterview" ids that follow, and the comparison tells them
// apart.
inline constexpr char GAME_INTERVIEW[] = "gameinterview";
inline constexpr char GAME_INTERVIEW_QUESTIONS[] = "gameInterviewQuestions";
inline constexpr char GAME_INTERVIEW_Q1[] = "gameInterviewQ1";
inline constexpr char GAME_INTERVIEW_Q2[] = "gameInterviewQ2";
inline constexpr char PATENT_TROLL[] = "patentTroll";
inline constexpr char OLD_ENGINE[] = "oldEngine";
inline constexpr char FIRE_EMPLOYEE[] = "fireEmployee";
inline constexpr char BUY_SHARES_OFFER[] = "buySharesOffer";
inline constexpr char BUY_BACK_SHARES[] = "buyBackShares";
inline constexpr char VELMORA_LICENSE_INTRO[] = "velmoraLicenseIntro";
inline constexpr char STREAMER_FIRST_CONTACT[] = "streamerFirstContact";
inline constexpr char STREAMER_SCAMMER[] = "streamerScammer";
inline constexpr char STREAMER_STREAMING[] = "streamerStreaming";
inline constexpr char GIMBREL_FOLLOWUP[] = "gimbrelFollowup";
// The four ids of this group begin with a capital, which counts in lookups.
inline constexpr char QUELLON_ADVERSARY_LETTER[] = "QuellonFollowupAdversary1";
inline constexpr char QUELLON_ADVERSARY_NEWS[] = "QuellonFollowupAdversary2";
inline constexpr char QUELLON_INCLUSIVE[] = "QuellonFollowupInclusive1";
inline constexpr char QUELLON_NEMESIS[] = "QuellonNemesis";
// This string and the next three share a prefix that appears in none of their constants.
inline constexpr char FELGRIN_FIRST_REACTIONS[] = "SkarrowGamesDelayed3w";
inline constexpr char FELGRIN_CHARTS[] = "SkarrowGamesDelayed5w";
inline constexpr char FELGRIN_INQUIRY[] = "SkarrowGamesDelayed6m";
inline constexpr char FELGRIN_RECKONING[] = "SkarrowGamesDelayed6m1w";
inline constexpr char SCREEN_NEWS[] = "screenNewsY17";
inline constexpr char GAME_MOVIE_OFFER[] = "gameMovie";
// Contains most of the offer's id above, but whole strings are compared, so the two do not mix.
inline constexpr char GAME_MOVIE_RELEASE[] = "movieGameMovie";

} // namespace bwk::EventIds
