#pragma once

#include "Processors/Game/Lobby/Common/TProcessorLobbyModule.h"

// Keeps the list of titles up to date, and says which one is worn and which little pet shows. It has no window.
class TProcessorTitle : public TProcessorLobbyModule {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);

protected:
    void PacketRegisterRoutines() override;

private:
    void PerformPacket_SC_LoadTitleList(TPacket& packet);
    void PerformPacket_SC_AddTitle(TPacket& packet);
    void PerformPacket_SC_EquipTitle(TPacket& packet);
    void PerformPacket_SC_DelTitle(TPacket& packet);
    void PerformPacket_SC_ActivityPetLoad(TPacket& packet);
    void PerformPacket_SC_ActivityPetRemove(TPacket& packet);
    void Worn(quint32 title);
};
