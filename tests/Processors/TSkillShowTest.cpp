/*
 * Builds a short report for one fighter, hero or enemy, which performs its attack and then its
 * skill. Both kinds of row go through the same checks.
 */
#include "Processors/Game/Battle/TSkillShow.h"

#include "Logics/DatebaseVO/VO/EnemyRows.h"
#include "Logics/DatebaseVO/VO/HeroRows.h"
#include "tests/Game.h"
#include "tests/Rows.h"

class TSkillShowTest : public Game {};

TEST_F(TSkillShowTest, AFighterShowsItsAttackAndItsSkill) {
    // The attack is 20, the key written first, and neither the smallest nor the largest.
    AddRow<TBaseHero>(12101000, R"({"AttackEffect":"{\"20\":{},\"10\":{},\"30\":{}}","IsReversion":1})");
    AddRow<TEnemy>(12101001, R"({"Effects":"{\"40\":{}}"})");
    TSkillShow show;
    // No row has the identifier 5, so there is no report.
    EXPECT_FALSE(show.MakeReport(5));
    for (const auto& [role, attack, skill, self] : {std::tuple(12101000, 20, 10, -100), {12101001, 40, 10, 0}}) {
        const auto report = show.MakeReport(quint32(role));
        ASSERT_TRUE(report);
        EXPECT_EQ(report->GetRole1SkillById(role), skill);
        const auto& actions = report->TurnInfos[0].ActiveInfos;
        ASSERT_EQ(actions.size(), 2);
        EXPECT_EQ(actions[0].SkillEffectId, attack);
        EXPECT_EQ(actions[1].SkillEffectId, skill);
        // The second target takes -100 with IsReversion set, and 0 for the enemy, whose row lacks
        // it.
        EXPECT_EQ(actions[0].TargetInfos[1]->ResultInfo.HurtHp, self);
        EXPECT_EQ(actions[1].TargetInfos.size(), 1);
    }
}
