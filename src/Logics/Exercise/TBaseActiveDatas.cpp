/*
 * Finds the parts of an event by number and keeps their red dots, which CheckStatus then reads as
 * they were last set.
 */
#include "Logics/Exercise/TBaseActiveDatas.h"

qint32 TBaseActiveDatas::GetActivityIndexByIdentify(qint32 id) const {
    const auto part = std::ranges::find_if(Activities, [&](const auto& each) { return each->Identify == id; });
    // This is a place in the list, which shifts when an earlier part is removed.
    return part == Activities.end() ? -1 : qint32(part - Activities.begin());
}

void TBaseActiveDatas::RemoveActivityByIdentify(qint32 id) {
    const qint32 index = GetActivityIndexByIdentify(id);
    if (index >= 0) Activities.removeAt(index);
}

bool TBaseActiveDatas::ChangeSingleActivityStatus(qint32 id) {
    const auto part = GetActivityByIdentify(id);
    if (!part) return false;
    // Asked before NeedShine is written, since a part's answer may depend on the old value.
    const bool on = part->CanCollect();
    part->NeedShine = on ? TBaseActivity::STATUS_CANGET : TBaseActivity::STATUS_CANNOTGET;
    return on;
}

bool TBaseActiveDatas::CheckStatus() const {
    return std::ranges::any_of(Activities,
                               [](const auto& part) { return part->NeedShine == TBaseActivity::STATUS_CANGET; });
}
