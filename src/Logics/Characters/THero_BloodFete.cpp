/*
 * Keeps the hero's FBloodFeteMounted list unique by 64-bit identifier. Adding and deleting both
 * look the identifier up first, so a duplicate add or an unknown delete changes nothing.
 */
#include "Logics/Characters/THero.h"

void THero::AddBloodFete(TBloodFeteSingle* item) {
    const UInt64& identifier = item->IdentifierUInt64;
    if (GetBloodFeteById64(identifier.High(), identifier.Low())) return;
    FBloodFeteMounted.append(item);
    item->SetValue();
}

void THero::DeleteBloodFete(quint32 high, quint32 low) {
    if (TBloodFeteSingle* item = GetBloodFeteById64(high, low)) FBloodFeteMounted.removeOne(item);
}

Ptr<TBloodFeteSingle> THero::GetBloodFeteById64(quint32 high, quint32 low) const {
    // The constructor takes the low half first, the reverse of this method's parameters.
    for (const auto& item : FBloodFeteMounted)
        if (item->IdentifierUInt64 == UInt64(low, high)) return item;
    return nullptr;
}
