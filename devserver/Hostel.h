#pragma once

#include "devserver/Player.h"

// The heroes of a player who aren't in his team.
struct Hostel {
    QList<THeroRecordPacket> Heros;
    qint32 Invitations = 1; // each calls one back for nothing

    void Fields(FieldVisitor& v) { v("Heros", Heros)("Invitations", Invitations); }
    static Hostel& Of(Player& player) { return player.State<Hostel>(u"NinjaHostel"_s); }
    void Tell(Player& player) const;
};

bool HasHero(Player& player, quint32 hero); // in the team or in the hostel, maybe reborn
// A contract or an exchange brings a hero: he waits in the hostel. False: the player has him already.
// While the team has a place, he joins it instead.
bool Engage(Player& player, quint32 hero);
