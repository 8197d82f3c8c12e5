/*
 * Runs two VIP sales windows over a common base: a shop, and boxes whose items are handed out one
 * day at a time. Load asks the server, the answer replaces the state held by the logics core, and
 * UpdateUI rebuilds all rows from it. A pressed button is turned into a box index, which leads to
 * a purchase or, for a box already bought, to its next reward. FIndex keeps that box until the
 * answer comes, because the handlers read no box from the packet.
 */
#include "Processors/Game/Lobby/VipEvents/TProcessorVipEvents.h"

#include "Foundation/Network/TNetworkCore.h"
#include "Foundation/Timing/TTimingCore.h"
#include "Foundation/Utilities/TUtilityDate.h"
#include "Foundation/Utilities/TUtilityReflection.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/RowItems.h"
#include "Logics/NewActivity/TVipEvents.h"
#include "Logics/TLogicsCore.h"
#include "Resources/Constants/CONST_SHORTCUTS.h"
#include "Resources/Strings/STRING_VIPEVENTS.h"
#include "Utilities/TGameUtil.h"

using namespace CONST_NETWORK;
using namespace CONST_SHORTCUTS;
using namespace STRING_VIPEVENTS;

namespace {
constexpr quint32 RESOURCESID_Swf_VipEvent = 0x070000AB;
constexpr double HEIGHT_List = 370;

QString Date(quint32 time) {
    return TUtilityDate::FormatDateChineseNew(STimingCore->ClientDate(STimingCore->GetClientShowTime(time)));
}
// Builds two parallel lists in which equal positions belong together, so both must grow in the
// same step.
TInventories Made(const QList<TVipBoxItem>& items) {
    QList<quint32> templates, quantities;
    for (const TVipBoxItem& item : items) {
        templates += item.Item;
        quantities += item.Quantity;
    }
    return RowItems::Make(templates, quantities);
}
quint32 VipLevel() { return SLogicsCore->Character()->VipLevel(); }
} // namespace

// --- What both have

void TProcessorVipEvent::SkinDispatch(const Skin& skin) {
    skin.Text(u"TF_Date"_s, FDate);
    skin.Text(u"TF_Desc"_s, FDesc);
    FList = Create<TScrollBar>(skin.Clip(u"mc_list"_s), HEIGHT_List);
    skin.Button<&TProcessorVipEvent::ProcessorClose>(u"Btn_Close"_s);
}

// An end at midnight shows as the minute before.
void TProcessorVipEvent::ShowDates(quint32 begin, quint32 end, const QString& desc) {
    FDate->SetText(FORMAT_TimeStartToEnd.Arg(Date(begin), Date(end - 1)));
    FDesc->SetText(desc);
}

// Rows and buttons have to go together: a button's position in FButtons is its box's index, and
// leftovers would shift all that follow.
void TProcessorVipEvent::ClearBoxes() {
    FList->Clear();
    FButtons.clear();
}

// Boxes must be added in the order of the state's list and without gaps, since ButtonOnBox finds
// the box by the position of its button.
void TProcessorVipEvent::AddBox(const QString& name, const QString& price, const QList<TVipBoxItem>& items,
                                const QString& button, bool enabled) {
    const auto made = TUtilityReflection::CreateDisplayObjectInstance(u"MC_VipBox"_s);
    FList->AddItem(made);
    // The cast is to a reference, so it throws std::bad_cast if the symbol is not a container.
    const Skin row(&dynamic_cast<DisplayContainer&>(*made), this);
    row.Text(u"TF_Name"_s)->SetText(name);
    row.Text(u"TF_Price"_s)->SetText(price);
    MakeShowItems(row.Clip(u"MC_ShowItems"_s), 4)->UpdateUI(Made(items));
    TUIButton buy;
    row.Button<&TProcessorVipEvent::ButtonOnBox>(u"Btn_Buy"_s, buy);
    TGameUtil::ChangeBtnContent(buy.Get(), button);
    buy.SetEnabled(enabled);
    FButtons.push_back(buy);
}

void TProcessorVipEvent::ButtonOnBox(const Event& event) {
    // Counts from 0: the third button gives 2, which is also the third box in the state.
    BoxOnClick(std::ranges::find_if(FButtons, [&](const auto& each) { return each.Get() == event.CurrentTarget; }) -
               FButtons.begin());
}

// The index travels in BoxIndex, the field from which ProcessorOnGetBoxClick picks the box to ask
// for, so it must be the box's place in the state's list.
void TProcessorVipEvent::Buy(qsizetype index, quint32 price) {
    TPurchase purchase;
    purchase.BoxIndex = qint32(index);
    purchase.Cost = qint32(price);
    purchase.CostType = SWEET_TYPE_GOLD_GIFT;
    ProcessorOnBuyBoxClick(purchase);
}

