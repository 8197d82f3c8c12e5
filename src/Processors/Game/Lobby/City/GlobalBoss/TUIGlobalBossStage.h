#pragma once

#include "Logics/GlobalBoss/TGlobalboss.h"
#include "Utilities/Skin.h"

// A place on the map of a chapter, and the stage that lies there.
class TUIGlobalBossStage : public Owner {
public:
    static constexpr qint32 DOUBLE_CLICK_INTERVAL = 300; // ms

    std::function<void(TGlobalboss*)> onStageSelectFunc;
    std::function<void()> onStartFight; // it was clicked twice

    void DispatchRes(const Skin& panel, qint32 place); // from 1
    void SetStage(TGlobalboss* stage);                 // none: the place doesn't show
    TGlobalboss* Stage() const { return FStage.Get(); }
    void AddGlowFilter(bool on); // it is chosen

private:
    void ClipOnClick();

    Ref<TGlobalboss> FStage;
    Ptr<TimelineClip> FClip, FIcon, FStars[3];
    Ptr<TextField> FName;
    qint32 FClickTick = 0; // of the first click of two; 0: there was none
};
