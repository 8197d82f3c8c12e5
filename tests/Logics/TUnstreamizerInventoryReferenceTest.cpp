/*
 * Builds items from the tables alone and from packets joined with the tables. The rows of the
 * constructor refer to each other: article 20 has an equipment row of the same identifier, which
 * leads to skill text 5 and suit 7, so one identifier pulls in the whole chain. The tests fill a
 * plain list, then a collection of slots, and at last read a packet with several items in a row.
 */
#include "Logics/Streamization/Inventories/TUnstreamizerInventoryReference.h"

#include "Game.h"
#include "Logics/DatebaseVO/VO/EquipRows.h"
#include "Logics/DatebaseVO/VO/ItemRows.h"
#include "Logics/DatebaseVO/VO/SkillRows.h"
#include "Logics/Inventories/InventoryPackets.h"
#include "Logics/Inventories/TEquipment.h"
#include "Rows.h"

using namespace CONST_INVENTORY;

namespace {
class TUnstreamizerInventoryReferenceTest : public Game {
protected:
    TUnstreamizerInventoryReferenceTest() {
        AddRow<TArticle>(
            10, R"({"Name":"Kunai","MajorType":1,"MinorType":96,"Quality":3,"OverlayNumber":99,"Expand":"1_0_1_1"})");
        AddRow<TArticle>(20, R"({"Name":"Elmo","MajorType":2,"MinorType":2,"Level":1001})");
        // DressProfession is split at the underscore into the careers 1 and 3. The suit is found
        // by SuitId1r, 7, and not by SuitId, 9; SkillRevise leads to the skill row 5.
        AddRow<TBaseEquip>(
            20, R"({"DressProfession":"1_3","MainType":4,"MainValue":50,"SuitId":9,"SuitId1r":7,"SkillRevise":5})");
        AddRow<TWeaponSkillConfig>(5, R"({"Name":"Corte","Desc":"Fere"})");
        // An effect is written as category, value and an optional percentage mark: "3_0.05_1"
        // gives 3, 0.05 and 1, while "5_120" gives 5, 120 and 0.
        AddRow<TSuit>(7, R"({"Name":"Raposa","MaxCount":6,"SEffect":"{\"2\":[\"3_0.05_1\",\"5_120\"]}",
                             "SEffectIdDesc":"{\"2\":[\"Rápido\"]}"})");
        // The first number, 2, becomes the category, the third, 20, the maximum and the last, 1,
        // the percentage mark. The value itself comes from the packet.
        AddRow<TEquipAdditional>(3, R"({"SortNumber":2,"TypeEffect":"{\"typeEffect\":\"2_10_20_100_1\"}"})");
    }

    TUnstreamizerInventoryReference FReader;
};

TEST_F(TUnstreamizerInventoryReferenceTest, MakesItemsOutOfTheTables) {
    TInventories list;
    ExpectError(u"99"_s);
    // Identifier 99 has no row. It reports an error but still yields an item with an empty name,
    // so positions in the list match the request.
    FReader.UnstreamizeGenerateInventoriesByIdentifiers(list, {10, 99, 20});
    ASSERT_EQ(list.Count(), 3);

    // A dynamic_cast to a reference throws on the wrong type, so the cast itself checks which
    // class was made.
    const auto& goods = dynamic_cast<TAppliance&>(*list.At(0));
    EXPECT_EQ(goods.Name, u"Kunai"_s);
    EXPECT_EQ(goods.CategorySecond, CATEGORYSECOND_CommenMaterial);
    EXPECT_TRUE(goods.Usable && goods.Stackable && goods.IsCanDiscard && !goods.IsCanSell);
    EXPECT_EQ(list.At(1)->IDTemplate, 99u);
    EXPECT_EQ(list.At(1)->Name, u""_s);

    const auto& helmet = dynamic_cast<TEquipment&>(*list.At(2));
    EXPECT_TRUE(helmet.IsEpic());
    EXPECT_EQ(helmet.RequirementCareer, QList<quint32>({1, 3}));
    EXPECT_EQ(helmet.WeaponSkillName, u"Corte"_s);
    EXPECT_EQ(helmet.SuitData.Name, u"Raposa"_s);
    ASSERT_EQ(helmet.SuitData.SuitEffects.Count(), 3);
    const auto& effect = *helmet.SuitData.SuitEffects.At(0);
    EXPECT_EQ(effect.Category, QList<quint32>({3, 5}));
    EXPECT_EQ(effect.Value, QStringList({u"0.05"_s, u"120"_s}));
    EXPECT_EQ(effect.Percentage, QList<quint32>({1, 0}));
    EXPECT_EQ(effect.EffectDesc, QStringList(u"Rápido"_s));
}

TEST_F(TUnstreamizerInventoryReferenceTest, PutsThemIntoTheirSlots) {
    // There are four slots, so article 10 with MinorType 96 finds no place. It must not stop
    // article 20, whose MinorType 2 is its index.
    TCollectionInventory slots(4);
    FReader.UnstreamizeGenerateInventoriesByIdentifiers(slots, {10, 20}); // the first would need slot 96
    EXPECT_EQ(slots.GetInventoryByIndex(2)->IDTemplate, 20u);
}

TEST_F(TUnstreamizerInventoryReferenceTest, ReadsItemsOneAfterTheOther) {
    TEquipmentPacket helmet;
    helmet.Identifier1 = 8;
    helmet.IDTemplate = 20;
    helmet.UpgradingLevel = 5;
    helmet.GiftedStoneItems = {10};
    helmet.AppendAttributes = {{3, 15}};
    TAppliancePacket kunai;
    kunai.Identifier1 = 9;
    kunai.IDTemplate = 10;
    kunai.Quantity = 30;
    kunai.TimingState = TIMINGSTATE_Started;
    kunai.TimingTime = 60;

    ByteBuffer packet;
    packet.Write<qint16>(3);
    const auto write = [&](quint8 category, const AnyRecord& item) {
        packet.Write<quint8>(category);
        WriteFields(packet, item);
    };
    write(CATEGORY_Equipment, helmet);
    const qsizetype start = packet.Position();
    write(9, kunai); // an unknown category
    // Pins the size of this item in the packet: 1 + 16 + 2 + 4 + 17 = 40 bytes, category included.
    EXPECT_EQ(packet.Position() - start, 1 + 4 * 4 + 2 + 4 + 17);
    write(CATEGORY_Normal, kunai);
    packet.SetPosition(0);
    TInventories list;
    TUnstreamizerInventories().Unstreamize(packet, list);
    EXPECT_EQ(packet.BytesAvailable(), 0);

    const auto& worn = dynamic_cast<TEquipment&>(*list.GetInventoryByIdentifier(0, 8));
    EXPECT_EQ(worn.BasisProperty, 50u);
    EXPECT_EQ(worn.UpgradingLevel, 5u);
    // The packet holds just the identifier 10; the name is taken from the article row.
    EXPECT_EQ(worn.GiftedStoneItems.GetGiftedStoneByIndex(0)->Name, u"Kunai"_s);
    const auto& attribute = *worn.AppendAttributes.GetAttributeByIndex(0);
    EXPECT_EQ(std::tuple(attribute.Category, attribute.Value, attribute.MaxValue, attribute.Percentage),
              std::tuple(2u, 15u, 20u, 1u));
    // The item of unknown category must be read to its full length, or the third one would start
    // in the middle of it.
    EXPECT_EQ(list.At(1)->Category, 9u);
    EXPECT_EQ(list.At(2)->Quantity, 30u);
    EXPECT_EQ(list.At(2)->TempTimingTime(), 60u);
}
} // namespace
