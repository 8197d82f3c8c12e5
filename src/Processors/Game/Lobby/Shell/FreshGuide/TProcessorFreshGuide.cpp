/*
 * Leads a new player through a table of steps, each with an arrow, a text and perhaps an action.
 * StartFreshGuide reads the saved progress and picks the first step; after that, tutorial signals,
 * completed quests and unlocked buttons move FCurrentFreshSetep. EnterStep then shows the arrow of
 * the step and performs its action. FCurrentFreshSetepStore is the step last reported to the
 * server and may differ from the current one. ConstructArrows and SetRelationModule have to run
 * before arrows can show and point at their targets.
 */
#include "Processors/Game/Lobby/Shell/FreshGuide/TProcessorFreshGuide.h"

#include "Foundation/Network/TNetworkCore.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/Signals/TSignal.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/City/Quests/TProcessorQuest.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Processors/Game/Lobby/Heroes/TacticalDeployment/TProcessorTacticalDeployment.h"
#include "Processors/Game/Lobby/Shell/Chat/TProcessorChat.h"
#include "Processors/Game/Lobby/Shell/Shortcuts/TProcessorShortcuts.h"
#include "Resources/Constants/CONST_CHAT.h"
#include "Resources/Constants/CONST_COMMON.h"
#include "Resources/Constants/CONST_FRESHGUIDE.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_QUEST.h"
#include "Resources/Constants/CONST_SIGNAL.h"
#include "Resources/Strings/STRING_COMMON.h"
#include "Resources/Strings/STRING_FRESHGUIDE.h"

using namespace CONST_FRESHGUIDE;
using namespace CONST_NETWORK;
using namespace CONST_SHORTCUTS;

namespace {
// Scenes in which the guide has nothing to say.
constexpr FixedList OtherScenes{PACKETID_SC_Enter_CityDefend, PACKETID_SC_Enter_FightPet,
                                PACKETID_SC_Enter_OrganizationWar, PACKETID_SC_Enter_TraitorAttack,
                                PACKETID_SC_Enter_OrganizeBossStage};
// What a step's RelationModule stands for.
constexpr FixedList<Text, 26> Relations{u"TUIRoleNpc",
                                        u"TWindowWelcome",
                                        u"TLayerNpcDialog",
                                        u"TWindowQuestGuide",
                                        u"",
                                        u"TProcessorHeros",
                                        u"TProcessorTacticalDeployment",
                                        u"TProcessorSmithy",
                                        u"TProcessorPet",
                                        u"TProcessorGeneralStar",
                                        u"TProcessorShortcuts",
                                        u"TWindowFamily",
                                        u"TProcessorMountPoint",
                                        u"TProcessorBigDipper",
                                        u"TProcessorTalisman",
                                        u"TProcessorKillHeros",
                                        u"TProcessorDailySign",
                                        u"TProcessorTavern",
                                        u"TProcessorArena",
                                        u"",
                                        u"TProcessorBigDipper",
                                        u"TProcessorTreasureMap",
                                        u"TProcessorDizozHero",
                                        u"TProcessorDailyQuest",
                                        u"TProcessorCopyClassroom",
                                        u"TProcessorRamen"};
// RELATION_Quests is the index of TWindowQuestGuide in Relations, counted from 0. New names belong
// at the end of that list, because the steps refer to its entries by index.
constexpr qint32 RELATION_Quests = 3, TUTORIAL_QuestAction = 201;
constexpr quint32 HERO_Deployed = 11100101, POSITION_Deployed = 1;
constexpr qint32 DISTANCE_Button = 10;
constexpr FixedList<quint32, 2> StepsToDress{70500140, 70500171}; // they point to the first thing in his bag
constexpr quint32 STEPID_Deploy = 70500083, STEPID_Invite = 70500172, HERO_Invited = 12100001;

// Before he was told.
bool HasDone(quint32 step, const TNewGuide& row) {
    TCharacter& player = *SLogicsCore->Character();
    // A step is done when its goal is already reached; EnterStep then shows no arrow but still
    // performs the step's action.
    if (row.RelationModule == RELATION_Quests && player.MainQuestComplete.GetQuestByIdentifier(QUESTID_Chief))
        return true; // he has long found his quests
    // These steps need a thing to point to, so they count as done once Equipments is empty.
    if (StepsToDress.Contains(step)) return player.Equipments().Count() == 0;
    if (step == STEPID_Invite) return bool(player.Heros.GetHeroByIdentifier(HERO_Invited));
    // Done when every hero has a position above 0, so one hero without a position keeps the arrow.
    // The other steps are never done beforehand.
    return step == STEPID_Deploy &&
           std::ranges::all_of(player.Heros, [](const THero* hero) { return hero->FightPosition > 0; });
}

// The step for a new button; 0: there is none.
quint32 StepOfButton(quint32 position, quint32 type) {
    // The two lists run in parallel: the place of the type in the first gives the step in the
    // second. A type that isn't listed, or one beyond the end of the steps, gives 0.
    const auto find = [&](const auto& types, const auto& steps) -> quint32 {
        const int index = types.IndexOf(type);
        return index < 0 || index >= steps.Count() ? 0 : steps[index];
    };
    if (position == POSITION_Function) return find(FUNCTIONS_TYPE, AppearNewFunctionTriggerFreshTaskID);
    if (position == POSITION_Activity) return find(ACTIVITYS_TYPE, AppearNewActivityFunctionTriggerFreshTaskID);
    return 0;
}
} // namespace

