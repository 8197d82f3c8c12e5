#include "devserver/Story.h"

#include <map>

Story& Story::Of(const GamePlayer& player) {
    static std::map<QString, Story> stories;
    return stories[player.Login.OperatorUserID];
}
