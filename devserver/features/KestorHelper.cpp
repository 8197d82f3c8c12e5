#include "Logics/KestorHelper/TKestorHelperData.h"
#include "devserver/game/GameAnswers.h"

using namespace CONST_NETWORK;

void AnswersKestorHelper(GameAnswers& answers) {
    answers.Answer(PACKETID_CS_KestorHelper_Progress_Req,
                   [](GamePlayer& player) { player.Send(PACKETID_SC_KestorHelper_Progress_Ret, 0, 0u, 1u); });
    answers.Answer<TKestorAnswer>(
        PACKETID_CS_KestorHelper_Answer_Req, [](GamePlayer& player, const TKestorAnswer& answer) {
            player.Send(PACKETID_SC_KestorHelper_Answer_Ret, 0,
                        TKestorFeedback{qint32(answer.Answer), answer.Level, answer.Level < 3, 500, 0});
        });
}
