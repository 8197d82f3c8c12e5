/*
 * Draws the pages of the wallet window and passes the player's wishes on through callbacks.
 * UpdateUI is the centre: it takes the part at index FTab from the shared data, picks the page by
 * the part's dynamic type and fills it anew. The controls of the shadow page write the amount and
 * the gold into the TShadow itself and then redraw, so the part and not the widget holds the
 * truth. Answers arrive through GetRewardRet, GetRewardError and ProcessorOnPracticeEnd, which end
 * in a redraw too.
 */
#include "Processors/Game/Lobby/Events/FrogWallet/TProcessorWindowFrogWallet.h"

#include "Logics/Exercise/FrogWallet/TActivitiesData.h"
#include "Logics/Exercise/FrogWallet/TCornucopia.h"
#include "Logics/Exercise/FrogWallet/TMorvath.h"
#include "Logics/Exercise/FrogWallet/TRechargeAccum.h"
#include "Logics/Exercise/FrogWallet/TShadow.h"
#include "Logics/TLogicsCore.h"
#include "Resources/Constants/CONST_POPTIPS.h"
#include "Resources/Strings/STRING_FROGWALLET.h"

using namespace STRING_FROGWALLET;

namespace {
constexpr double HEIGHT_Pots = 330;

TActivitiesData& Data() { return *SLogicsCore->ActivitiesData(); }
} // namespace

void TProcessorWindowFrogWallet::Construct(TUIComponent* window, DisplayContainer* clip) {
    using T = TProcessorWindowFrogWallet;
    TUIPanel::Construct(window, clip);
    // Makes a row of item slots whose hints go out through OnOverlay and OnOut. The lambdas read
    // these callbacks only when the pointer moves, so the owner can set them after Construct, as
    // it does.
    const auto items = [this](const QString& part, qint32 count) {
        const auto made = Create<TUIShowItem>(this, count, 0);
        made->OnOverlay = [this](TInventory& item, auto*) { OnOverlay(item); };
        made->OnOut = [this](auto&, auto*) { OnOut(); };
        made->Perform_UIDispatch(In().Clip(part));
        return made;
    };
    FPots = Create<TUIList>(this, In().Clip(u"MC_Cornucopia/mc_list"_s), u"MC_FrogWalletPot"_s, HEIGHT_Pots);
    FPots->OnItemOver = [this](TInventory& item) { OnOverlay(item); };
    FPots->OnItemOut = [this] { OnOut(); };

    FRechargeReward = items(u"MC_Recharge/MC_ShowItems"_s, 5);
    In().Button<&T::ButtonOnGet>(u"MC_Recharge/Btn_Get"_s, FGet);
    In().Button<&T::ButtonOnRecharge>(u"MC_Recharge/Btn_Recharge"_s);

    const Skin practice = In().In(u"MC_Practice"_s);
    FFelgrim = Create<TProcessorWindowFelgrim>(this, practice.Clip(u"MC_Felgrim"_s));
    FMorvath = Create<TProcessorWindowMorvath>(this, practice.Clip(u"MC_Morvath"_s), u"MC_FrogWalletTail"_s);
    FMorvath->OnOverlay = [this](TInventory& item) { OnOverlay(item); };
    FMorvath->OnOut = [this] { OnOut(); };
    // The inner window names only the reward; the id of its part is added here.
    FMorvath->OnGetReward = [this](qint32 reward) { OnGetReward(TActivitiesData::ACTIVITY_3_ID, reward); };
    FPractice = Create<TUITab>(this);
    FPractice->SetTabByIndex(practice.Clip(u"Btn_Felgrim"_s), 0);
    FPractice->SetTabByIndex(practice.Clip(u"Btn_Morvath"_s), 1);
    // The index isn't needed, as UpdateUI asks FPractice for it.
    FPractice->OnSwitch = [this](qint32) { UpdateUI(); };

    const Skin shadow = In().In(u"MC_Shadow"_s);
    FStake = Create<TUISlot>(this, 0);
    FStake->OnOverlay = [this](TInventory& item, auto*) { OnOverlay(item); };
    FStake->OnOut = [this](auto&, auto*) { OnOut(); };
    FStake->SetResource(shadow.Clip(u"MC_Stake"_s));
    FCount = Create<TUIQuantity>(this);
    FCount->Perform_UIDispatch(shadow.Clip(u"MC_Count"_s));
    // The most that can be put up is the smaller of what he owns and what the stake allows: 12
    // owned with a limit of 5 gives 5. With no item put up, or none that has a stake, it is 0.
    FCount->OnQueryMost = [] {
        const auto part = Shadow();
        const auto item = part ? part->Inventories.GetInventoryByIndex(0) : nullptr;
        const auto stake = item ? part->StakeOf(item->IDTemplate) : nullptr;
        return stake ? std::min(item->Quantity, quint32(stake->Count)) : 0;
    };
    FCount->OnChange = [this] {
        // An amount counts only if something has been put up. Otherwise the redraw below sets the
        // field back to the part's own PutCount.
        if (const auto part = Shadow(); part && part->Inventories.Count()) part->PutCount = FCount->Count();
        UpdateUI();
    };
    for (int i = 0; i < COUNT_Golds; ++i) shadow.Button<&T::ButtonOnGold>(u"Btn_Gold_%1"_s.arg(i), FGolds[i]);
    FShadowReward = items(u"MC_Shadow/MC_Result/MC_Reward"_s, 3);
    FWins = items(u"MC_Shadow/MC_Wins"_s, 2);
    shadow.Button<&T::ButtonOnPut>(u"Btn_Put"_s);
    shadow.Button<&T::ButtonOnShop>(u"Btn_Shop"_s);
    shadow.Button<&T::ButtonOnStart>(u"Btn_Start"_s, FStart);
    shadow.Button<&T::ButtonOnShadowReward>(u"MC_Result/Btn_Get"_s);
}

