/*
 * Hands the catching of slaves to the shared masters code under the key "Slave", and adds a
 * ranking of rivals and player and the purchase of another catch.
 */
#include "Processors/Game/Lobby/Social/Slave/SlavePackets.h"
#include "devserver/Ladders.h"
#include "devserver/Masters.h"
#include "devserver/game/On.h"

namespace {
constexpr Text Feature = u"Slave";
constexpr qint32 COUNT_Best = 12;
} // namespace

void AnswersSlave(GameAnswers& answers) {
    AnswerMasters(answers, {Feature, [](quint32 packet) { return SlavePacket(packet); }, true});
    On(answers, SlaveRank, [](Player& player, qint32 kind) {
        TSlaveRanks ranks{kind, {}};
        for (const TRivalPlayer& rival : RivalPlayers(player).first(COUNT_Best))
            ranks.Ranks.append({0, rival.Name, rival.Server, COUNT_Best - qint32(rival.Identifier)});
        ranks.Ranks.append({0, player.Character.NickName, u"Servidor 1"_s, qint32(CaughtToday(player, Feature))});
        // The player was appended last and the sort is stable, so he stands behind rivals with an
        // equal count: with 5 catches he follows the rival whose Identifier is 7.
        std::ranges::stable_sort(ranks.Ranks, std::greater(), &TSlaveRank::Count);
        for (qint32 i = 0; i < ranks.Ranks.size(); ++i) ranks.Ranks[i].Rank = i + 1;
        return ranks;
    });
    On(answers, SlaveBuy, [](Player& player) { BuyCatch(player, Feature); });
}
