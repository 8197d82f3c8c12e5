/*
 * Runs the lobby window of the world match: it asks the server, keeps reports, rivals and ranks in
 * the shared model and shows them. AskServer starts the questions, and ShowInfo and ShowRivals
 * take the answers. Rivals are also listened for from Construct on, so they may come before there
 * is a clip to draw on. The player's rank in the model and the tier of his hero together select a
 * TGlobalArena row, which decides the reward boxes, the hint and the text of the reward.
 * Challenges and bought attempts are sent only after the player has been asked.
 */
#include "Processors/Game/Lobby/Ladders/WorldMatch/TProcessorWorldMatch.h"

#include "Foundation/Timing/TTimingCore.h"
#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/DatebaseVO/RowItems.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Platform/Display/Markup.h"
#include "Processors/Game/Lobby/Ladders/WorldMatch/TProcessorWorldMatchStreak.h"
#include "Resources/Constants/CONST_BATTLE.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Constants/CONST_SHORTCUTS.h"
#include "Resources/Constants/CONST_SYSTEMLANGUAGE.h"
#include "Resources/Strings/STRING_ARENA.h"
#include "Resources/Strings/STRING_WORLDMATCH.h"
#include "Utilities/Rewards.h"

using namespace CONST_SYSTEMLANGUAGE;
using namespace STRING_ARENA;
using namespace STRING_WORLDMATCH;

namespace {
constexpr quint32 RESOURCESID_Swf_WorldMatch = 0x07007C5A;
constexpr quint32 COLOR_Glow = 0xFFE08A;
constexpr quint32 REINCARNATION_Upper = 3;       // the stage from which on a player is in the upper tier
constexpr qint32 TIER_Upper = 1, TIER_Lower = 2; // of a TGlobalArena row
// These run the other way round from the tiers: upper is frame 2 but tier 1, so one can't stand in
// for the other.
constexpr int FRAME_Lower = 1, FRAME_Upper = 2;  // of the plate

// The day is taken from the server's time, not from the clock of the player's machine.
qint32 DayOfMonth() { return STimingCore->ClientDate(STimingCore->GetServerTime()).Day(); }
// Stage 3 is already upper, stage 2 is still lower. Without a main hero the player counts as
// lower.
bool IsUpperTier() {
    const auto hero = SLogicsCore->Character()->MainHero();
    return hero && hero->ReincarnationOneOrTwo >= REINCARNATION_Upper;
}
quint32 Points() { return TProcessorPointMall::PointsInBag(Configured(CONST_CONFIGVALUE::WorldMatchMall)); }

TFightReport ReportOf(const TWorldMatchReport& report) {
    // IsWin is seen from the player's side in both cases, and IsFight only selects the wording.
    // With IsFight false and IsWin true the text is FORMAT_HeLost.
    const Text& text = report.IsFight ? (report.IsWin ? FORMAT_YouWon : FORMAT_YouLost)
                                      : (report.IsWin ? FORMAT_HeLost : FORMAT_HeWon);
    // The nick is escaped before it goes into the text, so that characters of the markup in it are
    // shown and not interpreted.
    return {.Text = text.Arg(Markup::Escaped(report.PlayerNick)) + PlacesGained(report.ChgRanking),
            .Time = FightAge(report.When),
            .ReportID = report.ReportId};
}
} // namespace

TWorldMatch& TProcessorWorldMatch::Match() { return *SLogicsCore->WorldMatch(); }

void TProcessorWorldMatch::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyPlate::Construct(parent, parameters);
    SetLooks(RESOURCESID_Swf_WorldMatch, u"MC_WorldMatch"_s);
    FRank = Create<TProcessorLadderRank>(this, parameters);
    FMall = Create<TProcessorPointMall>(this, parameters);
    FHeroInfo = Create<TProcessorRivalInfo>(this, parameters);
    // Listening starts here and not with the skin, so the shortcut's icon can follow the reward
    // before the window has ever been opened.
    FQuestions.Hear(WorldMatchUserInfo, [this](const TWorldMatchRivals& rivals) { ShowRivals(rivals); });
}

