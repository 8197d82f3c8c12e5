#include "Processors/Game/Lobby/Mall/TProcessorMall.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/TProcessorLobby.h"
#include "Processors/Game/Lobby/Welfare/TProcessorDailySign.h"

void FeatureMall(TFeatures& features) {
    features.Add(LobbyFeature<TProcessorMall>([](TProcessorMall& mall, TProcessorLobby& lobby) {
        if (const auto sign = lobby.Feature<TProcessorDailySign>())
            mall.OnSignIntegral = Bind<&TProcessorDailySign::UpdateIntegralInfo>(sign.Get());
    }));
}
