/*
 * Streams a compressed sound piece by piece. The constructor opens the asset, and each decodeInto
 * call carries on from the decoder's position, which seek moves, and hands OpenAL 16-bit samples.
 */
#include "engine/audio/VorbisFile.h"

#include "engine/system/Assets.h"

#include <fmt/format.h>

#include <bit>
#include <cmath>
#include <vector>

namespace bwk {
namespace {

constexpr int BYTES_PER_SAMPLE = 2;
constexpr int SIGNED_SAMPLES = 1;
constexpr int BIG_ENDIAN_SAMPLES = std::endian::native == std::endian::big;

} // namespace

VorbisFile::VorbisFile(const std::string& asset) {
    // A constructor that throws skips the destructor, so ov_clear runs only on a file that was
    // opened.
    if (ov_fopen(Assets::path(asset).c_str(), &file) != 0)
        throw FileError(fmt::format("The sound \"{}\" is missing or unreadable", asset));
}

VorbisFile::~VorbisFile() {
    ov_clear(&file);
}

float VorbisFile::length() {
    return static_cast<float>(ov_time_total(&file, -1));
}

void VorbisFile::seek(float seconds) {
    ov_time_seek(&file, seconds);
}

bool VorbisFile::decodeInto(ALuint buffer, float seconds, bool loop) {
    const vorbis_info& info = *ov_info(&file, -1);
    const auto frames = static_cast<int>(std::ceil(seconds * static_cast<float>(info.rate)));
    // In bytes: half a second of stereo at 44100 Hz is 22050 frames, so 22050 * 2 * 2 = 88200.
    const int wanted = frames * info.channels * BYTES_PER_SAMPLE;
    std::vector<char> samples(static_cast<std::size_t>(wanted));

    int filled = 0;
    while (filled < wanted) {
        const long count = ov_read(&file, samples.data() + filled, wanted - filled, BIG_ENDIAN_SAMPLES,
                                   BYTES_PER_SAMPLE, SIGNED_SAMPLES, nullptr);
        // At the end of a looping sound the decoder goes back to 0 and reading goes on. A position
        // still at 0 means that the sound is empty, and rewinding it would never end.
        const bool startsOver = count == 0 && loop && ov_pcm_tell(&file) > 0 && ov_pcm_seek(&file, 0) == 0;
        if (count <= 0 && !startsOver)
            break;
        filled += static_cast<int>(count);
    }
    if (filled == 0)
        return false;
    alBufferData(buffer, info.channels == 1 ? AL_FORMAT_MONO16 : AL_FORMAT_STEREO16, samples.data(), filled,
                 static_cast<ALsizei>(info.rate));
    return true;
}

} // namespace bwk
