#include "Foundation/Network/TNetworkCore.h"
#include "Processors/Game/Lobby/Account/TProcessorAccount.h"
#include "Processors/Game/Lobby/Arena/TProcessorArena.h"
#include "Processors/Game/Lobby/BigDipper/TProcessorBigDipper.h"
#include "Processors/Game/Lobby/Campaign/TProcessorBattleScene.h"
#include "Processors/Game/Lobby/DailyQuest/TProcessorDailyQuest.h"
#include "Processors/Game/Lobby/DailyWelfare/TProcessorDailyWelfare.h"
#include "Processors/Game/Lobby/Effects/TProcessorLobbyEffect.h"
#include "Processors/Game/Lobby/Heros/TProcessorHeros.h"
#include "Processors/Game/Lobby/Inspector/TProcessorInspector.h"
#include "Processors/Game/Lobby/KestorHelper/TProcessorKestorHelper.h"
#include "Processors/Game/Lobby/MainScene/TProcessorMainScene.h"
#include "Processors/Game/Lobby/Mentorship/TProcessorMentorship.h"
#include "Processors/Game/Lobby/PopTips/TProcessorPopTips.h"
#include "Processors/Game/Lobby/Protagonist/TProcessorProtagonist.h"
#include "Processors/Game/Lobby/Quests/TProcessorQuest.h"
#include "Processors/Game/Lobby/ServerEvents/TProcessorActivityLevelManager.h"
#include "Processors/Game/Lobby/Shortcuts/TProcessorShortcuts.h"
#include "Processors/Game/Lobby/Smithy/TProcessorSmithy.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/TProcessorLobby.h"
#include "Processors/Game/Lobby/TacticalDeployment/TProcessorTacticalDeployment.h"
#include "Processors/Game/Lobby/TopTeam/TProcessorTopTeam.h"
#include "Processors/Game/Lobby/Unlock/TProcessorUnlock.h"
#include "Processors/Game/Lobby/Welfare/TProcessorActivityData.h"
#include "Utilities/Move/SlowMovingAnyResource.h"

