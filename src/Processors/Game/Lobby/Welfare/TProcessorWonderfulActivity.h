#pragma once

#include "Processors/Game/Lobby/Welfare/TProcessorActivityPages.h"

// The activities of the server that go by how far the player has come.
class TProcessorWonderfulActivity : public TProcessorActivityPages {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);

    std::function<void(TPacket&)> NotifyFNotifyPayRank; // the ranking of top-ups is shown elsewhere

protected:
    void PacketRegisterRoutines() override;
    void SkinDispatch(const Skin& skin) override;
    void UpdatePage() override;

private:
    void ButtonOnGoto();
    void PerformPacket_PowerRankRet(TPacket& packet);
    void PerformPacket_RechageRankRet(TPacket& packet);

    TUIButton FGoto;
};
