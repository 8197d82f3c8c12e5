#pragma once

#include "Foundation/Common/TEntity.h"

// A countdown that goes by one of the numbers TIME_COOLDOWN_*.
class TTimeCoolDown : public TEntity {
public:
    quint32 TimingTime() const { return FTimingTime; } // seconds left
    void SetTimingTime(quint32 seconds);
    void TimingUpdate();

private:
    quint32 FTimingTime = 0, FReferenceTime = 0;
    qint32 FReferenceTick = 0;
};
