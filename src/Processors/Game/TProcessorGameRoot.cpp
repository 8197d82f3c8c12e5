#include "Processors/Game/TProcessorGameRoot.h"

#include "Foundation/Resources/TResourcesCore.h"
#include "Resources/Constants/CONST_COMMON.h"
#include "Resources/Constants/CONST_DATEBASEVO.h"
#include "Resources/Constants/CONST_LOBBY.h"
#include "Resources/Constants/CONST_NETWORK.h"

using namespace CONST_NETWORK;

void TProcessorGameRoot::Construct(TUIComponent* parent) {
    TProcessorGame::Construct(parent);
    FProcessorLogin = Create<TProcessorLogin>(this);
    FProcessorLogin->Load();
}

void TProcessorGameRoot::PacketRegisterRoutines() {
    FPacketRoutines.RegisterRange<&TProcessorGameRoot::PacketPerform_Login>(PACKETID_SOCKET_Base, PACKETID_SOCKET_End,
                                                                            this);
    FPacketRoutines.Register<&TProcessorGameRoot::PacketPerform_Login>(PACKETID_SC_Login_StatusServerTransmitTokenRet,
                                                                       this);
}

void TProcessorGameRoot::ResourcesPerform_UIRequest() {
    SResourcesCore->TexturesSwfCommon()->LoadPrimary(CONST_COMMON::RESOURCESID_Swf_Common);
    SResourcesCore->ResourceBin()->LoadPrimary(CONST_DATEBASEVO::RESOURCEID_Base);
    SResourcesCore->TexturesLobby()->LoadPrimary(CONST_LOBBY::RESOURCESID_Textures_CURSOR);
    SResourcesCore->TexturesLobby()->LoadPrimary(CONST_LOBBY::RESOURCEID_Textures_DefaultRole);
    TProcessorGame::ResourcesPerform_UIRequest();
}

void TProcessorGameRoot::PacketPerform_Login(TPacket& packet) { FProcessorLogin->PacketProcess(&packet); }
