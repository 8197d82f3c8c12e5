#include "Logics/Skills/TSkill.h"
#include "Processors/Game/Lobby/Effects/TProcessorLobbyEffect.h"
#include "Processors/Game/Lobby/GeneralStar/TProcessorGeneralStar.h"
#include "Processors/Game/Lobby/PopTips/TProcessorPopTips.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/TProcessorLobby.h"

void FeatureGeneralStar(TFeatures& features) {
    features.Add(LobbyFeature<TProcessorGeneralStar>([](TProcessorGeneralStar& star, TProcessorLobby& lobby) {
        if (const auto tips = lobby.Feature<TProcessorPopTips>())
            star.AddPopTips = Bind<&TProcessorPopTips::AddPopTips>(tips.Get());
        star.OnEffectAcquireSkill = [&lobby](TSkill* skill, const TEffectCoordinateParameters& flight) {
            lobby.Effect().ImportAcquireInventory(skill, flight);
        };
        star.OnTiaoZhuanClick = [&lobby](quint32 index) {
            lobby.OpenWindow(u"TProcessorZhenAoYi"_s, index ? MountArguments(index - 1) : QByteArray());
        };
    }));
}
