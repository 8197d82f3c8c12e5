#include "Processors/Game/Lobby/Service/ServicePackets.h"
#include "devserver/game/GameAnswers.h"

using namespace CONST_NETWORK;

void AnswersService(GameAnswers& answers) {
    answers.Answer(PACKETID_CS_InviteCode_List_Req, [](GamePlayer& player) {
        player.Send(PACKETID_SC_InviteCode_List_Ret, 0,
                    TInviteCodes{{{u"KAZE-1024"_s, u"Ayame"_s, 300}, {u"KAZE-2048"_s, u"Renji"_s, 0}}, 300});
    });
    answers.Answer<QString>(PACKETID_CS_InviteCode_Use_Req, [](GamePlayer& player, const QString& code) {
        player.Send(PACKETID_SC_InviteCode_Use_Ret, code.startsWith(u"KAZE"_s) ? 0 : 1);
    });
    answers.Answer<TBindEmail>(PACKETID_CS_Mail_Req, [](GamePlayer& player, const TBindEmail& request) {
        player.Send(PACKETID_SC_Mail_Ret, 0, TBoundEmail{0, 1, request.Address});
    });
    answers.Answer(PACKETID_CS_BugList_SendInfo_Req,
                   [](GamePlayer& player) { player.Send(PACKETID_SC_BugList_SendInfo_Ret, 0); });
}
