#pragma once

#include "devserver/Player.h"

// The daily trial. Its battles are fought in a scene of the campaign.
bool IsTrialOpen(Player& player, quint32 stage);
quint32 TrialArmy(quint32 stage);
void FightTrial(Player& player, quint32 stage); // and tells him how it went
