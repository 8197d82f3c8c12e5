/*
 * Registers the quests and connects them with the rest of the lobby, in both directions. Account,
 * city, map and battle scene report to the quests, which in turn send the player on his way,
 * update the city's characters and start effects. A feature that is not found leaves its hooks
 * unset. Once the quests are loaded, DoAfterInitQuest sets the waiting features going.
 */
#include "Processors/Game/Lobby/Account/TProcessorAccount.h"
#include "Processors/Game/Lobby/Campaign/TProcessorBattleScene.h"
#include "Processors/Game/Lobby/Effects/TProcessorLobbyEffect.h"
#include "Processors/Game/Lobby/FreshGuide/TProcessorFreshGuide.h"
#include "Processors/Game/Lobby/MainScene/TProcessorMainScene.h"
#include "Processors/Game/Lobby/Quests/TProcessorQuest.h"
#include "Processors/Game/Lobby/Shortcuts/TProcessorShortcuts.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/TProcessorLobby.h"
#include "Processors/Game/Lobby/Unlock/TProcessorUnlock.h"
#include "Processors/Game/Lobby/WorldMap/TProcessorWorldMap.h"

namespace {
void WireQuest(TProcessorQuest& quests, TProcessorLobby& lobby) {
    // Looked up ahead, because DoAfterInitQuest below needs these three again and keeps its own
    // copies.
    const auto city = lobby.Feature<TProcessorMainScene>();
    const auto guide = lobby.Feature<TProcessorFreshGuide>();
    const auto unlock = lobby.Feature<TProcessorUnlock>();
    if (const auto account = lobby.Feature<TProcessorAccount>())
        account->OnInitQuests = Bind<&TProcessorQuest::InitQuests>(&quests);
    if (const auto bars = lobby.Feature<TProcessorShortcuts>()) quests.SetQuestGuide(bars->WindowQuest());
    if (city) {
        city->RequestQuestGoahead = Bind<&TProcessorQuest::NotifyNpcTaskClick>(&quests);
        // The first argument is of no use to the effect and is dropped; only on or off is passed.
        city->OnAutoSearchWayEffect = [&lobby](auto*, bool on) { lobby.Effect().ImportUserAutomaticallyFind(on); };
        quests.OnAutoSearchWay = Bind<&TProcessorMainScene::AutoSearchWay>(city.Get());
        quests.OnSearchNewQuest = Bind<&TProcessorMainScene::AddNewQuest>(city.Get());
        quests.OnUpdateQuestState = Bind<&TProcessorMainScene::UpdateQuesteState>(city.Get());
        quests.OnUpdateNpc = Bind<&TProcessorMainScene::UpdateNpc>(city.Get());
    }
    if (const auto map = lobby.Feature<TProcessorWorldMap>()) {
        // Map and battle scene report to the same method, but each takes its own target back
        // through SetGotoTarget.
        map->OnCheckTask = Bind<&TProcessorQuest::NotifyKillMonster>(&quests);
        quests.OnSearchWayInWorldMap = Bind<&TProcessorWorldMap::SetGotoTarget>(map.Get());
    }
    if (const auto stage = lobby.Feature<TProcessorBattleScene>()) {
        stage->OnCheckTask = Bind<&TProcessorQuest::NotifyKillMonster>(&quests);
        quests.OnSearchWayOnKillMonster = Bind<&TProcessorBattleScene::SetGotoTarget>(stage.Get());
    }
    if (guide) quests.FreshGuideCompleteQuest = Bind<&TProcessorFreshGuide::FreshGuideCompleteQuest>(guide.Get());
    quests.OnProcessorCheckPlot = [&lobby](quint32 type, quint32 position, quint32 quest) {
        // The hook is tested on each call, so it may be set after this wiring. It takes signed
        // numbers, hence the casts.
        if (lobby.ProcessorCheckPlot) lobby.ProcessorCheckPlot(qint32(type), qint32(position), quest, {});
    };
    quests.OnAcceptTaskEffect = [&lobby] { lobby.Effect().ImportUserAcceptTask(); };
    quests.OnCompleteTaskEffect = [&lobby] { lobby.Effect().ImportUserCompleteTask(); };
    // The city's characters get their quests before the guide starts and the shortcuts are
    // checked. The return to the main scene comes last, and happens even if none of the three
    // features is there.
    quests.DoAfterInitQuest = [&lobby, city, guide, unlock] {
        if (city) city->InitNpcQuest();
        if (guide) guide->StartFreshGuide();
        if (unlock) unlock->CheckUnlockShortcutsState();
        lobby.ProcessorOnReturnMainScene();
    };
}
} // namespace

void FeatureQuest(TFeatures& features) { features.Add(LobbyFeature<TProcessorQuest>(WireQuest)); }
