#pragma once

#include "Logics/TimeCoolDown/TTimeCoolDown.h"
#include "Processors/Game/Lobby/Common/TLobbyView.h"

// Counts down to something in a scene, which calls it once a frame.
class TProcessorWindowCountdown : public TLobbyView {
public:
    // It goes by a cooldown of the player, which it adds: CONST_COMMON::TIME_COOLDOWN_*.
    void Construct(TUIComponent* owner, DisplayContainer* clip, qint32 cooldown);

    void StartCountdown(quint32 seconds, const QString& caption, std::function<void()> timeOver = {});
    void Stop(); // nobody hears of it
    quint32 GetLastTime() const { return getBoo() ? FCoolDown->TimingTime() : 0; }
    bool getBoo() const { return Visible(); } // it runs
    void Update();

private:
    Ref<TTimeCoolDown> FCoolDown;
    Ptr<TextField> FCaption, FTime;
    std::function<void()> FTimeOver;
};