void TProcessorFreshGuide::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyWindows::Construct(parent, parameters);
    SetVisible(true); // beside what is open
    SLobbyNews->Family.Hear<&TProcessorFreshGuide::UpdateFamily>(this);
    SLobbyNews->Scene.Hear(this, [this](quint32 packet) {
        if (OtherScenes.Contains(packet)) EnterOtherScene();
    });
    SLobbyNews->Unlocked.Hear<&TProcessorFreshGuide::UnlockNewFunction>(this);
    SetUIModuleID(CONST_MODULES::MODULE_FreshGuide);
    // Undoes the BarrierActuate of ShowDialog when a button of either dialog is clicked.
    const auto release = [this](TWindowFreshGuide* dialog) { BarrierDeactuate(dialog); };
    FWindowWelcome = Create<TWindowWelcome>(this);
    FWindowWelcome->OnClickBtn = release;
    FWindowFamily = Create<TWindowFamily>(this);
    FWindowFamily->OnClickBtn = release;
    FWindowFamily->OnEffectText = Bind<&TProcessorFreshGuide::ProcessorsOnEffectText>(this);
    FWindowFamily->OnHintMove = Bind<&TProcessorFreshGuide::UIComponentsHintOnOver>(this);
    FWindowFamily->OnHintOut = [this](TInventory&) { UIComponentsHintOnOut(); };
    SetRelationModule(FWindowWelcome);
    SetRelationModule(FWindowFamily);
    Load();
}

// The index in layers is the RelationLayer of the steps. Until this has run FArrows is empty,
// which is why the other methods test an arrow before they use it.
void TProcessorFreshGuide::ConstructArrows(std::array<TUIComponent*, COUNT_Layers> layers) {
    FMountPoints = layers;
    for (int i = 0; i < COUNT_Layers; ++i) {
        FArrows[i] = Create<TUIArrow>(layers[i]);
        FArrows[i]->Load();
    }
    // Starts with all three layers hidden; -1 matches none of them.
    ShowLayer(-1);
}

void TProcessorFreshGuide::PacketRegisterRoutines() {
    TProcessorLobbyWindows::PacketRegisterRoutines();
    using T = TProcessorFreshGuide;
    FPacketRoutines.Register<&T::PacketPerform_SC_PunyFamilyRet>(PACKETID_SC_FreshGuide_PunyFamilyRet, this);
    FPacketRoutines.Register<&T::PacketPerform_SC_Step2ReadRet>(PACKETID_SC_FreshGuide_Step2ReadRet, this);
}

