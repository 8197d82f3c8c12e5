/*
 * Fills activities and their steps from table rows, finds them, and decides whether an activity
 * shows its icon. The icon is on while some step is on and the statuses differ from those saved
 * when it was put out, so a new status lights it again by itself. Searches return the first match
 * in list order, so Sort also decides which of several activities with the same icon type is
 * found.
 */
#include "Logics/ActivityMode/TActivityModes.h"

#include "Foundation/Timing/TTimingCore.h"
#include "Logics/DatebaseVO/RowItems.h"
#include "Logics/DatebaseVO/VO/ActivityRows.h"
#include "Logics/DatebaseVO/VO/WorldRows.h"

namespace {
template <class T> void SortBySort(QList<Ref<T>>& entries) {
    // Stable, so entries with the same Sort stay in the order they were added.
    std::ranges::stable_sort(entries, {}, [](const auto& entry) { return entry->Sort; });
}

quint32 NextMidnight() {
    Calendar day = STimingCore->ClientDate(STimingCore->GetServerTime());
    day.SetDay(day.Day() + 1);
    day.SetTime(0);
    return quint32(day.Seconds());
}
} // namespace

void TActivityAtom::Construct(quint32 identifier) {
    TEntity::Construct(identifier);
    const auto row = FindRow<TActiveList>(identifier);
    // Without a row the step keeps its identifier and its defaults.
    if (!row) return;
    Sort = row->Sort;
    Price = row->Price;
    Tips = row->Tips;
    ConditionValue = row->ConditionVect;
    // An award without a row is skipped, so places in InventoriesVect needn't match those in
    // ClientAwardVect.
    for (const quint32 award : row->ClientAwardVect)
        if (const auto rewards = FindRow<TAward>(award)) InventoriesVect += RowItems::Make(rewards->FixedAwards);
}

void TActivityAtoms::Construct(quint32 type) {
    TEntity::Construct(type);
    // Set before the row is looked up, so an activity without one has its time too.
    CheckTime = NextMidnight();
    const auto row = FindRow<TActivity>(type);
    if (!row) return;
    IconType = row->IconType;
    SecondIconType = row->SecondIconType;
    Sort = row->Sort;
    LeftCaption = row->TName;
}

QHash<quint32, qint32> TActivityAtoms::Statuses() const {
    QHash<quint32, qint32> statuses;
    for (const auto& atom : FAtoms) statuses[atom->Identifier()] = atom->ActiveStatus;
    return statuses;
}

bool TActivityAtoms::IsOn() const {
    // An empty FPutOut differs from any statuses. Put out at {7: 0}, the icon stays off until step
    // 7 changes, say to 1; back at 0 it is off again.
    return std::ranges::any_of(FAtoms, [](const auto& atom) { return atom->IsOn; }) && FPutOut != Statuses();
}

void TActivityAtoms::SetIsOn(bool on) {
    const bool before = IsOn();
    if (on) FPutOut.reset();
    else FPutOut = Statuses();
    // Told only when the outcome changed: switching on while no step is on calls nothing. Changes
    // made on the steps themselves aren't reported from here.
    if (IsOn() != before && ChgIconStatus) ChgIconStatus();
}

Ptr<TActivityAtom> TActivityAtoms::GetActivityAtomByIdentifier(quint32 identifier) const {
    for (const auto& atom : FAtoms)
        if (atom->Identifier() == identifier) return atom;
    return nullptr;
}

void TActivityAtoms::SortActivityAtoms() { SortBySort(FAtoms); }

template <class F> Ptr<TActivityAtoms> TActivityModes::First(F&& matches) const {
    for (const auto& atoms : FActivityModes)
        if (matches(*atoms)) return atoms;
    return nullptr;
}

Ptr<TActivityAtoms> TActivityModes::GetActivityAtomsByIdentifier(quint32 type) const {
    return First([&](const auto& each) { return each.Identifier() == type; });
}

Ptr<TActivityAtoms> TActivityModes::GetActivityAtomsByType(quint32 iconType) const {
    return First([&](const auto& each) { return each.IconType == iconType; });
}

Ptr<TActivityAtoms> TActivityModes::GetActivityAtomsBySecondType(quint32 iconType, quint32 secondIconType) const {
    return First([&](const auto& each) { return each.IconType == iconType && each.SecondIconType == secondIconType; });
}

bool TActivityModes::GetActivityIconIsOn(quint32 iconType) const {
    // IsOn is part of the match, so a first activity that is off doesn't hide a later one of the
    // same type that is on.
    return bool(First([&](const auto& each) { return each.IconType == iconType && each.IsOn(); }));
}

bool TActivityModes::GetActivitySecondIconIsOn(quint32 iconType, quint32 secondIconType) const {
    return bool(First([&](const auto& each) {
        return each.IconType == iconType && each.SecondIconType == secondIconType && each.IsOn();
    }));
}

void TActivityModes::Sort() {
    SortBySort(FActivityModes);
    for (const auto& atoms : FActivityModes) atoms->SortActivityAtoms();
}
