#include "Logics/CityDefend/TCityDefendData.h"
#include "Platform/Random.h"
#include "Processors/Game/Lobby/CityDefend/CityDefendPackets.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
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
constexpr quint32 WORLD_Level = 1;
constexpr qint64 TIME_Before = 5, TIME_Door = 50; // seconds; in these the attackers bring a gate down
constexpr int TIME_NextDoor = 10'000;

qint64 Now() { return World::Here().Now(); }

struct TFighterThere : TCityDefendPlayer { // as all lists tell of him
    quint32 Identifier0 = 0, Identifier1 = 0;
    qint8 Status = 0;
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

// The player attacks with half of the others; the rest defends.
struct TDefence {
    quint8 Door = 0;
    double Health = 0;
    bool Runs = false;
    qint64 Begin = 0, DeadUntil = 0;
    QList<TFighterThere> Fighters;
    QHash<QString, quint32> Damage;

    static double Most(quint8 door) {
        const quint32 base =
            Config(door == 0 ? CityDefend_Defend_OutMonsterId : CityDefend_Defend_InMonsterId).ToUInt();
        return TableCells(u"Enemy"_s)[base + WORLD_Level][u"Hp"_s].toDouble();
    }
    void Start(const Player& player) {
        *this = {0, Most(0), true, Now() + TIME_Before};
        quint8 side = TCityDefendData::TYPE_Attack;
        for (const TRolePacket& role : Crowd()) {
            side = 1 - side;
            TFighterThere one{{role.RoleName, role.Quality, role.MilitaryRank, role.PetRests != 0, role.PetTextureID,
                               role.RoleTemplateID, side, quint16(role.Level)}};
            one.Identifier1 = role.Identifier1;
            one.Status = side == TCityDefendData::TYPE_Defend || Fighters.size() == 3; // one is at the gate already
            Fighters += one;
        }
        TFighterThere own{{player.Character.NickName, 3, player.Character.MilitaryRank, true, 0,
                           player.Heros[0].Hero.Identifier, TCityDefendData::TYPE_Attack, quint16(player.Level())}};
        own.Identifier0 = player.Character.Identifier0;
        own.Identifier1 = player.Character.Identifier1;
        Fighters += own;
    }
    TRanks Players() const {
        TRanks ranks;
        for (const auto& [name, damage] : Damage.asKeyValueRange()) ranks.Ranks += {name, damage};
        std::ranges::sort(ranks.Ranks, std::greater(), &TRank::Damage);
        return ranks;
    }
    TRanks Guilds() const {
        quint32 all = 0;
        for (const quint32 damage : Damage) all += damage;
        return {{{u"Lua Nova"_s, all}, {u"Garras de Ferro"_s, all / 2}, {u"Vento do Norte"_s, all / 3}}};
    }
};
TDefence& DefenceOf(Player& player) { return player.State<TDefence>(u"CityDefend"_s); }

void TellStatus(Player& player, TFighterThere& one, qint8 status) {
    one.Status = status;
    player.Send(PACKETID_SC_CityDefend_UpdataHeroStatus, one.Identifier0, one.Identifier1, status);
}

void HurtDoor(Player& player, TDefence& defence, const QString& name, quint32 damage) {
    defence.Health = std::max(0.0, defence.Health - damage);
    defence.Damage[name] += damage;
    player.Send(PACKETID_SC_CityDefend_UpdataDoorHp, float(defence.Health));
    player.Send(PACKETID_SC_CityDefend_UpdataRank, defence.Guilds(), defence.Players());
    if (defence.Health > 0) return;
    if (defence.Door == 0) { // all meet at the next one
        defence.Door = 1;
        defence.Health = TDefence::Most(1);
        defence.Begin = Now() + TIME_NextDoor / 1000;
        for (TFighterThere& one : defence.Fighters) one.Status = 0;
        return;
    }
    defence.Runs = false;
    player.Send(PACKETID_SC_CityDefend_BattleEnd);
    player.Reward({{0, 0, 2000 + defence.Damage.value(player.Character.NickName) / 20}});
    Schedule::Of(player).End(player, TYPE_ORGACTIVITY_BRINDELGUARD);
}

void Second(Player& player) {
    TDefence& defence = DefenceOf(player);
    if (!defence.Runs || Now() < defence.Begin) return;
    QRandomGenerator& random = Random::Source();
    TFighterThere& one = defence.Fighters[random.bounded(defence.Fighters.size() - 1)];
    if (one.Status == 0) TellStatus(player, one, 1);
    else if (random.bounded(3) == 0) {
        TellStatus(player, one, 0);
        player.Send(PACKETID_SC_CityDefend_UpdataReport, TReport{one.UserName, random.bounded(2) == 0});
    }
    HurtDoor(player, defence, defence.Fighters[random.bounded(3) * 2 + 1].UserName,
             quint32(TDefence::Most(defence.Door) / TIME_Door * (0.5 + random.generateDouble())));
}

void Challenge(Player& player, const TScenePlayer& whom) {
    TDefence& defence = DefenceOf(player);
    const auto found = std::ranges::find(defence.Fighters, whom.Identifier1, &TFighterThere::Identifier1);
    if (!defence.Runs || found == defence.Fighters.end() || found->Status != 1) throw Refusal{Refusal::Failed};
    if (defence.DeadUntil > Now() || defence.Begin > Now()) throw Refusal{Refusal::TooEarly};
    const auto report =
        FightBattle(TeamOf(player), RivalOf(found->UserName, found->UserLevel), Random::Source().generate());
    const bool won = BattleWon(*report);
    SendBattle(*player.Connection, *report, {{0, 0, 600}});
    if (won) player.Reward({{0, 0, 600}});
    player.Send(PACKETID_SC_CityDefend_UpdataReport, TReport{player.Character.NickName, true, won});
    if (won) {
        TellStatus(player, *found, 0);
        return HurtDoor(player, defence, player.Character.NickName, 20'000);
    }
    defence.DeadUntil = Now() + Config(CityDefend_Defend_Deathtime).ToUInt();
    TellStatus(player, defence.Fighters.last(), 0);
}
} // namespace

void AnswersCityDefend(GameAnswers& answers) {
    answers.Answer(PACKETID_CS_Enter_CityDefend, [](GamePlayer& connection) {
        Player& player = Player::Of(connection);
        if (Schedule::Of(player).Status(TYPE_ORGACTIVITY_BRINDELGUARD) != STATUS_ORGACTIVITY_Battle)
            return connection.Send(PACKETID_SC_Enter_CityDefend, Refusal::TooEarly);
        TDefence& defence = DefenceOf(player);
        if (!defence.Runs) defence.Start(player);
        TCityDefendData data;
        data.CityDefendType = TCityDefendData::TYPE_Attack;
        data.BeferStartColdDown = quint32(defence.Begin);
        data.DefendOrganizationName = u"Folhas de Outono"_s;
        data.CityDoorIndex = defence.Door;
        data.WorldLevel = WORLD_Level;
        data.CityDoorCurHp = float(defence.Health);
        connection.Send(PACKETID_SC_Enter_CityDefend, 0, data,
                        TEntry{defence.Fighters, defence.Guilds(), defence.Players()});
        RunScene(connection, [&player] { Second(player); });
    });
    answers.Answer<quint8>(PACKETID_CS_CityDefend_CityDoorReq, [](GamePlayer&, quint8) {}); // he stands there
    On(answers, CityDefendFight, Challenge);
    On(answers, CityDefendRevive, [](Player& player) {
        player.Pay(BASEINFOINDEX_Gold, Config(CityDefend_Defend_Cleargold).ToUInt());
        DefenceOf(player).DeadUntil = 0;
    });
}
