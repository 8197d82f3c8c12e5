/*
 * Draws one league room from the shared TGroupBattleData and turns the player's clicks into
 * requests sent through League(). What follows from them comes back as the news that Follow
 * subscribes to, and a room update redraws the plate through UpdateUI. Readiness goes through
 * Start: a member toggles his own sign, while the captain, once the others are ready, asks for the
 * countdown, at whose end UpdateCountdown asks for the game. The automatic start takes the same
 * path with clicked false, so it can begin a countdown but not stop one.
 */
#include "Processors/Game/Lobby/Ladders/GroupBattle/TProcessorGroupBattleRoomUI.h"

#include "Foundation/Timing/TTimingCore.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Processors/Game/Lobby/Ladders/GroupBattle/TProcessorGroupBattle.h"
#include "Processors/Game/Lobby/Ladders/GroupBattle/TProcessorWindowBattleChoose.h"
#include "Processors/Game/Lobby/Ladders/GroupBattle/TProcessorWindowBattleReady.h"
#include "Processors/Game/Lobby/TProcessorLobby.h"
#include "Resources/Constants/CONST_COMMON.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_SYSTEMLANGUAGE.h"
#include "Resources/Strings/STRING_GROUPBATTLE.h"

using namespace CONST_GROUPBATTLE;
using namespace STRING_GROUPBATTLE;

TProcessorGroupBattleRoomUI::TProcessorGroupBattleRoomUI() = default;
TProcessorGroupBattleRoomUI::~TProcessorGroupBattleRoomUI() = default;

void TProcessorGroupBattleRoomUI::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorRoomPlate::Construct(parent, parameters,
                                   {CONST_MODULES::MODULE_GroupBattle,
                                    RESOURCESID_Swf_GroupBattle,
                                    RESOURCE_ClassName_MC_GroupBattleRoomUI,
                                    CONST_COMMON::SCENEPOSITION_GroupBattle,
                                    CONST_SYSTEMLANGUAGE::GroupBattleRoom,
                                    {Command_LookUp, Command_Whisper, Command_KickOut, Command_Transfer},
                                    {Command_KickOut, Command_Transfer}});
    // The invite list belongs to the base, so its Construct has to come first. The windows send
    // nothing themselves; their callbacks look up League() at the click.
    FProcessorWindowInviteList->InviteOnClick = [this](const TInviteShadow& player) {
        League()->RequestInvite(player);
    };
    FProcessorWindowInviteList->WorldInviteOnClick = [this] { League()->RequestInviteAll(); };
    FProcessorWindowBattleChoose = Create<TProcessorWindowBattleChoose>(this, parameters);
    FProcessorWindowBattleChoose->ConfirmOnClick = [this](const TGroupBattleLevel& mission, auto mode) {
        // PreLevel leads from a hard mission back to its normal one. For LevelID 12 with PreLevel
        // 11, normal mode asks for 11 and hard mode for 12; with PreLevel 0 both modes ask for the
        // LevelID.
        const bool normal = mode == TProcessorWindowBattleChoose::MODE_Normal;
        League()->RequestMission(normal && mission.PreLevel != 0 ? mission.PreLevel : mission.LevelID);
    };
    FProcessorWindowBattleReady = Create<TProcessorWindowBattleReady>(this, parameters);
    FProcessorWindowBattleReady->StartBattleOnClick = [this] { League()->RequestStartFight(); };
    FProcessorWindowBattleReady->ExchangePosition = [this](auto... exchange) {
        League()->RequestOperation(exchange...);
    };
}

void TProcessorGroupBattleRoomUI::Follow(TProcessorGroupBattle& league) {
    using T = TProcessorGroupBattleRoomUI;
    league.OnUpdataRoom.Hear<&T::OnRoomUpdata>(this);
    league.OnResetRoomAutoOnMatching.Hear<&T::OnResetRoomAutoOnMatching>(this);
    league.OnCloseBattleSelect.Hear<&T::CloseBattleSelectWindow>(this);
    league.OnUpdateInviteShadows.Hear<&T::UpdateInviteShadows>(this);
    league.OnEnterReady.Hear<&T::OnShowWindowReady>(this);
}

TGroupBattleData& TProcessorGroupBattleRoomUI::Data() { return *SLogicsCore->GroupBattleData(); }
Ptr<TProcessorGroupBattle> TProcessorGroupBattleRoomUI::League() const { return Feature<TProcessorGroupBattle>(); }

