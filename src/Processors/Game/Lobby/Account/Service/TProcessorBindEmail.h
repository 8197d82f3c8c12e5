#pragma once

#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"

// Ties an e-mail address to the account. Its icon among the events is open as long as the player has none.
class TProcessorBindEmail : public TProcessorLobbyWindows {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);

protected:
    void PacketRegisterRoutines() override;
    void SkinDispatch(const Skin& skin) override;

private:
    void ProcessorOnOkUp();
    void PerformPacket_SC_Mail_Ret(TPacket& packet);

    Ptr<TextField> FAddress;
    Ref<TUIShowItem> FRewards;
};
