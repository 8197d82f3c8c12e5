#pragma once

#include "devserver/Player.h"

// What players do is counted, for tasks that ask for it: the EventType of content/tables/DailyTask.txt.
enum TDeed : quint32 {
    DEED_Stage = 1, // won on the world map
    DEED_Train,
    DEED_Tavern,
    DEED_Forge,
    DEED_Letter,
    DEED_Arena,
    DEED_Ramen,
    DEED_Stars,
};
void Did(Player& player, TDeed deed, quint32 times = 1);
quint32 TimesDone(Player& player, TDeed deed); // ever
quint32 TimesToday(Player& player, TDeed deed);

// Whoever wants to know of it says so, under the feature's name.
void WhenDone(const QString& feature, std::function<void(Player&, TDeed, quint32 times)> hears);
