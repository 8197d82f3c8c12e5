/*
 * Draws the tails of the practice and a list with a reward for each. Construct must run before
 * UpdateUI, as it makes the list. A click on a waiting reward hands its id to OnGetReward, and the
 * new state shows at the next UpdateUI.
 */
#include "Processors/Game/Lobby/Events/Morvath/TProcessorWindowMorvath.h"

#include "Logics/Exercise/FrogWallet/TMorvath.h"
#include "Resources/Strings/STRING_FROGWALLET.h"

using namespace STRING_FROGWALLET;

void TProcessorWindowMorvath::Construct(TUIComponent* window, DisplayContainer* clip, const QString& row) {
    TUIPanel::Construct(window, clip);
    TimelineClip* const list = In().Clip(u"mc_list"_s);
    FRewards = Create<TUIList>(this, list, row, list->Height());
    FRewards->OnItemOver = [this](TInventory& item) {
        if (OnOverlay) OnOverlay(item);
    };
    FRewards->OnItemOut = [this] {
        if (OnOut) OnOut();
    };
}

void TProcessorWindowMorvath::UpdateUI(const TMorvath& practice) {
    // The tails may have no description of their own, and then share the one of the flames.
    const bool own = !practice.ActivityDesc2.Text().isEmpty();
    In().Text(u"TF_Desc"_s)->SetMarkedUpText(own ? practice.ActivityDesc2 : practice.ActivityDesc);
    Show(u"TF_Next"_s, practice.GetNextTailDesc());
    ShowGauge(u"MC_Points"_s, practice.CurMorvath, practice.RealMorvathConfig.last());
    const qint32 grown = practice.GetCurTailIndex();
    for (qint32 i = 0; i < TMorvath::TAIL_COUNT; ++i) In().Clip(u"MC_Beast/MC_Tail_%1"_s.arg(i))->SetVisible(i < grown);
    // The row function keeps copies of these lists, so it does not depend on the practice after
    // this call. Ids, colours and points are indexed directly and must be as long as the rewards.
    FRewards->Show(practice.Rewards, [this, ids = practice.RewardID, status = practice.RewardStatus,
                                      colors = practice.RewardColor, points = practice.DisplayMorvathConfig](
                                         const TUIList::Row& row, qsizetype i, const TInventories& items) {
        // A reward without a status yet counts as not reached, so its button stays off.
        const qint32 state = status.value(i, TMorvath::REWARD_NotYet);
        TimelineClip* const chest = row.Clip(u"MC_Chest"_s);
        chest->GoToAndStop(std::clamp(colors[i], 1, chest->TotalFrames()));
        row.Show(u"TF_Tail"_s, FORMAT_Tail.Arg(i + 1));
        row.Show(u"TF_Points"_s, FORMAT_Points.Arg(points[i]));
        row.Items(u"MC_ShowItems"_s, items);
        row.Button(
            u"Btn_Get"_s, state == TMorvath::REWARD_Waits, [this, id = ids[i]] { OnGetReward(id); },
            state == TMorvath::REWARD_Taken ? STRING_Taken : STRING_Get);
    });
}
