#pragma once

#include "Processors/Game/Lobby/Common/TProcessorLobbyModule.h"

class TActivityAtoms;

// Keeps the configured activities in step with the server. It shows nothing: the windows hear of changes by signals.
class TProcessorActivityData : public TProcessorLobbyModule {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void LogicsPerform() override;
    void ProcessorOnActiveInfoReq(); // as the player comes in

protected:
    void PacketRegisterRoutines() override;

private:
    static quint32 Destination(quint32 activity); // of the signal; 0: none
    void ActivieStatusReq(const QList<quint32>& atoms);
    void ActivieStatusReq(const TActivityAtoms& group);
    void Notify();
    void PacketPerform_SC_LoadActiviesInfoRet(TPacket& packet);
    void PacketPerform_SC_ActivieStatusRet(TPacket& packet);
    void PacketPerform_SC_ReceiveAwardsRet(TPacket& packet);
    void PacketPerform_SC_ActivityNotify(TPacket& packet);

    bool FIsInit = false;
};
