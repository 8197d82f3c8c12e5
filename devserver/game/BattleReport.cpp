/*
 * Builds the teams that fight, has the battle fought, and sends its report and result. Teams come
 * from a player's placed heroes, from the enemy tables, or from a made-up player whose name
 * decides his heroes. Fight and FightForLater turn the player into a team, draw a random seed, and
 * pass the report to SendBattle; only Fight also credits the rewards.
 */
#include "devserver/game/BattleReport.h"

#include "Logics/Streamization/Battle/TUnstreamizerBattleRepot.h"
#include "Platform/Random.h"
#include "Resources/Constants/CONST_NETWORK.h"
#include "devserver/Elements.h"
#include "devserver/Emblems.h"
#include "devserver/MasterJade.h"
#include "devserver/Pets.h"
#include "devserver/TableCells.h"
#include "devserver/Talents.h"
#include "devserver/Trials.h"

using namespace CONST_COMMON;

namespace {
constexpr quint32 LEVEL_Elements = 20;
const TTeam Heroes{{{11100002, 1, 13100004, 13100104, 2600, 420, 0, 54, 12, u"Kaito"_s, 10},
                    {11100003, 2, 13100001, 13100101, 1900, 480, 0, 62, 12, u"Ren"_s, 9},
                    {11100001, 6, 13100003, 13100103, 1600, 360, 0, 56, 12, u"Mestre Oda"_s, 12}},
                   18100001,
                   1,
                   3,
                   300,
                   18000002,
                   1};
// The values follow the order of TFighter's fields. The first bandit's last one is his anger: with
// 100 he can use his skill in his first action.
const TTeam Bandits{{{12101006, 1, 13100003, 13100105, 1500, 260, 0, 51, 12, u"Faroleiro"_s, 0, 5, 10, 10, 100},
                     {12101002, 3, 13100001, 13100101, 1300, 280, 0, 53, 12, u"Bandido com Arco"_s, 13},
                     {12101003, 6, 13100004, 13100104, 3200, 390, 0, 55, 12, u"Chefe dos Bandidos"_s, 11}},
                    18100002,
                    2,
                    3,
                    200,
                    18000002,
                    41};

// What a plain skill becomes when it awakens.
qint32 SkillInUse(const THeroPacket& hero) {
    // Only these three have an awakened form; any other mounted skill stays as it is, even for an
    // awakened hero.
    constexpr std::pair<quint32, qint32> awakened[]{{13100101, 13100201}, {13100103, 13100203}, {13100104, 13100204}};
    for (const auto& [plain, better] : awakened)
        if (hero.AwakeSkil && hero.SkillMounted == plain) return better;
    return qint32(hero.SkillMounted);
}
} // namespace

