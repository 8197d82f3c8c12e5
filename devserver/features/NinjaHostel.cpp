#include "Processors/Game/Lobby/NinjaHostel/NinjaHostelPackets.h"
#include "devserver/game/GameAnswers.h"

using namespace CONST_NETWORK;

void AnswersNinjaHostel(GameAnswers& answers) {
    answers.Answer(PACKETID_CS_NinjaHostel_Init_Req, [](GamePlayer& player) {
        player.Send(PACKETID_SC_NinjaHostel_Init_Ret, 0, TNinjaHostelInit{2, {}, 1});
    });
    answers.Answer<TNinjaHostelRequest>(PACKETID_CS_NinjaHostel_HeroStatus_Req,
                                        [](GamePlayer& player, const TNinjaHostelRequest& request) {
                                            player.Send(PACKETID_SC_NinjaHostel_HeroStatus_Ret, 0, request, 1);
                                        });
    answers.Answer<quint32>(PACKETID_CS_NinjaHostel_DeleteHero_Req, [](GamePlayer& player, quint32 hero) {
        player.Send(PACKETID_SC_NinjaHostel_DeleteHero_Ret, 0, hero);
    });
}
