/*
 * Takes from the tables what belongs to one platform, its rewards, name and links, and tells from
 * the statuses whether a reward waits.
 */
#include "Logics/Prerogative/TPlatformPrerogative.h"

#include "Logics/DatebaseVO/VO/VipRows.h"

void TPlatformPrerogative::SetAgent(quint32 agent) {
    PrerogativeOnes.clear();
    for (const TPlatformReward* row : AllRows<TPlatformReward>())
        if (row->PlatformID == agent) PrerogativeOnes += row;
    // Stable, so that rewards of one type keep the order of the table.
    std::ranges::stable_sort(PrerogativeOnes, {}, &TPlatformReward::Type);

    const auto platform = FindRow<TPlatformID>(agent);
    IsOpen = platform && platform->Open;
    // Without a row IsOpen is already false, and the name and links stay as they were.
    if (!platform) return;
    AgentName = platform->Platform;
    BecomeMemberURL = platform->BecomeMemberURL;
    YearMemberURL = platform->YearMemberURL;
    MemberDescURL = platform->MemberDescURL;
}

bool TPlatformPrerogative::CheckStatues() const {
    // Counts on kinds numbered from 1 without gaps: with only 1 and 3 present, keys 1 and 2 would
    // be looked at. A missing key gives the default status, for which nothing waits.
    for (qint32 key = 1; key <= Statuses.size(); ++key)
        if (Statuses.value(key) != TStatus()) return true;
    return false;
}
