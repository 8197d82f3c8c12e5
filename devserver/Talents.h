#pragma once

#include "devserver/Player.h"

// What the gifts for talents go by.
quint32 TalentLevel(Player& player);
quint32 TalentsDrawn(Player& player);
// The one that he has chosen for a hero, of content/tables/HeroTalent.txt; 0: none.
quint32 TalentInUse(Player& player, const THeroRecordPacket& hero);
// His character shows it in the place of the talent that it began with.
void TellTalent(Player& player);
// What who is reborn gets: any of content/tables/TransmigrationTalent.txt.
qint32 AnyRebornTalent();