void TProcessorFreshGuide::SetRelationModule(DisplayNode* target) {
    if (!target) return;
    // Targets are matched by their class name, so the order in which they come doesn't matter. The
    // loop goes on after a match because a name can stand twice: TProcessorBigDipper fills the
    // places 13 and 20.
    const QString name = ClassName(*target);
    for (int i = 0; i < Relations.Count(); ++i)
        if (QString(Relations[i]) == name) FArrowRelationModule[i] = target;
}

QStringList TProcessorFreshGuide::RelationClasses() { return {Relations.begin(), Relations.end()}; }

// The start.

void TProcessorFreshGuide::StartFreshGuide() {
    const TCharacter& character = *SLogicsCore->Character();
    const QString& progress = character.FreshGuideProgress;
    const qsizetype separator = progress.indexOf(FreshGuideSeparationChar);
    // The progress is the step, a separator and a string with one digit for each first-use guide,
    // 1 once it was shown. A plain 0 stands for a new player, who gets the initial digits.
    FFunctionGuideJudgeStr = progress == u"0"_s ? QString(FunctionGuideInitString) : progress.mid(separator + 1);
    // Without a separator indexOf gives -1, which max turns into 0: left(0) is empty and toUInt
    // makes it step 0.
    FCurrentFreshSetep = progress.left(std::max<qsizetype>(separator, 0)).toUInt();
    FCurrentFreshSetepStore = FCurrentFreshSetep;
    const bool hasFamily = character.Country != 0;
    if (!hasFamily) FWindowFamily->Load();
    // There are three cases. With the family quest complete but no family, the player is asked to
    // choose one; with a family, the channel opens and the chief may follow; before that quest,
    // the steps go on where they were saved.
    if (character.MainQuestComplete.GetQuestByIdentifier(QUESTID_Family)) {
        if (!hasFamily) Enter(STEPID_Family);
        else OpenFamilyChannel();
        if (hasFamily) LeadToChief();
    } else if (FCurrentFreshSetep < FRESHGUIDE_ENDID) {
        // The saved step is behind him, so the next one is taken: a saved 70500083 goes on with
        // 70500084. A new player has 0, which max lifts to the base, and begins with the first
        // row.
        FCurrentFreshSetep = std::max(FCurrentFreshSetep, FRESHGUIDE_BASEID) + 1;
        if (const auto quest = character.MainQuestsAlreadyAccept.GetQuestByIndex(0)) SkipToQuest(*quest);
        EnterStep();
    }
    // Set last: until then NotifyFreshGuideEventHappen lets no event move the steps.
    FStartFreshStep = true;
}

// Who has his family, and has already gone on to the chief.
void TProcessorFreshGuide::LeadToChief() {
    const TCharacter& character = *SLogicsCore->Character();
    const auto chief = character.MainQuestsAlreadyAccept.GetQuestByIdentifier(QUESTID_Chief);
    const bool wentOn = chief || character.MainQuestComplete.GetQuestByIdentifier(QUESTID_Chief);
    // Step() finds nothing for 0, so later events leave the guide at rest unless something enters
    // a step anew.
    if (wentOn) FCurrentFreshSetep = 0; // or the last step would lead him to the stars afterwards
    // The arrow is only for a quest that is still being worked on; one that is ready to hand in,
    // or already complete, gets none.
    if (chief && chief->TaskState == CONST_QUEST::STATE_TASKING) Enter(STEPID_Chief);
}

// Whoever accepted a quest while an arrow led him elsewhere isn't told to accept it, nor to do what he has done.
void TProcessorFreshGuide::SkipToQuest(const TQuest& accepted) {
    const TFreshStep* step = Step();
    if (!step) return;
    // If the current step would end with a quest action, accepting the quest has ended it, so the
    // next step is taken. If the step neither ends nor begins with a quest action, it stays as it
    // is.
    if (step->Row->CompleteIndex == TUTORIAL_QuestAction) FCurrentFreshSetep = step->Row->NextTaskID;
    else if (step->Row->TriggerIndex != TUTORIAL_QuestAction) return;
    // When the quest's task is already fulfilled, follows NextTaskID to the last step of the
    // chain, the one whose NextTaskID is 0.
    const bool done = accepted.TaskState == CONST_QUEST::STATE_TASKBACK;
    while (done && (step = Step()) && step->Row->NextTaskID != 0) FCurrentFreshSetep = step->Row->NextTaskID;
}

