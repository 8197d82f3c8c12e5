/*
 * Plays a short tone as effect and as music and measures what the mixer puts out, without a device
 * that opens. The tone also serves as the clock: the tests wait for its end callbacks rather than
 * for a fixed time. Listen resets the peak, so it is called anew for each thing measured.
 */
#include "Platform/Sound.h"

#include "Game.h"

#include <SDL_mixer.h>

#include <atomic>

namespace {
// A tone of 0.18 seconds as MP3.
const QByteArray Tone = QByteArray::fromBase64(
    "//MYxAAFQFLYYUMAAAHc7u7u7miIlDgYGBgCAgCHD5d+GExB//MYxAAFwGrkAZIwAUkvLxjXRGNBtoLQDYkhwKmLRkTvEbwK//MYxAAF"
    "oGrQAZRgAP5y8xCECBgRA7QdhCIACIkyRSF9ZUIw//MYxAAFKF7sAZAoAPRMuozLxfBSGqIIDpEFQrD7FgU8YmII//MYxAAFuAcTAcAA"
    "AwBnh3iZn/8FbBXYmgooKCsgp4KbFN8a");

struct SoundTest : Game {
    static void SetUpTestSuite() { // a device that can't be opened
        // Has to be set before the mixer opens its device. Nothing can be created below /dev/null,
        // as it is no directory.
        qputenv("SDL_AUDIODRIVER", "disk");
        qputenv("SDL_DISKAUDIOFILE", "/dev/null/none");
    }
    // The loudest sample that leaves the mixer from now on.
    void Listen() {
        Loudest = 0;
        // The callback may run on the audio thread, hence the atomic. It holds a pointer into the
        // fixture, so the destructor unhooks it first.
        Mix_SetPostMix(
            [](void* loudest, Uint8* bytes, int length) {
                for (int i = 0; i + 1 < length; i += 2) {
                    const int sample = std::abs(*reinterpret_cast<const Sint16*>(bytes + i));
                    if (auto& most = *static_cast<std::atomic<int>*>(loudest); sample > most) most = sample;
                }
            },
            &Loudest);
    }
    ~SoundTest() override {
        Mix_SetPostMix(nullptr, nullptr);
        Sound::StopAll();
        Music::SetMuted(false);
        Music::SetVolume(1);
    }
    std::atomic<int> Loudest = 0;
};

TEST_F(SoundTest, EffectsPlayTogetherToTheirEndsWithoutADevice) {
    int ends = 0;
    {
        const Sound tone(Tone);
        Listen();
        // Only the first is audible, so the peak is that of one tone. The Sound object is gone
        // before the ends are awaited, so playing must not depend on it.
        for (int i = 0; i < 40; ++i) tone.Play(i == 0 ? 0.5 : 0, this, [&] { ++ends; });
        Owner gone;
        tone.Play(0, &gone, [&] { ends += 1000; });
    }
    EXPECT_TRUE(WaitUntil([&] { return ends == 40; })) << ends;
    EXPECT_GT(Loudest, 5000);
    EXPECT_LT(Loudest, 15000);

    Sound(Tone).Play(1, this, [&] { ++ends; });
    Sound::StopAll();
    Sound(Tone).Play(1, this, [&] { ends += 100; });
    EXPECT_TRUE(WaitUntil([&] { return ends >= 100; }));
    // 40 + 100: the tone that StopAll cut off doesn't report an end.
    EXPECT_EQ(ends, 140);
}

TEST_F(SoundTest, MusicLoopsAtItsVolumeAndCanBeMuted) {
    Music::Play(Tone);
    // The refused call leaves the first track playing, as the peak below shows.
    EXPECT_THROW(Music::Play("no music"), Failure);
    int ends = 0;
    for (int i = 1; i <= 3; ++i) { // three times as long as the track
        Sound(Tone).Play(0, this, [&] { ++ends; });
        ASSERT_TRUE(WaitUntil([&] { return ends == i; }));
    }
    Listen();
    EXPECT_TRUE(WaitUntil([&] { return Loudest > 15000; }));

    const auto loudestOfATone = [&] {
        Sound(Tone).Play(0, this, [&] { ends = 0; });
        Listen();
        EXPECT_TRUE(WaitUntil([&] { return ends == 0; }));
        // Without this the next wait would be over at once.
        ends = 1;
        return Loudest.load();
    };
    Music::SetMuted(true);
    Music::SetVolume(0.25);
    // The first result is dropped, as sound from before the change may still be in it.
    loudestOfATone();
    EXPECT_EQ(loudestOfATone(), 0);
    Music::SetMuted(false);
    EXPECT_GT(loudestOfATone(), 1000);
    EXPECT_LT(loudestOfATone(), 8000);
    Music::Stop();
    loudestOfATone();
    EXPECT_EQ(loudestOfATone(), 0);
}

TEST_F(SoundTest, WhatIsNoSoundIsRefused) {
    for (const QByteArray& file : {QByteArray("<html>"), QByteArray(), Tone.left(3)})
        EXPECT_THROW(Sound{file}, Failure);
    // An empty Sound can be played without an error.
    Sound().Play();
}
} // namespace
