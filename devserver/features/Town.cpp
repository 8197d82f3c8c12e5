#include "Processors/Game/Lobby/MainScene/MainScenePackets.h"
#include "Resources/Constants/CONST_MainScene.h"
#include "devserver/game/GameAnswers.h"

#include <QRandomGenerator>

using namespace CONST_MainScene;
using namespace CONST_NETWORK;

namespace {
// Who else is in the town. They walk about.
const QList<TRolePacket>& Others() {
    static const QList<TRolePacket> others{
        {0, 901, 42, 4, u"Akemi"_s, 11100005, 4, 18100002, 980, 520, 0, 0},
        {0, 902, 17, 2, u"Ren da Névoa"_s, 11100003, 3, 18100001, 1450, 480, 1, 0},
        {0, 903, 65, 7, u"Mestra Kiyo"_s, 11100004, 5, 0, 320, 560, 1, 0},
    };
    return others;
}

void WalkAbout(GamePlayer& player) {
    QRandomGenerator& random = *QRandomGenerator::global();
    const TRolePacket& one = Others()[random.bounded(Others().size())];
    player.Send(PACKETID_SC_LOBBY_Town_RoleMove,
                TRoleMovePacket{one.Identifier0, one.Identifier1, quint16(random.bounded(150, 2000)),
                                quint16(random.bounded(440, 590))});
}
} // namespace

void AnswersTown(GameAnswers& answers) {
    answers.Answer<quint32>(PACKETID_CS_LOBBY_Enter_Town, [](GamePlayer& player, quint32 town) {
        player.Send(PACKETID_SC_Enter_Town, town);
        player.Send(PACKETID_SC_LOBBY_Town_NewRoleNtf, TNewRolesPacket{Others()});
        player.Every(2500, u"Town"_s, [&player] { WalkAbout(player); });
    });
}