// Events.

void TProcessorFreshGuide::LogicsPerform() {
    TProcessorLobbyWindows::LogicsPerform();
    // Takes all waiting signals at once. A code that starts a first-use guide is used up by it and
    // doesn't reach the normal steps.
    while (const auto signal = SLogicsCore->SignalRetrieve(CONST_SIGNAL::SIGNALDESTINATION_LobbyTutorial))
        if (const quint32 code = signal->Identifier(); !FunctionFirstUseGuide(code)) NotifyFreshGuideEventHappen(code);
    TFreshStep* step = Step();
    // Only a step at a shortcut button needs this: its button can move or vanish, so the position
    // is asked for again on each call.
    if (!step || !step->AtButton) return;
    const TCoordinate before = step->ArrowPosition;
    const bool shows = PointTo(*step, step->Position, step->Type) &&
                       SLogicsCore->Character()->RoleSencePosition == CONST_COMMON::SCENEPOSITION_MAINCITY;
    // The arrow is set up again only when the position has changed. Its visibility is set on each
    // call, since it also depends on the scene that the player is in.
    if (step->ArrowPosition != before) Point(*step);
    const qint32 layer = step->Row->RelationLayer;
    if (layer >= 0 && layer < COUNT_Layers && FArrows[layer]) FArrows[layer]->SetVisible(shows);
}

bool TProcessorFreshGuide::FunctionFirstUseGuide(quint32 code) {
    const int index = FunctionGuideID_Array.IndexOf(code);
    // Goes on only for a listed code whose digit is still 0. Before StartFreshGuide the string is
    // empty, so each index is out of range and the code is left to the normal steps.
    if (index < 0 || index >= FFunctionGuideJudgeStr.size() || FFunctionGuideJudgeStr[index] != u'0') return false;
    // The digit has to change before SendProgress, which sends the whole string. The step sent
    // along is the stored one, so a first-use guide doesn't alter how far the player has come.
    FFunctionGuideJudgeStr[index] = u'1';
    SendProgress(FCurrentFreshSetepStore);
    Enter(FunctionGuideTriggerTaskID[index]);
    return true;
}

// One event can end a step and begin the next one.
void TProcessorFreshGuide::NotifyFreshGuideEventHappen(quint32 code) {
    const TCharacter& character = *SLogicsCore->Character();
    // Stands before the test of FStartFreshStep, so the family dialog can come back even when no
    // step is current.
    if (code == TUTORIAL_QuestAction && character.Country == 0 &&
        character.MainQuestComplete.GetQuestByIdentifier(QUESTID_Family))
        return Enter(STEPID_Family); // he closed the window without a choice
    const TFreshStep* step = FStartFreshStep ? Step() : nullptr;
    if (!step) return;
    // Ending a step only moves the number; the arrow stays hidden until the trigger of the new
    // step comes. TelesportCode instead jumps to its target and enters it at once.
    if (code == quint32(step->Row->CompleteIndex)) {
        EndStep(*step);
        FCurrentFreshSetep = step->Row->NextTaskID;
    } else if (code == quint32(step->Row->TelesportCode)) {
        Enter(quint32(step->Row->TelesportTargetID));
    }
    // Looked up again because the number may have changed. If code 201 ends one step and is also
    // the TriggerIndex of the next, that next step begins within the same call.
    step = Step();
    if (step && code == quint32(step->Row->TriggerIndex)) EnterStep();
}

void TProcessorFreshGuide::FreshGuideCompleteQuest(TQuest* quest) {
    // Both lists are parallel: the quest at place n enters the step at place n of the other.
    // Quests that aren't listed change nothing.
    const int index = CompleteTaskHandlePoint.IndexOf(quest->Identifier());
    if (index >= 0) Enter(CompleteTaskTriggerFreshTaskID[index]);
}

