/*
 * Gives each screen state one shared constant for its name. IGameController takes and returns
 * screens as plain strings, so a misspelt literal would compile and simply match no screen,
 * whereas a misspelt constant fails to compile.
 */
#pragma once

/// The names of the screens, by which the rules and the screens themselves ask for the next one.
namespace bwk::GameStates {

// Each value is the constant's own name behind the prefix "GameState"; keep to this when adding
// one. These are character arrays, so compare them as std::string, which currentScreen() returns:
// == between two arrays compares addresses.
inline constexpr char Bankruptcy[] = "GameStateBankruptcy";
inline constexpr char Console[] = "GameStateConsole";
inline constexpr char ContractWork[] = "GameStateContractWork";
inline constexpr char CreateCustomEngine[] = "GameStateCreateCustomEngine";
inline constexpr char CreateNewCompany[] = "GameStateCreateNewCompany";
inline constexpr char DevelopNewGame[] = "GameStateDevelopNewGame";
inline constexpr char DevelopmentStage[] = "GameStateDevelopmentStage";
inline constexpr char FindStaff[] = "GameStateFindStaff";
inline constexpr char FireEmployee[] = "GameStateFireEmployee";
inline constexpr char GameComplete[] = "GameStateGameComplete";
// Also the beginning of GameConventionBooth's value, so match whole names, not prefixes. The same
// goes for Main and MainMenu.
inline constexpr char GameConvention[] = "GameStateGameConvention";
inline constexpr char GameConventionBooth[] = "GameStateGameConventionBooth";
inline constexpr char GameEnd[] = "GameStateGameEnd";
inline constexpr char GameHistory[] = "GameStateGameHistory";
inline constexpr char HireStaff[] = "GameStateHireStaff";
inline constexpr char LicenseFocusStage[] = "GameStateLicenseFocusStage";
inline constexpr char Loading[] = "GameStateLoading";
inline constexpr char Main[] = "GameStateMain";
inline constexpr char MainMenu[] = "GameStateMainMenu";
inline constexpr char Marketing[] = "GameStateMarketing";
inline constexpr char Project[] = "GameStateProject";
inline constexpr char Research[] = "GameStateResearch";
inline constexpr char Reviews[] = "GameStateReviews";
inline constexpr char SplashScreen[] = "GameStateSplashScreen";
inline constexpr char StaffList[] = "GameStateStaffList";
inline constexpr char Streamers[] = "GameStateStreamers";
inline constexpr char Training[] = "GameStateTraining";
inline constexpr char Tutorial[] = "GameStateTutorial";
inline constexpr char WatchStream[] = "GameStateWatchStream";
inline constexpr char WelcomeNewGame[] = "GameStateWelcomeNewGame";

} // namespace bwk::GameStates
