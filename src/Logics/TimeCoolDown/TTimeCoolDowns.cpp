/*
 * Counts down from a remembered start: SetTimingTime notes the seconds and the tick, and
 * TimingUpdate derives the rest from both, so irregular updates cause no drift.
 */
#include "Logics/TimeCoolDown/TTimeCoolDowns.h"

#include "Foundation/Timing/TTimingCore.h"

void TTimeCoolDown::SetTimingTime(quint32 seconds) {
    FTimingTime = FReferenceTime = seconds;
    FReferenceTick = STimingCore->TickCount();
}

void TTimeCoolDown::TimingUpdate() {
    if (!FTimingTime) return;
    // Ticks are milliseconds, and whole seconds count: 90 seconds set 2500 ticks ago leave 88.
    const qint64 elapsed = (STimingCore->TickCount() - FReferenceTick) / 1000;
    FTimingTime = quint32(std::max<qint64>(qint32(FReferenceTime) - elapsed, 0)); // a moment that has passed: 0
}

Ptr<TTimeCoolDown> TTimeCoolDowns::GetDigestByIdentifier(quint32 identifier) const {
    for (const auto& coolDown : FTimeCoolDowns)
        if (coolDown->Identifier() == identifier) return coolDown;
    return nullptr;
}

void TTimeCoolDowns::Delete(quint32 identifier) {
    FTimeCoolDowns.removeOne(Ref<TTimeCoolDown>(GetDigestByIdentifier(identifier)));
}

void TTimeCoolDowns::TimingUpdate() {
    for (const auto& coolDown : FTimeCoolDowns) coolDown->TimingUpdate();
}
