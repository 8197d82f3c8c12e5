/*
 * Runs the daily tasks: cards to accept, cancel, finish or buy off a task, and awards for the
 * points collected. The state lives in the character's task object, which the packet handlers
 * change and UpdateTasks and UpdatePoints draw from. Buttons only send requests; the cards change
 * when the answer arrives. Packets may come before the window has its looks, so the handlers
 * always update the state, and drawing is skipped until there is something to draw on.
 */
#include "Processors/Game/Lobby/Daily/DailyQuest/TProcessorDailyQuest.h"

#include "Foundation/Network/TNetworkCore.h"
#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DailyTask/TDailytask.h"
#include "Logics/DatebaseVO/RowItems.h"
#include "Logics/DatebaseVO/VO/SignInRows.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/City/MainScene/TProcessorMainScene.h"
#include "Processors/Game/Lobby/LobbyTables.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_POPTIPS.h"
#include "Resources/Constants/CONST_SHORTCUTS.h"
#include "Resources/Constants/CONST_SYSTEMLANGUAGE.h"
#include "Resources/Strings/STRING_COMMON.h"
#include "Resources/Strings/STRING_DAILYTASK.h"
#include "Utilities/TGameUtil.h"

using namespace CONST_NETWORK;
using namespace CONST_SHORTCUTS;
using namespace STRING_DAILYTASK;

namespace {
constexpr quint32 RESOURCESID_DAILY_QUEST = 0x07000000 + CONST_MODULES::MODULE_DailyQuest;
// Asks with the index of an award and gets back the bits of all awards taken.
constexpr Exchange<quint8, quint16> DailyTaskAward{PACKETID_CS_DailyTask_RewardReq, PACKETID_SC_DailyTask_RewardRet};
constexpr quint32 LEVEL_Start = 2, TUTORIAL_Open = 2100, TUTORIAL_Close = 2104;

// Finds the card that holds the pressed button. The handlers use the result as an index without
// looking at it, so they may be bound only to buttons inside a card.
template <class Card, size_t N> int CardOf(const Card (&cards)[N], const EventTarget* button) {
    const auto* node = dynamic_cast<const DisplayNode*>(button);
    for (size_t i = 0; i < N; ++i)
        if (cards[i].Clip->Contains(node)) return int(i);
    return -1;
}

// The first of them, which says enough.
QString RewardText(const QList<TDailyTaskReward>& rewards, Text sign) {
    if (rewards.isEmpty()) return {};
    const TDailyTaskReward& reward = rewards.first();
    return STRING_COMMON::GetItemNameByType(qint32(reward.Type), qint32(reward.Code)) + sign +
           QString::number(reward.Amount);
}
} // namespace

void TProcessorDailyQuest::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyWindows::Construct(parent, parameters);
    SetUIModuleID(CONST_MODULES::MODULE_DailyQuest);
    SetLooks(RESOURCESID_DAILY_QUEST, u"MC_DailyQuest"_s);
    // This is the character's own object and not a copy, so what the handlers change here is
    // changed there too.
    FDailytask = SLogicsCore->Character()->DailyTask().Get();
}

void TProcessorDailyQuest::PacketRegisterRoutines() {
    TProcessorLobbyWindows::PacketRegisterRoutines();
    using T = TProcessorDailyQuest;
    FPacketRoutines.Register<&T::PacketPerform_SC_InfoRet>(PACKETID_SC_DailyTask_InfoRet, this);
    FPacketRoutines.Register<&T::PacketPerform_SC_TaskRet>(PACKETID_SC_DailyTask_TaskRet, this);
    FPacketRoutines.Register<&T::PacketPerform_SC_FreshRet>(PACKETID_SC_DailyTask_FreshRet, this);
    FPacketRoutines.Register<&T::PacketPerform_SC_TargetTaskFreshRet>(PACKETID_SC_DailyTask_TargetTaskFreshRet, this);
    FPacketRoutines.Register<&T::PacketPerform_SC_FinishCountRet>(PACKETID_SC_DailyTask_FinishCountRet, this);
}

