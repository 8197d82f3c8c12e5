/*
 * Adds the guild to the lobby and connects it with chat, friends, the player's character and the
 * heroes, so that the guild's code calls them only through callbacks. It also lets the guild
 * respond when the lobby enters certain scenes.
 */
#include "Foundation/Network/TNetworkCore.h"
#include "Processors/Game/Lobby/Chat/TProcessorChat.h"
#include "Processors/Game/Lobby/Friends/TProcessorFriend.h"
#include "Processors/Game/Lobby/Guild/TProcessorOrganization.h"
#include "Processors/Game/Lobby/Heros/TProcessorHeros.h"
#include "Processors/Game/Lobby/Protagonist/TProcessorProtagonist.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/TProcessorLobby.h"

using namespace CONST_NETWORK;

void FeatureGuild(TFeatures& features) {
    features.Add(LobbyFeature<TProcessorOrganization>([](TProcessorOrganization& guild, TProcessorLobby& lobby) {
        // Each neighbour is looked up and may be absent, in which case its callbacks are not set
        // here.
        if (const auto chat = lobby.Feature<TProcessorChat>()) {
            guild.OnSetOrganizationChannel = Bind<&TProcessorChat::ProcessorActivatingChannel>(chat.Get());
            guild.OnChatWhisper = Bind<&TProcessorChat::ChatWhisperByDigest>(chat.Get());
        }
        if (const auto friends = lobby.Feature<TProcessorFriend>())
            guild.OnInterpersonalRelationships =
                Bind<&TProcessorFriend::ProcessorInterpersonalRelationshipsReq>(friends.Get());
        if (const auto protagonist = lobby.Feature<TProcessorProtagonist>())
            guild.OnSetOrganizationName = Bind<&TProcessorProtagonist::SetPlayerOrganizationalName>(protagonist.Get());
        if (const auto heros = lobby.Feature<TProcessorHeros>())
            guild.UpdateHerosPower = Bind<&TProcessorHeros::UpdateHerosBaseAttributeReq>(heros.Get());
        // The two battles need no other feature: a request without contents goes straight to the
        // server.
        guild.OnOrgActivityBrindelBattleStartBattle = [] {
            SNetworkCore->PacketSend(PACKETID_CS_Enter_OrganizationWar);
        };
        guild.OnOrgActivityBrindelGuardStartBattle = [] { SNetworkCore->PacketSend(PACKETID_CS_Enter_CityDefend); };
        // Added to the handlers already there, not put in their place. It holds the guild by
        // reference, so the guild must live as long as the lobby can call it.
        lobby.OnEnterScene += [&guild](quint32 packet) {
            if (packet == PACKETID_SC_Enter_Town) guild.OrganizationIconEffectDataReq();
            if (packet == PACKETID_SC_Enter_OrganizeBossStage) guild.OnCloseMePanel();
        };
    }));
}
