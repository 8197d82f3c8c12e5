#include "Processors/Game/Lobby/City/Quests/TProcessorQuest.h"

#include "Externals/TExternalCore.h"
#include "Foundation/Network/TNetworkCore.h"
#include "Foundation/Timing/TTimingCore.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/Streamization/Quests/TUnstreamizerQuests.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/City/Campaign/TProcessorBattleScene.h"
#include "Processors/Game/Lobby/City/MainScene/TProcessorMainScene.h"
#include "Processors/Game/Lobby/City/WorldMap/TProcessorWorldMap.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Processors/Game/Lobby/Shell/Effects/TProcessorLobbyEffect.h"
#include "Processors/Game/Lobby/Shell/FreshGuide/TProcessorFreshGuide.h"
#include "Processors/Game/Lobby/Shell/Shortcuts/TWindowQuestGuide.h"
#include "Processors/Game/Lobby/Shell/Unlock/SlowMovingAnyResource.h"
#include "Processors/Game/Lobby/Shell/Unlock/TProcessorUnlock.h"
#include "Resources/Constants/CONST_COMMON.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_POPTIPS.h"
#include "Resources/Constants/CONST_QUEST.h"

using namespace CONST_COMMON;
using namespace CONST_NETWORK;
using namespace CONST_QUEST;

namespace {
constexpr quint32 QUEST_First = 16100001, TUTORIAL_Action = 201, SECONDS_Day = 24 * 60 * 60;
constexpr qint32 PLOT_TYPE_Task = 1, PLOT_POSITION_Before = 1, PLOT_POSITION_End = 2;

void MoveQuest(TQuest* quest, TQuests& from, TQuests& to) {
    to.Add(quest);
    from.Delete(quest->Identifier());
}
void MoveByState(qint32 state, TQuests& from, TQuests& to) {
    for (qint32 i = 0; i < from.Count();) {
        if (from.At(i)->TaskState == state) MoveQuest(from.At(i), from, to);
        else ++i;
    }
}

qint32 MainLevel() { return qint32(SLogicsCore->Character()->GetMainLevel()); }
} // namespace

qint32 TProcessorQuest::NeededLevel(const TQuest& quest) {
    const auto hero = SLogicsCore->Character()->MainHero();
    return quest.RequirementLevelMin(hero && hero->ReincarnationOneOrTwo > 0);
}

bool TProcessorQuest::IsEarly(const TQuest& quest) {
    return quest.TaskState == STATE_ACCEPT && NeededLevel(quest) > MainLevel();
}

void TProcessorQuest::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TCharacter& character = *SLogicsCore->Character();
    FMain = {&FBaseMainQuest, &character.MainQuestsCanAccept, &character.MainQuestsAlreadyAccept,
             &character.MainQuestComplete};
    FSub = {&FBaseSubQuest, &character.SubQuestsCanAccept, &character.SubQuestsAlreadyAccept,
            &character.SubQuestComplete};
    TProcessorLobbyWindows::Construct(parent, parameters);
    SLobbyNews->Level.Hear<&TProcessorQuest::RoleLevelUp>(this);
    SLobbyNews->Won.Hear<&TProcessorQuest::NotifyKillMonster>(this);
    SLobbyNews->Tips.Hear<&TProcessorQuest::CheckPopTip>(this);
    SetUIModuleID(CONST_MODULES::MODULE_Quest);
    SetLooks(RESOURCESID_Swf_Quest, u"MC_Quest"_s);
    FWindowQuest = Create<TProcessorWindowQuest>(this);
    FWindowQuest->OnTextClick = Bind<&TProcessorQuest::HandleTextClick>(this);
    FWindowQuest->OnClose = [this] { ProcessorClose(); };
    FWindowQuest->AlreadyAcceptMainQuestes = FMain.AlreadyAccept;
    FWindowQuest->AlreadyAcceptSubQuestes = FSub.AlreadyAccept;
    FWindowQuest->CanAcceptMainQuestes = FMain.CanAccept;
    FWindowQuest->CanAcceptSubQuestes = FSub.CanAccept;
}

void TProcessorQuest::PacketRegisterRoutines() {
    TProcessorLobbyWindows::PacketRegisterRoutines();
    using T = TProcessorQuest;
    FPacketRoutines.Register<&T::PerformPacket_SC_SendInforFinish>(PACKETID_SC_Task_CompleteSendInfor, this);
    FPacketRoutines.Register<&T::PerformPacket_SC_QuestActionRet>(PACKETID_SC_Task_QuestActionRet, this);
    FPacketRoutines.Register<&T::PerformPacket_SC_AlreadyAcceptTask>(PACKETID_SC_Task_AlreadyAcceptTaskRet, this);
    FPacketRoutines.Register<&T::PerformPacket_SC_AlreadyFinishTask>(PACKETID_SC_Task_AlreadyFinishTaskRet, this);
}

