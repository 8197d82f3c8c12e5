/*
 * Runs the war's plate: opponents on two ladders, the player's own record, fight reports, and the
 * requests that the windows send through it. Packets fill shared objects in SLogicsCore or members
 * here, and the Update methods then draw from them. UpdateEliteRecord, UpdatePlayers and
 * UpdateReport do nothing until the clip exists, so a packet may come before the screen does. A
 * fight goes from Challenge or FightNext through Fight to Fought, which starts the battle;
 * BattleEnd announces the gains and may set the wait that LogicsPerform turns into the next fight.
 */
#include "Processors/Game/Lobby/Ladders/CrossServerWar/TProcessorCrossServerWar.h"

#include "Foundation/Timing/TTimingCore.h"
#include "Logics/DatebaseVO/RowItems.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/Streamization/CrossServerWar/TUnstreamizerCrossServerWar.h"
#include "Logics/Streamization/CrossServerWar/TUnstreamizerToastRecord.h"
#include "Platform/Display/Markup.h"
#include "Platform/Display/Stage.h"
#include "Platform/Tween.h"
#include "Processors/Game/Lobby/Ladders/CrossServerWar/TProcessorCrossServerWarWindows.h"
#include "Resources/Constants/CONST_BATTLE.h"
#include "Resources/Constants/CONST_COMMON.h"
#include "Resources/Constants/CONST_FEATUREKEYS.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_SHORTCUTS.h"
#include "Resources/Constants/CONST_SYSTEMLANGUAGE.h"
#include "Resources/Strings/STRING_ARENA.h"
#include "Resources/Strings/STRING_CROSSSERVERWAR.h"

using namespace CONST_CONFIGVALUE;
using namespace CONST_CROSSSERVERWAR;
using namespace CONST_NETWORK;
using namespace CONST_SHORTCUTS;
using namespace STRING_CROSSSERVERWAR;

namespace {
// Added to TickCount() to get the moment of the next automatic fight: a battle that ends at tick
// 10000 is followed by another at 14000 at the earliest.
constexpr qint32 TIME_Auto = 4000;
// The reward panel comes in from x 1127, runs on to 110 and settles back at 123, so it overshoots
// its place by 13.
constexpr double LADDER_From = 1127, LADDER_Past = 110, LADDER_X = 123, LADDER_Y = 53;

// Returns the tween so that the caller can hang the next movement on its OnEnd.
auto Slide(DisplayNode* node, double x, double time) {
    return Tweens::To<&DisplayNode::X, &DisplayNode::SetX>(node, x, time);
}

// Server time is first turned into the time shown to the client, so day and hour are those the
// player sees.
Calendar ServerDate(quint32 time) { return STimingCore->ClientDate(STimingCore->GetClientShowTime(time)); }
// Day, month and year must all agree; the 5th of another month is not today.
bool IsToday(const Calendar& date) {
    const Calendar today = ServerDate(STimingCore->GetServerTick());
    return date.Day() == today.Day() && date.Month() == today.Month() && date.Year() == today.Year();
}
} // namespace

// The record is the one shared through SLogicsCore. The windows read the same object, so a change
// made here is seen there at their next update.
TEliteRecord& TProcessorCrossServerWar::Record() { return *SLogicsCore->EliteRecord(); }

void TProcessorCrossServerWar::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyPlate::Construct(parent, parameters);
    SetUIModuleID(CONST_MODULES::MODULE_CrossServerWar);
    SetLooks(RESOURCESID_Swf_CrossServerWar, u"MC_CrossServerWar"_s);
    EntersEachDay = true;
}

