/*
 * Keeps the awakening items in four lists by type, and answers questions about them and about the
 * free searches. AddBackPackageById sets the counts in the bag; GetVectorByType copies the wanted
 * lists, sorts the copies and splits them into stacks, so the cells of the bag itself stay whole.
 */
#include "Logics/Awaken/AwakenLogicDate.h"

#include "Foundation/Timing/TTimingCore.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/Inventories/Stacks.h"
#include "Logics/TLogicsCore.h"

namespace {
Ref<AwakenDateCELL> Clone(const AwakenDateCELL& cell) { return Create<AwakenDateCELL>(cell.Identifier(), cell.Count); }
} // namespace

quint32 AwakenLogicDate::GetDaoJuCountAtBeiBaoByType(qint32 tier) const {
    // For a tier outside 0 to 2 the list is empty, and value(0) then gives the identifier 0
    // instead of reading past its end.
    return SLogicsCore->Character()->Appliances().GetAllCountByTempletID(GetArrByType(tier).value(0));
}

bool AwakenLogicDate::CheckStatus() const {
    const quint32 now = STimingCore->GetServerTick();
    // The signed difference survives a wrap of the 32-bit tick: with time 100 and now 130 it is
    // -30, so that search is free.
    return std::ranges::any_of(NextTimesVec, [&](quint32 time) { return qint32(time - now) <= 0; });
}

qint32 AwakenLogicDate::GetCountById(quint32 identifier) const {
    qint32 count = 0;
    for (const TCells& cells : FBag)
        for (const auto& cell : cells)
            if (cell->Identifier() == identifier) count += cell->Count;
    return count;
}

void AwakenLogicDate::AddBackPackageById(quint32 identifier, qint32 count) {
    const auto item = FindRow<TAwakenConfig>(identifier);
    if (!item || item->Type < 1 || item->Type > COUNT_Types) return;
    // Types count from 1 and the lists from 0: type 3 lies in FBag[2].
    TCells& cells = FBag[item->Type - 1];
    const qint32 index = GetClipIndexByID(identifier, cells);
    if (index < 0 && count != 0) cells.append(Create<AwakenDateCELL>(identifier, count));
    else if (index >= 0 && count != 0) cells[index]->Count = count;
    else if (index >= 0) cells.removeAt(index);
}

const AwakenLogicDate::TCells& AwakenLogicDate::GetVectorByType(qint32 type, bool oneList) {
    if (!oneList) CopyVectorBackAge();
    else CopyVector(type >= 1 && type <= COUNT_Types ? FBag[type - 1] : TCells());
    const auto most = [](const AwakenDateCELL& cell) { return cell.AwakenConfigDate()->StackNum; };
    SplitStacks(FBackPackageVecCopy, &AwakenDateCELL::Count, most, Clone);
    return FBackPackageVecCopy;
}

void AwakenLogicDate::CopyVector(const TCells& cells) {
    TCells copies;
    for (const auto& cell : cells) copies.append(Clone(*cell));
    // Reads Order from the row, so each cell passed in must have a known TAwakenConfig. Equal
    // orders keep their sequence.
    std::ranges::stable_sort(copies, {}, [](const auto& cell) { return cell->AwakenConfigDate()->Order; });
    FBackPackageVecCopy = copies;
}

void AwakenLogicDate::CopyVectorBackAge() { CopyVector(FBag[2] + FBag[3]); }

qint32 AwakenLogicDate::TotalClipType() {
    const auto items = AllRows<TAwakenConfig>();
    return qint32(std::ranges::count(items, 2, [](const TAwakenConfig* item) { return item->Type; }));
}

qint32 AwakenLogicDate::GetClipIndexByID(quint32 identifier, const TCells& cells) {
    for (qint32 i = 0; i < cells.size(); ++i)
        if (cells[i]->Identifier() == identifier) return i;
    return -1;
}

void AwakenLogicDate::addGetRewardTakeNotesById(quint32 identifier, qint32 count) {
    // Makes room before the new note is added. The test for an empty list keeps removeFirst from
    // running on nothing while BarCount is 0.
    if (!FGetRewardTakeNotes.isEmpty() && FGetRewardTakeNotes.size() >= BarCount) FGetRewardTakeNotes.removeFirst();
    FGetRewardTakeNotes.append(Create<AwakenDateCELL>(identifier, count));
}
