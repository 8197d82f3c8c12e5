/*
 * Takes the player from his first character packet to a game in which the features have asked the
 * server for their state. The packet fills the shared TCharacter and starts a chain of affairs:
 * one waits until no primary resources are left to load, the next takes two timed steps, first the
 * follow-up load and then the requests. FStartSteps lets each step happen once, and
 * FTickRequestData is the time from which the current wait is counted. The requests themselves are
 * a table that AskForState walks in order, whole at the start or only its daily entries.
 */
#include "Externals/TExternalCore.h"
#include "Foundation/Resources/TResourcesCore.h"
#include "Foundation/Timing/TTimingCore.h"
#include "Logics/Agent/TParametersCore.h"
#include "Logics/AntiAddiction/TAntiAddiction.h"
#include "Logics/DatebaseVO/VO/HeroRows.h"
#include "Logics/DatebaseVO/VO/StarRows.h"
#include "Logics/DatebaseVO/VO/WorldRows.h"
#include "Logics/Pet/TPet.h"
#include "Logics/Streamization/Characters/TUnstreamizerCharacter.h"
#include "Logics/Streamization/GeneralStar/TUnstreamizerGeneralStar.h"
#include "Processors/Game/Lobby/Account/Account/TProcessorAccount.h"
#include "Processors/Game/Lobby/City/MainScene/TProcessorMainScene.h"
#include "Processors/Game/Lobby/City/Quests/TProcessorQuest.h"
#include "Processors/Game/Lobby/Daily/DailyQuest/TProcessorDailyQuest.h"
#include "Processors/Game/Lobby/Events/Activities/TProcessorActivityData.h"
#include "Processors/Game/Lobby/Growth/BigDipper/TProcessorBigDipper.h"
#include "Processors/Game/Lobby/Heroes/Heros/TProcessorHeros.h"
#include "Processors/Game/Lobby/Heroes/Protagonist/TProcessorProtagonist.h"
#include "Processors/Game/Lobby/Items/Smithy/TProcessorSmithy.h"
#include "Processors/Game/Lobby/Ladders/Arena/TProcessorArena.h"
#include "Processors/Game/Lobby/Ladders/TopTeam/TProcessorTopTeam.h"
#include "Processors/Game/Lobby/Shell/Inspector/TProcessorInspector.h"
#include "Processors/Game/Lobby/Shell/Shortcuts/TProcessorShortcuts.h"
#include "Processors/Game/Lobby/TProcessorLobby.h"
#include "Resources/Constants/CONST_ACCOUNT.h"
#include "Resources/Constants/CONST_COUNTER.h"
#include "Resources/Constants/CONST_INSPECTOR.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_SIGNAL.h"

using namespace CONST_MODULES;
using namespace CONST_NETWORK;

