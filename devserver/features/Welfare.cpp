/*
 * Answers the welfare requests with canned figures: the replies come from the date, the request or
 * constants, and no handler reads or changes the player's state. AnswersWelfare registers one
 * handler per packet. Since nothing is kept between them, a sign-in or a taken reward doesn't
 * alter what the loading handlers send next.
 */
#include "Processors/Game/Lobby/Welfare/WelfarePackets.h"
#include "devserver/game/GameAnswers.h"

#include <QDate>

using namespace CONST_NETWORK;

void AnswersWelfare(GameAnswers& answers) {
    // He came every other day, and not yet today.
    answers.Answer(PACKETID_CS_Sign_Load, [](GamePlayer& player) {
        const QDate today = QDate::currentDate();
        TDailySignState state;
        // QDate counts months from 1, the packet from 0: January goes out as 0.
        state.Month = today.month() - 1;
        state.RewardID = 1;
        // Odd days get 1 and even ones 0, up to yesterday; today's 0 is added after the loop. On
        // the 6th that makes 1, 0, 1, 0, 1, 0 and a total of 3.
        for (int day = 1; day < today.day(); ++day) state.Days += quint8(day % 2);
        state.Days += 0;
        state.SignTotalDays = qint32(state.Days.count(1));
        player.Send(PACKETID_SC_Sign_Load, 0, state);
    });
    answers.Answer<quint32>(PACKETID_CS_Sign_Commit,
                            [](GamePlayer& player, quint32 day) { player.Send(PACKETID_SC_Sign_Commit, 0, day); });
    answers.Answer(PACKETID_CS_Sign_Reward, [](GamePlayer& player) { player.Send(PACKETID_SC_Sign_Reward, 0, 2u); });
    answers.Answer(PACKETID_CS_Load_CircleReq, [](GamePlayer& player) {
        player.Send(PACKETID_SC_Load_CircleRet, TCircleState{1, 3, 0});
    });
    answers.Answer(PACKETID_CS_Reward_NewInfo, [](GamePlayer& player) {
        QList<TSignNewReward> rewards;
        // The first reward gets 2, the second 1 and the other five 0.
        for (quint32 id = 1; id <= 7; ++id) rewards += {id, quint8(id == 1 ? 2 : id == 2)};
        player.Send(PACKETID_SC_Reward_NewInfo, rewards);
    });
    answers.Answer(PACKETID_CS_Reward_NewGet, [](GamePlayer& player) { player.Send(PACKETID_SC_Reward_NewGet, 0); });

    answers.Answer(PACKETID_CS_Activity_LoadActivityInfoReq, [](GamePlayer& player) {
        player.Send(PACKETID_SC_Activity_LoadActivityInfoRet,
                    TActivityInfo{{{1001, 1, 0, 0xFFFFFFFF, true}, {1002, 1, 0, 0xFFFFFFFF, true}}});
    });
    answers.Answer<TActivityStatusRequest>(PACKETID_CS_Activity_ActivityStatusReq,
                                           [](GamePlayer& player, const TActivityStatusRequest& request) {
                                               TActivityStatuses statuses;
                                               // The second figure is the atom without its last
                                               // three digits, the third its parity: 1001003 gives
                                               // 1001 and 1.
                                               for (const quint32 atom : request.Atoms)
                                                   statuses.Atoms += {atom, atom / 1000, qint8(atom % 2)};
                                               player.Send(PACKETID_SC_Activity_ActivityStatusRet, statuses);
                                           });
    answers.Answer<quint32>(PACKETID_CS_Activity_ReceiveAwardsReq, [](GamePlayer& player, quint32 atom) {
        player.Send(PACKETID_SC_Activity_ReceiveAwardsRet, 0, atom);
    });
}