QString TProcessorVipEvent::Names(const QList<TVipBoxItem>& items) {
    QString text;
    const TInventories made = Made(items);
    // The name comes from the made inventory and the quantity from the item at the same position,
    // so RowItems::Make must keep the order and yield no more entries than there are items.
    for (qint32 i = 0; i < made.Count(); ++i)
        text += FORMAT_Item.Arg(made.GetInventoryByIndex(i)->Name, items[i].Quantity);
    return text;
}

// --- The shop

void TProcessorVipShop::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorVipEvent::Construct(parent, parameters, TYPE_NewActiveList_VipShop);
    SetLooks(RESOURCESID_Swf_VipEvent, u"MC_VipShop"_s);
}

TVipShop& TProcessorVipShop::Shop() { return *SLogicsCore->VipShop(); }

void TProcessorVipShop::PacketRegisterRoutines() {
    // Without this call the routines of the base would not be registered.
    TProcessorVipEvent::PacketRegisterRoutines();
    using T = TProcessorVipShop;
    FPacketRoutines.Register<&T::PacketPerform_OpenActivity>(PACKETID_SC_VIPShop_OpenActivityRet, this);
    FPacketRoutines.Register<&T::PacketPerform_LoadInfo>(PACKETID_SC_VIPShop_LoadInfoRet, this);
    FPacketRoutines.Register<&T::PacketPerform_BuyBox>(PACKETID_SC_VIPShop_BuyBoxRet, this);
}

void TProcessorVipShop::Load() { SNetworkCore->PacketSend(PACKETID_CS_VIPShop_LoadInfoReq); }

void TProcessorVipShop::UpdateUI() {
    // There may be no clip to draw on when an answer arrives. PacketPerform_LoadInfo has stored
    // the state by then, so only the drawing is left out.
    if (!FClip) return;
    ShowDates(Shop().BeginTime, Shop().EndTime, {});
    ClearBoxes();
    // A box can be bought until its count is used up and only from its VIP level on: 2 of 3 bought
    // leaves the button enabled, 3 of 3 disables it.
    for (const TVipShopBox& box : Shop().BoxList)
        AddBox(FORMAT_Vip.Arg(box.VipLevel), FORMAT_Price.Arg(box.DiscountPrice, box.Price), box.Items,
               FORMAT_Buy.Arg(box.BuyCount, box.BoxCount), box.BuyCount < box.BoxCount && VipLevel() >= box.VipLevel);
}

void TProcessorVipShop::BoxOnClick(qsizetype index) { Buy(index, Shop().BoxList[index].DiscountPrice); }

void TProcessorVipShop::ProcessorOnGetBoxClick(const TPurchase& purchase) {
    // Kept for PacketPerform_BuyBox, which counts the purchase on this box.
    FIndex = purchase.BoxIndex;
    if (FIndex < Shop().BoxList.size())
        SNetworkCore->PacketSend(PACKETID_CS_VIPShop_BuyBoxReq, Shop().BoxList[FIndex].Identify);
}

void TProcessorVipShop::PacketPerform_LoadInfo(TPacket& packet) {
    if (!Succeeded(packet)) return;
    Shop() = packet.Read<TVipShop>();
    UpdateUI();
}

void TProcessorVipShop::PacketPerform_BuyBox(TPacket& packet) {
    // The range is tested again because a load between request and answer may have brought a
    // shorter list.
    if (!Succeeded(packet) || FIndex < 0 || FIndex >= Shop().BoxList.size()) return;
    TVipShopBox& box = Shop().BoxList[FIndex];
    // The count is raised here without asking the server again, and UpdateUI then shows it and may
    // disable the button.
    ++box.BuyCount;
    EffectGenerateText(STRING_Got + Names(box.Items));
    UpdateUI();
}

// --- The boxes of many days

void TProcessorVIPFreeBuy::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorVipEvent::Construct(parent, parameters, TYPE_NewActiveList_VIPFreeBuy);
    SetLooks(RESOURCESID_Swf_VipEvent, u"MC_VIPFreeBuy"_s);
}

TVipFreeBuy& TProcessorVIPFreeBuy::FreeBuy() { return *SLogicsCore->VipFreeBuy(); }

void TProcessorVIPFreeBuy::PacketRegisterRoutines() {
    TProcessorVipEvent::PacketRegisterRoutines();
    using T = TProcessorVIPFreeBuy;
    FPacketRoutines.Register<&T::PacketPerform_LoadInfo>(PACKETID_SC_VIPFreeBuy_LoadInfoRet, this);
    FPacketRoutines.Register<&T::PacketPerform_BuyBox>(PACKETID_SC_VIPFreeBuy_BuyBoxRet, this);
    FPacketRoutines.Register<&T::PacketPerform_GetReward>(PACKETID_SC_VIPFreeBuy_GetRewardRet, this);
    FPacketRoutines.Register<&T::PacketPerform_OpenActivity>(PACKETID_SC_VIPFreeBuy_OpenActivityRet, this);
    FPacketRoutines.Register<&T::PacketPerform_ChangeStatus>(PACKETID_SC_VIPFreeBuy_ChangeStatusRet, this);
}