Ptr<TShadow> TProcessorWindowFrogWallet::Shadow() {
    return dynamic_cast<TShadow*>(Data().GetActivityByIdentify(TActivitiesData::ACTIVITY_4_ID).Get());
}

void TProcessorWindowFrogWallet::ChangeTabOnSwitch(qint32 index) {
    FTab = index;
    // The list keeps its place through ordinary redraws and goes back to the top only when the tab
    // changes.
    FPots->ToTop();
    UpdateUI();
}

void TProcessorWindowFrogWallet::UpdateUI() {
    // May be null when no part has this index. All four casts then give null too, so every page is
    // hidden and nothing is drawn.
    TWalletActivity* const part = Data().GetActivityByIndex(FTab);
    const auto* const pots = dynamic_cast<FrogWallet::TCornucopia*>(part);
    const auto* const recharge = dynamic_cast<TRechargeAccum*>(part);
    const auto* const practice = dynamic_cast<TMorvath*>(part);
    const auto* const shadow = dynamic_cast<TShadow*>(part);
    In().Clip(u"MC_Cornucopia"_s)->SetVisible(pots);
    In().Clip(u"MC_Recharge"_s)->SetVisible(recharge);
    In().Clip(u"MC_Practice"_s)->SetVisible(practice);
    In().Clip(u"MC_Shadow"_s)->SetVisible(shadow);
    if (pots) ShowCornucopia(*pots);
    if (recharge) ShowRecharge(*recharge);
    if (shadow) ShowShadow(*shadow);
    if (!practice) return;
    // Both inner windows draw the same TMorvath part; the inner tab only decides which of them is
    // seen and filled.
    const bool flames = FPractice->TabIndex() == 0;
    FFelgrim->SetVisible(flames);
    FMorvath->SetVisible(!flames);
    flames ? FFelgrim->UpdateUI(*practice) : FMorvath->UpdateUI(*practice);
}

// --- The pots

