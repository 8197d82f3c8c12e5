#pragma once

#include "Components/Standard/TUIPage.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"
#include "Processors/Game/Lobby/Daily/ShinobidoPractise/TFightingCapacityRank.h"

// Ways to grow stronger, each of which leads to its feature, and the ranking of all players by fighting capacity.
class TProcessorShinobidoPractise : public TProcessorLobbyWindows {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);

protected:
    void PacketRegisterRoutines() override;
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;
    void AskServer() override;

private:
    static constexpr int CAPACITY_Ways = 8, CAPACITY_Rows = 8;
    void ButtonOnWay(const Event& event);
    void ButtonOnRank();
    void ButtonOnCloseRank() { FRanking->SetVisible(false); }
    void UpdateRanking();
    void PerformPacket_SC_ALLFightRankRet(TPacket& packet);
    void PerformPacket_SC_SingleFightRankRet(TPacket& packet);

    QList<TFightingCapacityRank> FRanks;
    quint32 FOwnRank = 0; // 0: not known, or none
    TUIButton FWays[CAPACITY_Ways];
    Ptr<DisplayContainer> FRanking;
    Ref<TUIPage> FPage;
};