void TProcessorWorldMatch::SkinDispatch(const Skin& skin) {
    using T = TProcessorWorldMatch;
    // The clips count from 0, MC_Hero_0 to MC_Hero_4, and FRivals keeps that order; ShowRivals
    // relies on it to give rival i to clip i.
    for (int i = 0; i < CAPACITY_Heros; ++i) {
        const auto rival = Create<TUIWorldMatchHero>(this, skin, u"MC_Hero_%1"_s.arg(i));
        rival->RoleOnClick = [this](const auto& chosen) { Challenge(chosen); };
        rival->LookHeroInfoOnClick = [this](const auto& chosen) { FHeroInfo->Update(chosen); };
        FRivals.push_back(rival);
    }
    FReports = Create<TUIFightReports>(this, skin.In(u"MC_Report"_s));
    const Skin info = skin.In(u"MC_BasicInfo"_s);
    info.Text(u"TF_CurRanking"_s, FCurRanking);
    info.Text(u"TF_WinCount"_s, FWinCount);
    info.Text(u"TF_CurTimes"_s, FCurTimes);
    info.Text(u"tf_playerName"_s)->SetText(SLogicsCore->Character()->NickName);
    info.Button<&T::ButtonOnAddTimes>(u"btn_addCurTimes"_s);

    skin.Button<&T::ButtonOnReward>(u"btn_getReward"_s, FReward);
    FReward->On<&T::RewardOnMove>(Pointer::Move, this);
    FReward->On<&T::RewardOnOut>(Pointer::RollOut, this);
    skin.Clip(u"btn_getReward/mc_box"_s, FBox);
    skin.Clip(u"btn_getReward/mc_boxget"_s, FBoxOpen);
    skin.Button<&T::ButtonOnShop>(u"BTN_Shop"_s);
    skin.Button<&T::ButtonOnRanking>(u"BTN_Ranking"_s);
    skin.Button<&T::ButtonOnClose>(u"BTN_Close"_s);
    TUIButton streak;
    skin.Button<&T::ButtonOnStreak>(u"BTN_gotoward"_s, streak);
    Overlayers().Tools_Help(skin.Button(u"BTN_Help"_s).Get(), HELPTIPS_WorldMatch);
    // This gives the glow its source. Until then UpdateGlow returns without doing anything.
    FStreakGlow.SetParameters(streak.Get(), COLOR_Glow, 1);
    FRewardGlow.SetParameters(FReward.Get(), COLOR_Glow, 1);

    // The position in the list is the number of purchases already made: entry 0 is the price of
    // the first one.
    for (const Value& cost : ConfigValueOrNone(CONST_CONFIGVALUE::WorldMatch_AddCost).AsList())
        FAddCosts += cost.ToUInt();
}

void TProcessorWorldMatch::AskServer() {
    FQuestions.Ask(WorldMatchInfo, {}, [this](const TWorldMatchInfo& info) { ShowInfo(info); });
    AskRivals();
    SNetworkCore->PacketSend(WorldMatchStreakInfo.Asks); // that window says whether a gift waits
}

// The pending question is hidden as well, so that it can't be confirmed once the window is gone.
// The three inner windows are unmounted here one by one; a new one has to be added.
void TProcessorWorldMatch::Unmount() {
    TProcessorLobbyPlate::Unmount();
    FAskWatch.Hide();
    FRank->Unmount();
    FMall->Unmount();
    FHeroInfo->Unmount();
}

void TProcessorWorldMatch::LogicsPerform() {
    TProcessorLobbyPlate::LogicsPerform();
    // A glow that has run to its end is started again, which keeps it pulsing.
    for (TEffectBaseGlow* glow : {&FStreakGlow, &FRewardGlow})
        if (glow->IsRunOver()) glow->Run();
}

void TProcessorWorldMatch::UpdateGlow(TEffectBaseGlow& glow, bool on) {
    if (!glow.Source()) return; // it hasn't been opened yet
    if (on) glow.Run();
    else glow.Stop();
}

// --- Its calendar

