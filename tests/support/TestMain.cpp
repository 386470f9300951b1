#include "engine/audio/Audio.h"
#include "engine/core/Log.h"
#include "engine/system/Culture.h"
#include "engine/system/Files.h"
#include "engine/system/UnreplayedRandom.h"
#include "support/ExpectedError.h"

#include <gmock/gmock.h>

#include <cstdlib>
#include <filesystem>

namespace bwk {
namespace {

/// Starts every test from the same world: an empty data folder of its own, English number marks and seeded chance.
/// `BRINDLEWICK_TEST_LANGUAGE` sets the device to another language, for `scripts/screens`.
class TestIsolation : public testing::EmptyTestEventListener {
    void OnTestStart(const testing::TestInfo&) override {
        folder = (std::filesystem::temp_directory_path() / "brindlewick-test-XXXXXX").string();
        if (!::mkdtemp(folder.data()))
            throw FileError("Cannot create a temporary data folder");
        ::setenv("XDG_DATA_HOME", folder.c_str(), 1);
        const char* language = std::getenv("BRINDLEWICK_TEST_LANGUAGE");
        Culture::setCurrent(language ? Culture::named(language) : Culture());
        UnreplayedRandom::seed(1);
        errorWatch = Log::onMessage().subscribe([](LogSeverity severity, const std::string& message) {
            if (severity == LogSeverity::Error && !ExpectedError::claim(message))
                ADD_FAILURE() << "An error was logged: " << message;
        });
    }

    void OnTestEnd(const testing::TestInfo&) override {
        errorWatch.reset();
        Files::remove(folder);
    }

    std::string folder;
    Subscription errorWatch;
};

/// It does so once, on a thread of its own, and crashes if a test is changing the environment just then.
void letOpenAlReadTheEnvironment() {
    const Audio audio;
}

} // namespace
} // namespace bwk

int main(int argc, char** argv) {
    ::setenv("QT_QPA_PLATFORM", "offscreen", 1);
    ::setenv("ALSOFT_DRIVERS", "none", 1);
    bwk::letOpenAlReadTheEnvironment();
    testing::InitGoogleMock(&argc, argv);
    testing::UnitTest::GetInstance()->listeners().Append(new bwk::TestIsolation);
    return RUN_ALL_TESTS();
}
