#pragma once

#include "Logics/Inventories/TInventories.h"
#include "Processors/Game/Lobby/Guild/Guild/GuildPackets.h"

// What the server has told of the guilds beside the player's own record (SLogicsCore->Organization()). The controller
// fills it, its windows show it.
// Who that is, for requests about him.
template <class T> TFriendKey KeyOf(const T& player) {
    TFriendKey key;
    key.Identifier0 = player.Identifier0;
    key.Identifier1 = player.Identifier1;
    return key;
}

struct TGuildLists {
    QList<TBaseOrganiztionList> Guilds;
    QList<TBaseOrganizationMember> Applicants, Members;
    quint32 ApplyListCount = 0;
    QList<TOrgLogEntry> Log;
    TInventories Depot;
    QList<UInt64> DepotIdentifiers; // of these, in their order
    TBrindelGuardRank BrindelGuardRank;
    TBrindelBattleRank BrindelBattleRank;
    TSealPanel Seal;
    quint32 DonatedToday = 0;
};
