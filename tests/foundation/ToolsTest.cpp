#include "engine/system/Files.h"
#include "foundation/diagnostics/ErrorReporter.h"
#include "foundation/diagnostics/IDevice.h"
#include "foundation/diagnostics/OnScreenConsole.h"
#include "foundation/diagnostics/QMProfiler.h"
#include "foundation/online/IWebClient.h"
#include "foundation/online/MicrophoneLoopback.h"
#include "foundation/online/ReplayKitBridge.h"
#include "foundation/online/SocialManager.h"
#include "foundation/online/Tracking.h"
#include "foundation/online/WWWCachedTextureLoader.h"
#include "foundation/toolbox/Caesar.h"
#include "foundation/toolbox/ComponentContractResolver.h"
#include "foundation/toolbox/CryptoTools.h"
#include "foundation/toolbox/CustomRandom.h"
#include "foundation/toolbox/EncryptedPlayerPrefs.h"
#include "foundation/toolbox/LocationController.h"
#include "foundation/toolbox/Matrix.h"
#include "foundation/toolbox/SerializableDictionaryBase.h"
#include "foundation/toolbox/TextTools.h"
#include "support/ExpectedError.h"
#include "support/LogCapture.h"

#include <gmock/gmock.h>

#include <sstream>

namespace bwk {
namespace {

using testing::ElementsAre;
using testing::Pair;

struct FakeDevice : IDevice {
    std::string systemInfo(std::string_view item) const override { return "my " + std::string(item); }
};

struct FakeWeb : IWebClient {
    void send(const HttpRequest& request, std::function<void(const HttpResponse&)> onDone) override {
        requests.push_back(request);
        answer = std::move(onDone);
    }

    std::vector<HttpRequest> requests;
    std::function<void(const HttpResponse&)> answer;
};

TEST(ErrorReporter, PostsOnlyOnceItIsSetUpAndLogsAFailure) {
    FakeWeb web;
    const FakeDevice device;
    ErrorReporter reporter(web, device);
    const ExpectedError unset("no report URL given");
    reporter.ReportError("lost");

    reporter.reportUrl = "https://reports.example/new";
    reporter.applicationName = "A&B";
    reporter.ReportError("oops");
    ASSERT_EQ(web.requests.size(), 1u);
    EXPECT_EQ(web.requests[0].address, "https://reports.example/new?application=A%26B&location=my%20deviceName");
    EXPECT_EQ(web.requests[0].body, "details=oops");

    const ExpectedError failed("Unable to send error report: offline");
    web.answer({0, "", "offline"});
}

TEST(OnScreenConsole, OpensAtItsEndWithStripedLines) {
    struct Recorder : OnScreenConsole::View {
        float draw(const std::vector<OnScreenConsole::ColoredLine>& lines, float, float scrollPosition) override {
            for (const auto& line : lines)
                greens.push_back(line.color.g);
            return scrolledTo = scrollPosition;
        }
        std::vector<float> greens;
        float scrolledTo = 0;
    } view;
    OnScreenConsole console;
    console.AddLine("failed", Logger::MessageType::Error);
    console.AddLine("detail", Logger::MessageType::Debug);
    console.OnGUI(view);
    console.ToggleEnabled();
    console.OnGUI(view);
    EXPECT_THAT(view.greens, ElementsAre(1 - 0.35f, 0.3f, 0.3f));
    EXPECT_GT(view.scrolledTo, 1e9);
}

TEST(QMProfiler, ComplainsWhenNoStretchIsOpen) {
    QMProfiler profiler;
    profiler.StoreTime();
    EXPECT_TRUE(profiler.LogTimeSinceStore());
    const ExpectedError error("Not used correctly");
    EXPECT_FALSE(profiler.LogTimeSinceStore());
}

TEST(EncryptedPlayerPrefs, GiveBackEveryScriptButOnlyUnderTheSameSalt) {
    EXPECT_EQ(Caesar::Encrypt(u"\u00C8a", u"d\u0001"), u"-b");

    const FakeDevice device;
    EncryptedPlayerPrefs prefs(device);
    prefs.SetString("имя", "Ёлка ÿ 日本 🚀");
    prefs.SetFloat("volume", 0.1f);
    prefs.SetBool("seen", true);
    EXPECT_EQ(prefs.GetString("имя"), "Ёлка ÿ 日本 🚀");
    EXPECT_EQ(prefs.GetFloat("volume", 1), 0.1f);
    EXPECT_EQ(prefs.GetInt("volume", 7), 7);
    EXPECT_TRUE(prefs.GetBool("seen", false));
    EXPECT_FALSE(EncryptedPlayerPrefs(device, {.salt = "other"}).GetBool("seen", false));
}

TEST(CryptoTools, KeepTheirFormats) {
    EXPECT_EQ(CryptoTools::MD5("a"), "0cc175b9c0f1b6a831c399e269772661");
    EXPECT_EQ(CryptoTools::EncryptString("Brindlewick", "a"), "SU+UG2WcFM3D+5tlJ/NTYA==");
    EXPECT_EQ(CryptoTools::DecryptString("SU+UG2WcFM3D+5tlJ/NTYA==", "a"), "Brindlewick");
    for (const char* damaged : {"not base64!", "AAAA", "=="})
        EXPECT_THROW(CryptoTools::DecryptString(damaged, "a"), std::runtime_error);
}

struct TextureLoaderTest : testing::Test {
    static std::optional<std::string> encode(const std::string& bytes) {
        return bytes == "picture" ? std::optional(bytes) : std::nullopt;
    }

