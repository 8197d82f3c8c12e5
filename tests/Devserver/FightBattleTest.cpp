/*
 * Fights simulated battles and checks the reports that come out of them. A follower replays a
 * report action by action, keeping the health of the places on both sides and tallying what
 * happened, so a test can compare the declared winner with who still stands. Some tests add these
 * tallies up over many battles or compare them between set-ups, others read single entries of the
 * report or only its winner. The fighters come from the game's tables, from players or from values
 * written out in the test.
 */
#include "Resources/Constants/CONST_BATTLE.h"
#include "devserver/TableCells.h"
#include "devserver/Trials.h"
#include "devserver/game/BattleReport.h"

#include <gmock/gmock.h>

using namespace CONST_BATTLE;

namespace {
constexpr qint32 FRAMES_Most = 100; // else it is an enemy

// Follows a report as the client does, and finds what doesn't fit.
struct TFollower {
    // The starting health of both sides has to be known before the first action is followed, since
    // ordinary hits tell only what is lost.
    explicit TFollower(const TBattleInfo& report) {
        for (const TGroupRoleInfo* side : {&report.PlayerInfo_1, &report.PlayerInfo_2})
            for (const auto& role : side->RoleBattleInfos) Health[{side->Camp, role->Pos}] = role->CurHealth();
        for (const TTurnInfo& turn : report.TurnInfos)
            for (const TActiveInfo& active : turn.ActiveInfos) Follow(active);
        // No further action comes to raise those whom the last one revived, so without this call
        // Stands would count them as fallen.
        Rise();
    }
    void Rise() { // after all that followed from the action
        for (const auto& [who, health] : std::exchange(Rising, {}).asKeyValueRange()) Health[who] = health;
    }
    // Losses count at once, but a revival waits in Rising until the next action that isn't a
    // consequence. With 300 health, a loss of 350 leaves -50; a revival with CurHp 120 then sets
    // 120, not 70, once the chain is over.
    void Follow(const TActiveInfo& active) {
        Kinds[active.ActiveType] += 1;
        Mounts += active.ActivePos == 100;
        // This relies on the order of the constants: what lies between Active_Block and
        // Active_DiedSkill counts as a consequence of the action before, and may come from someone
        // who has just fallen.
        const bool follows = active.ActiveType >= Active_Block && active.ActiveType <= Active_DiedSkill;
        if (!follows) Rise();
        // Place 100 is let through whatever its health. Elsewhere operator[] adds an unknown place
        // with 0, so an actor that neither side listed fails here too.
        EXPECT_TRUE(follows || active.ActivePos == 100 || (Health[{active.ActiveCamp, active.ActivePos}] > 0));
        for (const auto& target : active.TargetInfos) {
            const std::pair who(target->TargetCamp, target->TargetPos);
            Commands[target->CMD] += 1;
            if (target->CMD == TTargetInfo::CMD_RELIVE) Rising[who] = target->ResultInfo.CurHp;
            else Health[who] -= target->ResultInfo.HurtHp;
            Confused += bool(target->TargetStatus & ActiveType_Confusion);
        }
    }
    bool Stands(qint32 camp) const {
        // The fallen stay in the map with zero or less, so the value decides, not the presence of
        // a key.
        return std::ranges::any_of(Health.asKeyValueRange(),
                                   [&](const auto& one) { return one.first.first == camp && one.second > 0; });
    }
    QMap<std::pair<qint32, qint32>, double> Health, Rising; // by camp and place
    QHash<qint32, int> Kinds, Commands;
    int Mounts = 0, Confused = 0;
};

TEST(FightBattleTest, TellsWhatHappenedAndWhoWon) {
    QHash<qint32, int> kinds, commands;
    int mounts = 0, confused = 0;
    // A single battle needn't show each kind of action, so the counts of 200 seeds are added up
    // first, while the winner is checked seed by seed.
    for (quint32 seed = 1; seed <= 200; ++seed) {
        const auto report = FightBattle(seed);
        const TFollower follower(*report);
        EXPECT_EQ(BattleWon(*report), !follower.Stands(1)) << seed;
        for (const auto& [kind, count] : follower.Kinds.asKeyValueRange()) kinds[kind] += count;
        for (const auto& [command, count] : follower.Commands.asKeyValueRange()) commands[command] += count;
        mounts += follower.Mounts;
        confused += follower.Confused;
    }
    for (const qint32 kind : {Active_NormalAttack, Active_SkillAttack, Active_Block, Active_PassiveSkill,
                              Active_DiedSkill, Active_SoulFormationAttck})
        EXPECT_GT(kinds[kind], 0) << kind;
    using T = TTargetInfo;
    for (const qint32 command : {T::CMD_ATTACK, T::CMD_HURTBUFF, T::CMD_CONTROLBUFF, T::CMD_RELIVE})
        EXPECT_GT(commands[command], 0) << command;
    EXPECT_GT(mounts, 0);
    EXPECT_GT(confused, 0);
}

TEST(FightBattleTest, TheStrongerTeamWins) {
    Player strong(u"strong"_s), weak(u"weak"_s);
    strong.Join(11100002, 20, 1);
    weak.Join(11100002, 1, 1);
    const TTeam army = ArmyOf(13200002);
    // The next check reads the third fighter, so the test can't go on with fewer.
    ASSERT_EQ(army.Fighters.size(), 3);
    EXPECT_EQ(army.Fighters[2].Pos, 11); // behind
    EXPECT_TRUE(BattleWon(*FightBattle(TeamOf(strong), army)));
    EXPECT_FALSE(BattleWon(*FightBattle(TeamOf(weak), ArmyOf(13200003))));
    EXPECT_TRUE(BattleWon(*FightBattle(TeamOf(strong), TeamOf(weak))));
}

// The windows name and show who leads the army. Where the stages don't tell it, it has their number behind this one.
TEST(FightBattleTest, OneFightsWhomOneChose) {
    for (const auto& [table, armies] : {std::pair(u"SpiritStage"_s, 0u),
                                        {u"DungeonsBattle"_s, 0},
                                        {u"BloodSoul_battle"_s, 0},
                                        {u"TabooBattle"_s, 0},
                                        {u"Rebirth_battle"_s, 13210000},
                                        {u"Newornament_battle"_s, 13220000},
                                        {u"EpicEquip_battle"_s, 13230000},
                                        {u"WingBattleConfig"_s, 13700000}})
        for (const TCells& stage : TableRows(table)) {
            // With the base 13210000, a stage with Id 5 meets army 13210005. A base of 0 means
            // that the row names its army itself.
            const quint32 army = armies ? armies + stage[u"Id"_s].toUInt() : stage[u"Armyid"_s].toUInt();
            const qint32 leader = TableCells(u"EnemyArmy"_s)[army][u"IsLeader"_s].toInt();
            const TTeam team = ArmyOf(army);
            const auto boss = std::ranges::find(team.Fighters, leader, &TFighter::RoleId);
            // Stops before boss is dereferenced when the army lacks its leader.
            ASSERT_NE(boss, team.Fighters.end()) << table.toStdString() << ' ' << army;
            EXPECT_EQ(boss->Name, stage[u"BossName"_s]);
            const qint32 shown = stage[u"Image"_s].toInt();
            EXPECT_TRUE(shown == leader || shown <= FRAMES_Most) << shown;
        }
}

TEST(FightBattleTest, AnArmysLevelIsTheOneThatItsPowerIsUsualAt) {
    for (const quint32 level : {1, 60, 120})
        EXPECT_EQ(ArmyOfPower(13200001, UsualPower(level)).Fighters.value(0).Level, level);
}

TEST(FightBattleTest, AnElementIsStrongerAgainstTheOneThatItBeats) {
    // Both sides get the same hero, and the own one is made faster because the very first action
    // is taken to be his. The indices are unchecked, so that action must have a target.
    const auto firstBlow = [](const QList<quint32>& own, const QList<quint32>& theirs) {
        const TFighter hero{11100002, 1, 13100004, 0, 9000, 500, 0, 60, 12, u"Kaito"_s};
        TTeam team{{hero}}, enemies{{hero}};
        team.Fighters[0].Speed = 90;
        team.Fighters[0].Elements = own;
        enemies.Fighters[0].Elements = theirs;
        return FightBattle(team, enemies, 2)->TurnInfos[0].ActiveInfos[0].TargetInfos[0]->ResultInfo.HurtHp;
    };
    const QList<quint32> metal{3, 0, 0, 0, 0}, wood{0, 3, 0, 0, 0};
    const double plain = firstBlow(metal, metal);
    // With a plain blow of 0 the comparison below could not show a weaker one.
    ASSERT_GT(plain, 0);
    EXPECT_GT(firstBlow(metal, wood), plain);
    EXPECT_LT(firstBlow(wood, metal), plain);
}

TEST(FightBattleTest, WhoResistsIsNotDazed) {
    constexpr qint32 DAZES = 13100104;
    const auto dazed = [](double resists) {
        // The enemies are a copy that loses its skill, so that the dazing skill is the team's
        // alone.
        TTeam team{{{11100002, 1, 13100004, DAZES, 90'000, 10, 0, 60, 12, u"Kaito"_s}}}, enemies = team;
        enemies.Fighters[0].Resists = resists;
        enemies.Fighters[0].Skill = 0;
        return TFollower(*FightBattle(team, enemies)).Commands[TTargetInfo::CMD_CONTROLBUFF];
    };
    EXPECT_GT(dazed(0), 0);
    EXPECT_LT(dazed(50), dazed(0));
    EXPECT_EQ(dazed(100), 0);
}

TEST(FightBattleTest, APetUsesTheSkillThatItsFormationNames) {
    TTeam team{{{11100002, 1, 13100004, 0, 90'000, 10, 0, 60, 12, u"Kaito"_s}}}, enemies = team;
    enemies.Fighters += team.Fighters;
    // The appended copy came with the place of the first enemy, so it is moved to one of its own.
    enemies.Fighters[1].Pos = 6;
    // Set after enemies was copied, so the mount belongs to the team alone.
    team.Mount = 18100001;
    team.MountPower = 500;
    for (const TCells& formation : TableRows(u"SoulArray"_s)) {
        team.Formation = formation[u"Id"_s].toUInt();
        int plain = 0, skilled = 0;
        const auto report = FightBattle(team, enemies);
        for (const TTurnInfo& turn : report->TurnInfos)
            for (const TActiveInfo& active : turn.ActiveInfos) {
                if (active.ActivePos != 100) continue;
                (active.ActiveType == Active_SoulFormationAttck ? skilled : plain) += 1;
                if (active.ActiveType != Active_SoulFormationAttck) continue;
                const quint32 skill = quint32(active.SkillEffectId);
                EXPECT_EQ(TableCells(u"SkillConfig"_s)[skill][u"Name"_s], formation[u"skillName"_s]);
                for (const QString& look : {u"attackEffect"_s, u"attackEffect1"_s}) // by who leads
                    EXPECT_TRUE(EntriesOf(formation[look]).value(0).Has(QString::number(skill)));
            }
        EXPECT_GT(skilled, 0);
        // Of six actions by the pet, three or fewer may use the formation's skill.
        EXPECT_GE(plain, skilled);
    }
}
} // namespace
