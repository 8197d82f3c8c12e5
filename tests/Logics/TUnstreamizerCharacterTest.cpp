/*
 * Writes packets into a ByteBuffer, reads them back with TUnstreamizerCharacter and checks the
 * heroes, bags and character values that result. A hero is joined from two sources: the packet
 * gives identifiers, levels and worn pieces, while table rows give names, quality and categories,
 * so the rows must be there before the read. No bytes left after a read means that the reader took
 * as much as the writer put down.
 */
#include "Logics/Streamization/Characters/TUnstreamizerCharacter.h"

#include "Game.h"
#include "Logics/Characters/CharacterPackets.h"
#include "Logics/DatebaseVO/VO/HeroRows.h"
#include "Logics/DatebaseVO/VO/ItemRows.h"
#include "Logics/DatebaseVO/VO/SkillRows.h"
#include "Logics/DatebaseVO/VO/TalentRows.h"
#include "Rows.h"

namespace {
struct Reader : Game {
    // Rewinds the buffer after writing, because reading goes on from the current position.
    template <class T> static ByteBuffer Sent(const T& record) {
        ByteBuffer stream;
        Wire<T>::Write(stream, record);
        stream.SetPosition(0);
        return stream;
    }
    TUnstreamizerCharacter Unstreamizer;
};
using TUnstreamizerCharacterTest = Reader;

TEST_F(TUnstreamizerCharacterTest, AHeroComesWithItsSkillsAttributesAndEquipment) {
    const auto row = AddRow<TBaseHero>(12000001);
    row->Name = u"Hana"_s;
    row->Quality = 3;
    // The hero below has awake level 1, so its quality is expected to be this 4 and not the plain
    // 3.
    row->Awakequality = 4;
    row->Talent = 9;
    AddRow<THeroTalent>(9)->TalentName = u"Vento"_s;
    AddRow<TRoleModel>(12000001)->RoleHead = 55;
    for (const quint32 skill : {21, 22}) AddRow<TSkillConfig>(skill);
    for (const auto& [identifier, second] :
         {std::pair(70, CONST_INVENTORY::CATEGORYSECOND_Clothing), {71, CONST_INVENTORY::CATEGORYSECOND_Ring}}) {
        const auto article = AddRow<TArticle>(identifier);
        // MinorType decides the slot of a worn piece: 70 is looked for at index 2 of the equipment
        // and 71 at index 7 of the accessories.
        article->MinorType = qint32(second);
    }
    THeroRecordPacket record;
    record.Hero.Identifier = 12000001;
    record.Hero.Level = 12;
    record.Hero.AwakeLevel = 1;
    // Skill 23 has no row and is dropped, which leaves two of three. Skill 22 comes after the gap
    // and must still be found as the mounted one.
    record.Hero.Skills = {21, 23, 22};
    record.Hero.SkillMounted = 22;
    record.Attributes.Values[CONST_COMMON::BASEATTRIBUTEINDEX_Crit] = 12.5;
    record.Attributes.Values[CONST_COMMON::BASEATTRIBUTEINDEX_Health] = 0.5;
    // This is above 2147483647, so it would not survive a signed 32-bit integer on the way.
    record.Attributes.Values[CONST_COMMON::BASEATTRIBUTEINDEX_FightingPower] = 4'000'000'000;
    record.Worn.resize(2);
    record.Worn[0] = {CONST_INVENTORY::CATEGORY_Equipment, {}};
    record.Worn[0].Piece.IDTemplate = 70;
    record.Worn[1] = {CONST_INVENTORY::CATEGORY_Accessories, {}};
    record.Worn[1].Piece.IDTemplate = 71;

    ByteBuffer stream;
    // The list of heroes starts with a 16-bit count.
    stream.Write<qint16>(1);
    Wire<THeroRecordPacket>::Write(stream, record);
    stream.SetPosition(0);
    THeros heros;
    ExpectError(u"23"_s); // a skill that the tables don't know
    Unstreamizer.UnstreamizeHeros(stream, heros);
    EXPECT_EQ(stream.BytesAvailable(), 0);
    ASSERT_EQ(heros.Count(), 1);
    THero& hero = *heros.GetHeroByIndex(0);
    EXPECT_EQ(hero.Name, u"Hana");
    EXPECT_EQ(hero.Quality, 4u);
    EXPECT_EQ(hero.TalentName, u"Vento");
    EXPECT_EQ(hero.SmallID, 55u);
    EXPECT_EQ(hero.Skills.Count(), 2);
    EXPECT_EQ(hero.Skills.GetMountSkillId(), 22u);
    EXPECT_EQ(hero.BaseAttributeCrit(), 12.5);
    EXPECT_EQ(hero.BaseAttributeHealth(), 0.5);
    EXPECT_EQ(hero.BaseAttributeFightingPower(), 4'000'000'000);
    EXPECT_EQ(hero.EquipmentsMounted().GetInventoryByIndex(2)->IDTemplate, 70u);
    EXPECT_EQ(hero.AccessoryMounted().GetInventoryByIndex(7)->IDTemplate, 71u);
}

TEST_F(TUnstreamizerCharacterTest, TheBackpackIsSortedByCategory) {
    const auto character = Create<TCharacter>();
    for (const quint32 category : CONST_INVENTORY::CATEGORY_Equipments) {
        // The category also serves as the second part of the identifier, so a piece can be looked
        // up by its category afterwards.
        const auto piece = Create<TEquipment>(0u, category);
        piece->Category = category;
        character->Inventories().Add(piece);
    }
    Unstreamizer.UnstreamizeClassificationInventories(*character);
    // Sorting moves the pieces out of the common bag, so nothing may stay behind.
    EXPECT_EQ(character->Inventories().Count(), 0);
    EXPECT_TRUE(character->Equipments().GetInventoryByIdentifier(0, CONST_INVENTORY::CATEGORY_Equipment));
    EXPECT_TRUE(character->Medals().GetInventoryByIdentifier(0, CONST_INVENTORY::CATEGORY_Medals));
}

TEST_F(TUnstreamizerCharacterTest, TheCharactersOwnValues) {
    TCharacterPacket packet;
    packet.Identifier1 = 9;
    packet.NickName = u"João"_s;
    // The low half comes first here, hence High() is 2.
    packet.SilverCoin = UInt64(1, 2);
    packet.HeroSouls = {1, 2, 3, 4};
    // KingSoulFirst() is expected to read index 7, not index 0.
    packet.KingSouls[7] = 8;
    ByteBuffer stream = Sent(packet);
    const auto character = Create<TCharacter>();
    Unstreamizer.UnstreamizeBasicProperties(stream, *character);
    EXPECT_EQ(stream.BytesAvailable(), 0);
    EXPECT_EQ(character->Identifier1(), 9u);
    EXPECT_EQ(character->NickName, u"João");
    EXPECT_EQ(character->CreditSilverCoin.High(), 2u);
    EXPECT_EQ(character->HeroSoulOrangeSoul(), 4u);
    EXPECT_EQ(character->KingSoulFirst(), 8u);
}
} // namespace