namespace {
// The steps of the start that other features take, and what follows when the player's values change.
void WireAccount(TProcessorAccount& account, TProcessorLobby& lobby) {
    const auto city = lobby.Feature<TProcessorMainScene>();
    const auto stage = lobby.Feature<TProcessorBattleScene>();
    const auto inspector = lobby.Feature<TProcessorInspector>();
    const auto bars = lobby.Feature<TProcessorShortcuts>();
    const auto unlock = lobby.Feature<TProcessorUnlock>();
    const auto heros = lobby.Feature<TProcessorHeros>();
    const auto protagonist = lobby.Feature<TProcessorProtagonist>();
    const auto deployment = lobby.Feature<TProcessorTacticalDeployment>();
    const auto quests = lobby.Feature<TProcessorQuest>();

    account.OnLoadFollowUp = [&lobby, inspector] {
        lobby.ProcessorOnLoadFollowUp();
        if (inspector) inspector->Load();
    };
    if (inspector) {
        account.OnUpdataSeverTime = Bind<&TProcessorInspector::UpdataServerTime>(inspector.Get());
        account.OnCheckAntiAddiction = Bind<&TProcessorInspector::UpdateCharacterCheckAntiAddiction>(inspector.Get());
        account.OnUpdateAllHeroEquipmentMountedSuitCount = [heros] {
            TProcessorInspector::ProcessorAllHeroEquipmentMountedSuitCount(SLogicsCore->Character()->Heros);
            if (heros) heros->UpdateAllHeroEquipmentMountedSuitCount();
        };
    }
    account.OnCloseSocketLoading = Bind<&TProcessorLobby::ProcessorOnCloseSocketLoading>(&lobby);
    account.OnUserTotalFightingPowerReq = [](quint32 requestType) {
        SNetworkCore->PacketSend(CONST_NETWORK::PACKETID_CS_Account_UserFightVauleReq, quint32(1), requestType);
    };
    if (const auto tasks = lobby.Feature<TProcessorDailyQuest>())
        account.OnDailyQusetInfoReq = Bind<&TProcessorDailyQuest::InfoReq>(tasks.Get());
    if (city) {
        account.OnCreateRole = Bind<&TProcessorMainScene::CreateMainRole>(city.Get());
        account.OnUserLevelUpEffect = [city, &lobby] {
            lobby.Effect().ImportUserLevelUp(city->MainPlayerCoordinate());
        };
        account.OnInitAllNpc = Bind<&TProcessorMainScene::InitAllNpc>(city.Get());
    }

    const auto show = [bars, heros, protagonist] {
        if (bars) bars->UserUpdateCharBaseInfo();
        if (heros) heros->UserUpdateCharBaseInfo();
        if (protagonist) protagonist->UpdatePrestige();
    };
    account.OnUserUpdateBaseInfo = account.OnEnterFamily = show;
    const auto welfare = lobby.Feature<TProcessorDailyWelfare>();
    account.OnUpdateVipInfo = [show, welfare] {
        show();
        if (welfare) welfare->LevelUpCheckRewardType();
    };
    if (heros) {
        account.OnCharacterBaseAttribute = Bind<&TProcessorHeros::UpdateCharacterBaseAttribute>(heros.Get());
        account.UpdateHeroPower = Bind<&TProcessorHeros::UpdateHeroBaseAttributeReq>(heros.Get());
    }
    account.OnUpdateHerosTotalFightingPower = [bars, deployment](quint32) {
        if (bars) bars->UserUpdateFightingPower();
        if (deployment) deployment->UserUpdateFightingPower();
    };
    account.MainHeroQualityOnChange = [city, stage, show] {
        if (city) city->ChangeMainHeroQuality();
        if (stage) stage->MainHeroQualityOnChange();
        show();
    };
    if (protagonist)
        account.RequestMilitaryInfor = Bind<&TProcessorProtagonist::RequestMilitaryBaseInfor>(protagonist.Get());
    if (const auto stars = lobby.Feature<TProcessorBigDipper>())
        account.OnBigDipperInfoReq = Bind<&TProcessorBigDipper::PerformPacket_CS_BigDipperStartsInfoReq>(stars.Get());
    if (const auto activities = lobby.Feature<TProcessorActivityData>())
        account.OnActivityInfoReq = Bind<&TProcessorActivityData::ProcessorOnActiveInfoReq>(activities.Get());
    account.OnUserUpdateStrengthenCD = [smithy = lobby.Feature<TProcessorSmithy>(),
                                        arena = lobby.Feature<TProcessorArena>()] {
        if (smithy) smithy->UpdateCDTime();
        if (arena) arena->UpdateCDTime();
    };
    const auto tips = lobby.Feature<TProcessorPopTips>();
    const auto masters = lobby.Feature<TProcessorMentorship>();
    const auto tutor = lobby.Feature<TProcessorKestorHelper>();
    const auto teams = lobby.Feature<TProcessorTopTeam>();
    account.OnUserLevelUp = [city, quests, unlock, tips, welfare, masters, tutor, teams] {
        if (quests) quests->RoleLevelUp();
        const TCharacter& character = *SLogicsCore->Character();
        if (city && character.GetMainLevel() == character.ConfigNpc().value(1)) city->UpdateNpc();
        if (unlock) unlock->CheckUnlockShortcutsState();
        if (tips) tips->OnCheckLevelUp();
        if (welfare) welfare->LevelUpCheckRewardType();
        if (masters) masters->UpdateUI();
        if (tutor) tutor->LevelUpOpenIconEffect();
        if (teams) teams->LevelUpOpenIconRequest();
        SlowMovingAnyResource::LevelUp();
        TProcessorActivityLevelManager::levelChange();
    };
}
} // namespace

void FeatureAccount(TFeatures& features) { features.Add(LobbyFeature<TProcessorAccount>(WireAccount)); }
