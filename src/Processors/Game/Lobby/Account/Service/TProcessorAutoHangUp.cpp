/*
 * Keeps which group activities the player joins automatically, and tells the listeners of
 * SLobbyNews->AutoJoin the whole list after a change. StatusReq asks for the state, and the answer
 * rebuilds the list; the two other packets change a single entry. Until the first answer the list
 * is empty, and single changes are dropped.
 */
#include "Processors/Game/Lobby/Account/Service/TProcessorAutoHangUp.h"

#include "Foundation/Network/TNetworkCore.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"

#include <bit>

using namespace CONST_NETWORK;

void TProcessorAutoHangUp::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyModule::Construct(parent, parameters);
    SetVisible(false);
}

void TProcessorAutoHangUp::PacketRegisterRoutines() {
    TProcessorLobbyModule::PacketRegisterRoutines();
    FPacketRoutines.Register<&TProcessorAutoHangUp::PacketPerform_SC_StatusRet>(PACKETID_SC_Automate_StatusRet, this);
    FPacketRoutines.Register<&TProcessorAutoHangUp::PacketPerform_SC_OperateRet>(PACKETID_SC_Automate_OperateRet, this);
    FPacketRoutines.Register<&TProcessorAutoHangUp::PacketPerform_SC_StatusUpdate>(PACKETID_SC_Automate_StatusUpdate,
                                                                                   this);
}

void TProcessorAutoHangUp::StatusReq() { SNetworkCore->PacketSend(PACKETID_CS_Automate_StatusReq); }

void TProcessorAutoHangUp::PacketPerform_SC_StatusRet(TPacket& packet) {
    const auto mask = packet.Data().Read<quint32>();
    // The list grows with the highest set bit but never falls below COUNT_Activities, so both
    // INDEX constants are valid even for mask 0. Mask 5 is binary 101: width 3, giving true,
    // false, true.
    FStatus.resize(std::max(COUNT_Activities, qint32(std::bit_width(mask))));
    for (qint32 i = 0; i < FStatus.size(); ++i) FStatus[i] = mask >> i & 1;
    SLobbyNews->AutoJoin.Tell(FStatus);
}

void TProcessorAutoHangUp::PacketPerform_SC_OperateRet(TPacket& packet) {
    if (Succeeded(packet)) Set(packet.Data().Read<quint8>(), true);
}
void TProcessorAutoHangUp::PacketPerform_SC_StatusUpdate(TPacket& packet) { Set(packet.Data().Read<quint8>(), false); }

// The server counts activities from 1: activity 2 is entry 1. 0 and numbers beyond the list are
// ignored, which also covers packets that come before the first status.
void TProcessorAutoHangUp::Set(quint8 activity, bool joined) {
    if (activity == 0 || activity > FStatus.size()) return;
    FStatus[activity - 1] = joined;
    SLobbyNews->AutoJoin.Tell(FStatus);
}
