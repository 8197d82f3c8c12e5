/*
 * Tells the client the values of the counters it asks for by key. CountOf works some of them out
 * at each request, from player.Recharged, the heroes or their worn pieces, and reads the others
 * from player.Counters. The reply pairs each key with its count, in the order asked.
 */
#include "Processors/Game/Lobby/Shell/Counter/CounterPackets.h"
#include "Resources/Constants/CONST_COUNTER.h"
#include "devserver/Counts.h"
#include "devserver/TableCells.h"
#include "devserver/game/GameAnswers.h"

using namespace CONST_COUNTER;
using namespace CONST_NETWORK;

namespace {
constexpr quint32 QUALITY_Purple = 4, QUALITY_Gold = 5;

// The quality has to match exactly, while the level is a minimum: a gold hero of level 50 doesn't
// count for the purple keys.
quint32 Heros(const Player& player, quint32 quality, quint32 level) {
    return quint32(std::ranges::count_if(player.Heros, [&](const THeroRecordPacket& each) {
        return TableCells(u"BaseHero"_s)[each.Hero.OrigionId][u"Quality"_s].toUInt() == quality &&
               each.Hero.Level >= level;
    }));
}
// Counts pieces, not heroes: one hero wearing three pieces of a sufficient level adds 3. The level
// is the piece's own from the Article table, not the hero's.
quint32 WornPieces(const Player& player, quint32 level) {
    quint32 count = 0;
    for (const THeroRecordPacket& hero : player.Heros)
        count += quint32(std::ranges::count_if(hero.Worn, [&](const TWornPacket& each) {
            return TableCells(u"Article"_s)[each.Piece.IDTemplate][u"Level"_s].toUInt() >= level;
        }));
    return count;
}
} // namespace

quint32 CountOf(const Player& player, quint32 key) {
    switch (key) {
    case KEY_Recharge:
    case KEY_FirstRecharge:
        return player.Recharged;
    case KEY_PurpleNinja_lv30:
        return Heros(player, QUALITY_Purple, 30);
    case KEY_PurpleNinja_lv50:
        return Heros(player, QUALITY_Purple, 50);
    case KEY_GoldNinja:
        return Heros(player, QUALITY_Gold, 1);
    case KEY_Equipment_Lv30:
        return WornPieces(player, 30);
    case KEY_Equipment_Lv50:
        return WornPieces(player, 50);
    default:
        // A key that has no entry gives 0, and value() doesn't add one.
        return quint32(player.Counters.value(key));
    }
}

void AnswersCounter(GameAnswers& answers) {
    answers.Answer<TCounterRequest>(PACKETID_CS_Counter_CounterReq,
                                    [](GamePlayer& player, const TCounterRequest& request) {
                                        TCounterReply reply;
                                        for (const quint32 key : request.Keys)
                                            reply.Counters.append({key, CountOf(Player::Of(player), key)});
                                        player.Send(PACKETID_SC_Counter_CounterRet, reply);
                                    });
}
