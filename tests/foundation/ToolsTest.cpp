/*
 * Tests the smaller tools: error reports, web requests, texture caching, tracking, recording
 * callbacks, encrypted settings, containers, and text and vector helpers. Where a tool needs the
 * web, a fake client records its requests and the test gives the answer by hand, so the moment of
 * each reply is under control. One test uses a real local server instead. Failures that are meant
 * to be logged are announced beforehand with an expected error.
 */
#include "engine/system/Files.h"
#include "foundation/diagnostics/ErrorReporter.h"
#include "foundation/diagnostics/QMProfiler.h"
#include "foundation/online/IWebClient.h"
#include "foundation/online/MicrophoneLoopback.h"
#include "foundation/online/ReplayKitBridge.h"
#include "foundation/online/SocialManager.h"
#include "foundation/online/Tracking.h"
#include "foundation/online/WWWCachedTextureLoader.h"
#include "foundation/online/WebClient.h"
#include "foundation/toolbox/BoolMatrix.h"
#include "foundation/toolbox/Caesar.h"
#include "foundation/toolbox/ComponentContractResolver.h"
#include "foundation/toolbox/CryptoTools.h"
#include "foundation/toolbox/CustomRandom.h"
#include "foundation/toolbox/EncryptedPlayerPrefs.h"
#include "foundation/toolbox/LocationController.h"
#include "foundation/toolbox/SerializableDictionaryBase.h"
#include "foundation/toolbox/TextTools.h"
#include "foundation/toolbox/VectorTools.h"
#include "support/ExpectedError.h"
#include "support/LogCapture.h"
#include "support/LoopbackServer.h"
#include "support/SteppedEngine.h"

#include <gmock/gmock.h>

#include <sstream>

namespace bwk {
namespace {

using testing::ElementsAre;
using testing::Pair;

struct FakeWeb : IWebClient {
    void send(const HttpRequest& request, std::function<void(const HttpResponse&)> onDone) override {
        requests.push_back(request);
        // Nothing is answered until a test calls this. Only the latest callback is kept, so a
        // second request replaces the first one's.
        answer = std::move(onDone);
    }

    std::vector<HttpRequest> requests;
    std::function<void(const HttpResponse&)> answer;
};

struct ErrorReporterTest : testing::Test {
    ErrorReporterTest() {
        reporter.reportUrl = "https://reports.example/new";
        reporter.applicationName = "A&B";
        reporter.useDeviceNameAsLocation = false;
    }