namespace {
// With 500 for both, the first step comes at 750 at the earliest: 749 % 500 is 249 and too early,
// 750 % 500 is 250 and due. From 1000 to 1249 nothing is due again.
constexpr qint32 TIME_RequestMovieData = 500, TIME_RequestMoviePeriod = 500; // of the two steps of the start
constexpr qint32 TIME_RequestData = 100;                                     // after them
constexpr quint32 LOG_StartRequests = 5;

// Steps are taken in the second half of each period.
bool IsDue(qint32 elapsed, qint32 delay, qint32 period) { return elapsed > delay && elapsed % period >= period / 2; }

// Agent, server and user are all part of the name, so that each player has a store of his own on a
// shared machine.
QString StoreName() {
    const QString name = QStringList{CONST_INSPECTOR::LOCAL_STORAGEL_NAME, QString::number(SParametersCore->AgentID()),
                                     QString::number(SParametersCore->ServerID()), SParametersCore->OperatorUserID()}
                             .join(u'.');
    // The listed characters are dropped, not replaced, so a user "a:b" ends the name as "ab". The
    // dots between the parts stay.
    QString clean;
    for (const QChar each : name)
        if (!u"~%&;:\"',<>?#"_s.contains(each)) clean += each;
    return clean;
}

// The player is let into his town two seconds after it is known. Until then its ground and its people can come.
void FetchTown() {
    const TCharacter& character = *SLogicsCore->Character();
    const auto person = [](quint32 identifier, quint32 module = MODULE_MainScene) {
        // A role without a row in the model table is loaded under its own identifier.
        const auto looks = FindRow<TRoleModel>(identifier);
        SResourcesCore->TexturesModel()->LoadSecondary(looks ? looks->Model : identifier, module);
    };
    if (character.TownID) SResourcesCore->TexturesLobby()->LoadSecondary(character.TownID, MODULE_MainScene);
    // They come one by one: all who live there are sooner there than one fighter.
    for (const TNPC* npc : AllRows<TNPC>())
        if (quint32(npc->Cityid) == character.TownID) person(quint32(npc->Identifier()));
    // Hero and pet may both be missing: without a main hero, or with a pet model of 0, nothing is
    // loaded for them.
    if (const auto hero = character.MainHero()) person(hero->Identifier(), MODULE_Common);
    if (const quint32 pet = character.Pet()->PetModelID) person(pet, MODULE_Common);
    for (const TBaseHero* hero : AllRows<TBaseHero>()) // the other players
        if (hero->IsMain) person(quint32(hero->Identifier()));
}
} // namespace

void TProcessorAccount::UserEnterTownRequest() {
    SNetworkCore->PacketSend(PACKETID_CS_LOBBY_Enter_Town, SLogicsCore->Character()->TownID);
}

// The parts are read one after another from the data of one packet, so the order of the reads must
// follow its layout. The stars are the exception: they are read from the character's
// EsotericPoints, and need the main hero's profession, which is why they wait until the heroes are
// in.
void TProcessorAccount::PacketPerform_SC_CharInfoNtf(TPacket& packet) {
    TCharacter& character = *SLogicsCore->Character();
    TUnstreamizerCharacter reader;
    reader.UnstreamizeBasicProperties(packet.Data(), character);
    reader.UnstreamizeHeros(packet.Data(), character.Heros);
    if (const auto hero = character.MainHero()) {
        // The main hero goes by the player's nickname, not by a name of his own.
        hero->Name = character.NickName;
        TUnstreamizerGeneralStar().Unstreamize(*character.EsotericPoints(), hero->Profession);
    }
    reader.UnstreamizePet(packet.Data(), character);
    reader.UnstreamizeFreshGuide(packet.Data(), character);
    FAffairGenerator->Generate(AFFAIRID_TimingWaitLoaded);
    FetchTown();
}

void TProcessorAccount::AffairPerform_TimingWaitLoaded(TAffair& affair) {
    // The affair stays pending and looks again on its next turn until the count of primary
    // resources is down to 0.
    if (SResourcesCore->PrimaryCount() != 0) return affair.SetPostProcess(TAffair::POSTPROCESS_Pend);
    // The wait of the next affair is counted from here, so the time must be set before that affair
    // is generated.
    FTickRequestData = STimingCore->TickCount();
    FAffairGenerator->Generate(AFFAIRID_TimingWaitRequestFistMovie);
    affair.SetPostProcess(TAffair::POSTPROCESS_Remove);
}