void TProcessorFreshGuide::UnlockNewFunction(quint32 position, quint32 type) {
    const quint32 found = StepOfButton(position, type);
    // The string is empty before StartFreshGuide has read the progress; a button unlocked by then
    // starts no step.
    if (FFunctionGuideJudgeStr.isEmpty() || found == 0) return;
    FCurrentFreshSetep = found;
    // The position has to be known before EnterStep, which shows no arrow for a step whose
    // position is still zero.
    if (TFreshStep* step = Step()) PointTo(*step, position, type);
    EnterStep();
}

void TProcessorFreshGuide::UpdateFamily() {
    FWindowFamily->UpdateFamily();
    OpenFamilyChannel();
}

void TProcessorFreshGuide::OpenFamilyChannel() {
    if (const auto chat = Feature<TProcessorChat>())
        chat->ProcessorActivatingChannel(CONST_CHAT::CHANNEL_TYPE_Country, true);
}

// Steps.

TProcessorFreshGuide::TFreshStep* TProcessorFreshGuide::Step() {
    if (FFreshSteps.size() <= 1) { // the tables come after the guide
        // The empty first entry makes the index equal to the distance from FRESHGUIDE_BASEID: the
        // base plus 1 is the first row. This relies on rows whose numbers follow one another
        // without gaps. While the table is empty, each call tries again.
        FFreshSteps = {{}};
        for (const TNewGuide* row : AllRows<TNewGuide>()) FFreshSteps.push_back({row, {row->ArrowX, row->ArrowY}});
    }
    // The subtraction is unsigned, so a step below the base wraps round to a huge index and fails
    // the test below, as the base itself does with 0.
    const quint32 index = FCurrentFreshSetep - FRESHGUIDE_BASEID;
    return index > 0 && index < FFreshSteps.size() ? &FFreshSteps[index] : nullptr;
}

void TProcessorFreshGuide::Enter(quint32 step) {
    FCurrentFreshSetep = step;
    EnterStep();
}

void TProcessorFreshGuide::EnterStep() {
    TFreshStep* step = Step();
    if (!step) return;
    const int button = IDNeedReposition.IndexOf(FCurrentFreshSetep);
    // These steps point to a shortcut button, so the position from the table is replaced by where
    // that button is now.
    if (button >= 0) PointTo(*step, POSITION_Function, IDNeedRepositionLocation[button]);
    // A step without an arrow has the position zero. HasDone comes first, so that the arrow isn't
    // set up for a goal already reached.
    const bool points =
        !HasDone(FCurrentFreshSetep, *step->Row) && Point(*step) && step->ArrowPosition != TCoordinate();
    ShowLayer(points ? step->Row->RelationLayer : -1);
    // Performed whether or not an arrow shows, and last, because the final step's action can enter
    // the chief's step from here; anything after it would work on the wrong step.
    Perform(step->Row->SpecialHandleID);
}

bool TProcessorFreshGuide::Point(const TFreshStep& step) {
    const TNewGuide& row = *step.Row;
    // False means that there is no arrow to show: the row names no layer, or ConstructArrows
    // hasn't run. A missing target doesn't count as a failure; the arrow then gets null.
    if (row.RelationLayer < 0 || row.RelationLayer >= COUNT_Layers || !FArrows[row.RelationLayer]) return false;
    const bool known = row.RelationModule >= 0 && row.RelationModule < qint32(FArrowRelationModule.size());
    DisplayNode* target = known ? FArrowRelationModule[row.RelationModule].Get() : nullptr;
    const auto bars = step.AtButton ? Feature<TProcessorShortcuts>() : nullptr;
    // A button in a folded bar can't be seen, so the message is wrapped in a text made for that
    // case.
    const bool folded = bars && bars->IsFoldedAway(step.Position, step.Type);
    FArrows[row.RelationLayer]->SetArrowInfor(target, step.ArrowPosition,
                                              folded ? STRING_FRESHGUIDE::FORMAT_FoldedAway.Arg(row.GuideMessage)
                                                     : row.GuideMessage);
    return true;
}

void TProcessorFreshGuide::EndStep(const TFreshStep& step) {
    // Only key steps are saved, and what is saved is SendIndex rather than the step's own number.
    // A player who leaves between two key steps resumes from the earlier one.
    if (step.Row->IfKeyNode) SendProgress(step.Row->SendIndex);
    ShowLayer(-1);
}

