/*
 * Describes the data that the guild war exchanges with the server. Each struct names its members
 * to a visitor in Fields, and players are identified throughout by a TScenePlayer. Commands and
 * their answers share one struct, while the others carry roles, fights and the ranking.
 */
#pragma once

#include "Foundation/Network/Exchange.h"
#include "Processors/Game/Lobby/Common/Scenes/TWalkableScene.h"

// All that the client wants of the war goes by these commands: CONST_ORGANIZATIONALWAR::CommandID_*.
struct TWarCommand {
    // For CommandID_Queue an argument of 1 asks to enter the queue and 0 to leave it; a value
    // other than 0 in the answer means that the player is queued.
    quint32 Command = 0, Argument = 0; // of the answer: its value
    template <class V> void Fields(V& v) { v("Command", Command)("Argument", Argument); }
};
inline constexpr Exchange<TWarCommand, TWarCommand> WarCommand{CONST_NETWORK::PACKETID_CS_OrganizationWar_CommandReq,
                                                               CONST_NETWORK::PACKETID_SC_OrganizationWar_CommandRet};

struct TWarRole : TScenePlayer {
    QString Name;
    quint32 RoleTemplateId = 0;
    quint8 Quality = 0;
    quint16 Level = 1;
    quint32 GuildId = 0;
    template <class V> void Fields(V& v) {
        // The identifiers of the base are visited before the role's own fields.
        TScenePlayer::Fields(v);
        v("Name", Name)("RoleTemplateId", RoleTemplateId)("Quality", Quality)("Level", Level)("GuildId", GuildId);
    }
};

// The result is known as soon as the fight begins; the scene holds it back until the fight has
// been shown.
struct TWarFight {
    TScenePlayer First, Second;
    bool FirstWins = false;
    template <class V> void Fields(V& v) { v("First", First)("Second", Second)("FirstWins", FirstWins); }
};

struct TWarPlayerRank {
    TScenePlayer Player;
    quint32 Value = 0;
    template <class V> void Fields(V& v) { v("Player", Player)("Value", Value); }
};
// Carries no name; RankInfor looks that up by the id.
struct TWarGuildRank {
    quint32 GuildId = 0, Value = 0;
    template <class V> void Fields(V& v) { v("GuildId", GuildId)("Value", Value); }
};
struct TWarRanking {
    quint32 PlayerRecord = 0, PlayerRank = 0, OrganizationRecord = 0, OrganizationRank = 0; // the player's own
    QList<TWarPlayerRank> Players;
    QList<TWarGuildRank> Guilds;
    template <class V> void Fields(V& v) {
        v("PlayerRecord", PlayerRecord)("PlayerRank", PlayerRank)("OrganizationRecord", OrganizationRecord);
        // Each list is counted by a quint16, so it can hold 65535 entries at most.
        v("OrganizationRank", OrganizationRank)("Players", As<Counted<quint16>>(Players));
        v("Guilds", As<Counted<quint16>>(Guilds));
    }
};