void TProcessorCrossServerWar::PacketRegisterRoutines() {
    TProcessorLobbyPlate::PacketRegisterRoutines();
    using T = TProcessorCrossServerWar;
    // These routines take packets that may come at any time or that answer a plain PacketSend.
    // Replies to the exchanges asked through FQuestions are not registered here; their callbacks
    // stand where the question is asked.
    FPacketRoutines.Register<&T::PacketPerform_EliteScoreChartRet>(PACKETID_SC_CrossServerWar_EliteScoreChartRet, this);
    FPacketRoutines.Register<&T::PacketPerform_EliteTargetChartRet>(PACKETID_SC_CrossServerWar_EliteTargetChartRet,
                                                                    this);
    FPacketRoutines.Register<&T::PacketPerform_EliteRecRet>(PACKETID_SC_CrossServerWar_EliteRecRet, this);
    // The notice gets an empty routine because nothing is read from it or changed by it here.
    FPacketRoutines.Register(PACKETID_SC_CrossServerWar_DailyResetNotify, [](TPacket&) {});
    FPacketRoutines.Register<&T::PacketPerform_EntrantStatus>(PACKETID_SC_CrossServerWar_EntrantStatus, this);
    FPacketRoutines.Register<&T::PacketPerform_ToastRecordRet>(PACKETID_SC_CrossServerWar_ToastRecordRet, this);
    FPacketRoutines.Register<&T::PacketPerform_SeasonStatusRet>(PACKETID_SC_CrossServerWar_SeasonStatusRet, this);
    FPacketRoutines.Register<&T::PacketPerform_FightReportListRet>(PACKETID_SC_CrossServerWar_FightReportListRet, this);
    FPacketRoutines.Register<&T::PacketPerform_FightReportUpdate>(PACKETID_SC_CrossServerWar_FightReportUpdate, this);
}

void TProcessorCrossServerWar::SkinDispatch(const Skin& skin) {
    using T = TProcessorCrossServerWar;
    FTab = Create<TUITab>(this);
    // The tab's index doubles as the ladder's type: Players() compares it with
    // TYPE_DizozChallenge.
    for (int i = 0; i < 2; ++i) FTab->SetTabByIndex(skin.Clip(u"BTN_Tab_%1"_s.arg(i)), i);
    // Switching needs no request, since both lists are held already; UpdatePlayers picks the other
    // one.
    FTab->OnSwitch = [this](qint32) { UpdatePlayers(); };
    FPlayers = Create<TUIList>(this, skin, u"MC_Player_"_s, u"MC_Page"_s);
    FReports = Create<TUIFightReports>(this, skin.In(u"MC_Report"_s));
    skin.Clip(u"MC_Locked"_s, FLocked);
    skin.Button<&T::ButtonOnOpenSkip>(u"MC_Locked/BTN_Open"_s);

    skin.Text(u"TF_RankToday"_s, FRankToday);
    skin.Text(u"TF_RankYestoday"_s, FRankYestoday);
    skin.Text(u"TF_Score"_s, FScore);
    skin.Text(u"TF_Power"_s, FPower);
    skin.Text(u"TF_Tokens"_s, FTokens);
    skin.Text(u"TF_Souls"_s, FSouls);
    skin.Text(u"TF_Times"_s, FTimes);
    skin.Button<&T::ButtonOnAddTimes>(u"BTN_AddTimes"_s);
    skin.Button<&T::Apply>(u"BTN_Apply"_s, FApply);
    skin.Button<&T::ButtonOnAuto>(u"BTN_Auto"_s, FAuto);
    skin.Button<&T::ButtonOnRank>(u"BTN_Rank"_s);
    skin.Button<&T::ButtonOnCheers>(u"BTN_Cheers"_s);
    skin.Button<&T::ButtonOnSouls>(u"BTN_Souls"_s);
    skin.Button<&T::ButtonOnTokens>(u"BTN_Tokens"_s);
    skin.Button<&T::ButtonOnLadder>(u"BTN_Ladder"_s);
    skin.Button<&T::Leave>(u"BTN_Close"_s);
    Overlayers().Tools_Help(skin.Button(u"BTN_Help"_s).Get(), CONST_SYSTEMLANGUAGE::HELPTIPS_CrossServer);

    skin.Clip(u"MC_ChallengeLadder"_s, FLadder);
    // Names such as MC_Page and BTN_Close occur in the plate as well, so the panel's own are
    // looked up inside its clip.
    const Skin ladder = skin.In(u"MC_ChallengeLadder"_s);
    FRewards = Create<TUIList>(this, ladder, u"MC_Row_"_s, u"MC_Page"_s);
    FRewards->OnItemOver = [this](TInventory& item) { UIComponentsHintOnOver(item); };
    FRewards->OnItemOut = [this] { UIComponentsHintOnOut(); };
    ladder.Button<&T::ButtonOnCloseLadder>(u"BTN_Close"_s);
    FLadder->SetVisible(false);
}

// --- Coming and going

