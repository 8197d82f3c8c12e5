/*
 * Keeps two tables for one player: the status an activity was last given, and at most one pending
 * change with the time it falls due. No timer applies a pending change; Status compares its time
 * with the clock when asked, so the answer holds even if the player was away. The timers on his
 * connection merely tell the client, and Greet sets them anew.
 */
#include "devserver/scenes/Schedule.h"

#include "Resources/Constants/CONST_NETWORK.h"
#include "devserver/World.h"

using namespace CONST_ORGANIZATION;

namespace {
constexpr quint32 TIME_Closed = 60; // seconds

quint32 Open(quint32 activity) {
    return activity == TYPE_ORGACTIVITY_BRINDELGUARD ? STATUS_ORGACTIVITY_Battle
           : activity == TYPE_ORGACTIVITY_AnimalSeal ? STATUS_ORGACTIVITY_NotOpen // until it is called
                                                     : STATUS_ORGACTIVITY_SignUp;
}
} // namespace

quint32 Schedule::Status(quint32 activity) const {
    const auto next = FNext.constFind(activity);
    return next != FNext.cend() && Now() >= next->Time ? next->Status : FStatus.value(activity, Open(activity));
}

void Schedule::Set(Player& player, quint32 activity, quint32 status) {
    const bool changes = Status(activity) != status;
    // A change still pending would win over the new status once its time came, so it goes first.
    FNext.remove(activity);
    FStatus[activity] = status;
    if (changes) Tell(player, activity);
}

void Schedule::SetLater(Player& player, quint32 activity, quint32 status, quint32 seconds) {
    FNext[activity] = {Now() + seconds, status};
    TellInTime(player, activity);
}

void Schedule::End(Player& player, quint32 activity) {
    Set(player, activity, STATUS_ORGACTIVITY_End);
    // This has to follow Set, which would drop it: the end holds for 60 seconds, then the activity
    // stands as at first.
    SetLater(player, activity, Open(activity), TIME_Closed);
}

void Schedule::Greet(Player& player) {
    for (const quint32 activity : FNext.keys()) TellInTime(player, activity);
}

void Schedule::Tell(Player& player, quint32 activity) const {
    player.Send(CONST_NETWORK::PACKETID_SC_Organization_ChangeActivityRet, qint8(activity), qint8(Status(activity)));
}

void Schedule::TellInTime(Player& player, quint32 activity) const {
    const quint32 now = Now(), time = FNext[activity].Time;
    if (!player.Connection || time <= now) return;
    player.Connection->After(int(1000 * (time - now)), [this, &player, activity, time] {
        // If the change was replaced or dropped meanwhile, the time differs (0 when dropped) and
        // this timer stays silent.
        if (FNext.value(activity).Time == time) Tell(player, activity);
    });
}
