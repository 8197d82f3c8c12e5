/*
 * Ties the account to the other lobby features by filling its callbacks, so that a step of the
 * start can run in the feature it concerns. The neighbours are looked up once, while the wiring
 * runs, and what is found then is what the callbacks use. A callback for one missing neighbour is
 * left unset, while one that serves two tests each of them when called. The lobby is captured by
 * reference and must outlive the callbacks.
 */
#include "Foundation/Network/TNetworkCore.h"
#include "Processors/Game/Lobby/Account/TProcessorAccount.h"
#include "Processors/Game/Lobby/Arena/TProcessorArena.h"
#include "Processors/Game/Lobby/BigDipper/TProcessorBigDipper.h"
#include "Processors/Game/Lobby/DailyQuest/TProcessorDailyQuest.h"
#include "Processors/Game/Lobby/Effects/TProcessorLobbyEffect.h"
#include "Processors/Game/Lobby/Heros/TProcessorHeros.h"
#include "Processors/Game/Lobby/Inspector/TProcessorInspector.h"
#include "Processors/Game/Lobby/MainScene/TProcessorMainScene.h"
#include "Processors/Game/Lobby/Protagonist/TProcessorProtagonist.h"
#include "Processors/Game/Lobby/Shortcuts/TProcessorShortcuts.h"
#include "Processors/Game/Lobby/Smithy/TProcessorSmithy.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/TProcessorLobby.h"
#include "Processors/Game/Lobby/Welfare/TProcessorActivityData.h"

namespace {
// The steps of the start that other features take.
void WireAccount(TProcessorAccount& account, TProcessorLobby& lobby) {
    const auto city = lobby.Feature<TProcessorMainScene>();
    const auto inspector = lobby.Feature<TProcessorInspector>();
    const auto heros = lobby.Feature<TProcessorHeros>();
    const auto protagonist = lobby.Feature<TProcessorProtagonist>();

    // The lobby's own follow-up always runs, and before the inspector loads; only the second part
    // depends on a neighbour.
    account.OnLoadFollowUp = [&lobby, inspector] {
        lobby.ProcessorOnLoadFollowUp();
        if (inspector) inspector->Load();
    };
    // Without an inspector this callback stays empty, so whoever calls it has to allow for that.
    if (inspector) account.OnUpdataSeverTime = Bind<&TProcessorInspector::UpdataServerTime>(inspector.Get());
    // Two features share this callback. Each is tested by itself, so the shortcuts are still set
    // up when there is no inspector.
    account.OnCheckAntiAddiction = [inspector, bars = lobby.Feature<TProcessorShortcuts>()] {
        if (inspector) inspector->UpdateCharacterCheckAntiAddiction();
        if (bars) bars->InitSystemSetup();
    };
    if (heros)
        account.OnUpdateAllHeroEquipmentMountedSuitCount =
            Bind<&TProcessorHeros::UpdateAllHeroEquipmentMountedSuitCount>(heros.Get());
    account.OnCloseSocketLoading = Bind<&TProcessorLobby::ProcessorOnCloseSocketLoading>(&lobby);
    // Needs no neighbour and captures nothing: it sends a 1 and then the type that the caller
    // gives.
    account.OnUserTotalFightingPowerReq = [](quint32 requestType) {
        SNetworkCore->PacketSend(CONST_NETWORK::PACKETID_CS_Account_UserFightVauleReq, quint32(1), requestType);
    };
    if (const auto tasks = lobby.Feature<TProcessorDailyQuest>())
        account.OnDailyQusetInfoReq = Bind<&TProcessorDailyQuest::InfoReq>(tasks.Get());
    if (city) {
        account.OnCreateRole = Bind<&TProcessorMainScene::CreateMainRole>(city.Get());
        // Wired only with a city, because the effect is placed where the main player stands. The
        // coordinate is read at each call, so it follows him as he moves.
        account.OnUserLevelUpEffect = [city, &lobby] {
            lobby.Effect().ImportUserLevelUp(city->MainPlayerCoordinate());
        };
        account.OnInitAllNpc = Bind<&TProcessorMainScene::InitAllNpc>(city.Get());
    }

    if (protagonist)
        account.RequestMilitaryInfor = Bind<&TProcessorProtagonist::RequestMilitaryBaseInfor>(protagonist.Get());
    if (const auto stars = lobby.Feature<TProcessorBigDipper>())
        account.OnBigDipperInfoReq = Bind<&TProcessorBigDipper::PerformPacket_CS_BigDipperStartsInfoReq>(stars.Get());
    if (const auto activities = lobby.Feature<TProcessorActivityData>())
        account.OnActivityInfoReq = Bind<&TProcessorActivityData::ProcessorOnActiveInfoReq>(activities.Get());
    // One callback refreshes the cooldowns of both smithy and arena, and either may be absent.
    account.OnUserUpdateStrengthenCD = [smithy = lobby.Feature<TProcessorSmithy>(),
                                        arena = lobby.Feature<TProcessorArena>()] {
        if (smithy) smithy->UpdateCDTime();
        if (arena) arena->UpdateCDTime();
    };
}
} // namespace

void FeatureAccount(TFeatures& features) { features.Add(LobbyFeature<TProcessorAccount>(WireAccount)); }
