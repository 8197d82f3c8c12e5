#pragma once

#include "Logics/DatebaseVO/TDatebaseVO.h"

// The music of a scene: the numbers of the tracks during a battle and otherwise.
struct TMusicConfig : TRow<CONST_DATEBASEVO::RESOURCEID_MusicConfig> {
    qint32 Fighting = 0, Background = 0, Istab = 0;
    void Fields(FieldVisitor& v) override;
};
