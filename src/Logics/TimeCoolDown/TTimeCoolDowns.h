#pragma once

#include "Logics/TimeCoolDown/TTimeCoolDown.h"

#include <QList>

// Countdowns of the player. The features that need one add it when they are built, and keep it.
class TTimeCoolDowns {
public:
    qint32 Count() const { return qint32(FTimeCoolDowns.size()); }
    Ptr<TTimeCoolDown> GetDigestByIndex(qint32 index) const { return FTimeCoolDowns.value(index); }
    Ptr<TTimeCoolDown> GetDigestByIdentifier(quint32 identifier) const; // the first that was added
    void Add(TTimeCoolDown* added) { FTimeCoolDowns.append(added); }
    void Delete(quint32 identifier); // likewise
    void Clear() { FTimeCoolDowns.clear(); }
    void TimingUpdate();

private:
    QList<Ref<TTimeCoolDown>> FTimeCoolDowns;
};
