#pragma once

#include "Resources/Constants/CONST_COMMON.h"

// Where fighters stand: from slot 1 in front, from 6 in the middle, from 11 behind, five in each row.
class SBattleConfig {
public:
    SBattleConfig() = delete;

    enum TAxis { Type_PostionX, Type_PostionY };
    static constexpr qint32 GetPostionByCamyPos(qint32 camp, qint32 slot, TAxis axis) {
        constexpr qint32 rows[] = {470, 396, 322}, places[] = {0, -86, 86, -172, 172};
        const qint32 index = slot > 0 ? (slot - 1) % 15 : 0, place = places[index % 5];
        if (axis == Type_PostionY) return 440 + place;
        const qint32 x = rows[index / 5] - place / 2; // the lower, the further out: nobody hides who stands behind him
        return camp == 0 ? x : CONST_COMMON::STAGE_Width - x;
    }
};
