#pragma once

#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"

// Leads to the game's community, and redeems the code that is given out there.
class TProcessorDiscord : public TProcessorLobbyWindows {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);

protected:
    void PacketRegisterRoutines() override;
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;

private:
    void OnTextInput();
    void ButtonOnGetReward();
    void OnGotoDiscord();
    void PerformPacket_SC_CDKAwardRet(TPacket& packet);

    Ptr<TextField> FCode;
    TUIButton FReward;
};
