#pragma once

// Private to the engine.

#define OV_EXCLUDE_STATIC_CALLBACKS
#include <AL/al.h>
#include <vorbis/vorbisfile.h>

#include <string>

namespace bwk {

/// Decodes an Ogg Vorbis asset into OpenAL buffers.
class VorbisFile {
public:
    /// Throws a `FileError` that names the asset if it is missing or no Vorbis file.
    explicit VorbisFile(const std::string& asset);
    VorbisFile(const VorbisFile&) = delete;
    VorbisFile& operator=(const VorbisFile&) = delete;
    ~VorbisFile();

    float length();
    void seek(float seconds);

    /// Fills the buffer with the next stretch of sound. False once nothing is left.
    bool decodeInto(ALuint buffer, float seconds, bool loop);

private:
    OggVorbis_File file{};
};

} // namespace bwk
