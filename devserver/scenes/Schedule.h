#pragma once

#include "Resources/Constants/CONST_ORGANIZATION.h"
#include "devserver/Player.h"

// How the events of the guilds stand for a player. Those that he goes to himself are always open; each begins with who
// comes first, and can be had again a minute after its end.
class Schedule {
public:
    // A beginner isn't called away from his story. The agenda opens at the same level (ConfigValue 60130022).
    static constexpr quint32 LEVEL_Events = 30;

    static Schedule& Of(Player& player) { return player.State<Schedule>(u"Schedule"_s); }

    quint32 Status(quint32 activity) const;                     // STATUS_ORGACTIVITY_* of a TYPE_ORGACTIVITY_*
    void Set(Player& player, quint32 activity, quint32 status); // he is told
    void SetLater(Player& player, quint32 activity, quint32 status, quint32 seconds); // also if he leaves meanwhile
    void End(Player& player, quint32 activity);
    void Greet(Player& player); // he will be told what changes by itself

private:
    struct TNext {
        quint32 Time = 0, Status = 0;
    };
    void Tell(Player& player, quint32 activity) const;
    void TellInTime(Player& player, quint32 activity) const;

    QHash<quint32, quint32> FStatus;
    QHash<quint32, TNext> FNext;
};
