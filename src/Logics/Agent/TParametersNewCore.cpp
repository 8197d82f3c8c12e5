/*
 * Reads further launch parameters from the same kind of map. The flags are written anew on each
 * call, while a text whose key is absent or empty keeps its former value.
 */
#include "Logics/Agent/TParametersNewCore.h"

#include "Platform/Numbers.h"

void TParametersNewCore::CoerceProperties(const TParametersCore::TTexts& parameters) {
    const auto flag = [&](const QString& key) { return Numbers::ToInt(Numbers::FromText(parameters.value(key))) != 0; };
    const auto read = [&](const QString& key, QString& text) {
        const QString value = parameters.value(key);
        if (!value.isEmpty()) text = value;
    };
    FIsMicroLogin = flag(u"isMicroLogin"_s);
    FIsCollect = flag(u"isCollect"_s);
    read(u"collectEmail"_s, FCollectEmail);
    read(u"collectPswd"_s, FCollectPswd);
    read(u"discord"_s, FDiscord);
}
