#include "Resources/Constants/CONST_NETWORK.h"
#include "devserver/game/GameAnswers.h"

using namespace CONST_NETWORK;

// Five maps of fifteen stars. They are dark again whenever the player comes in.
void AnswersGeneralStar(GameAnswers& answers) {
    const auto lit = std::make_shared<quint32>(0);
    answers.Enter([lit](GamePlayer&) { *lit = 0; });
    answers.Answer(PACKETID_CS_GeneralStar_AwakenSoulReq,
                   [](GamePlayer& player) { player.Send(PACKETID_SC_GeneralStar_AwakenSoulRet, 900u); });
    answers.Answer(PACKETID_CS_GeneralStar_PointReq, [lit](GamePlayer& player) {
        constexpr quint32 ERRORCODE_NoStarLeft = 1, STARS = 15, MAPS = 5, FIRST = 17300001, STEP = 100000;
        if (*lit == STARS * MAPS) return player.Send(PACKETID_SC_GeneralStar_PointRet, ERRORCODE_NoStarLeft);
        const quint32 star = FIRST + *lit / STARS * STEP + *lit % STARS;
        ++*lit;
        player.Send(PACKETID_SC_GeneralStar_PointRet, 0u, star);
    });
}
