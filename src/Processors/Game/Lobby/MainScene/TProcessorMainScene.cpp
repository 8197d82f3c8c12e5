/*
 * Sets up the city view with its skin and, on mounting, marks the character as being in the main
 * city and asks for the music of his town.
 */
#include "Processors/Game/Lobby/MainScene/TProcessorMainScene.h"

#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_MUSIC.h"
#include "Resources/Constants/CONST_SIGNAL.h"

namespace {
constexpr quint32 RESOURCESID_SWF_MainScene = 0x07000000 + CONST_MODULES::MODULE_MainScene;
} // namespace

void TProcessorMainScene::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyPlate::Construct(parent, parameters);
    SetUIModuleID(CONST_MODULES::MODULE_MainScene);
    SetLooks(RESOURCESID_SWF_MainScene, u"MC_MainScene"_s);
}

void TProcessorMainScene::MountPerform(ByteBuffer& arguments) {
    TProcessorLobbyPlate::MountPerform(arguments);
    TCharacter& character = *SLogicsCore->Character();
    character.RoleSencePosition = CONST_COMMON::SCENEPOSITION_MAINCITY;
    // The town is part of the choice, so TownID has to be right before the city is mounted.
    MusicPlayNext(CONST_SIGNAL::SIGNALDESTINATION_SOUND, CONST_MUSIC::PLAY_SCENE_MainCity, character.TownID);
}
