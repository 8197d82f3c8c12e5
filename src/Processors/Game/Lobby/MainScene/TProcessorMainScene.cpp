#include "Processors/Game/Lobby/MainScene/TProcessorMainScene.h"

#include "Logics/Characters/TCharacter.h"
#include "Logics/Characters/THero.h"
#include "Logics/TLogicsCore.h"
#include "Resources/Constants/CONST_COMMON.h"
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

void TProcessorMainScene::SkinDispatch(const Skin& skin) {
    skin.Text(u"TF_Name"_s, FName);
    skin.Text(u"TF_Level"_s, FLevel);
    skin.Button<&TProcessorMainScene::ButtonOnCDK>(u"Btn_CDK"_s);
    skin.Button<&TProcessorMainScene::ButtonOnDiscord>(u"Btn_Discord"_s);
}

void TProcessorMainScene::MountPerform(ByteBuffer& arguments) {
    TProcessorLobbyPlate::MountPerform(arguments);
    TCharacter& character = *SLogicsCore->Character();
    character.RoleSencePosition = CONST_COMMON::SCENEPOSITION_MAINCITY;
    FName->SetText(character.NickName);
    const auto hero = character.MainHero();
    FLevel->SetText(hero ? u"Nível %1"_s.arg(hero->Level) : QString());
    MusicPlayNext(CONST_SIGNAL::SIGNALDESTINATION_SOUND, CONST_MUSIC::PLAY_SCENE_MainCity, character.TownID);
}