    // The web client must stay above the reporter, which is built from it: members are constructed
    // in the order of their declaration.
    FakeWeb web;
    ErrorReporter reporter{web};
};

TEST_F(ErrorReporterTest, PostsOnlyOnceItIsSetUpAndLogsAFailure) {
    const ExpectedError unset("no report URL given");
    // This reporter has no address. It must log that and send nothing, which the count of one
    // request below confirms.
    ErrorReporter(web).ReportError("lost");

    reporter.ReportError("oops");
    ASSERT_EQ(web.requests.size(), 1u);
    // The ampersand in the name has to be escaped as %26, or the server would take the B for a
    // parameter of its own.
    EXPECT_EQ(web.requests[0].address, "https://reports.example/new?application=A%26B&location=unknown");
    EXPECT_EQ(web.requests[0].body, "details=oops");

    const ExpectedError failed("Unable to send error report: offline");
    web.answer({0, "", "offline"});
}

TEST_F(ErrorReporterTest, TellsWhereAnExceptionWasCaughtAndWhatTheComputerIs) {
    const std::runtime_error exception("disk full");
    reporter.ReportError("oops", &exception);
    EXPECT_THAT(web.requests.at(0).body.value(),
                testing::MatchesRegex("details=oops%0A%0Adisk%20full%0A%0A.*_tests.*"));
    reporter.ReportFullSystemInfo();
    // The patterns ask for a first digit from 1 to 9, so a count or size reported as zero fails.
    EXPECT_THAT(web.requests.at(1).body.value(),
                testing::ContainsRegex("processorCount%3A%20[1-9].*systemMemorySize%3A%20[1-9]"));
}

TEST(QMProfiler, ComplainsWhenNoStretchIsOpen) {
    QMProfiler profiler;
    profiler.StoreTime();
    // Logging closes the stretch that StoreTime() opened, so the second call finds none and
    // reports an error.
    EXPECT_TRUE(profiler.LogTimeSinceStore());
    const ExpectedError error("Not used correctly");
    EXPECT_FALSE(profiler.LogTimeSinceStore());
}

TEST(EncryptedPlayerPrefs, GiveBackEveryScriptButOnlyUnderTheSameSalt) {
    // Each character is moved up by the code of the key's character at its place: 200 + 100 = 300
    // wraps by 255 to 45, the minus sign, and a + 1 is b.
    EXPECT_EQ(Caesar::Encrypt(u"\u00C8a", u"d\u0001"), u"-b");

    EncryptedPlayerPrefs prefs;
    // The text mixes one-byte and wider characters: ÿ has the code 255, right at the wrap, and the
    // rocket takes two UTF-16 units.
    prefs.SetString("имя", "Ёлка ÿ 日本 🚀");
    prefs.SetFloat("volume", 0.1f);
    prefs.SetBool("seen", true);
    EXPECT_EQ(prefs.GetString("имя"), "Ёлка ÿ 日本 🚀");
    EXPECT_EQ(prefs.GetFloat("volume", 1), 0.1f);
    // A value stored as a float is not handed out as an integer; the caller gets the default
    // instead.
    EXPECT_EQ(prefs.GetInt("volume", 7), 7);
    EXPECT_TRUE(prefs.GetBool("seen", false));
    // With another salt the stored entry can't be found, so the default comes back, without an
    // exception.
    EXPECT_FALSE(EncryptedPlayerPrefs({.salt = "other"}).GetBool("seen", false));
}

TEST(CryptoTools, KeepTheirFormats) {
    EXPECT_EQ(CryptoTools::MD5("a"), "0cc175b9c0f1b6a831c399e269772661");
    // Both directions are held against a fixed text. A change made alike to encrypting and
    // decrypting would survive a round trip but fails here.
    EXPECT_EQ(CryptoTools::EncryptString("Brindlewick", "a"), "SU+UG2WcFM3D+5tlJ/NTYA==");
    EXPECT_EQ(CryptoTools::DecryptString("SU+UG2WcFM3D+5tlJ/NTYA==", "a"), "Brindlewick");
    // The three cases are characters outside the alphabet, well-formed text that is too short with
    // its three bytes, and padding alone. All must end in the same kind of exception.
    for (const char* damaged : {"not base64!", "AAAA", "=="})
        EXPECT_THROW(CryptoTools::DecryptString(damaged, "a"), std::runtime_error);
}

/// One black point.
constexpr const char* BITMAP = "P1 1 1 1";

struct TextureLoaderTest : testing::Test {
    void download(WWWCachedTextureLoader& from) {
        // A PNG file starts with one byte that is no letter, followed by "PNG", so three
        // characters from index 1 identify the format.
        from.Download(
            url, [&](const std::string& png) { results.push_back(png.substr(1, 3)); },
            [&] { results.push_back("failed"); });
    }