void TProcessorDailyQuest::SkinDispatch(const Skin& skin) {
    using T = TProcessorDailyQuest;
    for (int i = 0; i < CAPACITY_Tasks; ++i) {
        TTaskCard& card = FTasks[i];
        skin.Part(u"MC_Task_%1"_s.arg(i), card.Clip);
        const Skin task = skin.In(u"MC_Task_"_s, i);
        card.Picture = Create<BitmapNode>();
        task.Part<DisplayContainer>(u"MC_Picture"_s).AddChild(card.Picture);
        task.Text(u"TF_Name"_s, card.Name);
        task.Text(u"TF_Description"_s, card.Description);
        task.Text(u"TF_Points"_s, card.Points);
        task.Text(u"TF_Progress"_s, card.Progress);
        task.Text(u"TF_AtOnce"_s, card.AtOnce);
        card.Rewards = MakeShowItems(task.Clip(u"MC_ShowItems"_s), 2);
        // These four share a handler, which tells them apart by the target of the event.
        task.Button<&T::ButtonOnTask>(u"Btn_Accept"_s, card.Accept);
        task.Button<&T::ButtonOnTask>(u"Btn_Cancel"_s, card.Cancel);
        task.Button<&T::ButtonOnTask>(u"Btn_Finish"_s, card.Finish);
        task.Button<&T::ButtonOnTask>(u"Btn_Instant"_s, card.Instant);
        task.Button<&T::ButtonOnGoto>(u"Btn_Goto"_s, card.Goto);
    }
    for (int i = 0; i < CAPACITY_Awards; ++i) {
        TAwardCard& card = FAwards[i];
        skin.Part(u"MC_Award_%1"_s.arg(i), card.Clip);
        const Skin award = skin.In(u"MC_Award_"_s, i);
        award.Text(u"TF_Mark"_s, card.Mark);
        card.Rewards = MakeShowItems(award.Clip(u"MC_ShowItems"_s), 1);
        award.Button<&T::ButtonOnAward>(u"Btn_Get"_s, card.Get);
    }
    skin.Text(u"TF_Points"_s, FPoints);
    skin.Part(u"MC_Double"_s, FDouble);
    skin.Button<&T::ButtonOnRefresh>(u"Btn_Refresh"_s, FRefresh);
    skin.Button<&T::ProcessorClose>(u"Btn_Close"_s);
    const TUIButton help = skin.Button(u"Btn_Help"_s);
    help->On<&T::HelpOnOver>(Pointer::RollOver, this);
    help->On<&T::ProcessorTipOnOut>(Pointer::RollOut, this);
}

void TProcessorDailyQuest::HelpOnOver() {
    THint hint;
    hint.SetContent(TUtilityString::GetText(CONST_SYSTEMLANGUAGE::HELPTIPS_DAILYMISSION));
    ProcessorTipOnOver(hint);
}

void TProcessorDailyQuest::InfoReq() {
    // Below level 2 the server isn't asked.
    if (SLogicsCore->Character()->GetMainLevel() >= LEVEL_Start)
        SNetworkCore->PacketSend(PACKETID_CS_DailyTask_InfoReq);
}

void TProcessorDailyQuest::MountPerform(ByteBuffer& arguments) {
    TProcessorLobbyWindows::MountPerform(arguments);
    // Draws what is known already; if AskServer has to ask, the answer draws again.
    UpdateTasks();
    UpdatePoints();
    TutorialNextStep(TUTORIAL_Open);
}

void TProcessorDailyQuest::AskServer() {
    // Asked only until the first answer. After that the smaller packets keep the state up to date.
    if (!FIsInfo) SNetworkCore->PacketSend(PACKETID_CS_DailyTask_InfoReq);
}

void TProcessorDailyQuest::Unmount() {
    TProcessorLobbyWindows::Unmount();
    TutorialNextStep(TUTORIAL_Close);
}

// The cards keep the order of the list. While he works on a task the others wait.
void TProcessorDailyQuest::UpdateTasks() {
    // FPoints is bound in SkinDispatch and stands for the whole skin. What arrives earlier is
    // drawn by MountPerform.
    if (!FPoints) return;
    for (int i = 0; i < CAPACITY_Tasks; ++i) {
        TTaskCard& card = FTasks[i];
        const quint32 id = FDailytask->Tasks.value(i).Identifier;
        // No row, whether for want of a task or of an entry in the table, hides the card and sets
        // its picture to 0.
        const auto row = FindRow<TDailyTask>(id);
        card.Clip->SetVisible(bool(row));
        TGameUtil::ShowImageByID(TGameUtil::Type_DailyTask, card.Picture, ModuleID(),
                                 row ? quint32(row->Smallpicture) : 0);
        if (!row) continue;
        // Only the current task can be ready. Until it is, its card offers buying it off and,
        // where the row allows, cancelling and going there; once ready, only finishing is left.
        const bool current = id == FDailytask->CurrentID, ready = current && FDailytask->IsReady();
        card.Name->SetText(row->Taskname);
        card.Description->SetText(row->Description);
        card.Points->SetText(id == FDailytask->Target ? FORMAT_PointsWithExtra.Arg(row->Point, FDailytask->TargetPoint)
                                                      : FORMAT_Points.Arg(row->Point));
        // The progress kept is that of the current task, so the others show 0.
        card.Progress->SetText(FORMAT_Progress.Arg(current ? int(FDailytask->CurrentProgress) : 0, row->Complete));
        card.Rewards->UpdateUI(RowItems::Make(row->RewardVect));
        card.AtOnce->SetText(row->InstantVect.isEmpty() ? QString()
                                                        : FORMAT_AtOnce.Arg(RewardText(row->InstantVect, u" +")));
        // With no current task each visible card can be accepted, with one none can.
        card.Accept->SetVisible(FDailytask->CurrentID == 0);
        card.Cancel->SetVisible(current && !ready && row->Cancel);
        card.Instant->SetVisible(current && !ready);
        card.Goto->SetVisible(current && !ready && row->Isgoto);
        card.Finish->SetVisible(ready);
    }
    FRefresh.SetCaption(FORMAT_Refresh.Arg(FDailytask->FreshCount));
    FRefresh.SetEnabled(FDailytask->FreshCount > 0);
}