bool TProcessorCrossServerWar::ShortcutOpens(Object* /*context*/) {
    // Who hasn't joined gets the explanation instead of the plate. The return value lets the plate
    // open for a status of 1 and nothing else.
    if (Record().TodayIsJoin == 0) ShowWindow(TYPE_Explanation);
    return Record().TodayIsJoin == 1;
}

void TProcessorCrossServerWar::MountPerform(ByteBuffer& arguments) {
    TProcessorLobbyPlate::MountPerform(arguments);
    SLogicsCore->Character()->RoleSencePosition = CONST_COMMON::SCENEPOSITION_CrossServerWar;
    // A wait left over from an earlier visit must not start a fight as soon as the plate is back.
    FAutoWaits = false;
    // Draws what is already held, so that the plate isn't empty until the server has answered.
    UpdateEliteRecord();
    UpdatePlayers();
    UpdateReport();
}

void TProcessorCrossServerWar::AskServer() {
    EliteRecordReq();
    SNetworkCore->PacketSend(PACKETID_CS_CrossServerWar_FightReportListReq);
    // The opponents are asked for only while FIsInit is false; PacketPerform_EliteTargetChartRet
    // sets it. After that, Fought keeps the lists up to date by marking who is defeated.
    if (!FIsInit) SNetworkCore->PacketSend(PACKETID_CS_CrossServerWar_EliteTargetChartReq, 0u);
}

void TProcessorCrossServerWar::Unmount() {
    TProcessorLobbyPlate::Unmount();
    // The question was put on Parent() and not on this plate, so it is taken down separately.
    FAskWatch.Hide();
}

void TProcessorCrossServerWar::Leave() {
    // The position is set in MountPerform. If something else has changed it since, the player is
    // elsewhere already and must not be sent to the main scene.
    if (SLogicsCore->Character()->RoleSencePosition == CONST_COMMON::SCENEPOSITION_CrossServerWar)
        Call(&TLobbyParameters::OnReturnMainScene);
}

// Takes over the new status, which can end the player's part in the war while he is looking at it;
// then the plate closes. FClip is tested before Visible() because the packet may come before the
// plate was ever built.
void TProcessorCrossServerWar::PacketPerform_EntrantStatus(TPacket& packet) {
    Record().TodayIsJoin = packet.Read<quint8>();
    if (Record().TodayIsJoin == 0 && FClip && Visible()) Leave();
    // The packet brings the status alone, so the rest of the record is asked for.
    EliteRecordReq();
    if (const auto windows = Feature<TProcessorCrossServerWarWindows>()) windows->UpdateExplanationUI();
}

// Copies the season into the shared record. The windows show it at once; ButtonOnRank reads the
// end and the next start later, when it is clicked.
void TProcessorCrossServerWar::PacketPerform_SeasonStatusRet(TPacket& packet) {
    const auto season = packet.Read<TEliteSeason>();
    TEliteRecord& record = Record();
    record.SeasonStatus = season.Status;
    record.SeasonStartTime = season.Start;
    record.SeasonEndTime = season.End;
    record.NextSeasonStartTime = season.NextStart;
    record.BattleID = season.BattleID;
    if (const auto windows = Feature<TProcessorCrossServerWarWindows>()) windows->UpdateExplanationUI();
}

// The type travels as the mount argument, which the windows read in their MountPerform.
void TProcessorCrossServerWar::ShowWindow(quint32 window) { Open<TProcessorCrossServerWarWindows>(window); }

void TProcessorCrossServerWar::Apply() {
    FQuestions.Ask(EliteApply, 0, [this] {
        EffectGenerateText(STRING_ApplySucceed);
        // Set here on success, so that both the plate and the explanation show the application
        // without waiting for a new record.
        Record().ApplyStatus = true;
        UpdateEliteRecord();
        if (const auto windows = Feature<TProcessorCrossServerWarWindows>()) windows->UpdateExplanationUI();
    });
}

// --- The player's own record

void TProcessorCrossServerWar::EliteRecordReq() {
    // The answer arrives in PacketPerform_EliteRecRet, which redraws the plate and the windows.
    SNetworkCore->PacketSend(PACKETID_CS_CrossServerWar_EliteRecReq, 0u);
}

