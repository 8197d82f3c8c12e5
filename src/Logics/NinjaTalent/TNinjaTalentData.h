#pragma once

#include "Platform/Fields.h"

// A slot for a talent.
struct TNinjaTalentVO {
    qint32 Identity = 0;        // its talent, a row of TRefreshTalent
    qint32 RefreshId = 0;       // the talent that was drawn last; 0: the slot is still locked
    qint32 Talent = 0;          // what it does, a row of THeroTalent
    bool RefreshStatus = false; // drawn, and not decided on yet
    template <class V> void Fields(V& v) {
        v("Identity", Identity)("RefreshId", RefreshId)("Talent", Talent)("RefreshStatus", RefreshStatus);
    }
};

class TNinjaTalentData {
public:
    qint32 CurHeroId = 0; // who has the talents
    bool RefreshStatus = false;
    qint32 UsedSlot = 0; // from 1 on; 0: none of them is in use

    qint32 Count() const { return qint32(FNinjaTalentVOList.size()); }
    void Clear() { FNinjaTalentVOList.clear(); }
    void Add(const TNinjaTalentVO& slot) { FNinjaTalentVOList += slot; }
    TNinjaTalentVO* GetNinjaTalentVOByIndex(qint32 index) { // none: there is no such slot
        return index >= 0 && index < Count() ? &FNinjaTalentVOList[index] : nullptr;
    }
    template <class V> void Fields(V& v) {
        v("NinjaTalentVOList", FNinjaTalentVOList)("CurHeroId", CurHeroId)("RefreshStatus", RefreshStatus);
        v("UsedSlot", UsedSlot);
    }

private:
    QList<TNinjaTalentVO> FNinjaTalentVOList;
};
