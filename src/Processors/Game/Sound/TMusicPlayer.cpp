/*
 * Downloads background music and plays it when it has come, and keeps the volume and mute state of
 * the music in step with the settings.
 */
#include "Processors/Game/Sound/TMusicPlayer.h"

#include "Logics/AntiAddiction/TAntiAddiction.h"
#include "Logics/TLogicsCore.h"
#include "Platform/Sound.h"

namespace {
constexpr Text KEY_Volume = u"Volume";
Store& Kept() { return Store::Named(u"Sound"_s); }
} // namespace

TMusicPlayer::TMusicPlayer() {
    if (const Value& volume = Kept()[KEY_Volume.View()]; volume.IsNumber())
        FVolume = std::clamp(volume.ToReal(), 0.0, 1.0);
    Music::SetVolume(FVolume);
}

void TMusicPlayer::SetVolume(double volume) {
    // Clamped here, so callers may add or subtract a step freely: 0.9 + 0.2 becomes 1.
    FVolume = std::clamp(volume, 0.0, 1.0);
    Music::SetVolume(FVolume);
    Kept().Set(KEY_Volume, FVolume);
    Kept().Flush();
}

// Before the player's settings are there, everything can be heard.
bool TMusicPlayer::Mute() const {
    const TAntiAddiction& settings = *SLogicsCore->AntiAddiction();
    return settings.Data() && settings.SoundMute();
}

void TMusicPlayer::SetMute(bool mute) {
    SLogicsCore->AntiAddiction()->SetSoundMute(mute);
    Music::SetMuted(Mute());
}

void TMusicPlayer::PlayBgSound(const QString& url) {
    // Cancelled even if the url is already playing: when B is on its way and A is asked for again,
    // A must simply go on.
    Http::Cancel(FTransfer);
    if (url == FPlaying) return;
    FTransfer =
        Http::Send(this, {.Url = url, .OnDone = [this, url](const auto& answer) { BgSoundOnCome(url, answer); }});
}

void TMusicPlayer::BgSoundOnCome(const QString& url, const Http::Answer& answer) {
    if (!answer.Ok()) return;
    Music::SetMuted(Mute());
    Music::Play(answer.Body);
    // Set only on success, so a failed url can be asked for again.
    FPlaying = url;
}
