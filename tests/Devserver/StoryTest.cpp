#include "devserver/Story.h"

#include "Platform/Session.h"
#include "devserver/Forge.h"
#include "devserver/Player.h"
#include "devserver/TableCells.h"
#include "devserver/Trials.h"
#include "devserver/game/GameAnswers.h"

#include <gmock/gmock.h>

namespace {
quint32 Number(const QHash<QString, QString>& row, const QString& column) { return row[column].toUInt(); }

// The groups of enemies of a stage, one after the other.
QList<quint32> ArmiesOf(quint32 stage) {
    QList<quint32> armies;
    const auto add = [&](const QString& cell) {
        for (const Value& army : EntriesOf(cell, u"army")) armies += army.ToUInt();
    };
    const auto camp = TableCells(u"Single"_s).value(stage);
    if (camp.isEmpty()) add(TableCells(u"BlockPoint"_s)[stage][u"Army"_s]);
    else
        for (quint32 layer = Number(camp, u"StartId"_s); layer <= Number(camp, u"EndId"_s); ++layer)
            add(TableCells(u"SinglePointPath"_s)[layer][u"Army"_s]);
    return armies;
}
quint32 LevelOf(quint32 stage) {
    const auto camp = TableCells(u"Single"_s).value(stage);
    return Number(camp.isEmpty() ? TableCells(u"BlockPoint"_s)[stage] : camp, u"Level"_s);
}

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
    quint32 Fights() const {
        return Stage ? Times * quint32(ArmiesOf(Stage).size()) * ExperienceOfFight(LevelOf(Stage)) : 0;
    }
};

// Whoever does what he is asked to do has the level of the next quest, and about half of it by fighting.
TEST(StoryTest, EachQuestLeadsToTheLevelOfTheNext) {
    double fought = 0, given = 0, foughtSince = 0, givenSince = 0;
    const auto& rows = TableRows(u"Task"_s);
    for (const auto& row : rows) {
        const TQuestOf quest(row);
        if (!quest.Main) continue;
        const quint32 needed = quest.Level == 1 ? 0 : Number(TableCells(u"HeroExp"_s)[quest.Level - 1], u"AllExp"_s);
        EXPECT_GE(fought + given, needed) << qPrintable(row[u"Name"_s]);
        for (const auto& other : rows) {
            const TQuestOf more(other);
            const bool follows = !more.Main && more.Before == Number(row, u"Id"_s) && more.Level < quest.Level + 5;
            if (other != row && !follows) continue;
            fought += more.Fights();
            given += more.Experience;
            if (quest.Level < 10) continue;
            foughtSince += more.Fights();
            givenSince += more.Experience;
        }
    }
    EXPECT_GT(foughtSince, 0.4 * (foughtSince + givenSince));
    EXPECT_LT(foughtSince, 0.7 * (foughtSince + givenSince));
}

// The button of a place doesn't come before its first fight.
TEST(StoryTest, WhatOpensCanBePlayed) {
    constexpr quint32 BUTTON_Tower = 60130031, BUTTON_Purgatory = 60130038;
    EXPECT_GE(Config(BUTTON_Tower)[3].ToUInt(), Number(TableCells(u"EnchantBattle"_s)[1], u"Level"_s));
    EXPECT_GE(Config(BUTTON_Purgatory)[3].ToUInt(), Number(TableCells(u"BloodSoul_battle"_s)[1], u"NeedLevel"_s));
}

double PowerOf(quint32 stage) { // that it asks for
    const auto camp = TableCells(u"Single"_s).value(stage);
    return camp.isEmpty() ? UsualPower(LevelOf(stage)) : Number(camp, u"RecommendForce"_s);
}

quint32 StarFor(quint32 souls) { // the last one that they pay for
    QList<quint32> stars = TableCells(u"StarPoint"_s).keys();
    std::ranges::sort(stars);
    quint32 last = 0;
    for (const quint32 star : stars) {
        const quint32 price = Number(TableCells(u"StarPoint"_s)[star], u"NeedFetch"_s);
        if (price > souls) break;
        souls -= price;
        last = star;
    }
    return last;
}

void Wear(THeroRecordPacket& hero, quint32 piece, quint32 forged) {
    TWornPacket worn;
    worn.Piece.IDTemplate = piece;
    worn.Piece.UpgradingBasisProperty = Number(RowWith(u"BuildValue"_s, {{u"BuildLevel"_s, forged},
                                                                         {u"Quality"_s, QualityOf(worn.Piece)},
                                                                         {u"EquipType"_s, KindOf(worn.Piece)}}),
                                               u"Value"_s);
    hero.Worn += worn;
}

// Whoever uses what the quests bring can win, whatever he has learned. Whoever goes alone and with nothing wins the
// first five fights, and is beaten by each chief after them.
TEST(StoryTest, GrowthDecidesTheFights) {
    const Session session;
    GameAnswers features;
    features.AddFeatures();
    quint32 souls = 0;
    for (const auto& row : TableRows(u"Task"_s)) {
        const TQuestOf quest(row);
        if (!quest.Main) continue;
        const QList<quint32> armies = quest.Stage ? ArmiesOf(quest.Stage) : QList<quint32>();
        for (const quint32 look : {11100001, 11100002, 11100003}) {
            Player player(u"ana"_s), careless(u"eva"_s);
            player.Beginner = careless.Beginner = true;
            careless.Join(look, quest.Level, 1);
            player.Join(look, quest.Level, 1);
            if (quest.Level >= 8) player.Join(12100001, quest.Level - 2, 2);
            if (quest.Level >= 20) player.Join(12100002, quest.Level - 4, 6);
            for (THeroRecordPacket& hero : player.Heros) {
                const bool himself = &hero == &player.Heros[0];
                const quint32 first = himself && quest.Level >= 13 ? 14200011 : 14200001;
                for (quint32 kind = 0; kind < 5 && quest.Level >= 8; ++kind)
                    Wear(hero, first + kind, std::min(quest.Level / 2, 10u));
                if (himself && quest.Level >= 4) Wear(hero, 14200101, 0);
            }
            player.Character.StarMapIndex = StarFor(souls);
            player.WorkOut();
            for (qsizetype i = 0; i < armies.size(); ++i) {
                constexpr int TRIES = 40;
                const bool chief = i + 1 == armies.size();
                const TTeam army = ArmyOfStage(armies[i], LevelOf(quest.Stage), PowerOf(quest.Stage), chief);
                int won = 0, carelessly = 0;
                for (quint32 seed = 1; seed <= TRIES; ++seed) {
                    won += BattleWon(*FightBattle(TeamOf(player), army, 7919 * seed));
                    carelessly += BattleWon(*FightBattle(TeamOf(careless), army, 7919 * seed));
                }
                const std::string where = u"%1 %2 %3"_s.arg(row[u"Name"_s]).arg(look).arg(i).toStdString();
                EXPECT_GE(won, TRIES / 3) << where;
                if (quest.Level < 8) {
                    EXPECT_EQ(carelessly, TRIES) << where;
                } else if (chief) {
                    EXPECT_LT(carelessly, TRIES / 3) << where;
                }
            }
        }
        for (const TRewardPacket& reward : RewardsOf(row[u"Rewards"_s])) souls += reward.Type == 6 ? reward.Count : 0;
    }
}
} // namespace
