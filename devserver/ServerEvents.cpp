/*
 * Keeps which events are open and until when, and tells the players of each change. OpenOfWeek
 * chooses the starting place from the calendar, OpenNext closes what was open and opens the next
 * group, and Greet first catches up with a new week before it tells a player anything.
 */
#include "devserver/ServerEvents.h"

#include "Logics/Exercise/TServerEvent.h"
#include "Resources/Constants/CONST_EVENTBARS.h"
#include "Resources/Constants/CONST_NETWORK.h"
#include "devserver/EventWeeks.h"
#include "devserver/World.h"

using namespace CONST_NETWORK;

namespace {
constexpr qsizetype DOZENS = 8;
// One has a button by the avatar, and somebody in the town stands for each of the others.
constexpr FixedList EVENTS_Always{CONST_SHORTCUTS::TYPE_NewActiveList_AccountLock,
                                  CONST_SHORTCUTS::TYPE_NewActiveList_DizozChristmas,
                                  CONST_SHORTCUTS::TYPE_NewActiveList_DizozEquip};

void TellOpen(Player& player, quint32 type, quint32 end) { // 0: it is over
    player.Send(PACKETID_SC_BaseActivity_OpenActivityRet, type, quint8(end != 0), end);
}
} // namespace

ServerEvents& ServerEvents::Here() {
    static ServerEvents events;
    return events;
}

void ServerEvents::SetOpen(quint32 type, bool open) {
    // The end comes from FEnd, so that must be set first. For a closed type FOpen.value gives 0,
    // which TellOpen sends as closed.
    if (open) FOpen[type] = FEnd;
    else FOpen.remove(type);
    for (auto& [account, player] : World::Here().Players()) TellOpen(player, type, FOpen.value(type));
}

void ServerEvents::OpenNext() {
    FEnd = EventWeek().End;
    // keys() makes a list of its own, so SetOpen may remove entries during the loop.
    for (const quint32 type : FOpen.keys()) SetOpen(type, false);
    const auto& events = TServerEvent::All();
    // Starting at 2 this opens the events at 2, 10, 18 and so on; the next start is 3, and after 7
    // comes 0.
    for (qsizetype i = FNext; i < events.size(); i += DOZENS) SetOpen(events[i].Type, true);
    FNext = (FNext + 1) % DOZENS;
    for (const quint32 type : EVENTS_Always)
        if (!IsOpen(type)) SetOpen(type, true);
}

void ServerEvents::OpenOfWeek() { // by the calendar: the server may start anew each day
    FNext = EventWeek().End / WEEK % DOZENS;
    OpenNext();
}

void ServerEvents::Greet(Player& player) {
    if (FEnd != EventWeek().End) OpenOfWeek();
    for (const auto& [type, end] : FOpen.asKeyValueRange()) TellOpen(player, type, end);
}

void ServerEvents::TellGold(Player& player) const {
    for (const quint32 type : FOpen.keys()) player.Send(PACKETID_SC_BaseActivity_ChangeGoldRet, type);
}
