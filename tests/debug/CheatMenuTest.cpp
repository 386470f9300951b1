/*
 * Drives the cheat menu inside a running game, by tapping, typing and dragging as a player would.
 * The fixture founds a company, adds a CheatsInstaller and shows the menu; tests then open a page
 * by its title and reach widgets by paths such as id/apply, id/field or id/value. Effects are read
 * from the game's own objects, the displayed text or the log. Cloud and sharing answers arrive
 * later, so app time has to advance before they are checked.
 */
#include "catalogue/research/Research.h"
#include "catalogue/topics/Topics.h"
#include "debug/cheats/CheatService.h"
#include "debug/cheats/CheatsInstaller.h"
#include "debug/cheats/views/CheatScreenView.h"
#include "engine/canvas/RemoteControl.h"
#include "engine/canvas/widgets/TextField.h"
#include "engine/system/Archive.h"
#include "engine/system/Files.h"
#include "engine/system/Preferences.h"
#include "foundation/localization/LocalizationService.h"
#include "framework/signals/Signals.h"
#include "platform/VelmoraSdkMediator.h"
#include "screens/menus/saves/PanelSaveGamesView.h"
#include "shell/GameController.h"
#include "simulation/GameManager.h"
#include "simulation/records/company/Company.h"
#include "simulation/records/company/EngineType.h"
#include "support/ExpectedError.h"
#include "support/GameApplication.h"
#include "support/LogCapture.h"
#include "support/LoopbackServer.h"

#include <fmt/format.h>
#include <gmock/gmock.h>

#include <filesystem>

namespace bwk {
namespace {

using namespace testing;
using Kind = CheatMethodTypes;

TEST(CheatValueTest, ConvertsStrictly) {
    EXPECT_EQ(convertCheatValue("-12", CheatType::Int32), CheatValue(std::int64_t{-12}));
    EXPECT_EQ(convertCheatValue("2.5", CheatType::Double), CheatValue(2.5));
    // A boolean without a value is false, whereas an integer without digits is refused below.
    EXPECT_EQ(convertCheatValue({}, CheatType::Boolean), CheatValue(false));
    // The largest unsigned value does not fit a signed 64-bit integer, so the result must hold an
    // unsigned one.
    EXPECT_EQ(convertCheatValue("18446744073709551615", CheatType::UInt64), CheatValue(~std::uint64_t{0}));
    // Length counts in characters, not bytes: this letter takes two bytes in UTF-8 and still
    // passes, while "ab" is refused.
    EXPECT_EQ(convertCheatValue("é", CheatType::Character), CheatValue("é"));
    EXPECT_EQ(convertCheatValue("2024-02-29T12:00:00", CheatType::DateTime), CheatValue("2024-02-29T12:00:00"));
    // The integers without stray signs or points lie one step outside their type, such as 128 for
    // Int8. The date fails because 2023 has no 29 February, and 1e60 is beyond the range of a
    // float.
    for (const auto& [text, type] : {std::pair{"2147483648", CheatType::Int32},
                                     {"128", CheatType::Int8},
                                     {"-32769", CheatType::Int16},
                                     {"256", CheatType::UInt8},
                                     {"-1", CheatType::UInt16},
                                     {"4294967296", CheatType::UInt32},
                                     {"ab", CheatType::Character},
                                     {"2023-02-29T12:00:00", CheatType::DateTime},
                                     {"1.5", CheatType::Int64},
                                     {"1-2", CheatType::Int64},
                                     {"", CheatType::Int64},
                                     {"2,5", CheatType::Double},
                                     {"nan", CheatType::Double},
                                     {"1e60", CheatType::Float}})
        EXPECT_THROW(convertCheatValue(text, type), CheatConversionError) << text;
}

TEST(CheatsInstallerTest, ANormalStartMakesNoDebugTools) {
    // Set before the application is created, so the start already sees it. Neither this nor the
    // held button may bring up the tools.
    Preferences::setInt(CheatService::SHOW_ON_START_KEY, 1);
    GameApplication app;
    app.foundCompany();
    RemoteControl::holdRightButton(true);
    // Two seconds is longer than the 1.2 that reopens an installed menu in a later test, so a
    // short hold cannot explain its absence.
    app.advance(2);
    EXPECT_FALSE(app.scene().find<CheatsInstaller>());
    EXPECT_FALSE(app.scene().find<CheatService>());
    EXPECT_FALSE(app.scene().canvas().tryFind("cheatMenu"));
    EXPECT_FALSE(app.scene().canvas().tryFind("debugOverlays"));
}

class CheatMenuTest : public Test {
protected:
    // The listener is added before install, so an announcement made during installation is
    // counted. The menu can be shown only after install, which runs a frame before menu()
    // dereferences what it finds.
    CheatMenuTest() {
        app.foundCompany().slot = "1";
        manager.playerPause = true;
        signal.AddListener(Signal<>::listener([this] { ++announcements; }));
        install();
        menu().Show();
    }

