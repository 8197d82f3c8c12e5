/*
 * Feeds handmade packets to several readers and checks the data objects they fill. A packet is
 * bare values in a row, so the C++ type of an argument fixes its size, and a wrong type would
 * shift what follows. Reading several packets into one object shows what a later packet replaces,
 * adds to or leaves alone.
 */
#include "Foundation/Timing/TTimingCore.h"
#include "Game.h"
#include "Logics/Items/RewardPacket.h"
#include "Logics/Streamization/CrossServerWar/TUnstreamizerToastRecord.h"
#include "Logics/Streamization/Items/TUnstreamizerRewards.h"
#include "Logics/Streamization/Ramen/TUnstreamizerRamen.h"
#include "Logics/Streamization/TraitorAttack/TUnstreamizerTraitorAttack.h"

namespace {
using UnstreamizersTest = Game;

// Numbers and texts as they follow each other in a packet.
template <class... T> ByteBuffer Packet(const T&... fields) {
    // The fold over the comma runs from left to right, so the order of arguments is the order in
    // the packet.
    ByteBuffer packet;
    (Wire<T>::Write(packet, fields), ...);
    packet.SetPosition(0);
    return packet;
}
// Counts take 16 bits in a packet; a plain 2u would be written as 32 bits.
const quint16 None = 0, One = 1, Two = 2;

TEST_F(UnstreamizersTest, RamenShops) {
    TRamenData data;
    TUnstreamizerRamen reader;
    // After five numbers and the count, each friend takes five more: two halves of the identifier
    // and three values, the second being the level, 7 for friend 11.
    auto all = Packet(3u, 40u, 5u, 1u, 900u, Two, 0u, 11u, 6u, 7u, 8u, 0u, 12u, 1u, 2u, 3u);
    reader.Unstreamize(all, data);
    EXPECT_EQ(data.SelfRamenLevel, 3u);
    EXPECT_EQ(data.SelfRamenSendGoodsCount, 5u);
    EXPECT_EQ(data.GetFriendById(0, 11)->FriendRamenLevel, 7u);

    // Here the goods count, 6, comes before the level, 4, the other way round than in the full
    // packet.
    auto self = Packet(One, 0u, 1u, 6u, 4u, 0u);
    reader.UnstreamizeSelfRamen(self, data);
    EXPECT_EQ(data.SelfRamenSendGoodsCount, 6u);
    EXPECT_EQ(data.SelfRamenLevel, 4u);

    // The values of friend 99 must be read although they are not used, or friend 12 would start
    // too early. No friend is added for them.
    auto friends = Packet(Two, 0u, 99u, 1u, 1u, 1u, 0u, 12u, 2u, 9u, 0u); // the first is unknown
    reader.UnstreamizeFriendRamen(friends, data);
    EXPECT_EQ(data.GetFriendById(0, 12)->FriendRamenLevel, 9u);
    EXPECT_EQ(data.FriendCount(), 2);

    // A full packet replaces the friends, so a count of 0 empties the list.
    auto alone = Packet(3u, 40u, 5u, 1u, 900u, None);
    reader.Unstreamize(alone, data);
    EXPECT_EQ(data.FriendCount(), 0);
}

TEST_F(UnstreamizersTest, TraitorAttack) {
    TTraitorAttackData data;
    TUnstreamizerTraitorAttack reader;
    // EndTime is the server time plus the 600 of the packet, so the clock has to be set before the
    // read.
    STimingCore->SetServerTime(5000);
    auto state = Packet(30u, 600u, 2u, 1u);
    reader.Unstreamize(state, data);
    EXPECT_EQ(data.EndTime, 5600u);

    // Monster 3 is not in the packet and must stay. The values are rounded down, so -0.5 becomes
    // -1, where a plain cast would give 0.
    data.MonsterList[3] = 5;
    auto monsters = Packet(Two, 1u, 1234.9f, 2u, -0.5f);
    reader.UnstreamizeTraitorAttackMonsterInfo(monsters, data);
    EXPECT_EQ(data.MonsterList, (QHash<quint32, qint32>{{1, 1234}, {2, -1}, {3, 5}}));

    auto ranking = Packet(1u, 2u, 0u, 3u, One, u"Ana"_s, 0u, 4u);
    reader.UnstreamizeTraitorAttackRankUpdate(ranking, data.RankList);
    EXPECT_EQ(data.RankList.At(0)->HeroName, u"Ana"_s);
    // The high half comes first, so 0u, 8u is 8. The ranking is replaced, not extended.
    auto emptied = Packet(0u, 7u, 0u, 8u, None);
    reader.UnstreamizeTraitorAttackRankUpdate(emptied, data.RankList);
    EXPECT_EQ(data.RankList.Count(), 0);
    EXPECT_EQ(data.RankList.TotleHarm, UInt64(8));
}

// Lists of the server add to what is there. A count may be wrong.
TEST_F(UnstreamizersTest, ListsKeepWhatWasRead) {
    TToastRecords toasts;
    TUnstreamizerToastRecord reader;
    for (int round = 0; round < 2; ++round) {
        auto packet = Packet(One, u"Ana"_s, 4u, 5u);
        reader.Unstreamize(packet, toasts);
    }
    EXPECT_EQ(toasts.Count(), 2);
    // A negative count reads no record and throws nothing.
    auto negative = Packet(qint16(-1), u"Ana"_s, 4u, 5u);
    reader.Unstreamize(negative, toasts);
    EXPECT_EQ(toasts.Count(), 2);
    // The count promises two records but one follows. The first is added before the data runs out,
    // so the list grows to 3 despite the exception.
    auto tooMany = Packet(Two, u"Ana"_s, 4u, 5u);
    EXPECT_THROW(reader.Unstreamize(tooMany, toasts), EndOfData);
    EXPECT_EQ(toasts.Count(), 3);
}

TEST_F(UnstreamizersTest, Rewards) {
    using TRewards = QList<TRewardPacket>;
    ByteBuffer packet;
    // Type 0 with code 0 is money, and the two entries of type 2 add up to 30 + 20 = 50
    // experience. The other three stay as the items 1, 2 and 5.
    Counted<qint16>::Write(packet, TRewards{{0, 0, 100}, {0, 1, 5}, {2, 0, 30}, {2, 0, 20}, {0, 2, 7}, {1, 5, 1}});
    packet.SetPosition(0);
    TItems items;
    TUnstreamizerRewards().Unstreamize(packet, items);
    EXPECT_EQ(items.Money(), 100u);
    EXPECT_EQ(items.Exp(), 50u);
    EXPECT_EQ(items.ItemIDWithOutExpMoney(), QList<qint32>({1, 2, 5}));
    EXPECT_EQ(items.ItemQuantityWithOutExpMoney(), QList<qint32>({5, 7, 1}));
    EXPECT_EQ(items.ItemIDs(), QList<Ref<TItem>>({items.At(4).Get(), items.At(5).Get()}));
    EXPECT_EQ(items.GetItemById(1)->Count, 5);
    EXPECT_TRUE(items.ReincarnatonScore().isNull());
    for (const qint32 id : {32, 33}) {
        const auto score = Create<TItem>();
        score->Type = 17;
        score->ID = score->Count = id;
        items.Add(score);
    }
    // Of the two scores the text tells the second, 33.
    EXPECT_EQ(items.ReincarnatonScore(), u"Ponto 2-RI+33"_s);
}
} // namespace
