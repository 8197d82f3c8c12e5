#pragma once

#include "Processors/Game/Lobby/Guild/GuildPackets.h"

// What other features need of the guilds of this server.
struct TOwnGuild {     // the players'
    quint32 OrgId = 0; // 0: there is none
    QString Name;
    QList<TBaseOrganizationMember> Members;
};
TOwnGuild OwnGuild();
QList<TBaseOrganiztionList> OtherGuilds();
