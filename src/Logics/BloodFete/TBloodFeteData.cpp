/*
 * Keeps both bags of blood-fete items, in the order in which they were added. An item's Identifier
 * must be set before it is added, since its values are looked up by it then.
 */
#include "Logics/BloodFete/TBloodFeteData.h"

void TBloodFeteData::addNumenBagBloodFete(TBloodFeteSingle* item) {
    item->SetValue();
    FNumenBag.append(item);
}

void TBloodFeteData::addRealBagBloodFete(TBloodFeteSingle* item) {
    item->SetValue();
    FRealBag.append(item);
    // Decided anew at each addition; removing an item leaves it as it is.
    IsOneKeyBloodState = FRealBag.size() != CONST_BLOODFETE::PackageNum;
}

Ref<TBloodFeteSingle> TBloodFeteData::deleteNumenBagBloodFete(quint32 high, quint32 low) {
    const qint32 index = GetIndexByNumenBloodFete(high, low);
    return index < 0 ? nullptr : FNumenBag.takeAt(index);
}

qint32 TBloodFeteData::deleteRealBagBloodFete(quint32 high, quint32 low) {
    const qint32 index = GetIndexByRealBloodFete(high, low);
    if (index < 0) return 0;
    FRealBag.removeAt(index);
    return index;
}

qint32 TBloodFeteData::IndexOf(const TItems& items, quint32 high, quint32 low) {
    // UInt64 takes the low half first, the reverse of the parameters here.
    for (qint32 i = 0; i < items.size(); ++i)
        if (items[i]->IdentifierUInt64 == UInt64(low, high)) return i;
    return -1;
}
