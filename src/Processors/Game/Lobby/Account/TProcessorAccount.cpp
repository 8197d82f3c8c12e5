/*
 * Fills the shared character from one packet and then asks the server for the town and the bag.
 * The readers take their parts from the same packet data one after another, so their order must
 * stay that of the packet.
 */
#include "Processors/Game/Lobby/Account/TProcessorAccount.h"

#include "Foundation/Network/TNetworkCore.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/Streamization/Characters/TUnstreamizerCharacter.h"
#include "Logics/Streamization/GeneralStar/TUnstreamizerGeneralStar.h"
#include "Logics/TLogicsCore.h"
#include "Resources/Constants/CONST_NETWORK.h"

using namespace CONST_NETWORK;

void TProcessorAccount::PacketRegisterRoutines() {
    TProcessorLobbyPlate::PacketRegisterRoutines();
    FPacketRoutines.Register<&TProcessorAccount::PacketPerform_SC_CharInfoNtf>(PACKETID_SC_Account_CharInfoNtf, this);
}

void TProcessorAccount::PacketPerform_SC_CharInfoNtf(TPacket& packet) {
    TCharacter& character = *SLogicsCore->Character();
    TUnstreamizerCharacter reader;
    reader.UnstreamizeBasicProperties(packet.Data(), character);
    reader.UnstreamizeHeros(packet.Data(), character.Heros);
    // The main hero is looked up after UnstreamizeHeros has read the heroes, and his profession is
    // handed to the reader of the esoteric points.
    if (const auto hero = character.MainHero()) {
        hero->Name = character.NickName;
        TUnstreamizerGeneralStar().Unstreamize(*character.EsotericPoints(), hero->Profession);
    }
    reader.UnstreamizeFreshGuide(packet.Data(), character);
    SNetworkCore->PacketSend(PACKETID_CS_LOBBY_Enter_Town, character.TownID);
    SNetworkCore->PacketSend(PACKETID_CS_Backpack_LoadBag);
    SNetworkCore->PacketSend(PACKETID_CS_Backpack_OnlineExtendInforMation_Req);
    if (OnLoadFollowUp) OnLoadFollowUp();
}
