/*
 * Holds the generals as pooled objects in a referenced list, finds one by place or ID, and changes
 * the recruited flag of many at once.
 */
#pragma once

#include "Foundation/Common/Stubs/TStubReferences.h"
#include "Foundation/Common/TReferencedList.h"

class TGeneral : public TPooled<Object> {
public:
    quint32 ID = 0;
    bool Recruited = false;
};

class TGenerals : public TReferencedList<TGeneral> {
public:
    Ptr<TGeneral> GetGeneralByIndex(qint32 index) const { return At(index); }
    Ptr<TGeneral> GetGeneralByIdentifier(quint32 identifier) const {
        return First([&](const TGeneral& general) { return general.ID == identifier; });
    }
    // With from false and to true, it recruits everyone who isn't recruited yet.
    void ChangeRecruitGeneral(bool from, bool to) { // all that are so
        for (TGeneral* general : *this)
            if (general->Recruited == from) general->Recruited = to;
    }
};