bool TProcessorWorldMatch::IfEnterWorldMatch() {
    // ShortcutOpens returns this result, so using the shortcut on a closed day brings up the
    // notice.
    const bool open = IsWorldMatchDay(DayOfMonth());
    if (!open) EffectGenerateText(TUtilityString::GetText(STRING_WorldMatch_03));
    return open;
}

bool TProcessorWorldMatch::IfDuringAwardPeriod() {
    const qint32 day = DayOfMonth();
    // The days are fixed here, apart from IsWorldMatchDay: the 13th counts, the 14th doesn't. A
    // change of the calendar has to be made in both places.
    return day == 12 || day == 13 || day == 27 || day == 28;
}

// --- What shows

void TProcessorWorldMatch::ShowInfo(const TWorldMatchInfo& info) {
    Match().WorldMatchReports = info.Reports;
    FAddCount = info.AddCount;
    FCurTimes->SetText(QString::number(info.CurTimes));
    FWinCount->SetText(QString::number(info.WinCount));
    // The cast is to a reference, so a clip that is no TimelineClip throws std::bad_cast instead
    // of giving null.
    dynamic_cast<TimelineClip&>(*FClip).GoToAndStop(IsUpperTier() ? FRAME_Upper : FRAME_Lower);
    QList<TFightReport> reports;
    for (const TWorldMatchReport& report : info.Reports) reports += ReportOf(report);
    FReports->UpdateReportInfo(reports);
}

void TProcessorWorldMatch::AskRivals() {
    FQuestions.Ask(WorldMatchUserInfo, {}, [this](const TWorldMatchRivals& rivals) { ShowRivals(rivals); });
}

void TProcessorWorldMatch::ShowRivals(const TWorldMatchRivals& rivals) {
    Match().SelfRank = rivals.SelfRank;
    Match().RewardConditon = rivals.RewardConditon;
    Match().WorldMatchPlayerInfos = rivals.Rivals;
    // The entries are pointers, so the model, which has already taken the list, sees the completed
    // rivals, too. They are completed before a widget draws them.
    for (const auto& rival : rivals.Rivals) rival->Complete();
    if (FClip) {
        // value() gives an empty entry beyond the end: with three rivals, widgets 3 and 4 are
        // updated with none, rather than keeping the former ones.
        for (size_t i = 0; i < FRivals.size(); ++i) FRivals[i]->Update(rivals.Rivals.value(qsizetype(i)));
        const auto band = GetGlobalArenaByRanking(Match().SelfRank);
        for (const auto& box : {FBox, FBoxOpen}) box->GoToAndStop(band ? band->Quality : 1);
        FCurRanking->SetText(QString::number(Match().SelfRank));
    }
    // Only the lowest bit of RewardConditon counts here: 3 passes, 2 doesn't. It stands outside
    // the test of FClip because the icon must be right without the window, too.
    const bool waits = IfDuringAwardPeriod() && (Match().RewardConditon & 1) != 0;
    ProcessorOnCheckIconStatus(CONST_SHORTCUTS::POSITION_Activity, CONST_SHORTCUTS::TYPE_Activity_WorldMatch, waits);
    UpdateGlow(FRewardGlow, waits);
}

void TProcessorWorldMatch::ButtonOnRanking() {
    FQuestions.Ask(WorldMatchRank, {}, [this](const TWorldMatchRanking& ranking) { ShowRanking(ranking); });
}

void TProcessorWorldMatch::ShowRanking(const TWorldMatchRanking& ranking) {
    Match().WorldMatchRanks = Match().WorldMatchRanksCopy = ranking.Ranks;
    FCurRanking->SetText(QString::number(ranking.SelfRank));
    TLadderRanking places{.Title = TITLE_Ranking, .Value = STRING_Level, .OwnRank = ranking.SelfRank};
    for (const TWorldMatchRank& rank : ranking.Ranks)
        places.Places += {rank.Rank, rank.Username, FORMAT_Server.Arg(rank.Agent, rank.ServerName),
                          THero::GetOnlyLevelStrByLevel(quint32(rank.Userlevel))};
    // The answer may come after the player has left; then the ranking is stored but doesn't open.
    if (Visible()) FRank->Open(places);
}

// --- Challenges

