/*
 * Shows the player's points and a button to the road that stays off until the server allows it.
 * AskServer sends a request without content, S_c takes the answer, and ButtonOnGo swaps this
 * window for TProcessorMasterRoad.
 */
#include "Processors/Game/Lobby/Trials/MasterRoad/TProcessorMasterRoadOld.h"

#include "Foundation/Network/TNetworkCore.h"
#include "Logics/MasterRoad/TMasterRoad.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Trials/MasterRoad/TProcessorMasterRoad.h"

using namespace CONST_NETWORK;

void TProcessorMasterRoadOld::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyWindows::Construct(parent, parameters);
    SetLooks(0x5A000000, u"MC_TheMasterRoad"_s);
}

void TProcessorMasterRoadOld::PacketRegisterRoutines() {
    TProcessorLobbyWindows::PacketRegisterRoutines();
    FPacketRoutines.Register<&TProcessorMasterRoadOld::S_c>(PACKETID_S2C_DaShiDianShu, this);
}

void TProcessorMasterRoadOld::SkinDispatch(const Skin& skin) {
    skin.Text(u"MC_EnergyCount"_s, FPoints);
    skin.Button<&TProcessorMasterRoadOld::ProcessorClose>(u"BTN_Close"_s);
    skin.Button<&TProcessorMasterRoadOld::ButtonOnGo>(u"BTN_Go"_s, FGo);
    // Off until S_c has read a flag other than 0.
    FGo.SetEnabled(false);
}

void TProcessorMasterRoadOld::AskServer() { SNetworkCore->PacketSend(PACKETID_C2S_DaShiDianShu); }

void TProcessorMasterRoadOld::S_c(TPacket& packet) {
    // The points stand before the flag in the packet, so the reads can't be swapped. Both come
    // before the check for a skin, which keeps IsFirst up to date without one.
    const auto points = packet.Read<quint32>();
    const qint32 first = SLogicsCore->MasterRoad()->IsFirst = packet.Read<qint32>();
    if (!FClip) return;
    FPoints->SetText(QString::number(points));
    FGo.SetEnabled(first != 0);
}

void TProcessorMasterRoadOld::ButtonOnGo() {
    ProcessorClose();
    Open<TProcessorMasterRoad>();
}
