#pragma once

#include "Logics/DatebaseVO/VO/InstanceRows.h"

// A stage of the bosses of the world.
class TGlobalboss : public Object {
public:
    qint32 stageId = 0;
    QList<quint32> PassIds; // the conditions that the player has met: TDafubenCondition
    Ptr<TDafuben> Dafuben() const { return FindRow<TDafuben>(quint32(stageId)); }
};
