/*
 * Checks the central object of the logics: its starting values, the pools it updates and the
 * signals it passes on. An object acquired from a pool goes back at the next Update unless
 * something such as a list holds it. Signals wait by destination until someone retrieves them.
 */
#include "Logics/TLogicsCore.h"

#include "Game.h"
#include "Logics/Buffs/TBuff.h"
#include "Logics/Items/TPoolItem.h"
#include "Logics/Signals/TSignal.h"
#include "Logics/Warehouse/TWarehouse.h"

namespace {
using TLogicsCoreTest = Game;

TEST_F(TLogicsCoreTest, HoldsOneModelOfEachFeature) {
    EXPECT_EQ(SLogicsCore->Warehouse()->BackpackCapacity, 60u);
    EXPECT_FALSE(SLogicsCore->Globalboss());
    EXPECT_TRUE(SLogicsCore->IsShowAllUser());
    EXPECT_EQ(SLogicsCore->CrossServerWarStatus(), 1);
}

TEST_F(TLogicsCoreTest, RecyclesUnderANewNumber) {
    TBuff* buff = SLogicsCore->PoolBuff()->Acquire(7);
    buff->IDIcon = 5;
    SLogicsCore->Update();
    ASSERT_EQ(SLogicsCore->PoolBuff()->Acquire(9), buff);
    EXPECT_EQ(buff->Identifier(), 9u);
    EXPECT_EQ(buff->IDIcon, 0u);
}

TEST_F(TLogicsCoreTest, TakesBackWhatNobodyHolds) {
    TItems kept;
    // This Ref doesn't count as holding, so the item is given out again after Update. The one in
    // the list stays out.
    const Ref<TItem> item = SLogicsCore->PoolItem()->AcquireItem();
    kept.Add(SLogicsCore->PoolItem()->AcquireItem());
    SLogicsCore->Update();
    EXPECT_EQ(SLogicsCore->PoolItem()->AcquireItem(), item);
    EXPECT_NE(SLogicsCore->PoolItem()->AcquireItem(), kept.At(0).Get());
}

// Takes signals until null comes back, which empties this destination and leaves the others alone.
QList<quint32> Retrieved(quint32 destination) {
    QList<quint32> identifiers;
    while (const Ptr<TSignal> signal = SLogicsCore->SignalRetrieve(destination)) identifiers += signal->Identifier();
    return identifiers;
}

TEST_F(TLogicsCoreTest, SignalsReachTheirDestinationInOrder) {
    for (const quint32 identifier : {1, 2, 3}) SLogicsCore->SignalPost(7, identifier);
    // The value is signed, so the largest unsigned number travels as -1 and must come back
    // unchanged when converted.
    SLogicsCore->SignalPost(8, 4, qint32(4294967295u), true);
    SLogicsCore->SignalPost(7, 5);
    // Signals still waiting must survive an update.
    SLogicsCore->Update();
    EXPECT_EQ(SLogicsCore->SignalCount(), 5);
    EXPECT_EQ(Retrieved(7), QList<quint32>({1, 2, 3, 5}));

    const Ptr<TSignal> signal = SLogicsCore->SignalRetrieve(8);
    EXPECT_EQ(quint32(signal->Value()), 4294967295u);
    EXPECT_TRUE(signal->UserData<bool>());
    EXPECT_FALSE(SLogicsCore->SignalRetrieve(8));
    EXPECT_EQ(SLogicsCore->SignalCount(), 0);
}

TEST_F(TLogicsCoreTest, SignalsThatNobodyReadsDontPileUp) {
    SLogicsCore->SignalPost(8, 1);
    for (quint32 i = 0; i < 1003; ++i) SLogicsCore->SignalPost(7, i);
    // A destination keeps its newest 1000 signals. Of 0 to 1002 the first three are dropped, and
    // the one for 8 is still there, which makes 1001.
    EXPECT_EQ(SLogicsCore->SignalCount(), 1001);
    EXPECT_EQ(SLogicsCore->SignalRetrieve(7)->Identifier(), 3u);
}
} // namespace
