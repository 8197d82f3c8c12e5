#pragma once

#include "Logics/Battle/model/TBattleInfo.h"
#include "devserver/WebServer.h"

// Fights that anybody can look at again, by the numbers that the game's lists of fights have for them.
class FightPages {
public:
    static constexpr Text Path = u"luta"; // ?rid=12

    explicit FightPages(WebServer& web);

    static QString Keep(Ref<TBattleInfo> fight); // gives its number; the latest thousand stay

private:
    static WebAnswer Show(const QString& number);
};
