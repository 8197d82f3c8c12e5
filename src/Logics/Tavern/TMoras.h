#pragma once

#include "Foundation/Common/TReferencedList.h"
#include "Foundation/Pools/TPoolAutomatic.h"
#include "Logics/Tavern/TavernPackets.h"

class TMora : public TPooled<Object>, public TMoraPacket {};

class TPoolTavern : public TPoolAutomatic {
public:
    Ref<TMora> AcquireMora() { return InstanceAcquire<TMora>(); } // its values are those of before

protected:
    void RegisterClasses() override { RegisterClass<TMora>(); }
};

// The games played last, one with each opponent, and the log of those before.
class TMoras : public TReferencedList<TMora> {
public:
    qint32 MoraType = 0;
    QList<TReportList> ReportLists;

    Ptr<TMora> GetMoraByIndex(qint32 index) const { return At(index); }
    Ptr<TMora> GetMoraByHeroId(quint32 hero) const { return At(GetIndexWithHeroId(hero)); }
    qint32 GetIndexWithHeroId(quint32 hero) const { // Count: none
        qint32 index = 0;
        while (index < Count() && At(index)->TavernHeroId != hero) ++index;
        return index;
    }
};
