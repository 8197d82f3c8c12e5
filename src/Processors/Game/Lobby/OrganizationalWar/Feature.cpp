/*
 * Registers the war's processor and hands its CommandRequest to the guild's processor as the
 * sign-up hook. The wiring runs backwards: the guild calls the war, and without a guild nothing is
 * set.
 */
#include "Processors/Game/Lobby/Guild/TProcessorOrganization.h"
#include "Processors/Game/Lobby/OrganizationalWar/TProcessorOrganizationalWar.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/TProcessorLobby.h"

void FeatureOrganizationalWar(TFeatures& features) {
    features.Add(LobbyFeature<TProcessorOrganizationalWar>([](TProcessorOrganizationalWar& war, TProcessorLobby& lobby) {
        if (const auto guild = lobby.Feature<TProcessorOrganization>())
            guild->OnOrgActivityBrindelBattleSignUp = Bind<&TProcessorOrganizationalWar::CommandRequest>(&war);
    }));
}
