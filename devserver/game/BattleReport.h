#pragma once

#include "Logics/Battle/model/TBattleInfo.h"
#include "Processors/Game/Lobby/Shell/Inspector/InspectorPackets.h"
#include "devserver/Player.h"

// Whoever fights: a hero of a player, or an enemy of the tables.
struct TFighter {
    qint32 RoleId = 0, Pos = 1; // from 1 in front, from 6 in the middle, from 11 behind: five to a row
    qint32 Attack = 0, Skill = 0;
    double Health = 0, Power = 0, Defence = 0, Speed = 0;
    qint32 Level = 1;
    QString Name;
    qint32 Talent = 0;                       // of content/tables/HeroTalent.txt
    double Dodge = 5, Crit = 10, Block = 10; // percent
    qint32 Anger = 0;                        // of 100, at which he uses his skill
    double Wounds = 0;                       // health that he lacks from the start
    QList<quint32> Elements;                 // the levels of those that work
    double Aim = 0, Guard = 0;               // percent: the others dodge less, and hurt him less
    double Resists = 0;                      // percent: of what would daze or confuse him
    void Fields(FieldVisitor& v) {
        v("RoleId", RoleId)("Pos", Pos)("Attack", Attack)("Skill", Skill)("Health", Health)("Power", Power);
        v("Defence", Defence)("Speed", Speed)("Level", Level)("Name", Name)("Talent", Talent)("Dodge", Dodge);
        v("Crit", Crit)("Block", Block)("Anger", Anger)("Elements", Elements)("Aim", Aim)("Guard", Guard);
        v("Resists", Resists);
    }
};
struct TTeam {
    QList<TFighter> Fighters;
    qint32 Mount = 0, Emblem = 0, Ring = 0;
    double MountPower = 0; // 0: it only watches
    quint32 Pet = 0;       // what it has become: a row of content/tables/BasePet.txt
    quint32 Formation = 0; // its own, of content/tables/SoulArray.txt; 0: none
    QString User;          // whose emblem it is
};
TTeam TeamOf(Player& player);                    // the heroes that he has placed, with their own values
TTeam ArmyOf(quint32 army, double strength = 1); // a group of content/tables/EnemyArmy.txt
TFighter EnemyOf(quint32 enemy, qint32 place, double strength = 1);    // one of content/tables/Enemy.txt
quint32 LookOf(const QString& name);                                   // one of the main characters
Player Stranger(const QString& name, quint32 level, quint32 look = 0); // somebody else, with heroes of his own
TTeam RivalOf(const QString& name, quint32 level, quint32 look = 0);   // somebody else's team; 0: any main character
TTeam TeamOfChief(quint32 army, quint32 level);                        // a group as strong as a player of this level

TInspectedAttributesPacket AgainstPlayers(const THeroRecordPacket& hero); // his values in battles between players

// A battle of the player's own team. He sees it, and gets the rewards if he wins.
//
//     const bool won = Fight(player, ArmyOf(13200002), {{.Type = 2, .Count = 120}});
bool Fight(Player& player, const TTeam& enemies, const QList<TRewardPacket>& rewards = {});
bool FightForLater(Player& player, const TTeam& enemies, const QList<TRewardPacket>& rewards); // he only sees them

// The parts of it, for features with a way of their own: the battle is fought out in a simple way and told as a game
// server would tell it. The same seed gives the same battle.
//
//     SendBattle(player, *FightBattle(3), {{.Type = 2, .Count = 120}});
//     player.Send(PACKETID_SC_Friend_Fight, 0); // whereupon the feature shows it
Ref<TBattleInfo> FightBattle(const TTeam& team, const TTeam& enemies, quint32 seed = 1);
Ref<TBattleInfo> FightBattle(quint32 seed = 1); // some heroes against some bandits
bool BattleWon(const TBattleInfo& report);      // by side 1
QByteArray BattleReport(const TBattleInfo& report);
// The report and the result. Whoever has lost gets no reward.
void SendBattle(GamePlayer& player, const TBattleInfo& report, const QList<TRewardPacket>& rewards = {});

// The result as the client reads it.
struct TBattleResultPacket {
    qint32 Result = 0; // of asking for it
    qint8 Outcome = 0; // above 0: side 1 has won
    QList<TRewardPacket> Rewards;
    template <class V> void Fields(V& v) {
        v("Result", Result)("Outcome", Outcome)("Rewards", As<Counted<qint16>>(Rewards));
    }
};
// All of a packet.
struct TBattleReportPacket {
    QByteArray Report;
    template <class V> void Fields(V& v) { v("Report", As<Rest>(Report)); }

private:
    struct Rest {
        static void Read(ByteBuffer& from, QByteArray& bytes) { bytes = from.ReadRest(); }
        static void Write(ByteBuffer& to, const QByteArray& bytes) { to.WriteBytes(bytes); }
    };
};
