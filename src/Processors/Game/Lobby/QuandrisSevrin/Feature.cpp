#include "Logics/QuandrisSevrin/QuandrisSevrinData.h"
#include "Processors/Game/Lobby/Arena/TProcessorArena.h"
#include "Processors/Game/Lobby/GroupBattle/TProcessorGroupBattle.h"
#include "Processors/Game/Lobby/QuandrisSevrin/TProcessorQuandrisSevrin.h"
#include "Processors/Game/Lobby/Smithy/TProcessorSmithy.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/TProcessorLobby.h"

void FeatureQuandrisSevrinWindow(TFeatures& features) {
    features.Add(LobbyFeature<TProcessorQuandrisSevrin>([](TProcessorQuandrisSevrin& window, TProcessorLobby& lobby) {
        const auto arena = lobby.Feature<TProcessorArena>();
        const auto smithy = lobby.Feature<TProcessorSmithy>();
        const auto league = lobby.Feature<TProcessorGroupBattle>();
        window.UpdateOthersPanel = [arena, league, smithy](qint32 type) {
            if (type == QuandrisSevrinData::TYPE_Smithy && smithy) smithy->UpdateFreeCount();
            if (type == QuandrisSevrinData::TYPE_Arena && arena) arena->UpdateFreeCount();
            if (type == QuandrisSevrinData::TYPE_GroupBattle && league) league->UpdateFreeCount();
        };
        window.JumpTerm = [&lobby] { lobby.OpenWindow(u"TPressorWindowNewMall"_s); };
    }));
}
