/*
 * Brings a player into the town and peoples it with a few others from a fixed table. Entering
 * sends the answer first, then the others at their starting places, and then starts a repeated
 * step that moves one of them at random. The player's own steps go to Village, which also tells
 * whether he is still in town.
 */
#include "Platform/Random.h"
#include "Processors/Game/Lobby/City/MainScene/MainScenePackets.h"
#include "Resources/Constants/CONST_MainScene.h"
#include "devserver/Friends.h"
#include "devserver/game/GameAnswers.h"
#include "devserver/scenes/Crowd.h"
#include "devserver/scenes/Village.h"

using namespace CONST_MainScene;
using namespace CONST_NETWORK;

namespace {
constexpr int MIN_Y = 525, REST = 7000; // away from the people, so that they take no clicks meant for them

// Who else is in the town. They walk about.
constexpr struct {
    quint32 Number;
    qint16 MapX, MapY;
} Others[]{{FRIEND_First, 980, 540}, {FRIEND_First + 2, 1450, 570}, {FRIEND_First + 4, 320, 560}};

TNewRolesPacket Roles(const Player& player) {
    TNewRolesPacket roles;
    for (const auto& other : Others) {
        TRolePacket& role = roles.Roles.emplaceBack(RoleOf(player, other.Number));
        role.MapX = other.MapX;
        role.MapY = other.MapY;
    }
    return roles;
}

void WalkAbout(GamePlayer& player) { // each in a part of the street
    QRandomGenerator& random = Random::Source();
    const auto& other = Others[random.bounded(int(std::size(Others)))];
    // The offset runs from -170 to 169 around the starting place, not the last one, so nobody
    // drifts away: the one at 980 stays within 810 to 1149, clear of the other two.
    player.Send(PACKETID_SC_LOBBY_Town_RoleMove,
                TRoleMovePacket{0, other.Number, quint16(other.MapX + random.bounded(-170, 170)),
                                quint16(random.bounded(MIN_Y, 590))});
}
} // namespace

void AnswersTown(GameAnswers& answers) {
    answers.Answer<quint32>(PACKETID_CS_LOBBY_Enter_Town, [](GamePlayer& player, quint32 town) {
        if (town == TOWNID_First || town == TOWNID_Second) Player::Of(player).Character.TownID = town;
        player.Send(PACKETID_SC_Enter_Town);
        player.Send(PACKETID_SC_LOBBY_Town_NewRoleNtf, Roles(Player::Of(player)));
        Village::Enter(Player::Of(player), town);
        // The check is made at each step, since the player may have left the town after the timer
        // was set.
        player.Every(REST, u"Town"_s, [&player] {
            if (Village::IsInTown(Player::Of(player))) WalkAbout(player);
        });
    });
    struct TPosition {
        qint16 X = 0, Y = 0;
        void Fields(FieldVisitor& v) { v("X", X)("Y", Y); }
    };
    answers.Answer<TPosition>(PACKETID_CS_LOBBY_Town_Move, [](GamePlayer& player, const TPosition& to) {
        Village::Walk(Player::Of(player), to.X, to.Y);
    });
}
