#include "Processors/Game/Lobby/Events/FeastEvents/FeastPackets.h"
#include "devserver/GoldEvents.h"
#include "devserver/Ladders.h"
#include "devserver/World.h"
#include "devserver/game/On.h"

using namespace CONST_NETWORK;

namespace {
constexpr quint32 DAY = 24 * 60 * 60, GIFT_Santa = 14100063;
constexpr quint32 SCORE_First = 900;              // of the one who leads
constexpr quint32 GOLD_Sock = 50, GOLD_Box = 100; // spent, bought
quint32 Now() { return World::Here().Now(); }

// A turn of the wheel for each level of gold that he buys in a day: {status, gold, what can be won}.
const QList<TDayRechargeGift::TBox> TURNS{
    {1, 100, {{14100061, 5}}}, {1, 500, {{14100062, 5}}}, {1, 1000, {{14100063, 5}}}};

struct TFeast {
    quint32 Bought = 0; // gold, today
    QSet<qint32> Turned;
    quint32 Socks = 0, Boxes = 0; // opened, ever
    bool SantaSeen = false;
    void NewDay() {
        Bought = 0;
        Turned.clear();
    }
    void Fields(FieldVisitor& v) {
        v("Bought", Bought)("Turned", Turned)("Socks", Socks)("Boxes", Boxes)("SantaSeen", SantaSeen);
    }
    static TFeast& Of(Player& player) { return player.State<TFeast>(u"Feasts"_s); }
};

TDayRechargeGift Wheel(Player& player) {
    const TFeast& feast = TFeast::Of(player);
    TDayRechargeGift wheel;
    wheel.BeginTime = Now();
    wheel.EndTime = Now() + DAY;
    wheel.BoxList = TURNS;
    for (auto& box : wheel.BoxList)
        box.Status = feast.Turned.contains(box.Level) ? -1 : quint32(box.Level) <= feast.Bought ? 0 : 1;
    return wheel;
}

TDayRechargeAward Turn(Player& player, qint32 level) {
    const auto boxes = Wheel(player).BoxList;
    const auto box = std::ranges::find(boxes, level, &TDayRechargeGift::TBox::Level);
    if (box == boxes.end() || box->Status != 0) throw Refusal{Refusal::Failed};
    TFeast::Of(player).Turned += level;
    const TEventItem& item = box->Items.first();
    player.Give(item.Item, item.Quantity);
    return {qint32(1 + (box - boxes.begin())), {{1, qint32(item.Item), item.Quantity}}}; // where the wheel shows it
}

quint32 SocksOf(Player& player) {
    return player.Spent / GOLD_Sock - std::min(player.Spent / GOLD_Sock, TFeast::Of(player).Socks);
}
quint32 BoxesOf(Player& player) {
    return player.Recharged / GOLD_Box - std::min(player.Recharged / GOLD_Box, TFeast::Of(player).Boxes);
}
quint32 Score(Player& player) { return 10 * TFeast::Of(player).Socks + 20 * TFeast::Of(player).Boxes; }
} // namespace

void AnswersFeastEvents(GameAnswers& answers) {
    answers.Enter([](GamePlayer& player) {
        player.Send(PACKETID_SC_DayRechargeGift_OpenActive_Ret, 1u, Now() + DAY);
        player.Send(PACKETID_SC_ChristmasDay_OpenActiveRet, 1u, Now() + DAY);
    });
    WhenGoldIsBought(u"Feasts"_s, [](Player& player, quint32 gold) {
        TFeast::Of(player).Bought += gold;
        player.Send(PACKETID_SC_DayRechargeGift_Info_Ret, Wheel(player));
    });
    answers.Answer(PACKETID_CS_DayRechargeGift_Info_Req, [](GamePlayer& connection) {
        connection.Send(PACKETID_SC_DayRechargeGift_Info_Ret, Wheel(Player::Of(connection)));
    });
    On(answers, DayRechargeTurn, Turn);

    answers.Answer(PACKETID_CS_ChristmasDay_LoadInfoReq, [](GamePlayer& connection) {
        Player& player = Player::Of(connection);
        TChristmasDay feast;
        feast.BeginTime = Now();
        feast.EndTime = Now() + DAY;
        feast.DescListNew = {u"Gaste e compre ouro para ganhar meias e caixas."_s, u"Ouro comprado: %0"_s,
                             u"Ouro gasto: %0"_s, u"Meias abertas: %0"_s};
        feast.SocksNum = qint32(SocksOf(player));
        feast.BoxNum = qint32(BoxesOf(player));
        feast.Consume = qint32(player.Spent);
        feast.Recharge = qint32(player.Recharged);
        feast.UseSocks = qint32(TFeast::Of(player).Socks);
        feast.Score = qint32(Score(player));
        connection.Send(PACKETID_SC_ChristmasDay_LoadInfoRet, feast);
    });
    On(answers, ChristmasSock, [](Player& player) {
        if (SocksOf(player) == 0) throw Refusal{Refusal::Failed};
        ++TFeast::Of(player).Socks;
        player.Give(14100061, 2);
        return SocksOf(player);
    });
    On(answers, ChristmasBox, [](Player& player) {
        if (BoxesOf(player) == 0) throw Refusal{Refusal::Failed};
        ++TFeast::Of(player).Boxes;
        player.Give(14100062, 2);
        return BoxesOf(player);
    });
    answers.Answer(PACKETID_CS_ChristmasDay_LoadRankInfoReq, [](GamePlayer& connection) {
        Player& player = Player::Of(connection);
        TEventRanking ranking;
        ranking.RankInfoList = {{0, player.Character.Identifier1, 0, player.Character.NickName, Score(player), 1}};
        for (const TRivalPlayer& rival : RivalPlayers(player).first(9))
            ranking.RankInfoList +=
                {0, rival.Identifier, 0, rival.Name, SCORE_First / rival.Identifier, rival.ServerID};
        std::ranges::stable_sort(ranking.RankInfoList, std::greater(), &TEventRankInfo::Score);
        for (quint32 place = 0; TEventRankInfo & each : ranking.RankInfoList) each.Rank = ++place;
        ranking.PerScore = Score(player);
        ranking.PerRank =
            std::ranges::find(ranking.RankInfoList, player.Character.NickName, &TEventRankInfo::Name)->Rank;
        // From, to, items, the points that it requires.
        ranking.RankRewardList = {{1, 1, {{14100063, 20}, {14100062, 20}}, 500}, {2, 10, {{14100062, 10}}, 100}};
        connection.Send(PACKETID_SC_ChristmasDay_LoadRankInfoRet,
                        TChristmasRanking{ranking, {{1, 1, {{14100063, 50}}, 1'000}}});
    });

    answers.Answer(PACKETID_CS_SantaClaus_LoadInfo_Req, [](GamePlayer& connection) {
        connection.Send(PACKETID_SC_SantaClaus_LoadInfo_Ret, 0, 0, GIFT_Santa,
                        TFeast::Of(Player::Of(connection)).SantaSeen ? -1 : 1, u"Ho ho ho! Um presente para você."_s);
    });
    On(answers, SantaClausGift, [](Player& player) {
        if (std::exchange(TFeast::Of(player).SantaSeen, true)) throw Refusal{Refusal::NoMoreToday};
        player.Give(GIFT_Santa);
    });
}
