#pragma once

#include "devserver/Player.h"

// Into the player's mailbox; he is told if he is online. Articles and money can be attached.
void SendLetter(Player& to, const QString& from, const QString& subject, const QString& detail,
                const QList<TRewardPacket>& gifts = {});