void TProcessorGroupBattleRoomUI::SkinDispatch(const Skin& skin) {
    using T = TProcessorGroupBattleRoomUI;
    TProcessorRoomPlate::SkinDispatch(skin);
    const Skin info = skin.In(u"MC_BasicInfo"_s);
    info.Text(u"TF_BattleName"_s, FTF_BattleName);
    info.Text(u"TF_BattleLevel"_s, FTF_BattleLevel);
    info.Text(u"TF_Difficulty"_s, FTF_Difficulty);
    info.Text(u"TF_RecoomendPopulation"_s, FTF_RecoomendPopulation);
    info.Text(u"TF_Expricence"_s, FTF_Expricence);
    info.Text(u"TF_SilverCoin"_s, FTF_SilverCoin);
    info.Button<&T::MCBattleChooseOnClick>(u"MC_BattleChoose"_s, FMC_BattleChoose);
    info.Button<&T::MCSlotLeftOnClick>(u"MC_SlotLeft"_s, FMC_SlotLeft);
    info.Button<&T::MCSlotRightOnClick>(u"MC_SlotRight"_s, FMC_SlotRight);
    FRewards = Create<TUIShowItem>(this, CAPACITY_SLOTS, CONST_MODULES::MODULE_GroupBattle);
    Overlayers().IsMeOrOthers = false;
    FRewards->OnOverlay = [this](TInventory& item, auto*) { UIComponentsHintOnOver(item); };
    FRewards->OnOut = [this](auto&, auto*) { UIComponentsHintOnOut(); };
    FRewards->Perform_UIDispatch(skin.Clip(u"MC_BasicInfo"_s));
    skin.Part(u"MC_Match"_s, FMC_Match);
    skin.Text(u"MC_Match/TF_Matching"_s, FTF_Matching);
    FMC_Match->SetVisible(false);
    FCountdown = Configured(CONST_CONFIGVALUE::LEAGUE_PVE_Countdown);
}

// Back from a battle, the next one may begin by itself.
void TProcessorGroupBattleRoomUI::MountPerform(ByteBuffer& arguments) {
    TProcessorRoomPlate::MountPerform(arguments);
    // The sign lives in the shared data, not in this window, so it is still there when the room is
    // mounted again.
    if (Data().IsAutoStartSign) AutoStartMatch();
}

void TProcessorGroupBattleRoomUI::Unmount() {
    TProcessorRoomPlate::Unmount();
    FProcessorWindowBattleChoose->Unmount();
    FProcessorWindowBattleReady->Unmount();
    // The next mount starts from the first reward again.
    FSlotIndex = 0;
}

// --- What shows

TProcessorRoomPlate::TRoom TProcessorGroupBattleRoomUI::Room() const {
    const TRoomDetailInfo& room = Data().RoomDetailInfo;
    return {room.RoomID,
            room.Password,
            room.RoomPlayers,
            room.RoomPlayers.GetRoomPlayerByIndex(qint32(room.SelfIndex)),
            room.RoomPlayers.GetRoomPlayerByIndex(qint32(room.HostIndex)),
            Data().PVETimes};
}

// The others, by their seats.
Ptr<TRoomPlayer> TProcessorGroupBattleRoomUI::HeadAt(qint32 panel) const {
    const TRoomDetailInfo& room = Data().RoomDetailInfo;
    // The player's own seat is left out, so panels from his seat on move up by one. With SelfIndex
    // 1, panel 0 shows seat 0 and panel 1 shows seat 2. Without a Self the panels and seats match.
    const bool behind = Room().Self && panel >= qint32(room.SelfIndex);
    return room.RoomPlayers.GetRoomPlayerByIndex(behind ? panel + 1 : panel);
}

void TProcessorGroupBattleRoomUI::OnRoomUpdata() {
    if (!IsShown()) return;
    // The mission may have changed with the update, and a page of the old rewards would mean
    // nothing for the new ones.
    FSlotIndex = 0;
    UpdateUI();
    FProcessorWindowBattleReady->Update();
}

void TProcessorGroupBattleRoomUI::UpdateUI() {
    TProcessorRoomPlate::UpdateUI();
    UpdateStart();
    FMC_BattleChoose->SetVisible(IsCaptain());
    UpdateMission();
    UpdateRewardSlots();
    // This must come before the next test, or a former captain would go on trying to start.
    if (!IsCaptain()) FCheckIsAllReady = false; // he has handed over
    // AutoStartMatch leaves the flag set when somebody was not ready, and each redraw tries again
    // here. Repeated tries send nothing while a countdown runs, because ProcessorOnReadyTime turns
    // them down.
    if (FCheckIsAllReady && !Data().IsInBattle && CheckIsAllReady()) Start(false);
}

