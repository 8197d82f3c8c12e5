/*
 * Searches GameNPC from the front, giving the first match by ID or null, and for a city all
 * matches in list order.
 */
#include "Logics/Characters/TNPCs.h"

Ptr<TGameNpc> TNPCs::GetNPCByID(qint32 identifier) const {
    for (const auto& npc : GameNPC)
        if (npc->ID == identifier) return npc;
    return nullptr;
}

QList<TGameNpc*> TNPCs::GetCityNPCsByID(qint32 city) const {
    QList<TGameNpc*> npcs;
    for (const auto& npc : GameNPC)
        if (npc->Cityid == city) npcs.append(npc);
    return npcs;
}
