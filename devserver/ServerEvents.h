#pragma once

#include "devserver/Player.h"

// Which of the server's events are open in the local world: each week another dozen, of all families.
class ServerEvents {
public:
    static ServerEvents& Here();

    const QHash<quint32, quint32>& Open() const { return FOpen; } // by their types, until when
    bool IsOpen(quint32 type) const { return FOpen.contains(type); }
    void SetOpen(quint32 type, bool open); // everybody hears of it
    void OpenNext();                       // the next dozen takes the place of what is open
    void Greet(Player& player);            // tells him what is open
    void TellGold(Player& player) const;   // what he has bought or spent counts

private:
    ServerEvents() { OpenOfWeek(); }
    void OpenOfWeek();

    QHash<quint32, quint32> FOpen;
    qsizetype FNext = 0;
    quint32 FEnd = 0; // of their week
};