void TProcessorQuest::SkinDispatch(const Skin& skin) {
    FWindowQuest->Perform_UIDispatch(FClip, MakeShowItems(skin.Clip(u"MC_Details/MC_ShowItems"_s), 4));
}

void TProcessorQuest::MountPerform(ByteBuffer& arguments) {
    TProcessorLobbyWindows::MountPerform(arguments);
    FWindowQuest->Update();
}

void TProcessorQuest::SetQuestGuide(TWindowQuestGuide* panel) {
    FQuestGuide = panel;
    panel->OnTextClick = Bind<&TProcessorQuest::HandleTextClick>(this);
}

// What there is.

void TProcessorQuest::InitQuests() {
    TUnstreamizerQuests().UnstreamizeQuestsByDatabases(FBaseMainQuest, FBaseSubQuest);
    const auto range = [](const TQuests& quests, quint32& least, quint32& most) {
        if (quests.Count() == 0) return;
        least = quests.At(0)->Identifier();
        most = quests.MaxQuestID();
    };
    range(FBaseMainQuest, FQuestID_Main_Min, FQuestID_Main_Max);
    range(FBaseSubQuest, FQuestID_Sub_Min, FQuestID_Sub_Max);
}

quint32 TProcessorQuest::CategoryOf(quint32 quest) const {
    if (quest >= FQuestID_Main_Min && quest <= FQuestID_Main_Max) return QuestCategory_Main;
    if (quest >= FQuestID_Sub_Min && quest <= FQuestID_Sub_Max) return QuestCategory_Branch;
    return QuestCategory_Daily;
}

const TProcessorQuest::TLine* TProcessorQuest::LineOf(quint32 quest) const {
    const quint32 category = CategoryOf(quest);
    return category == QuestCategory_Main ? &FMain : category == QuestCategory_Branch ? &FSub : nullptr;
}

void TProcessorQuest::PerformPacket_SC_AlreadyAcceptTask(TPacket& packet) {
    TUnstreamizerQuests().Unstreamize(packet.Data(), FBaseMainQuest, FBaseSubQuest);
}

void TProcessorQuest::PerformPacket_SC_AlreadyFinishTask(TPacket& packet) {
    TUnstreamizerFinishedQuests().Unstreamize(packet.Data(), FBaseMainQuest, FBaseSubQuest);
}

void TProcessorQuest::PerformPacket_SC_SendInforFinish(TPacket&) {
    for (const TLine& line : {FMain, FSub}) MoveByState(STATE_ALREADYBACK, *line.Base, *line.Complete);
    for (const TLine& line : {FMain, FSub}) MoveByState(STATE_TASKING, *line.Base, *line.AlreadyAccept);
    for (const TLine& line : {FMain, FSub})
        for (TQuest* quest : *line.AlreadyAccept)
            if (const auto city = Feature<TProcessorMainScene>()) city->AddNewQuest(quest);
    for (const TLine& line : {FMain, FSub}) {
        const TQuests& accepted = *line.AlreadyAccept;
        if (FQuestGuide && accepted.Count() > 0)
            FQuestGuide->AddTaskList({accepted.begin(), accepted.end()}, TWindowQuestGuide::TAG_ALREADYACCEPT);
        for (qint32 i = 0; i < accepted.Count(); ++i)
            CheckAndDoCompleteObject(*accepted.At(i), i == accepted.Count() - 1);
    }
    OfferQuests();
    FLoadQuestComplete = true;
    BeginGame();
}

// The first time that the player stands in the city.
void TProcessorQuest::BeginGame() {
    if (const auto city = Feature<TProcessorMainScene>()) city->InitNpcQuest();
    if (const auto guide = Feature<TProcessorFreshGuide>()) guide->StartFreshGuide();
    if (const auto unlock = Feature<TProcessorUnlock>()) unlock->CheckUnlockShortcutsState();
    Open<TProcessorMainScene>();
}

void TProcessorQuest::StateChanged(TQuest& quest) {
    if (const auto city = Feature<TProcessorMainScene>()) city->UpdateQuesteState(&quest);
}

// The walk along each line ends at the first quest that isn't ready, so that they come strictly in their order.
void TProcessorQuest::OfferQuests() {
    const auto done = [this](const TQuest& quest) {
        return bool(FMain.Complete->GetQuestByIdentifier(quint32(quest.PreQuestId)));
    };
    while (const auto next = FMain.Base->At(0)) {
        const bool nothingToDo = FMain.AlreadyAccept->Count() == 0 && FMain.CanAccept->Count() == 0;
        if ((next->PreQuestId != 0 && !done(*next)) || (NeededLevel(*next) > MainLevel() && !nothingToDo)) break;
        Offer(FMain);
    }
    while (FSub.Base->Count() > 0 && done(*FSub.Base->At(0))) Offer(FSub);
}

