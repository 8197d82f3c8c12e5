/*
 * Runs hunts in which many players wear down one shared beast, either one of the three clans' or
 * the one that a guild calls for itself. A player joins through TShare, which links his own state,
 * such as inspiration and revivals, to the beast he hunts. Attack and Second both take health
 * through Hurt, but it is Second that ends the hunt once it finds the health at zero. A guild's
 * beast must first be called by CallBeast, which sets the activity status that entering checks.
 * The templates serve both kinds, and IsSealed chooses the packets.
 */
#include "Platform/Random.h"
#include "Processors/Game/Lobby/Common/Scenes/TWalkableScene.h"
#include "Processors/Game/Lobby/Guild/FightPet/FightPetPackets.h"
#include "Processors/Game/Lobby/Guild/Guild/GuildPackets.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "devserver/Guilds.h"
#include "devserver/TableCells.h"
#include "devserver/World.h"
#include "devserver/game/On.h"
#include "devserver/scenes/Crowd.h"
#include "devserver/scenes/Schedule.h"

using namespace CONST_CHARACTER;
using namespace CONST_CONFIGVALUE;
using namespace CONST_NETWORK;
using namespace CONST_ORGANIZATION;

namespace {
constexpr quint32 ENEMY_Sealed = 12400004;
constexpr qint64 TIME_Event = 100; // seconds, in which the others bring the beast down alone
constexpr QRect AREA{330, 430, 560, 150};
constexpr qsizetype HUNTERS = 3; // of the invented members

// One beast, and what has been done to it. The clans' and the sealed one differ in their packets.
struct TBeast {
    quint32 Enemy = 0, Activity = 0, Guild = 0; // that has sealed it
    double Health = 0;
    bool Runs = false;              // until its end was told
    QHash<QString, quint32> Damage; // by the players' names

