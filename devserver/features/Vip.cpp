/*
 * Hands a VIP player the daily award of his level once a day and answers with the result, whether
 * it was granted or refused.
 */
#include "Resources/Constants/CONST_COUNTER.h"
#include "devserver/TableCells.h"
#include "devserver/game/On.h"

using namespace CONST_NETWORK;

namespace {
constexpr qint32 STATE_Received = 1;
} // namespace

void AnswersVip(GameAnswers& answers) {
    answers.Answer(PACKETID_CS_Vip_ReceiveReq, [](GamePlayer& connection) {
        Player& player = Player::Of(connection);
        const quint32 result = Granted([&] {
            qint32& state = player.Counters[CONST_COUNTER::KEY_VIP_ReceiveState]; // begins anew each day
            if (player.Character.VipLevel == 0) throw Refusal{Refusal::Failed};
            // Sets the mark and looks at the old one in a single step. The level is checked
            // before, so whoever becomes VIP later that day can still receive.
            if (std::exchange(state, STATE_Received)) throw Refusal{Refusal::NoMoreToday};
            player.Reward(RewardsOf(TableCells(u"VipConfig"_s)[player.Character.VipLevel][u"DailyAward"_s], {}));
        });
        connection.Send(PACKETID_SC_Vip_ReceiveRet, result, quint16(0));
    });
}
