/*
 * Plays sound effects and one looping piece of music through SDL_mixer, with a single Mixer, made
 * on first use, behind the public functions. An effect is decoded into a shared chunk, put on a
 * free channel and listed in FPlaying until its end is noticed. The mixer's thread only queues a
 * call; the frame thread then sorts out which entries have ended and tells their listeners. Music
 * is decoded while it plays, so FTrack holds its bytes and reader as long as the piece.
 */
#include "Platform/Sound.h"

#include "Platform/Errors.h"
#include "Platform/Numbers.h"

#include <QObject>

#include <SDL.h>
#include <SDL_mixer.h>

#include <optional>

namespace {
Failure MixerFailure(const QString& what) { return Failure(what + u": "_s + QString::fromUtf8(Mix_GetError())); }

// A volume of 0.5 gives 64 of the mixer's 128; what lies outside 0 to 1 is clamped first.
int ToMixer(double volume) { return Numbers::ToInt(std::clamp(volume, 0.0, 1.0) * MIX_MAX_VOLUME); }

// A file in memory as the mixer reads it. Closed here, since the mixer forgets to when it doesn't know the format.
using File = std::unique_ptr<SDL_RWops, decltype([](SDL_RWops* file) { SDL_RWclose(file); })>;
File Open(const QByteArray& bytes) { return File(SDL_RWFromConstMem(bytes.constData(), int(bytes.size()))); }

// The mixer plays on a thread of its own, which only tells this one that something has ended.
class Mixer {
public:
    static Mixer& Running() {
        static Mixer mixer;
        return mixer;
    }

    std::shared_ptr<Mix_Chunk> Decode(const QByteArray& file) {
        // The 0 tells the mixer not to close the reader; the temporary File does so at the end of
        // this statement, when decoding is over.
        Mix_Chunk* chunk = Mix_LoadWAV_RW(Open(file).get(), 0);
        if (!chunk) throw MixerFailure(u"Not a sound"_s);
        return {chunk, Mix_FreeChunk};
    }

    void Play(std::shared_ptr<Mix_Chunk> chunk, double volume, Owner* owner, std::function<void()> onEnd) {
        int channel = Mix_GroupAvailable(-1);
        // With no channel free their number is doubled, and the old number is the first new
        // channel: with 32 in use, the sound goes to channel 32 of 64.
        if (channel < 0) {
            channel = Mix_AllocateChannels(-1);
            Mix_AllocateChannels(channel * 2);
        }
        // What played there before has ended, and its end is still to be told.
        for (Playing& playing : FPlaying)
            if (playing.Channel == channel) playing.Channel = -1;
        Mix_Volume(channel, ToMixer(volume));
        if (Mix_PlayChannel(channel, chunk.get(), 0) < 0) throw MixerFailure(u"A sound doesn't play"_s);
        FPlaying.push_back({channel, std::move(chunk), owner, std::move(onEnd)});
    }

    void PlayMusic(const QByteArray& bytes) {
        // The reader doesn't copy the bytes; the track's own share of them keeps them in place.
        Track track{bytes, Open(bytes)};
        track.Music.reset(Mix_LoadMUS_RW(track.Reader.get(), 0));
        if (!track.Music) throw MixerFailure(u"Not a piece of music"_s);
        StopMusic();
        FTrack.emplace(std::move(track));
        SetMusicVolume(FVolume);
        if (Mix_PlayMusic(FTrack->Music.get(), -1) < 0) throw MixerFailure(u"The music doesn't play"_s);
    }
    void StopMusic() {
        Mix_HaltMusic();
        FTrack.reset();
    }
    void SetMusicVolume(double volume) {
        FVolume = volume;
        Mix_VolumeMusic(FMuted ? 0 : ToMixer(volume));
    }
    void SetMusicMuted(bool muted) {
        FMuted = muted;
        SetMusicVolume(FVolume);
    }

    void StopAll() {
        // The list is emptied first, so the ends that halting raises find nobody to tell, while
        // `stopped` keeps the chunks until no channel plays them.
        const auto stopped = std::exchange(FPlaying, {});
        Mix_HaltChannel(-1);
        StopMusic();
    }

private:
    struct Playing {
        int Channel; // -1: ended
        std::shared_ptr<Mix_Chunk> Chunk;
        Weak<Owner> Listener;
        std::function<void()> OnEnd;
        bool Ended() const { return Channel < 0 || !Mix_Playing(Channel); }
    };
    // The order of the members matters: they end in reverse, the music before its reader and the
    // reader before the bytes.
    struct Track { // decoded while it plays
        QByteArray Bytes;
        File Reader;
        std::unique_ptr<Mix_Music, decltype([](Mix_Music* music) { Mix_FreeMusic(music); })> Music;
    };

    Mixer() {
        SDL_SetHint(SDL_HINT_NO_SIGNAL_HANDLERS, "1"); // else Ctrl+C no longer ends the client
        if (!OpenDevice()) {
            // The audio system has to go down before another driver can be chosen; the override
            // also beats a driver set in the environment.
            SDL_QuitSubSystem(SDL_INIT_AUDIO);
            SDL_SetHintWithPriority(SDL_HINT_AUDIODRIVER, "dummy", SDL_HINT_OVERRIDE);
            if (!OpenDevice()) throw MixerFailure(u"No sound"_s);
        }
        Mix_AllocateChannels(32);
        // Runs on the mixer's thread, where calling back into the mixer is not allowed, so the
        // work is queued to the thread of FThread.
        Mix_ChannelFinished([](int) {
            QMetaObject::invokeMethod(
                &Running().FThread, [] { Running().TellEnds(); }, Qt::QueuedConnection);
        });
    }
    ~Mixer() {
        StopAll();
        Mix_CloseAudio();
        Mix_Quit();
        SDL_Quit();
    }
    static bool OpenDevice() { return Mix_OpenAudio(44100, MIX_DEFAULT_FORMAT, 2, 1024) == 0; }

    void TellEnds() {
        const auto ended = std::stable_partition(FPlaying.begin(), FPlaying.end(),
                                                 [](const Playing& playing) { return !playing.Ended(); });
        // Taken out of the list before anyone is told, since a callback may play or stop sounds
        // and so change FPlaying.
        const std::vector<Playing> told(ended, FPlaying.end());
        FPlaying.erase(ended, FPlaying.end());
        for (const Playing& playing : told)
            if (playing.Listener && playing.OnEnd) Guarded("End of a sound", playing.OnEnd);
    }

    QObject FThread; // lives on the frame thread
    std::vector<Playing> FPlaying;
    std::optional<Track> FTrack;
    double FVolume = 1;
    bool FMuted = false;
};
} // namespace

Sound::Sound(const QByteArray& file) : FChunk(Mixer::Running().Decode(file)) {}

void Sound::Play(double volume, Owner* owner, std::function<void()> onEnd) const {
    if (FChunk) Mixer::Running().Play(FChunk, volume, owner, std::move(onEnd));
}

void Sound::StopAll() { Mixer::Running().StopAll(); }

namespace Music {
void Play(const QByteArray& file) { Mixer::Running().PlayMusic(file); }
void Stop() { Mixer::Running().StopMusic(); }
void SetVolume(double volume) { Mixer::Running().SetMusicVolume(volume); }
void SetMuted(bool muted) { Mixer::Running().SetMusicMuted(muted); }
} // namespace Music
