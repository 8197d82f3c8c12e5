/*
 * Runs a siege in which players and invented fighters break the two gates of a city held by
 * another guild. Those who enter share one TDefence, and TAttacker ties a player to it and
 * remembers how long he is out after a defeat. Damage has two sources, the steady blows of the
 * invented attackers in Second and the players' victories in FightAttacker, and both go through
 * HurtDoor. That moves the siege to the second gate or ends it and pays everyone. Changes to
 * fighters, health and ranks are told to those present as they happen.
 */
#include "Logics/CityDefend/TCityDefendData.h"
#include "Platform/Random.h"
#include "Processors/Game/Lobby/Guild/CityDefend/CityDefendPackets.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "devserver/Ladders.h"
#include "devserver/OwnGuild.h"
#include "devserver/TableCells.h"
#include "devserver/Trials.h"
#include "devserver/World.h"
#include "devserver/game/On.h"
#include "devserver/scenes/Crowd.h"
#include "devserver/scenes/Schedule.h"

using namespace CONST_CHARACTER;
using namespace CONST_CONFIGVALUE;
using namespace CONST_NETWORK;
using namespace CONST_ORGANIZATION;

namespace {
constexpr quint32 WORLD_Level = 1;
constexpr qint64 TIME_Before = 5, TIME_NextDoor = 11; // seconds; after ten the players are at the next one
constexpr qsizetype DEFENDERS = 3, ATTACKERS = 3;
// End also divides by this to count a player's victories, so his damage has to grow in steps of
// just this size.
constexpr quint32 DAMAGE_Fight = 20'000; // to the gate, by who wins in front of it

// The identifiers and the status go ahead of the inherited fields in the packet. The guild stays
// here, where HurtDoor needs it to credit the damage.
struct TFighterThere : TCityDefendPlayer { // as all lists tell of him
    quint32 Identifier0 = 0, Identifier1 = 0;
    qint8 Status = 0;
    QString Guild; // not told
    template <class V> void Fields(V& v) {
        v("Identifier0", Identifier0)("Identifier1", Identifier1)("Status", Status);
        TCityDefendPlayer::Fields(v);
    }
};
struct TRank {
    QString Name;
    quint32 Damage = 0;
    template <class V> void Fields(V& v) { v("Name", Name)("Damage", Damage); }
};
struct TRanks {
    QList<TRank> Ranks;
    template <class V> void Fields(V& v) { v("Ranks", As<Counted<quint16>>(Ranks)); }
};
struct TEntry {
    QList<TFighterThere> Fighters;
    TRanks Guilds, Players;
    template <class V> void Fields(V& v) {
        v("Fighters", As<Counted<quint16>>(Fighters))("Guilds", Guilds)("Players", Players);
    }
};
struct TReport {
    QString Name;
    bool Began = false, Won = false;
    QString Id;
    float Left = 0;
    template <class V> void Fields(V& v) { v("Name", Name)("Began", Began)("Won", Won)("Id", Id)("Left", Left); }
};

// A guild of the others defends the city against all that attack it, the players' among them.
struct TDefence {
    // The order of Fighters carries meaning: defenders from 0, invented attackers from DEFENDERS
    // up to Invented, then the players. Second and Attacker draw by index and rely on it.
    static constexpr Text NAME = u"CityDefend";
    quint8 Door = 0;
    double Health = 0;
    bool Runs = false;
    qint64 Begin = 0;
    QString Defender;
    QList<TFighterThere> Fighters; // the defenders first, those who play here last
    qsizetype Invented = 0;        // of them
    // By the names of players and of guilds, which are also what the ranks show.
    QHash<QString, quint32> Damage, GuildDamage;

