#pragma once

#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"

// The address of the game's community on a partner's network. The server may ask for it to be shown.
class TProcessorMarloSiMiDa : public TProcessorLobbyWindows {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    bool ShortcutOpens(Object* context) override; // elsewhere than in the main city it waits until the player is there

protected:
    void PacketRegisterRoutines() override;
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;

private:
    void EnterTown();
    void CopyClick();
    void TiaoZhaunFireBtn();
    void PerformPacket_S2C_MARLO_1(TPacket& packet);
    void OpenMarlo();

    bool FAsked = false, FWaits = false; // the server; to be opened in the main city
    Ptr<TextField> FAddress;
};
