#include "Processors/Game/Lobby/Trials/MasterRoad/TProcessorMasterRoadOld.h"

#include "Foundation/Network/TNetworkCore.h"
#include "Logics/MasterRoad/TMasterRoad.h"
#include "Logics/TLogicsCore.h"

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
}

void TProcessorMasterRoadOld::AskServer() { SNetworkCore->PacketSend(PACKETID_C2S_DaShiDianShu); }

void TProcessorMasterRoadOld::S_c(TPacket& packet) {
    const auto points = packet.Read<quint32>();
    if (FClip) FPoints->SetText(QString::number(points));
    SLogicsCore->MasterRoad()->IsFirst = packet.Read<qint32>();
}
