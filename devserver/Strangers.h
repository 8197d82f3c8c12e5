#pragma once

#include "devserver/Player.h"

// The other people of the local world: those who play here, too, and invented ones. Whoever is met in the arena, a
// guild, a room, the chat or on a map is one of them, always with the same number, name and face. Their levels go with
// the player's, so that he finds his match; those of his guild are the same for all who are in it (GrowsWith). Their
// power is what is usual then, so that he overtakes them when he grows.
struct TRivalPlayer {
    quint32 Identifier = 0, Agent = 1, ServerID = 1; // one of a few agents and servers; the player's are 1 and 1
    QString Name, Server;
    quint32 Hero = 0, Level = 1, Power = 0;
    quint32 Strength = 100; // his level, in percent of the player's
    quint32 Guild = 0;      // of this server; 0: none, or the player's
};
QList<TRivalPlayer> RivalPlayers(const Player& player);          // the best of all servers, the strongest first
QList<TRivalPlayer> Villagers(const Player& player);             // of this server, likewise
TRivalPlayer Acquaintance(const Player& player, quint32 number); // any of them; unnamed: there is none
Player Somebody(const Player& player, quint32 number);           // with his heroes
quint32 QualityOf(const Player& player);                         // of his main hero
quint32 NumberOf(const QString& name);                           // 0: nobody is called so
quint32 InventedNumber(QString name);                            // likewise, also if a player has the same name
QString RivalName(quint32 number);                               // the same for nobody else
quint32 LevelBeside(const Player& player, quint32 strength);     // of somebody with this strength