// Turns the heroes with a position into fighters. The first hero is the player himself: he bears
// the nickname and alone gets the jade's resistance.
TTeam TeamOf(Player& player) {
    TTeam team;
    for (const THeroRecordPacket& hero : player.Heros) {
        if (hero.Hero.FightPosition <= 0) continue;
        const auto row = TableCells(u"BaseHero"_s)[hero.Hero.Identifier];
        const auto& values = hero.Attributes.Values;
        TFighter fighter{qint32(hero.Hero.Identifier), hero.Hero.FightPosition, row[u"NormalAttack"_s].toInt(),
                         SkillInUse(hero.Hero), values[BASEATTRIBUTEINDEX_Health]};
        // The better of the two attacks counts, raised by the Hurt percentage: attacks of 800 and
        // 1000 with 20 percent give 1200.
        fighter.Power = std::max(values[BASEATTRIBUTEINDEX_PhysicalAttack], values[BASEATTRIBUTEINDEX_MagicAttack]) *
                        (1 + values[BASEATTRIBUTEINDEX_Hurt] / 100);
        fighter.Defence = (values[BASEATTRIBUTEINDEX_PhysicalDefends] + values[BASEATTRIBUTEINDEX_MagicDefends]) / 2;
        fighter.Speed = values[BASEATTRIBUTEINDEX_Speed];
        fighter.Level = qint32(hero.Hero.Level);
        fighter.Name = &hero == &player.Heros[0] ? player.Character.NickName : row[u"Name"_s];
        const quint32 talent = TalentInUse(player, hero);
        // The table's talent stands in when the hero has none in use.
        fighter.Talent = talent ? qint32(talent) : row[u"Talent"_s].toInt();
        // Only what goes beyond the hero's own rate in the table counts: a hit value of 103 with a
        // HitRate of 0.95 gives an aim of 8.
        fighter.Aim = values[BASEATTRIBUTEINDEX_Hit] - 100 * row[u"HitRate"_s].toDouble();
        fighter.Guard = values[BASEATTRIBUTEINDEX_AvoidInjury];
        if (&hero == &player.Heros[0]) fighter.Resists = JadeResistance(player);
        fighter.Dodge = values[BASEATTRIBUTEINDEX_Dodge];
        fighter.Crit = values[BASEATTRIBUTEINDEX_Crit];
        fighter.Block = values[BASEATTRIBUTEINDEX_GridFile];
        fighter.Anger = qint32(values[BASEATTRIBUTEINDEX_BeginAnger]);
        fighter.Elements = TElements::Of(player).Levels(hero.Hero.OrigionId);
        team.Fighters += fighter;
    }
    const TEmblems& emblems = TEmblems::Of(player);
    team.Emblem = emblems.Emblem;
    team.Ring = emblems.Ring;
    team.User = UInt64(player.Character.Identifier0, player.Character.Identifier1).ToString();
    // A resting pet leaves Mount and MountPower at 0, so it neither shows nor strikes.
    if (player.Pet.Rests) return team;
    team.Mount = qint32(player.Pet.ModelID);
    team.MountPower = PetPower(player);
    team.Pet = PetRow(player);
    team.Formation = SoulFormationInUse(player);
    return team;
}

// Power and defence are worked out from the level, not read from the table. Level 10 and quality 5
// at strength 1 give (60 + 160) * 1.5 = 330 power and 30 defence. Strength scales health, power
// and defence, but not speed.
TFighter EnemyOf(quint32 enemy, qint32 place, double strength) {
    const auto row = TableCells(u"Enemy"_s)[enemy];
    TFighter fighter{qint32(enemy), place, row[u"Normal"_s].toInt(), row[u"Skill"_s].toInt(),
                     std::round(row[u"Hp"_s].toDouble() * strength)};
    fighter.Level = row[u"Level"_s].toInt();
    fighter.Power = (60 + 16 * fighter.Level) * (1 + row[u"Quality"_s].toInt() / 10.0) * strength;
    fighter.Defence = 3 * fighter.Level * strength;
    fighter.Speed = row[u"Speed"_s].toDouble();
    fighter.Name = row[u"Name"_s];
    fighter.Talent = row[u"TalentId"_s].toInt();
    fighter.Anger = row[u"Anger"_s].toInt();
    return fighter;
}

TTeam ArmyOf(quint32 army, double strength) {
    TTeam team;
    const auto row = TableCells(u"EnemyArmy"_s)[army];
    // Each column holds a JSON object with a list under its own key. Its entries take consecutive
    // places from the row's first, so the third in the middle stands at 8. More than five would
    // run into the next row, hence the limit.
    for (const auto& [column, key, first] :
         {std::tuple(u"Front"_s, u"front", 1), {u"Middle"_s, u"middle", 6}, {u"Back"_s, u"back", 11}}) {
        const Value enemies = Value::FromJsonOrNone(row[column])[key];
        for (int i = 0; i < 5 && i < enemies.Count(); ++i)
            team.Fighters += EnemyOf(enemies[i].ToUInt(), first + i, strength);
    }
    return team;
}

// The same name gives the same look, one of the six ids from 11100001 to 11100006.
quint32 LookOf(const QString& name) { return quint32(11100001 + qHash(name) % 6); }

