#pragma once

#include "Components/Standard/TUIHero.h"
#include "Processors/Game/Lobby/Common/Widgets/TProcessorSubWindow.h"
#include "Processors/Game/Lobby/Ladders/SummonBattle/SummonBattlePackets.h"

// One field: who holds it, since when, and what it would bring the player.
class TWindowSummonBattle : public TProcessorSubWindow {
public:
    static constexpr quint32 RESOURCESID_SummonBattle = 0xF2000004;

    std::function<void(qint32 page, qint32 field, qint32 holder)> OnClickFun; // the player wants it
    std::function<void()> OnOpenInforWindon;                                  // he wants to give his own up
    std::function<qint32(qint32 agent)> OncalcAgentNumFunc;                   // allies of an agent on this page

    TSummonBattleGain Gain;

    void Construct(TUIComponent* owner, TLobbyParameters* parameters);
    void SetDate(const TSummonBattleData& data, qint32 page, qint32 field); // and opens it
    void UpdateTime();                                                      // on each frame

protected:
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;

private:
    void ButtonOnOccupy();

    TSummonBattleData FData;
    qint32 FPage = 1, FField = 1;
    Ref<TUIHero> FHolder;
    Ptr<TextField> FName, FServer, FLevel, FPower, FTime, FGain, FAllies;
    TUIButton FOccupy;
};
