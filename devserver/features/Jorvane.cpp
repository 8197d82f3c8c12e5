/*
 * Points from training open runes one by one, and a gate whose last rune is open adds a bonus of
 * its own and may bring a talent. Train takes the payment and leaves chests waiting, Open hands
 * out what they hold and adds the points, and OpenNode spends them on the next rune. They share
 * one TGates state per player, in which OpenedLastId alone tells which runes are open.
 * AnswersJorvane ties them to the client's packets and gives the bonuses of runes and full gates
 * to the player's first hero.
 */
#include "Logics/Jorvane/JorvanePackets.h"
#include "Platform/Random.h"
#include "Resources/Constants/CONST_JORVANE.h"
#include "devserver/TableCells.h"
#include "devserver/Talents.h"
#include "devserver/Veteran.h"
#include "devserver/game/On.h"

using namespace CONST_CHARACTER;
using namespace CONST_NETWORK;

namespace {
constexpr quint32 REFUSAL_GateBefore = 110;
constexpr quint32 NODE_First = 10000001, POINTS_Training = 20, POINTS_Veteran = 300, CLAIM_Plain = 1, CLAIM_Sure = 3;
constexpr qsizetype CHESTS = 4;
constexpr int PERCENT_Another = 30; // chest, as long as there is a place for it

struct TGates {
    TJorvaneMissionPacket Mission;
    TJorvaneChestsPacket Waiting;
    // Kind is needed again when the chests are opened, because the points depend on it. Doubles
    // starts at 0 and an even count wins: the first common try doubles, the second doesn't, the
    // third does.
    quint32 Kind = 0, Doubles = 0; // of the training; every second common double succeeds
    explicit TGates(const Player& player) {
        if (IsVeteran(player)) Mission.GodStoreCount = POINTS_Veteran;
    }
    // Chests that still wait and the points stay, so what was trained yesterday can be opened
    // today.
    void NewDay() { Mission.PiShanCount = Mission.PiShanBuyCount = 0; }
    void Fields(FieldVisitor& v) { v("Mission", Mission)("Waiting", Waiting)("Kind", Kind)("Doubles", Doubles); }
    static TGates& Of(Player& player) { return player.State<TGates>(u"Gates"_s); }
};

// Those whose runes are all open, in their order.
QList<TCells> FullGates(Player& player) {
    const quint32 last = TGates::Of(player).Mission.OpenedLastId;
    QList<TCells> gates = TableRows(u"Jorvane_Mission"_s);
    // A gate drops out as soon as one of its runes lies beyond the last open one. With
    // OpenedLastId at 0 that removes each gate that has a rune.
    for (const TCells& node : TableRows(u"Jorvane_Attr"_s))
        if (node[u"Id"_s].toUInt() > last)
            gates.removeIf([&](const TCells& gate) { return gate[u"Id"_s] == node[u"MajorType"_s]; });
    return gates;
}

// The runes open one after the other, and a gate after the one before it.
void OpenNode(Player& player, quint32 gate) {
    TJorvaneMissionPacket& mission = TGates::Of(player).Mission;
    // 0 means that no rune is open yet; from then on the identifiers have to follow each other
    // without a gap.
    const quint32 next = mission.OpenedLastId ? mission.OpenedLastId + 1 : NODE_First;
    const auto row = TableCells(u"Jorvane_Attr"_s)[next];
    const quint32 cost = row[u"Consumption"_s].toUInt();
    if (player.Level() < TableCells(u"Jorvane_Mission"_s)[gate][u"Level"_s].toUInt())
        throw Refusal{Refusal::LevelTooLow};
    if (row.isEmpty()) throw Refusal{Refusal::Highest};
    // The client names only the gate. If the next rune belongs to another one, an earlier gate
    // isn't full yet or this one already is.
    if (row[u"MajorType"_s].toUInt() != gate) throw Refusal{REFUSAL_GateBefore};
    // Checked before the subtraction, as the points are unsigned and would wrap around below 0.
    if (mission.GodStoreCount < cost) throw Refusal{Refusal::NoPoints};
    mission.GodStoreCount -= cost;
    mission.OpenedLastId = next;
    // The bonuses are counted from OpenedLastId, so it has to be set before they are worked out
    // again.
    player.WorkOut();
    // If the rune after this one belongs to another gate, or there is none, this was the last rune
    // of its gate.
    if (TableCells(u"Jorvane_Attr"_s)[next + 1][u"MajorType"_s] != row[u"MajorType"_s]) UseGateTalent(player);
}

TJorvaneChestsPacket Train(Player& player, quint32 kind) {
    TGates& gates = TGates::Of(player);
    TJorvaneMissionPacket& mission = gates.Mission;
    // The kinds count from 1, as kind - 1 is the index into the costs. Chests that still wait must
    // be opened first, or the new ones would replace them.
    if (kind < 1 || kind > std::size(CONST_JORVANE::COSTS) || !gates.Waiting.Chests.isEmpty())
        throw Refusal{Refusal::Failed};
    if (mission.PiShanCount >= Config(CONST_JORVANE::JorvaneMoRenOpenCount).ToUInt() + mission.PiShanBuyCount)
        throw Refusal{Refusal::NoMoreToday};
    const bool gold = Config(CONST_JORVANE::COSTTYPES[kind - 1]).ToUInt() != 0;
    // The price goes by the trainings already done today, so it is read before the count rises:
    // the first one takes the price at index 0.
    player.Pay(gold ? BASEINFOINDEX_Gold : BASEINFOINDEX_SilverCoin,
               ConfigAt(CONST_JORVANE::COSTS[kind - 1], mission.PiShanCount));
    ++mission.PiShanCount;
    gates.Kind = kind;
    // Both amounts grow with the kind: for kind 2 the silver chest holds 1000, the other one 10.
    const TJorvaneChest silver{1, {{0, 0, 500 * kind}}};
    // Two chests are certain. Each further one comes with 30 in 100 and the first miss ends it, so
    // there are two in 70 of 100 cases, three in 21 and four in 9.
    gates.Waiting.Chests = {silver, {2, {{0, 1, 5 * kind}}}};
    while (gates.Waiting.Chests.size() < CHESTS && Random::Below(100) < PERCENT_Another) gates.Waiting.Chests += silver;
    return gates.Waiting;
}

void BuyAttempt(Player& player, quint32 count) {
    TJorvaneMissionPacket& mission = TGates::Of(player).Mission;
    const quint32 most = TableCells(u"VipConfig"_s)[player.Character.VipLevel][u"AddJorvaneTimes"_s].toUInt();
    // One attempt at a time, because the price depends on how many he has bought today. The VIP
    // level sets how many he may buy.
    if (count != 1 || mission.PiShanBuyCount >= most) throw Refusal{Refusal::NoMoreToday};
    player.Pay(BASEINFOINDEX_Gold, ConfigAt(CONST_JORVANE::JorvaneBuyCountGoldCount, mission.PiShanBuyCount));
    ++mission.PiShanBuyCount;
}

// What the chests hold; for gold he may double it, or surely doubles it.
TJorvaneDoublePacket Open(Player& player, quint32 claim) {
    TGates& gates = TGates::Of(player);
    if (gates.Waiting.Chests.isEmpty()) throw Refusal{Refusal::Failed};
    if (claim != CLAIM_Plain)
        player.Pay(BASEINFOINDEX_Gold, Config(claim == CLAIM_Sure ? CONST_JORVANE::JorvaneBiDingFanBeiGoldCount
                                                                  : CONST_JORVANE::JorvanePuTongFanBeiGoldCount)
                                           .ToUInt());
    // The count moves only on a common try; a plain or a sure claim leaves the order of wins and
    // misses as it is.
    const bool doubled = claim == CLAIM_Sure || (claim != CLAIM_Plain && gates.Doubles++ % 2 == 0);
    // The exchange empties the waiting list before the first reward is given, so the same chests
    // can't be opened again, and he may train once more.
    for (const TJorvaneChest& chest : std::exchange(gates.Waiting.Chests, {}))
        for (const auto& reward : chest.Rewards)
            player.Reward({{reward.Type, reward.Identifier, reward.Count * (doubled ? 2 : 1)}});
    // Doubling doesn't touch the points: kind 2 brings 40 either way.
    gates.Mission.GodStoreCount += POINTS_Training * gates.Kind;
    return {doubled, claim};
}
} // namespace