bool TProcessorFreshGuide::Greets() const { return FWindowWelcome->Visible() || FWindowFamily->Visible(); }

bool TProcessorFreshGuide::PointsToLowerBar() const {
    return std::ranges::any_of(FArrows, [](const auto& arrow) { return arrow && arrow->PointsDown(); });
}

// Shows one layer and hides the others, mount point and arrow together; -1 hides all.
void TProcessorFreshGuide::ShowLayer(int layer) {
    for (int i = 0; i < COUNT_Layers; ++i) {
        if (!FArrows[i]) continue;
        FMountPoints[i]->SetVisible(i == layer);
        FArrows[i]->SetVisible(i == layer);
    }
}

bool TProcessorFreshGuide::PointTo(TFreshStep& step, quint32 position, quint32 type) {
    if (!FParameters || !FParameters->OnQueryShortcutCoordinate) return false;
    // Noted before the coordinate is asked for: if the button has no place yet, LogicsPerform sees
    // AtButton and tries again.
    step.AtButton = true;
    step.Position = position;
    step.Type = type;
    TCoordinate button;
    if (!FParameters->OnQueryShortcutCoordinate(position, type, button)) return false;
    // The arrow stands 10 to the left of the button's coordinate: a button at (500, 560) gives
    // (490, 560). Without a coordinate the old position is kept.
    step.ArrowPosition = {button.X() - DISTANCE_Button, button.Y()};
    return true;
}

void TProcessorFreshGuide::Perform(qint32 action) {
    // An action that isn't listed does nothing. The features are looked up each time and may be
    // missing, in which case the step goes on without its action.
    switch (action) {
    case HandleIndex_ShowWelcomeView:
        return ShowDialog(FWindowWelcome);
    case HandleIndex_AutoSearchWay:
        if (const auto quests = Feature<TProcessorQuest>()) quests->ManticSearchWay();
        return;
    case HandleIndex_AutoSetDeployment:
        if (const auto formation = Feature<TProcessorTacticalDeployment>())
            formation->AutoSetDeployment(HERO_Deployed, POSITION_Deployed);
        return;
    case HandleIndex_ShowFamilyView:
        return ShowDialog(FWindowFamily);
    case HandleIndex_CompleteFreshGuide:
        CompleteFreshGuide();
        return LeadToChief();
    }
}

void TProcessorFreshGuide::ShowDialog(TWindowFreshGuide* dialog) {
    // A dialog that is already open is left alone, so BarrierActuate isn't called a second time
    // for the one release that its button brings.
    if (dialog->Visible()) return;
    if (!dialog->IsResourcesLoadCompleted()) dialog->Load();
    BarrierActuate(dialog);
    dialog->SetVisible(true);
}

void TProcessorFreshGuide::CompleteFreshGuide() {
    ShowLayer(-1);
    // Reports the end number, so that the next StartFreshGuide no longer takes the branch that
    // resumes the steps.
    SendProgress(FRESHGUIDE_ENDID);
    EffectGenerateText(STRING_COMMON::STRING_PassFreshGuide);
}

// The server.

void TProcessorFreshGuide::SendProgress(quint32 step) {
    // Remembered because a first-use guide sends the progress again and must repeat this step, not
    // the one that the arrow happens to show.
    FCurrentFreshSetepStore = step;
    SNetworkCore->PacketSend(PACKETID_CS_FreshGuide_CompleteStepReq,
                             FormatString_FreshGuide.Arg(step, FFunctionGuideJudgeStr));
}

void TProcessorFreshGuide::PacketPerform_SC_PunyFamilyRet(TPacket& packet) {
    // The byte with the family is read only after Succeeded has accepted the packet.
    if (Succeeded(packet)) FWindowFamily->SetPunyFamily(packet.Read<quint8>());
}

void TProcessorFreshGuide::PacketPerform_SC_Step2ReadRet(TPacket& packet) {
    QString text;
    CountedText<quint16>::Read(packet.Data(), text);
    SLogicsCore->SetAutoFightString(text);
}
