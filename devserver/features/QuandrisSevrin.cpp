#include "devserver/game/GameAnswers.h"

#include <QDateTime>

using namespace CONST_NETWORK;

void AnswersQuandrisSevrin(GameAnswers& answers) {
    struct TState {
        quint32 Taken = 0, EndTime = 0, OpenState = 0;
    };
    const auto state = std::make_shared<TState>();
    const auto activate = [state](quint32 days, quint32 how) {
        const quint32 now = quint32(QDateTime::currentSecsSinceEpoch());
        state->EndTime = std::max(state->EndTime, now) + days * 24 * 60 * 60;
        state->OpenState = how;
    };
    answers.Answer(PACKETID_CS_Dark_Bright_Get_Info, [state](GamePlayer& player) {
        player.Send(PACKETID_SC_Dark_Bright_Get_Info, 0, state->Taken, 100u, state->EndTime, 40u, 2u, state->OpenState);
    });
    answers.Answer(PACKETID_CS_Dark_Bright_Get_Free, [activate](GamePlayer& player) {
        activate(1, 1);
        player.Send(PACKETID_SC_Dark_Bright_Get_Free, 0);
    });
    answers.Answer<quint32>(PACKETID_CS_Dark_Bright_Get_RMB, [activate](GamePlayer& player, quint32 option) {
        activate(option == 0 ? 7 : 30, 2);
        player.Send(PACKETID_SC_Dark_Bright_Set_RMB, 0);
    });
    answers.Answer(PACKETID_CS_Dark_Bright_Get_Reward, [state](GamePlayer& player) {
        state->Taken = 1;
        player.Send(PACKETID_SC_Dark_Bright_Get_Reward, 0);
    });
    answers.Answer<quint32>(PACKETID_CS_Dark_Bright_Privilege, [](GamePlayer& player, quint32 type) {
        player.Send(PACKETID_SC_Dark_Bright_Privilege, 0, type, 0);
    });
}
