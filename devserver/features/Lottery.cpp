#include "Logics/Lottery/TLottery.h"
#include "devserver/game/GameAnswers.h"

#include <QDateTime>

using namespace CONST_NETWORK;

namespace {
constexpr quint32 DAY = 24 * 60 * 60;
constexpr qint32 SLOTS[2] = {14, 6};

struct TPrizes {
    QList<TLotteryItemPacket> Items;
    template <class V> void Fields(V& v) { v("Items", As<Counted<quint16>>(Items)); }
};
struct TGoods {
    QList<TLotteryExchangePacket> Items;
    template <class V> void Fields(V& v) { v("Items", As<Counted<quint16>>(Items)); }
};
struct TWon {
    QList<qint32> Prizes;
    template <class V> void Fields(V& v) { v("Prizes", As<Counted<quint16>>(Prizes)); }
};

// A prize is known by its kind, its ring and its slot.
qint32 Prize(qint32 type, qint32 ring, qint32 slot) { return type * 1000 + ring * 100 + slot; }
qint32 Drawn(qint32 type, quint32 ring, qint32 draw) {
    return Prize(type, ring == 1 ? 1 : 2, (draw * 5 + 3) % SLOTS[ring == 1 ? 0 : 1] + 1);
}
} // namespace

void AnswersLottery(GameAnswers& answers) {
    answers.Enter([](GamePlayer& player) {
        player.Send(PACKETID_SC_Lottery_OpenActiveRet, quint8(1), quint32(QDateTime::currentSecsSinceEpoch()) + DAY);
    });
    answers.Answer(PACKETID_CS_Lottery_LoadInfoReq, [](GamePlayer& player) {
        TLottery lottery;
        lottery.Point = 300;
        lottery.OnePrice = 10;
        lottery.TenPrice = 90;
        lottery.FiftyPrice = 400;
        player.Send(PACKETID_SC_Lottery_LoadInfoRet, lottery, quint16(1), TLotteryNewsPacket{1, 1101, u"Ana"_s, 0, 7});
    });
    answers.Answer(PACKETID_CS_Lottery_LoadLotteryItemReq, [](GamePlayer& player) {
        TPrizes prizes;
        for (const qint32 type : {1, 2})
            for (const qint32 ring : {1, 2})
                for (qint32 slot = 1; slot <= SLOTS[ring - 1]; ++slot)
                    prizes.Items +=
                        {Prize(type, ring, slot), slot, ring, type, quint32(14100061 + slot % 3), slot * type, 0, 0};
        player.Send(PACKETID_SC_Lottery_LoadLotteryItemRet, prizes);
    });
    answers.Answer(PACKETID_CS_Lottery_LoadExchangeItemReq, [](GamePlayer& player) {
        player.Send(PACKETID_SC_Lottery_LoadExchangeItemRet,
                    TGoods{{{1, 14100061, 5, 50, 0, 0}, {2, 14100062, 5, 100, 2, 0}, {3, 14100063, 1, 500, 1, 0}}});
    });
    answers.Answer<quint32>(PACKETID_CS_Lottery_FreeLotteryReq, [](GamePlayer& player, quint32 ring) {
        player.Send(PACKETID_SC_Lottery_FreeLotteryRet, 0, Drawn(1, ring, 1));
    });
    struct TDraw {
        quint32 Ring = 0, Batch = 0;
        void Fields(FieldVisitor& v) { v("Ring", Ring)("Batch", Batch); }
    };
    answers.Answer<TDraw>(PACKETID_CS_Lottery_GoldLotteryReq, [](GamePlayer& player, const TDraw& draw) {
        TWon won;
        const qint32 draws = draw.Batch == 0 ? 1 : draw.Batch == 1 ? 10 : 50;
        for (qint32 i = 0; i < draws; ++i) won.Prizes += Drawn(2, draw.Ring, i);
        player.Send(PACKETID_SC_Lottery_GoldLotteryRet, 0, won);
    });
    answers.Answer<qint32>(PACKETID_CS_Lottery_ExchangeReq,
                           [](GamePlayer& player, qint32) { player.Send(PACKETID_SC_Lottery_ExchangeRet, 0); });
}