void TProcessorGroupBattleRoomUI::UpdateStart() {
    const auto self = Room().Self;
    // Caption 0 is the captain's start, 1 a member's ready, and 2 the cancel that both share. A
    // player without a seat in the list gets 1.
    const int caption = IsCaptain() ? (IsMatching() ? 2 : 0) : self && self->IsReady ? 2 : 1;
    FStart.SetCaption(STRING_StartOrCancel[caption]);
}

void TProcessorGroupBattleRoomUI::UpdateMission() {
    const auto& mission = Data().RoomDetailInfo.GroupBattleLevel;
    // Without a mission the old texts stay, while UpdateRewardSlots empties its slots.
    if (!mission) return;
    FTF_BattleName->SetText(mission->LevelName);
    FTF_BattleLevel->SetText(THero::GetLevelStrByLevel(mission->OpenLevel));
    FTF_Difficulty->SetText(STRING_Difficulty[mission->Difficulty()]);
    // The number comes from the room's capacity, so it is the same for every mission.
    FTF_RecoomendPopulation->SetText(QString::number(TRoomPlayers::CAPACITY));
    FTF_Expricence->SetText(STRING_ExpAward + QString::number(mission->ExpAward));
    FTF_SilverCoin->SetText(STRING_MoneyAward + QString::number(mission->MoneyAward));
}

void TProcessorGroupBattleRoomUI::UpdateRewardSlots() {
    const auto& mission = Data().RoomDetailInfo.GroupBattleLevel;
    const TInventories rewards = mission ? mission->AwardInventories : TInventories();
    // The last index that still fills all slots: 6 rewards in 4 slots give 2. With 3 rewards the
    // difference is -1, and max lifts it to 0, since std::clamp needs a lower bound that is not
    // above the upper one.
    const qint32 last = std::max(0, rewards.Count() - CAPACITY_SLOTS);
    FSlotIndex = std::clamp(FSlotIndex, 0, last);
    TInventories shown;
    for (qint32 i = FSlotIndex; i < std::min(FSlotIndex + CAPACITY_SLOTS, rewards.Count()); ++i)
        shown.Add(rewards.GetInventoryByIndex(i).Get());
    FRewards->UpdateUI(shown);
    FMC_SlotLeft->SetVisible(FSlotIndex > 0);
    FMC_SlotRight->SetVisible(FSlotIndex < last);
}

void TProcessorGroupBattleRoomUI::Page(qint32 step) {
    // The index may leave its range here for a moment; UpdateRewardSlots clamps it before it is
    // used.
    FSlotIndex += step;
    UpdateRewardSlots();
}

// --- The countdown. It runs by the server's clock, and each client asks for the start at its end.

void TProcessorGroupBattleRoomUI::LogicsPerform() {
    TProcessorRoomPlate::LogicsPerform();
    if (IsShown()) UpdateCountdown();
}

void TProcessorGroupBattleRoomUI::UpdateCountdown() {
    FMC_Match->SetVisible(IsMatching());
    if (!IsMatching()) return;
    // Counted from the tick at which the countdown began: begun at 1000 with a length of 10, it
    // has 6 left at 1004. The sum is made in qint64, so it cannot wrap at 32 bits.
    const qint64 left = qint64(Data().ReadyTimeTick) + FCountdown - STimingCore->GetServerTick();
    FTF_Matching->SetText(FORMAT_Matching.Arg(left));
    if (left > 0) return;
    // Cleared before the request, so that the next pass returns early and the start is asked for
    // once per countdown, not at every pass.
    Data().ReadyTimeStatus = 0;
    UpdateStart();
    League()->RequestStartGame();
}

// Guards what must not change during a countdown: the choice of mission and the invitations. True
// means that the caller should stop.
bool TProcessorGroupBattleRoomUI::Matching() {
    if (IsMatching()) EffectGenerateText(STRING_Matching);
    return IsMatching();
}

void TProcessorGroupBattleRoomUI::OnShowWindowReady() {
    if (IsShown()) FProcessorWindowBattleReady->Mount();
}

// --- Readiness

