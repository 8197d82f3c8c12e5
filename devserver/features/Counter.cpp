#include "Processors/Game/Lobby/Counter/CounterPackets.h"
#include "devserver/Player.h"
#include "devserver/game/GameAnswers.h"

using namespace CONST_NETWORK;

void AnswersCounter(GameAnswers& answers) {
    answers.Answer<TCounterRequest>(
        PACKETID_CS_Counter_CounterReq, [](GamePlayer& player, const TCounterRequest& request) {
            TCounterReply reply;
            for (const quint32 key : request.Keys)
                reply.Counters.append({key, quint32(Player::Of(player).Counters.value(key))});
            player.Send(PACKETID_SC_Counter_CounterRet, reply);
        });
}
