/*
 * Runs the tavern, where a player pays for games against guests and wins souls, or gets silver
 * back when he loses. Begin either lays a table, whose guests are then played one at a time, or
 * plays ten games at once. Souls in turn pay for heroes, cards or souls of another kind. The open
 * table and the log of past games are kept per player, and the room decides who may enter, what it
 * costs and which guests come.
 */
#include "Logics/Tavern/TavernPackets.h"
#include "Platform/Random.h"
#include "Processors/Game/Lobby/Growth/DizozHero/TProcessorDizozHero.h"
#include "Processors/Game/Lobby/Heroes/Tavern/TavernRequests.h"
#include "devserver/Deeds.h"
#include "devserver/Hostel.h"
#include "devserver/TableCells.h"
#include "devserver/World.h"
#include "devserver/game/On.h"
#include "devserver/scenes/Village.h"

using namespace CONST_CHARACTER;
using namespace CONST_NETWORK;

namespace {
constexpr quint8 MODE_Golden = 1, MODE_Ten = 2, MODE_TenWin = 3;
// Chances out of 100, compared with a draw below 100, so PERCENT_Sure can't lose.
constexpr int PERCENT_Won = 50, PERCENT_Golden = 75, PERCENT_Sure = 100;
constexpr quint32 PAY_Gold = 1; // of content/tables/Tavern_PayConfig.txt
constexpr qsizetype LINES_Log = 20;
constexpr quint32 SOULTYPE_First = 3, SOULS_PerSoul = 10;

struct TGamesPacket {
    quint8 Mode = 0;
    QList<TMoraPacket> Games;
    template <class V> void Fields(V& v) { v("Mode", Mode)("Games", As<Counted<quint16>>(Games)); }
};

// Guests of his choice, whom he has paid for: they wait for him, also after a new login.
struct TTable {
    quint8 Mode = 0;
    QList<quint32> Guests;
    void Fields(FieldVisitor& v) { v("Mode", Mode)("Guests", Guests); }
    static TTable& Of(Player& player) { return player.State<TTable>(u"TavernTable"_s); }

    // Guests on the table haven't been played yet. They are sent in the form of games that are
    // neither won nor paid back.
    TGamesPacket Games() const {
        TGamesPacket games{Mode, {}};
        for (const quint32 guest : Guests) games.Games += {guest, false, 0};
        return games;
    }
};

// The games of before, the oldest first.
struct TGameReports {
    QList<TReportList> Games;
    template <class V> void Fields(V& v) { v("Games", As<Counted<quint16>>(Games)); }
    static TGameReports& Of(Player& player) { return player.State<TGameReports>(u"TavernLog"_s); }
};

quint32 SoulIndex(quint32 type) { // of the base information; the kinds follow one another
    constexpr quint32 indexes[] = {BASEINFOINDEX_BlueSoul, BASEINFOINDEX_PurpleSoul, BASEINFOINDEX_GoldSoul,
                                   BASEINFOINDEX_OrangeSoul};
    // Kinds 3 to 6 are valid and give indexes 0 to 3. The lower bound matters as much as the upper
    // one: the numbers are unsigned, and 2 - 3 would wrap to a huge index.
    if (type < SOULTYPE_First || type >= SOULTYPE_First + std::size(indexes)) throw Refusal{Refusal::Failed};
    return indexes[type - SOULTYPE_First];
}

TMoraSoul SoulOf(quint32 guest) {
    const Value soul = Value::FromJsonOrNone(TableCells(u"Tavern_Warrior"_s)[guest][u"Awardsoul"_s]);
    return {soul[u"type"].ToUInt(), soul[u"value"].ToUInt()};
}

// One game against a guest: souls, or some of the money back.
TMoraPacket Play(Player& player, quint32 guest, int percent = PERCENT_Won) {
    const auto row = TableCells(u"Tavern_Warrior"_s)[guest];
    if (row.isEmpty()) throw Refusal{Refusal::Failed};
    // Decided by one draw. ReturnMoney is filled in for a victory too, but is paid out just after
    // a defeat.
    const TMoraPacket game{guest, Random::Below(100) < percent, row[u"ReturnValue"_s].toUInt()};
    if (game.IsMoraWin) player.Earn(SoulIndex(SoulOf(guest).SoulType), SoulOf(guest).SoulCount);
    else player.Earn(BASEINFOINDEX_SilverCoin, game.ReturnMoney);
    Did(player, DEED_Tavern);
    return game;
}

// A room that lets the player in, and whom he meets there.
struct TRoom {
    const TCells Row;
    QList<quint32> Guests;

