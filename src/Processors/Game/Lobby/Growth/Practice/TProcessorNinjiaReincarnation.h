#pragma once

#include "Logics/Characters/THero.h"
#include "Processors/Game/Lobby/Common/TLobbyView.h"
#include "Processors/Game/Windows/TUIAsk.h"
#include "Processors/Game/Windows/TUIPurchase.h"

class TOverlayers;

// Has a hero reborn, and looks for the talent that he gets by it. A talent that was found waits until the player takes
// it in place of the present one, or ignores it.
class TProcessorNinjiaReincarnation : public TLobbyView {
public:
    void Construct(TUIComponent* owner, DisplayContainer* clip, TOverlayers& tooltips, TUIPurchase& purchase);

    std::function<void(const QString&)> OnEffectText;

    void SetHero(THero* hero); // or none
    void Update();
    void Close(); // its questions

private:
    QString Obstacle() const; // to his reincarnation; empty if there is none
    void UpdateTalents();
    void Request(quint32 packet, quint32 answer);

    void ButtonReincarnationOnClick();
    void ButtonWashOnClick();
    void Wash();
    void ButtonReplaceOnClick();
    void ButtonIgnoreOnClick();
    void TalentOnOver();

    TOverlayers* FTooltips = nullptr;
    TUIPurchase* FPurchase = nullptr;
    Held<THero> FHero;
    TUIButton FWash, FReplace, FIgnore;
    TUIAsk FAsk;
};