    static qint64 TimeOfDoor() { return Config(CityDefend_Defend_Countdown).ToInt(); } // the attackers need no more
    // The full health of a gate, taken from the enemy that stands for it at the world's level.
    static double Most(quint8 door) {
        const quint32 base =
            Config(door == 0 ? CityDefend_Defend_OutMonsterId : CityDefend_Defend_InMonsterId).ToUInt();
        return TableCells(u"Enemy"_s)[base + WORLD_Level][u"Hp"_s].toDouble();
    }
    void Join(const Player& player, const TRivalPlayer& who, const QString& guild, quint8 side) {
        const TRolePacket role = RoleOf(player, who.Identifier);
        TFighterThere one{{role.RoleName, role.Quality, role.MilitaryRank, role.PetRests != 0, role.PetTextureID,
                           role.RoleTemplateID, side, quint16(role.Level)}};
        one.Identifier0 = role.Identifier0;
        one.Identifier1 = role.Identifier1;
        // Defenders start in front of the gate with 1, attackers start away from it with 0.
        one.Status = side == TCityDefendData::TYPE_Defend;
        one.Guild = guild;
        Fighters += one;
    }
    // Sets up a new siege. The first guild that isn't the player's own defends, and the rest
    // attack beside him.
    void Start(Player& player) {
        *this = {0, Most(0), true, Now() + TIME_Before};
        const TOwnGuild home = OwnGuild(player);
        auto others = OtherGuilds(player);
        // The player's own guild must be out before the defender is taken, or he could be set
        // against it.
        others.removeIf([&](const TBaseOrganiztionList& guild) { return guild.OrgID == home.OrgId; });
        // Takes the defender out of the list, so that what remains are the attackers. There has to
        // be at least one other guild.
        const auto defender = others.takeFirst();
        Defender = defender.OrgName;
        for (const auto& one : MatchesIn(player, defender.OrgID, DEFENDERS))
            Join(player, one, Defender, TCityDefendData::TYPE_Defend);
        // His own guild fills the places the others leave: with two more guilds it sends one, with
        // none it sends three.
        for (const auto& one : InventedOf(player, home.OrgId).mid(0, ATTACKERS - others.size()))
            Join(player, one, home.Name, TCityDefendData::TYPE_Attack);
        for (const auto& guild : others)
            Join(player, InventedOf(player, guild.OrgID)[0], guild.OrgName, TCityDefendData::TYPE_Attack);
        Fighters.last().Status = 1; // is at the gate already
        // Counted before any player joins, as Himself adds them behind this mark.
        Invented = Fighters.size();
    }
    TFighterThere& Attacker() { // one of those who came with the players
        // The upper bound is left out: with three defenders and six invented in all, it draws 3, 4
        // or 5.
        return Fighters[Random::Source().bounded(DEFENDERS, Invented)];
    }
    // Finds the player's entry, or adds him as an attacker on his first visit. The reference
    // points into the list, so it must not be kept while others may be added.
    TFighterThere& Himself(Player& player) {
        const auto found = std::ranges::find(Fighters, player.Character.Identifier1, &TFighterThere::Identifier1);
        if (found != Fighters.end()) return *found;
        Join(player, Acquaintance(player, player.Character.Identifier1), OwnGuild(player).Name,
             TCityDefendData::TYPE_Attack);
        return Fighters.last();
    }
    // Most damage first. Equal ones come in no fixed order, since they come out of a hash.
    static TRanks Ranked(const QHash<QString, quint32>& damage) {
        TRanks ranks;
        for (const auto& [name, done] : damage.asKeyValueRange()) ranks.Ranks += {name, done};
        std::ranges::sort(ranks.Ranks, std::greater(), &TRank::Damage);
        return ranks;
    }
    TRanks Players() const { return Ranked(Damage); }
    TRanks Guilds() const { return Ranked(GuildDamage); }
    // A siege that is over matches nothing, so no one can be put into it.
    bool Is(const TDefence& wanted) const { return Runs && Defender == wanted.Defender; }
};
using TAttacker = TShare<TDefence>;

// Changes the status and tells it in one step, so that the players' view can't fall behind.
void TellStatus(const TDefence& defence, TFighterThere& one, qint8 status) {
    one.Status = status;
    Village::Tell(&defence, PACKETID_SC_CityDefend_UpdataHeroStatus, one.Identifier0, one.Identifier1, status);
}

void End(Player& player, const TDefence& defence) {
    player.Send(PACKETID_SC_CityDefend_BattleEnd);
    // Keeps the outcome with the player, as the siege itself is done.
    TGatesFell::Of(player) = {defence.GuildDamage, defence.Damage, Now()};
    // Three victories make 60'000 damage, and 60'000 / 20'000 gives the 3 back.
    const quint32 won = defence.Damage.value(player.Character.NickName) / DAMAGE_Fight;
    // The first rank exists because HurtDoor credits the attacker's guild before the gate can
    // fall.
    EndEvent(player, GATE_Fell, defence.Guilds().Ranks[0].Name, defence.Damage, GatesPrize(player, won));
    Schedule::Of(player).End(player, TYPE_ORGACTIVITY_BRINDELGUARD);
}

// The one place where a gate loses health. The whole damage is credited, even when less health was
// left.
void HurtDoor(TDefence& defence, const TFighterThere& who, quint32 damage) {
    defence.Health = std::max(0.0, defence.Health - damage);
    defence.Damage[who.UserName] += damage;
    if (!who.Guild.isEmpty()) defence.GuildDamage[who.Guild] += damage;
    Village::Tell(&defence, PACKETID_SC_CityDefend_UpdataDoorHp, float(defence.Health));
    Village::Tell(&defence, PACKETID_SC_CityDefend_UpdataRank, defence.Guilds(), defence.Players());
    if (defence.Health > 0) return;
    // What the last blow had in excess is not carried over to the second gate.
    if (defence.Door == 0) { // all meet at the next one
        defence.Door = 1;
        defence.Health = TDefence::Most(1);
        // Second and FightAttacker both wait for Begin, so no one does damage while the players
        // are on their way.
        defence.Begin = Now() + TIME_NextDoor;
        for (TFighterThere& one : defence.Fighters) one.Status = 0;
        // Whoever had fallen at the first gate is on his feet for the second.
        for (Player* player : PlayersOf(defence)) TAttacker::Of(*player).DeadUntil = 0;
        return;
    }
    // Cleared before the prizes, so that a blow still waiting in a timer finds the siege over.
    defence.Runs = false;
    for (Player* player : PlayersOf(defence)) End(*player, defence);
}

// One beat of the siege: drops those who left, moves one invented fighter and lets the attackers
// strike.
void Second(TDefence& defence) {
    // A status of -1 takes the fighter off the lists of the others.
    for (const TFighterThere& one : TakeLeft(&defence, defence.Fighters))
        Village::Tell(&defence, PACKETID_SC_CityDefend_UpdataHeros, one.Identifier0, one.Identifier1, qint8(-1));
    if (Now() < defence.Begin) return;
    QRandomGenerator& random = Random::Source();
    // Drawn from defenders and attackers alike, but not from players, whose status follows what
    // they do themselves.
    TFighterThere& one = defence.Fighters[random.bounded(defence.Invented)];
    // One who is away steps up to the gate, and one who is there leaves it in one case out of
    // three.
    if (one.Status == 0) TellStatus(defence, one, 1);
    else if (random.bounded(3) == 0) {
        TellStatus(defence, one, 0);
        Village::Tell(&defence, PACKETID_SC_CityDefend_UpdataReport, TReport{one.UserName, random.bounded(2) == 0});
    }
    // Between half and one and a half times an even share, so the invented alone need about the
    // time of a door. With 600'000 health and 300 seconds that is 1'000 to 3'000 a beat, 2'000 on
    // average.
    const double share = TDefence::Most(defence.Door) / TDefence::TimeOfDoor() * (0.5 + random.generateDouble());
    const bool isTime = Now() >= defence.Begin + TDefence::TimeOfDoor();
    // When the time is up the blow takes all that is left, so the gate falls even without players.
    HurtDoor(defence, defence.Attacker(), quint32(isTime ? defence.Health : share));
}

void FightAttacker(Player& player, const TScenePlayer& whom) {
    TAttacker& own = TAttacker::Of(player);
    TDefence& defence = *own.Event;
    const auto found = std::ranges::find(defence.Fighters, whom.Identifier1, &TFighterThere::Identifier1);
    // The opponent must be a defender who stands at the gate right now. He may have left it since
    // the player chose him.
    if (!defence.Runs || found == defence.Fighters.end() || found->Status != 1 ||
        found->UserType != TCityDefendData::TYPE_Defend)
        throw Refusal{Refusal::Failed};
    // Too early in both cases, while the player is still down and while the gate isn't open yet.
    if (own.DeadUntil > Now() || defence.Begin > Now()) throw Refusal{Refusal::TooEarly};
    // The guild strengthens the player's team, while the defender's is taken as it is.
    const TTeam team = Strengthened(TeamOf(player), OwnGuild(player).OrgId, TYPE_ORGACTIVITY_BRINDELGUARD);
    const bool won = FightTrial(player, team, TeamOf(Acquaintance(player, found->Identifier1)),
                                PayOfToday(player, GATE_Fell, {{0, 0, SilverOfFight(player.Level())}}))
                         .Won;
    Village::Tell(&defence, PACKETID_SC_CityDefend_UpdataReport, TReport{player.Character.NickName, true, won});
    if (won) {
        // A beaten defender leaves the gate, and Second may bring him back later.
        TellStatus(defence, *found, 0);
        return player.Connection->After(0, [&player, event = own.Event] { // he has to see his fight begin first
            // The siege can end before this runs, hence the check. The captured event keeps it at
            // hand, and the player's entry is looked up again because the list may have changed.
            if (event->Runs) HurtDoor(*event, event->Himself(player), DAMAGE_Fight);
        });
    }
    // Adding 0 still creates the entry, so he appears in the ranks and among those handed to
    // EndEvent without any victory.
    defence.Damage[player.Character.NickName] += 0; // he has fought
    own.DeadUntil = Now() + Config(CityDefend_Defend_Deathtime).ToUInt();
    TellStatus(defence, defence.Himself(player), 0);
}
} // namespace