quint32 GateTalent(Player& player) {
    const QList<TCells> gates = FullGates(player);
    const quint32 profession = TableCells(u"BaseHero"_s)[player.Heros[0].Hero.Identifier][u"Profession"_s].toUInt();
    // The last full gate alone decides. Its entries are pairs of profession and talent, and 0 is
    // returned if none fits the first hero.
    for (const Value& talent : EntriesOf(gates.isEmpty() ? QString() : gates.last()[u"HeroTalent"_s]))
        if (talent[0].ToUInt() == profession) return talent[1].ToUInt();
    return 0;
}

void AnswersJorvane(GameAnswers& answers) {
    Player::Strengthen(u"Gates"_s, [](Player& player, const THeroRecordPacket& hero, Player::TValues& values) {
        // Compared by address, so a second hero with equal data wouldn't get the bonuses.
        if (&hero != &player.Heros[0]) return;
        const quint32 last = TGates::Of(player).Mission.OpenedLastId;
        const auto& nodes = TableCells(u"Jorvane_Attr"_s);
        for (quint32 node = NODE_First; node <= last && nodes.contains(node); ++node)
            Player::AddBonuses(values, nodes[node][u"AddAttr"_s]);
        for (const TCells& gate : FullGates(player)) Player::AddBonuses(values, gate[u"AddAttr"_s]);
    });
    // Their button glows as long as he can train, also before he opens them.
    const auto tell = [](Player& player) { player.Send(PACKETID_S2C_Jorvane_Mission, TGates::Of(player).Mission); };
    const auto answer = [=](GamePlayer& connection) { tell(Player::Of(connection)); };
    answers.Enter(answer);
    Player::EachDay(u"Jorvane"_s, [=](Player& player, qint32) { tell(player); });
    answers.Answer(PACKETID_C2S_Jorvane_Mission, answer);
    On(answers, Exchange<quint32>{PACKETID_C2S_Jorvane_Open_Gates, PACKETID_S2C_Jorvane_Open_Gates}, OpenNode);
    On(answers,
       Exchange<quint32, TJorvaneChestsPacket>{PACKETID_C2S_Jorvane_Blast_Cliffs, PACKETID_S2C_Jorvane_Blast_Cliffs},
       Train);
    On(answers, Exchange<quint32>{PACKETID_C2S_Jorvane_Buy_Tms, PACKETID_S2C_Jorvane_Buy_Tms}, BuyAttempt);
    On(answers,
       Exchange<quint32, TJorvaneDoublePacket>{PACKETID_C2S_Jorvane_Blast_Double, PACKETID_S2C_Jorvane_Blast_Double},
       Open);
    // This only shows the waiting chests and the points; nothing is given or changed here.
    answers.Answer(PACKETID_C2S_Jorvane_Blast_Award, [](GamePlayer& connection) {
        const TGates& gates = TGates::Of(Player::Of(connection));
        connection.Send(PACKETID_S2C_Jorvane_Blast_Award,
                        TJorvaneAwardPacket{gates.Waiting, 0, gates.Mission.GodStoreCount});
    });
}
