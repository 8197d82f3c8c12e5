/*
 * Runs two VIP windows on a common base: a shop of discounted boxes, and boxes bought once whose
 * items are then taken one by one. The base binds the list, dates and hints and sends purchases
 * through Pay. Each window copies the server's reply into a shared object of SLogicsCore and draws
 * its list from there. Since a reload replaces that whole object, answers look up their box again
 * by Identify through PlaceOf before they change anything.
 */
#include "Processors/Game/Lobby/Events/VipEvents/TProcessorVipEvents.h"

#include "Foundation/Timing/TTimingCore.h"
#include "Foundation/Utilities/TUtilityDate.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/Inventories/TInventories.h"
#include "Logics/NewActivity/TVipEvents.h"
#include "Logics/TLogicsCore.h"
#include "Resources/Constants/CONST_EVENTBARS.h"
#include "Resources/Strings/STRING_VIPEVENTS.h"
#include "Utilities/TGameUtil.h"

using namespace CONST_NETWORK;
using namespace CONST_SHORTCUTS;
using namespace STRING_VIPEVENTS;

namespace {
constexpr quint32 RESOURCESID_Swf_VipEvent = 0x070000AB;
constexpr double HEIGHT_List = 370;
quint32 VipLevel() { return SLogicsCore->Character()->VipLevel(); }

// Where a box stands by the time of the answer, or -1: the list may have come anew.
template <class T> qsizetype PlaceOf(const QList<T>& boxes, qint32 identify) {
    // With boxes 7, 9 and 12, looking for 9 gives 1 and looking for 5 gives -1.
    const auto box = std::ranges::find(boxes, identify, &T::Identify);
    return box == boxes.end() ? -1 : box - boxes.begin();
}
} // namespace

// --- What both have

void TProcessorVipEvent::SkinDispatch(const Skin& skin) {
    skin.Text(u"TF_Date"_s, FDate);
    skin.Text(u"TF_Desc"_s, FDesc);
    FBoxes = Create<TUIList>(this, skin.Clip(u"mc_list"_s), u"MC_VipBox"_s, HEIGHT_List);
    FBoxes->OnItemOver = Bind<&TProcessorVipEvent::UIComponentsHintOnOver>(this);
    FBoxes->OnItemOut = Bind<&TProcessorVipEvent::UIComponentsHintOnOut>(this);
    skin.Button<&TProcessorVipEvent::ProcessorClose>(u"Btn_Close"_s);
}

// An end at midnight shows as the minute before.
void TProcessorVipEvent::ShowDates(quint32 begin, quint32 end, const QString& desc) {
    // The end itself is the first second that no longer counts: an end at 00:00:00 is taken as
    // 23:59:59 of the day before.
    FDate->SetText(FORMAT_TimeStartToEnd.Arg(TUtilityDate::AtServer(begin), TUtilityDate::AtServer(end - 1)));
    FDesc->SetMarkedUpText(desc);
}

// The purchase itself is in paid, which Pay receives; nothing is asked of the server for the box
// here.
void TProcessorVipEvent::Buy(quint32 price, std::function<void()> paid) {
    Pay({.Cost = qint32(price), .CostType = SWEET_TYPE_GOLD_GIFT}, std::move(paid));
}

void TProcessorVipEvent::ShowBox(const TUIList::Row& row, const QList<TEventItem>& items) {
    row.Items(u"MC_ShowItems"_s, TEventItem::Made(items));
    Overlayers().HintOn(row.Clip(u"MC_BoxTip"_s), TEventItem::Names(items).trimmed());
}

// --- The shop

void TProcessorVipShop::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorVipEvent::Construct(parent, parameters, TYPE_NewActiveList_VipShop);
    SetLooks(RESOURCESID_Swf_VipEvent, u"MC_VipShop"_s);
}

TVipShop& TProcessorVipShop::Shop() { return *SLogicsCore->VipShop(); }

void TProcessorVipShop::PacketRegisterRoutines() {
    TProcessorVipEvent::PacketRegisterRoutines();
    FPacketRoutines.Register<&TProcessorVipShop::PacketPerform_OpenActivity>(PACKETID_SC_VIPShop_OpenActivityRet, this);
}

void TProcessorVipShop::AskServer() {
    FQuestions.Ask(VipShopLoad, {}, [this](const TVipShop& shop) {
        // The whole object is replaced, and with it each box in the list, so no reference into
        // BoxList may be kept across a load.
        Shop() = shop;
        UpdateUI();
    });
}

void TProcessorVipShop::UpdateUI() {
    ShowDates(Shop().BeginTime, Shop().EndTime, {});
    // The button's handler captures a copy of the box, as the list may be replaced while the row
    // is still on screen.
    FBoxes->Show(Shop().BoxList, [this](const TUIList::Row& row, qsizetype, const TVipShopBox& box) {
        row.Show(u"TF_Name"_s, FORMAT_Vip.Arg(box.VipLevel));
        row.Show(u"TF_Price"_s, FORMAT_Price.Arg(box.DiscountPrice, box.Price));
        ShowBox(row, box.Items);
        // The button works while some are left and the player's level is high enough: with 1 of 3
        // bought and level 4, a box for level 5 stays shut.
        row.Button(
            u"Btn_Buy"_s, box.BuyCount < box.BoxCount && VipLevel() >= box.VipLevel, [this, box] { BuyBox(box); },
            FORMAT_Buy.Arg(box.BuyCount, box.BoxCount));
    });
}

