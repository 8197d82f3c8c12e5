/*
 * Adds the fresh guide to the lobby's features and ties it to its neighbours when it is wired. The
 * guide first gets the layers for its arrows, then the modules it relates to, and then callbacks
 * run both ways: it has quests, chat and deployment act for it, while the city, unlocking and
 * scene changes report to it. A neighbouring feature that the lobby lacks is skipped along with
 * its callback.
 */
#include "Processors/Game/Common/TProcessorMountPoint.h"
#include "Processors/Game/Lobby/Chat/TProcessorChat.h"
#include "Processors/Game/Lobby/FreshGuide/TProcessorFreshGuide.h"
#include "Processors/Game/Lobby/LobbyTables.h"
#include "Processors/Game/Lobby/MainScene/TProcessorMainScene.h"
#include "Processors/Game/Lobby/Quests/TProcessorQuest.h"
#include "Processors/Game/Lobby/Shortcuts/TProcessorShortcuts.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/TProcessorLobby.h"
#include "Processors/Game/Lobby/TacticalDeployment/TProcessorTacticalDeployment.h"
#include "Processors/Game/Lobby/Unlock/TProcessorUnlock.h"

using namespace CONST_NETWORK;

namespace {
// Scenes in which the guide has nothing to say.
constexpr FixedList OtherScenes{PACKETID_SC_Enter_CityDefend, PACKETID_SC_Enter_FightPet,
                                PACKETID_SC_Enter_OrganizationWar, PACKETID_SC_Enter_TraitorAttack,
                                PACKETID_SC_Enter_OrganizeBossStage};

void SetRelations(TProcessorFreshGuide& guide, TProcessorLobby& lobby) {
    // A name for which the lobby has no feature is passed over, so the list may hold more classes
    // than are registered.
    for (const QString& name : TProcessorFreshGuide::RelationClasses())
        if (const auto feature = lobby.FeatureByName(name)) guide.SetRelationModule(feature);
    guide.SetRelationModule(lobby.MountPoint(LAYER_FreshGuideAllUp));
    if (const auto bars = lobby.Feature<TProcessorShortcuts>()) guide.SetRelationModule(bars->WindowQuest());
    if (const auto city = lobby.Feature<TProcessorMainScene>()) {
        guide.SetRelationModule(city->LayerNpcDialog());
        // The city can hand over further modules later on; they go through the same method as
        // those set here.
        city->SendFreshGuideNpc = Bind<&TProcessorFreshGuide::SetRelationModule>(&guide);
    }
}

void WireFreshGuide(TProcessorFreshGuide& guide, TProcessorLobby& lobby) {
    guide.ConstructArrows({lobby.MountPoint(LAYER_FreshGuideNpc), lobby.MountPoint(LAYER_FreshGuideSearchWay),
                           lobby.MountPoint(LAYER_FreshGuideAllUp)});
    SetRelations(guide, lobby);
    if (const auto quests = lobby.Feature<TProcessorQuest>())
        guide.AutoSearchWay = Bind<&TProcessorQuest::ManticSearchWay>(quests.Get());
    if (const auto chat = lobby.Feature<TProcessorChat>())
        guide.OnActivatingChannel = Bind<&TProcessorChat::ProcessorActivatingChannel>(chat.Get());
    if (const auto formation = lobby.Feature<TProcessorTacticalDeployment>())
        guide.AutoSetDeployment = [formation](quint32 hero, quint32 place) {
            // The guide gives the place as 32 bits and the formation takes 8, so only 0 to 255
            // arrive unchanged.
            formation->AutoSetDeployment(hero, quint8(place));
        };
    if (const auto unlock = lobby.Feature<TProcessorUnlock>())
        unlock->OnUnlockedNotification = Bind<&TProcessorFreshGuide::UnlockNewFunction>(&guide);
    // Added to the listeners of the event rather than assigned, unlike the single callbacks above.
    lobby.OnEnterScene += [&guide](quint32 packet) {
        if (OtherScenes.Contains(packet)) guide.EnterOtherScene();
    };
}
} // namespace

void FeatureFreshGuide(TFeatures& features) { features.Add(LobbyFeature<TProcessorFreshGuide>(WireFreshGuide)); }
