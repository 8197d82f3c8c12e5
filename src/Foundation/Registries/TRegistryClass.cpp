/*
 * Adds classes without duplicates: the automatic registry answers a repeat with the old position,
 * the manual one with false and both lists unchanged.
 */
#include "Foundation/Registries/TRegistryClass.h"

qint32 TRegistryClassAutomatic::Register(const TClass& added) {
    const qint32 index = GetIndexByClass(added);
    if (index >= 0) return index;
    FClasses.append(added);
    return Count() - 1;
}

bool TRegistryClassManual::RegisterClass(quint32 identifier, const TClass& added) {
    if (FIdentifiers.contains(identifier) || FClasses.contains(added)) return false;
    FIdentifiers.append(identifier);
    FClasses.append(added);
    return true;
}
