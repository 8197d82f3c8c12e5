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

    // What is said of a button: the row that has opened it, else the first. None: nothing.
    Ptr<TUnlock> Of(quint32 position, quint32 type) const {
        const auto is = [=](const TUnlock& each) { return each.Position == position && each.Localtion == type; };
        const auto open =
            First([&](const TUnlock& each) { return is(each) && each.State() == TUnlock::UNLOCKSTATE_Unlocked; });
        return open ? open : First(is);
    }
    bool IsUnlocked(quint32 position, quint32 type) const {
        const auto unlock = Of(position, type);
        return unlock && unlock->State() == TUnlock::UNLOCKSTATE_Unlocked;
    }
};