void TProcessorWorldMatch::Challenge(const TWorldMatchPlayerInfo& rival) {
    // The two identifiers are copied, because the player answers later, and the list behind the
    // reference may have been replaced by then. The battle starts only when the server has
    // answered.
    const TWorldMatchChallenge challenge{rival.Identifier0, rival.Identifier1};
    FAskWatch.Ask(Parent(), CONST_BATTLE::BattleType_WorldMatch, [this, challenge] {
        FQuestions.Once(WorldMatchBattle, challenge,
                        [this] { BattleStart({.BattleType = quint32(CONST_BATTLE::BattleType_WorldMatch)}); });
    });
}

void TProcessorWorldMatch::ButtonOnAddTimes() {
    if (FQuestions.Waits(WorldMatchAddCount)) return; // the next one costs more
    // FAddCount is the index of the next price. With prices 10, 20 and 30, a count of 1 costs 20,
    // and a count of 3 means that nothing is left to buy.
    if (FAddCount < 0 || FAddCount >= FAddCosts.size())
        return EffectGenerateText(TUtilityString::GetText(STRING_WorldMatch_02));
    const quint32 cost = FAddCosts[FAddCount];
    Pay({.Cost = qint32(cost), .Text = TUtilityString::Format(STRING_WorldMatch_01, cost)}, [this] {
        // The count moves on only with the server's answer, so until then the price stays as it
        // was.
        FQuestions.Once(WorldMatchAddCount, {}, [this](const TWorldMatchTimes& times) {
            FCurTimes->SetText(QString::number(times.CurTimes));
            FAddCount = times.AddCount;
        });
    });
}

// --- The reward of his place

Ptr<TGlobalArena> TProcessorWorldMatch::GetGlobalArenaByRanking(quint32 ranking) {
    const qint32 tier = IsUpperTier() ? TIER_Upper : TIER_Lower;
    // Both ends belong to the band: one from 4 to 10 holds ranks 4 and 10. The first row that fits
    // is taken, and the callers must reckon with null when none does.
    for (TGlobalArena* band : AllRows<TGlobalArena>())
        if (band->Battletype == tier && quint32(band->From) <= ranking && ranking <= quint32(band->To)) return band;
    return nullptr;
}

void TProcessorWorldMatch::RewardOnMove() {
    const auto band = GetGlobalArenaByRanking(Match().SelfRank);
    if (!band) return;
    QString caption;
    for (const TInventory* item : RowItems::Make(band->RewardArr))
        caption += FORMAT_Reward.Arg(item->Name, item->Quantity) + u'\n';
    THint hint;
    hint.SetCaption(caption);
    ProcessorTipOnOver(hint);
}

void TProcessorWorldMatch::ButtonOnReward() {
    FQuestions.Ask(WorldMatchReward, {}, [this] {
        // The band is looked up before AskRivals, whose answer may bring another rank; so the text
        // names the reward for the rank known so far. Without a band the list of items is empty.
        const auto band = GetGlobalArenaByRanking(Match().SelfRank);
        EffectGenerateText(Rewards::Received(TUtilityString::GetText(STRING_GlobalBattle_01),
                                             band ? band->RewardArr : QList<TFixedAward>()));
        AskRivals(); // the glow goes
    });
}

// --- Elsewhere

void TProcessorWorldMatch::ButtonOnShop() {
    FMall->Open({.Title = TITLE_Mall,
                 .Points = STRING_Medals,
                 .Offers = TPointMallGoods::Rows<TGlobalArenaMall>(),
                 .OnQueryPoints = Points,
                 .OnMallBuy = [this](quint32 offer, quint32 count) {
                     // The shop hands over offer and count, but the packet takes the count first.
                     // The points are shown anew only after the server has answered.
                     FQuestions.Once(WorldMatchBuy, {count, offer}, [this] { FMall->UpdateNinjaPointUI(); });
                 }});
}

void TProcessorWorldMatch::ButtonOnStreak() { Open<TProcessorWorldMatchStreak>(); }
void TProcessorWorldMatch::ButtonOnClose() { Call(&TLobbyParameters::OnReturnMainScene); }
