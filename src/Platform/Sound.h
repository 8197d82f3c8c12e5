#pragma once

#include "Platform/Owner.h"

#include <QByteArray>

#include <functional>
#include <memory>

struct Mix_Chunk;

// Sounds come as the bytes of a file: MP3, OGG, WAV. Where there is no sound device they play in silence, and end as
// they would.

// A sound effect, decoded once and played as often as wanted, also several times at once.
class Sound {
public:
    Sound() = default;                      // plays nothing
    explicit Sound(const QByteArray& file); // throws Failure for what can't be decoded
    void Play(double volume = 1) const { Play(volume, nullptr, {}); }
    // `onEnd` runs when it has played to its end, not when it was stopped.
    void Play(double volume, Owner* owner, std::function<void()> onEnd) const;
    static void StopAll(); // the music too

private:
    std::shared_ptr<Mix_Chunk> FChunk;
};

// The one track of background music.
namespace Music {
void Play(const QByteArray& file); // over and over, in place of the one before, which goes on when this one is broken
void Stop();
void SetVolume(double volume); // 0 to 1; stays for the tracks to come
void SetMuted(bool muted);
} // namespace Music