    // Starts with the full health of the enemy's table row and no damage on record. The guild
    // stays 0 for the clans' beasts.
    static TBeast Fresh(quint32 enemy, quint32 activity, quint32 guild = 0) {
        return {enemy, activity, guild, TableCells(u"Enemy"_s)[enemy][u"Hp"_s].toDouble(), true};
    }
    // An ended beast matches nothing, so a new hunt for the same enemy isn't taken for the old
    // one. Comparing the guild keeps the sealed beasts of two guilds apart.
    bool Is(const TBeast& wanted) const { return Runs && Enemy == wanted.Enemy && Guild == wanted.Guild; }
    bool IsSealed() const { return Enemy == ENEMY_Sealed; }
    // Health stops at zero but the damage is booked in full: a blow of 500 with 300 left ends at 0
    // and still counts 500 in the ranking.
    void Hurt(const QString& name, quint32 damage) {
        Health = std::max(0.0, Health - damage);
        Damage[name] += damage;
    }
};
// Both can run at the same time, and a player hunts in both.
struct TClanBeast : TBeast {
    static constexpr Text NAME = u"FightPet";
};
// A type of its own, so that TShare can hold a player's state in this hunt apart from that in the
// clans' hunt.
struct TSealedBeast : TBeast {
    static constexpr Text NAME = u"SealedBeast";
};

// Time left until he may fight again. It is clipped at 0 before the cast, as a past DeadUntil
// would become a huge unsigned number: with 1030 it gives 30 at 1000 and 0 at 1040.
quint32 Cooldown(const auto& hunter) { return quint32(std::max<qint64>(0, hunter.DeadUntil - Now())); }

// The beast's address stands for the place where its hunters are, so this reaches those whom
// ComeIn has joined to it. Each gets his own damage beside the common ranking, hence a packet for
// each player.
void Tell(const TBeast& beast) {
    const QString name = TableCells(u"Enemy"_s)[beast.Enemy][u"Name"_s];
    const QList<Player*> there = Village::At(&beast);
    for (Player* player : there) {
        const TFightPetRanking ranking{UInt64(beast.Damage.value(player->Character.NickName)),
                                       Ranked<TFightPetRank>(beast.Damage)};
        const auto count = quint32(Crowd(*player).size() + there.size());
        if (beast.IsSealed()) {
            player->Send(PACKETID_SC_AnimalSeall_BossState_Ret, TAnimalSealBoss{beast.Enemy, quint32(beast.Health)});
            player->Send(PACKETID_SC_AnimalSeall_HurtTop_Ret, ranking);
            player->Send(PACKETID_SC_AnimalSeall_PeopleCount_Ret, count);
        } else {
            player->Send(PACKETID_SC_FightPet_MonsterInfo, TFightPetMonster{beast.Enemy, float(beast.Health), name});
            player->Send(PACKETID_SC_FightPet_RankUpdate, ranking);
            player->Send(PACKETID_SC_FightPet_PlayerCount, count);
        }
    }
}

// Who has done the most gets the most.
void End(Player& player, const TBeast& beast) {
    player.Send(beast.IsSealed() ? PACKETID_SC_AnimalSeall_BossKill_Ret : PACKETID_SC_FightPet_GameOver);
    // A hunter who hasn't struck has 0 here and keeps the base amounts. With 10,000 done, 500
    // silver and 100 experience are added.
    const quint32 done = beast.Damage.value(player.Character.NickName);
    // The first of the ranking can be read directly, because Hurt books a blow whenever it takes
    // health.
    EndEvent(player, FallOf(beast.Enemy), Ranked<TFightPetRank>(beast.Damage)[0].Name, beast.Damage,
             {{0, 0, std::max(2000u, 2 * SilverOfFight(player.Level())) + done / 20},
              {2, 0, 500 + ExperienceOf(player.Level()) / 20 + done / 100}});
    if (beast.IsSealed() && done > 0) player.Send(PACKETID_SC_AnimalSeall_RoleCoin_Ret, 1u);
}

// A last blow of a player's own is told here, too: by then he has seen his fight begin.
template <class Beast> void Second(Beast& beast) {
    if (beast.Health <= 0) {
        // Cleared first, so that Is and Attack treat the hunt as over while its end is being told.
        beast.Runs = false;
        Tell(beast);
        for (Player* player : PlayersOf(beast)) End(*player, beast);
        // Sign-ups hold for one hunt; afterwards SealOf counts the guild's players from none
        // again.
        if (const auto guild = Guilds().find(beast.Guild); guild != Guilds().end()) guild->BeastHunters.clear();
        // Guild members who didn't enter had the activity opened by CallBeast, too, so it has to
        // end for them as well.
        for (Player* player : beast.Guild ? PlayersIn(beast.Guild) : PlayersOf(beast)) // who could come
            Schedule::Of(*player).End(*player, beast.Activity);
        return;
    }
    const double most = TableCells(u"Enemy"_s)[beast.Enemy][u"Hp"_s].toDouble();
    QRandomGenerator& random = Random::Source();
    // Just the point of view from which somebody is picked to strike and to walk. At least one
    // player has to be in the hunt here.
    const Player& player = *PlayersOf(beast)[0];
    const TRolePacket one = Anybody(player);
    // Takes about a hundredth of the full health: with 100,000 it is 500 to 1,500, so some 100
    // calls bring the beast down without any player's blow.
    beast.Hurt(one.RoleName, quint32(most / TIME_Event * (0.5 + random.generateDouble())));
    const TScenePlayer runner{one.Identifier0, one.Identifier1};
    // In one call of three a clan beast's hunters see somebody come back to life, otherwise
    // somebody walks about. At a sealed beast it is always the walk.
    if (!beast.IsSealed() && random.bounded(3) == 0) Village::Tell(&beast, PACKETID_SC_FightPet_RebornNotify, runner);
    else WalkAbout(&beast, player, AREA);
    Tell(beast);
}

// Tell goes to those at the beast's place, so the newcomer has to join before it to get the health
// and the ranking. The others there learn the new count from the same call.
void ComeIn(Player& player, const TBeast& beast) {
    player.Send(PACKETID_SC_LOBBY_Town_NewRoleNtf, TNewRolesPacket{Crowd(player)});
    Village::Join(player, &beast);
    Tell(beast);
    Schedule::Of(player).Set(player, beast.Activity, STATUS_ORGACTIVITY_Battle);
}

// The fight starts from the health that the beast has left, so the blows of different players add
// up. Its power follows the lower of the two levels: at level 60 it has 900 against a player of
// level 20, not 2,700.
TTeam Monster(const Player& player, const TBeast& beast) {
    const auto row = TableCells(u"Enemy"_s)[beast.Enemy];
    TFighter fighter{qint32(beast.Enemy), 5, row[u"Normal"_s].toInt(), row[u"Skill"_s].toInt(), beast.Health};
    fighter.Level = row[u"Level"_s].toInt();
    fighter.Power = 45.0 * std::min(fighter.Level, qint32(player.Level())); // a newcomer bears some blows, too
    fighter.Speed = row[u"Speed"_s].toDouble();
    fighter.Name = row[u"Name"_s];
    return {{fighter}};
}

// An inspired team hits harder and bears more: each step says by how many percent.
template <class Beast> void Attack(Player& player) {
    auto& hunter = TShare<Beast>::Of(player);
    TBeast& beast = *hunter.Event;
    // Between the last blow and the next call of Second the beast still runs, but without health,
    // so both are checked.
    if (!beast.Runs || beast.Health <= 0) throw Refusal{Refusal::Failed};
    if (Cooldown(hunter) > 0) throw Refusal{Refusal::TooEarly};
    TTeam team = TeamOf(player);
    // Steps count from 1 and the table from 0, so the first step reads entry 0. Without
    // inspiration the value is empty and the factors stay at 1. An entry of 10 and 5 would make
    // power 1.1 times and defence 1.05 times as large.
    const Value more = hunter.Inspired ? Config(FIGHTPET_MORALEUP_POINT)[qsizetype(hunter.Inspired) - 1] : Value();
    for (TFighter& fighter : team.Fighters) {
        fighter.Power *= 1 + more[0].ToIntOrZero() / 100.0;
        fighter.Defence *= 1 + more[1].ToIntOrZero() / 100.0;
    }
    const auto report = FightBattle(team, Monster(player, beast), Random::Source().generate());
    // Side 1 is the beast, as the second team given to the battle; side 0 is the player's.
    const quint32 damage = DamageTo(*report, 1);
    // Booked even if his own team falls. If this was the last blow, ending the hunt is left to
    // Second.
    beast.Hurt(player.Character.NickName, damage);
    // The pay grows with the blow: 12,000 damage make 500 + 240 = 740.
    ShowFight(player, *report, PayOfToday(player, FallOf(beast.Enemy), {{0, 0, 500 + damage / 50}}));
    RunAtEnemies(player);
    if (HasFallen(*report, 0)) {
        // From now on Attack refuses him until this time has passed or Revive sets it to 0.
        hunter.DeadUntil = Now() + Config(FIGHTPET_DIECD).ToInt();
        if (beast.IsSealed())
            player.Send(PACKETID_SC_AnimalSeall_Revive_Ret, player.Character.Identifier0, player.Character.Identifier1);
        else player.Send(PACKETID_SC_FightPet_IsDie);
    }
}

template <class Beast> void Revive(Player& player) {
    auto& hunter = TShare<Beast>::Of(player);
    if (Cooldown(hunter) == 0) throw Refusal{Refusal::Failed}; // he stands again by now
    // The price goes by how often he has revived before, so the count is raised after paying.
    // Should Pay throw, he stays as he was.
    player.Pay(BASEINFOINDEX_Gold, ConfigAt(FIGHTPET_REVIVECOST, hunter.Revived));
    ++hunter.Revived;
    hunter.DeadUntil = 0;
}

// The seal of the guild's beast. Its leader calls it, and all can go there.
TSealPanel SealOf(Player& player) {
    const TGuild& guild = GuildOf(player);
    const auto hunts = [&](const Player* member) { return guild.BeastHunters.contains(member->Character.Identifier1); };
    // Players count if they have signed up, and up to three members are added to them: with 2
    // signed up in a guild of 10 the panel says 5.
    const auto hunters = std::ranges::count_if(PlayersIn(TGuildMember::Of(player).Guild), hunts) +
                         std::min(HUNTERS, guild.Members.size());
    // Every status but not open counts as called, that of an ended hunt included.
    const bool called = Schedule::Of(player).Status(TYPE_ORGACTIVITY_AnimalSeal) != STATUS_ORGACTIVITY_NotOpen;
    return {80, guild.BeastCalls, qint32(hunters), called, hunts(&player)};
}
// The panel is made anew for each member, since its last two values depend on who looks at it.
void TellSeal(Player& player) { // to all who are in the guild
    for (Player* member : PlayersIn(TGuildMember::Of(player).Guild))
        member->Send(GuildSealPanel.Answers, SealOf(*member));
}

void SignUp(Player& player) {
    GuildOf(player).BeastHunters += player.Character.Identifier1;
    // The whole guild is told, as the number of hunters on everybody's panel has changed.
    TellSeal(player);
}

void CallBeast(Player& caller) {
    constexpr quint32 POST_Called = 5, COLOR_Link = 0x9CF07A, EVENT_Guild = 1090; // as CONST_POST has it
    TGuild& guild = GuildOf(caller, DUTY_Vice);
    // A hunt that has ended blocks a new call just as a running one does, for as long as the
    // caller's schedule shows it.
    if (Schedule::Of(caller).Status(TYPE_ORGACTIVITY_AnimalSeal) != STATUS_ORGACTIVITY_NotOpen)
        throw Refusal{Refusal::TooEarly};
    ++guild.BeastCalls;
    const TCharacterPacket& self = caller.Character;
    const Value call(Value::Entries{
        {u"player_0"_s, Value::Items{0, self.NickName, self.Identifier0, self.Identifier1}},
        {u"event_0"_s, Value::Items{COLOR_Link, u"[Ir à guilda]"_s, EVENT_Guild, 0}},
    });
    for (Player* member : PlayersIn(TGuildMember::Of(caller).Guild)) {
        // This is the status that entering the guild's hunt asks for.
        Schedule::Of(*member).Set(*member, TYPE_ORGACTIVITY_AnimalSeal, STATUS_ORGACTIVITY_Battle);
        member->Send(PACKETID_SC_Post_NotifyInfo, POST_Called, call);
    }
    // Comes last, because the panels read the status that the loop has just set.
    TellSeal(caller);
}

template <class Beast> qint8 Inspire(Player& player) {
    auto& hunter = TShare<Beast>::Of(player);
    // The limit is the number of steps in the table, which also keeps Attack's index inside it.
    // With 5 steps a sixth request is refused before anything is paid.
    if (hunter.Inspired >= Config(FIGHTPET_MORALEUP_POINT).Count()) throw Refusal{Refusal::NoMoreToday};
    player.Pay(BASEINFOINDEX_Gold, Config(FIGHTPET_MORALENUMBER).ToUInt());
    return qint8(++hunter.Inspired);
}
} // namespace

