// The program behind scripts/career: a scripted player plays a whole career, and the last line sums it up as JSON.

#include "career/TextRecorder.h"
#include "catalogue/genres/GameGenreType.h"
#include "catalogue/platforms/PlatformType.h"
#include "catalogue/research/ResearchItem.h"
#include "catalogue/topics/TopicType.h"
#include "engine/core/Log.h"
#include "engine/system/Culture.h"
#include "engine/system/Files.h"
#include "foundation/BWKExtensions.h"
#include "persistence/DataStore.h"
#include "simulation/GameManager.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/game/Game.h"
#include "support/GameApplication.h"
#include "support/player/career/Career.h"

#include <fmt/format.h>
#include <nlohmann/json.hpp>

#include <chrono>
#include <filesystem>
#include <iostream>
#include <set>

namespace bwk {
namespace {

constexpr char USAGE[] = R"(Usage: scripts/career [options]
  --seed N                      1 unless given
  --years 30|35|42              the length of the game, 35 unless given
  --player good|fair|careless   good unless given; or homebody, who never leaves the garage
  --pirate                      in Pirate Mode
  --save DIR                    leaves the data folder in DIR; play on with XDG_DATA_HOME=DIR scripts/play
  --continue                    goes on with the company that is saved in DIR
  --until YEAR                  closes the window when that year begins
  --fps N                       frames in a second of play, 30 unless given
  --diary                       prints a line for each game released
  --language CODE               plays in another language, such as de
  --texts FILE                  writes down every text that is read, for a proofreader
)";

struct Options {
    CareerSettings career;
    std::string saveFolder;
    int framesPerSecond = 30;
    bool continues = false;
    bool keepsDiary = false;
    std::string language;
    std::string textsFile;
};

/// Throws `std::logic_error` for what it does not understand.
Options parse(const std::vector<std::string>& words) {
    // An unknown name makes at throw std::out_of_range, which is a std::logic_error and so leads
    // main to the usage text.
    const std::map<std::string, PlayerSkill> skills{{"good", PlayerSkill::Good},
                                                    {"fair", PlayerSkill::Fair},
                                                    {"careless", PlayerSkill::Careless},
                                                    {"homebody", PlayerSkill::Homebody}};
    Options options;
    for (std::size_t index = 0; index < words.size(); ++index) {
        const std::string& word = words[index];
        // Steps on to the word after the option, so that the loop does not take it for an option
        // of its own. When the option is the last word, at throws std::out_of_range. word still
        // names the option, as it is bound to the element and not to index.
        const auto value = [&] { return words.at(++index); };
        if (word == "--seed")
            options.career.seed = std::stoi(value());
        else if (word == "--years")
            options.career.years = std::stoi(value());
        else if (word == "--player")
            options.career.skill = skills.at(value());
        else if (word == "--pirate")
            options.career.pirateMode = true;
        else if (word == "--save")
            options.saveFolder = value();
        else if (word == "--continue")
            options.continues = true;
        else if (word == "--until")
            options.career.stopYear = std::stoi(value());
        else if (word == "--fps")
            options.framesPerSecond = std::stoi(value());
        else if (word == "--diary")
            options.keepsDiary = true;
        else if (word == "--language")
            options.language = value();
        else if (word == "--texts")
            options.textsFile = value();
        else
            throw std::invalid_argument(word);
    }
    if (!std::set{30, 35, 42}.contains(options.career.years) || options.framesPerSecond < 2)
        throw std::out_of_range("years or frames");
    return options;
}

// Returns the folder that main hands to the game as XDG_DATA_HOME. A folder named with --save must
// be empty unless --continue is given, so that a new career does not mix with files already there.
// Without --save it is a fresh temporary folder, which main removes after the run.
std::string makeDataFolder(const Options& options) {
    const std::string& wanted = options.saveFolder;
    namespace fs = std::filesystem;
    if (!wanted.empty()) {
        fs::create_directories(wanted);
        if (!options.continues && !fs::is_empty(wanted))
            throw FileError("A career starts from an empty folder, and " + wanted + " is not");
        // XDG_DATA_HOME has to be an absolute path; by the XDG rules a relative one is ignored.
        return fs::absolute(wanted).string();
    }
    // mkdtemp writes over the six X's in place, so the text must be modifiable, and folder holds
    // the real name only after the call.
    std::string folder = (fs::temp_directory_path() / "brindlewick-career-XXXXXX").string();
    if (!::mkdtemp(folder.data()))
        throw FileError("Cannot create a temporary data folder");
    return folder;
}

// A lab with neither a project nor a budget adds nothing to the line. A budget of 0.25 without a
// project gives " | idle at 25%".
std::string describeLab(const ResearchItemPtr& project, double budget) {
    return project || budget > 0 ? fmt::format(" | {} at {:.0f}%", project ? project->id : "idle", 100 * budget) : "";
}

void printDiaryLine(const GameManager& manager, const Game& game) {
    const Company& company = *manager.company;
    // Money is shown in thousands. A royalty rate cuts the sales to that share: 500000 at 0.08
    // prints as 40K, and without a rate the whole sum counts. The tags are tried in order, so an
    // extension pack with a royalty rate shows as pack and not as pub.
    fmt::print(
        "{:>7} {:6} {:>13}/{:10} {:14} {:4}+{:<4} tech {} score {:4.1f} cost {:7.0f}K sales {:7.0f}K {:4} | office {} "
        "staff {} cash {:7.0f}K fans {:7} research {}{}{}\n",
        company.getCurrentDate().ToString(), game.gameSize, game.topic->NameLocalized(), game.genre->id,
        game.platforms.front()->name, game.designPoints, game.technologyPoints, game.flags.techLevel, game.score,
        game.costs / 1000, game.totalSalesCash * game.flags.royaltyRate.value_or(1) / 1000,
        game.flags.isExtensionPack ? "pack"
        : game.flags.mmo           ? "MMO"
        : game.flags.royaltyRate   ? "pub"
                                   : "",
        company.currentLevel, company.staff.size(), company.cash() / 1000, company.fans(), company.researchPoints(),
        describeLab(manager.currentRnDProject, company.flags.rndBudget),
        describeLab(manager.currentHwProject, company.flags.hwBudget));
    // Output to a pipe or a file is buffered, so the flush is what lets a reader follow the career
    // game by game.
    std::fflush(stdout);
}

/// Adds up what the labs use. The company pays for it once a month, which sets the running sums back to 0.
class LabBill {
public:
    // A sum lower than at the last look means that the company has paid in between, so all that is
    // due now is new; otherwise only the rise is. Sums of 300, 500 and 40 add 300, 200 and 40,
    // making 540. Call it after every step, because costs run up between the last look and a
    // payment are not seen.
    void watch(const CompanyFlagsType& flags) {
        const double due = flags.fractionalHwLabCosts + flags.fractionalRndLabCosts;
        total += due < lastDue ? due : due - lastDue;
        lastDue = due;
    }

