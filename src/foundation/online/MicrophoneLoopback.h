#pragma once

#include "engine/core/Log.h"

namespace bwk {

/// Would play the microphone into a screen recording. This platform has no recorder, so it only says so.
class MicrophoneLoopback {
public:
    MicrophoneLoopback() { Log::warning("MicrophoneLoopback not supported on this platform."); }

    void StartMicrophone() {}
    void StopMicrophone() {}
};

} // namespace bwk