void AnswersFightPet(GameAnswers& answers) {
    answers.Answer<quint8>(PACKETID_CS_Enter_FightPet, [](GamePlayer& connection, quint8 clan) {
        Player& player = Player::Of(connection);
        // The activities and the enemies of the clans have to be numbered in the same order, one
        // after the other: clan 2 takes the second of each.
        const quint32 activity = TYPE_ORGACTIVITY_PELMOR + clan - 1;
        // The clan's range is checked first, so that the schedule isn't asked about an activity of
        // no clan.
        if (clan < 1 || clan > 3 || Schedule::Of(player).Status(activity) == STATUS_ORGACTIVITY_End)
            return connection.Send(PACKETID_SC_Enter_FightPet, Refusal::TooEarly);
        const auto& hunter =
            TShare<TClanBeast>::Join(player, {TBeast::Fresh(ENEMY_Pelmor + clan - 1, activity)}, Second);
        connection.Send(
            PACKETID_SC_Enter_FightPet, 0,
            TFightPetEntry{qint16(hunter.Inspired), Cooldown(hunter), Config(FIGHTPET_DIECD).ToUInt(), hunter.Revived});
        ComeIn(player, *hunter.Event);
    });
    answers.Answer(PACKETID_CS_Enter_OrganizeBossStage, [](GamePlayer& connection) {
        Player& player = Player::Of(connection);
        // The clans' hunts are shut only once they have ended, while this one stays shut until it
        // is called.
        if (Schedule::Of(player).Status(TYPE_ORGACTIVITY_AnimalSeal) != STATUS_ORGACTIVITY_Battle)
            return connection.Send(PACKETID_SC_Enter_OrganizeBossStage, Refusal::TooEarly);
        // The guild is part of what identifies the beast, so each guild hunts its own.
        const auto& hunter = TShare<TSealedBeast>::Join(
            player, {TBeast::Fresh(ENEMY_Sealed, TYPE_ORGACTIVITY_AnimalSeal, TGuildMember::Of(player).Guild)}, Second);
        connection.Send(PACKETID_SC_Enter_OrganizeBossStage, 0,
                        TAnimalSealEntry{hunter.Inspired, Cooldown(hunter), Config(FIGHTPET_DIECD).ToUInt(),
                                         hunter.Revived, !PaysToday(player, FallOf(ENEMY_Sealed))});
        ComeIn(player, *hunter.Event);
    });
    On(answers, GuildSealPanel, SealOf);
    On(answers, GuildSealApply, SignUp);
    On(answers, GuildSealCall, CallBeast);
    On(answers, FightPetFight, Attack<TClanBeast>);
    On(answers, AnimalSealFight, Attack<TSealedBeast>);
    On(answers, FightPetResurrection, Revive<TClanBeast>);
    On(answers, AnimalSealResurrection, Revive<TSealedBeast>);
    On(answers, FightPetInspire, Inspire<TClanBeast>);
    // Drops the new number of steps that Inspire returns, as the lambda gives no result.
    On(answers, AnimalSealInspire, [](Player& player) { Inspire<TSealedBeast>(player); });
}
