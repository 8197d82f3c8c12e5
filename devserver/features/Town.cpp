#include "Platform/Random.h"
#include "Processors/Game/Lobby/MainScene/MainScenePackets.h"
#include "Resources/Constants/CONST_MainScene.h"
#include "devserver/Friends.h"
#include "devserver/game/GameAnswers.h"

using namespace CONST_MainScene;
using namespace CONST_NETWORK;

namespace {
constexpr int MIN_Y = 525, REST = 7000; // away from the people, so that they take no clicks meant for them

// Who else is in the town. They walk about.
const QList<TRolePacket>& Others() {
    static const QList<TRolePacket> others = [] {
        constexpr quint32 FIRST = FRIEND_First;
        QList<TRolePacket> players{
            {0, FIRST, 0, 4, {}, 0, 4, 18100002, 980, 540, 0, 0},
            {0, FIRST + 2, 0, 2, {}, 0, 3, 18100001, 1450, 570, 1, 0},
            {0, FIRST + 4, 0, 7, {}, 0, 5, 0, 320, 560, 1, 0},
        };
        for (TRolePacket& player : players) {
            const TFriendEntry known = FriendEntry(player.Identifier1);
            player.RoleName = known.Name;
            player.Level = qint16(known.Level);
            player.RoleTemplateID = known.Hero;
        }
        return players;
    }();
    return others;
}

void WalkAbout(GamePlayer& player) {
    QRandomGenerator& random = Random::Source();
    const TRolePacket& one = Others()[random.bounded(Others().size())];
    player.Send(PACKETID_SC_LOBBY_Town_RoleMove,
                TRoleMovePacket{one.Identifier0, one.Identifier1, quint16(random.bounded(150, 2000)),
                                quint16(random.bounded(MIN_Y, 590))});
}
} // namespace

void AnswersTown(GameAnswers& answers) {
    answers.Answer(PACKETID_CS_LOBBY_Enter_Town, [](GamePlayer& player) {
        player.Send(PACKETID_SC_Enter_Town);
        player.Send(PACKETID_SC_LOBBY_Town_NewRoleNtf, TNewRolesPacket{Others()});
        player.Every(REST, u"Town"_s, [&player] { WalkAbout(player); });
    });
}
