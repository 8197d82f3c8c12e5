/*
 * Hands out two series of gifts for time spent online. Both go through the rows of one table but
 * take their rewards from different columns, and each keeps its own TWaiting under its kind.
 * Taking a gift moves on to the next row and starts the wait anew.
 */
#include "Processors/Game/Lobby/Events/Activities/ActivitiesPackets.h"
#include "devserver/TableCells.h"
#include "devserver/game/On.h"

namespace {
constexpr quint32 SECONDS_Tolerance = 1; // the client counts whole seconds, too

struct TWaiting {
    quint32 Next = 1; // a row of content/tables/DailyOnlineReward.txt
    quint32 From = 0; // of his time online, in which he waits for it
    void NewDay() { Next = 1; }
    void Fields(FieldVisitor& v) { v("Next", Next)("From", From); }
};

void Give(GameAnswers& answers, const QString& kind, const QString& column, const TOnlineGiftInfo& info,
          const TOnlineGiftGet& get) {
    On(answers, info, [=](Player& player) {
        const TWaiting& waiting = player.State<TWaiting>(kind);
        return TOnlineGift{1, waiting.Next, player.TimeOnline() - waiting.From};
    });
    On(answers, get, [=](Player& player) {
        TWaiting& waiting = player.State<TWaiting>(kind);
        const auto gift = TableCells(u"DailyOnlineReward"_s)[waiting.Next];
        if (gift.isEmpty()) throw Refusal{Refusal::NoMoreToday};
        // With From at 100 and a NeedTime of 60, the gift can be had from 159 on, as 159 - 100 + 1
        // = 60.
        if (player.TimeOnline() - waiting.From + SECONDS_Tolerance < gift[u"NeedTime"_s].toUInt())
            throw Refusal{Refusal::TooEarly};
        player.Reward(RewardsOf(gift[column], {}));
        // Time waited beyond what was needed isn't carried over to the next gift.
        waiting = {waiting.Next + 1, player.TimeOnline()};
    });
}
} // namespace

void AnswersOnlineGifts(GameAnswers& answers) {
    Give(answers, u"OnlineGift"_s, u"Reward"_s, OnLineLiBaoInfo, OnLineLiBaoGet);
    Give(answers, u"MicroLoginGift"_s, u"Reward_wei"_s, OnLineMicroLoginInfo, OnLineMicroLoginGet);
}