// Silver worth five fights for taking part and one more for each victory: three victories pay for
// eight.
QList<TRewardPacket> GatesPrize(const Player& player, quint32 won) {
    return {{0, 0, SilverOfFight(player.Level()) * (5 + won)}};
}

void AnswersCityDefend(GameAnswers& answers) {
    answers.Answer(PACKETID_CS_Enter_CityDefend, [](GamePlayer& connection) {
        Player& player = Player::Of(connection);
        if (Schedule::Of(player).Status(TYPE_ORGACTIVITY_BRINDELGUARD) != STATUS_ORGACTIVITY_Battle)
            return connection.Send(PACKETID_SC_Enter_CityDefend, Refusal::TooEarly);
        TDefence wanted;
        // A siege of his own is drawn up first, so that its defender can be compared with the one
        // already running, see Is.
        wanted.Start(player);
        const TAttacker& attacker = TAttacker::Join(player, wanted, Second);
        TDefence& defence = *attacker.Event;
        // A copy, because a field is turned around below for one packet and the shared entry must
        // keep its value.
        TFighterThere own = defence.Himself(player);
        TCityDefendData data;
        data.CityDefendType = TCityDefendData::TYPE_Attack;
        // Whichever is later, the opening of the gate or his own recovery.
        data.BeferStartColdDown = quint32(std::max(defence.Begin, attacker.DeadUntil)); // he may have fallen before
        data.DefendOrganizationName = defence.Defender;
        data.CityDoorIndex = defence.Door;
        data.WorldLevel = WORLD_Level;
        data.CityDoorCurHp = float(defence.Health);
        // Himself has already added the player, so the list he gets includes him.
        connection.Send(PACKETID_SC_Enter_CityDefend, 0, data,
                        TEntry{defence.Fighters, defence.Guilds(), defence.Players()});
        own.PetStatus = !own.PetStatus;                                   // as TCityDefendPlayer has it
        // Told before he joins the village himself, as he has just got the whole list.
        Village::Tell(&defence, PACKETID_SC_CityDefend_UpdataHeros, own); // the others
        Village::Join(player, &defence);
    });
    // Reports that the player has reached the gate. The number sent along isn't used, since the
    // siege knows which gate stands.
    answers.Answer<quint8>(PACKETID_CS_CityDefend_CityDoorReq, [](GamePlayer& connection, quint8) {
        Player& player = Player::Of(connection);
        TDefence& defence = *TAttacker::Of(player).Event;
        if (defence.Runs) TellStatus(defence, defence.Himself(player), 1);
    });
    On(answers, CityDefendFight, FightAttacker);
    On(answers, CityDefendRevive, [](Player& player) {
        TAttacker& own = TAttacker::Of(player);
        if (own.DeadUntil <= Now()) throw Refusal{Refusal::Failed}; // he stands again by now
        // Paid first, so a payment that throws leaves him down. After it 0 lies in the past, and
        // he can fight at once.
        player.Pay(BASEINFOINDEX_Gold, Config(CityDefend_Defend_Cleargold).ToUInt());
        own.DeadUntil = 0;
    });
}