// Both steps once, however often the player's data come.
void TProcessorAccount::AffairPerform_TimingWaitRequestFistMovie(TAffair& affair) {
    affair.SetPostProcess(TAffair::POSTPROCESS_Pend);
    // Counted from the end of loading, not from the arrival of the packet, so a slow load doesn't
    // use up the wait.
    const qint32 elapsed = STimingCore->TickCount() - FTickRequestData;
    if (elapsed <= TIME_RequestMovieData) return;
    // Nothing here keeps the two steps in separate periods. If one is taken at 760, the next turn,
    // still in the same half, can take the other.
    if (FStartSteps < 2 && IsDue(elapsed, TIME_RequestMovieData, TIME_RequestMoviePeriod)) {
        // The count is compared before it is raised: at 0 this is the follow-up load and the
        // affair goes on, at 1 it is the requests and the affair ends. Afterwards it is 2, which
        // bars both.
        const bool requests = FStartSteps++ == 1;
        if (requests) FInitialize = true;
        affair.SetPostProcess(requests ? TAffair::POSTPROCESS_Remove : TAffair::POSTPROCESS_Pend);
        if (requests) return ProcessorOnInitRequests();
        Have<&TProcessorLobby::ProcessorOnLoadFollowUp>();
        if (const auto inspector = Feature<TProcessorInspector>()) inspector->Load();
        return;
    }
    // When the player's data come again, the affair is generated anew with the count already at 2.
    // It then takes no step and is removed here once the first delay is over.
    if (FStartSteps == 2) affair.SetPostProcess(TAffair::POSTPROCESS_Remove);
}

// Stays pending until more than TIME_RequestData has passed since the requests went out, then
// removes itself.
void TProcessorAccount::AffairPerform_TimingWaitRequestData(TAffair& affair) {
    const bool waits = STimingCore->TickCount() - FTickRequestData <= TIME_RequestData;
    affair.SetPostProcess(waits ? TAffair::POSTPROCESS_Pend : TAffair::POSTPROCESS_Remove);
}

// Only declared, because it is used in decltype alone and never called. It yields the class that a
// method pointer belongs to; for an inherited method that is the base which declares it, so a step
// should name a method that the feature's own class declares.
template <class T> T OwnerOf(void (T::*)());

// Finds the feature from the method's own type and calls it there. If the lobby has no such
// feature the step does nothing. Each instance is itself a plain method of this class without
// arguments, so it fits into TStep like a local one.
template <auto Method> void TProcessorAccount::Have() {
    if (const auto neighbour = Feature<decltype(OwnerOf(Method))>()) (neighbour.Get()->*Method)();
}

// What a step does: something here or at a neighbour's, or it asks the server.
struct TProcessorAccount::TStep {
    // Neither constructor is explicit, so the table can list a bare method pointer or a bare
    // packet number.
    TStep(void (TProcessorAccount::*perform)()) : Perform(perform) {}
    // With zero set, the packet carries a quint32 of 0 as its content instead of going out empty.
    TStep(quint32 packet, bool zero = false) : Packet(packet), WithZero(zero) {}

    // Decides the kind of step: if it is null, Packet is sent.
    void (TProcessorAccount::*Perform)() = nullptr;
    quint32 Packet = 0;
    bool WithZero = false, CountsByDay = false;
};

void TProcessorAccount::ProcessorOnInitRequests() {
    SExternalCore->BrazilLog(LOG_StartRequests);
    AskForState(false);
    // ProcessorOnInitRequests uses the same field again for the next wait, which thus begins after
    // the last request and not at the end of loading.
    FTickRequestData = STimingCore->TickCount();
    FAffairGenerator->Generate(AFFAIRID_TimingWaitRequestData);
}