void TProcessorCrossServerWar::PacketPerform_EliteRecRet(TPacket& packet) {
    // Reads into the shared record in place, so references to it stay valid.
    TUnstreamizerEliteRecord().Unstreamize(packet.Data(), Record());
    UpdateEliteRecord();
    // Lights the activity's icon as long as no toast has been given; Toast puts it out again.
    if (Record().ToastTimes == 0) ProcessorOnCheckIconStatus(POSITION_Activity, TYPE_Activity_CrossServerWar, true);
    if (const auto windows = Feature<TProcessorCrossServerWarWindows>()) windows->UpdateExplanationUI();
}

void TProcessorCrossServerWar::UpdateEliteRecord() {
    if (!FClip) return;
    const TEliteRecord& record = Record();
    // Rank 0 stands for having no place and shows as a word instead of a number.
    const auto rank = [](quint32 rank) {
        return rank != 0 ? STRING_ARENA::FORMAT_Ranking.Arg(rank) : QString(STRING_None);
    };
    FRankToday->SetText(rank(record.RankToday));
    FRankYestoday->SetText(rank(record.RankYestoday));
    FScore->SetText(QString::number(record.ScoreToday));
    FPower->SetText(QString::number(record.FightingPower));
    FTokens->SetText(QString::number(record.TokenCount));
    FSouls->SetText(QString::number(record.OrangeSoulCount));
    FTimes->SetText(QString::number(record.CurFightTimes));
    // Once he has applied the button is disabled, so a second application can't be sent from here.
    FApply.SetEnabled(!record.ApplyStatus);
    FApply.SetCaption(record.ApplyStatus ? STRING_Applied : STRING_Apply);
    FAuto.SetCaption(record.IsAutoBattle ? STRING_AutoOn : STRING_AutoOff);
    // UpdatePlayers makes the same test. Keep the two alike, or the lock and the list under it
    // will disagree.
    FLocked->SetVisible(FTab->TabIndex() == TYPE_DizozChallenge && record.IsJoinSkip != 1);
}

void TProcessorCrossServerWar::ButtonOnAddTimes() {
    // The price comes from the configuration and is both shown in the question and charged. The
    // request to the server leaves only from the callback of Pay.
    const quint32 cost = Configured(ELITE_FightCost);
    Pay({.Cost = qint32(cost), .Text = FORMAT_AskTimes.Arg(cost, Record().LeftBuyCount)}, [this] {
        FQuestions.Once(EliteAddFightTimes, {}, [this] {
            Overlayers().HideHint();
            EliteRecordReq(); // it has the count
        });
    });
}

// --- Opponents

void TProcessorCrossServerWar::PacketPerform_EliteTargetChartRet(TPacket& packet) {
    TChallengePlayers& steps = *SLogicsCore->StepChallengePlayers();
    TChallengePlayers& skips = *SLogicsCore->SkipChallengePlayers();
    // One packet holds both ladders, one behind the other. Each call reads on from where the last
    // stopped, so the order of these two lines is fixed.
    TUnstreamizerCrossServerPlayer().Unstreamize(packet.Data(), steps);
    TUnstreamizerCrossServerPlayer().Unstreamize(packet.Data(), skips);
    // The type isn't taken from the packet but from the list in which the player stands. Challenge
    // and FightNext later send it as the ladder.
    for (qint32 i = 0; i < steps.Count(); ++i) steps.GetChallengePlayerByIndex(i)->Type = TYPE_CommonChallenge;
    for (qint32 i = 0; i < skips.Count(); ++i) skips.GetChallengePlayerByIndex(i)->Type = TYPE_DizozChallenge;
    // Keeps AskServer from asking for the opponents again.
    FIsInit = true;
    UpdatePlayers();
}

// Gives the shared list itself, not a copy, so marks set on its players last.
TChallengePlayers& TProcessorCrossServerWar::Players() const {
    return FTab->TabIndex() == TYPE_DizozChallenge ? *SLogicsCore->SkipChallengePlayers()
                                                   : *SLogicsCore->StepChallengePlayers();
}

