/*
 * Takes the lobby into a battle and back out of it. On the way in, the chat is hidden, the owner's
 * callback sets up the chat options, and queued affairs apply them once the battle screen has
 * loaded. The way back has two steps: ProcessorOnSwitchLobbyFromBattle opens a plate behind the
 * battle screen, then TurnBack opens the final plate and window and hands the result to the
 * feature concerned. Both steps look up the same row of a table by battle type and outcome, so
 * they must be given the same values. Group and top team battles have their own ways back to their
 * rooms.
 */
#include "Foundation/Resources/TResourcesCore.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/ChatOptions/TChatOptions.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Battle/TBattleRule.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyModule.h"
#include "Processors/Game/Lobby/Ladders/GroupBattle/TProcessorGroupBattle.h"
#include "Processors/Game/Lobby/Ladders/GroupBattle/TProcessorGroupBattleRoomUI.h"
#include "Processors/Game/Lobby/Ladders/TopTeam/TProcessorPlateTopTeamRoomUI.h"
#include "Processors/Game/Lobby/Ladders/TopTeam/TProcessorTopTeam.h"
#include "Processors/Game/Lobby/Shell/Effects/TProcessorLobbyEffect.h"
#include "Processors/Game/Lobby/TProcessorLobby.h"
#include "Resources/Constants/CONST_BATTLE.h"
#include "Resources/Constants/CONST_COMMON.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_POPTIPS.h"

using namespace CONST_BATTLE;
using namespace CONST_COMMON;
using namespace CONST_MODULES;

namespace {
// The way back from a kind of battle. Most features are windows above the city.
struct TReturn {
    qint32 BattleType;
    Text First;          // the plate that opens behind the battle screen, if any
    Text Plate;          // the one in the end
    Text Feature = u"";  // whom the battle was about, when it isn't that plate; a window opens
    qint32 Argument = 0; // for the window
    qint32 Scene = -1;   // only while the player is there; else he goes to the city
    quint32 Release = 0; // the module whose pictures go when that scene is left
};
// None reads differently by column: as a plate it opens nothing, as Feature it means that the
// plate itself gets the result.
constexpr Text City = u"TProcessorMainScene", Campaign = u"TProcessorBattleScene", None = u"";

// The values go by position, in the order of the fields. BattleType_BloodSoul, for example, shows
// the campaign behind the battle screen, then the city with its window above, opened with argument
// 2.
constexpr TReturn Returns[] = {
    {BattleType_KillHero, City, City, u"TProcessorKillHeros", 0, -1, MODULE_Campaign}, // when it was won
    {BattleType_Arena, u"TProcessorArena", u"TProcessorArena"},
    {BattleType_TreasureMap, u"TProcessorTreasureMap", u"TProcessorTreasureMap"},
    {BattleType_FightPet, None, u"TProcessorFightPet", None, 0, SCENEPOSITION_FightPet, MODULE_FightPet},
    {BattleType_CityDefend, None, u"TProcessorCityDefend", None, 0, SCENEPOSITION_CityDefend, MODULE_CityDefend},
    {BattleType_OrganizationWar, None, u"TProcessorOrganizationalWar", None, 0, SCENEPOSITION_OrganizationWar},
    {BattleType_TraitorAttack, None, u"TProcessorTraitorAttack", None, 0, SCENEPOSITION_TraitorAttack,
     MODULE_TraitorAttack},
    {BattleType_Slave, None, City, u"TProcessorMentorship"},
    {BattleType_SevenKing, u"TProcessorSevenKing", u"TProcessorSevenKing"},
    {BattleType_CrossServerWar, u"TProcessorCrossServerWar", u"TProcessorCrossServerWar"},
    {BattleType_Magic, None, City, u"TProcessorMagic"},
    {BattleType_Tower, None, City, u"TProcessorTower"},
    {BattleType_Palace, None, City, u"TProcessorPalace"}, // asks to be let in again
    {BattleType_OrganizationBoss, None, u"TProcessorFightPetCopy", None, 0, SCENEPOSITION_FightAnimal,
     MODULE_FightPetCopy},
    {BattleType_Friend, Campaign, City, u"TProcessorFriend"},
    {BattleType_BloodSoul, Campaign, City, u"TProcessorWindowBloodSoulPurgatoryMain", 2},
    {BattleType_SixFairy, Campaign, City, u"TProcessorWindowSixFairyMain"},
    {BattleType_RebirthRealm, Campaign, City, u"TProcessorWindowRebirthRealmAllManager", 2},
    {BattleType_TransmigrationTrial, Campaign, City, u"TProcessorTransmigrationTrial"},
    {BattleType_Taboo, Campaign, City, u"TPressorWindowTaboo", 2},
    {BattleType_TransmigrationAccessory, Campaign, City, u"TProcessorTransmigrationAccessory"},
    {BattleType_UnderTown, Campaign, City, u"TProcessorUndertown"},
    {BattleType_MiGong, Campaign, City, u"TProcessorLostShenQiMain"},
    {BattleType_Alien, Campaign, City, u"TProcessorAlien"},
    {BattleType_Qiecuo, Campaign, City, u"TProcessorRank"},
    {BattleType_GlobalBattle, Campaign, u"TProcessorGlobalBattle"},
    {BattleType_WorldMatch, Campaign, u"TProcessorWorldMatch"},
    {BattleType_MasterRoad, Campaign, u"TProcessorMasterRoad"},
    {BattleType_Challenge, Campaign, u"TProcessorChallenge"},
    {BattleType_Wing, Campaign, City, u"TProcessorWing"},
    {BattleType_SummonBattle, Campaign, u"TProcessorSummonBattle"},
    {BattleType_ChallengeCamp, Campaign, City, u"TProcessorChallengeCamp"},
    {BattleType_GlobalBoss, Campaign, City, u"TProcessorGlobalBoss"},
    {BattleType_CrossSlave, Campaign, City, u"TProcessorSlave"},
};

// A type without a row, and a lost BattleType_KillHero, falls back to the campaign row. That row
// and the table are static, so the reference stays valid while TurnBack calls into features.
const TReturn& ReturnOf(qint32 battleType, bool won) {
    static constexpr TReturn campaign{BattleType_Camp, Campaign, None, Campaign}; // goes on where it was
    if (battleType == BattleType_KillHero && !won) return campaign;
    const auto* found = std::ranges::find(Returns, battleType, &TReturn::BattleType);
    return found == std::end(Returns) ? campaign : *found;
}
} // namespace

