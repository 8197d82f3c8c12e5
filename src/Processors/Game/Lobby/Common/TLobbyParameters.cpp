/*
 * Keeps holds as a list with repeats: two by one holder need two releases.
 */
#include "Processors/Game/Lobby/Common/TLobbyParameters.h"

void TActuatorBarrier::Actuate(const Object* holder) {
    FHolders.append(holder);
    if (OnUpdate) OnUpdate(this);
}

void TActuatorBarrier::Deactuate(const Object* holder) {
    FHolders.removeOne(holder);
    if (OnUpdate) OnUpdate(this);
}