void TProcessorGroupBattleRoomUI::Operate(qint32 operation, quint32 target) {
    // The acting seat is always the player's own; only the target differs. Leaving names his own
    // seat twice.
    League()->RequestOperation(operation, Data().RoomDetailInfo.SelfIndex, target);
}

void TProcessorGroupBattleRoomUI::Start(bool clicked) {
    if (IsCaptain()) {
        if (OthersAreReady(FORMAT_PleaseReady)) ProcessorOnReadyTime(clicked);
        return;
    }
    const auto self = Room().Self;
    if (!self) return;
    const bool ready = self->IsReady != 0;
    Operate(ready ? RoomOperateReq_CancelReady : RoomOperateReq_Ready, quint32(self->PositionIndex));
    // Whoever takes back his readiness also ends the automatic start, or the next mount could make
    // him ready again.
    if (ready) SetAutoStart(false);
}

// Starts the countdown or stops it. By itself it is never stopped.
void TProcessorGroupBattleRoomUI::ProcessorOnReadyTime(bool clicked) {
    // An automatic call is dropped while the countdown runs, since the request below would stop
    // it. Even a click is dropped while the ready window is open or SendReadyTimeStatusReq is set.
    if ((IsMatching() && !clicked) || FProcessorWindowBattleReady->Visible() || Data().SendReadyTimeStatusReq) return;
    if (IsMatching()) SetAutoStart(false);
    // Only the wish is sent. ReadyTimeStatus is not touched here, so the plate shows no countdown
    // until the data says so.
    League()->RequestReadyTime(!IsMatching());
}

void TProcessorGroupBattleRoomUI::AutoStartMatch() {
    if (IsCaptain()) {
        // Set before the check, so that a failed one is repeated by UpdateUI when the room
        // changes.
        FCheckIsAllReady = true;
        if (CheckIsAllReady()) Start(false);
    } else if (const auto self = Room().Self; self && !self->IsReady) {
        // Start toggles, so without the test above a player who is ready already would lose his
        // readiness.
        Start(false);
    }
}

// The countdown that somebody has stopped still shows.
void TProcessorGroupBattleRoomUI::OnResetRoomAutoOnMatching(const bool& force) {
    // ReadyTimeStatus may be 0 by now, but the label is hidden only by the next UpdateCountdown,
    // so it tells whether a countdown was running.
    if (IsShown() && (force || FMC_Match->Visible())) SetAutoStart(false);
}

void TProcessorGroupBattleRoomUI::MCExitOnClick() {
    Operate(RoomOperateReq_Leave, Data().RoomDetailInfo.SelfIndex);
    SetAutoStart(false);
    // With the status at 0 UpdateCountdown returns early, so a countdown left behind cannot ask
    // for the start of a game after the exit.
    Data().ReadyTimeStatus = Data().ReadyTimeTick = 0;
    if (const auto lobby = Feature<TProcessorLobby>()) lobby->ProcessorOnReturnNijiaBattle();
}

// --- What the captain may do, and the invitations

bool& TProcessorGroupBattleRoomUI::IsAutoStartSign() const { return Data().IsAutoStartSign; }
void TProcessorGroupBattleRoomUI::RequestPassword(const QString& password) { League()->RequestPassword(password); }

void TProcessorGroupBattleRoomUI::RequestKick(const TRoomPlayer& player) {
    Operate(RoomOperateReq_Kick, quint32(player.PositionIndex));
}

void TProcessorGroupBattleRoomUI::Transfer(TRoomPlayer& player) {
    // A shadow cannot become captain; the player is told so and nothing is sent.
    if (player.IsShadow) EffectGenerateText(STRING_IsShadow);
    else Operate(RoomOperateReq_Transfer, quint32(player.PositionIndex));
}

void TProcessorGroupBattleRoomUI::MCBattleChooseOnClick() {
    if (!Matching()) FProcessorWindowBattleChoose->Mount();
}
void TProcessorGroupBattleRoomUI::CloseBattleSelectWindow() { FProcessorWindowBattleChoose->Unmount(); }

void TProcessorGroupBattleRoomUI::RequestInviteList() {
    // This only asks for the list. The window opens in UpdateInviteShadows, when the news of the
    // shadows arrives.
    if (!Matching()) League()->RequestShadows();
}
void TProcessorGroupBattleRoomUI::UpdateInviteShadows() {
    // The player may have left the room between the request and the news.
    if (IsShown()) FProcessorWindowInviteList->Open(Data().InviteShadows);
}
