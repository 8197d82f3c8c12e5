#pragma once

#include "Components/Standard/TUIButton.h"
#include "Logics/TimeCoolDown/TTimeCoolDown.h"
#include "Processors/Game/Lobby/Common/TLobbyView.h"

// Whoever has fallen in a scene waits until he may fight again, or pays. The scene calls it once a frame.
class TProcessorWindowResurrection : public TLobbyView {
public:
    void Construct(TUIComponent* owner, DisplayContainer* clip, qint32 cooldown); // as TProcessorWindowCountdown

    void StartCountdown(quint32 seconds, quint32 cost, bool dead = true); // alive he only rests
    void Stop();
    void ResurrectionOk() { Finish(); } // the server has taken the gold
    void ResurrectionClick();
    bool getBoo() const { return Visible(); } // he waits
    bool Dead() const { return FDead; }
    void Update();

    bool FIsAutoGoldResurgence = false; // pays by itself
    std::function<void(bool dead)> ShowBack;
    std::function<void()> OnResurrection, OnTimeOver, Goldlack; // he pays; he may fight again; he can't pay

private:
    void SetDead(bool dead);
    void Finish();

    Ref<TTimeCoolDown> FCoolDown;
    Ptr<TextField> FCaption, FTime, FCost;
    quint32 FPrice = 0;
    bool FDead = false;
};
