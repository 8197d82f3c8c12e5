/*
 * Rewards a player who buys gold during a weekly event, both for the size of one purchase and for
 * the total since the event began. EventOf builds the rewards that the client is shown and that
 * Buys pays from, so the two agree. The total lives in the player's state behind GoldOf: Buys adds
 * to it, and the last function given to EachWeek sets it back to zero.
 */
#include "Logics/Exercise/CommonRecharge/TCommonRecharge.h"
#include "devserver/EventWeeks.h"
#include "devserver/GoldEvents.h"
#include "devserver/game/GameAnswers.h"

using namespace CONST_NETWORK;

namespace {
struct TBought {
    qint32 Gold = 0; // since the event began
    void Fields(FieldVisitor& v) { v("Gold", Gold); }
};
qint32& GoldOf(Player& player) { return player.State<TBought>(u"CommonRecharge"_s).Gold; }

// For a single purchase min and max bound its size, both included. For the total Buys looks at
// Price alone, so those rewards pass 0 as max.
Ref<TBaseBox> Reward(qint32 min, qint32 max, const TInventories& items) {
    const auto reward = Create<TBaseBox>();
    reward->Price = reward->Min = min;
    reward->Max = max;
    reward->Inventories = items;
    return reward;
}

Ref<TCommonRecharge> EventOf(Player& player) {
    const auto event = Create<TCommonRecharge>();
    event->Identify = event->PicID = TCommonRecharge::ACTIVITY_ID_1;
    event->BeginTime = qint32(EventWeek().Begin);
    event->EndTime = qint32(EventWeek().End);
    event->Title = u"Barco-dragão"_s;
    event->Rate = u"Compre ouro enquanto os barcos estão no lago: cada compra traz almas para os seus heróis, e quem "
                  "junta mais ganha também pelo total."_s;
    event->Gold = GoldOf(player);
    event->SingleInventories = {Reward(100, 499, Goods({{14100061, 10}})),
                                Reward(500, 999, Goods({{14100061, 20}, {14100062, 10}})),
                                Reward(1000, 1'000'000, Goods({{14100062, 20}, {14100063, 10}, {14100006, 5}}))};
    event->AccumulateInventories = {Reward(300, 0, Goods({{14100001, 5}})), Reward(1000, 0, Goods({{14100062, 30}})),
                                    Reward(3000, 0, Goods({{14100063, 30}})), Reward(8000, 0, Goods({{14100064, 30}}))};
    return event;
}

// What he has earned goes into his bag at once.
void Buys(Player& player, quint32 gold) {
    // The old total is kept because a threshold pays only in the purchase that crosses it. With
    // 250 before and 800 bought, the purchase falls within 500 to 999 and the new total of 1050
    // passes 300 and 1000, so three rewards are given.
    const qint32 bought = qint32(gold), before = GoldOf(player);
    const auto event = EventOf(player);
    GoldOf(player) += bought;
    for (const auto& reward : event->SingleInventories)
        if (bought >= reward->Min && bought <= reward->Max) Give(player, reward->Inventories);
    for (const auto& reward : event->AccumulateInventories)
        if (before < reward->Price && before + bought >= reward->Price) Give(player, reward->Inventories);
    player.Send(PACKETID_SC_DragonBoat_ChangeStatusRet, GoldOf(player));
}
} // namespace

void AnswersCommonRecharge(GameAnswers& answers) {
    WhenGoldIsBought(u"CommonRecharge"_s, Buys);
    EachWeek(
        answers, u"CommonRecharge"_s,
        [](Player& player, quint32) {
            player.Send(PACKETID_SC_DragonBoat_OpenActivityRet, quint8(1), EventOf(player));
        },
        [](Player& player) { GoldOf(player) = 0; });
}
