#pragma once

#include "devserver/Player.h"

// Which of the server's events are open in the local world: a dozen at a time, of all families.
class ServerEvents {
public:
    static ServerEvents& Here();

    const QHash<quint32, quint32>& Open() const { return FOpen; } // by their types, until when
    bool IsOpen(quint32 type) const { return FOpen.contains(type); }
    void SetOpen(quint32 type, bool open); // everybody hears of it
    void OpenNext();                       // the next dozen takes the place of what is open
    void Greet(Player& player) const;      // tells him what is open
    void TellGold(Player& player) const;   // what he has bought or spent counts

private:
    ServerEvents() { OpenNext(); }

    QHash<quint32, quint32> FOpen;
    qsizetype FNext = 0;
};
