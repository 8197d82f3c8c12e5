#include "Processors/Game/Lobby/DailyWelfare/DailyWelfarePackets.h"
#include "devserver/game/GameAnswers.h"

using namespace CONST_NETWORK;

void AnswersDailyWelfare(GameAnswers& answers) {
    answers.Answer(PACKETID_CS_DailyWelfare_LoadInfo_Req, [](GamePlayer& player) {
        player.Send(PACKETID_SC_DailyWelfare_LoadInfo_Ret, 0, TDailyWelfareTaken{{WELFARE_Silver}});
    });
    answers.Answer<quint32>(PACKETID_CS_DailyWelfare_GetReward_Req, [](GamePlayer& player, quint32 kind) {
        player.Send(PACKETID_SC_DailyWelfare_GetReward_Ret, 0, kind);
    });
    answers.Answer(PACKETID_CS_DailyWelfare_DailyGetBackRecordReq, [](GamePlayer& player) {
        player.Send(PACKETID_SC_DailyGetBackRecordRet, TDailyGetBackRecord{{{2, 1, 0}, {1, 4, 1}, {1, 5, 0}}, 0, 1});
    });
    answers.Answer<quint32>(PACKETID_CS_DailyWelfare_DailyGetBackRewardReq, [](GamePlayer& player, quint32 resource) {
        player.Send(PACKETID_SC_DailyGetBackRewardRet, 0, resource, 0);
    });
    answers.Answer(PACKETID_CS_DailyWelfare_DailyGetBackGroupRewardReq,
                   [](GamePlayer& player) { player.Send(PACKETID_SC_DailyGetBackGroupRewardRet, 0); });
    answers.Answer<qint32>(PACKETID_CS_DailyGetBackBuyRewardReq, [](GamePlayer& player, qint32 mode) {
        player.Send(PACKETID_SC_DailyGetBackBuyRewardRet, 0, mode, 0, 0);
    });
}
