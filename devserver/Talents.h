#pragma once

#include "devserver/Player.h"

// What the gifts for talents go by.
quint32 TalentLevel(Player& player);
quint32 TalentsDrawn(Player& player);
// The one that he has chosen for a hero, else the gates', of content/tables/HeroTalent.txt; 0: none.
quint32 TalentInUse(Player& player, const THeroRecordPacket& hero);
// His character shows it in the place of the talent that it began with.
void TellTalent(Player& player);
// What the last gate whose runes are all open gives the main hero; 0: there is none.
quint32 GateTalent(Player& player);
void UseGateTalent(Player& player); // in the place of the one that he has chosen
// What who is reborn gets: any of content/tables/TransmigrationTalent.txt.
qint32 AnyRebornTalent();
