#pragma once

#include "Processors/Game/Lobby/Guild/GuildPackets.h"
#include "devserver/Player.h"

// What other features need of the guilds of this server.
struct TOwnGuild {     // the player's, with its other members
    quint32 OrgId = 0; // 0: there is none
    QString Name;
    QList<TBaseOrganizationMember> Members;
};
TOwnGuild OwnGuild(Player& player);
QList<TBaseOrganiztionList> OtherGuilds();
QList<TBaseOrganiztionList> WarRanking(Player& player); // of all, by what their members have done