void TProcessorQuest::Offer(const TLine& line) {
    TQuest* quest = line.Base->At(0);
    quest->TaskState = STATE_ACCEPT;
    MoveQuest(quest, *line.Base, *line.CanAccept);
    if (FQuestGuide) FQuestGuide->AddTask(quest, TWindowQuestGuide::TAG_CANACCEPT);
    if (const auto city = Feature<TProcessorMainScene>()) city->AddNewQuest(quest);
}

void TProcessorQuest::CheckAndDoCompleteObject(TQuest& quest, bool refresh) {
    const bool runs = quest.EventType == QuestEventTypeJustRun, kills = quest.EventType == QuestEventTypeKillMonster;
    if (!runs && !kills) return;
    if (runs || quest.CurrentfKillTime >= quest.KillTime) {
        quest.TaskState = STATE_TASKBACK;
        StateChanged(quest);
    }
    if (FQuestGuide) FQuestGuide->UpdateTaskInfor(&quest, refresh);
}

void TProcessorQuest::NotifyKillMonster(quint32 stage, qint32 count) {
    for (const TLine& line : {FMain, FSub})
        for (TQuest* quest : *line.AlreadyAccept) {
            if (quest->EventType != QuestEventTypeKillMonster || quint32(quest->CampId) != stage) continue;
            quest->CurrentfKillTime += count;
            CheckAndDoCompleteObject(*quest);
        }
}

void TProcessorQuest::RoleLevelUp() {
    if (!FLoadQuestComplete) return;
    if (FQuestGuide) FQuestGuide->UpdateTaskInfor(FMain.CanAccept->At(0), true); // others may have waited for the level
    OfferQuests();
    if (const auto city = Feature<TProcessorMainScene>()) city->UpdateNpc();
}

// When the story is over, each day has work of its own.
void TProcessorQuest::CheckPopTip() {
    const bool over = FLoadQuestComplete && FMain.Complete->Count() > 0 &&
                      FMain.Base->Count() + FMain.CanAccept->Count() + FMain.AlreadyAccept->Count() == 0;
    const quint32 today = (STimingCore->GetServerTick() - STimingCore->TimezoneOffset()) / SECONDS_Day + 1;
    if (over && std::exchange(FTippedDay, today) != today) SLobbyNews->Tip.Tell(CONST_POPTIPS::POPTIP_StoryOver);
}

// What the player does.

void TProcessorQuest::NotifyNpcTaskClick(TQuest* quest, quint32 npc) {
    const qint32 state = quest->TaskState;
    if (state == STATE_ACCEPT && quint32(quest->AcceptTaskNpc) == npc)
        PerformPacket_CS_UserTaskReq(ACTIONID_ACCEPT, quest->Identifier());
    else if (state == STATE_TASKBACK && quint32(quest->BackTaskNpc) == npc)
        PerformPacket_CS_UserTaskReq(ACTIONID_COMPLETE, quest->Identifier());
    else if (state != STATE_ALREADYBACK) HandleSearchWay(quest);
}

void TProcessorQuest::PerformPacket_CS_UserTaskReq(quint8 action, quint32 quest) {
    SNetworkCore->PacketSend(PACKETID_CS_Task_QuestActionReq, TQuestActionRequest{qint32(quest), action});
    if (FStatisticsVect.isEmpty()) {
        const Value reported = ConfigValueOrNone(CONST_CONFIGVALUE::GUIDE_STATISTICS);
        for (qint32 i = 0; i < reported.Count(); ++i) FStatisticsVect += reported[i].ToUInt();
    }
    if (FStatisticsVect.contains(quest)) SExternalCore->BrazilLogQuestLog(quest, action + 1u);
}

void TProcessorQuest::PerformPacket_SC_QuestActionRet(TPacket& packet) {
    const auto done = packet.Read<TTaskAction>();
    if (done.ResultCode != 0) return EffectGenerateTextByErrorCode(done.ResultCode);
    TutorialNextStep(TUTORIAL_Action);
    const auto quest = quint32(done.QuestID);
    if (done.ActionID == ACTIONID_ACCEPT) QuestAccepted(quest);
    else if (done.ActionID == ACTIONID_COMPLETE) QuestCompleted(quest);
    else if (done.ActionID == ACTIONID_CANCLE) QuestCancelled(quest);
}

