/*
 * Puts up the entry window of the world bosses, which leads on to the player's chapter in either
 * track, and looks after the ranking of all players. Opening it asks the server for chapters and
 * ranking; the chapter buttons then read what SUnstreamizerGlobalboss holds. A ranking goes
 * through TakeRanking into FRanking, and UpdateRankings hands it to the child window FRank.
 * Fetched rewards wait as texts in FEffectTexts until LogicsPerform shows them.
 */
#include "Processors/Game/Lobby/City/GlobalBoss/TProcessorGlobalBossMain.h"

#include "Foundation/Network/TNetworkCore.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Processors/Game/Lobby/City/GlobalBoss/TProcessorGlobalBoss.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Constants/CONST_SHORTCUTS.h"
#include "Resources/Constants/CONST_SYSTEMLANGUAGE.h"
#include "Resources/Strings/STRING_GLOBALBOSS.h"
#include "Resources/Strings/STRING_SHORTCUTS.h"
#include "Utilities/Rewards.h"

using namespace CONST_SHORTCUTS;
using namespace STRING_GLOBALBOSS;

void TProcessorGlobalBossMain::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyWindows::Construct(parent, parameters);
    SetLooks(TProcessorGlobalBoss::RESOURCEID_GlobalBoss, u"MC_globalbossMain"_s);
    FRank = Create<TProcessorLadderRank>(this, parameters);
    // Heard here, apart from any one question, because AskServer, ShowRank and FetchReward all
    // send for the ranking, and each answer has to end in TakeRanking.
    FQuestions.Hear(GlobalBossRank, [this](const TGlobalbossRanking& ranking) { TakeRanking(ranking); });
}

void TProcessorGlobalBossMain::SkinDispatch(const Skin& skin) {
    using T = TProcessorGlobalBossMain;
    FDafubenShield = ConfigValueOrNone(CONST_CONFIGVALUE::Dafuben_Shield).ToInt();
    skin.Button<&T::ButtonOnChapter>(u"Btn_chapter"_s);
    skin.Button<&T::ButtonOnChapterNew>(u"Btn_chapterNew"_s);
    skin.Button<&T::ShowRank>(u"Btn_rank"_s);
    skin.Button<&T::ProcessorClose>(u"BTN_Close"_s);
    Overlayers().Tools_Help(skin.Button(u"BTN_Help"_s).Get(), CONST_SYSTEMLANGUAGE::HELPTIPS_Globalboss);
}

void TProcessorGlobalBossMain::AskServer() {
    SNetworkCore->PacketSend(GlobalBossChapter.Asks); // the list of chapters hears of it
    SNetworkCore->PacketSend(GlobalBossRank.Asks);
}

void TProcessorGlobalBossMain::Unmount() {
    TProcessorLobbyWindows::Unmount();
    HideRank();
}

// Also while it is closed: rewards are told to the end.
void TProcessorGlobalBossMain::LogicsPerform() {
    if (const QString text = FEffectTexts.Take(); !text.isEmpty()) EffectGenerateText(text);
    TProcessorLobbyWindows::LogicsPerform();
}

void TProcessorGlobalBossMain::ButtonOnChapter() {
    // 0 means that the chapters haven't arrived yet; the click then does nothing.
    if (const qint32 chapter = SUnstreamizerGlobalboss->CurChapterId; chapter != 0)
        Open<TProcessorGlobalBoss>(chapter, TUnstreamizerGlobalboss::LEVEL_Ordinary);
}

void TProcessorGlobalBossMain::ButtonOnChapterNew() {
    // The lock is checked first, so a closed track is told to the player even when its chapter
    // isn't known.
    if (FDafubenShield != 1) return EffectGenerateText(STRING_SHORTCUTS::STRING_FunctionLock);
    if (const qint32 chapter = SUnstreamizerGlobalboss->CurNewChapterId; chapter != 0)
        Open<TProcessorGlobalBoss>(chapter, TUnstreamizerGlobalboss::LEVEL_New);
}

// --- The ranking

void TProcessorGlobalBossMain::ShowRank() {
    // Shows the ranking that is already held, then asks for a fresh one, which TakeRanking puts
    // into the window that is now open.
    UpdateRankings();
    SNetworkCore->PacketSend(GlobalBossRank.Asks);
}

void TProcessorGlobalBossMain::TakeRanking(const TGlobalbossRanking& ranking) {
    FRanking = ranking;
    // UpdateRankings ends by opening FRank, so without this check an answer from the server would
    // pop up a ranking that nobody asked to see.
    if (FRank->Visible()) UpdateRankings();
    ProcessorOnCheckIconStatus(POSITION_Activity, TYPE_Activity_GlobalBoss,
                               ranking.RewardStatus == TGlobalbossRanking::REWARD_Waits);
}

void TProcessorGlobalBossMain::UpdateRankings() {
    TLadderRanking shown{.Title = TITLE_Ranking, .Value = STRING_Stars, .OwnRank = FRanking.SingleRank};
    if (FRanking.LastRank > 0) shown.Title = FORMAT_Ranking.Arg(FRanking.LastRank);
    for (const auto& place : FRanking.GlobalbossRanks)
        shown.Places += {place.Rank, place.UserName, place.ServerName, QString::number(place.StarNum)};
    shown.OnFetchReward = Bind<&TProcessorGlobalBossMain::FetchReward>(this);
    shown.RewardWaits = FRanking.RewardStatus == TGlobalbossRanking::REWARD_Waits;
    FRank->Open(shown);
}

void TProcessorGlobalBossMain::FetchReward() {
    FQuestions.Ask(GlobalBossRankReward, {}, [this](const TGlobalbossRankReward& reward) {
        // RewardStatus comes only with the ranking, so it is asked for again to bring the reward
        // offer and the activity icon up to date.
        SNetworkCore->PacketSend(GlobalBossRank.Asks);
        for (const TFixedAward& each : reward.Rewards) FEffectTexts.Add(Rewards::Text(each));
    });
}