    // The tests of this fixture share one address, so each relies on starting without a stored
    // picture for it.
    std::string url = "https://art.example/a.pbm";
    FakeWeb web;
    WWWCachedTextureLoader loader{web};
    std::vector<std::string> results;
};

TEST_F(TextureLoaderTest, SharesOneRequestAndServesTheNextRunFromDisk) {
    download(loader);
    // The second call comes before any answer and joins the waiting request; one answer then
    // serves both.
    download(loader);
    web.answer({200, BITMAP, {}});
    WWWCachedTextureLoader nextRun(web);
    // No answer is given for this loader. Its result can only come from what the first one stored.
    download(nextRun);
    EXPECT_THAT(results, ElementsAre("PNG", "PNG", "PNG"));
    EXPECT_EQ(web.requests.size(), 1u);
}

TEST_F(TextureLoaderTest, HandsOutOnlyTheBytesThatItHasStored) {
    const ExpectedError unknown("was not found in cache");
    // Asking for an unknown picture logs an error and gives an empty string. The count at the end
    // shows that the later, successful call logs nothing.
    EXPECT_EQ(loader.GetCachedTextureBytes(url), "");
    download(loader);
    web.answer({200, BITMAP, {}});
    EXPECT_EQ(loader.GetCachedTextureBytes(url).substr(1, 3), "PNG");
    EXPECT_EQ(unknown.count(), 1);
}

TEST(WebClient, CallsBackInALaterFrame) {
    const LoopbackServer echo([](const auto& request) { return LoopbackServer::Response{.body = request.body}; });
    SteppedEngine loop;
    WebClient web;
    std::optional<HttpResponse> answer;
    web.send(HttpRequest::form(echo.address(), {{"a", "b"}}), [&](const HttpResponse& response) { answer = response; });
    // The reply is delivered while a frame runs, so frames have to be stepped until it is there.
    while (!answer)
        loop.frame();
    EXPECT_EQ(answer->body, "a=b");
}

TEST(ToColorSlow, TakesAColourWithOrWithoutItsSign) {
    // Signs are dropped wherever they stand, and small letters count like capitals: all three
    // texts read FFA500.
    for (const char* text : {"#FFA500", "ffa500", "##FF#A500"})
        EXPECT_EQ(StringExtensions::ToColorSlow(text), Color::rgb(0xFFA500)) << text;
}

TEST(MicrophoneLoopback, SaysThatThereIsNone) {
    // The capture must exist before the loopback, whose constructor already writes the message.
    const LogCapture log;
    const MicrophoneLoopback loopback;
    EXPECT_THAT(log.lines, ElementsAre(testing::HasSubstr("not supported")));
}

TEST_F(TextureLoaderTest, CachesNothingButPictures) {
    const ExpectedError error("didn't point to a valid texture");
    download(loader);
    web.answer({200, "<html>", {}});
    // A failed answer is neither stored nor left waiting, so the same address is requested anew.
    // This second request stays unanswered, hence the single result.
    download(loader);
    EXPECT_THAT(results, ElementsAre("failed"));
    EXPECT_EQ(web.requests.size(), 2u);
}

TEST(Tracking, APaymentReachesEveryBackEndThatHasAToken) {
    struct Client : IAnalyticsClient {
        MOCK_METHOD(void, identify, (const std::string&, const TrackingProperties&));
        MOCK_METHOD(void, track, (const std::string&, const TrackingProperties&));
    };
    const auto createClient = [](const std::string& token) {
        const TrackingProperties payment{{"price", 2.5}, {"currency", "EUR"}, {"productid", "hat"}};
        auto client = std::make_unique<Client>();
        EXPECT_EQ(token, "brindle");
        // Without a stated number, the mock demands exactly one such call and checks it when the
        // client is destroyed.
        EXPECT_CALL(*client, track("payment", payment));
        return client;
    };

    MultiTrackingImpl tracking;
    for (int i = 0; i < 3; ++i) {
        const auto backEnd = std::make_shared<AnalyticsClientTrackingImpl>(createClient);
        // The first back end gets no token and so must be passed over without stopping the payment
        // on its way to the other two.
        if (i > 0)
            backEnd->Initialize("brindle");
        tracking.AddTracking(backEnd);
    }
    tracking.TrackPayment({"hat", 2.5, "EUR"});
}

TEST(SocialManager, ReportsAFailedSignIn) {
    SocialManager social;
    // Left empty at first, so that a missing answer can be told from a refused sign-in.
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

    // The test plays the recorder's part and calls the answers itself. Asking for the end of a
    // recording shows nothing yet; the preview is announced only once the stop is confirmed.
    bridge.OnStartRecordingSuccess();
    bridge.StopRecordingAndShowPreview();
    EXPECT_EQ(previews, 0);
    bridge.OnStopRecordingSuccess();
    EXPECT_EQ(previews, 1);

    bridge.OnStartBroadcastSuccess();
    // The error code arrives as text and is turned into the enumeration. Even a failed stop leaves
    // the bridge no longer broadcasting.
    bridge.OnStopBroadcastFailure("-5806");
    EXPECT_FALSE(bridge.IsBroadcasting);
    EXPECT_EQ(failure, ReplayKitError::RPRecordingErrorInterrupted);
    EXPECT_EQ(bridge.CalculateFinalWidgetPosition({1000, 500}), (Vec2{950, 0}));
}

TEST(Containers, ADictionaryForgivesUnevenArrays) {
    SerializableDictionaryBase<char, int> dictionary;
    // Three keys meet two values: the second a overwrites the first, giving 2, and b has no value
    // left and gets 0.
    dictionary._keys = {'a', 'a', 'b'};
    dictionary._values = {1, 2};
    dictionary.OnAfterDeserialize();
    EXPECT_THAT(dictionary, ElementsAre(Pair('a', 2), Pair('b', 0)));
    dictionary.OnBeforeSerialize();
    EXPECT_EQ(dictionary._values, (std::vector{2, 0}));
}

TEST(Containers, AreStoredAndReadBack) {
    SerializableDictionaryBase<int, std::string> names;
    // An empty dictionary leaves out both arrays.
    EXPECT_EQ(Json::write(names), "{}");
    names.insert({{7, "seven"}, {8, "eight"}});
    const std::string storedNames = R"({"_keys":[7,8],"_values":["seven","eight"]})";
    EXPECT_EQ(Json::write(names), storedNames);
    EXPECT_EQ(Json::read<decltype(names)>(storedNames), names);

    const std::string storedFlags = R"({"matrix":[{"list":[true,false]}],"sizeX":2,"sizeY":1})";
    const auto flags = Json::read<BoolMatrix>(storedFlags);
    EXPECT_EQ(flags.ToString(), "([True,False,])");
    EXPECT_EQ(Json::write(flags), storedFlags);
    // The stated size must agree with the rows that are there. A billion rows claimed by an empty
    // matrix are refused.
    EXPECT_THROW(Json::read<BoolMatrix>(R"({"matrix":[],"sizeX":2,"sizeY":1000000000})"), JsonError);
}

TEST(Containers, AMatrixRunsRowByRow) {
    Matrix<std::optional<int>> numbers(2, 2);
    // The column comes first, then the row: (1, 0) is the second entry of the first row.
    numbers(1, 0) = 5;
    EXPECT_EQ(numbers.ToString(), "([null,5,][null,null,])");
    BoolMatrix flags(2, 3, true);
    flags(1, 2) = false;
    EXPECT_EQ(std::ranges::count(flags, true), 5);
    // With two columns, x = 2 would land on the first entry of the next row if only the total were
    // checked, so each axis needs its own limit.
    EXPECT_THROW(flags(2, 0), std::out_of_range);
}

TEST(SmallTools, IdsAndSeedsRepeat) {
    const std::string file = Files::dataFolder() + "/location.txt";
    const std::string id = LocationController(file).GetLocationId();
    EXPECT_EQ(id.size(), 32u);
    // The first controller wrote its new id to the file; a second one on the same file must read
    // it and not make another.
    EXPECT_EQ(LocationController(file).GetLocationId(), id);
    EXPECT_EQ(CustomRandom(-4).Range(0, 1000), CustomRandom(-4).Range(0, 1000));
}

TEST(ComponentContractResolver, LeavesOutWhatBelongsToTheScene) {
    struct Lamp {
        std::string name = "lamp";
        std::map<std::string, int> rooms{{"name", 3}};
        void describe(JsonFields& fields) {
            fields("name", name);
            fields("rooms", rooms);
        }
    };
    // The field called name is left out, but a key of the same spelling inside the map is data and
    // stays.
    EXPECT_EQ(ComponentContractResolver::Serialize(Lamp()), R"({"rooms":{"name":3}})");
}

TEST(VectorTools, ChangeOneAxisAndCompare) {
    using namespace SceneObjectExtensions;
    EXPECT_EQ(NewSetX({1, 2}, 5), (Vec2{5, 2}));
    EXPECT_EQ(NewSetY({1, 2}, 5), (Vec2{1, 5}));
    EXPECT_EQ(GetScaled({1, 2}, {3, 4}), (Vec2{3, 8}));
    // Only a number next to the smallest float counts as zero. 1e-40 is tiny too, yet already lies
    // outside.
    EXPECT_TRUE(Approximately0(-1e-45f));
    EXPECT_FALSE(Approximately0(1e-40f));
    // The edges belong to the rectangle, so its corner at (2, 0) is inside.
    EXPECT_TRUE(Contains2D({0, 0, 2, 2}, {2, 0}));
    EXPECT_FALSE(Contains2D({0, 0, 2, 2}, {2, -1}));
}

TEST(SmallTools, ReadAndWriteTexts) {
    std::istringstream reader("äbc;d");
    // The ä takes two bytes in UTF-8, and both must come out together. The next read keeps its
    // delimiter, and the last one returns the rest when the input ends early.
    EXPECT_EQ(IOExtensions::ReadUntil(reader, 0), "ä");
    EXPECT_EQ(IOExtensions::ReadUntil(reader, ';'), "bc;");
    EXPECT_EQ(IOExtensions::ReadUntil(reader, 9), "d");

    EXPECT_EQ(GUITools::FormatCashNumber(1234567, "."), "1.234.567");
    // 3725 = 3600 + 2 * 60 + 5, with the seconds padded to two digits. In the long form below,
    // 86430 = 86400 + 30 keeps its zero hours but drops its zero minutes.
    EXPECT_EQ(GUITools::GetTimeString(3725.0f), "1h2m05s");
    EXPECT_EQ(GUITools::GetTimeString(std::chrono::seconds(86430), true), "1d 0h 30s");
    // Cells are paired along each row, and a key without a partner, like b, gets an empty text.
    // Doubled quotes become one, a written \n becomes a line break, and the empty last line adds
    // nothing.
    EXPECT_THAT(CsvParserTools::GetCsvAsDictionary("a,\"x,\"\"y\"\"\",b\r\nc,1\\n2\n\n", true),
                ElementsAre(Pair("a", "x,\"y\""), Pair("b", ""), Pair("c", "1\n2")));
}

} // namespace
} // namespace bwk
