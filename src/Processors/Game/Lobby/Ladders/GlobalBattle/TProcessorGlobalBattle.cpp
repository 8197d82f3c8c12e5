/*
 * Shows the global battle's plate and carries its questions to the server. What comes back is
 * stored in the shared TGlobalBattle first and drawn afterwards, and answers take the same path as
 * messages that come unasked. Those may arrive before the clip exists, so the drawing methods
 * check FClip, and SkinDispatch draws what is already known. Score and place come from the ranking
 * or from a finished match; FScoreKnown tells a real score of 0 from one that hasn't come yet.
 */
#include "Processors/Game/Lobby/Ladders/GlobalBattle/TProcessorGlobalBattle.h"

#include "Foundation/Timing/TTimingCore.h"
#include "Foundation/Utilities/TUtilityDate.h"
#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Resources/Constants/CONST_BATTLE.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Constants/CONST_SHORTCUTS.h"
#include "Resources/Constants/CONST_SYSTEMLANGUAGE.h"
#include "Resources/Strings/STRING_GLOBALBATTLE.h"
#include "Resources/Strings/STRING_TOPTEAM.h"
#include "Utilities/Rewards.h"

using namespace STRING_GLOBALBATTLE;

namespace {
constexpr quint32 RESOURCESID_Swf_GlobalBattle = 0x07007C44;

// Handed to the mall as a function, so that it can count the bag again after a purchase.
quint32 Points() { return TProcessorPointMall::PointsInBag(Configured(CONST_CONFIGVALUE::GlobalBattleMall)); }
} // namespace

TGlobalBattle& TProcessorGlobalBattle::Battle() { return *SLogicsCore->GlobalBattle(); }

void TProcessorGlobalBattle::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyPlate::Construct(parent, parameters);
    SetLooks(RESOURCESID_Swf_GlobalBattle, u"MC_GlobalBattleUI"_s);
    FChampions = Create<TProcessorLadderRank>(this, parameters);
    FRank = Create<TProcessorLadderRank>(this, parameters);
    FMall = Create<TProcessorPointMall>(this, parameters);
    // These listeners live as long as the processor, not just while the plate shows, so the stored
    // battle stays current and the icon can change while it is closed.
    FQuestions.Hear(GlobalBattleInfo, [this](const TGlobalBattleInfo& info) { ShowInfo(info); });
    FQuestions.Hear(GlobalBattleRank, [this](const TGlobalBattleRanking& ranking) { RankingCame(ranking); });
    FQuestions.Hear(GlobalBattleHisUser, [this](const TGlobalBattleUsers& users) {
        Battle().GlobalBattleUsers = users;
        if (FClip) FHeros->SetVisible(!users.Users.isEmpty());
    });
}

void TProcessorGlobalBattle::SkinDispatch(const Skin& skin) {
    using T = TProcessorGlobalBattle;
    FHero = Create<TUIHero>(this);
    skin.Clip(u"MC_Hero"_s)->AddChild(FHero);
    FReports = Create<TUIFightReports>(this, skin, u"TF_Result_"_s);
    const Skin info = skin.In(u"MC_BasicInfo"_s);
    info.Text(u"TF_RestPlayCount"_s, FRestPlayCount);
    info.Text(u"TF_WinCount"_s, FWinCount);
    info.Text(u"TF_TotalScore"_s, FTotalScore);
    info.Text(u"TF_CurrentRank"_s, FCurrentRank);
    info.Button<&T::ButtonOnApply>(u"MC_Apply"_s, FApply);
    info.Button<&T::ButtonOnStart>(u"MC_Start"_s, FStart);
    info.Button<&T::ButtonOnRank>(u"MC_NinjaRank"_s);
    info.Button<&T::ButtonOnHeros>(u"MC_NinjaHeros"_s, FHeros);
    info.Button<&T::ButtonOnMall>(u"MC_NinjaPointMall"_s);
    info.Button<&T::ButtonOnClose>(u"BTN_Close"_s);
    Overlayers().Tools_Help(info.Button(u"BTN_Help"_s).Get(), CONST_SYSTEMLANGUAGE::HELPTIPS_GlobalBattle);
    // The champions may have come before there was a button to show or hide; their listener could
    // only store them then.
    FHeros->SetVisible(!Battle().GlobalBattleUsers.Users.isEmpty());
    ShowScore();
}

