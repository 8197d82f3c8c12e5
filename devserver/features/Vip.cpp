#include "devserver/game/GameAnswers.h"

using namespace CONST_NETWORK;

void AnswersVip(GameAnswers& answers) {
    answers.Answer(PACKETID_CS_Vip_ReceiveReq,
                   [](GamePlayer& player) { player.Send(PACKETID_SC_Vip_ReceiveRet, 0, quint16(0)); });
}
