/*
 * Draws the flames of the practice from a TMorvath and keeps no state of its own, so each UpdateUI
 * sets everything anew. The number of lit flames comes from the practice.
 */
#include "Processors/Game/Lobby/Events/Morvath/TProcessorWindowFelgrim.h"

#include "Logics/Exercise/FrogWallet/TMorvath.h"
#include "Resources/Strings/STRING_FROGWALLET.h"

using namespace STRING_FROGWALLET;

void TProcessorWindowFelgrim::UpdateUI(const TMorvath& practice) {
    In().Text(u"TF_Desc"_s)->SetMarkedUpText(practice.ActivityDesc);
    Show(u"TF_Next"_s, practice.GetNextSoulDesc());
    Show(u"TF_Scale"_s, FORMAT_Scale.Arg(practice.ExchangeScale));
    ShowGauge(u"MC_Souls"_s, practice.CurSoul, practice.RealSoulConfig.last());
    const qint32 lit = practice.GetCurSoulIndex();
    for (qint32 i = 0; i < TMorvath::SOUL_COUNT; ++i) {
        const Skin flame = In().In(u"MC_Flame_"_s, i);
        TimelineClip* const fire = flame.Clip(u"MC_Fire"_s);
        // With two lit, flames 0 and 1 burn and the rest are hidden.
        fire->SetVisible(i < lit);
        // Frames count from 1, so colour 0 gives the first frame and too high a colour the last.
        fire->GoToAndStop(std::clamp(practice.FireColor, 1, fire->TotalFrames()));
        flame.Text(u"TF_Souls"_s)->SetText(FORMAT_Souls.Arg(practice.DisplaySoulConfig[i]));
        flame.Text(u"TF_Certificates"_s)->SetText(FORMAT_Certificates.Arg(practice.CertificateConfig[i]));
    }
}
