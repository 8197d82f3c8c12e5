#pragma once

#include "devserver/Player.h"

// Into the player's mailbox; he is told if he is online.
void SendLetter(Player& to, const QString& from, const QString& subject, const QString& detail);
