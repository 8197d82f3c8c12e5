#pragma once

#include "devserver/game/GamePlayer.h"

// On the banner over all screens, and in the chat. Whoever has just come in must have a chat before he can hear it.
void Announce(GamePlayer& to, const QString& text);
