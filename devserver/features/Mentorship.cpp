#include "Logics/Mentorship/MentorshipPackets.h"
#include "Logics/Mentorship/TMentorship.h"
#include "devserver/game/BattleReport.h"
#include "devserver/game/GameAnswers.h"

#include <QDateTime>

using namespace CONST_MENTORSHIP;
using namespace CONST_NETWORK;

namespace {
const QStringList Names{u"Ayame"_s, u"Renji"_s, u"Tomoe"_s, u"Daichi"_s, u"Hanako"_s, u"Kenta"_s};

TMentorshipPlayers Players(const QString& master) {
    TMentorshipPlayers players;
    for (quint32 i = 1; i <= 6; ++i) players.Players += {0, i, Names[i - 1], 8 + i, u"Lua Nova"_s, master};
    return players;
}
TDisciple Disciple(quint32 number) {
    TDisciple disciple;
    disciple.DiscipleID1 = number;
    disciple.DiscipleName = Names.value(number - 1);
    disciple.DiscipleLevel = 8 + number;
    disciple.AddUpExp = 240;
    return disciple;
}

void Obey(GamePlayer& player, const TMentorshipCommand& command) {
    switch (command.Command) {
    case COMMAND_Arrest:
        Fight(Player::Of(player), RivalOf(u"Aprendiz"_s, 30));
        return player.Send(PACKETID_SC_Mentorship_ArrestDiscipleRet, 0, quint8(1), 1u, Disciple(command.ID1));
    case COMMAND_Rescue:
        Fight(Player::Of(player), RivalOf(u"Aprendiz"_s, 30));
        return player.Send(PACKETID_SC_Mentorship_RescueRet, 0, command.ID0, command.ID1, 0u, 1u);
    case COMMAND_Interaction:
        return player.Send(PACKETID_SC_Mentorship_IntercationRet, 0, command.ID0, command.ID1, 0u, 1u);
    case COMMAND_Release:
        return player.Send(PACKETID_SC_Mentorship_ReleaseRet, 0, command.ID0, command.ID1, IDENTITY_Master, 500u);
    default:
        player.Send(PACKETID_SC_Mentorship_GetExpRet, 0,
                    TMentorshipExp{command.Command, command.ID0, command.ID1, 0, 0, 500, 0, 0});
    }
}
} // namespace

void AnswersMentorship(GameAnswers& answers) {
    answers.Answer(PACKETID_CS_Mentorship_LoadBaseDataReq, [](GamePlayer& player) {
        TMentorship mentorship;
        mentorship.Identity = IDENTITY_Master;
        mentorship.DiscipleList = {Disciple(1), Disciple(2)};
        player.Send(PACKETID_SC_Mentorship_LoadBaseDataRet, mentorship);
    });
    answers.Answer(PACKETID_CS_Mentorship_CatchListReq,
                   [](GamePlayer& player) { player.Send(PACKETID_SC_Mentorship_CatchListRet, 0, Players({})); });
    answers.Answer(PACKETID_CS_Mentorship_RescueMembersListReq, [](GamePlayer& player) {
        player.Send(PACKETID_SC_Mentorship_RescueMembersListRet, 0, Players(u"Kurogane"_s));
    });
    answers.Answer(PACKETID_CS_Mentorship_SOSListReq,
                   [](GamePlayer& player) { player.Send(PACKETID_SC_Mentorship_SOSListRet, 0, Players({})); });
    answers.Answer(PACKETID_CS_Mentorship_InteractionLogReq, [](GamePlayer& player) {
        TInteractionLog log;
        log.Entries = {{quint32(QDateTime::currentSecsSinceEpoch()), 1, u"Você"_s, Names[0]}};
        player.Send(PACKETID_SC_Mentorship_InteractionLogRet, 0, log);
    });
    answers.Answer<TMentorshipCommand>(PACKETID_CS_Mentorship_CommandReq, Obey);
}
