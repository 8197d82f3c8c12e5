/*
 * Adapts the common activity pages to buying and spending gold. The base class is given the
 * signal, the shortcut and the kinds of activity; the overrides here add the buttons, fetch the
 * ranking when its page is shown, drop a group that is used up and put a payment before the steps
 * of the fund. Most of them hand on to the base, so its part of the work still happens.
 */
#include "Processors/Game/Lobby/Shops/Recharge/TProcessorRecharge.h"

#include "Externals/TExternalCore.h"
#include "Logics/ActivityMode/TActivityModes.h"
#include "Logics/DatebaseVO/VO/ActivityRows.h"
#include "Processors/Game/Lobby/City/Ramen/TProcessorRamen.h"
#include "Processors/Game/Lobby/Events/Activities/ActivitiesPackets.h"
#include "Processors/Game/Lobby/Shops/GoodsPurchase/TProcessorGoodsPurchase.h"
#include "Resources/Constants/CONST_ACTIVITY_MODE.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_SHORTCUTS.h"
#include "Resources/Constants/CONST_SIGNAL.h"
#include "Resources/Strings/STRING_RECHARGE.h"

using namespace CONST_ACTIVITY_MODE;

namespace {
constexpr quint32 RESOURCESID_Swf_Recharge = 0x07000000 + CONST_MODULES::MODULE_Recharge;
} // namespace

void TProcessorRecharge::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    // These arguments tie the base to this window: the signal to listen for, the shortcut that
    // stands for it, and the kinds of activity that belong here.
    TProcessorActivityPages::Construct(parent, parameters, CONST_SIGNAL::SIGNALDESTINATION_ACTIVE_Recharge_Ret,
                                       CONST_SHORTCUTS::TYPE_ActiveList_Recharge,
                                       {Activity_FlockRecharge, Activity_EreryDayRecharge, Activity_OnePay,
                                        Activity_VIPBox, Activity_AddConsume, Activity_DailyConsume,
                                        Activity_InvestmentFunds, Activity_RechageRanking});
    SetUIModuleID(CONST_MODULES::MODULE_Recharge);
    SetLooks(RESOURCESID_Swf_Recharge, u"MC_RechargeGifts"_s);
}

void TProcessorRecharge::SkinDispatch(const Skin& skin) {
    TProcessorActivityPages::SkinDispatch(skin);
    skin.Button<&TProcessorRecharge::RechargeOnClick>(u"Btn_Recharge"_s, FRecharge);
    skin.Button<&TProcessorRecharge::BuyActionTimesOnClick>(u"Btn_BuyActionTimes"_s, FBuyActionTimes);
    skin.Button<&TProcessorRecharge::GotoRamenOnClick>(u"Btn_GotoRamen"_s, FGotoRamen);
}

void TProcessorRecharge::MountPerform(ByteBuffer& arguments) {
    // UpdatePage asks for the ranking only when none is held, so without this an old one would
    // stay. It is cleared before the base mounts, in case that already updates the page.
    FRankings.clear(); // each time anew
    TProcessorActivityPages::MountPerform(arguments);
}

void TProcessorRecharge::UpdatePage() {
    TProcessorActivityPages::UpdatePage();
    // On the two pages about spending, the button to recharge gives way to two that lead to places
    // to spend.
    const bool spends = Selected() == Activity_AddConsume || Selected() == Activity_DailyConsume;
    FRecharge->SetVisible(!spends);
    FBuyActionTimes->SetVisible(spends);
    FGotoRamen->SetVisible(spends);
    // The page may be updated many times, so the ranking is asked for once: not when it is here,
    // and not while the answer is still awaited.
    if (Selected() != Activity_RechageRanking || FRankings.contains(Activity_RechageRanking) ||
        FQuestions.Waits(RechageRanking))
        return;
    FQuestions.Ask(RechageRanking, {},
                   [this](const QList<TActivityRank>& ranking) { SetRanking(Activity_RechageRanking, ranking); });
}

// One with nothing left to take goes.
void TProcessorRecharge::Changed(TActivityAtoms& group) {
    // A single gift not yet taken keeps the group. A group without gifts passes the loop and is
    // switched off too.
    for (qint32 i = 0; i < group.Count(); ++i)
        if (group.GetActivityAtomByIndex(i)->ActiveStatus != Activity_AlreadyReceive) return;
    group.SetIsOn(false);
}

// The fund's steps are bought.
void TProcessorRecharge::OnReceiveAwards(quint32 atom) {
    const auto step = FindRow<TActiveList>(atom);
    // Gifts of other kinds, and identifiers without a row, go the usual way through the base.
    if (!step || step->Type != Activity_InvestmentFunds) return TProcessorActivityPages::OnReceiveAwards(atom);
    // The packet goes out from the callback of Pay, not before. The identifier is captured by
    // value, as the callback may outlive this call.
    Pay({.Cost = qint32(step->Price), .Text = STRING_RECHARGE::FORMAT_AskInvest.Arg(step->Price)},
        [atom] { SNetworkCore->PacketSendOnce(ActivityReceive.Asks, atom); });
}

void TProcessorRecharge::RechargeOnClick() { SExternalCore->NavigateToRecharge(); }

void TProcessorRecharge::BuyActionTimesOnClick() {
    // This window closes in either case; if the purchase feature isn't there, nothing else opens.
    ProcessorClose();
    if (const auto purchase = Feature<TProcessorGoodsPurchase>()) purchase->BuyMilitaryOrders();
}

void TProcessorRecharge::GotoRamenOnClick() { Open<TProcessorRamen>(); }
