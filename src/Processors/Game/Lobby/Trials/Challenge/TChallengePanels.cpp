/*
 * Fills two small windows of the boss challenge: the boxes earned by fighting, and the rewards by
 * place in the ranking. Both read the shared TChallenge from SLogicsCore each time they draw and
 * keep no copy of it. They draw when mounted, and again when their owner calls UpdateWindow after
 * the data has changed. Taking a box is left to the owner through OnGetBox.
 */
#include "Processors/Game/Lobby/Trials/Challenge/TChallengePanels.h"

#include "Logics/Challenge/TChallenge.h"
#include "Logics/DatebaseVO/VO/MasterRoadRows.h"
#include "Logics/TLogicsCore.h"
#include "Resources/Strings/STRING_BASEACTIVITY.h"
#include "Resources/Strings/STRING_CHALLENGE.h"

using namespace STRING_CHALLENGE;

// --- For fights

void TUIDailyReward::Construct(TUIComponent* owner, TLobbyParameters* parameters) {
    TProcessorSubWindow::Construct(owner, parameters);
    SetLooks(RESOURCESID_Challenge, u"MC_ChallengeDailyReward"_s);
}

void TUIDailyReward::SkinDispatch(const Skin& skin) {
    FBoxes = Create<TUIList>(this, skin, u"MC_Box_"_s, u"MC_Page"_s);
    FBoxes->OnItemOver = [this](TInventory& item) { UIComponentsHintOnOver(item); };
    FBoxes->OnItemOut = [this] { UIComponentsHintOnOut(); };
    skin.Text(u"TF_Total"_s, FTotal);
    skin.Button<&TUIDailyReward::ProcessorClose>(u"BTN_Close"_s);
}

void TUIDailyReward::MountPerform(ByteBuffer& arguments) {
    TProcessorSubWindow::MountPerform(arguments);
    UpdateWindow();
}

void TUIDailyReward::UpdateWindow() {
    // The owner updates its panels whether or not they have been opened, and without the clip
    // there is no text field or list to write to.
    if (!FClip) return;
    const TChallenge& challenge = *SLogicsCore->Challenge();
    FTotal->SetText(FORMAT_Fights.Arg(challenge.TotalCount));
    FBoxes->Show(challenge.DailyReward, [this](const auto& row, qsizetype, const auto& box) { ShowBox(row, *box); });
}

void TUIDailyReward::ShowBox(const TUIList::Row& row, const TBaseBox& box) {
    QList<TFixedAward> rewards;
    QString chance; // what can come on top
    // A box without a row in the table still shows its count and its button, with no items and an
    // empty chance.
    if (const auto reward = FindRow<TChallengeDailyReward>(quint32(box.Identify))) {
        rewards = reward->Rewards;
        // An extra reward is listed with its upper bound, and the text gives the range: Min 1 and
        // Max 5 show the item with 5 and a text from 1 to 5.
        for (const TChallengeReward& more : reward->Rewards1) {
            rewards += TFixedAward{more.Type, more.Code, more.Max};
            chance = FORMAT_Between.Arg(more.Min, more.Max);
        }
    }
    row.Show(u"TF_Count"_s, FORMAT_Fights.Arg(box.Count));
    row.Show(u"TF_Chance"_s, chance);
    row.Items(u"MC_ShowItems"_s, RowItems::Make(rewards));
    // The id is captured by value, since the boxes are replaced whenever new info arrives and the
    // button must not depend on an old one.
    row.Button(u"BTN_Get"_s, box.Status == TBaseActivity::STATUS_CANGET, [this, id = box.Identify] { OnGetBox(id); });
    // Three states follow from Status: CANGET gives a usable button, GETED hides it and shows the
    // mark instead, and any other value leaves the button in view but not usable.
    row.SetVisible(u"BTN_Get"_s, box.Status != TBaseActivity::STATUS_GETED);
    row.SetVisible(u"MC_Taken"_s, box.Status == TBaseActivity::STATUS_GETED);
}

// --- For the place in the ranking

void TUIRankReward::Construct(TUIComponent* owner, TLobbyParameters* parameters) {
    TProcessorSubWindow::Construct(owner, parameters);
    SetLooks(RESOURCESID_Challenge, u"MC_ChallengeRank"_s);
}

void TUIRankReward::SkinDispatch(const Skin& skin) {
    FRanks = Create<TUIList>(this, skin, u"MC_Rank_"_s, u"MC_Page"_s);
    FRanks->OnItemOver = [this](TInventory& item) { UIComponentsHintOnOver(item); };
    FRanks->OnItemOut = [this] { UIComponentsHintOnOut(); };
    skin.Text(u"TF_OwnRank"_s, FOwnRank);
    skin.Button<&TUIRankReward::ProcessorClose>(u"BTN_Close"_s);
}

void TUIRankReward::MountPerform(ByteBuffer& arguments) {
    TProcessorSubWindow::MountPerform(arguments);
    UpdateWindow();
}

void TUIRankReward::UpdateWindow() {
    if (!FClip) return;
    const TChallenge& challenge = *SLogicsCore->Challenge();
    FOwnRank->SetText(challenge.CurRank > 0 ? FORMAT_Rank.Arg(challenge.CurRank)
                                            : QString(STRING_BASEACTIVITY::FORMAT_NEVER_IN_RANK));
    // -1 matches no row, so a player without a place gets no mark. Otherwise CurRankIndex must
    // count in the same order as AllRows gives the rewards.
    const auto own = challenge.CurRank > 0 ? challenge.CurRankIndex() : -1;
    FRanks->Show(AllRows<TChallengeWeekReward>(), [own](const auto& row, qsizetype index, const auto* reward) {
        // Rank holds the first and the last place of a row: 1 and 1 show a single place, 4 and 10
        // show a range. value() yields 0 for an entry that is not there.
        const qint32 first = reward->Rank.value(0), last = reward->Rank.value(1);
        row.Show(u"TF_Rank"_s, first == last ? FORMAT_Rank.Arg(first) : FORMAT_Ranks.Arg(first, last));
        row.Items(u"MC_ShowItems"_s, RowItems::Make(reward->Rewards));
        row.SetVisible(u"MC_Own"_s, index == own);
    });
}
