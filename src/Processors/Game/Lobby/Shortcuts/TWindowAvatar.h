/*
 * Declares the avatar panel, which draws the character's state itself but leaves the reaction to
 * clicks to its owner through callbacks.
 */
#pragma once

#include "Components/Standard/TUIButton.h"
#include "Foundation/UI/TUIComponent.h"
#include "Platform/Display/BitmapNode.h"
#include "Platform/Display/TextField.h"

class TOverlayers;

// The player's own panel: who he is, what he owns, how strong he is.
class TWindowAvatar : public TUIComponent {
public:
    void Construct(TUIComponent* parent);
    // Builds the display; to be called after Construct. The update methods may be called earlier,
    // but write nothing until then.
    void Perform_UIDispatch(TOverlayers& overlayers);
    void Update(); // each frame: the portrait, once it is there

    void UserUpdateCharBaseInfo();
    void UpdateTextEffect(quint32 power);

    std::function<void()> OnHead, OnVIP, OnRecharge, OnMilitaryOrders, OnPromote;
    // Both sizes are 0 until the clip is built, so a layout made earlier has to be done again.
    double ShortcutWidth() const { return FClip ? FClip->Width() : 0; }
    double ShortcutHeight() const { return FClip ? FClip->Height() : 0; }

private:
    void ButtonOnHead() { Call(OnHead); }
    void ButtonOnVIP() { Call(OnVIP); }
    void ButtonOnRecharge() { Call(OnRecharge); }
    void ButtonOnMilitaryOrders() { Call(OnMilitaryOrders); }
    void ButtonOnPromote() { Call(OnPromote); }
    // A callback may be left unset; calling an empty std::function would throw.
    static void Call(const std::function<void()>& callback) {
        if (callback) callback();
    }

    Ref<DisplayContainer> FClip;
    Ref<BitmapNode> FPortrait;
    Ptr<TextField> FNickname, FLevel, FSilverCoin, FGold, FGiftCertificate, FMilitaryOrders, FFightingPower;
    TUIButton FVIP;
};