// Fills the opponents' rows for the tab that shows. It is called after each change that could
// alter them: a new chart, a switched tab, an opened ladder or a finished fight.
void TProcessorCrossServerWar::UpdatePlayers() {
    if (!FClip) return;
    QList<Ref<TChallengePlayer>> players;
    const bool locked = FTab->TabIndex() == TYPE_DizozChallenge && Record().IsJoinSkip != 1;
    // While locked the loop doesn't run at all, and Show gets an empty list: with five players
    // held and IsJoinSkip at 0, no row is filled.
    for (qint32 i = 0; !locked && i < Players().Count(); ++i) players += Players().GetChallengePlayerByIndex(i).Get();
    FLocked->SetVisible(locked);
    FPlayers->Show(players, [this](const TUIList::Row& row, qsizetype, const Ref<TChallengePlayer>& player) {
        // The first hero of the team stands for the opponent; without one the figure gets 0.
        const auto hero = player->TargetHeros.GetHeroByIndex(0);
        row.Hero(u"MC_Figure"_s, hero ? hero->Identifier() : 0);
        row.Show(u"TF_Name"_s, player->TargetName);
        row.Show(u"TF_Server"_s, player->TargetServerName);
        row.Show(u"TF_Level"_s, THero::GetLevelStrByLevel(player->TargetLevel));
        row.Show(u"TF_Score"_s, FORMAT_Score.Arg(player->TargetScore));
        // The callback holds its own Ref to the player, so it doesn't depend on the local list,
        // which is gone by the time of the click. Against a defeated opponent the button is
        // disabled and says so.
        row.Button(
            u"BTN_Fight"_s, !player->IsDefeated, [this, player] { Challenge(*player); },
            player->IsDefeated ? STRING_Defeated : STRING_Fight);
        Overlayers().HintOn(
            row.Clip(u"MC_Figure"_s),
            FORMAT_Opponent.Arg(player->TargetName, player->TargetFightingPower.ToString(), player->TargetPetLevel));
    });
}

void TProcessorCrossServerWar::ButtonOnOpenSkip() {
    FQuestions.Ask(EliteSpanFightOpen, {}, [this] {
        // Marked here on success, so that UpdatePlayers lifts the lock and fills the rows without
        // a new record.
        Record().IsJoinSkip = 1;
        UpdatePlayers();
    });
}

// --- Fights

void TProcessorCrossServerWar::Challenge(TChallengePlayer& player) {
    // A fight chosen by hand cancels the automatic one; otherwise that could begin while the
    // question is still open.
    FAutoWaits = false;
    // Ladder and target are copied into the callback, because the answer comes later and the
    // player reference may no longer hold by then.
    FAskWatch.Ask(Parent(), CONST_BATTLE::BattleType_CrossServerWar,
                  [this, ladder = player.Type, target = player.TargetIndex] { Fight(ladder, target); });
}

// Both ways into a fight meet here, the chosen one after its question and the automatic one
// directly.
void TProcessorCrossServerWar::Fight(quint32 ladder, quint32 target) {
    FQuestions.Once(EliteFight, {quint8(ladder), target}, [this](const TEliteFought& fought) { Fought(fought); });
}

// Starts the battle from the server's reply and marks the opponent. The gains are only stored,
// since telling them now would give away the result before the battle has been seen.
void TProcessorCrossServerWar::Fought(const TEliteFought& fought) {
    BattleStart({.BattleType = quint32(CONST_BATTLE::BattleType_CrossServerWar), .AutoBattle = Record().IsAutoBattle});
    FGetScore = fought.Score;
    FGetTokenCount = fought.Tokens;
    // The gains are stored before this test and the next, so they are announced even if the reply
    // fits no list.
    if (fought.Ladder > TYPE_DizozChallenge) return;
    TChallengePlayers& players = fought.Ladder == TYPE_DizozChallenge ? *SLogicsCore->SkipChallengePlayers()
                                                                      : *SLogicsCore->StepChallengePlayers();
    // Compared unsigned and before the cast: with five players 0 to 4 pass, while 4294967295 is
    // refused instead of turning into -1.
    if (fought.Position >= quint32(players.Count())) return;
    players.GetChallengePlayerByIndex(qint32(fought.Position))->IsDefeated = fought.IsDefeated;
    UpdatePlayers();
}

// Announces what Fought stored, leaving out amounts of zero, and then clears both so that a later
// battle doesn't announce them again.
void TProcessorCrossServerWar::BattleEnd(const TBattleResult& result) {
    if (FGetScore != 0) EffectGenerateText(FORMAT_GetScore.Arg(FGetScore));
    if (FGetTokenCount != 0) EffectGenerateText(FORMAT_GetTokenCount.Arg(FGetTokenCount));
    FGetScore = FGetTokenCount = 0;
    // The chain goes on only after a victory. A defeat ends it, even with automatic fighting
    // switched on.
    FAutoWaits = result.Won && Record().IsAutoBattle;
    FAutoTick = STimingCore->TickCount() + TIME_Auto;
}

