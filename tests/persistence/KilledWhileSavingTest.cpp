/*
 * Kills a process in the middle of saving and checks that the next start finds a whole save. A
 * forked child saves without end and sends a byte through a pipe for each finished save, while the
 * parent picks the moment of the kill and counts the bytes. Each further round goes on from the
 * cash that the one before it loaded.
 */
#include "SavingTest.h"
#include "support/Soak.h"

#include <sys/wait.h>
#include <unistd.h>

#include <csignal>
#include <random>
#include <thread>

namespace bwk {
namespace {

class KilledWhileSaving : public SavingTest {
protected:
    /// Saves over and over, a coin richer each time, and reports every finished save with one byte.
    [[noreturn]] void saveForEver(int reports) noexcept {
        manager().playerPause = true;
        for (;;) {
            bool isSaved = false;
            company().setCash(company().cash() + 1);
            manager().Save("1", [&isSaved] { isSaved = true; });
            // Leaves through _exit, so that the copy never gets back into the test run it was
            // forked from; noexcept does the same for exceptions.
            if (!game->engine.advanceUntil([&isSaved] { return isSaved; }) || ::write(reports, "+", 1) != 1)
                ::_exit(EXIT_FAILURE);
        }
    }

    /// Lets a copy of this process save, kills it somewhere in a save, and counts the saves that it finished.
    int savesBeforeTheKill() {
        int reports[2];
        const pid_t child = ::pipe(reports) == 0 ? ::fork() : -1;
        if (child < 0)
            throw std::runtime_error("Cannot start a process");
        ::close(reports[child == 0 ? 0 : 1]);
        if (child == 0)
            saveForEver(reports[1]);

        const auto awaitSave = [&reports] {
            char report = 0;
            return ::read(reports[0], &report, 1) == 1;
        };
        const auto start = std::chrono::steady_clock::now();
        int saves = awaitSave();
        const auto lengthOfASave = std::chrono::steady_clock::now() - start;
        std::this_thread::sleep_for(lengthOfASave * std::uniform_real_distribution()(chance));
        ::kill(child, SIGKILL);

        int status = 0;
        ::waitpid(child, &status, 0);
        EXPECT_TRUE(WIFSIGNALED(status) && WTERMSIG(status) == SIGKILL);
        // Bytes sent before the kill can still be read. The loop ends since no writing end is left
        // open: the parent closed its own, and the child's went with it.
        while (awaitSave())
            ++saves;
        ::close(reports[0]);
        return saves;
    }

    std::random_device chance;
};

TEST_F(KilledWhileSaving, TheNextStartContinuesFromTheOldSaveOrTheNew) {
    for (int kills = Soak::rounds(20); kills > 0; --kills) {
        // With 1,000 at first and three reports the cash must be 1,003, or 1,004 if the fourth
        // save was far enough along.
        const double lastSavedCash = company().cash() + savesBeforeTheKill();
        const auto oldOrNew = testing::AnyOf(lastSavedCash, lastSavedCash + 1);

        restart();
        const std::optional<SaveGameData> newest = manager().GetGameToContinue();
        ASSERT_TRUE(newest);
        EXPECT_THAT(newest.value().cash, oldOrNew);
        ASSERT_EQ(tryLoad(newest.value().slot), std::nullopt);
        EXPECT_THAT(company().cash(), oldOrNew);
        Soak::tally(company().cash() == lastSavedCash ? "kills, then the last finished save"
                                                      : "kills, then the save under way");
    }
}

} // namespace
} // namespace bwk