// Closes whatever is open before the battle. Kind counts only for a group: (true, 0) takes
// OnSetupGroupBattle, (true, 1) OnSetupTopTeamBattle, and (false, 1) still OnSetupBattle.
void TProcessorLobby::ProcessorLobbyOnInitBattle(bool group, quint32 kind) {
    ProcessorPlateSwitch(nullptr);
    ProcessorWindowsSwitch(nullptr);
    ChatOptionsApply(CONST_CHAT::MODE_Hidden);
    const auto& setup = !group ? OnSetupBattle : kind == 0 ? OnSetupGroupBattle : OnSetupTopTeamBattle;
    if (setup) setup(*FChatOptions);
    BattleWait();
}

// The chat shows again, as the battle screen wants it, once that has loaded.
void TProcessorLobby::BattleWait() {
    // The wait stands before the apply, so that the options filled in by the setup callback don't
    // show over a screen that is still loading.
    for (const quint32 affair :
         {AFFAIRID_GameStateExternalize, AFFAIRID_TimingWaitBattleLoading, AFFAIRID_ChatOptionsApply})
        FAffairGenerator->Generate(affair);
    ModuleLoaderRun(false);
}

// Unlike a real battle, this leaves the plate and the window open, so the way back has only the
// chat to restore.
void TProcessorLobby::BeginSkillShowF(quint32 role) {
    // Set before the owner is asked, so it already holds during the callback; a refusal takes it
    // back, with the chat untouched.
    SLogicsCore->Character()->IsSkillShowTime = true;
    if (BeginSkillShow && !BeginSkillShow(role)) {
        SLogicsCore->Character()->IsSkillShowTime = false;
        return;
    }
    // Must be read before the chat is hidden on the next line, or the way back would always find
    // it hidden.
    FChatVisible = FChatOptions->ChatStatus != CONST_CHAT::MODE_Hidden;
    ChatOptionsApply(CONST_CHAT::MODE_Hidden);
    if (OnSetupBattle) OnSetupBattle(*FChatOptions);
    BattleWait();
}

