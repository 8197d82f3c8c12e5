/*
 * Checks the tables of the story against each other, without playing it. One test adds up the
 * experience that quests and their fights bring and compares it with what the next quest's level
 * needs. The others compare buttons and lessons with the levels at which their places open, and
 * the power named in a stage's text with the power that is computed.
 */
#include "devserver/Story.h"

#include "Stages.h"
#include "devserver/Player.h"
#include "devserver/Tower.h"
#include "devserver/Trials.h"

#include <gmock/gmock.h>

#include <numeric>

namespace {
// A quest's row turned into numbers. A missing goal leaves Stage and Times at 0, and of the
// rewards only those of type 2 are added up as experience.
struct TQuestOf {
    quint32 Level, Before, Stage, Times, Experience;
    bool Main;
    explicit TQuestOf(const QHash<QString, QString>& row)
        : Level(Number(row, u"Accept"_s)), Before(Number(row, u"PreTaskId"_s)), Main(row[u"Type"_s] == u"1") {
        const Value goal = EntriesOf(row[u"Complete"_s], u"task").value(0);
        Stage = goal[u"campId"].ToUInt();
        Times = goal[u"value"].ToUInt();
        Experience = 0;
        for (const TRewardPacket& reward : RewardsOf(row[u"Rewards"_s]))
            if (reward.Type == 2) Experience += reward.Count;
    }
    // Experience from all the fights of a quest: a stage with layers of 3 and 2 groups, asked for
    // twice, makes ten fights at the stage's level.
    quint32 Fights() const {
        if (!Stage) return 0;
        const auto layers = LayersOf(Stage);
        return Times * quint32(std::accumulate(layers.begin(), layers.end(), 0)) * ExperienceOfFight(LevelOf(Stage));
    }
};

// Whoever does what he is asked to do has the level of the next quest, and about half of it by fighting.
TEST(StoryTest, EachQuestLeadsToTheLevelOfTheNext) {
    double fought = 0, given = 0, foughtSince = 0, givenSince = 0;
    const auto& rows = TableRows(u"Task"_s);
    for (const auto& row : rows) {
        const TQuestOf quest(row);
        if (!quest.Main) continue;
        // Taken before this quest's own share is added, so only what came earlier counts. Level 1
        // needs nothing.
        const quint32 needed = quest.Level == 1 ? 0 : Number(TableCells(u"HeroExp"_s)[quest.Level - 1], u"AllExp"_s);
        EXPECT_GE(fought + given, needed) << qPrintable(row[u"Name"_s]);
        for (const auto& other : rows) {
            const TQuestOf more(other);
            // Side quests count with the main quest they follow, unless they ask for five or more
            // levels above it: at level 10, up to 14.
            const bool follows = !more.Main && more.Before == Number(row, u"Id"_s) && more.Level < quest.Level + 5;
            if (other != row && !follows) continue;
            fought += more.Fights();
            given += more.Experience;
            // The share of fighting is measured from level 10 on; the sums for the level go on
            // from the start.
            if (quest.Level < 10) continue;
            foughtSince += more.Fights();
            givenSince += more.Experience;
        }
    }
    // Of 100 points, more than 40 and fewer than 70 must come from fights.
    EXPECT_GT(foughtSince, 0.4 * (foughtSince + givenSince));
    EXPECT_LT(foughtSince, 0.7 * (foughtSince + givenSince));
}

// The button of a place doesn't come before its first fight.
TEST(StoryTest, WhatOpensCanBePlayed) {
    // A button may come later than the level of the first fight, but not earlier.
    constexpr quint32 BUTTON_Tower = 60130031, BUTTON_Purgatory = 60130038, BUTTON_Undertown = 60130054;
    EXPECT_GE(Config(BUTTON_Tower)[3].ToUInt(), Number(TableCells(u"EnchantBattle"_s)[1], u"Level"_s));
    EXPECT_GE(Config(BUTTON_Purgatory)[3].ToUInt(), Number(TableCells(u"BloodSoul_battle"_s)[1], u"NeedLevel"_s));
    EXPECT_GE(Config(BUTTON_Undertown)[3].ToUInt(), Number(TableCells(u"DungeonsBattle"_s)[1001], u"LevelLimit"_s));
}

// Else the deed counts, and nobody pays for it.
TEST(StoryTest, ALessonBeginsWithTheButtonOfItsPlace) {
    constexpr std::pair<quint32, quint32> lessons[] = {{2, 60130034}, {3, 60130011}, {4, 60130019}, {5, 60130003}};
    for (const auto& [lesson, button] : lessons)
        EXPECT_EQ(Config(button)[3].ToUInt(), Number(TableCells(u"KestorRoadDayTask"_s)[lesson], u"Accept"_s));
}

// Whoever loses there can compare: it is what his enemies go by.
TEST(StoryTest, StagesNameThePowerThatTheyAsk) {
    for (const auto& stage : TableRows(u"BlockPoint"_s)) {
        // The power is cut to a whole number, as the text has to end with exactly these digits.
        const QString power = QString::number(qint64(UsualPower(Number(stage, u"Level"_s))));
        EXPECT_TRUE(stage[u"Desc"_s].endsWith(u"Poder recomendado: "_s + power)) << qPrintable(stage[u"Name"_s]);
    }
    for (const auto& floor : TableRows(u"EnchantBattle"_s)) {
        const QString power = QString::number(PowerAtFloor(floor));
        EXPECT_TRUE(floor[u"Name"_s].endsWith(u"Poder recomendado: "_s + power)) << qPrintable(floor[u"Name"_s]);
    }
}
} // namespace
