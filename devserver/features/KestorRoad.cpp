#include "Logics/KestorRoad/TKestorRoadData.h"
#include "devserver/game/GameAnswers.h"

using namespace CONST_NETWORK;

void AnswersKestorRoad(GameAnswers& answers) {
    answers.Answer(PACKETID_CS_KestorRoad_LoadTaskReq, [](GamePlayer& player) {
        player.Send(PACKETID_SC_KestorRoad_LoadTaskRet, 1u, 1u, qint8(TKestorRoadMission::TASK_FINISH), quint16(2),
                    qint8(1), qint8(0), qint8(0), qint8(0));
    });
    answers.Answer<quint32>(PACKETID_CS_KestorRoad_TaskDataReq, [](GamePlayer& player, quint32 page) {
        using M = TKestorRoadMission;
        TKestorRoadGroup group{page, {}, {0, 0}};
        if (page == TKestorRoadData::STARTPAGE_ID) group.Missions = {{1, M::TASK_FINISH, 1}, {2, M::TASK_Going, 0}};
        else group.Missions = {{3, M::TASK_Lock, 0}};
        player.Send(PACKETID_SC_KestorRoad_TaskDataRet, 0, group);
    });
    struct TRequest {
        quint32 Mission = 0, Reward = 0;
        void Fields(FieldVisitor& v) { v("Mission", Mission)("Reward", Reward); }
    };
    answers.Answer<TRequest>(PACKETID_CS_KestorRoad_GetRewardReq, [](GamePlayer& player, const TRequest& request) {
        player.Send(PACKETID_SC_KestorRoad_GetRewardRet, 0, request.Mission, request.Reward);
    });
    struct TBuy {
        quint32 Page = 0;
        qint8 Box = 0;
        void Fields(FieldVisitor& v) { v("Page", Page)("Box", Box); }
    };
    answers.Answer<TBuy>(PACKETID_CS_KestorRoad_BuyReq, [](GamePlayer& player, const TBuy& request) {
        player.Send(PACKETID_SC_KestorRoad_BuyRet, 0, request.Page, request.Box);
    });
    answers.Answer(PACKETID_CS_KestorRoad_ObligatoryCoursesReq, [](GamePlayer& player) {
        player.Send(PACKETID_SC_KestorRoad_ObligatoryCoursesRet, 0, QList<TObligatoryCourses>{{1, 2}, {2, 0}});
    });
}