Player Stranger(const QString& name, quint32 level, quint32 look) {
    Player stranger(name);
    stranger.Character.NickName = name;
    // Two more are with him, not the same with everybody.
    constexpr quint32 companions[]{12100001, 12100002, 11100102, 11100101};
    // The second is 1 to 3 steps after the first, taken round the four, so it can't be the same
    // companion. With first at 3 and a step of 1, second is 4 and wraps to 0.
    const size_t first = qHash(name) / 6 % 4, second = first + 1 + qHash(name) / 24 % 3;
    for (const auto& [hero, place] :
         {std::pair(look ? look : LookOf(name), 1), {companions[first], 2}, {companions[second % 4], 6}})
        stranger.Join(hero, level, place);
    return stranger;
}

TTeam RivalOf(const QString& name, quint32 level, quint32 look) {
    Player rival = Stranger(name, level, look);
    TTeam team = TeamOf(rival);
    for (TFighter& fighter : team.Fighters) // from a level on they have one each
        if (level >= LEVEL_Elements) {
            // The list starts with a zero for each element; the two names together choose the one
            // that gets level 1.
            fighter.Elements = QList<quint32>(TWuXingHero::ELEMENTS);
            fighter.Elements[qsizetype(qHash(name + fighter.Name) % TWuXingHero::ELEMENTS)] = 1;
        }
    return team;
}

// The army lends its ids, places, names, attacks and skills, while health, speed, talents and the
// rest come from a rival named after its first enemy. WithPower then brings the whole team to the
// wanted power.
TTeam TeamOfChief(quint32 army, quint32 level) {
    constexpr double part = 0.93; // of the usual power, as a chief of the story has
    const TTeam shown = ArmyOf(army);
    TTeam team = RivalOf(shown.Fighters.value(0).Name, level);
    for (qsizetype i = 0; i < std::min(team.Fighters.size(), shown.Fighters.size()); ++i) {
        TFighter& fighter = team.Fighters[i];
        const TFighter& one = shown.Fighters[i];
        fighter.RoleId = one.RoleId;
        fighter.Pos = one.Pos;
        fighter.Name = one.Name;
        fighter.Attack = one.Attack;
        fighter.Skill = one.Skill;
    }
    return WithPower(std::move(team), part * UsualPower(level));
}

TInspectedAttributesPacket AgainstPlayers(const THeroRecordPacket& hero) {
    const auto& values = hero.Attributes.Values;
    // The range ends before the Hurt value, so that one and those after it are left out.
    return {hero.Hero.Identifier, {values.begin(), values.begin() + CONST_COMMON::BASEATTRIBUTEINDEX_Hurt}};
}

// The outcome is returned whether or not the player is connected; without a connection nothing is
// sent. The rewards are only shown here, so the caller has to credit them after a victory.
bool FightForLater(Player& player, const TTeam& enemies, const QList<TRewardPacket>& rewards) {
    const auto report = FightBattle(TeamOf(player), enemies, Random::Source().generate());
    if (player.Connection) SendBattle(*player.Connection, *report, rewards);
    return BattleWon(*report);
}

bool Fight(Player& player, const TTeam& enemies, const QList<TRewardPacket>& rewards) {
    const bool won = FightForLater(player, enemies, rewards);
    // Credited only after the battle has been sent.
    if (won) player.Reward(rewards);
    return won;
}

Ref<TBattleInfo> FightBattle(quint32 seed) { return FightBattle(Heroes, Bandits, seed); }

QByteArray BattleReport(const TBattleInfo& report) {
    ByteBuffer bytes;
    StreamizeBattleRepot(bytes, report);
    return bytes.Bytes();
}

// The report goes out before the result. A lost battle sends an empty reward list, whatever the
// caller passed.
void SendBattle(GamePlayer& player, const TBattleInfo& report, const QList<TRewardPacket>& rewards) {
    const bool won = BattleWon(report);
    player.Send(CONST_NETWORK::PACKETID_SC_Battle_StartReportDataReq, TBattleReportPacket{BattleReport(report)});
    player.Send(CONST_NETWORK::PACKETID_SC_SingleBattleResult,
                TBattleResultPacket{0, qint8(won), won ? rewards : QList<TRewardPacket>()});
}
