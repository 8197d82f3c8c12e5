/*
 * Fills an item with what its table row says, found by Identifier. A changed Identifier needs
 * another call, or the old row's values remain.
 */
#include "Logics/BloodFete/TBloodFeteSingle.h"

#include "Logics/DatebaseVO/VO/BloodRows.h"

void TBloodFeteSingle::SetValue() {
    const auto row = FindRow<TFollowBloodBound>(Identifier);
    if (!row) {
        Report(u"FollowBloodBound has no item %1"_s.arg(Identifier));
        return;
    }
    Name = row->Name;
    Level = quint32(row->Level);
    Levelcount = quint32(row->Levelcount);
    NextLevelID = quint32(row->NextLevelID);
    // The row's icon serves as the effect's id.
    EffectId = quint32(row->IconID);
    AllExp = quint32(row->ExpAll);
    NeedExp = quint32(row->NeedExp);
    DevourExp = quint32(row->DevourExp);
    Quality = quint32(row->Quality);
    Type = row->Type;
    Price = row->Price;
    AddAttrArr = row->AddAttrArr;
}