void TProcessorGlobalBattle::MountPerform(ByteBuffer& arguments) {
    TProcessorLobbyPlate::MountPerform(arguments);
    if (const auto hero = SLogicsCore->Character()->MainHero()) FHero->SetContext(hero->Identifier());
}

void TProcessorGlobalBattle::AskServer() {
    FQuestions.Ask(GlobalBattleInfo, {}, [this](const TGlobalBattleInfo& info) { ShowInfo(info); });
    FQuestions.Ask(GlobalBattleRank, {}, [this](const TGlobalBattleRanking& ranking) { RankingCame(ranking); });
}

// The question before a match and the three windows are put away together with the plate they were
// opened from.
void TProcessorGlobalBattle::Unmount() {
    TProcessorLobbyPlate::Unmount();
    FAskWatch.Hide();
    FRank->Unmount();
    FChampions->Unmount();
    FMall->Unmount();
}

// The reports and the remaining matches are kept even without a clip; only the texts need one.
void TProcessorGlobalBattle::ShowInfo(const TGlobalBattleInfo& info) {
    Battle().GlobalBattleReports = info.Reports;
    Battle().RestPlayCount = quint32(info.RestPlayCount);
    if (!FClip) return;
    FRestPlayCount->SetText(QString::number(info.RestPlayCount));
    FWinCount->SetText(QString::number(info.WinCount));
    QList<TFightReport> reports;
    // The order of the server is kept, the latest first. A FightResult of 1 is a victory, and
    // every other value is shown as a defeat.
    for (const TGlobalBattleReport& report : info.Reports)
        reports += TFightReport{.Text = report.FightResult == 1 ? STRING_Win : STRING_Fail,
                                .Time = TUtilityDate::FormatTime(STimingCore->ClientDate(report.Time)),
                                .ReportID = report.ReportID};
    FReports->UpdateReportInfo(reports);
}

// The two unknowns are told apart differently: 0 is a possible score and needs FScoreKnown, while
// 0 is no place at all.
void TProcessorGlobalBattle::ShowScore() {
    if (!FClip) return;
    FTotalScore->SetText(FScoreKnown ? QString::number(Battle().SelfScore) : QString(STRING_Unknown));
    FCurrentRank->SetText(Battle().SelfRank != 0 ? QString::number(Battle().SelfRank) : QString(STRING_Unknown));
}

// The information and ranking are asked for again only after the sign-up has succeeded, since
// those fetched before it don't include the player.
void TProcessorGlobalBattle::ButtonOnApply() {
    FQuestions
        .Ask(GlobalBattleApply, {},
             [this] {
                 EffectGenerateText(TUtilityString::GetText(CONST_SYSTEMLANGUAGE::STRING_GlobalBattle_02));
                 AskServer(); // he has a place by now
             })
        .Rests(FApply);
}

// --- Matches

void TProcessorGlobalBattle::ButtonOnStart() {
    // Nothing is sent yet: the request for a match goes out only when FAskWatch calls back.
    FAskWatch.Ask(Parent(), CONST_BATTLE::BattleType_GlobalBattle, [this] { Fight(); });
}

void TProcessorGlobalBattle::Fight() {
    FQuestions.Ask(GlobalBattleFight, {}, [this](qint32 score) { Fought(score); }).Rests(FStart);
}

// The change has to be taken before SelfScore is overwritten. With 1200 known, an answer of 1215
// gives 15 and one of 1185 gives -15; the cast to qint32 keeps the second from wrapping around.
// Without a known score the change is 0, as the whole score would otherwise pass for a gain. The
// change is handed on before the battle starts.
void TProcessorGlobalBattle::Fought(qint32 score) {
    const qint32 change = FScoreKnown ? score - qint32(Battle().SelfScore) : 0;
    if (FParameters && FParameters->SetGlobalBattleScore) FParameters->SetGlobalBattleScore(change);
    Battle().SelfScore = quint32(score);
    FScoreKnown = true;
    ShowScore();
    BattleStart({.BattleType = quint32(CONST_BATTLE::BattleType_GlobalBattle)});
}

// --- Places

