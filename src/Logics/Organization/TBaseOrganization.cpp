/*
 * Looks up and changes the levels of buildings and the statuses of activities by type, all through
 * FirstOf.
 */
#include "Logics/Organization/TBaseOrganization.h"

namespace {
template <class L> auto FirstOf(L& entries, quint32 type) {
    const auto found = std::ranges::find_if(entries, [&](const auto& entry) { return entry.type == type; });
    // The pointer leads into the list itself, so the setters change the entry in place; it holds
    // only until the list changes.
    return found == entries.end() ? nullptr : &*found;
}
} // namespace

quint32 TBaseOrganization::GetOrgActivityLevelByType(quint32 type) const {
    const auto* entry = FirstOf(OrgCampData, type);
    return entry ? entry->level : 0;
}

void TBaseOrganization::SetOrgActivityLevel(quint32 type, quint32 level) {
    // A type that isn't listed is passed over, and no entry is added for it.
    if (auto* entry = FirstOf(OrgCampData, type)) entry->level = level;
}

quint32 TBaseOrganization::GetOrgActivityStatusByType(quint32 type) const {
    const auto* entry = FirstOf(OrgActivityStatus, type);
    return entry ? entry->status : 0;
}

void TBaseOrganization::SetOrgActivityStatus(quint32 type, quint32 status) {
    if (auto* entry = FirstOf(OrgActivityStatus, type)) entry->status = status;
}