    // Can run again within a test once the old menu has been destroyed; installer then points to
    // the new one.
    void install() {
        installer = &app.scene().canvas().createChild("installer").add<CheatsInstaller>(CheatSettings{true}, &signal);
        installer->InitView();
        app.frame();
    }
    CheatScreenView& menu() const { return *app.scene().find<CheatScreenView>(); }
    // Asks the manager each time, because loading a save replaces the company and a kept reference
    // would go stale.
    Company& company() const { return *manager.company; }

    void tapText(const std::string& text) { app.tap(app.findText(text)); }
    // Buttons exist on the main page, so an open page is left first. The title must match exactly.
    // A failed assertion ends just this helper, and the calling test runs on.
    void openPage(const std::string& name) {
        if (app.isShown("cheatBack"))
            app.tap("cheatBack");
        const std::vector<SceneObject*> buttons = app.find("mainPage").children();
        const auto button = std::ranges::find(buttons, name, [this](SceneObject* one) { return app.textOf(*one); });
        ASSERT_NE(button, buttons.end()) << name;
        app.tap(**button);
    }
    void press(const std::string& id) { app.tap(id + "/apply"); }
    // Typing adds to the text already there, so the field is emptied before it is tapped. Passing
    // an empty text presses the button with nothing entered.
    void enter(const std::string& id, const std::string& text) {
        app.find(id + "/field").component<TextField>()->setText("");
        app.tap(id + "/field");
        app.type(text);
        press(id);
    }
    // Drags the handle to a share of its travel from 0 to 1. Its centre can move only the track
    // width less the handle width: with a track of 200 and a handle of 20, a share of 0.5 ends at
    // 10 + 180 * 0.5 = 100. The relayout makes both rectangles current first.
    void slide(const std::string& id, float share) {
        app.scene().canvas().relayout();
        const Rect track = app.find(id + "/slider").canvasRect();
        const Rect handle = app.find(id + "/handle").canvasRect();
        app.drag(handle.center(),
                 {track.x + handle.width / 2 + (track.width - handle.width) * share, handle.center().y});
    }
    // The first wait lets saves and deletions under way finish, the second lets the list arrive.
    // The callback writes to a local variable, so it must have run before the function returns.
    std::vector<std::string> cloudIds() {
        std::vector<std::string> ids;
        app.advance(0.5);
        app.services.sdkMediator.GetSlotIds([&ids](const BlobListAnswer& answer) { ids = answer.ids; });
        app.advance(0.5);
        return ids;
    }

