#pragma once

#include "Processors/Game/Lobby/Common/TProcessorLobbyModule.h"

// The group activities that the player joins by himself or not. It shows nothing: the daily schedule does.
class TProcessorAutoHangUp : public TProcessorLobbyModule {
public:
    static constexpr qint32 INDEX_PetBattle = 0, INDEX_TraitorAttack = 1, COUNT_Activities = 2;

    void Construct(TUIComponent* parent, TLobbyParameters* parameters);

    void StatusReq();

protected:
    void PacketRegisterRoutines() override;

private:
    void PacketPerform_SC_StatusRet(TPacket& packet);
    void PacketPerform_SC_OperateRet(TPacket& packet);
    void PacketPerform_SC_StatusUpdate(TPacket& packet);
    void Set(quint8 activity, bool joined);

    QList<bool> FStatus;
};
