#include "engine/system/Archive.h"
#include "engine/system/Assets.h"
#include "engine/system/Culture.h"
#include "engine/system/Desktop.h"
#include "engine/system/Files.h"
#include "engine/system/Preferences.h"
#include "engine/system/Unicode.h"
#include "engine/system/UnreplayedRandom.h"

#include <gmock/gmock.h>
#include <sys/resource.h>

#include <csignal>

namespace bwk {
namespace {

using testing::ElementsAre;
using testing::HasSubstr;
using testing::ThrowsMessage;

/// While it lives, no file can grow past a few bytes, as on a full disk.
class FullDisk {
public:
    FullDisk() {
        ::getrlimit(RLIMIT_FSIZE, &before);
        const rlimit tiny{8, before.rlim_max};
        ::setrlimit(RLIMIT_FSIZE, &tiny);
    }
    ~FullDisk() {
        ::setrlimit(RLIMIT_FSIZE, &before);
        std::signal(SIGXFSZ, handlerBefore);
    }

private:
    rlimit before{};
    void (*handlerBefore)(int) = std::signal(SIGXFSZ, SIG_IGN);
};

TEST(Files, AFailedWriteIsReportedAndLeavesTheOldFileWhole) {
    const std::string path = Files::dataFolder() + "/save.txt";
    Files::write(path, "thirty-five years of work");
    for (const std::size_t size : {100, 1'000'000}) {
        const auto writeOnFullDisk = [&] {
            const FullDisk full;
            Files::write(path, std::string(size, 'x'));
        };
        EXPECT_THAT(writeOnFullDisk, ThrowsMessage<FileError>(HasSubstr("save.txt\": File too large")));
    }
    EXPECT_EQ(Files::read(path), "thirty-five years of work");
    EXPECT_THAT(Files::list(Files::dataFolder()), ElementsAre("save.txt"));
}

TEST(Files, AnEscapedNameStaysInItsFolder) {
    for (const std::string& name : {std::string("../../x"), std::string(".."), std::string("a\\b\0%41", 7)}) {
        const std::string escaped = Files::escapeName(name);
        Files::write(Files::dataFolder() + "/" + escaped, "");
        EXPECT_THAT(Files::list(Files::dataFolder()), testing::Contains(escaped));
    }
}

TEST(Assets, AMissingOneIsNamed) {
    EXPECT_THAT([] { Assets::read("data/nothing.json"); }, ThrowsMessage<FileError>(HasSubstr("data/nothing.json")));
    EXPECT_THAT(Assets::list("audio"), testing::Contains("audio/catalogue.json"));
}

TEST(Assets, AnEmptyFolderNameMeansTheShippedOnes) {
    ::setenv("BRINDLEWICK_ASSETS", "", 1);
    EXPECT_TRUE(Assets::exists("audio/catalogue.json"));
    ::unsetenv("BRINDLEWICK_ASSETS");
}

TEST(Preferences, KeepTheirKindsAndSurviveADamagedFile) {
    Files::write(Files::dataFolder() + "/preferences.json", "{broken");
    EXPECT_EQ(Preferences::getInt("count", 4), 4);
    Preferences::setInt("count", 7);
    Preferences::setString("name", "Zoë");
    EXPECT_EQ(Preferences::getInt("count"), 7);
    EXPECT_EQ(Preferences::getString("name"), "Zoë");
    EXPECT_EQ(Preferences::getString("count", "none"), "none");
    Preferences::remove("count");
    EXPECT_FALSE(Preferences::has("count"));
}

TEST(Archive, UnpacksWhatItPackedAndRefusesTheRest) {
    const std::string large(100'000, 'z');
    const std::vector<ArchiveEntry> entries{{"header", "{}"}, {"empty", ""}, {"body", large}};
    const std::string zipped = Archive::zip(entries);
    EXPECT_EQ(Archive::unzip(zipped), entries);
    EXPECT_THROW(Archive::unzip(zipped, large.size()), ArchiveError);
    EXPECT_THROW(Archive::unzip(zipped.substr(0, zipped.size() / 2)), ArchiveError);
    EXPECT_THROW(Archive::unzip(""), ArchiveError);

    const std::string gzipped = Archive::gzip(large);
    EXPECT_EQ(Archive::gunzip(gzipped), large);
    EXPECT_THROW(Archive::gunzip(gzipped, 1000), ArchiveError);
    EXPECT_THROW(Archive::gunzip(gzipped.substr(0, gzipped.size() / 2)), ArchiveError);
}

TEST(Unicode, WorksOnCharacters) {
    EXPECT_EQ(Unicode::toUpper("größe"), "GRÖßE");
    EXPECT_EQ(Unicode::length("a🎮"), 2);
    EXPECT_EQ(Unicode::lengthInUtf16("a🎮"), 3);
    EXPECT_EQ(Unicode::left("🎮大神", 2), "🎮大");
    EXPECT_EQ(Unicode::trimEnd(" a\u00A0\n"), " a");
}

TEST(Unicode, ASignKeepsTogetherWhatBelongsTogether) {
    EXPECT_THAT(Unicode::separableParts("Zoe\u0308 👩‍🚀🇩🇪👍🏽"),
                ElementsAre("Z", "o", "e\u0308", " ", "👩‍🚀", "🇩🇪", "👍🏽"));
    EXPECT_THAT(Unicode::separableParts("سلام Games"), ElementsAre("سلام Games"));
    EXPECT_THAT(Unicode::separableParts(""), testing::IsEmpty());
}

TEST(Culture, TheBareLocaleCountsAsEnglish) {
    EXPECT_EQ(Culture::named("C").groupMark, ",");
    EXPECT_EQ(Culture::named("de_DE").decimalMark, ",");
    EXPECT_EQ(Culture::named("de-AT").language(), "de");
}

TEST(Desktop, OpensOnlyWebAndMailAddresses) {
    EXPECT_TRUE(Desktop::isOpenable("https://example.org/privacy"));
    EXPECT_TRUE(Desktop::isOpenable("mailto:someone@example.org"));
    for (const char* address : {"", "file:///etc/passwd", "/bin/sh", "ssh://example.org"})
        EXPECT_FALSE(Desktop::isOpenable(address)) << address;
}

TEST(UnreplayedRandom, ASeedRepeatsIt) {
    UnreplayedRandom::seed(7);
    const std::string first = UnreplayedRandom::guid();
    EXPECT_NE(UnreplayedRandom::guid(), first);
    UnreplayedRandom::seed(7);
    EXPECT_EQ(UnreplayedRandom::guid(), first);
}

} // namespace
} // namespace bwk
