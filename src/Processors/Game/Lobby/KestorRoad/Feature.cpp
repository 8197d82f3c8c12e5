#include "Externals/TExternalCore.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/KestorRoad/TProcessorKestorRoad.h"
#include "Processors/Game/Lobby/KestorRoad/TProcessorPopKestorRoad.h"
#include "Processors/Game/Lobby/Shortcuts/TProcessorShortcuts.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/TProcessorLobby.h"
#include "Resources/Constants/CONST_NETWORK.h"
#include "Resources/Constants/CONST_SHORTCUTS.h"

void FeatureKestorRoad(TFeatures& features) {
    features.Add(LobbyFeature<TProcessorKestorRoad>([](TProcessorKestorRoad& road, TProcessorLobby& lobby) {
        const auto tip = lobby.Feature<TProcessorPopKestorRoad>();
        if (tip) road.ShowKestorRoadTip = Bind<&TProcessorPopKestorRoad::Show>(tip.Get());
        if (const auto bars = lobby.Feature<TProcessorShortcuts>())
            road.ObligatoryCoursesCount = [bar = bars->Bar(TProcessorShortcuts::BAR_AvatarIcons)](quint32 count) {
                bar->ShowCount(CONST_SHORTCUTS::POSITION_AvatarIcons,
                               CONST_SHORTCUTS::TYPE_AvatarIcon_ObligatoryCourses, count);
            };
        lobby.OnEnterScene += [&road](quint32 packet) {
            if (packet != CONST_NETWORK::PACKETID_SC_Enter_Town) return;
            road.LoadTaskReq();
            road.ObligatoryCoursesReq();
        };
        SExternalCore->SendObligatoryCoursesFormatToString = [] {
            return SLogicsCore->KestorRoadData()->ObligatoryCoursesFormatToString();
        };
    }));
    features.Add(LobbyFeature<TProcessorPopKestorRoad>([](TProcessorPopKestorRoad& tip, TProcessorLobby& lobby) {
        tip.OnOpenView = [&lobby](quint32 page, quint32 mission) {
            lobby.OpenWindow(u"TProcessorKestorRoad"_s,
                             MountArguments(quint32(TProcessorKestorRoad::TAB_TYPE_Kestor_ROAD), page, mission));
        };
    }));
}