void TProcessorWindowFrogWallet::ShowCornucopia(const FrogWallet::TCornucopia& part) {
    In().Text(u"MC_Cornucopia/TF_Desc"_s)->SetMarkedUpText(part.ActivityDesc);
    Show(u"MC_Cornucopia/TF_Gold"_s, FORMAT_Bought.Arg(part.TotalRechargeGold));
    // The ids of part and pot are copied into the button's lambda, so a click doesn't depend on
    // objects that a later load may have replaced.
    FPots->Show(part.Pots,
                [this, activity = part.Identify](const TUIList::Row& row, qsizetype, const Ref<TBaseBox>& pot) {
                    row.Text(u"TF_Name"_s)->SetMarkedUpText(pot->Title);
                    row.Show(u"TF_Back"_s, FORMAT_Back.Arg(pot->Min, pot->Max));
                    row.Show(u"TF_Times"_s, FORMAT_Times.Arg(pot->BuyCount, pot->LimitCount));
                    ShowGauge(row, u"MC_Gold"_s, pot->CurPrice, pot->Price);
                    row.Items(u"MC_ShowItems"_s, pot->Inventories);
                    // Can be pressed only while the reward waits. One already taken and one not
                    // yet earned both rest, and the caption tells them apart.
                    row.Button(
                        u"Btn_Get"_s, pot->Status == TWalletActivity::REWARD_Waits,
                        [this, activity, reward = pot->Identify] { OnGetReward(activity, reward); },
                        pot->Status == TWalletActivity::REWARD_Taken ? STRING_Taken : STRING_Get);
                });
}

// --- The gold of some days

void TProcessorWindowFrogWallet::ShowRecharge(const TRechargeAccum& part) {
    const Skin page = In().In(u"MC_Recharge"_s);
    page.Text(u"TF_Desc"_s)->SetMarkedUpText(part.ActivityDesc);
    ShowGauge(page, u"MC_Gold"_s, part.TotalRechargeGold, part.Price);
    FRechargeReward->UpdateUI(part.Inventories);
    // If the server has sent no status, the reward counts as not yet earned and the button rests.
    const qint32 status = part.RewardStatus.value(0, TWalletActivity::REWARD_NotYet);
    FGet.SetEnabled(status == TWalletActivity::REWARD_Waits);
    FGet.SetCaption(status == TWalletActivity::REWARD_Taken ? STRING_Taken : STRING_Get);
    for (int i = 0; i < COUNT_Days; ++i) {
        const Skin day = page.In(u"MC_Day_"_s, i);
        day.Text(u"TF_Day"_s)->SetText(FORMAT_Day.Arg(i + 1));
        // Days without a figure stay blank instead of showing 0: with three figures, the fourth
        // day has a caption but no gold.
        day.Text(u"TF_Gold"_s)->SetText(i < part.DayGolds.size() ? QString::number(part.DayGolds[i]) : QString());
    }
}

// This part has a single reward, so its number is 0, the same index from which ShowRecharge reads
// the status.
void TProcessorWindowFrogWallet::ButtonOnGet() { OnGetReward(TActivitiesData::ACTIVITY_2_ID, 0); }

// --- The shadow

void TProcessorWindowFrogWallet::ShowShadow(const TShadow& part) {
    const Skin page = In().In(u"MC_Shadow"_s);
    const bool over = part.Result != TShadow::RESULT_None;
    page.Text(u"TF_Desc"_s)->SetMarkedUpText(part.ActivityDesc);
    page.Clip(u"MC_Result"_s)->SetVisible(over);
    // A loss that gives nothing back has a text of its own, while a loss with some reward uses the
    // usual one. The clamp keeps a result outside the range from reading past the ends of the
    // texts. While there is no result yet the text is set too, but its panel is hidden.
    page.Text(u"MC_Result/TF_Result"_s)
        ->SetText(part.Result == TShadow::RESULT_LOSE && part.Reward.Count() == 0
                      ? STRING_NothingBack
                      : STRING_Results[std::clamp<qint32>(part.Result, 0, TShadow::RESULT_WIN)]);
    FShadowReward->UpdateUI(part.Reward);
    ShowStake(part);
}