void TProcessorCrossServerWar::LogicsPerform() {
    const bool isBusy = FParameters && FParameters->ActuatorBarrier().Count() > 0; // a window is open: it can wait
    // Moves the moment on for as long as something is open, so the full wait begins after the last
    // window has closed: closed at tick 20000, the fight starts at about 24000.
    if (isBusy) FAutoTick = STimingCore->TickCount() + TIME_Auto;
    // While the plate is hidden the wait is kept, not dropped; MountPerform is what clears it on a
    // new visit.
    if (FAutoWaits && Visible() && STimingCore->TickCount() - FAutoTick >= 0) FightNext();
    TProcessorLobbyPlate::LogicsPerform();
}

// Fights the first undefeated opponent of the ladder that shows, without the question that
// Challenge puts. If the first two are defeated, the third is next; if all are, nothing is sent
// and the chain ends.
void TProcessorCrossServerWar::FightNext() {
    // Cleared before the request, or LogicsPerform would come here again on its next run.
    // BattleEnd sets it anew.
    FAutoWaits = false;
    const TChallengePlayers& players = Players();
    for (qint32 i = 0; i < players.Count(); ++i)
        if (const auto player = players.GetChallengePlayerByIndex(i); !player->IsDefeated)
            return Fight(player->Type, player->TargetIndex);
}

void TProcessorCrossServerWar::ButtonOnAuto() {
    // The setting is changed in the local record and not sent to the server.
    Record().IsAutoBattle = !Record().IsAutoBattle;
    Stage::Main().ClickCounts();
    // Switching off drops a fight that is waiting. Switching on starts none: the chain begins with
    // the next battle won.
    FAutoWaits = false;
    UpdateEliteRecord();
}

// --- Reports

void TProcessorCrossServerWar::PacketPerform_FightReportListRet(TPacket& packet) {
    TUnstreamizerCrossServerReport().Unstreamize(packet.Data(), FCrossServerReports);
    UpdateReport();
}

void TProcessorCrossServerWar::PacketPerform_FightReportUpdate(TPacket& packet) {
    // The update goes into the same list that the full answer fills, so one redraw serves both.
    TUnstreamizerCrossServerReport::UnstreamizeReport(packet.Data(), FCrossServerReports);
    UpdateReport();
}

void TProcessorCrossServerWar::UpdateReport() {
    if (!FClip) return;
    QList<TFightReport> reports; // the latest first
    // New reports stand at the end of the list, so it is walked backwards: of three, index 2 comes
    // first, then 1 and 0.
    for (qint32 i = FCrossServerReports.Count() - 1; i >= 0; --i) {
        const TCrossServerReport& report = *FCrossServerReports.At(i);
        const Text format = report.IsWin ? STRING_ARENA::FORMAT_YouWon : STRING_ARENA::FORMAT_YouLost;
        // A player's name is put into marked-up text; unescaped, signs such as < in it would be
        // read as markup.
        reports += {.Text = format.Arg(Markup::Escaped(report.Name)),
                    .Time = FightAge(report.Time),
                    .ReportID = report.ReportID};
    }
    FReports->UpdateReportInfo(reports);
}

// --- The ranking

// On the day on which a season ends, and on the one on which the next begins in the small hours, nobody has a place.
void TProcessorCrossServerWar::ButtonOnRank() {
    const Calendar end = ServerDate(Record().SeasonEndTime), next = ServerDate(Record().NextSeasonStartTime);
    // The hour test covers midnight to 3:59, so from four o'clock on the first day of the season
    // the ranking is asked for again.
    if (IsToday(end) || (IsToday(next) && next.Hour() <= 3)) return ClearRankings();
    RankingsReq();
}

void TProcessorCrossServerWar::ClearRankings() {
    // Emptied before the window opens, because the window reads these places as it opens. No
    // request is sent.
    FIntegralRankings.Clear();
    ShowWindow(TYPE_Rankings);
}

void TProcessorCrossServerWar::RankingsReq() {
    // No window opens yet; PacketPerform_EliteScoreChartRet does that once the places are there.
    // The windows use this too.
    SNetworkCore->PacketSend(PACKETID_CS_CrossServerWar_EliteScoreChartReq, 0u);
}

