#include "devserver/game/GameAnswers.h"

using namespace CONST_NETWORK;

// Codes that begin with OK are good.
void AnswersGiftBag(GameAnswers& answers) {
    const auto result = [](const QString& code) { return code.startsWith(u"OK"_s) ? 0 : 1; };
    answers.Answer<QString>(PACKETID_CS_CDK_CDKAwardReq, [result](GamePlayer& player, const QString& code) {
        player.Send(PACKETID_SC_CDK_CDKAwardRet, result(code));
    });
    answers.Answer<QString>(PACKETID_CS_Discord_CDKAwardReq, [result](GamePlayer& player, const QString& code) {
        player.Send(PACKETID_SC_Discord_CDKAwardRet, result(code));
    });
}
