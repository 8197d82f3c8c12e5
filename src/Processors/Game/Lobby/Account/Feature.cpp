#include "Foundation/Network/TNetworkCore.h"
#include "Processors/Game/Lobby/Account/TProcessorAccount.h"
#include "Processors/Game/Lobby/DailyQuest/TProcessorDailyQuest.h"
#include "Processors/Game/Lobby/Effects/TProcessorLobbyEffect.h"
#include "Processors/Game/Lobby/Inspector/TProcessorInspector.h"
#include "Processors/Game/Lobby/MainScene/TProcessorMainScene.h"
#include "Processors/Game/Lobby/Shortcuts/TProcessorShortcuts.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/TProcessorLobby.h"
#include "Processors/Game/Lobby/Unlock/TProcessorUnlock.h"
#include "Utilities/Move/SlowMovingAnyResource.h"

namespace {
// The steps of the start that other features take, and what follows when the player's values change.
void WireAccount(TProcessorAccount& account, TProcessorLobby& lobby) {
    const auto city = lobby.Feature<TProcessorMainScene>();
    const auto inspector = lobby.Feature<TProcessorInspector>();
    const auto bars = lobby.Feature<TProcessorShortcuts>();
    const auto unlock = lobby.Feature<TProcessorUnlock>();

    account.OnLoadFollowUp = [&lobby, inspector] {
        lobby.ProcessorOnLoadFollowUp();
        if (inspector) inspector->Load();
    };
    if (inspector) {
        account.OnUpdataSeverTime = Bind<&TProcessorInspector::UpdataServerTime>(inspector.Get());
        account.OnCheckAntiAddiction = Bind<&TProcessorInspector::UpdateCharacterCheckAntiAddiction>(inspector.Get());
        account.OnUpdateAllHeroEquipmentMountedSuitCount = [] {
            TProcessorInspector::ProcessorAllHeroEquipmentMountedSuitCount(SLogicsCore->Character()->Heros);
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
    if (unlock) account.OnInitQuests = Bind<&TProcessorUnlock::CheckUnlockShortcutsState>(unlock.Get());

    const auto show = [bars] {
        if (bars) bars->UserUpdateCharBaseInfo();
    };
    account.OnUserUpdateBaseInfo = account.OnUpdateVipInfo = account.OnEnterFamily = show;
    account.OnUpdateHerosTotalFightingPower = [bars](quint32) {
        if (bars) bars->UserUpdateFightingPower();
    };
    account.MainHeroQualityOnChange = [city, show] {
        if (city) city->ChangeMainHeroQuality();
        show();
    };
    account.OnUserLevelUp = [city, unlock] {
        const TCharacter& character = *SLogicsCore->Character();
        if (city && character.GetMainLevel() == character.ConfigNpc().value(1)) city->UpdateNpc();
        if (unlock) unlock->CheckUnlockShortcutsState();
        SlowMovingAnyResource::LevelUp();
    };
}
} // namespace

void FeatureAccount(TFeatures& features) { features.Add(LobbyFeature<TProcessorAccount>(WireAccount)); }