void TProcessorVIPFreeBuy::Load() { SNetworkCore->PacketSend(PACKETID_CS_VIPFreeBuy_LoadInfoReq, 1); }

void TProcessorVIPFreeBuy::UpdateUI() {
    if (!FClip) return;
    const TVipFreeBuy& event = FreeBuy();
    ShowDates(event.BeginTime, event.PayEndTime, event.ActivityDesc);
    ClearBoxes();
    // Closes sales at PayEndTime itself. Rewards of boxes already bought do not depend on it and
    // can still be taken.
    const bool sells = STimingCore->GetServerTick() < event.PayEndTime;
    for (qsizetype i = 0; i < event.VipBoxList.size(); ++i) {
        const TVipFreeBox& box = event.VipBoxList[i];
        // The list of statuses may be shorter than that of the boxes; -1 then stands for a missing
        // status.
        const qint32 status = event.RewardStatus.value(i, -1);
        const bool his = status == TVipFreeBuy::STATUS_Waits || status == TVipFreeBuy::STATUS_Taken;
        // A bought box offers its next reward while it waits and has days left: with 7 items, 3
        // taken days leave the button enabled and 7 disable it. A taken one keeps the label but is
        // disabled. The others show their price and need open sales and the VIP level.
        AddBox(FORMAT_Vip.Arg(box.VipLevel), FORMAT_Days.Arg(event.GetBoxDay.value(i), box.Items.size()), box.Items,
               his ? QString(STRING_Get) : FORMAT_BuyFor.Arg(box.Price),
               his ? status == TVipFreeBuy::STATUS_Waits && event.GetBoxDay.value(i) < box.Items.size()
                   : sells && VipLevel() >= box.VipLevel);
    }
}

void TProcessorVIPFreeBuy::BoxOnClick(qsizetype index) {
    const TVipFreeBox& box = FreeBuy().VipBoxList[index];
    // The same button takes a reward or buys, and each status but STATUS_Waits leads to buying. A
    // box with STATUS_Taken is kept from that by the disabled button of UpdateUI.
    if (FreeBuy().RewardStatus.value(index, -1) != TVipFreeBuy::STATUS_Waits) return Buy(index, box.Price);
    FIndex = index;
    SNetworkCore->PacketSend(PACKETID_CS_VIPFreeBuy_GetRewardReq, box.Identify);
}

void TProcessorVIPFreeBuy::ProcessorOnGetBoxClick(const TPurchase& purchase) {
    FIndex = purchase.BoxIndex;
    if (FIndex < FreeBuy().VipBoxList.size())
        SNetworkCore->PacketSend(PACKETID_CS_VIPFreeBuy_BuyBoxReq, FreeBuy().VipBoxList[FIndex].Identify);
}

// Looks through all boxes, so the status of the changed box must be set before this is called.
void TProcessorVIPFreeBuy::CheckAwardStatus() {
    ProcessorCheckEffect(FreeBuy().RewardStatus.contains(TVipFreeBuy::STATUS_Waits));
    UpdateUI();
}

void TProcessorVIPFreeBuy::PacketPerform_LoadInfo(TPacket& packet) {
    // Without its data this window closes, whereas the shop stays open.
    if (!Succeeded(packet)) return ProcessorClose();
    FreeBuy() = packet.Read<TVipFreeBuy>();
    UpdateUI();
}

void TProcessorVIPFreeBuy::PacketPerform_BuyBox(TPacket& packet) {
    if (!Succeeded(packet) || FIndex < 0 || FIndex >= FreeBuy().RewardStatus.size()) return UpdateUI();
    // A bought box waits at once, so its first reward can be taken without loading again.
    FreeBuy().RewardStatus[FIndex] = TVipFreeBuy::STATUS_Waits;
    EffectGenerateText(STRINGS_BUY_SUCCESS);
    CheckAwardStatus();
}

void TProcessorVIPFreeBuy::PacketPerform_GetReward(TPacket& packet) {
    if (!Succeeded(packet)) return UpdateUI();
    TVipFreeBuy& event = FreeBuy();
    // value gives an empty box for an index out of range, so items is then empty; the tests below
    // must still pass before the other lists are indexed.
    const auto items = event.VipBoxList.value(FIndex).Items;
    if (FIndex >= 0 && FIndex < event.GetBoxDay.size() && FIndex < event.RewardStatus.size() &&
        event.GetBoxDay[FIndex] < items.size()) {
        event.RewardStatus[FIndex] = TVipFreeBuy::STATUS_Taken;
        // The day is used first and raised afterwards: at 2 the player gets items[2], the third
        // one, and the day becomes 3.
        EffectGenerateText(STRING_Got + Names({items[event.GetBoxDay[FIndex]++]}));
    }
    CheckAwardStatus();
}
