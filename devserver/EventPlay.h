#pragma once

#include "Logics/Exercise/TActivityTaskData.h"
#include "Logics/Exercise/TEventContent.h"
#include "Processors/Game/Lobby/Events/ServerEvents/ServerEventPackets.h"
#include "devserver/Player.h"

// An event as one player has it. What it holds at first is said by the tables ServerEvent and EventPart.
struct TPlayedEvent {
    TPlayedEvent(const TServerEvent& event, TActivityTaskData& tasks)
        : Event(event), Content(event.Make(), tasks), Others(tasks.TaskList.isEmpty() ? nullptr : &tasks) {}

    const TServerEvent& Event;
    TEventContent Content;
    qint32 Score = 0;                          // for the ranking
    const TActivityTaskData* Others = nullptr; // tasks that it shares with an event which has brought them
    bool IsOthers(const TEventPart& part) const {
        return Others && (part.Tasks == Others || part.Total == &Others->Score);
    }
};

// Both refuse an event that isn't open.
TPlayedEvent& PlayedEvent(Player& player, quint32 type); // brought up to date
TEventGain PlayEvent(Player& player, const TEventDeed& deed);
void EndEvents(Player& player); // the first places are paid, what waits is given, and all begin anew
