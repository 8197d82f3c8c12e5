#include "Externals/TExternalCore.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyPlate.h"
#include "Processors/Game/Lobby/LobbyTables.h"
#include "Processors/Game/Lobby/Shortcuts/TProcessorShortcuts.h"
#include "Processors/Game/Lobby/TLobbyFeature.h"
#include "Processors/Game/Lobby/TProcessorLobby.h"
#include "Processors/Game/Lobby/Welfare/TProcessorGiftBag.h"

using namespace CONST_SHORTCUTS;

void FeatureShortcuts(TFeatures& features) {
    features.Add(LobbyFeature<TProcessorShortcuts>([](TProcessorShortcuts& bars, TProcessorLobby& lobby) {
        const auto goHome = [&lobby] {
            if (lobby.ActivePlate()) lobby.ActivePlate()->BackTownDialog();
        };
        const auto isReturn = [](quint32 position, quint32 type) {
            return position == POSITION_Function && type == TYPE_Function_Return;
        };
        bars.OnExists = [&lobby, isReturn](quint32 position, quint32 type) {
            if (position == POSITION_ActiveListSecondary && !TProcessorGiftBag::IsOpen(type)) return false;
            return isReturn(position, type) || lobby.FeatureByName(LobbyTarget(position, type));
        };
        bars.OnOpen = [&lobby, isReturn, goHome](quint32 position, quint32 type, qint32 subValue, Object* context) {
            const auto bags = lobby.Feature<TProcessorGiftBag>();
            if (position == POSITION_ActiveListSecondary && bags && bags->OnGiftBagClick(type)) return true;
            if (!isReturn(position, type)) return lobby.OpenShortcut(position, type, subValue, context);
            goHome();
            return true;
        };
        bars.OnReturnHome = goHome;
        bars.OnRecharge = [] { SExternalCore->NavigateToRecharge(); };
        lobby.ShortcutsSetup = Bind<&TProcessorShortcuts::ShortcutsSetup>(&bars);
        lobby.ShowEffectNotification = Bind<&TProcessorShortcuts::ShowEffectNotification>(&bars);
    }));
}