void TProcessorDailyQuest::UpdatePoints() {
    if (!FPoints) return;
    FPoints->SetText(QString::number(FDailytask->Points));
    FDouble->SetVisible(FDailytask->IsDouble);
    const auto& rows = AllRows<TDailyAward>();
    for (int i = 0; i < CAPACITY_Awards; ++i) {
        TAwardCard& card = FAwards[i];
        // The award's place in the table is also its card and its bit in IsAward, so reordering
        // the rows would mix up what has been taken.
        card.Clip->SetVisible(i < rows.size());
        if (i >= rows.size()) continue;
        const TDailyAward& row = *rows[i];
        // The shift comes before the &. IsAward 5, binary 101, means that awards 0 and 2 are taken
        // and 1 is not.
        const bool taken = FDailytask->IsAward >> i & 1;
        card.Mark->SetText(QString::number(row.Mark));
        card.Rewards->UpdateUI(RowItems::Make(row.RewardsVect));
        card.Get.SetEnabled(!taken && FDailytask->Points >= quint32(row.Mark));
    }
}

void TProcessorDailyQuest::CheckIcon(bool on) {
    ProcessorOnCheckIconStatus(POSITION_Activity, TYPE_Activity_DailyQuest, on);
}

void TProcessorDailyQuest::ButtonOnTask(const Event& event) {
    const int index = CardOf(FTasks, event.CurrentTarget);
    TTaskCard& card = FTasks[index];
    const auto is = [&](const TUIButton& button) { return button.Get() == event.CurrentTarget; };
    // What is none of the first three counts as ACTION_Instant, so another button on this handler
    // needs its own case.
    const quint8 action = is(card.Accept)   ? TDailytask::ACTION_Accept
                          : is(card.Cancel) ? TDailytask::ACTION_Cancel
                          : is(card.Finish) ? TDailytask::ACTION_Finish
                                            : TDailytask::ACTION_Instant;
    SNetworkCore->PacketSendOnce(PACKETID_CS_DailyTask_TaskReq,
                                 TDailyTaskRequest{FDailytask->Tasks[index].Identifier, action});
}

void TProcessorDailyQuest::ButtonOnGoto(const Event& event) {
    const auto row = FindRow<TDailyTask>(FDailytask->Tasks[CardOf(FTasks, event.CurrentTarget)].Identifier);
    if (!row) return;
    const auto panel = quint32(row->Isgoto);
    const auto city = Feature<TProcessorMainScene>();
    // Only while the city is on screen. Otherwise the map is reached like other panels, by the
    // code below.
    if (panel == CONST_POPTIPS::POPTIP_Goto_BigMap && city && city->Visible()) { // out through the gate
        ProcessorClose();
        return city->GotoCityDoor();
    }
    // A panel with a shortcut in the lobby is opened through that, the rest by their number.
    const auto link = LobbyPanel(panel);
    if (link) GotoShortcut(link->Position, link->Type, link->SubValue); // which closes this window, unless it is locked
    else GotoPanel(panel);
}

void TProcessorDailyQuest::ButtonOnAward(const Event& event) {
    const int index = CardOf(FAwards, event.CurrentTarget);
    // The index is captured by value, since the answer comes after this method has ended. It
    // brings the whole set of bits and so replaces IsAward: with award 0 taken, getting award 1
    // turns 1 into 3.
    FQuestions
        .Ask(DailyTaskAward, quint8(index),
             [=, this](quint16 taken) {
                 FDailytask->IsAward = taken;
                 UpdatePoints();
                 const auto row = AllRows<TDailyAward>().value(index);
                 if (row && !row->RewardsVect.isEmpty())
                     EffectGenerateText(RewardText(row->RewardsVect, u"*") +
                                        (FDailytask->IsDouble ? u"*2"_s : QString()));
             })
        .Rests(FAwards[index].Get);
}

