/*
 * Describes a saved formation as an id with a list of heroes and their positions, each part
 * visited through its own Fields template.
 */
#pragma once

#include "Platform/Fields.h"

struct TAutoChangeFormHeroInfo {
    quint32 HeroId = 0;
    quint8 Position = 0;
    template <class V> void Fields(V& v) { v("HeroId", HeroId)("Position", Position); }
};

// A formation that the player has saved.
class TAutoChangeFormInfo {
public:
    quint32 FormId = 0;
    QList<TAutoChangeFormHeroInfo> HeroInfo;
    template <class V> void Fields(V& v) { v("FormId", FormId)("HeroInfo", As<Counted<qint16>>(HeroInfo)); }
};
