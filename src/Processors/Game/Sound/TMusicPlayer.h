#pragma once

#include "Platform/Http.h"
#include "Platform/Session.h"

// The music in the background, and how loud the game is. The volume stays on this device, the mute switch with the
// player's own settings.
class TMusicPlayer : public Owner {
public:
    TMusicPlayer();

    void PlayBgSound(const QString& url); // over and over, in place of the one before as soon as it has come

    double Volume() const { return FVolume; } // 0 to 1
    void SetVolume(double volume);
    bool Mute() const;
    void SetMute(bool mute);

private:
    void BgSoundOnCome(const QString& url, const Http::Answer& answer);

    QString FPlaying;
    Http::Handle FTransfer = 0; // of what is to play next
    double FVolume = 1;
};
inline constexpr Single<TMusicPlayer> SMusicPlayer;
