#include "Processors/Game/Lobby/Counter/CounterPackets.h"
#include "Resources/Constants/CONST_COUNTER.h"
#include "devserver/Player.h"
#include "devserver/game/GameAnswers.h"

using namespace CONST_NETWORK;

namespace {
qint32 Count(const Player& player, quint32 key) {
    const bool gold = key == CONST_COUNTER::KEY_Recharge || key == CONST_COUNTER::KEY_FirstRecharge;
    return gold ? qint32(player.Recharged) : player.Counters.value(key);
}
} // namespace

void AnswersCounter(GameAnswers& answers) {
    answers.Answer<TCounterRequest>(PACKETID_CS_Counter_CounterReq,
                                    [](GamePlayer& player, const TCounterRequest& request) {
                                        TCounterReply reply;
                                        for (const quint32 key : request.Keys) reply.Counters.append({key, quint32(Count(Player::Of(player), key))});
                                        player.Send(PACKETID_SC_Counter_CounterRet, reply);
                                    });
}