    // Declared before app and therefore destroyed after it, since the installer in the scene was
    // given its address.
    SystemInitializationCompleteSignal signal;
    int announcements = 0;
    GameApplication app;
    GameManager& manager = app.services.gameManager;
    CheatsInstaller* installer = nullptr;
};

TEST_F(CheatMenuTest, ListsItsPagesAndOpeningThemChangesNothing) {
    const std::vector<std::string> pages{"Gameplay", "Resource",  "Game Settings", "Game-Time", "Localization",
                                         "Research", "Savegames", "Streamers",     "Velmora",   "Cheat Settings"};
    EXPECT_EQ(app.textOf("mainPage"), fmt::format("{}", fmt::join(pages, "\n")));
    app.screenshot("cheats");
    // Some pages hold sliders for frame rate and game speed. Building them must not write the
    // slider's own value back to the engine.
    const int frameRate = Engine::current().targetFrameRate;
    for (const std::string& page : pages) {
        openPage(page);
        EXPECT_EQ(app.textOf("cheatPage/title"), page);
        // The page is a reference into the vector, so the pointer difference is its index;
        // pictures count from 1.
        app.screenshot("cheats_" + std::to_string(&page - pages.data() + 1));
    }
    EXPECT_EQ(Engine::current().timeScale, 1);
    EXPECT_EQ(Engine::current().targetFrameRate, frameRate);

    app.tap("cheatBack");
    installer->UnregisterCheats();
    EXPECT_EQ(app.textOf("mainPage"), "");
}

TEST_F(CheatMenuTest, TheGestureReopensItOnTheLastPage) {
    EXPECT_EQ(announcements, 1);
    openPage("Research");
    app.tap("cheatClose");
    // The first two holds are too short. Together they last 1.6 seconds, longer than the third, so
    // the panel staying closed shows that letting go starts the count anew.
    for (const double seconds : {0.8, 0.8, 1.2}) {
        EXPECT_FALSE(app.isShown("cheatPanel"));
        RemoteControl::holdRightButton(true);
        app.advance(seconds);
        RemoteControl::holdRightButton(false);
        app.frame();
    }
    // The entry belongs to the Research page, which was open when the menu was closed.
    EXPECT_TRUE(app.isShown("research_all"));
}

TEST_F(CheatMenuTest, ShownOnStartItAnnouncesWhenItIsClosed) {
    openPage("Cheat Settings");
    app.tap("showonstart_toggle/switch");
    EXPECT_EQ(app.textOf("showonstart_toggle/switch"), "On");

    // The old menu has to go before the second install, because menu() takes whichever view the
    // scene finds. The switch set above must outlast it.
    menu().object().destroy();
    app.frame();
    install();
    // Still the one from the fixture: with the menu shown on start, the second announcement waits
    // until it is closed.
    EXPECT_EQ(announcements, 1);
    app.tap("cheatClose");
    EXPECT_EQ(announcements, 2);
}

TEST_F(CheatMenuTest, CountsSaturateAndFollowALoadedCompany) {
    openPage("Resource");
    press("currency_set_min");
    // The field drops the letter, leaving 1250.5. The empty subtraction that follows takes nothing
    // off.
    enter("currency_add", "12x50.5");
    enter("currency_subtract", "");
    EXPECT_EQ(app.textOf("currency_amount/value"), "1250.5");

    // Adding to the largest count must stop at the limit and not wrap round to a negative number.
    press("fans_set_max");
    enter("fans_add", "1000");
    EXPECT_GE(company().fans(), 0);
    company().setFans(0);
    company().setFans(-5);
    // Taking the largest 64-bit number from -5 would pass the lowest one by 4, so the result has
    // to stop there too.
    enter("fans_subtract", "9223372036854775807");
    EXPECT_LT(company().fans(), -5);

    openPage("Research");
    company().setResearchPoints(10);
    // 10 + 2147483647 is ten more than a 32-bit integer holds, so the sum must stay near the top.
    enter("research_add", "2147483647");
    EXPECT_GT(company().researchPoints(), 2'000'000'000);
    {
        // The amount is one more than Int32 allows and is refused as text, before any points
        // change. The braces end the expectation there, so it does not cover the loading below.
        const ExpectedError tooLarge("does not fit");
        enter("research_subtract", "2147483648");
    }

    // Loading the game's own save brings in a new company. The value on the open page must follow
    // that one, not the company it was built with.
    manager.loadActionData(manager.GetCurrentGamePersistableDataString(), {}, {});
    app.advance(2);
    company().setResearchPoints(7);
    EXPECT_EQ(app.textOf("research_amount/value"), "7");
}

TEST_F(CheatMenuTest, SlidersAndDates) {
    openPage("Game-Time");
    EXPECT_EQ(app.find("game_speed_slider/slider").get<float>("value"), 0);
    slide("game_speed_slider", 0.5);
    EXPECT_EQ(app.textOf("speed_val/value"), "5");
    press("set_normal_speed");
    // The button undoes what the slider did to the engine's clock, not just the number on display.
    EXPECT_EQ(Engine::current().timeScale, 1);

    const double before = manager.gameTime;
    enter("change_years_number", "15");
    enter("change_month_number", "-3");
    enter("change_weeks_number", "5");
    // The entries are limited to 10 years, 0 months and 3 weeks. At 48 weeks a year and 4,000 a
    // week this makes (480 + 3) * 4,000 = 1,932,000, which also fits the date shown next.
    EXPECT_DOUBLE_EQ(manager.gameTime - before, 1'932'000);
    EXPECT_EQ(app.textOf("date_val/value"), "11/1/4");

    openPage("Game Settings");
    slide("fps_slider", 0.5);
    EXPECT_EQ(app.textOf("get_fps/value"), "79");
    app.tap("toggle_sharing_allowd/switch");
    // The switch has to reach the controller that the save panel itself uses.
    EXPECT_TRUE(app.panel<PanelSaveGamesView>().shareGameController.IsShareFeatureEnabled);
}

TEST_F(CheatMenuTest, ResearchLanguageAndStreamers) {
    openPage("Research");
    // Pressed twice because a second run must not add anything again; the exact sizes below would
    // give duplicates away.
    press("research_all");
    press("research_all");
    const Research& research = app.services.research;
    EXPECT_EQ(company().researchCompleted.size(), research.getAllItems().size() - 3 + research.bigProjects().size());
    EXPECT_EQ(company().topics.size(), app.services.topics.topics.size());
    EXPECT_EQ(company().engines.at(1)->id, 2);

    LocalizationService& localization = app.services.localization;
    // A variant the menu does not offer under its own code. Opening the page shows the nearest
    // entry but must leave the language alone; it changes to "en" only when applied.
    localization.SetGlobalLanguage({"en-GB", "English"});
    openPage("Localization");
    EXPECT_EQ(localization.CurrentLocalization().value().isoCode, "en-GB");
    EXPECT_EQ(app.textOf("apply_language/unfold"), "English");
    press("apply_language");
    EXPECT_EQ(localization.CurrentLocalization().value().isoCode, "en");

    openPage("Streamers");
    // Capturing starts before the presses, as the reach is printed to the log and nowhere checked
    // on screen.
    LogCapture log;
    for (const char* id : {"Unlock First Streamer", "Show Reach Grown Story", "PrintReach"})
        press(id);
    EXPECT_THAT(log.lines, Contains(HasSubstr("Reach of ")));
}

TEST_F(CheatMenuTest, DeletesCloudSlots) {
    VelmoraSdkMediator& mediator = app.services.sdkMediator;
    // The slot name ends in the current user's id. The autosave beside it shows whether deleting
    // this slot spares the others.
    mediator.SaveSlot("knowledge" + mediator.CurrentUserId(), "{}", [](const auto&, const auto&) {});
    manager.AutoSave();
    ASSERT_THAT(cloudIds(), Contains(HasSubstr("knowledge")));

    openPage("Velmora");
    press("deleteKnowledgeSlot");
    // The check for a list that is not empty is needed, because Each also holds for an empty one.
    EXPECT_THAT(cloudIds(), AllOf(Not(IsEmpty()), Each(Not(HasSubstr("knowledge")))));
    press("deleteAllSlots");
    EXPECT_THAT(cloudIds(), IsEmpty());

    LogCapture log;
    // With no slots left the command merely says so, and the game keeps running. The next test
    // covers the case with slots, which ends in a quit.
    press("resetAndDeleteAllSlots");
    app.advance(0.5);
    EXPECT_THAT(log.lines, Contains("No VMX SAVES are available  for deleting: "));
    EXPECT_FALSE(Engine::current().hasQuit());
}

TEST_F(CheatMenuTest, WipingEverythingReachesTheCloudToo) {
    manager.AutoSave();
    // Noted before the wipe, since the log must confirm each of these ids afterwards.
    const std::vector<std::string> ids = cloudIds();
    ASSERT_THAT(ids, Not(IsEmpty()));
    openPage("Velmora");
    LogCapture log;
    press("resetAndDeleteAllSlots");
    app.advance(0.5);
    EXPECT_TRUE(Engine::current().hasQuit());
    for (const std::string& id : ids)
        EXPECT_THAT(log.lines, Contains("VMX: Slot Id:" + id + ", was successfully deleted!"));
}

TEST_F(CheatMenuTest, ResetEmptiesOnlyTheGamesFolderAndNothingIsSavedAfterwards) {
    namespace fs = std::filesystem;
    const fs::path folder = Files::dataFolder();
    const fs::path neighbour = folder.parent_path() / "other/letter.txt";
    Files::write(neighbour, "keep");
    Files::write(folder / "Saves/old/save.txt", "{}");
    // A link inside the game's folder leads to the neighbour. The reset must remove the link
    // itself and not follow it, or the letter would be lost.
    fs::create_directory_symlink(neighbour.parent_path(), folder / "link");
    manager.AutoSave();

    openPage("Game Settings");
    press("reset_progress");
    EXPECT_TRUE(Engine::current().hasQuit());
    // Gives a save begun before the reset, or a later one, time to write a file that the loop
    // would then find.
    app.advance(1);
    // Empty folders may remain. symlink_status looks at the entry itself, so a leftover link
    // counts as a failure even though it points to a folder.
    for (const fs::directory_entry& entry : fs::recursive_directory_iterator(folder))
        EXPECT_TRUE(fs::is_directory(entry.symlink_status())) << entry.path();
    EXPECT_EQ(Files::read(neighbour), "keep");
}

/// Serves one shared game, whatever the code. It must be up before the game starts.
class SharingService {
protected:
    // The server member is already running when this body asks for its address. The last argument
    // replaces a value that the environment may already hold.
    SharingService() {
        ::setenv("BRINDLEWICK_SHARE_ADDRESS", server.address().c_str(), 1);
        ::setenv("BRINDLEWICK_SHARE_ACCESS_CODE", "open", 1);
    }
    // Later tests in the same process must find no sharing service set up.
    ~SharingService() {
        ::unsetenv("BRINDLEWICK_SHARE_ADDRESS");
        ::unsetenv("BRINDLEWICK_SHARE_ACCESS_CODE");
    }

    // The handler below reads this through the fixture at request time, so a test can fill it
    // after the server is up. Being declared first, it also outlives the server.
    std::string archive;
    LoopbackServer server{[this](const LoopbackServer::Request& request) {
        // Loading takes two requests: any target but /save is answered with the address of the
        // save, and /save with the archive itself.
        return LoopbackServer::Response{200, request.target == "/save" ? archive : server.address() + "save", {}};
    }};
};

// The order of the bases matters: the service sets its variables before CheatMenuTest starts the
// game, and is taken down after it.
class SharecodeCheatTest : public SharingService, public CheatMenuTest {};

TEST_F(SharecodeCheatTest, LoadsTheSharedGameAndClosesTheMenu) {
    // The name goes into the archive and is then changed, so the loaded company can be told from
    // the running one.
    company().name = "Borrowed Games";
    archive = Archive::zip({{"saveFile", manager.GetCurrentGamePersistableDataString()}});
    company().name = "Mine";

    openPage("Savegames");
    // A blank code must not cause a request.
    enter("load_sharecode", " ");
    EXPECT_THAT(server.requests(), IsEmpty());
    enter("load_sharecode", "BWK-12345678");
    ASSERT_TRUE(app.advanceUntil([this] { return !app.isShown("cheatPanel"); }, 300));
    EXPECT_EQ(company().name, "Borrowed Games");
}

TEST_F(CheatMenuTest, EntriesThatNoPageOfTheGameUses) {
    std::vector<std::string> calls;
    // Notes the arguments of each call as text. The options it returns also serve as the names for
    // the enumeration of the paint entry.
    const auto record = [&calls](const CheatArguments& arguments) -> CheatValue {
        calls.emplace_back();
        for (const CheatValue& argument : arguments)
            calls.back() += cheatText(argument) + ";";
        return CheatOptions{"red", "green", "blue"};
    };
    // Makes a method that ignores its arguments and returns a fixed value.
    const auto giving = [](CheatValue value) { return [value](const CheatArguments&) { return value; }; };
    Event<> changed;
    CheatMessageData message;

    const auto page = std::make_shared<CheatPage>("Samples", CheatColorSchemes::GreenAndBlack);
    page->Context = "dev";
    CheatGroupReference& group = page->group("samples", "Every kind");
    group.add({"paint",
               "Paint",
               Kind::Operation,
               record,
               {{"hue", CheatType::Enumeration}, {"wet", CheatType::Boolean, true}}});
    group.add({"sign", "Sign", Kind::Operation, record, {{"initial", CheatType::Character}}});
    group.add({"date", "Date", Kind::Operation, record, {{"day", CheatType::DateTime, "2024-02-29"}}});
    // The message is fetched again when the event named in dependsOn fires; until then the empty
    // message keeps the entry hidden.
    group.add({"note", "Note", Kind::Message, [&](const auto&) { return message; }}).dependsOn({"changed"});
    group.listener("changed", changed);
    group.add({"logo", "Logo", Kind::ImageGetter, giving("cake")});
    group.add({"lost", "Lost", Kind::ImageGetter, giving("nowhere")});
    // The first dependency tells whether an option is the current one, the second runs when one is
    // chosen. Here C counts as current, so the closed list shows C.
    group.add({"letter", "Letter", Kind::Dropdown, giving(CheatOptions{"A", "B", "C"})}).dependsOn({"is", "pick"});
    const auto isLast = [](const CheatArguments& option) { return cheatText(option[0]) == "C"; };
    group.add({"is", "", Kind::DataGetter, isLast, {{"option", CheatType::Text}}}).hidden();
    group.add({"pick", "", Kind::Operation, record, {{"option", CheatType::Text}}}).hidden();
    // Makes one button for each item, with the item in place of {0} and as the first argument. The
    // second argument comes from its default.
    group.add({"pets", "", Kind::Enumerator, giving(CheatOptions{"cat", "dog"})}).dependsOn({"feed"});
    group
        .add({"feed", "Feed {0}", Kind::Operation, record, {{"pet", CheatType::Text}, {"tins", CheatType::Int32, "2"}}})
        .linked()
        .hidden();
    auto& registry = menu().object().add<CheatService>([page](CheatService&) { return CheatPages{page}; });
    // The page belongs to the context "dev", so registering without a context yields no pages.
    EXPECT_THAT(registry.RegisterCheats(std::nullopt), IsEmpty());
    menu().DisplayCheats(registry.RegisterCheats("dev"));
    app.frame();
    app.tap(*app.find("mainPage").children().back());

    EXPECT_FALSE(app.isShown("note"));
    message = {CheatMessageTypes::Warning, "Wet paint"};
    changed();
    EXPECT_EQ(app.textOf("note/value"), "Wet paint");
    EXPECT_EQ(app.textOf("lost/value"), "Image \"nowhere\" not found!");
    EXPECT_EQ(app.textOf("letter/unfold"), "C");

    app.tap("paint/unfold");
    app.screenshot("cheats_every_kind");
    tapText("blue");
    app.tap("paint/switch");
    press("paint");
    press("date");
    // A reference, not a copy: the size is read again after the tap, when the caption must be
    // twice as high.
    const SceneObject& caption = app.find("sign/caption");
    const float captionHeight = caption.size().y;
    app.tap("sign/field");
    EXPECT_EQ(caption.size().y, 2 * captionHeight);
    app.screenshot("cheats_lifted_caption");
    app.type("Z");
    press("sign");
    app.tap("letter/unfold");
    tapText("A");
    tapText("Feed dog");
    // The first call comes from building the page, which asks paint for its option names with 0
    // and False. Blue is option 2, and the switch turns wet from its default of true to False. The
    // date button is pressed as well but makes no call.
    EXPECT_THAT(calls, ElementsAre("0;False;", "2;False;", "Z;", "A;", "dog;2;"));
}

TEST_F(CheatMenuTest, QuickAccessPutsItsCheatsOnTheMainPage) {
    EXPECT_FALSE(app.isShown("mainPage/cheatPage")) << "it stays away while it has none";
    int waves = 0;
    // A reference to the page the service itself holds. Adding to it does not show anything until
    // DisplayQuickAccess is called.
    CheatPage& quick = app.scene().find<CheatService>()->QuickAccessRegister;
    quick.group("greetings", "Greetings").add({"wave", "Wave", Kind::Operation, [&waves](const CheatArguments&) {
                                                   ++waves;
                                                   return CheatValue();
                                               }});
    menu().DisplayQuickAccess(quick);
    app.frame();
    press("mainPage/wave");
    app.screenshot("cheats_quick_access");
    EXPECT_EQ(app.textOf("mainPage/cheatPage/title"), "Quick Access");
    EXPECT_EQ(waves, 1);
}

} // namespace
} // namespace bwk
