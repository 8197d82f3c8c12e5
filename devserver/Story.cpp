#include "devserver/Story.h"

#include "devserver/Player.h"

Story& Story::Of(const GamePlayer& player) { return Player::Of(player).Progress; }
