#pragma once

#include <string>

namespace bwk {

/// Sound and music, as the rules see them.
class ISound {
public:
    virtual ~ISound() = default;

    virtual void click() = 0;
    virtual void playSoundOnce(const std::string& name, double volume) = 0;
    virtual void playBackgroundMusic() = 0;
    virtual void playJingle() = 0;
    virtual bool getMusicAllowed() = 0;
    virtual void allowMusic(bool allowed) = 0;
};

} // namespace bwk
