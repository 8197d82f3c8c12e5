#include "Logics/DailyTask/TDailytask.h"
#include "devserver/game/GameAnswers.h"

using namespace CONST_NETWORK;

// Tasks 1 to 8 are dealt out four at a time. One that was accepted is ready at once.
void AnswersDailyQuest(GameAnswers& answers) {
    const auto tasks = [](quint32 first) {
        QList<TQuestDaily> list;
        for (quint32 i = 0; i < 4; ++i) list += TQuestDaily{first + i};
        return list;
    };
    answers.Answer(PACKETID_CS_DailyTask_InfoReq, [tasks](GamePlayer& player) {
        TDailytaskState state;
        state.Points = 40;
        state.FreshCount = 1;
        state.Target = 2;
        state.TargetPoint = 5;
        state.Tasks = tasks(1);
        player.Send(PACKETID_SC_DailyTask_InfoRet, 0, state);
    });
    answers.Answer<TDailyTaskRequest>(
        PACKETID_CS_DailyTask_TaskReq, [](GamePlayer& player, const TDailyTaskRequest& request) {
            const bool accepts = request.Action == TDailytask::ACTION_Accept;
            player.Send(PACKETID_SC_DailyTask_TaskRet, 0, accepts ? request.Task : 0u, request.Action);
            if (accepts) player.Send(PACKETID_SC_DailyTask_FinishCountRet, quint8(1));
        });
    answers.Answer(PACKETID_CS_DailyTaskp_FreshReq, [tasks](GamePlayer& player) {
        player.Send(PACKETID_SC_DailyTask_FreshRet, 0, quint16(0), tasks(5));
    });
    answers.Answer<quint8>(PACKETID_CS_DailyTask_RewardReq, [](GamePlayer& player, quint8 index) {
        player.Send(PACKETID_SC_DailyTask_RewardRet, 0, quint16(1 << index));
    });
}
