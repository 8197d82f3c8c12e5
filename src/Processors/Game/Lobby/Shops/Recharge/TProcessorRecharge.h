#pragma once

#include "Processors/Game/Lobby/Events/Activities/TProcessorActivityPages.h"

// What buying gold, and spending it, brings: the gifts of the activities that go by it, and who has bought the most.
class TProcessorRecharge : public TProcessorActivityPages {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void SendRankData(TPacket& packet) { PacketProcess(&packet); } // it comes by another window

protected:
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;
    void UpdatePage() override;
    void Changed(TActivityAtoms& group) override;
    void OnReceiveAwards(quint32 atom) override;

private:
    void RechargeOnClick();
    void BuyActionTimesOnClick();
    void GotoRamenOnClick();

    TUIButton FRecharge, FBuyActionTimes, FGotoRamen;
};
