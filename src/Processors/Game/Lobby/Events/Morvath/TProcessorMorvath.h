#pragma once

#include "Components/Standard/TUITab.h"
#include "Processors/Game/Lobby/Common/TProcessorEventWindow.h"
#include "Processors/Game/Lobby/Events/Morvath/TProcessorWindowFelgrim.h"
#include "Processors/Game/Lobby/Events/Morvath/TProcessorWindowMorvath.h"

// The practice of the Morvath as an event of its own, with a tab for the flames and one for the tails.
class TProcessorMorvath : public TProcessorEventWindow {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void LogicsPerform() override;

protected:
    void PacketRegisterRoutines() override;
    void SkinDispatch(const Skin& skin) override;
    void AskServer() override;
    qint64 NextLoad() const override { return 0; }

private:
    static TMorvath& Practice();
    void UpdateUI();
    void TabOnSwitch(qint32 index);
    void PerformPacket_CS_GetRewardReq(qint32 reward);
    void CheckAwardStatus();
    void PerformPacket_SC_LoadInfoRet(TPacket& packet);
    void PerformPacket_SC_ChangeStatusRet(TPacket&) { ProcessorCheckEffect(true); }
    void PerformPacket_SC_OpenActivityRet(TPacket& packet);

    Ref<TUITab> FTab;
    Ref<TProcessorWindowFelgrim> FFelgrim;
    Ref<TProcessorWindowMorvath> FMorvath;
    Ptr<TextField> FTime;
};