void TProcessorGlobalBattle::ButtonOnRank() {
    // The ranking is stored in any case, but the window opens only if the plate still shows when
    // the answer comes.
    FQuestions.Ask(GlobalBattleRank, {}, [this](const TGlobalBattleRanking& ranking) {
        RankingCame(ranking);
        if (Visible()) ShowRanking();
    });
}

// Every ranking passes through here, whether asked for or not. FScoreKnown must be set before
// ShowScore, which would otherwise still write the score as unknown. FReward is kept for the
// message that follows when the reward is fetched.
void TProcessorGlobalBattle::RankingCame(const TGlobalBattleRanking& ranking) {
    TGlobalBattle& battle = Battle();
    battle.GlobalBattleRanks = battle.GlobalBattleRanksCopy = ranking.Ranks;
    battle.SelfRank = ranking.SelfRank;
    battle.SelfScore = ranking.SelfScore;
    battle.IsReward = ranking.IsReward;
    FReward = ranking.Reward;
    FScoreKnown = true;
    ShowScore();
    CheckIcon();
    if (FRank->Visible()) ShowRanking(); // a reward waits each day
}

// Its button glows as long as the day's reward waits.
void TProcessorGlobalBattle::CheckIcon() {
    ProcessorOnCheckIconStatus(CONST_SHORTCUTS::POSITION_Activity, CONST_SHORTCUTS::TYPE_Activity_GlobalBattle,
                               Battle().IsReward == TGlobalBattle::REWARD_Waits);
}

// Builds the whole window from the stored battle, so the same call opens it and refreshes it when
// it is already open.
void TProcessorGlobalBattle::ShowRanking() {
    TLadderRanking ranking{.Title = TITLE_Ranking, .Value = STRING_Score, .OwnRank = qint32(Battle().SelfRank)};
    for (const TGlobalBattleRank& rank : Battle().GlobalBattleRanks)
        ranking.Places += {qint32(rank.Rank), rank.Username, rank.ServerName, QString::number(rank.Score)};
    ranking.RewardWaits = Battle().IsReward == TGlobalBattle::REWARD_Waits;
    // Once the server agrees, the reward is marked as taken here, without asking for the ranking
    // again. That must happen before CheckIcon and ShowRanking, which both read IsReward. The
    // message lists FReward as the last ranking gave it.
    ranking.OnFetchReward = [this] {
        FQuestions.Ask(GlobalBattleReward, {}, [this] {
            EffectGenerateText(
                Rewards::Received(TUtilityString::GetText(CONST_SYSTEMLANGUAGE::STRING_GlobalBattle_01), FReward));
            Battle().IsReward = TGlobalBattle::REWARD_Taken;
            CheckIcon();
            if (FRank->Visible()) ShowRanking();
        });
    };
    FRank->Open(ranking);
}

void TProcessorGlobalBattle::ButtonOnHeros() {
    TLadderRanking champions{.Title = TITLE_Champions, .Value = STRING_Season};
    // Champions have no rank of their own in the data, so their position in the list serves: the
    // size is read before the entry is added, and the first gets 1, the third 3.
    for (const TGlobalBattleUser& user : Battle().GlobalBattleUsers.Users)
        champions.Places += {qint32(champions.Places.size() + 1), user.Username, user.ServerName, user.Season};
    FChampions->Open(champions);
}

void TProcessorGlobalBattle::ButtonOnMall() {
    FMall->Open({.Title = TITLE_Mall,
                 .Points = STRING_Points,
                 .Offers = TPointMallGoods::Rows<TGlobalBattleMall>(),
                 .OnQueryPoints = Points,
                 .OnMallBuy = [this](quint32 offer, quint32 count) {
                     // The mall calls with the offer first, but the packet takes the count first.
                     // Exchanging the two would still compile, as both are numbers. The points are
                     // updated only after the server has confirmed the purchase.
                     FQuestions.Once(GlobalBattleBuy, {count, offer}, [this] {
                         FMall->UpdateNinjaPointUI();
                         EffectGenerateText(STRING_TOPTEAM::STRING_ChargeSuccess);
                     });
                 }});
}

void TProcessorGlobalBattle::ButtonOnClose() { Call(&TLobbyParameters::OnReturnMainScene); }
