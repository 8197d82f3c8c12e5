/*
 * Runs two weekly offers for VIP players: boxes that give everything at once, limited per day, and
 * boxes that are paid once and give one item a day. The lists of offers are fixed here, and only
 * what a player has bought or taken is saved, in TVipBought. Requests to buy or take pass through
 * Offered, which checks the number and the VIP level, and then through the limits before anything
 * is paid or given. Whether an item is ready is decided by TBox::Waits alone, for taking, for the
 * display and for the button.
 */
#include "Logics/NewActivity/TVipEvents.h"
#include "devserver/EventWeeks.h"
#include "devserver/GiftGold.h"
#include "devserver/World.h"
#include "devserver/game/On.h"

using namespace CONST_NETWORK;

namespace {
// Identify, VIP level, how many are for sale, bought, the old price, the price, what is in it.
const QList<TVipShopBox> OFFERS{{1, 0, 3, 0, 100, 50, {{14100061, 10}}},
                                {2, 5, 1, 0, 500, 300, {{14100062, 10}, {14100063, 5}}}};
// The items are given in this order, one for each day he comes: box 1 lasts for five takings, box
// 2 for one.
const QList<TVipFreeBox> BOXES{
    {1, 100, 0, {{14100061, 5}, {14100061, 10}, {14100062, 5}, {14100062, 10}, {14100063, 5}}},
    {2, 400, 4, {{14100063, 5}}}};

struct TVipBought {
    QHash<qint32, quint32> Offers; // by their numbers; begins anew each day
    struct TBox {
        quint32 Bought = 0, Taken = 0; // when, and how many items
        bool Today = false;
        // A new box waits at once, on the day it is bought. A missed day loses nothing, as Taken
        // only moves on when he takes something.
        bool Waits(const TVipFreeBox& box) const { return !Today && Taken < quint32(box.Items.size()); }
        void Fields(FieldVisitor& v) { v("Bought", Bought)("Taken", Taken)("Today", Today); }
    };
    QHash<qint32, TBox> Boxes; // that are his
    // An empty box can be bought again in the next week.
    void NewDay() {
        Offers.clear();
        Boxes.removeIf([](const auto& box) {
            const auto offer = std::ranges::find(BOXES, box.key(), &TVipFreeBox::Identify);
            // A box that is no longer offered counts as empty, so it doesn't stay in the save for
            // ever.
            const bool isEmpty = offer == BOXES.end() || box->Taken >= quint32(offer->Items.size());
            // Both must hold: an empty box from this week stays and blocks a second purchase,
            // while an older one with items left stays until they are taken.
            return isEmpty && box->Bought < EventWeek().Begin;
        });
        for (TBox& box : Boxes) box.Today = false;
    }
    void Fields(FieldVisitor& v) { v("Offers", Offers)("Boxes", Boxes); }
    static TVipBought& Of(Player& player) { return player.State<TVipBought>(u"VipEvents"_s); }
};

// An unknown number and too low a VIP level get the same refusal. The result refers into the given
// list, which has to outlive it.
template <class Box> const Box& Offered(const Player& player, const QList<Box>& boxes, qint32 number) {
    const auto box = std::ranges::find(boxes, number, &Box::Identify);
    if (box == boxes.end() || player.Character.VipLevel < box->VipLevel) throw Refusal{Refusal::Failed};
    return *box;
}

void Buy(Player& player, qint32 number) {
    const TVipShopBox& offer = Offered(player, OFFERS, number);
    quint32& bought = TVipBought::Of(player).Offers[number];
    // Checked before paying. With a BoxCount of 3, the fourth purchase of the day is refused.
    if (bought >= offer.BoxCount) throw Refusal{Refusal::NoMoreToday};
    PayWithGifts(player, offer.DiscountPrice);
    ++bought;
    for (const TEventItem& item : offer.Items) player.Give(item.Item, item.Quantity);
}

void BuyFree(Player& player, qint32 number) {
    const TVipFreeBox& box = Offered(player, BOXES, number);
    if (TVipBought::Of(player).Boxes.contains(number)) throw Refusal{Refusal::NoMoreToday};
    PayWithGifts(player, box.Price);
    // Only the time is set; the box begins with nothing taken, so its first item waits right away.
    TVipBought::Of(player).Boxes[number] = {Now()};
}

void TakeFree(Player& player, qint32 number) {
    const TVipFreeBox& box = Offered(player, BOXES, number);
    auto& boxes = TVipBought::Of(player).Boxes;
    const auto own = boxes.find(number);
    if (own == boxes.end() || !own->Waits(box)) throw Refusal{Refusal::NoMoreToday};
    // Taken is both the count and the next index: after two items it is 2 and picks the third.
    // Waits has made sure that it lies within the list.
    const TEventItem& item = box.Items[own->Taken++];
    own->Today = true;
    player.Give(item.Item, item.Quantity);
}

// The event's button glows while an item waits in one of his boxes.
void TellWaiting(Player& player) {
    const auto& own = TVipBought::Of(player).Boxes;
    // The box must be looked for first, since a default TBox would seem to wait.
    if (std::ranges::any_of(
            BOXES, [&](const TVipFreeBox& box) { return own.contains(box.Identify) && own[box.Identify].Waits(box); }))
        player.Send(PACKETID_SC_VIPFreeBuy_ChangeStatusRet);
}
} // namespace

void AnswersVipEvents(GameAnswers& answers) {
    EachWeek(answers, u"VipEvents"_s, [](Player& player, quint32 end) {
        player.Send(PACKETID_SC_VIPShop_OpenActivityRet, quint8(1), end);
        player.Send(PACKETID_SC_VIPFreeBuy_OpenActivityRet, quint8(1), end);
    });
    answers.Enter([](GamePlayer& connection) { TellWaiting(Player::Of(connection)); });
    Player::EachDay(u"VipEvents"_s, [](Player& player, qint32) { TellWaiting(player); });
    On(answers, VipShopLoad, [](Player& player) {
        TVipShop shop;
        shop.BeginTime = EventWeek().Begin;
        shop.EndTime = EventWeek().End;
        shop.BoxList = OFFERS;
        // The count in OFFERS is only a placeholder; each player sees his own purchases of today.
        for (TVipShopBox& box : shop.BoxList) box.BuyCount = TVipBought::Of(player).Offers.value(box.Identify);
        return shop;
    });
    On(answers, VipShopBuy, Buy);
    On(answers, VipFreeLoad, [](Player& player, qint32) {
        TVipFreeBuy event;
        event.BeginTime = EventWeek().Begin;
        event.PayEndTime = event.EndTime = EventWeek().End;
        event.ActivityDesc = u"Compre uma vez e receba um item por dia."_s;
        event.VipBoxList = BOXES;
        const auto& own = TVipBought::Of(player).Boxes;
        // Both lists get one entry for each box, in the order of BOXES, so that the client can
        // match them by position. A status of -1 means not bought, and is tested first because a
        // missing box reads as a fresh one.
        for (const TVipFreeBox& box : BOXES) {
            const auto bought = own.value(box.Identify);
            event.RewardStatus += !own.contains(box.Identify) ? -1
                                  : bought.Waits(box)         ? qint32(TVipFreeBuy::STATUS_Waits)
                                                              : qint32(TVipFreeBuy::STATUS_Taken);
            event.GetBoxDay += bought.Taken;
        }
        return event;
    });
    On(answers, VipFreeBuy, BuyFree);
    On(answers, VipFreeTake, TakeFree);
}
