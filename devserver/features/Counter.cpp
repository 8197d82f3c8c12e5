#include "Processors/Game/Lobby/Counter/CounterPackets.h"
#include "devserver/game/GameAnswers.h"

using namespace CONST_NETWORK;

// Nothing was done yet today.
void AnswersCounter(GameAnswers& answers) {
    answers.Answer<TCounterRequest>(PACKETID_CS_Counter_CounterReq,
                                    [](GamePlayer& player, const TCounterRequest& request) {
                                        TCounterReply reply;
                                        for (const quint32 key : request.Keys) reply.Counters.append({key, 0});
                                        player.Send(PACKETID_SC_Counter_CounterRet, reply);
                                    });
}