void TProcessorWindowFrogWallet::ShowStake(const TShadow& part) {
    const Skin page = In().In(u"MC_Shadow"_s);
    const auto item = part.Inventories.GetInventoryByIndex(0);
    const auto stake = item ? part.StakeOf(item->IDTemplate) : nullptr;
    // Once there is a result, the gold buttons and the start rest until the part is without a
    // result again.
    const bool open = stake && part.Result == TShadow::RESULT_None;
    FStake->SetContext(item);
    FCount->SetCount(part.PutCount);
    page.Text(u"TF_Most"_s)->SetText(stake ? FORMAT_Most.Arg(stake->Count) : QString(STRING_Put));
    page.Clip(u"MC_Wins"_s)->SetVisible(bool(stake));
    FWins->UpdateUI(stake ? stake->Inventories : TInventories());
    for (int i = 0; i < COUNT_Golds; ++i) {
        // Only as many gold buttons appear as the stake has prices: with two prices, buttons 0 and
        // 1 are shown and the others hidden.
        const bool there = stake && i < stake->ExchangeVect.size();
        FGolds[i]->SetVisible(there);
        if (!there) continue;
        // value() gives 0 if there are fewer chances than prices, whereas the price itself is
        // known to exist after the check above.
        FGolds[i].SetCaption(FORMAT_Chance.Arg(stake->MaxVect.value(i), stake->ExchangeVect[i]));
        FGolds[i].SetEnabled(open && part.PutGold != stake->ExchangeVect[i]); // the chosen one rests
    }
    // An amount of 0 can't be played, even if the item has been put up.
    FStart.SetEnabled(open && part.PutCount > 0);
}

void TProcessorWindowFrogWallet::ButtonOnGold(const Event& event) {
    const auto part = Shadow();
    const auto item = part ? part->Inventories.GetInventoryByIndex(0) : nullptr;
    const auto stake = item ? part->StakeOf(item->IDTemplate) : nullptr;
    if (!stake) return;
    // The gold buttons share this handler, so the clicked one is found by comparison and its index
    // picks the price. The redraw then makes that button rest and wakes the one chosen before.
    for (int i = 0; i < COUNT_Golds; ++i)
        if (FGolds[i].Get() == event.CurrentTarget) part->PutGold = stake->ExchangeVect.value(i);
    UpdateUI();
}

void TProcessorWindowFrogWallet::ButtonOnShop() { OnGoto(CONST_POPTIPS::POPTIP_Goto_Mall); }

void TProcessorWindowFrogWallet::ProcessorOnItemSelect(TInventory* item) {
    const auto part = Shadow();
    // While a result is shown the stake mustn't change, as the reward still to be collected
    // belongs to it.
    if (!part || part->Result != TShadow::RESULT_None) return;
    // Null means that no item was chosen: what was put up before stays, and the page is redrawn.
    if (item) part->Put(item);
    UpdateUI();
}

void TProcessorWindowFrogWallet::ProcessorOnPracticeEnd() { UpdateUI(); }

// --- Rewards

void TProcessorWindowFrogWallet::GetRewardRet(qint32 activity, qint32 reward) {
    if (const auto part = Data().GetActivityByIdentify(activity)) {
        const auto* shadow = dynamic_cast<TShadow*>(part.Get());
        // Found out before Collect is called, so that it tells of the result as it was and not of
        // whatever collecting leaves behind.
        const bool drawn = shadow && shadow->Result == TShadow::RESULT_NOCHANGE; // what comes back was his
        QString text;
        // Collect also runs after a draw; its items are just not listed then, and the text for a
        // draw is shown instead.
        for (const auto& item : part->Collect(reward)) text += FORMAT_Item.Arg(item->Name, item->Quantity);
        if (drawn) EffectText(STRING_Results[TShadow::RESULT_NOCHANGE]);
        else if (!text.isEmpty()) EffectText(FORMAT_GET_SUCCESSED + text);
    }
    // Redraws even if the part is gone, so that its page doesn't stay on the screen.
    UpdateUI();
}

// Nothing was collected, so a redraw from the unchanged data is enough, whichever part was
// refused.
void TProcessorWindowFrogWallet::GetRewardError(qint32) { UpdateUI(); }