void TProcessorDailyQuest::ButtonOnRefresh() { SNetworkCore->PacketSendOnce(PACKETID_CS_DailyTaskp_FreshReq); }

void TProcessorDailyQuest::PacketPerform_SC_InfoRet(TPacket& packet) {
    // Set before the check, so a refusal counts as an answer too and AskServer won't ask again.
    FIsInfo = true;
    if (!Succeeded(packet)) return;
    // Replaces only the TDailytaskState part of the object; what TDailytask adds to it stays.
    static_cast<TDailytaskState&>(*FDailytask) = packet.Read<TDailytaskState>();
    UpdateTasks();
    UpdatePoints();
    CheckIcon(FDailytask->IsReady() || FDailytask->IconIsLight);
}

// The number is that of the task he works on now. One that has ended is named a last time.
void TProcessorDailyQuest::PacketPerform_SC_TaskRet(TPacket& packet) {
    if (!Succeeded(packet)) return;
    // The old number is kept because the packet may name 0 at the end of a task. With 12 current
    // and 0 in a finish packet, before is 12, named is 0, and TellFinished gets 12.
    const quint32 before = std::exchange(FDailytask->CurrentID, packet.Read<quint32>());
    const auto action = packet.Read<quint8>();
    // Only this action has points behind it in the packet, and it leaves the progress alone. The
    // others begin or end a task, so counting starts again at 0.
    if (action == TDailytask::ACTION_Extra) {
        const auto points = packet.Read<quint32>();
        FDailytask->Points += points;
        EffectGenerateText(TUtilityString::Format(FORMAT_Progess_AddPoint, points));
    } else {
        FDailytask->CurrentProgress = 0;
    }
    if (action == TDailytask::ACTION_Accept) EffectGenerateText(STRING_AcceptTask);
    const bool finished = action == TDailytask::ACTION_Finish || action == TDailytask::ACTION_Instant;
    if (finished || action == TDailytask::ACTION_Cancel) {
        // Clearing the number makes UpdateTasks offer Accept on the cards again.
        const quint32 named = std::exchange(FDailytask->CurrentID, 0);
        if (finished) TellFinished(named ? named : before, action == TDailytask::ACTION_Instant);
    }
    UpdateTasks();
    UpdatePoints();
    CheckIcon(false);
}

// Reports the reward and also books the task's points, so it has to run before UpdatePoints. A
// task without a row brings neither text nor points. Buying off takes the reward from InstantVect,
// finishing from RewardVect.
void TProcessorDailyQuest::TellFinished(quint32 task, bool atOnce) {
    const auto row = FindRow<TDailyTask>(task);
    if (!row) return;
    EffectGenerateText(STRING_FinishOneTask);
    const QString reward = RewardText(atOnce ? row->InstantVect : row->RewardVect, u"+");
    if (!reward.isEmpty()) EffectGenerateText(reward);
    EffectGenerateText(TUtilityString::Format(FORMAT_Progess_AddPoint, row->Point));
    FDailytask->Points += quint32(row->Point);
}

void TProcessorDailyQuest::PacketPerform_SC_FreshRet(TPacket& packet) {
    if (!Succeeded(packet)) return;
    // The reads follow the packet: first the refreshes left, then the new tasks.
    FDailytask->FreshCount = packet.Read<quint16>();
    FDailytask->Tasks = packet.Read<QList<TQuestDaily>>();
    // One that went with the others can neither be worked on nor given up any more.
    if (!std::ranges::count(FDailytask->Tasks, FDailytask->CurrentID, &TQuestDaily::Identifier))
        FDailytask->CurrentID = FDailytask->CurrentProgress = 0;
    // Comes after the check of CurrentID; otherwise a task that is gone would still keep Accept
    // hidden on the new cards.
    UpdateTasks();
    EffectGenerateText(STRING_RefreshTask);
}

void TProcessorDailyQuest::PacketPerform_SC_TargetTaskFreshRet(TPacket& packet) {
    FDailytask->Target = packet.Read<quint32>();
    FDailytask->TargetPoint = packet.Read<quint32>();
    // Redraws them all, since the old target loses its extra points and the new one gains them.
    UpdateTasks();
}

void TProcessorDailyQuest::PacketPerform_SC_FinishCountRet(TPacket& packet) {
    // The packet brings the count reached, not an increase, so it replaces the old one.
    FDailytask->CurrentProgress = packet.Read<quint8>();
    UpdateTasks();
    // The icon goes on when the task can be finished and off while it can't.
    CheckIcon(FDailytask->IsReady());
}
