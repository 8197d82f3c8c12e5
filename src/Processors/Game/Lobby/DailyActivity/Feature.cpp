#include "Logics/Characters/TCharacter.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/DailyActivity/TProcessorDailyActivity.h"
#include "Processors/Game/Lobby/Guild/TProcessorOrganization.h"
#include "Processors/Game/Lobby/MainScene/TProcessorMainScene.h"
#include "Processors/Game/Lobby/Service/TProcessorAutoHangUp.h"
#include "Processors/Game/Lobby/Shortcuts/TProcessorShortcuts.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/TProcessorLobby.h"

void FeatureDailyActivity(TFeatures& features) {
    features.Add(LobbyFeature<TProcessorDailyActivity>([](TProcessorDailyActivity& schedule, TProcessorLobby& lobby) {
        const auto city = lobby.Feature<TProcessorMainScene>();
        if (const auto guild = lobby.Feature<TProcessorOrganization>())
            guild->SetDailyActivityStatus = [&schedule, city](quint32 type, quint32 status) {
                schedule.SetActivityStatus(type, status);
                if (city) city->SetActivityStatus(type, status);
            };
        if (const auto automatic = lobby.Feature<TProcessorAutoHangUp>())
            automatic->OnAutoHangUpStatusRet = Bind<&TProcessorDailyActivity::UpdateAutoHangUpStatus>(&schedule);
        // Whoever doesn't answer the invitation is taken along, and his team fights by itself.
        if (city)
            city->AutoEnterActivity = [&schedule, bars = lobby.Feature<TProcessorShortcuts>()](auto*, quint32 type,
                                                                                               bool ranOut) {
                schedule.EnterActivity(type);
                if (ranOut && bars) bars->SetAutoStatus({true, false, SLogicsCore->Character()->VipData.ArenaSkip});
            };
    }));
}
