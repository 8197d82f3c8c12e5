/*
 * Checks how table rows turn their text cells into typed fields. Each test writes a cell as text,
 * calls Derive and reads the fields it fills. Odd cells matter as much as good ones: depending on
 * the row they give an empty list, a zero, a NaN or a Failure.
 */
#include "Logics/DatebaseVO/VO/BeastRows.h"
#include "Logics/DatebaseVO/VO/BloodRows.h"
#include "Logics/DatebaseVO/VO/JorvaneRows.h"
#include "Logics/DatebaseVO/VO/PetRows.h"
#include "Logics/DatebaseVO/VO/PracticeRows.h"
#include "Logics/DatebaseVO/VO/StarRows.h"

#include "Game.h"

#include <cmath>

namespace {
using GrowthRowsTest = Game;

TEST_F(GrowthRowsTest, ABeastHasFortyLevels) {
    TBB_AttriBute beast;
    // Fractions are cut towards zero, so 12.7 gives 12 and -3.5 gives -3. LvArr counts from 0:
    // entry 39 is level 40. Text that is no list must not make Derive throw.
    beast.LvArr[0] = u"[12.7,-3.5,5]"_s;
    beast.LvArr[1] = u"no list"_s;
    beast.LvArr[39] = u"[40]"_s;
    beast.Derive();
    EXPECT_EQ(beast.Lv1AddValues, QList<qint32>({12, -3, 5}));
    EXPECT_EQ(beast.Lv20AddValues, QList<qint32>());
    EXPECT_EQ(beast.Lv40AddValues, QList<qint32>({40}));
    EXPECT_EQ(beast.ValueByName(u"Lv40").ToText(), u"[40]");
    EXPECT_EQ(TBB_Train::RowOf(3, 2), 10032u);
}

TEST_F(GrowthRowsTest, TheBonusOfAPetSoulHasAKindAndAValue) {
    // The two keys are read differently: "5" in quotes is accepted as a value but gives 0 as a
    // type. The value is unsigned, so -1 wraps to 4294967295.
    const struct {
        QString Cell;
        quint32 Type, Value;
    } cases[] = {
        {uR"({"addType":16,"addValue":"5"})"_s, 16, 5},
        {uR"({"addType":"5","addValue":-1})"_s, 0, 4294967295},
        {u"{}"_s, 0, 0},
    };
    for (const auto& [cell, type, value] : cases) {
        TPetMonsterExp step;
        step.AddValue = cell;
        step.Derive();
        EXPECT_EQ(step.AddType, type);
        EXPECT_EQ(step.AddValues, value);
    }
    EXPECT_THROW(TPetMonsterExp().Derive(), Failure);
}

TEST_F(GrowthRowsTest, AStarGivesItsBonuses) {
    TStarPoint star;
    // A type of 2.5 is cut to 2 and a value may be quoted. A missing target becomes 0, but a
    // missing value becomes NaN, which equals nothing and so needs isnan.
    star.AddType = uR"({"add":[{"type":2.5,"target":1,"value":"0.05"},{"type":101}]})"_s;
    star.Derive();
    ASSERT_EQ(star.StarPointAddType.size(), 2);
    EXPECT_EQ(star.StarPointAddType[0].Type, 2u);
    EXPECT_EQ(star.StarPointAddType[0].Value, 0.05);
    EXPECT_EQ(star.StarPointAddType[1].Target, 0u);
    EXPECT_TRUE(std::isnan(star.StarPointAddType[1].Value));
    star.AddType = u"[]"_s;
    EXPECT_THROW(star.Derive(), Failure);
}

TEST_F(GrowthRowsTest, ABloodItemMayGiveNothing) {
    for (const auto& [cell, count] : {std::pair(u"0"_s, 0), {u"[]"_s, 0}, {u"{}"_s, 0}, {u"[[16,1],[17,2]]"_s, 2}}) {
        TFollowBloodBound item;
        item.AddAttr = cell;
        item.Derive();
        EXPECT_EQ(item.AddAttrArr.size(), count) << cell.toStdString();
    }
}

TEST_F(GrowthRowsTest, AnElementActsOnAttributes) {
    TWuxingConfig element;
    // The second pair lacks its value: the entry is kept, with NaN in place of the number.
    element.Xiangke = u"[[16,120],[17]]"_s;
    element.Derive();
    ASSERT_EQ(element.XiangkeArr.size(), 2);
    EXPECT_EQ(element.XiangkeArr[0].Name(), u"Ataque Físico");
    EXPECT_EQ(element.XiangkeArr[0].Value, 120);
    EXPECT_EQ(element.XiangkeArr[1].Category, 17u);
    EXPECT_TRUE(std::isnan(element.XiangkeArr[1].Value));
}

TEST_F(GrowthRowsTest, AGateGivesTheTalentOfAProfession) {
    TJorvane_Mission gate;
    // Profession 2 is listed twice and the first entry wins, 8 and not 9. An unlisted profession
    // gives -1.
    gate.HeroTalent = u"[[1,7],[2,8],[2,9]]"_s;
    gate.Derive();
    EXPECT_EQ(gate.MainHeroTalent(2), 8);
    EXPECT_EQ(gate.MainHeroTalent(3), -1);
}
} // namespace
