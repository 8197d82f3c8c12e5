#include "Logics/Tavern/TavernPackets.h"
#include "Processors/Game/Lobby/DizozHero/TProcessorDizozHero.h"
#include "Processors/Game/Lobby/Tavern/TavernRequests.h"
#include "devserver/Deeds.h"
#include "devserver/TableCells.h"
#include "devserver/game/On.h"

using namespace CONST_CHARACTER;
using namespace CONST_NETWORK;

namespace {
constexpr quint32 GUESTS = 4; // of content/tables/Tavern_Warrior.txt
constexpr quint8 MODE_Advance = 1, MODE_Ten = 2, MODE_TenWin = 3;
constexpr quint32 PAY_Silver = 1, PAY_Gold = 2; // rows of content/tables/Tavern_PayConfig.txt
constexpr quint32 SOULTYPE_First = 3, SOULS_PerSoul = 10;

struct TGamesPacket {
    quint8 Mode = 0;
    QList<TMoraPacket> Games;
    template <class V> void Fields(V& v) { v("Mode", Mode)("Games", As<Counted<quint16>>(Games)); }
};

struct TLuck {
    quint32 Games = 0; // every second one is won
    void Fields(FieldVisitor& v) { v("Games", Games); }
};

quint32 SoulIndex(quint32 type) { // of the base information; the kinds follow one another
    constexpr quint32 indexes[] = {BASEINFOINDEX_BlueSoul, BASEINFOINDEX_PurpleSoul, BASEINFOINDEX_GoldSoul,
                                   BASEINFOINDEX_OrangeSoul};
    if (type < SOULTYPE_First || type >= SOULTYPE_First + std::size(indexes)) throw Refusal{Refusal::Failed};
    return indexes[type - SOULTYPE_First];
}

void PayRound(Player& player, quint32 kind, quint32 games = 1) {
    const quint32 price = TableCells(u"Tavern_PayConfig"_s)[kind][u"Value"_s].toUInt();
    player.Pay(kind == PAY_Gold ? BASEINFOINDEX_Gold : BASEINFOINDEX_SilverCoin, quint64(price) * games);
}

TMoraSoul SoulOf(quint32 guest) {
    const Value soul = Value::FromJsonOrNone(TableCells(u"Tavern_Warrior"_s)[guest][u"Awardsoul"_s]);
    return {soul[u"type"].ToUInt(), soul[u"value"].ToUInt()};
}

// One game against a guest: souls, or some of the money back.
TMoraPacket Play(Player& player, quint32 guest, bool wins = false) {
    const auto row = TableCells(u"Tavern_Warrior"_s)[guest];
    if (row.isEmpty()) throw Refusal{Refusal::Failed};
    const TMoraPacket game{guest, wins || player.State<TLuck>(u"Tavern"_s).Games++ % 2 == 1,
                           row[u"ReturnValue"_s].toUInt()};
    if (game.IsMoraWin) player.Earn(SoulIndex(SoulOf(guest).SoulType), SoulOf(guest).SoulCount);
    else player.Earn(BASEINFOINDEX_SilverCoin, game.ReturnMoney);
    Did(player, DEED_Tavern);
    return game;
}

// Guests to play with, or ten games at once.
TGamesPacket Begin(Player& player, quint8 mode) {
    TGamesPacket games{mode, {}};
    const bool gold = mode == MODE_Advance || mode == MODE_TenWin;
    PayRound(player, gold ? PAY_Gold : PAY_Silver, mode < MODE_Ten ? 1 : 10);
    if (mode < MODE_Ten)
        for (quint32 guest = 1; guest <= GUESTS; ++guest) games.Games += {guest, false, 0};
    else
        for (quint32 i = 0; i < 10; ++i) games.Games += Play(player, i % GUESTS + 1, mode == MODE_TenWin);
    return games;
}

TTavernRecruitPacket Recruit(Player& player, quint32 hero) {
    for (const auto& [guest, row] : TableCells(u"Tavern_Warrior"_s).asKeyValueRange()) {
        if (row[u"AwardId"_s].toUInt() != hero) continue;
        if (player.Hero(hero)) break;
        player.Pay(SoulIndex(SoulOf(guest).SoulType), row[u"RecruitSoul"_s].toUInt());
        player.Join(hero, 1);
        return {hero, 0, 0, 1, {}};
    }
    throw Refusal{Refusal::Failed};
}

void BuyCards(Player& player, const TTavernCardRequest& wanted) {
    const auto row = TableCells(u"Exchange_ExpCard"_s)[wanted.Card];
    if (row.isEmpty() || wanted.Count == 0) throw Refusal{Refusal::Failed};
    player.Pay(SoulIndex(row[u"Quality"_s].toUInt()), row[u"Value"_s].toULongLong() * wanted.Count);
    player.Give(row[u"Item"_s].toUInt(), wanted.Count);
}

TTavernSoulPacket ChangeSouls(Player& player, const TTavernSoulRequest& wanted) {
    const quint32 gained = wanted.Count / SOULS_PerSoul;
    if (gained == 0 || SoulIndex(wanted.From) == SoulIndex(wanted.To)) throw Refusal{Refusal::Failed};
    player.Pay(SoulIndex(wanted.From), wanted.Count);
    player.Earn(SoulIndex(wanted.To), gained);
    return {wanted.From, wanted.Count, wanted.To, gained};
}
} // namespace

void AnswersTavern(GameAnswers& answers) {
    answers.Answer(PACKETID_CS_Enter_Tavern,
                   [](GamePlayer& player) { player.Send(PACKETID_SC_Enter_Tavern, quint32(0), TGamesPacket()); });
    answers.Answer(PACKETID_CS_TavernReportListReq,
                   [](GamePlayer& player) { player.Send(PACKETID_SC_TavernReportListRet, quint32(0), quint16(0)); });
    On(answers, Exchange<quint8, TGamesPacket>{PACKETID_CS_TavernMoraReq, PACKETID_SC_TavernMoraRet}, Begin);
    On(answers, Exchange<quint32, TMoraPacket>{PACKETID_CS_TavernNormalMoraReq, PACKETID_SC_TavernNormalMoraRet},
       [](Player& player, quint32 guest) { return Play(player, guest); });
    On(answers, Exchange<TNothing, TMoraSoul>{PACKETID_CS_TavernOneKeyViolentReq, PACKETID_SC_TavernOneKeyViolentRet},
       [](Player& player) {
           PayRound(player, PAY_Gold, 10);
           TMoraSoul souls = SoulOf(GUESTS);
           souls.SoulCount *= 10;
           player.Earn(SoulIndex(souls.SoulType), souls.SoulCount);
           return souls;
       });
    On(answers, Exchange<quint32, TTavernRecruitPacket>{PACKETID_CS_TavernRecruitReq, PACKETID_SC_TavernRecruitRet},
       Recruit);
    On(answers, Exchange<TTavernCardRequest>{PACKETID_CS_TavernChangeCardReq, PACKETID_SC_TavernChangeCardRet},
       BuyCards);
    On(answers,
       Exchange<TTavernSoulRequest, TTavernSoulPacket>{PACKETID_CS_Common_TavernChangeSoul_Req,
                                                       PACKETID_SC_Common_TavernChangeSoul_Ret},
       ChangeSouls);

    answers.Answer<THeroEnlistRequest>(
        PACKETID_CS_HeroSLevel_EnlistReq,
        [](GamePlayer& player, const THeroEnlistRequest&) { player.Send(PACKETID_SC_HeroSLevel_EnlistRet, 0); });
}
