#pragma once

#include "Processors/Game/Lobby/City/MainScene/MainScenePackets.h"
#include "devserver/Player.h"

// The players who walk about in the towns, and on the maps of events. Each sees the others come, walk, change and go.
namespace Village {
TRolePacket RoleOf(Player& player);       // as the others see him
void Enter(Player& player, quint32 town); // he is told who else is there
// Whoever comes into the town may have left a room for it without a word. `leaves`: not if he only passes through.
void WhenBack(bool (*leaves)(Player&));
void Join(Player& player, const void* event); // likewise; he comes back to where he stood in the town
QList<Player*> At(const void* event);
template <class... Fields> void Tell(const void* event, quint32 packet, const Fields&... fields) {
    for (Player* player : At(event)) player->Send(packet, fields...);
}
void Walk(Player& player, qint16 x, qint16 y);
void Leave(Player& player);   // for another scene, likewise
void SignOff(Player& player); // he comes in at the entry the next time
bool IsInTown(Player& player);
} // namespace Village
