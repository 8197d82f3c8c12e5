#include "Processors/Game/Lobby/MainScene/TProcessorMainScene.h"

#include "Resources/Constants/CONST_MODULES.h"

using namespace CONST_SHORTCUTS;

namespace {
constexpr quint32 RESOURCESID_SWF_MainScene = 0x07000000 + CONST_MODULES::MODULE_MainScene;
constexpr auto Shown = TLobbyShortcutModes::SHORTCUTMODE_Show, Hidden = TLobbyShortcutModes::SHORTCUTMODE_Hidden;
} // namespace

void TProcessorMainScene::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyPlate::Construct(parent, parameters);
    SetUIModuleID(CONST_MODULES::MODULE_MainScene);
    SetLooks(RESOURCESID_SWF_MainScene, u"MC_MainScene"_s);
}

void TProcessorMainScene::ShortcutModesSetup(TLobbyShortcutModes& modes) {
    if (modes.Bar == POSITION_Activity) return modes.SetAllShortcutShow();
    if (modes.Bar == POSITION_Map) {
        modes.Set(Shown, {TYPE_Map});
        return modes.Set(Hidden, {TYPE_ReturnHome});
    }
    modes.ShortcutModesReset(Shown);
    if (modes.Bar == POSITION_Function) modes.Set(Hidden, {TYPE_Function_Return});
}

void TProcessorMainScene::MountPerform(ByteBuffer& arguments) {
    TProcessorLobbyPlate::MountPerform(arguments);
    SLogicsCore->Character()->RoleSencePosition = CONST_COMMON::SCENEPOSITION_MAINCITY;
}
