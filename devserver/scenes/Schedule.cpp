#include "devserver/scenes/Schedule.h"

#include "Resources/Constants/CONST_NETWORK.h"

using namespace CONST_ORGANIZATION;

namespace {
constexpr int TIME_Closed = 60'000;

quint32 Open(quint32 activity) {
    return activity == TYPE_ORGACTIVITY_BRINDELGUARD ? STATUS_ORGACTIVITY_Battle
           : activity == TYPE_ORGACTIVITY_AnimalSeal ? STATUS_ORGACTIVITY_NotOpen // until it is called
                                                     : STATUS_ORGACTIVITY_SignUp;
}
} // namespace

quint32 Schedule::Status(quint32 activity) const { return FStatus.value(activity, Open(activity)); }

void Schedule::Set(Player& player, quint32 activity, quint32 status) {
    if (Status(activity) == status) return;
    FStatus[activity] = status;
    player.Send(CONST_NETWORK::PACKETID_SC_Organization_ChangeActivityRet, qint8(activity), qint8(status));
}

void Schedule::End(Player& player, quint32 activity) {
    Set(player, activity, STATUS_ORGACTIVITY_End);
    if (player.Connection)
        player.Connection->After(TIME_Closed, [this, &player, activity] { Set(player, activity, Open(activity)); });
}