void TProcessorCrossServerWar::PacketPerform_EliteScoreChartRet(TPacket& packet) {
    // The places must be in before ShowWindow, which copies them into the ranking.
    TUnstreamizerIntegralRanking().Unstreamize(packet.Data(), FIntegralRankings);
    const auto windows = Feature<TProcessorCrossServerWarWindows>();
    if (Visible() || (windows && windows->Visible())) ShowWindow(TYPE_Rankings); // else he has left meanwhile
}

// --- Cheers and exchanges

void TProcessorCrossServerWar::ButtonOnCheers() { ShowWindow(TYPE_Cheers); }

// The answer comes in PacketPerform_ToastRecordRet.
void TProcessorCrossServerWar::ToastReq() { SNetworkCore->PacketSend(PACKETID_CS_CrossServerWar_ToastRecordReq); }

// The windows call this after any payment has been agreed to. Only the row's identifier is sent.
void TProcessorCrossServerWar::Toast(const TGSPVP_DailyAward& row) {
    FQuestions.Once(EliteToast, quint32(row.Identifier()), [this] {
        EffectGenerateText(STRING_ToastSucceed);
        // Must be set before the window is shown again, for the cheers' buttons are enabled only
        // while this is 0.
        Record().ToastTimes = 1;
        ShowWindow(TYPE_Cheers);
        ProcessorOnCheckIconStatus(POSITION_Activity, TYPE_Activity_CrossServerWar, false);
    });
}

void TProcessorCrossServerWar::PacketPerform_ToastRecordRet(TPacket& packet) {
    // The answer replaces the records; without this they would be added to those of the last one.
    FToastRecords.Clear();
    TUnstreamizerToastRecord().Unstreamize(packet.Data(), FToastRecords);
    if (const auto windows = Feature<TProcessorCrossServerWarWindows>()) windows->UpdateToastRecord();
}

// Serves both currencies; kind tells the server which, and the reply tells it back. ItemExchange
// and TokenExchange are the ways in.
void TProcessorCrossServerWar::Exchange(quint8 kind, quint32 offer, quint32 count) {
    FQuestions.Once(EliteExchange, {kind, offer, count}, [this](quint8 done) {
        EffectGenerateText(STRING_ExchangeSucceed);
        EliteRecordReq(); // it has what is left
        // TYPE_Explanation serves as the mark for opening nothing. A reply of EXCHANGE_Soul leads
        // to the soul exchange, and an unknown one to no window at all.
        const quint32 window = done == EXCHANGE_Token  ? TYPE_TokenExchange
                               : done == EXCHANGE_Soul ? TYPE_SoulExchange
                                                       : TYPE_Explanation;
        const auto windows = Feature<TProcessorCrossServerWarWindows>();
        // A window that shows already isn't opened afresh; its numbers follow when the requested
        // record arrives.
        if (window != TYPE_Explanation && !(windows && windows->Shows(window))) ShowWindow(window);
    });
}

// --- What the places bring

void TProcessorCrossServerWar::ButtonOnLadder() {
    // Put back at the start each time, since the last slide left it at LADDER_X.
    FLadder->SetX(LADDER_From);
    FLadder->SetY(LADDER_Y);
    FLadder->SetVisible(true);
    DisplayNode* ladder = FLadder.Get();
    // The first slide, of 300, goes past the place, and its end starts a shorter one of 100 back
    // to it. The callback needs only the node.
    Slide(ladder, LADDER_Past, 300)->OnEnd = [ladder] { Slide(ladder, LADDER_X, 100); };
    UpdateLadder();
}

void TProcessorCrossServerWar::UpdateLadder() {
    FRewards->Show(AllRows<TGSPVP_Reward>(), [](const TUIList::Row& row, qsizetype, const TGSPVP_Reward* reward) {
        // A row can cover one place or several: from 1 to 1 shows a single rank, from 4 to 10 a
        // range.
        row.Show(u"TF_Rank"_s, reward->From == reward->To ? STRING_ARENA::FORMAT_Ranking.Arg(reward->From)
                                                          : FORMAT_Ranks.Arg(reward->From, reward->To));
        row.Show(u"TF_Group"_s, FORMAT_Group.Arg(reward->Group));
        row.Items(u"MC_ShowItems"_s, RowItems::Make(reward->CrossServerWarRewards));
    });
}
