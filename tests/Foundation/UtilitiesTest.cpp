/*
 * Checks small helpers that share no state: rectangles, screen places, random ranges, byte copies,
 * hexadecimal text, a hash map and a slot collection.
 */
#include "Foundation/Collections/TCollectionInstance.h"
#include "Foundation/Common/Stubs/TStubReferences.h"
#include "Foundation/Container/THashMap.h"
#include "Foundation/Utilities/TUtilityCartisian.h"
#include "Foundation/Utilities/TUtilityHexadecimal.h"
#include "Foundation/Utilities/TUtilityMath.h"
#include "Foundation/Utilities/TUtilityMemory.h"
#include "Platform/Display/Container.h"
#include "Platform/Random.h"

#include <gmock/gmock.h>

namespace {
TEST(Utilities, Rectangles) {
    TBounds box(10, 10, 5, 5);
    // Start edges belong to the box and end edges do not: 10 + 5 = 15 is already outside.
    const std::pair<TCoordinate, bool> cases[] = {
        {{10, 10}, true}, {{14, 14}, true}, {{15, 12}, false}, {{12, 15}, false}, {{9, 12}, false}};
    for (const auto& [point, inside] : cases)
        EXPECT_EQ(TUtilityCartisian::BoundsContainsCoordinate(box, point), inside) << point.X() << ',' << point.Y();
    // The result may be written over an operand. An empty box still counts as a point at the
    // origin, which stretches the union to (0, 0).
    TUtilityCartisian::BoundsUnion(box, box, TBounds());
    EXPECT_EQ(box, TBounds(0, 0, 15, 15));
    // Assigning a coordinate moves the box and keeps its size.
    box.Assign(TCoordinate(3, 4));
    EXPECT_EQ(box, TBounds(3, 4, 15, 15));
    EXPECT_EQ(box.XEnd(), 18);
    EXPECT_EQ(TUtilityCartisian::CoordinateDistance(box, {}), 5);
}

TEST(Utilities, PlaceOnTheScreen) {
    const auto top = Create<DisplayContainer>(), middle = Create<DisplayContainer>(), leaf = Create<DisplayContainer>();
    top->AddChild(middle);
    middle->AddChild(leaf);
    top->Move(1000, 1000);
    middle->Move(100, 20);
    middle->SetScaleX(2);
    leaf->Move(10.7, 5);
    // Positions below the topmost container are added and then cut: 100 + 10.7 gives 110. Scale is
    // ignored, and so is the topmost container's own place.
    EXPECT_EQ(TUtilityCartisian::GetScreenCoordinateByDisplayObject(*leaf), TCoordinate(110, 25));
    EXPECT_EQ(TUtilityCartisian::GetScreenCoordinateByDisplayObject(*top), TCoordinate());
}

TEST(Utilities, RoundedChanceGivesTheEndsHalfAsOften) {
    Random::Seed(1);
    int counts[3] = {};
    // Rounding an even spread over 0..2 gives each end half a unit and the middle a whole one,
    // hence about 1000, 2000 and 1000 hits.
    for (int i = 0; i < 4000; ++i) ++counts[int(TUtilityMath::RandomRange(0, 2))];
    EXPECT_NEAR(counts[0], 1000, 150);
    EXPECT_NEAR(counts[1], 2000, 150);
    EXPECT_EQ(TUtilityMath::RandomRange(3, 3), 3);
    const double part = TUtilityMath::RandomRange(-1, 1, false);
    EXPECT_NE(part, int(part));
}

TEST(Utilities, CopiesBytesWithoutMovingACursor) {
    ByteBuffer source(QByteArray("0123456789")), destination(QByteArray("ab"));
    source.SetPosition(3);
    destination.SetPosition(1);
    // The numbers are count, destination offset and source offset. A count of 0 copies to the end
    // of the source, and the gap at byte 2 is filled with zero.
    TUtilityMemory::CopyMemory(destination, source, 0, 3, 4);
    // Split in two because "\0456" would be read as the octal escape \045 followed by a 6.
    EXPECT_EQ(destination.Bytes(), QByteArray("ab\0"
                                              "456789",
                                              9));
    TUtilityMemory::CopyMemory(destination, source, 2);
    EXPECT_EQ(destination.Bytes().left(3), QByteArray("01\0", 3));
    EXPECT_EQ(source.Position(), 3);
    EXPECT_EQ(destination.Position(), 1);
    // Seven bytes from offset 4 would end at 11, past the ten available.
    EXPECT_THROW(TUtilityMemory::CopyMemory(destination, source, 7, 0, 4), EndOfData);
    EXPECT_THROW(TUtilityMemory::CopyMemory(destination, source, -1), EndOfData);
}

TEST(Utilities, Hexadecimal) {
    EXPECT_EQ(TUtilityHexadecimal::Format(255), u"000000FF"_s);
    // The second argument is a least width, so longer numbers are not cut.
    EXPECT_EQ(TUtilityHexadecimal::Format(4096, 2), u"1000"_s);
}

TEST(Utilities, AMapGivesWhatWasThereBefore) {
    THashMap<quint32, int> map;
    // Put returns the former value or nothing, which keeps a stored 0 apart from an absent key.
    EXPECT_FALSE(map.Put(7, 0));
    EXPECT_TRUE(map.ContainsKey(7));
    EXPECT_EQ(map.Put(7, 5), 0);
    EXPECT_EQ(map.Size(), 1);
    EXPECT_EQ(*map.Get(7), 5);
    EXPECT_THROW(*map.Get(8), Failure);
    EXPECT_EQ(map.Remove(7), 5);
    EXPECT_FALSE(map.Remove(7));
    EXPECT_EQ(map.Size(), 0);
}

struct TItem : TPooled<Object> {};
struct TSlots : TCollectionInstance<TItem> {
    using TCollectionInstance::CapacitySet;
    using TCollectionInstance::TCollectionInstance;
    QList<std::pair<int, TItem*>> Changes;
    // Notes the call before passing it on, so that the test also sees changes made by Clear.
    void InstanceReplace(qint32 slot, TItem* item) override {
        Changes.append({slot, item});
        TCollectionInstance::InstanceReplace(slot, item);
    }
};

TEST(Utilities, SlotsHoldWhatStandsInThem) {
    TSlots slots(2);
    slots.CapacitySet(3);
    // A smaller capacity is ignored, so slot 2 stays usable below.
    slots.CapacitySet(1);
    const Ref<TItem> item = Create<TItem>();
    slots.InstanceReplace(2, item);
    // Putting the same item into its slot again must not count a second reference.
    slots.InstanceReplace(2, item);
    EXPECT_EQ(item->StubReferences().Count(), 1);
    EXPECT_THROW(slots.InstanceReplace(3, item), Failure);
    slots.Changes.clear();
    slots.Clear();
    EXPECT_EQ(item->StubReferences().Count(), 0);
    // Clear goes through InstanceReplace for every slot in order, including those already empty.
    EXPECT_THAT(slots.Changes,
                testing::ElementsAre(std::pair(0, nullptr), std::pair(1, nullptr), std::pair(2, nullptr)));
    EXPECT_EQ(TSlots(-1).Capacity(), 0);
}
} // namespace