void TProcessorVipShop::BuyBox(const TVipShopBox& box) {
    Buy(box.DiscountPrice, [this, box] {
        FQuestions.Once(VipShopBuy, box.Identify, [this, box] {
            // The count is raised in the list as it stands now, not in the captured copy. If the
            // box has gone from it, the player still gets the message.
            if (const auto place = PlaceOf(Shop().BoxList, box.Identify); place >= 0) ++Shop().BoxList[place].BuyCount;
            EffectGenerateText(FORMAT_GET_SUCCESSED + TEventItem::Names(box.Items));
            UpdateUI();
        });
    });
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
    FPacketRoutines.Register<&T::PacketPerform_OpenActivity>(PACKETID_SC_VIPFreeBuy_OpenActivityRet, this);
    FPacketRoutines.Register<&T::PacketPerform_ChangeStatus>(PACKETID_SC_VIPFreeBuy_ChangeStatusRet, this);
}

void TProcessorVIPFreeBuy::SkinDispatch(const Skin& skin) {
    TProcessorVipEvent::SkinDispatch(skin);
    skin.Text(u"TF_Time"_s, FTime);
}

void TProcessorVIPFreeBuy::LogicsPerform() {
    TProcessorVipEvent::LogicsPerform();
    if (!FClip || !Visible()) return;
    // The end is widened to 64 bits before the subtraction, so the difference is not taken in 32
    // unsigned bits.
    FTime->SetText(TGameUtil::fomatTime(double(qint64(FreeBuy().PayEndTime) - STimingCore->GetServerTick())));
}

void TProcessorVIPFreeBuy::AskServer() {
    FQuestions
        .Ask(VipFreeLoad, 1,
             [this](const TVipFreeBuy& event) {
                 FreeBuy() = event;
                 // Status and day lists run parallel to VipBoxList and are used by its index. A
                 // short reply is filled up with status -1, which is neither waiting nor taken,
                 // and with day 0; a longer one is cut.
                 FreeBuy().RewardStatus.resize(event.VipBoxList.size(), -1);
                 FreeBuy().GetBoxDay.resize(event.VipBoxList.size());
                 UpdateUI();
             })
        .Refused([this](quint32) { ProcessorClose(); });
}

void TProcessorVIPFreeBuy::UpdateUI() {
    if (!FClip) return;
    const TVipFreeBuy& event = FreeBuy();
    ShowDates(event.BeginTime, event.PayEndTime, event.ActivityDesc);
    // Selling ends with PayEndTime, but this stops new purchases alone: a box already bought can
    // still be emptied.
    const bool sells = STimingCore->GetServerTick() < event.PayEndTime;
    FBoxes->Show(event.VipBoxList, [this, sells](const TUIList::Row& row, qsizetype i, const TVipFreeBox& box) {
        const TVipFreeBuy& event = FreeBuy();
        const qint32 status = event.RewardStatus.value(i, -1);
        // Either status means that the box is bought, so the row offers its items instead of the
        // price.
        const bool his = status == TVipFreeBuy::STATUS_Waits || status == TVipFreeBuy::STATUS_Taken;
        row.Show(u"TF_Name"_s, FORMAT_Vip.Arg(box.VipLevel));
        row.Show(u"TF_Price"_s, FORMAT_Days.Arg(event.GetBoxDay.value(i), box.Items.size()));
        ShowBox(row, box.Items);
        // Taking needs the waiting status and an item left. After a take the status is Taken, so
        // the button stays but does not work until the status is waiting again.
        if (his)
            row.Button(
                u"Btn_Buy"_s, status == TVipFreeBuy::STATUS_Waits && event.GetBoxDay.value(i) < box.Items.size(),
                [this, id = box.Identify] { TakeItem(id); }, STRING_Get);
        else
            row.Button(
                u"Btn_Buy"_s, sells && VipLevel() >= box.VipLevel, [this, box] { BuyBox(box); },
                FORMAT_BuyFor.Arg(box.Price));
    });
}

void TProcessorVIPFreeBuy::BuyBox(const TVipFreeBox& box) {
    // The identifier alone is captured, under the name box, because the answer needs nothing else
    // of it.
    Buy(box.Price, [this, box = box.Identify] {
        FQuestions.Once(VipFreeBuy, box, [this, box] {
            // The bought box waits at once, so its first item can be taken without a new load.
            // CheckAwardStatus then draws the row with the other button.
            if (const auto place = PlaceOf(FreeBuy().VipBoxList, box); place >= 0)
                FreeBuy().RewardStatus[place] = TVipFreeBuy::STATUS_Waits;
            EffectGenerateText(STRINGS_BUY_SUCCESS);
            CheckAwardStatus();
        });
    });
}

void TProcessorVIPFreeBuy::TakeItem(qint32 box) {
    FQuestions.Ask(VipFreeTake, box, [this, box] {
        TVipFreeBuy& event = FreeBuy();
        const auto place = PlaceOf(event.VipBoxList, box);
        // The place is tested before it is used as an index, and the day must still point at an
        // item; otherwise nothing is given out and the window is just drawn again.
        if (place >= 0 && event.GetBoxDay[place] < event.VipBoxList[place].Items.size()) {
            event.RewardStatus[place] = TVipFreeBuy::STATUS_Taken;
            // The day count is also the index of the next item: at 2 the third item is given and
            // the count becomes 3. It is copied before the message is made.
            const TEventItem item = event.VipBoxList[place].Items[event.GetBoxDay[place]++];
            EffectGenerateText(FORMAT_GET_SUCCESSED + TEventItem::Names({item}));
        }
        CheckAwardStatus();
    });
}

void TProcessorVIPFreeBuy::CheckAwardStatus() {
    // The effect stays on while at least one box waits, so taking from one of two waiting boxes
    // does not end it.
    ProcessorCheckEffect(FreeBuy().RewardStatus.contains(TVipFreeBuy::STATUS_Waits));
    UpdateUI();
}
