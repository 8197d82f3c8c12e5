#include "Externals/TExternalCore.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/KestorRoad/TProcessorKestorRoad.h"
#include "Processors/Game/Lobby/KestorRoad/TProcessorPopKestorRoad.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/TProcessorLobby.h"
#include "Resources/Constants/CONST_NETWORK.h"

void FeatureKestorRoad(TFeatures& features) {
    features.Add(LobbyFeature<TProcessorKestorRoad>([](TProcessorKestorRoad& road, TProcessorLobby& lobby) {
        const auto tip = lobby.Feature<TProcessorPopKestorRoad>();
        if (tip) road.ShowKestorRoadTip = Bind<&TProcessorPopKestorRoad::Show>(tip.Get());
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
