/*
 * Checks how a hero words its levels, carries experience into a reincarnation, returns from its
 * pool, filters skills, and counts suits and forbidden skills. Rows that the calculations look up
 * are added by each test beforehand, so the expected numbers follow from those few rows. The suit
 * tests dress the fixture's Hero through Wear and then ask it about single pieces. Other tests
 * build a hero of their own or take one from a pool.
 */
#include "Logics/Characters/TPoolCharacter.h"

#include "Game.h"
#include "Logics/DatebaseVO/VO/DungeonRows.h"
#include "Logics/DatebaseVO/VO/EquipRows.h"
#include "Logics/DatebaseVO/VO/HeroRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/Skills/TPoolSkill.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Rows.h"

namespace {
using testing::ElementsAre;
struct HeroGame : Game {
    // Puts a new piece in the slot and returns it, so a test can still change it while it is worn.
    // The suit number is the same for all pieces, while slot + 1 gives each its own identifier.
    Ref<TEquipment> Wear(TCollectionInventory& worn, qint32 slot, quint32 category, quint32 identifierTemplate) {
        const auto piece = Create<TEquipment>(0u, quint32(slot + 1));
        piece->Category = category;
        piece->IDTemplate = identifierTemplate;
        piece->SuitID = 77;
        worn.SetInventoryByIndex(slot, piece);
        return piece;
    }
    Ref<THero> Hero = Create<THero>();
};
using THeroTest = HeroGame;

TEST_F(THeroTest, LevelsAreShownWithTheirReincarnation) {
    // From 1000 on, the thousands become reincarnations and the rest the level, so 2050 reads as 2
    // RI and 50. The reincarnations stop at 3, which leaves 4012 with 4012 - 3000 = 1012. The line
    // feed stands before the number below 1000 but before "Nv." above it.
    const struct {
        quint32 Level;
        QString Text, LineFeed, Only;
    } cases[] = {
        {85, u"Nv.85"_s, u"Nv.\n85"_s, u"85"_s},
        {999, u"Nv.999"_s, u"Nv.\n999"_s, u"999"_s},
        {1000, u"1 RI Nv.0"_s, u"1 RI \nNv.0"_s, u"1 RI Nv.0"_s},
        {2050, u"2 RI Nv.50"_s, u"2 RI \nNv.50"_s, u"2 RI Nv.50"_s},
        {4012, u"3 RI Nv.1012"_s, u"3 RI \nNv.1012"_s, u"3 RI Nv.1012"_s},
    };
    for (const auto& [level, text, lineFeed, only] : cases) {
        EXPECT_EQ(THero::GetLevelStrByLevel(level), text);
        EXPECT_EQ(THero::GetLevelStrByLevelLineFeed(level), lineFeed);
        EXPECT_EQ(THero::GetOnlyLevelStrByLevel(level), only);
    }
}

TEST_F(THeroTest, PotentialLevelsDependOnTheHerosReincarnations) {
    const auto hero = Create<THero>();
    // The same level reads differently for each number of reincarnations. With 1, the text changes
    // at 100 and again after 150, so 160 becomes 2 RI and 10. With 2, level 100 is still plain and
    // 150 begins 2 RI. With 3, 150 is 1 RI and 50, and 200 begins 3 RI.
    const struct {
        quint32 Reincarnations;
        qint32 Level;
        QString Text;
    } cases[] = {
        {0, 160, u"Nv.160"_s},     {1, 99, u"Nv.99"_s},       {1, 100, u"1 RI Nv.0"_s},  {1, 130, u"1 RI Nv.30"_s},
        {1, 150, u"1 RI Nv.50"_s}, {1, 160, u"2 RI Nv.10"_s}, {2, 100, u"Nv.100"_s},     {2, 150, u"2 RI Nv.0"_s},
        {3, 150, u"1 RI Nv.50"_s}, {3, 200, u"3 RI Nv.0"_s},  {3, 250, u"3 RI Nv.50"_s},
    };
    for (const auto& [reincarnations, level, text] : cases) {
        hero->ReincarnationOneOrTwo = reincarnations;
        EXPECT_EQ(hero->GetQianNengLevelStr(level), text) << reincarnations;
    }
    // The hero still has the 3 of the last case. This form gives 2 RI and 50 for 200, where
    // GetQianNengLevelStr gave 3 RI and 0.
    EXPECT_EQ(hero->GetQianNengOnlyLevelStrCao(200), u"2 RI Nv.50");
    hero->ReincarnationOneOrTwo = 0;
    EXPECT_EQ(hero->GetQianNengOnlyLevelStr(120), u"120");
}

TEST_F(THeroTest, TheNextReincarnationKeepsTheExperience) {
    const auto level = [](quint32 identifier, quint64 need, quint64 all) {
        const auto row = AddRow<THeroExp>(identifier);
        row->NeedExp = UInt64::Of(need);
        row->AllExp = UInt64::Of(all);
    };
    AddRow<TConfigValue>(CONST_CONFIGVALUE::NinjaReincarnaton_ExpRate)->Value = 0.5;
    level(119, 100, 1000);
    level(120, 100, 1100);
    // The first turn's rows run from 1100 to 6000 in steps of 100. Those of the second begin above
    // 5,000,000,000, which no longer fits in 32 bits.
    for (quint32 i = 1; i <= 50; ++i) {
        level(1000 + i, 100, 1000 + 100 * i);
        level(2000 + i, 100, 5'000'000'000 + i);
    }
    const auto hero = Create<THero>();
    hero->Level = 120;
    hero->Experience = UInt64(400); // 1400 in all, 1200 after the rate
    // 1200 is exactly the AllExp of row 1002, and that row is the answer.
    EXPECT_EQ(hero->GetOneTurnLevel(), 1002u);
    // 1200 is below all rows of the second turn, so its first level is given rather than none.
    EXPECT_EQ(hero->GetTwoTurnLevel(), 2001u);
    // The 100 goes into the high word, which puts the experience beyond the whole table. The
    // result then stops at the last row, 1050.
    hero->Experience = UInt64(0, 100);
    EXPECT_EQ(hero->GetOneTurnLevel(), 1050u);
}

TEST_F(THeroTest, ARecycledHeroStartsClean) {
    const auto pool = Create<TPoolCharacter>();
    Ref<THero> hero = pool->AcquireHero(5);
    const auto skill = Create<TSkill>(1u);
    const auto piece = Create<TEquipment>(0u, 1u);
    hero->Skills.Add(skill);
    // This fills the copied list too, so the skill's count can only reach 0 later if both lists
    // let go of it.
    hero->SetCopySkillsByIndex(0);
    hero->AccessoryMounted().SetInventoryByIndex(2, piece);
    hero->SetBaseAttributeByIndex(22, 7);
    hero->OrigionId = 5;
    hero->SetPotentialLv(3);
    // A plain pointer remembers the address without holding the hero, to tell below whether the
    // pool gives out the same object.
    const THero* before = hero;
    hero = nullptr;
    pool->Update();
    // The counts reach 0 although the local variables still refer to both objects: only the hero's
    // lists and slots were counted.
    EXPECT_EQ(skill->StubReferences().Count(), 0);
    EXPECT_EQ(piece->StubReferences().Count(), 0);

    hero = pool->AcquireHero(6);
    ASSERT_EQ(hero, before);
    EXPECT_EQ(hero->Identifier(), 6u);
    EXPECT_EQ(hero->FightPosition, -1);
    // Both values are unsigned and small, so a sum of 0 means that each is 0.
    EXPECT_EQ(hero->OrigionId + hero->PotentialLv(), 0u);
    EXPECT_EQ(hero->GetBaseAttributeByIndex(22), 0);
    // Index 22, used above, is accepted; 23 is refused with an exception instead of being ignored.
    EXPECT_THROW(hero->SetBaseAttributeByIndex(23, 1), Failure);
}

TEST_F(THeroTest, SkillsAreFilteredAndFreedOfLowerGrades) {
    const auto hero = Create<THero>();
    // The first number of the screening is the one the filter compares, the second tells related
    // skills and the third is the grade among them.
    const auto add = [&](quint32 identifier, QList<qint32> screening, bool mounted = false) {
        const auto skill = Create<TSkill>(identifier);
        skill->ScreeningVector = screening;
        skill->Mounted = mounted;
        hero->Skills.Add(skill);
    };
    const auto copied = [&] {
        QList<quint32> identifiers;
        for (const TSkill* skill : hero->SkillsCopy()) identifiers.append(skill->Identifier());
        return identifiers;
    };
    add(1, {1, 7, 1});
    add(2, {2, 8, 1});
    add(3, {1, 7, 2});
    add(4, {2, 9, 1}, true);
    add(5, {1, 6, 1});
    add(6, {1, 6, 1});
    hero->SetCopySkillsByIndex(1);
    // Filter 1 leaves out skill 2, whose first number is 2. Skill 4 has the same first number but
    // passes because it is mounted.
    EXPECT_THAT(copied(), ElementsAre(1, 3, 4, 5, 6));
    hero->SetCopySkillsByIndex(1, true);
    // Skills 1 and 3 share {1, 7}, and 3 has the higher grade, so 1 goes. Skills 5 and 6 are equal
    // in all three numbers.
    EXPECT_THAT(copied(), ElementsAre(3, 4, 6)); // of equal ones the later stays
    hero->SetCopySkillsByIndex(0, true);
    // Index 0 lets all six in, and the flag removes no lower grades there.
    EXPECT_EQ(copied().size(), 6);
}

TEST_F(THeroTest, EpicPiecesCountForTheLowerGradesToo) {
    Ref<TEquipment> piece;
    // The highest grade of each piece. Its row gets a suit for that grade and for all below it, so
    // a piece of grade 9 also counts at 5 and at 0.
    const int grades[] = {9, 9, 5, 5, 5, 0};
    for (qint32 slot = 0; slot < 6; ++slot) {
        const auto row = AddRow<TBaseEquip>(100 + slot);
        for (int grade = 0; grade <= grades[slot]; ++grade) row->SuitIds[grade] = 500 + grade;
        piece = Wear(Hero->EquipmentsMounted(), slot, CONST_INVENTORY::CATEGORY_Equipment, 100 + slot);
    }
    // Each pair is a number of pieces and the best grade that many reach: two have 9, and five
    // have at least 5, which is enough for four. The sixth piece has grade 0 alone and is left
    // out, so there is no entry for six.
    EXPECT_EQ(Hero->GetSuitCountByEpicEquipment(*piece), (TSuitGrades{{2, 9}, {4, 5}}));
    AddRow<TEquipUpgrade>(105)->IsEpic = 2; // without it a piece of one grade doesn't count
    EXPECT_EQ(Hero->GetSuitCountByEpicEquipment(*piece), (TSuitGrades{{2, 9}, {4, 5}, {6, 0}}));
    // Template 999 has no row, which gives an empty result and no failure.
    piece->IDTemplate = 999;
    EXPECT_TRUE(Hero->GetSuitCountByEpicEquipment(*piece).isEmpty());
}

TEST_F(THeroTest, EightAccessoriesMakeASuitOfTheirOwn) {
    Ref<TEquipment> piece;
    const int grades[] = {2, 2, 2, 2, 1, 1, 1, 0};
    for (qint32 slot = 0; slot < 8; ++slot) {
        const auto row = AddRow<TBaseEquip>(100 + slot);
        for (int grade = 0; grade <= grades[slot]; ++grade) row->EightsuitIds[grade] = 600 + grade;
        piece = Wear(Hero->AccessoryMounted(), slot, CONST_INVENTORY::CATEGORY_Accessories, 100 + slot);
        // The entry for 8 is absent until the last slot is filled. Then the weakest piece decides:
        // its grade is 0, so the suit's grade is 0 even though four pieces reach 2.
        EXPECT_EQ(Hero->GetEightsuitCountByEpicAccessory(*piece).value(8, -1), slot == 7 ? 0 : -1);
    }
}

TEST_F(THeroTest, AccessoriesKnowTheirSuitsOtherMembers) {
    QList<Ref<TEquipment>> pieces;
    for (qint32 slot = 0; slot < 3; ++slot)
        pieces += Wear(Hero->AccessoryMounted(), slot, CONST_INVENTORY::CATEGORY_Accessories, 100 + slot);
    // All three are worn before the first count is taken, since each piece's list names the others
    // as well as itself.
    for (const auto& piece : pieces) Hero->SetSuitCount(*piece, qint32(Hero->GetSuitCountByEquipment(*piece)));
    for (const auto& piece : pieces) {
        EXPECT_EQ(piece->SuitCount, 3);
        EXPECT_THAT(piece->SuitMemberId, testing::UnorderedElementsAre(100, 101, 102));
    }
    Hero->AccessoryMounted().SetInventoryByIndex(0, nullptr);
    // The piece taken off ends with an empty list, and the second one no longer names 100.
    Hero->SetSuitCount(*pieces[0], 2);
    EXPECT_THAT(pieces[0]->SuitMemberId, ElementsAre());
    EXPECT_THAT(pieces[1]->SuitMemberId, testing::UnorderedElementsAre(101, 102));
}

TEST_F(THeroTest, ForbiddenSkillsAreCountedInTwoWays) {
    for (const quint32 identifier : {1, 2}) AddRow<TTabooConfig>(identifier), AddRow<TTabooAddition>(identifier);
    const auto cell = [](quint32 identifier, qint32 skillCount = 1) {
        const auto made = Create<TabooDataCell>();
        made->SetValueById(identifier);
        made->SkillCount = skillCount;
        return made;
    };
    const auto hero = Create<THero>();
    hero->AddTaboo(cell(1));
    hero->AddTaboo(cell(1));
    hero->AddTabooCopy(cell(2, 0));
    ASSERT_EQ(hero->TabooMounted().size(), 2);
    // Adding the same identifier again makes no second entry but adds the counts, 1 + 1 = 2.
    EXPECT_EQ(hero->TabooMounted()[0]->SkillCount, 2);
    // Here the repeated call takes entry 2 out again, so only entry 1 is left.
    hero->AddTabooCopy(cell(2, 0));
    EXPECT_EQ(hero->TabooMounted().size(), 1);
    // Each deletion takes 1 from the count of 2, and the entry goes when nothing is left of it.
    hero->DeleteTabooById(1);
    EXPECT_EQ(hero->TabooMounted().size(), 1);
    hero->DeleteTabooById(1);
    EXPECT_TRUE(hero->TabooMounted().isEmpty());
}
} // namespace