// Walks one table for both uses, so a new request needs one entry, wrapped in daily() if its
// answer changes with the day. With dailyOnly, PACKETID_CS_Sign_Load is sent again but
// PACKETID_CS_Mail_InitDataReq is passed over.
void TProcessorAccount::AskForState(bool dailyOnly) {
    using T = TProcessorAccount;
    // Taking a TStep by value lets it accept a method, a packet number or a braced pair alike, and
    // hand back a marked copy.
    const auto daily = [](TStep step) {
        step.CountsByDay = true;
        return step;
    };
    // Built once, at the first call. The entries hold method pointers without an object, so the
    // table is not tied to one account. Its order is the order in which things are done: the
    // player's store, for example, is set before the step that checks anti-addiction.
    static const TStep steps[] = {
        &T::Have<&TProcessorInspector::UpdataServerTime>,
        &T::LoadLocalStoragelCore,
        &T::Have<&TProcessorLobby::ProcessorOnCloseSocketLoading>,
        &T::Have<&TProcessorMainScene::CreateMainRole>,
        &T::UserEnterTownRequest,
        &T::Have<&TProcessorQuest::InitQuests>,
        PACKETID_SC_Task_QuestInforReq,
        &T::TellMoney,
        daily(&T::CharacterLimitCopyHeroReq),
        daily(&T::CharacterLoadMilitaryOrdersLimit),
        PACKETID_CS_Backpack_LoadBag,
        &T::Have<&TProcessorHeros::UpdateAllHeroEquipmentMountedSuitCount>,
        &T::Have<&TProcessorActivityData::ProcessorOnActiveInfoReq>,
        &T::CharacterLoadGeneralStar,
        &T::Have<&TProcessorMainScene::InitAllNpc>,
        daily(&T::Have<&TProcessorProtagonist::RequestMilitaryBaseInfor>),
        daily(&T::Have<&TProcessorBigDipper::PerformPacket_CS_BigDipperStartsInfoReq>),
        daily({PACKETID_CS_Mentorship_LoadBaseDataReq, true}),
        {PACKETID_CS_Mentorship_InteractionLogReq, true},
        {PACKETID_CS_NijiaStar_NijiaStarUpdateReq, true},
        &T::ProcessorOnUserTotalFightingPowerReq,
        daily(&T::Have<&TProcessorDailyQuest::InfoReq>),
        &T::Have<&TProcessorSmithy::UpdateCDTime>,
        &T::Have<&TProcessorArena::UpdateCDTime>,
        PACKETID_C2S_World_Tree_Get_Info,
        PACKETID_CS_Organization_GetGulidInfoReq,
        PACKETID_CS_PetInfoRequest,
        daily(PACKETID_CS_Sign_Load),
        &T::Have<&TProcessorTopTeam::InitPvpMallInfo>,
        PACKETID_CS_Friend_LoadFriend,
        PACKETID_CS_Mail_InitDataReq,
        &T::Have<&TProcessorInspector::UpdateCharacterCheckAntiAddiction>,
        &T::Have<&TProcessorShortcuts::InitSystemSetup>,
        {PACKETID_CS_CrossServerWar_EntrantStatus, true},
        PACKETID_CS_Title_LoadTitleList_Req,
        PACKETID_CS_CrossServerWar_SeasonStatusReq,
        PACKETID_CS_TongLing_AllMsg_one,
        daily(PACKETID_CS_Magic_InitEnergyReq),
        daily(PACKETID_CS_DailyWelfare_LoadInfo_Req),
        daily(PACKETID_CS_DailyWelfare_DailyGetBackRecordReq),
        PACKETID_CS_KestorRoad_LoadTaskReq,
        daily(PACKETID_CS_GroupBattlt_LeagueInfoNtf_Req),
        PACKETID_CS_TongLingAnimal_Rep,
        daily(PACKETID_CS_TopTeam_Left_Btl_Cnt_Req),
        daily(PACKETID_CS_TopTeam_Icon_Req),
        daily(PACKETID_CS_BloodSoulPurgatory_Initili_Req),
        daily(PACKETID_CS_NijiaMystic_InitReq),
        daily(PACKETID_CS_BloodSoulPurgatory_Customs_Req),
        daily(PACKETID_CS_SixFairyMan_CustomsInitili_Req),
        daily(PACKETID_CS_RebirthRealm_AttributeInitili_Req),
        PACKETID_CS_KestorHelper_Progress_Req,
        daily(PACKETID_CS_Prerogative_Data_Req),
        daily(PACKETID_CS_Prerogative_Data2_Req),
        daily(PACKETID_CS_KestorRoad_ObligatoryCoursesReq),
        PACKETID_CS_NinjaHostel_Init_Req,
        daily(PACKETID_FBB_C2S_LoadDB_Req),
        PACKETID_CS_OstrelMM_JIHUO_Req,
        daily(PACKETID_CS_OstrelMM_GetReward_Req),
        daily(PACKETID_CS_Dark_Bright_Get_Info),
        daily(PACKETID_CS_TransmigrationTrial_BaseInfo_Req),
        PACKETID_C2S_Taboo_Skill_Get_Bag,
        PACKETID_C2S_Taboo_Skill_Get_Learn,
        daily(PACKETID_C2S_Taboo_Tower_Get_Info),
        PACKETID_C2S_Awaken_Get_OnOff_Skill_Info,
        daily(PACKETID_CS_TransmigrationAccessory_BaseInfo_Req),
        daily(PACKETID_C2S_Dungeons_Get_BaseInfo),
        daily(PACKETID_C2S_OnLineLiBao_InforMation),
        daily(PACKETID_CS_Reward_NewInfo),
        PACKETID_CS_Backpack_OnlineExtendInforMation_Req,
        daily(PACKETID_C2S_MAZE_Get_Info),
        daily(PACKETID_C2S_OnLineMicroLogin_Info),
        daily(PACKETID_CS_ConsumeVip_InfoReq),
        daily(PACKETID_CS_WorldMatch_UserInfo),
        Jade_C2S_Load_User_Req, // he wears it in the city
    };
    for (const TStep& step : steps) {
        if (dailyOnly && !step.CountsByDay) continue;
        Guarded("Start", [&] { // one feature that fails must not keep the others from their state
            // A method goes first; WithZero matters only for an entry that has none.
            if (step.Perform) (this->*step.Perform)();
            else if (step.WithZero) SNetworkCore->PacketSend(step.Packet, quint32(0));
            else SNetworkCore->PacketSend(step.Packet);
        });
    }
}

