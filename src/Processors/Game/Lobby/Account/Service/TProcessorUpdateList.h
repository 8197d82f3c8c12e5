#pragma once

#include "Components/Standard/TScrollBar.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"

// What is new in the game. It opens by itself a while after the server has sent it, once the player has time for it.
class TProcessorUpdateList : public TProcessorLobbyWindows {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);

protected:
    void PacketRegisterRoutines() override;
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;

private:
    void PerformPacket_SC_LoadInfoRet(TPacket& packet);
    void OpenByItself();
    bool IsPlayerFree() const; // he stands and doesn't write, nobody speaks to him, and no window is open

    QStringList FDescList; // a title and a text
    Ptr<TextField> FTitle;
    Ref<TScrollBar> FList;
};