void TProcessorQuest::QuestAccepted(quint32 identifier) {
    const TLine* line = LineOf(identifier);
    if (!line) return;
    const Held<TQuest> quest = line->CanAccept->GetQuestByIdentifier(identifier).Get();
    if (quest) {
        MoveQuest(quest, *line->CanAccept, *line->AlreadyAccept);
        if (FQuestGuide) FQuestGuide->DeleteTask(quest);
    }
    // The story looks for its scene among the quests that were accepted.
    if (line == &FMain) SLobbyNews->Story.Tell({PLOT_TYPE_Task, PLOT_POSITION_Before, identifier, {}});
    if (!quest) return;
    quest->TaskState = quest->EventType == QuestEventTypeJustRun ? STATE_TASKBACK : STATE_TASKING;
    if (FQuestGuide) FQuestGuide->AddTask(quest, TWindowQuestGuide::TAG_ALREADYACCEPT);
    StateChanged(*quest);
    if (const auto effects = Feature<TProcessorLobbyEffect>()) effects->ImportUserAcceptTask();
}

void TProcessorQuest::QuestCompleted(quint32 identifier) {
    SlowMovingAnyResource::HandleQuest(qint32(identifier));
    const TLine* line = LineOf(identifier);
    const Held<TQuest> quest = line ? line->AlreadyAccept->GetQuestByIdentifier(identifier).Get() : nullptr;
    if (!quest) return;
    // After a side quest it would tell how the main one ends, which is still to come.
    if (line == &FMain) SLobbyNews->Story.Tell({PLOT_TYPE_Task, PLOT_POSITION_End, identifier, {}});
    MoveQuest(quest, *line->AlreadyAccept, *line->Complete);
    quest->TaskState = STATE_ALREADYBACK;
    if (FQuestGuide) FQuestGuide->DeleteTask(quest);
    StateChanged(*quest);
    OfferQuests();
    CheckPopTip();
    if (const auto effects = Feature<TProcessorLobbyEffect>()) effects->ImportUserCompleteTask();
    if (const auto city = Feature<TProcessorMainScene>()) city->UpdateNpc();
    if (const auto guide = Feature<TProcessorFreshGuide>()) guide->FreshGuideCompleteQuest(quest);
}

void TProcessorQuest::QuestCancelled(quint32 identifier) {
    const TLine* line = LineOf(identifier);
    const auto quest = line ? line->AlreadyAccept->GetQuestByIdentifier(identifier) : nullptr;
    if (quest && FQuestGuide) FQuestGuide->DeleteTask(quest);
}

// Going there.

void TProcessorQuest::HandleTextClick(const QString& text) {
    const quint32 identifier = text.toUInt();
    const TLine* line = LineOf(identifier);
    if (!line) return;
    auto quest = line->AlreadyAccept->GetQuestByIdentifier(identifier);
    if (!quest) quest = line->CanAccept->GetQuestByIdentifier(identifier);
    if (!quest) return;
    TQuest* const instead = IsEarly(*quest) ? SideQuestToDo() : nullptr;
    HandleSearchWay(instead ? instead : quest.Get());
}

// It leads to the level that the story waits for. The last ones bring the most.
TQuest* TProcessorQuest::SideQuestToDo() const {
    for (const TQuests* quests : {FSub.AlreadyAccept, FSub.CanAccept})
        for (qint32 i = quests->Count(); i-- > 0;)
            if (TQuest* quest = quests->At(i); !IsEarly(*quest)) return quest;
    return nullptr;
}

void TProcessorQuest::ManticSearchWay() { HandleTextClick(QString::number(QUEST_First)); }

void TProcessorQuest::HandleSearchWay(TQuest* quest) {
    const qint32 position = SLogicsCore->Character()->RoleSencePosition;
    if (position == SCENEPOSITION_BATTLESENCE) {
        if (const auto stage = Feature<TProcessorBattleScene>()) stage->SetGotoTarget();
        return;
    }
    const bool onMap = position == SCENEPOSITION_WORLDMAP || position == SCENEPOSITION_BATTLESENCE_AUTO; // or sweeping
    if (position != SCENEPOSITION_MAINCITY && !onMap) return;
    if (!onMap) {
        SLogicsCore->SetAutoSearching(true);
        SLogicsCore->SetAutoSearchQuest(quest);
        if (const auto city = Feature<TProcessorMainScene>()) city->AutoSearchWay(quest);
        return;
    }
    qint32 kind = TProcessorWorldMap::SELECT_NONE;
    quint32 city = 0, stage = 0;
    if (quest->TaskState == STATE_TASKING) {
        kind = TProcessorWorldMap::SELECT_CITY;
        city = quint32(quest->CityID);
        stage = quint32(quest->CampId);
    } else if (quest->TaskState == STATE_ACCEPT || quest->TaskState == STATE_TASKBACK) {
        kind = TProcessorWorldMap::SELECT_HOME;
        city = quint32(quest->TaskState == STATE_ACCEPT ? quest->AcceptTaskNpcCityID : quest->BackTaskNpcCityID);
    }
    if (const auto map = Feature<TProcessorWorldMap>()) map->SetGotoTarget(kind, city, stage, true);
    SLogicsCore->SetAutoSearching(true);
    SLogicsCore->SetAutoSearchQuest(quest);
}