    // The checks sit in the constructor, so whoever holds a room knows that it exists and that the
    // player meets its level and VIP demands. Both callers build it before they take money.
    TRoom(const Player& player, quint32 identifier) : Row(TableCells(u"Tavern_Grade"_s)[identifier]) {
        if (Row.isEmpty()) throw Refusal{Refusal::Failed};
        if (player.Level() < Row[u"Level"_s].toUInt() || player.Character.VipLevel < Cell(u"Vips"_s)[0].ToUInt())
            throw Refusal{Refusal::LevelTooLow};
        // A guest belongs here if his Grade is among the strengths the room lists.
        const QList<Value> strengths = Cell(u"WineLv"_s)[u"wineLv"].AsList();
        for (const auto& [guest, row] : TableCells(u"Tavern_Warrior"_s).asKeyValueRange())
            if (std::ranges::any_of(strengths,
                                    [&](const Value& each) { return each.ToUInt() == row[u"Grade"_s].toUInt(); }))
                Guests += guest;
        // The order matters: ClearTable takes the last guest, the one with the highest number, as
        // the best.
        std::ranges::sort(Guests);
    }
    Value Cell(const QString& name) const { return Value::FromJsonOrNone(Row[name]); }
    void Pay(Player& player, quint8 mode) const {
        // The game mode is the position in PayConfigs, which leads to the row with the price.
        // Types other than PAY_Gold are paid in silver.
        const auto price = TableCells(u"Tavern_PayConfig"_s)[Cell(u"PayConfigs"_s)[mode].ToUInt()];
        if (price.isEmpty()) throw Refusal{Refusal::Failed};
        const bool gold = Value::FromJsonOrNone(price[u"Types"_s])[u"type"].ToUInt() == PAY_Gold;
        player.Pay(gold ? BASEINFOINDEX_Gold : BASEINFOINDEX_SilverCoin, price[u"Value"_s].toUInt());
    }
};

void Write(Player& player, quint8 mode, const TMoraSoul& souls) {
    auto& games = TGameReports::Of(player).Games;
    games.append({souls, Now(), mode});
    // One line is added at a time, so dropping one is enough: the 21st pushes out the oldest.
    if (games.size() > LINES_Log) games.removeFirst();
}

// Guests to play with, or ten games at once.
TGamesPacket Begin(Player& player, const TTavernGameRequest& wanted) {
    const TRoom room(player, wanted.Room);
    room.Pay(player, wanted.Mode);
    // Modes below MODE_Ten just lay the table and play nothing yet. The new table replaces the old
    // one, together with guests still waiting there.
    if (wanted.Mode < MODE_Ten) return (TTable::Of(player) = {wanted.Mode, room.Guests}).Games();
    TGamesPacket games{wanted.Mode, {}};
    QMap<quint32, quint32> won; // by the kind of soul
    // The guests take turns. With 4 of them, the first two are played three times and the others
    // twice.
    for (qsizetype i = 0; i < 10; ++i) {
        games.Games +=
            Play(player, room.Guests[i % room.Guests.size()], wanted.Mode == MODE_TenWin ? PERCENT_Sure : PERCENT_Won);
        if (!games.Games.last().IsMoraWin) continue;
        const TMoraSoul soul = SoulOf(games.Games.last().TavernHeroId);
        won[soul.SoulType] += soul.SoulCount;
    }
    // The log gets one line for each kind of soul: victories worth 5 and 5 of one kind and 3 of
    // another make two lines, 10 and 3. Ten defeats still leave a line, with no souls in it.
    if (won.isEmpty()) Write(player, wanted.Mode, {});
    for (const auto& [kind, count] : won.asKeyValueRange()) Write(player, wanted.Mode, {kind, count});
    return games;
}

TMoraPacket PlayAtTable(Player& player, quint32 guest) {
    TTable& table = TTable::Of(player);
    // Removing the guest first makes sure that he is played once for the money paid. The mode
    // stored with the table still decides the chance.
    if (!table.Guests.removeOne(guest)) throw Refusal{Refusal::Failed};
    return Play(player, guest, table.Mode == MODE_Golden ? PERCENT_Golden : PERCENT_Won);
}

// All souls of the room's best guest at once.
TMoraSoul ClearTable(Player& player, const TTavernGameRequest& wanted) {
    const TRoom room(player, wanted.Room);
    // Rooms have to allow this shortcut. No game is drawn: the souls of ten victories are granted
    // outright, and the deed counts once.
    if (room.Row[u"IsViolent"_s].toUInt() == 0) throw Refusal{Refusal::Failed};
    room.Pay(player, wanted.Mode);
    TMoraSoul souls = SoulOf(room.Guests.last());
    souls.SoulCount *= 10;
    player.Earn(SoulIndex(souls.SoulType), souls.SoulCount);
    Write(player, wanted.Mode, souls);
    Did(player, DEED_Tavern);
    return souls;
}

// The higher self of one of his heroes waits in the hostel.
void Enlist(Player& player, const THeroEnlistRequest& wanted) {
    const auto row = TableCells(u"ChangeHero"_s)[wanted.Hero];
    if (row.isEmpty() || !HasHero(player, wanted.Hero)) throw Refusal{Refusal::Failed};
    const auto needs = RewardsOf(row[wanted.Kind == 1 ? u"AskNeed"_s : u"AskOriginalNeed"_s], {});
    if (needs.isEmpty()) throw Refusal{Refusal::Failed};
    // The needs are checked before Engage and spent after it. Engage can refuse, and the materials
    // must still be there in that case.
    for (const TRewardPacket& need : needs)
        if (player.Items.Count(need.ID) < need.Count) throw Refusal{Refusal::NoItems};
    if (!Engage(player, row[u"UpHeroID"_s].toUInt())) throw Refusal{Refusal::Failed};
    for (const TRewardPacket& need : needs) player.Spend(need.ID, need.Count);
}

TTavernRecruitPacket Recruit(Player& player, quint32 hero) {
    for (const auto& [guest, row] : TableCells(u"Tavern_Warrior"_s).asKeyValueRange()) {
        if (row[u"AwardId"_s].toUInt() != hero) continue;
        // Leads to the refusal below, the same one he gets when no guest awards this hero.
        if (HasHero(player, hero)) break;
        // The price is paid in the kind of soul that this guest gives when beaten.
        player.Pay(SoulIndex(SoulOf(guest).SoulType), row[u"RecruitSoul"_s].toUInt());
        return {hero, 0, 0, player.Enlist(hero).Hero.Level, {}};
    }
    throw Refusal{Refusal::Failed};
}

void BuyCards(Player& player, const TTavernCardRequest& wanted) {
    const auto row = TableCells(u"Exchange_ExpCard"_s)[wanted.Card];
    if (row.isEmpty() || wanted.Count == 0) throw Refusal{Refusal::Failed};
    // Multiplied in 64 bits: a price of 100000 for 50000 cards is 5000000000, which 32 bits would
    // cut down to a much smaller sum.
    player.Pay(SoulIndex(row[u"Quality"_s].toUInt()), row[u"Value"_s].toULongLong() * wanted.Count);
    player.Give(row[u"Item"_s].toUInt(), wanted.Count);
}

TTavernSoulPacket ChangeSouls(Player& player, const TTavernSoulRequest& wanted) {
    // For 37 souls he gains 3 and pays 30, so the other 7 stay with him. Fewer than 10 gain
    // nothing and are refused, and so is changing a kind into itself.
    const quint32 gained = wanted.Count / SOULS_PerSoul, paid = gained * SOULS_PerSoul; // no part of one is lost
    if (gained == 0 || SoulIndex(wanted.From) == SoulIndex(wanted.To)) throw Refusal{Refusal::Failed};
    player.Pay(SoulIndex(wanted.From), paid);
    player.Earn(SoulIndex(wanted.To), gained);
    return {wanted.From, paid, wanted.To, gained};
}
} // namespace

