/*
 * Checks how log messages are labelled with their class and channels, which of them reach the
 * output, the listeners and the log files, and how those files are rotated. The tests log through
 * one logger and compare what the capture or the disk received. The logger's switches are static,
 * so the fixture resets them when a test ends.
 */
#include "foundation/Logger.h"

#include "engine/system/Files.h"
#include "support/LogCapture.h"

#include <gmock/gmock.h>

namespace bwk {
namespace {

using testing::ElementsAre;
using User = Logger::User;

struct LoggerTest : testing::Test {
    ~LoggerTest() override { Logger::Reset(); }

    static std::string file(int age) { return Files::dataFolder() + "/log" + std::to_string(age) + ".txt"; }

    Logger logger{"bwk::Studio"};
    LogCapture log;
};

TEST_F(LoggerTest, NamesTheClassAndTheChannels) {
    logger.InfoDefault("one");
    logger.WarnSpareG("spare");
    logger.Info(User::Services | User::Default, "two");
    logger.Info(User::All, "");
    // The bit 65536 has no channel name, so the whole mask is printed as a number: 65536 + 2 for
    // Default = 65538.
    logger.Info(User{65536} | User::Default, "four");
    EXPECT_THAT(log.lines, ElementsAre("[bwk::Studio](Default): one", "[bwk::Studio](SpareG): spare",
                                       "[bwk::Studio](Default, Services): two",
                                       "[bwk::Studio](All): ", "[bwk::Studio](65538): four"));
}

TEST_F(LoggerTest, ListenersHearWhatTheMasksDrop) {
    int heard = 0;
    const auto listening = Logger::OnNewLogMessage().subscribe([&](auto...) { ++heard; });
    logger.Debug(User::Default, "masked from the start");
    logger.Error(User::None, "on no channel");
    Logger::DisableDebugOutput();
    logger.Fatal(User::Default, "silenced");
    EXPECT_EQ(heard, 3);
    EXPECT_TRUE(log.lines.empty());
}

TEST_F(LoggerTest, RotatesItsFilesOnceARunAndFilesSilencedLevels) {
    // Every old file holds its own age, which makes the shift visible: log0 moves to log1, log8 to
    // log9, and the former log9 is dropped.
    for (int age = 0; age < 10; ++age)
        Files::write(file(age), std::to_string(age));
    Logger::enableLogFile = true;
    logger.IsErrorEnabled = false;
    logger.ErrorDefault("a");
    // A second rotation here would push message "a" into log1.
    logger.ErrorServices("b");

    EXPECT_TRUE(log.lines.empty());
    EXPECT_EQ(Files::read(file(0)), "[bwk::Studio](Default): a\n[bwk::Studio](Services): b\n");
    EXPECT_EQ(Files::read(file(1)), "0");
    EXPECT_EQ(Files::read(file(9)), "8");
    EXPECT_FALSE(Files::exists(file(10)));
}

} // namespace
} // namespace bwk
