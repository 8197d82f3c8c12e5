#pragma once

#include "Foundation/Common/Stubs/TStubReferences.h"
#include "Foundation/Common/TReferencedList.h"

// A button of the lobby's bars, and what opens it.
class TUnlock : public TPooled<Object> {
public:
    static constexpr quint32 UNLOCKSTATE_Unlock = 0;    // still locked
    static constexpr quint32 UNLOCKSTATE_Unlocking = 1; // to be announced
    static constexpr quint32 UNLOCKSTATE_Unlocked = 2;
    static constexpr quint32 UNLOCK_Condition_Quest = 1; // UnlockValue is a main quest
    static constexpr quint32 UNLOCK_Condition_Level = 2; // or a level of the main hero
    static constexpr quint32 UNLOCK_Condition_Unlocked = 3;

    quint32 Position = 0, Localtion = 0; // the bar, and the button's type there
    quint32 UnlockCondition = UNLOCK_Condition_Unlocked, UnlockValue = 0;
    QString Desc;
    quint32 UnlockState = UNLOCKSTATE_Unlock;
    quint32 State() const { return UnlockState; }
};

class TUnlocks : public TReferencedList<TUnlock> {
public:
    Ptr<TUnlock> GetUnlockByIndex(qint32 index) const { return At(index); }
};