void AnswersTavern(GameAnswers& answers) {
    answers.Answer(PACKETID_CS_Enter_Tavern, [](GamePlayer& connection) {
        Player& player = Player::Of(connection);
        // He leaves the village before the tavern opens. The answer carries the guests still
        // waiting at his table, so he can go on where he stopped.
        Village::Leave(player);
        connection.Send(PACKETID_SC_Enter_Tavern, quint32(0), TTable::Of(player).Games());
    });
    On(answers, Exchange<TNothing, TGameReports>{PACKETID_CS_TavernReportListReq, PACKETID_SC_TavernReportListRet},
       TGameReports::Of);
    On(answers, Exchange<TTavernGameRequest, TGamesPacket>{PACKETID_CS_TavernMoraReq, PACKETID_SC_TavernMoraRet},
       Begin);
    On(answers, Exchange<quint32, TMoraPacket>{PACKETID_CS_TavernNormalMoraReq, PACKETID_SC_TavernNormalMoraRet},
       PlayAtTable);
    On(answers,
       Exchange<TTavernGameRequest, TMoraSoul>{PACKETID_CS_TavernOneKeyViolentReq, PACKETID_SC_TavernOneKeyViolentRet},
       ClearTable);
    On(answers, Exchange<quint32, TTavernRecruitPacket>{PACKETID_CS_TavernRecruitReq, PACKETID_SC_TavernRecruitRet},
       Recruit);
    On(answers, TavernCardBuy, BuyCards);
    On(answers,
       Exchange<TTavernSoulRequest, TTavernSoulPacket>{PACKETID_CS_Common_TavernChangeSoul_Req,
                                                       PACKETID_SC_Common_TavernChangeSoul_Ret},
       ChangeSouls);

    On(answers, Exchange<THeroEnlistRequest>{PACKETID_CS_HeroSLevel_EnlistReq, PACKETID_SC_HeroSLevel_EnlistRet},
       Enlist);
}
