#pragma once

#include "Components/Standard/TEffectBaseGlow.h"
#include "Components/Standard/TUIButton.h"
#include "Components/Standard/TUIExperienceBar.h"
#include "Foundation/UI/TUIComponent.h"
#include "Platform/Display/BitmapNode.h"
#include "Platform/Display/TextField.h"
#include "Platform/Display/TimelineClip.h"

class TOverlayers;

// The player's own panel: who he is, what he owns, how strong he is.
class TWindowAvatar : public TUIComponent {
public:
    void Construct(TUIComponent* parent);
    void Perform_UIDispatch(TOverlayers& overlayers);
    void Update();                                      // each frame: the portrait, once it is there
    void ShowEffectNotification(quint32 type, bool on); // TYPE_Avatar_*

    void UserUpdateCharBaseInfo();
    void UserUpdateConsumeVip();
    void UpdateTextEffect();
    void SetIntoAutoBattle(bool on, quint32 end); // a sweep that runs, and the server's second at which it ends

    std::function<void()> OnHead, OnVIP, OnConsumeVip, OnRecharge, OnMilitaryOrders, OnPromote, OnEnterAutoBattle;
    double ShortcutWidth() const { return FClip ? FClip->Width() : 0; }
    double ShortcutHeight() const { return FClip ? FClip->Height() : 0; }

private:
    void ButtonOnHead() { Call(OnHead); }
    void ButtonOnVIP() { Call(OnVIP); }
    void ButtonOnConsumeVip() { Call(OnConsumeVip); }
    void ButtonOnRecharge() { Call(OnRecharge); }
    void ButtonOnMilitaryOrders() { Call(OnMilitaryOrders); }
    void ButtonOnPromote() { Call(OnPromote); }
    void ButtonOnAutoBattle() { Call(OnEnterAutoBattle); }
    void UpdateAutoBattle();
    void UpdateMilitaryOrders();
    void UpdateExperience();
    static void Call(const std::function<void()>& callback) {
        if (callback) callback();
    }

    Ref<DisplayContainer> FClip;
    Ref<BitmapNode> FPortrait;
    // Each glows while something waits there. The looks may come later than the first of it.
    enum TGlow { GLOW_Head, GLOW_VIP, GLOW_ConsumeVip, GLOW_Count };
    struct {
        Ptr<DisplayNode> Button;
        bool On = false;
        TEffectBaseGlow Glow;
    } FGlows[GLOW_Count];
    void Mark(TGlow glow, bool on);

    Ptr<TimelineClip> FCountry;
    Ptr<TextField> FNickname, FLevel, FSilverCoin, FGold, FGiftCertificate, FMilitaryOrders, FFightingPower, FExp;
    Ptr<TextField> FMilitaryOrdersBuff;
    TUIExperienceBar FExpBar, FMilitaryOrdersBar;
    TUIButton FVIP, FConsumeVIP;
    Ptr<TimelineClip> FAutoBattle;
    Ptr<TextField> FAutoBattleTime;
    std::optional<quint32> FAutoBattleEnd;
};