// Hands the anti-addiction logic the address of the store that bears this player's name, so
// StoreName needs the agent, server and user to be known by now.
void TProcessorAccount::LoadLocalStoragelCore() { SLogicsCore->AntiAddiction()->Coerce(&Store::Named(StoreName())); }

// Asks by signal for all the copy classroom counters at once, with their keys as one list.
void TProcessorAccount::CharacterLimitCopyHeroReq() {
    const auto& keys = CONST_COUNTER::KEYS_COUNTER_PRIORITY_COPYCLASSROOM;
    SLogicsCore->SignalPost(CONST_SIGNAL::SIGNALDESTINATION_COUNTER_CopyClassRoom_Req, 0, 0,
                            QList<quint32>(keys.begin(), keys.end()));
}

// The same way of asking as for the copy classroom, but the list holds a single key.
void TProcessorAccount::CharacterLoadMilitaryOrdersLimit() {
    SLogicsCore->SignalPost(CONST_SIGNAL::SIGNALDESTINATION_COUNTER_MilitaryOrdersLimit_Req, 0, 0,
                            QList<quint32>{CONST_COUNTER::KEY_COUNTER_MilitaryOrdersLimit});
}

// The main hero is as good as the map of the last star that he has lit, and better once all are lit.
void TProcessorAccount::CharacterLoadGeneralStar() {
    // Rows of the star maps are numbered from here: a point with MapId 3 belongs to row 17200003.
    constexpr quint32 MAPS = 17200000;
    const TCharacter& character = *SLogicsCore->Character();
    // A StarMapIndex of 0 means that there is no star to look up. Then, as with a missing row, the
    // hero's quality stays as it was.
    const auto point = character.StarMapIndex ? FindRow<TStarPoint>(character.StarMapIndex) : nullptr;
    const auto map = point ? FindRow<TStarMap>(MAPS + quint32(point->MapId)) : nullptr;
    // On a map of quality 4 the hero gets 4 while another star follows, and 5 when the point is
    // the last row.
    if (map && character.MainHero()) character.MainHero()->Quality = map->Quality + (NextRow(*point) ? 0 : 1);
    // Told even when no quality was set, so that listeners get a first value at the start.
    SLobbyNews->MainHeroQuality.Tell();
    TellMoney();
}

void TProcessorAccount::ProcessorOnUserTotalFightingPowerReq() {
    SNetworkCore->PacketSend(PACKETID_CS_Account_UserFightVauleReq, quint32(1), CONST_ACCOUNT::TYPE_FirstFightPowerReq);
}