    void download(WWWCachedTextureLoader& from) {
        from.Download(
            "https://art.example/a.png", [&](const std::string& png) { results.push_back(png); },
            [&] { results.push_back("failed"); });
    }

    FakeWeb web;
    WWWCachedTextureLoader loader{web, encode};
    std::vector<std::string> results;
};

TEST_F(TextureLoaderTest, SharesOneRequestAndServesTheNextRunFromDisk) {
    download(loader);
    download(loader);
    web.answer({200, "picture", {}});
    WWWCachedTextureLoader nextRun(web, encode);
    download(nextRun);
    EXPECT_THAT(results, ElementsAre("picture", "picture", "picture"));
    EXPECT_EQ(web.requests.size(), 1u);
}

TEST_F(TextureLoaderTest, HandsOutOnlyTheBytesThatItHasStored) {
    const ExpectedError unknown("was not found in cache");
    const std::string url = "https://pictures.example/cover.png";
    EXPECT_EQ(loader.GetCachedTextureBytes(url), "");
    loader.Download(url, [](const std::string&) {}, [] {});
    web.answer({200, "picture", {}});
    EXPECT_EQ(loader.GetCachedTextureBytes(url), "picture");
    EXPECT_EQ(unknown.count(), 1);
}

TEST(ToColorSlow, TakesAColourWithOrWithoutItsSign) {
    for (const char* text : {"#FFA500", "ffa500", "##FF#A500"})
        EXPECT_EQ(StringExtensions::ToColorSlow(text), Color::rgb(0xFFA500)) << text;
}

TEST(MicrophoneLoopback, SaysThatThereIsNone) {
    const LogCapture log;
    const MicrophoneLoopback loopback;
    EXPECT_THAT(log.lines, ElementsAre(testing::HasSubstr("not supported")));
}

TEST_F(TextureLoaderTest, CachesNothingButPictures) {
    const ExpectedError error("didn't point to a valid texture");
    download(loader);
    web.answer({200, "<html>", {}});
    download(loader);
    EXPECT_THAT(results, ElementsAre("failed"));
    EXPECT_EQ(web.requests.size(), 2u);
}

TEST(Tracking, APaymentReachesEveryBackEnd) {
    struct Client : IAnalyticsClient {
        MOCK_METHOD(void, identify, (const std::string&, const TrackingProperties&));
        MOCK_METHOD(void, track, (const std::string&, const TrackingProperties&));
    } client;
    const TrackingProperties expected{{"price", 2.5}, {"currency", "EUR"}, {"productid", "hat"}};
    EXPECT_CALL(client, track("payment", expected)).Times(2);

    MultiTrackingImpl tracking;
    tracking.AddTracking(std::make_shared<AnalyticsClientTrackingImpl>(client));
    tracking.AddTracking(std::make_shared<AnalyticsClientTrackingImpl>(client));
    tracking.TrackPayment({"hat", 2.5, "EUR"});
}

TEST(SocialManager, ReportsAFailedSignIn) {
    SocialManager social;
    std::optional<bool> signedIn;
    const auto listening = social.OnAuthenticationFinished.subscribe([&](bool success) { signedIn = success; });
    social.Start();
    EXPECT_EQ(signedIn, false);
}

TEST(ReplayKitBridge, FollowsTheRecordersAnswers) {
    ReplayKitBridge bridge;
    bridge.useNativeOverlay = false;
    int previews = 0;
    std::optional<ReplayKitError> failure;
    const auto previewing = bridge.PreShowPreview.subscribe([&] { ++previews; });
    const auto failing = bridge.BroadcastStopFailed.subscribe([&](ReplayKitError error) { failure = error; });

    bridge.OnStartRecordingSuccess();
    bridge.StopRecordingAndShowPreview();
    EXPECT_EQ(previews, 0);
    bridge.OnStopRecordingSuccess();
    EXPECT_EQ(previews, 1);

    bridge.OnStartBroadcastSuccess();
    bridge.OnStopBroadcastFailure("-5806");
    EXPECT_FALSE(bridge.IsBroadcasting);
    EXPECT_EQ(failure, ReplayKitError::RPRecordingErrorInterrupted);
    EXPECT_EQ(bridge.CalculateFinalWidgetPosition({1000, 500}), (Vec2{950, 0}));
}

TEST(Containers, ADictionaryForgivesUnevenArrays) {
    SerializableDictionaryBase<char, int> dictionary;
    dictionary._keys = {'a', 'a', 'b'};
    dictionary._values = {1, 2};
    dictionary.OnAfterDeserialize();
    EXPECT_THAT(dictionary, ElementsAre(Pair('a', 2), Pair('b', 0)));
    dictionary.OnBeforeSerialize();
    EXPECT_EQ(dictionary._values, (std::vector{2, 0}));
}

TEST(Containers, AMatrixRunsRowByRow) {
    Matrix<std::optional<int>> numbers(2, 2);
    numbers(1, 0) = 5;
    EXPECT_EQ(numbers.ToString(), "([null,5,][null,null,])");
    BoolMatrix flags(2, 3, true);
    flags(1, 2) = false;
    EXPECT_EQ(std::ranges::count(flags, true), 5);
    EXPECT_THROW(flags(2, 0), std::out_of_range);
}

TEST(SmallTools, IdsAndSeedsRepeat) {
    const std::string file = Files::dataFolder() + "/location.txt";
    const std::string id = LocationController(file).GetLocationId();
    EXPECT_EQ(id.size(), 32u);
    EXPECT_EQ(LocationController(file).GetLocationId(), id);
    EXPECT_EQ(CustomRandom(-4).Range(0, 1000), CustomRandom(-4).Range(0, 1000));
    static_assert(!ComponentContractResolver::ShouldSerialize("transform"));
}

TEST(SmallTools, ReadAndWriteTexts) {
    std::istringstream reader("äbc;d");
    EXPECT_EQ(IOExtensions::ReadUntil(reader, 0), "ä");
    EXPECT_EQ(IOExtensions::ReadUntil(reader, ';'), "bc;");
    EXPECT_EQ(IOExtensions::ReadUntil(reader, 9), "d");

    EXPECT_EQ(GUITools::FormatCashNumber(1234567, "."), "1.234.567");
    EXPECT_EQ(GUITools::GetTimeString(3725.0f), "1h2m05s");
    EXPECT_EQ(GUITools::GetTimeString(std::chrono::seconds(86430), true), "1d 0h 30s");
    EXPECT_THAT(CsvParserTools::GetCsvAsDictionary("a,\"x,\"\"y\"\"\",b\r\nc,1\\n2\n\n", true),
                ElementsAre(Pair("a", "x,\"y\""), Pair("b", ""), Pair("c", "1\n2")));
}

} // namespace
} // namespace bwk