void TProcessorLobby::ProcessorOnSwitchLobbyFromBattle(qint32 battleType, bool won) {
    ModuleLoaderRun(true);
    // After a skill show the battle type doesn't matter: no plate opens, and the chat returns to
    // what FChatVisible kept.
    if (SLogicsCore->Character()->IsSkillShowTime)
        return ChatOptionsApply(FChatVisible ? CONST_CHAT::MODE_None : CONST_CHAT::MODE_Hidden);
    OpenBehindBattle(ReturnOf(battleType, won).First);
}

// The city has its own way in, which the other plates don't share. An empty name matches no
// feature, so the open plate stays.
void TProcessorLobby::OpenBehindBattle(const QString& plate) {
    if (plate == QString(City)) ProcessorOnReturnMainScene();
    else OpenPlate(plate);
}

void TProcessorLobby::TurnBack(qint32 battleType, bool won, qint32 identifier) {
    const TReturn& way = ReturnOf(battleType, won);
    // A row with Scene -1 is never left. For BattleType_FightPet, a player no longer at
    // SCENEPOSITION_FightPet goes to the city, and the feature hears nothing of the result.
    const bool left = way.Scene >= 0 && SLogicsCore->Character()->RoleSencePosition != way.Scene;
    // Without a scene the pictures go on every return, as after a won BattleType_KillHero; with
    // one, only when the player has moved away.
    if (way.Release != 0 && (left || way.Scene < 0)) SResourcesCore->PerformAutoReleaseResources(way.Release);
    if (left) return ProcessorOnReturnMainScene();
    const QString plate = way.Plate, name = way.Feature;
    auto* feature = dynamic_cast<TProcessorLobbyModule*>(FeatureByName(name.isEmpty() ? plate : name).Get());
    if (!feature) return ProcessorOnReturnMainScene();
    const TProcessorLobbyModule::TBattleResult result{won, identifier};
    // Told before its plate or window opens, so the result is known by then; BattleEnd follows
    // when both have been opened.
    feature->BattleBack(result);
    OpenBehindBattle(plate);
    // Argument 0 means no arguments at all, not a zero handed to the window.
    OpenWindow(name, way.Argument ? MountArguments(quint32(way.Argument)) : QByteArray());
    feature->BattleEnd(result);
    // Who has lost finds what helps, one click away. Stages have tips of their own, and others' battles tell nobody.
    if (!won && battleType != BattleType_Nodal && battleType != BattleType_Replay &&
        TBattleRule::Of(battleType).DefeatTips != 0)
        for (const quint32 tip : CONST_POPTIPS::POPTIPS_Lost) SLobbyNews->Tip.Tell(tip);
}

void TProcessorLobby::TurnBackRoom() {
    ModuleLoaderRun(true);
    // The city comes first because the group battle's window opens above it; if the battle goes
    // on, the room's plate takes the city's place.
    ProcessorOnReturnMainScene();
    if (TProcessorGroupBattle::GoesOn()) OpenPlate<TProcessorGroupBattleRoomUI>();
    else OpenWindow<TProcessorGroupBattle>();
}

void TProcessorLobby::TurnBackTopTeam() {
    ModuleLoaderRun(true);
    OpenPlate<TProcessorPlateTopTeamRoomUI>();
    const auto teams = Feature<TProcessorTopTeam>();
    // The room's plate is already open here; when the feature isn't there or its battle is over,
    // the player leaves the room again.
    if (!teams || !teams->GoesOn()) ProcessorOnExitRoom();
}

void TProcessorLobby::ProcessorOnLoadFollowUp() {
    if (OnLoadFollowUp) OnLoadFollowUp();
    FProcessorEffect->Load();
    ModuleLoaderRun(true);
}
