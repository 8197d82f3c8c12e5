/*
 * Fills config rows by hand and checks what they work out from their text cells. Skill and effect
 * rows need Derive after each change of a cell, whereas a soul formation builds its condition text
 * on request from rows added beforehand.
 */
#include "Logics/DatebaseVO/VO/SkillRows.h"

#include "Game.h"
#include "Logics/DatebaseVO/VO/StarRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Resources/Strings/STRING_SOULFORMATION.h"
#include "Rows.h"

namespace {
using SkillRowsTest = Game;

TEST_F(SkillRowsTest, ASkillKnowsItsCells) {
    TSkillConfig skill;
    skill.Screening = u"[2,7,3]"_s;
    skill.DescReincarnation = u"&lt;b&gt;"_s;
    skill.Derive();
    EXPECT_EQ(skill.ScreeningVector, (QList<qint32>{2, 7, 3}));
    EXPECT_EQ(skill.DescReincarnation, u"<b>");
    // An empty Effects cell leaves the object None; once the cell is filled, Derive must run
    // again.
    EXPECT_TRUE(skill.EffectsObject.IsNone());
    skill.Effects = uR"({"effects":[31]})"_s;
    skill.Derive();
    EXPECT_EQ(skill.EffectsObject[u"effects"][0], 31);
}

TEST_F(SkillRowsTest, AnEffectShowsEachFrameForItsTime) {
    TSkillEffectConfig effect;
    effect.Durations = u"[100,50.9,50]"_s;
    effect.Derive();
    // 50.9 is cut to 50, so 100 + 50 + 50 = 200. Frame 1 covers 100 to 149, and 999 is returned
    // from 200 on.
    EXPECT_EQ(effect.TotleDuration, 200u);
    const std::pair<quint32, qint32> cases[] = {{0, 0}, {99, 0}, {100, 1}, {149, 1}, {150, 2}, {199, 2}, {200, 999}};
    for (const auto& [time, frame] : cases) EXPECT_EQ(effect.FrameAt(time), frame) << time;
}

TEST_F(SkillRowsTest, ASoulFormationTellsWhatOpensIt) {
    AddRow<TSystemLanguage>(STRING_SOULFORMATION::STRING_0012)->Desc = u"%Lb%RVença %0%L%Xb%R"_s;
    AddRow<TSystemLanguage>(STRING_SOULFORMATION::STRING_0013)->Desc = u"Nível %0 do selo"_s;
    AddRow<TSevenHeroArmy>(7)->Name = u"Rei Cervo"_s;
    // Type 3 looks up the name in row 7, type 4 inserts 30 itself, and type 6 yields no text.
    const std::pair<QString, QString> cases[] = {
        {u"[3,7]"_s, u"<b>Vença Rei Cervo</b>"_s}, {u"[4,30]"_s, u"Nível 30 do selo"_s}, {u"[6]"_s, u""_s}};
    for (const auto& [condition, text] : cases) {
        TSoulArray formation;
        formation.condition = condition;
        EXPECT_EQ(formation.OpenCondition(), text);
    }
}
} // namespace