    double total = 0;

private:
    double lastDue = 0;
};

// No outcome means that an exception ended play before the career set one. An outcome that is
// neither Finished nor Bankrupt reads as stopped.
std::string nameOf(std::optional<CareerOutcome> outcome) {
    if (!outcome)
        return "stalled";
    return outcome == CareerOutcome::Finished   ? "finished"
           : outcome == CareerOutcome::Bankrupt ? "bankrupt"
                                                : "stopped";
}

std::size_t showsMade(const GameList& games) {
    std::set<std::string> licences;
    for (const GamePtr& game : games)
        licences.insert(game->LicenseId);
    licences.erase("");
    return licences.size();
}

nlohmann::ordered_json sumUp(GameApplication& app, const Career& career, const LabBill& labBill) {
    const Company& company = app.services.company();
    const GameList& games = company.gameLog;
    const std::vector<HighscoreData> scores = app.services.dataStore.getHighScoreList();
    const double meanScore = games.empty() ? 0 : BWKExtensions::average(games, &Game::score);
    // ordered_json keeps the keys in the order written here. A year has 48 weeks, so dividing by
    // 4.8, rounding and dividing by 10 gives years to one decimal: week 100 becomes 20.83, then
    // 21, then 2.1.
    return {
        {"outcome", nameOf(career.outcome)},
        {"years", std::round(company.currentWeek / 4.8) / 10},
        {"officeYears", career.officeYears},
        {"games", games.size()},
        {"meanScore", std::round(meanScore * 100) / 100},
        {"cash", std::llround(company.cash())},
        {"labCosts", std::llround(labBill.total)},
        {"fans", company.fans()},
        {"finalScore", scores.empty() ? 0 : std::llround(scores.front().score)},
        {"labs", company.flags.rndLabUnlocked + company.flags.hwLabUnlocked},
        {"consoles", std::ranges::count_if(company.licencedPlatforms, &PlatformType::isCustom)},
        {"aaaGames", std::ranges::count(games, "aaa", &Game::gameSize)},
        {"shows", showsMade(games)},
        {"mmos", std::ranges::count_if(games, [](const GamePtr& game) { return game->flags.mmo; })},
        {"untried", career.activities.untried()},
    };
}

void play(GameApplication& app, Career& career, LabBill& labBill, const Options& options) {
    options.continues ? career.resume() : career.begin();
    // Starts from the games already in the log, so that a continued company's earlier games are
    // not told again.
    std::size_t gamesTold = app.services.company().gameLog.size();
    while (!career.outcome) {
        career.step();
        const Company& company = app.services.company();
        labBill.watch(company.flags);
        if (options.keepsDiary && gamesTold < company.gameLog.size())
            printDiaryLine(app.services.gameManager, *company.gameLog[gamesTold++]);
    }
}

// Plays one career and prints its summary. The exit status tells whether errors were logged, not
// how the company fared: a bankrupt career without errors is a success.
int run(const Options& options) {
    const auto start = std::chrono::steady_clock::now();
    int errors = 0;
    // Subscribed before the application is built, so that errors during its start are counted too.
    // errors is declared first because the subscription writes to it for as long as it lives.
    const Subscription errorWatch = Log::onMessage().subscribe(
        [&errors](LogSeverity severity, const std::string&) { errors += severity == LogSeverity::Error; });

    if (!options.language.empty())
        Culture::setCurrent(Culture::named(options.language));
    GameApplication app;
    app.frameSeconds = 1.0 / options.framesPerSecond;
    std::optional<TextRecorder> texts;
    // Built in place, because the recorder's subscription holds a pointer to it, so it must not
    // move. Declared after app, it is destroyed before the application it refers to.
    if (!options.textsFile.empty())
        texts.emplace(app, options.textsFile);
    Career career(app, options.career);
    LabBill labBill;
    try {
        // An exception goes no further than the log, so that the summary below is still printed,
        // with the outcome stalled.
        play(app, career, labBill, options);
    } catch (const std::exception& failure) {
        Log::error(std::string(failure.what()) + " (on " + app.screen() + ")");
        app.screenshot("stalled-career-" + std::to_string(options.career.seed));
    }
    app.quit();

    nlohmann::ordered_json summary = sumUp(app, career, labBill);
    summary["errors"] = errors;
    summary["seconds"] =
        std::round(std::chrono::duration<double>(std::chrono::steady_clock::now() - start).count() * 10) / 10;
    fmt::print("{}\n", summary.dump());
    return errors == 0 ? EXIT_SUCCESS : EXIT_FAILURE;
}

} // namespace
} // namespace bwk

int main(int argc, char** argv) {
    using namespace bwk;
    Options options;
    try {
        options = parse({argv + 1, argv + argc});
    } catch (const std::logic_error&) {
        std::cerr << USAGE;
        return EXIT_FAILURE;
    }
    try {
        // The environment has to be ready before run builds the application, since the libraries
        // read it as they start. offscreen lets Qt work without a display, and ALSOFT_DRIVERS
        // keeps OpenAL Soft from the sound hardware.
        const std::string folder = makeDataFolder(options);
        ::setenv("XDG_DATA_HOME", folder.c_str(), 1);
        ::setenv("QT_QPA_PLATFORM", "offscreen", 1);
        ::setenv("ALSOFT_DRIVERS", "none", 1);
        const int status = run(options);
        if (options.saveFolder.empty())
            Files::remove(folder);
        return status;
    } catch (const std::exception& failure) {
        std::cerr << failure.what() << '\n';
        return EXIT_FAILURE;
    }
}
