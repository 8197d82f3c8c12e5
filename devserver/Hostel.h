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
// A reward, a contract or an exchange brings a hero. He joins the team, or waits in the hostel if that is full. False:
// the player has him already.
bool Engage(Player& player, quint32 hero);
