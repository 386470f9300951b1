/*
 * Checks the shipped genres, topics, platforms, research, trainings and news for the values that
 * the game's code depends on. One kind of test looks at form: unique ids, texts, pictures and
 * weights that keep to fixed steps. The other kind feeds the data through the game's own
 * calculations, over weeks of the calendar or combinations of topic and genre, and holds the
 * outcome to limits. A single changed number in the data can therefore fail a balance test far
 * from the record itself.
 */
#include "catalogue/CatalogueTest.h"
#include "config/GameConfig.h"
#include "foundation/BWKExtensions.h"
#include "market/news/Media.h"
#include "market/streamers/Streamers.h"

#include <set>

namespace bwk {
namespace {

using BWKExtensions::contains;
using BWKExtensions::count;
using BWKExtensions::LocalizeTerm;

/// Holds the files in assets/data/ to what the rules take for granted.
using ShippedData = CatalogueTest;

// Weights must match one of these values exactly, so 0.75 fails even though it lies inside the
// range.
constexpr std::array WEIGHT_STEPS{0.6, 0.7, 0.8, 0.9, 1.0};
constexpr int WEEKS_PER_YEAR = Date::TIME_WEEKS_YEAR;
constexpr Date NEVER{260, 12, 4};

// Of the five steps, 0.6 and 0.7 are poor and 0.8 is not.
bool isPoor(double weight) {
    return weight <= 0.7;
}

void expectSteps(const AbstractWeightings& weightings, std::size_t size) {
    EXPECT_EQ(weightings.weights.size(), size);
    for (const double weight : weightings.weights)
        EXPECT_TRUE(contains(WEIGHT_STEPS, weight)) << weight;
}

template <typename List>
void expectUniqueIds(const List& records) {
    // insert reports false in second when the id is already there, so a duplicate fails at its
    // second appearance. An empty id fails before it gets to insert.
    std::set<std::string> ids;
    for (const auto& record : records)
        EXPECT_TRUE(!record->id.empty() && ids.insert(record->id).second) << record->id;
}

void expectTexts(const ResearchItem& item) {
    EXPECT_NE(LocalizeTerm(item.name, "research"), "");
    EXPECT_NE(item.DescriptionLocalized(), "");
}

TEST_F(ShippedData, GenresHaveTextsAndPictureNames) {
    for (const GameGenreType* genre : genres.getAll()) {
        EXPECT_EQ(genre->NameLocalized(), genre->name);
        ASSERT_NE(services.gameConfig.GetGenreConfig(genre->GenreType()), nullptr);
        EXPECT_TRUE(services.gameConfig.GetGenreConfig(genre->GenreType())->iconImage.starts_with("icon_genre_"));
    }
    for (const double weight : WEIGHT_STEPS)
        EXPECT_NE(Knowledge::GetStreamerGenreMatchLocalized(weight, true), "");
    EXPECT_NE(Knowledge::GetStreamerTopicMatchLocalized(), "");
}

TEST_F(ShippedData, EverythingThatIsShownHasItsPicture) {
    const GameConfig& config = services.gameConfig;
    for (const GameGenreType* genre : genres.getAll())
        EXPECT_NE(config.GetGenreIcon(genre->id), "") << genre->id;
    for (const TopicPtr& topic : services.topics.topics)
        EXPECT_NE(config.GetTopicIconSprite(topic->id), "") << topic->id;
    for (const ResearchItemPtr& project : research.bigProjectsList)
        EXPECT_NE(config.GetProjectIcon(project->iconUri), "") << project->id;
    for (const Streamer& streamer : services.streamers.streamers)
        EXPECT_NE(config.GetIconByName(streamer.streamerFace), "") << streamer.id;

    // Paths are gathered in a set first, so a picture that serves for many years is looked up
    // once. The entry used when no platform is available needs a picture too.
    std::set<std::string> machines{platforms.getPlatformImage(platforms.noPlatformsAvailablePlatform, 0)};
    for (const PlatformPtr& machine : platforms.allPlatforms()) {
        // A machine's picture can change with the week, so it is sampled at the start of each of
        // 40 years.
        for (int year = 0; year < 40; ++year)
            machines.insert(platforms.getPlatformImage(machine, year * WEEKS_PER_YEAR));
    }
    for (const MediaNotification& story : services.media.allScheduledStories()) {
        if (!story.image.empty())
            machines.insert(story.image);
    }
    for (const std::string& path : machines)
        EXPECT_NE(config.GetPlatformIcon(path), "") << path;
}

TEST_F(ShippedData, FocusAreasAreTheNineThatTheRulesName) {
    const auto areas = missions.DevMissions();
    EXPECT_EQ(BWKExtensions::map(areas, &BaseMission::id),
              (std::vector<std::string>{"Engine", "Gameplay", "Story/Quests", "Dialogs", "Level Design", "AI",
                                        "World Design", "Graphic", "Sound"}));
    // The balance test further down reads three areas from each stage by index, so a stage with
    // fewer would be read past its end.
    EXPECT_EQ(missions.Stage1Missions.size(), 3U);
    EXPECT_EQ(missions.Stage2Missions.size(), 3U);
    for (const BaseMission* area : areas) {
        SCOPED_TRACE(area->id);
        EXPECT_EQ(area->missionType, "dev");
        // The two factors split an area's points between technology and design, so they must add
        // up to 1, give or take rounding.
        EXPECT_DOUBLE_EQ(area->technologyFactor + area->designFactor, 1);
        expectSteps(area->genreWeightings.value(), 6);
        EXPECT_NE(Research::GetCategory(area->id), ResearchCategory::General);
        EXPECT_EQ(Research::GetCategory(area->name), Research::GetCategory(area->id));
    }

    expectUniqueIds(missions.AllMissions());
    for (const BaseMission* mission : missions.AllMissions())
        EXPECT_TRUE(!mission->NameLocalized().empty() && !mission->description.empty()) << mission->id;
    EXPECT_EQ(missions.PreparationMission.id + missions.PreparationMission.missionType, "preparationpreparation");
    EXPECT_EQ(missions.BugFixingMission.id + missions.BugFixingMission.missionType, "BugFixingBugFixing");
    for (const MarketingMission& action : missions.MarketingMissions) {
        EXPECT_FALSE(contains(std::array{"", "dev", "mission", "preparation", "BugFixing"}, action.missionType));
        EXPECT_TRUE(action.cost > 0 && action.marketingFactor > 0 && !action.shortName.empty()) << action.id;
    }
}

TEST_F(ShippedData, EveryConceptHasImportantAndUnimportantFocusAreas) {
    Game& game = startGame();
    for (const TopicPtr& topic : services.topics.topics) {
        for (const GameGenreType* genre : genres.getAll()) {
            // When both genres are the same the game counts as having one genre. Six genres thus
            // give 36 cases per topic: 6 with one genre and 30 ordered pairs.
            for (const GameGenreType* second : genres.getAll()) {
                game.topic = topic;
                game.genre = genre;
                game.secondGenre = second == genre ? nullptr : second;
                const auto isImportant = [&](const BaseMission& area) {
                    return missions.getGenreWeighting(area, game) >= 0.9;
                };
                // Counts the areas weighted 0.9 or 1.0 in each stage. With one genre, counts of 2,
                // 1 and 0 pass, while 3, 0 and 0 fail because no stage may have more than two.
                // With two genres a total from 1 to 8 is enough, so at least one area matters and
                // at least one does not.
                const std::array perStage{count(missions.Stage1Missions, isImportant),
                                          count(missions.Stage2Missions, isImportant),
                                          count(missions.Stage3Missions, isImportant)};
                // A perfect AAA game takes three experts, and a stage has room to favour two areas.
                const bool playable = game.secondGenre
                                          ? BWKExtensions::sum(perStage) >= 1 && BWKExtensions::sum(perStage) < 9
                                          : BWKExtensions::sum(perStage) >= 3 && std::ranges::max(perStage) <= 2;
                EXPECT_TRUE(playable) << topic->id << ' ' << genre->id << ' ' << second->id;
            }
        }
    }
}

TEST_F(ShippedData, FavouringWhatMattersStrikesTheBalanceThatReviewersWant) {
    Game& game = startGame();
    for (const TopicPtr& topic : services.topics.topics) {
        for (const GameGenreType* genre : genres.getAll()) {
            game.topic = topic;
            game.genre = genre;
            double technology = 0;
            double design = 0;
            for (const auto* stage : {&missions.Stage1Missions, &missions.Stage2Missions, &missions.Stage3Missions}) {
                const auto weights = BWKExtensions::map(
                    *stage, [&](const BaseMission& area) { return missions.getGenreWeighting(area, game); });
                // Plays as someone would who knows the weights: full effort for 0.9 and above,
                // half for 0.8 and none for the poor steps.
                const auto sliders = BWKExtensions::map(weights, [](double weight) {
                    return weight >= 0.9 ? 1.0F : weight >= 0.8 ? 0.5F : 0.0F;
                });
                for (int index = 0; index < 3; ++index) {
                    // An area earns its part of the stage times its weight, and its two factors
                    // then divide the points between the totals.
                    const double points = TopicSliderValue::Percentage(sliders, index) * weights[index];
                    technology += points * (*stage)[index].technologyFactor;
                    design += points * (*stage)[index].designFactor;
                }
            }
            // Dividing by the larger total makes the limit independent of how many points there
            // are. With a ratio of 1, design 10 and technology 8 give 2 / 10 = 0.2 and pass, while
            // technology 7 gives 0.3 and fails.
            const double imbalance = std::abs(GameGenre::getGoldenRatio(genre) * design - technology);
            EXPECT_LE(imbalance / std::max(technology, design), 0.25) << topic->id << ' ' << genre->id;
        }
    }
}

TEST_F(ShippedData, EveryTopicCanMakeAHitAndAFlop) {
    const TopicList& topics = services.topics.topics;
    EXPECT_GE(topics.size(), 50U);
    expectUniqueIds(topics);
    for (const TopicPtr& topic : topics) {
        SCOPED_TRACE(topic->id);
        EXPECT_EQ(topic->NameLocalized(), topic->name);
        expectSteps(topic->genreWeightings.value(), 6);
        expectSteps(topic->audienceWeightings.value(), 3);
        const std::vector<double>& fit = topic->genreWeightings->weights;
        EXPECT_TRUE(contains(BWKExtensions::slice(fit, 0, 5), 1.0)) << "casual games need research first";
        EXPECT_TRUE(count(fit, isPoor) == 2 || count(fit, isPoor) == 3);
        EXPECT_TRUE(contains(topic->audienceWeightings->weights, 1.0));
        for (const auto& row : topic->missionOverrides.data) {
            EXPECT_EQ(row.size(), 9U);
            // Overrides have a cell for each of the nine areas, and zero is allowed there besides
            // the five steps.
            EXPECT_EQ(count(row, [](double cell) { return cell != 0 && !contains(WEIGHT_STEPS, cell); }), 0);
        }
    }
    EXPECT_EQ(GameGenre::getGenreWeighting(topic("Game Dev")->genreWeightings, &genres.Simulation), 1);
    EXPECT_EQ(GameGenre::getGenreWeighting(topic("Military")->genreWeightings, &genres.Action), 1);
    EXPECT_EQ(GameGenre::getGenreWeighting(topic("Fantasy")->genreWeightings, &genres.RPG), 1);
}

TEST_F(ShippedData, PlatformsAreComplete) {
    expectUniqueIds(platforms.allPlatforms());
    for (const PlatformPtr& machine : platforms.allPlatforms()) {
        SCOPED_TRACE(machine->id);
        EXPECT_NE(LocalizeTerm(machine->name, "platforms"), "");
        EXPECT_NE(machine->CompanyLocalized(), "");
        expectSteps(machine->genreWeightings.value(), 6);
        expectSteps(machine->audienceWeightings.value(), 3);
        EXPECT_LE(count(machine->audienceWeightings.value().weights, isPoor), 1);
        EXPECT_TRUE(machine->techLevel >= 1 && machine->techLevel <= 7);

        const bool opensTheGame = machine->id == "PC" || machine->id == "G64";
        // Comparing the two truth values tests both directions: PC and G64 must start on the first
        // date, and no other machine may. The licence price below works alike.
        EXPECT_EQ(machine->published == (Date{1, 1, 1}), opensTheGame);
        EXPECT_EQ(machine->licencePrize == 0, opensTheGame);

        // The curve runs from the launch through the key points to the retirement. adjacent_find
        // with greater_equal looks for a date that is not later than the one before it, so finding
        // none proves a strictly rising order; two equal dates already fail.
        std::vector<Date> curve = BWKExtensions::map(machine->marketKeyPoints, &MarketKeyPointType::date);
        curve.insert(curve.begin(), machine->published);
        curve.push_back(machine->platformRetireDate.value());
        EXPECT_EQ(std::ranges::adjacent_find(curve, std::greater_equal()), curve.end());
    }
    for (const char* handheld : {"Gameling", "Vena Gear", "grPhone", "PPS", "GS"})
        EXPECT_NE(platforms.findById(handheld), nullptr) << handheld;
    EXPECT_EQ(platform("PC")->platformRetireDate, NEVER);
    EXPECT_EQ(platform("PC")->techLevel, 1);
    ASSERT_EQ(platform("PC")->imageDates.size(), 3U);
    EXPECT_LE(Date::FromString(platform("PC")->imageDates.back()), (Date{22, 10, 2})) << "the news shows it by then";
    EXPECT_NE(platforms.noPlatformsAvailablePlatform->NameLocalized(), "");
}

TEST_F(ShippedData, PlatformsComeAndGoAsTheNewsSays) {
    std::vector<MediaNotification> stories = services.media.allScheduledStories();
    // The code below takes front as the earliest story and back as the latest, so the copy is
    // sorted by date, and filter keeps that order.
    std::ranges::sort(stories, {}, &MediaNotification::date);
    // The two at the front are on sale from the first week, so no story can announce them
    // beforehand.
    for (const PlatformPtr& machine : BWKExtensions::skip(platforms.allPlatforms(), 2)) {
        SCOPED_TRACE(machine->id);
        const auto coverage = BWKExtensions::filter(stories, [&](const MediaNotification& story) {
            return story.image == platforms.getPlatformImage(machine, 0);
        });
        ASSERT_FALSE(coverage.empty());
        const auto promises =
            BWKExtensions::filter(coverage, [](const MediaNotification& story) { return story.eta.has_value(); });
        if (!promises.empty()) {
            // The latest promise counts, so a story about a delay overrides the date given
            // earlier.
            EXPECT_EQ(machine->published, promises.back().eta.value());
        } else {
            // Without a promised date the first story must come 1 to 12 weeks before the launch.
            // With several stories the launch may not be later than the second. A launch in week
            // 100 fits a first story in week 95, but not one in week 100 or 87.
            const int wait = machine->published.weekNumber() - coverage.front().date.weekNumber();
            EXPECT_TRUE(wait > 0 && wait <= 12);
            EXPECT_TRUE(coverage.size() == 1 || machine->published <= coverage[1].date);
        }
        EXPECT_LT(coverage.back().date, machine->platformRetireDate.value());

        // Four to eight years on sale, both limits included. Machines that are not retired and the
        // DreamVast are exempt.
        const int life = machine->platformRetireDate.value().weekNumber() - machine->published.weekNumber();
        EXPECT_TRUE(machine->platformRetireDate == NEVER || machine->id == "DreamVast" ||
                    (life >= 4 * WEEKS_PER_YEAR && life <= 8 * WEEKS_PER_YEAR));
    }
    EXPECT_EQ(platform("G64")->platformRetireDate, (Date{4, 6, 2}));
}

TEST_F(ShippedData, TheMarketOffersAChoiceAndGrowsWithTheStudio) {
    // Maps the first year of each span to the market size that the leading platform should reach,
    // in MARKET_UNIT.
    const std::map<int, double> leaderByYear{{3, 0.6},  {5, 1.0},  {7, 1.15}, {11, 1.6}, {14, 2.0},
                                             {18, 2.6}, {23, 3.3}, {27, 4.0}, {30, 4.5}};
    // The walk must not start before year 3, the first key above. For an earlier year upper_bound
    // would return begin and prev would step outside the map.
    for (int week = Date{3, 1, 1}.weekNumber(); week < 40 * WEEKS_PER_YEAR; ++week) {
        company.currentWeek = week;
        const PlatformList onSale = BWKExtensions::filter(platforms.allPlatforms(), [&](const PlatformPtr& machine) {
            return platforms.getPublishDate(*machine) <= week && week < platforms.getRetireDate(*machine);
        });
        // Phones, tablets and three consoles overlap in the twenties.
        const int year = company.getCurrentDate().year;
        ASSERT_GE(onSale.size(), 3U) << week;
        ASSERT_LE(onSale.size(), year >= 20 && year <= 26 ? 8U : 6U) << week;

        const auto sizes = BWKExtensions::map(
            onSale, [&](const PlatformPtr& machine) { return platforms.getMarketSize(*machine, company); });
        // The market dips for some months when a generation of consoles gives way to the next.
        const double expected = std::prev(leaderByYear.upper_bound(year))->second;
        // In year 6 the entry for year 5 applies, so the largest market must reach 0.8 * 1.0. An
        // ASSERT stops at the first bad week instead of reporting hundreds.
        ASSERT_GE(std::ranges::max(sizes) / Platforms::MARKET_UNIT, 0.8 * expected)
            << company.getCurrentDate().ToString();
    }
}

TEST_F(ShippedData, EveryPlatformButTheFlopsIsTheBestChoiceForSomeGame) {
    // The flops are entered beforehand, so the final check passes them without their winning
    // anything.
    std::set<std::string> worthIt{"Vena Gear", "DreamVast", "mPad", "Wuu", "OYA"};
    for (int week = 0; week < 40 * WEEKS_PER_YEAR; week += Date::TIME_WEEKS_MONTH) {
        company.currentWeek = week;
        for (const char* size : {"medium", "large"}) {
            const PlatformList onSale = BWKExtensions::filter(platforms.allPlatforms(), [&](const PlatformPtr& one) {
                return platforms.getPublishDate(*one) <= week && week < platforms.getRetireDate(*one) &&
                       Platforms::doesPlatformSupportGameSize(*one, size);
            });
            // One counter covers 18 combinations: the quotient picks the genre and the remainder
            // the audience, so 7 means genre 2 and audience 1.
            for (int pair = 0; pair < 6 * 3; ++pair) {
                // The result is dereferenced at once, so some machine that supports the size must
                // be on sale in each sampled month. In a tie the first in the list wins.
                const PlatformPtr best = *std::ranges::max_element(onSale, {}, [&](const PlatformPtr& one) {
                    return platforms.getMarketSize(*one, company) * (*one->genreWeightings)[pair / 3] *
                           (*one->audienceWeightings)[pair % 3];
                });
                worthIt.insert(best->id);
            }
        }
    }
    for (const PlatformPtr& machine : platforms.allPlatforms())
        EXPECT_TRUE(worthIt.contains(machine->id)) << machine->id;
}

TEST_F(ShippedData, ResearchItemsFitTheirScreens) {
    // Research, projects and trainings are checked as one list, so an id may not occur in two of
    // them either.
    expectUniqueIds(BWKExtensions::concat(BWKExtensions::concat(research.allItems, research.bigProjectsList),
                                          training.getAllTrainings()));
    for (const char* id : {"New Topic", "Text Based", "Basic Sound", "2D Graphics V2", "3D Graphics V7", "mmoSupport",
                           "MultiPlatformOptimized", "adversarySystem", "inclusiveCharacters"})
        EXPECT_NE(research.findById(id), nullptr) << id;

    for (const ResearchItemPtr& ability : BWKExtensions::concat(research.BasicItems(), research.SpecialItems())) {
        SCOPED_TRACE(ability->id);
        expectTexts(*ability);
        EXPECT_TRUE(!ability->v && ability->cost && ability->getDuration() > 0 && ability->getPointsCost() > 0);
        EXPECT_EQ(Research::GetCategory(ability), ResearchCategory::General);
    }

    int consoleClasses = 0;
    for (const BaseMission* area : missions.DevMissions()) {
        for (const ResearchItemPtr& feature :
             BWKExtensions::except(research.GetByCategory(Research::GetCategory(area->id)), research.DRMItems())) {
            SCOPED_TRACE(feature->id);
            expectTexts(*feature);
            EXPECT_EQ(feature->category, area->id);
            EXPECT_TRUE(feature->v && !feature->duration && feature->getEnginePoints() > 0 &&
                        feature->getEngineCost() > 0);

            // Graphics types are the items of the Graphic area except stereoscopic 3D. The checks
            // below compare with isStyle in both directions, so no other item here may have that
            // group or a tech level.
            const bool isStyle = area->id == "Graphic" && feature != research.stereoScopic3D;
            EXPECT_EQ(feature->group == "graphic-type", isStyle);
            EXPECT_EQ(feature->techLevel.has_value(), isStyle);
            // An empty optional also compares as less than 7, so it is the has_value check above
            // that demands a level.
            EXPECT_TRUE(!isStyle ||
                        (feature->showXPGain == true && feature->techLevel <= 7 && feature->id == feature->name));
            if (feature->consolePart == true && !isStyle) {
                EXPECT_TRUE(contains(std::array{"Engine", "Gameplay", "Sound"}, area->id));
                consoleClasses += *feature->v;
            }
        }
    }
    EXPECT_NEAR(consoleClasses, 22, 2);
    EXPECT_EQ(research.ProductPlacement1->category, "Special Items");
}

TEST_F(ShippedData, OnlyTheSizeResearchHasASizeInItsId) {
    // Licensed shows look for the size they need in the ids of the completed research.
    for (const auto& [word, item] :
         {std::pair{"Medium", research.MediumSizeGames}, {"Large", research.LargeSizeGames}}) {
        // The whole filtered list is compared, so the test fails if a second id contains the word
        // and also if the size item itself does not.
        EXPECT_EQ(BWKExtensions::filter(
                      research.allItems,
                      [word](const ResearchItemPtr& other) { return other->id.find(word) != std::string::npos; }),
                  ResearchItems{item});
    }
    EXPECT_EQ(research.AAA->id, "AAA");
}

TEST_F(ShippedData, LabProjectsAndTrainingsCanBeFinished) {
    for (const ResearchItemPtr& project : research.bigProjectsList) {
        SCOPED_TRACE(project->id);
        expectTexts(*project);
        EXPECT_TRUE(project->pointsCost > 0 && !project->iconUri.empty());
        EXPECT_EQ(project->targetZone, project == research.AAACustomHardware ? 0 : 2);
    }

    const ResearchItems trainings = training.getAllTrainings();
    // The 23 general courses come first and the nine expert courses, one per focus area, last. The
    // slice below relies on that order and on the count.
    ASSERT_EQ(trainings.size(), 23U + 9U);
    for (const ResearchItemPtr& course : BWKExtensions::slice(trainings, 0, 23)) {
        SCOPED_TRACE(course->id);
        expectTexts(*course);
        EXPECT_TRUE(course->isTraining && !course->v && course->getDuration() > 0);
        EXPECT_TRUE(course == training.codingContest ||
                    contains(training.GetByCategory(Training::GetCategory(course)), course));
        EXPECT_TRUE(!course->isSkillTraining || (course->basePoints >= 8 && course->maxP > 300));
    }
    EXPECT_EQ(count(trainings, &ResearchItem::isSkillTraining), 14);
    EXPECT_EQ(training.findById("postMortem"), training.postMortem);
    EXPECT_EQ(training.findById("codingContest"), training.codingContest);
    EXPECT_GT(training.postMortem->baseDuration, 0);
    for (const ResearchItemPtr& duty : {training.managementL1, training.patchGame, training.postMortem})
        EXPECT_EQ(duty->getPointsCost(), 0) << duty->id;
    EXPECT_LE(training.patchGame->getDuration(), 12'000) << "a patch must be able to come in time";
    EXPECT_TRUE(training.codingContest->basePoints > 0 && training.codingContest->maxP > 0);

    // An expert course must ask for less than the best design course can teach. The engine course
    // needs 90 and 810, so maxP has to be above 810.
    const double bestTraining = training.designTraining3->maxP;
    for (const ResearchItemPtr& expertise : training.getSpecializationTrainings())
        EXPECT_LT(std::max(expertise->requiredD, expertise->requiredT), bestTraining) << expertise->id;
}

} // namespace
} // namespace bwk
