#include "Logics/DatebaseVO/VO/SkillRows.h"

#include "Game.h"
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
    EXPECT_TRUE(skill.EffectsObject.IsNone());
    skill.Effects = uR"({"effects":[31]})"_s;
    skill.Derive();
    EXPECT_EQ(skill.EffectsObject[u"effects"][0], 31);
}

TEST_F(SkillRowsTest, AnEffectShowsEachFrameForItsTime) {
    TSkillEffectConfig effect;
    effect.Durations = u"[100,50.9,50]"_s;
    effect.Derive();
    EXPECT_EQ(effect.TotleDuration, 200u);
    const std::pair<quint32, qint32> cases[] = {{0, 0}, {99, 0}, {100, 1}, {149, 1}, {150, 2}, {199, 2}, {200, 999}};
    for (const auto& [time, frame] : cases) EXPECT_EQ(effect.FrameAt(time), frame) << time;
}
} // namespace
