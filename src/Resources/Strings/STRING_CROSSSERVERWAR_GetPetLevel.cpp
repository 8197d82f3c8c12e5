/*
 * Puts a pet's level into words: NeedTransLv picks the format, and the row's other two numbers
 * fill it.
 */
#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/DatebaseVO/VO/PetRows.h"
#include "Resources/Strings/STRING_COMMON.h"
#include "Resources/Strings/STRING_CROSSSERVERWAR.h"

QString STRING_CROSSSERVERWAR::GetPetLevel(quint32 pet) {
    if (pet == 0) return STRING_COMMON::COMMON_NONE;
    const auto row = FindRow<TBasePet>(pet);
    if (!row) return {};
    const Text format = row->NeedTransLv == 3                            ? FORMAT_ReincarnationPetLevel2
                        : row->NeedTransLv == 1 || row->NeedTransLv == 2 ? FORMAT_ReincarnationPetLevel
                                                                         : FORMAT_PetLevel;
    // The shown level is one above ReviceCount: 4 with Star 2 and NeedTransLv 0 gives "Nv. 5,
    // estrela 2".
    return TUtilityString::Format(format, row->ReviceCount + 1, row->Star);
}
