#pragma once

#include "Components/Standard/TUIItemGrid.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"

class TBackpacks;
struct TInventoryKey;

// The player's storage beside his bag. A click takes an item from one to the other.
class TProcessorWarehouse : public TProcessorLobbyWindows {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);

protected:
    void PacketRegisterRoutines() override;
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;
    void AskServer() override;

private:
    void PerformPacket_SC_ListRet(TPacket& packet);
    void Move(const TInventoryKey& key, TBackpacks& from, TBackpacks& to);
    void UserUpdateInventories();

    Ref<TUIItemGrid> FBag, FStored;
    Ptr<TextField> FPlaces;
};
