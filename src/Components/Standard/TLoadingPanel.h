#pragma once

#include "Components/Standard/TUIGaugeHorizontal.h"
#include "Utilities/Skin.h"

// What the loading screens share: a panel that tells how far the downloads are for which the player waits.
//
//     FPanel.SetSkin({clip, this});
//     FPanel.Play(true);                                          // it shows
//     if (FPanel.Count(STRING_LOADING::STRING_ModuleLoad)) …      // once a frame: the last one has just come
class TLoadingPanel : public Owner {
public:
    TLoadingPanel();

    void SetSkin(const Skin& skin);
    void Release(); // lets go of the skin
    void Play(bool play);
    void ShowTip();
    void Reset(); // the bar begins anew

    // Counts what is left, also without a skin. True when there was something before, and nothing is left.
    bool Count(const Text& line);
    qint32 Left() const { return FCurrent; } // at the last count

private:
    void ProgressOnChange();
    void ProgressOnComplete();

    qint32 FMax = 0, FCurrent = 0; // downloads: the most that were pending in this wave, and those left
    bool FPlays = false;
    TUIGaugeHorizontal FGauge;
    Ptr<TimelineClip> FMC_Effect, FMC_Fading;
    Ptr<TextField> FTF_ProgressSmall, FTF_LoadingTips;
};
