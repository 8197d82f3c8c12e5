#pragma once

#include "Logics/Exercise/TEventContent.h"
#include "Processors/Game/Lobby/Events/ServerEvents/ServerEventPackets.h"
#include "devserver/Player.h"

// An event as one player has it. What it holds at first is said by the tables ServerEvent and EventPart.
struct TPlayedEvent {
    TPlayedEvent(const TServerEvent& event, TActivityTaskData& tasks) : Event(event), Content(event.Make(), tasks) {}

    const TServerEvent& Event;
    TEventContent Content;
    qint32 Score = 0; // for the ranking
};

// Both refuse an event that isn't open.
TPlayedEvent& PlayedEvent(Player& player, quint32 type); // brought up to date
TEventGain PlayEvent(Player& player, const TEventDeed& deed);
void EndEvents(Player& player); // the first places are paid, and all begin anew
