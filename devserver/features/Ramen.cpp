#include "Logics/Ramen/RamenPackets.h"
#include "devserver/game/GameAnswers.h"

using namespace CONST_NETWORK;

void AnswersRamen(GameAnswers& answers) {
    answers.Answer(PACKETID_CS_Ramen_QueryInfoReq, [](GamePlayer& player) {
        // level, experience, sends used, rewards, last send; then the friends: none
        player.Send(PACKETID_SC_Ramen_QueryInfoRet, 0, 3u, 250u, 1u, 1u, 0u, quint16(0));
    });
    answers.Answer<TRamenSend>(PACKETID_CS_Ramen_SendMaterialReq, [](GamePlayer& player, const TRamenSend& send) {
        const TRamenRewards rewards{{{0, 0, 200}}};
        if (send.Target == 0)
            player.Send(PACKETID_SC_Ramen_SendMaterialRet, 0, qint8(0), quint16(1), 0u, 0u, 2u, 4u, 20u, rewards);
        else player.Send(PACKETID_SC_Ramen_SendMaterialRet, 0, qint8(1), quint16(0), rewards);
    });
    answers.Answer<quint8>(PACKETID_CS_Ramen_MakeNooldeReq, [](GamePlayer& player, quint8 mode) {
        const quint32 made = mode == 0 ? 1 : 5;
        player.Send(PACKETID_SC_Ramen_MakeNooldeRet, 0, mode, 300 * made, made);
    });
    answers.Answer(PACKETID_CS_Ramen_GiveNoodleReq,
                   [](GamePlayer& player) { player.Send(PACKETID_SC_Ramen_GiveNoodleRet, 0); });
}
