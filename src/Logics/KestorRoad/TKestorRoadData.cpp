/*
 * Keeps the pages of the growth road sorted by identifier and looks up their tasks, with the table
 * rows telling what each task gives. Lookups return pointers into the lists, which hold only until
 * a page or task is added or replaced.
 */
#include "Logics/KestorRoad/TKestorRoadData.h"

#include "Logics/DatebaseVO/VO/GrowthRoadRows.h"

// Adds two yes-or-no answers, so the result is 0, 1 or 2. A reward counts when the task is
// finished, its row lists something and it isn't claimed yet; the VIP one needs the level as well.
qint32 TKestorRoadMission::HasRewardCanGet(quint32 vipLevel) const {
    const auto row = FindRow<TKestorRoadTask>(Identifier);
    if (!row || MissionStatus != TASK_FINISH) return 0;
    const bool vip = !VipRewardType && !row->RewardsVipVect.isEmpty() && vipLevel >= quint32(row->RewardVipLevel);
    return (!RewardType && !row->RewardsVect.isEmpty()) + vip;
}

TKestorRoadGroup* TKestorRoadData::GetGroupByID(quint32 page) {
    const auto found = std::ranges::find(Groups, page, &TKestorRoadGroup::Identifier);
    return found == Groups.end() ? nullptr : &*found;
}

// Replaces the missions and purchases of a known page as a whole. The sort may move pages, so look
// them up again afterwards.
void TKestorRoadData::SetGroup(const TKestorRoadGroup& group) {
    if (TKestorRoadGroup* known = GetGroupByID(group.Identifier)) *known = group;
    else Groups += group;
    std::ranges::sort(Groups, {}, &TKestorRoadGroup::Identifier);
}

TKestorRoadMission* TKestorRoadData::GetMissionById(quint32 mission) {
    for (TKestorRoadGroup& group : Groups) {
        const auto found = std::ranges::find(group.Missions, mission, &TKestorRoadMission::Identifier);
        if (found != group.Missions.end()) return &*found;
    }
    return nullptr;
}

// A new task starts locked with a count of 0, on the page that its row names, or on the start page
// when it has no row.
TKestorRoadMission& TKestorRoadData::HoldMission(quint32 mission) {
    if (TKestorRoadMission* known = GetMissionById(mission)) return *known;
    const auto row = FindRow<TKestorRoadTask>(mission);
    const quint32 page = row ? quint32(row->Type) : STARTPAGE_ID;
    if (!GetGroupByID(page)) SetGroup({quint16(page), {}, {}});
    // Looked up anew, as SetGroup has moved the pages if it was called.
    GetGroupByID(page)->Missions += TKestorRoadMission{mission};
    return GetGroupByID(page)->Missions.last();
}

// The first reward in page order ends the search at once, while a task under way is only
// remembered, since a reward may still follow. Tasks without IsPopTip are passed over.
TKestorRoadMission* TKestorRoadData::GetPopMission(quint32 vipLevel) {
    TKestorRoadMission* going = nullptr;
    for (TKestorRoadGroup& group : Groups)
        for (TKestorRoadMission& mission : group.Missions) {
            const auto row = FindRow<TKestorRoadTask>(mission.Identifier);
            if (!row || !row->IsPopTip) continue;
            if (mission.HasRewardCanGet(vipLevel) > 0) return &mission;
            if (!going && mission.MissionStatus == TKestorRoadMission::TASK_Going) going = &mission;
        }
    return going;
}

bool TKestorRoadData::CheckEffect(quint32 vipLevel) {
    return std::ranges::any_of(Groups, [&](const TKestorRoadGroup& group) {
        return std::ranges::any_of(group.Missions,
                                   [&](const auto& mission) { return mission.HasRewardCanGet(vipLevel); });
    });
}

void TKestorRoadData::SortObligatoryCourses(quint32 level) {
    std::ranges::stable_sort(Courses, {}, [level](const TObligatoryCourses& course) {
        const auto row = FindRow<TKestorRoadDayTask>(course.KestorRoadDayId);
        const quint32 opens = row ? row->Accept : 0;
        // False sorts before true. At level 30, a course from 20 on with 1 to do comes first, then
        // one from 10 on that is done, then one from 40 on.
        return std::tuple(level < opens, course.KestorRoadDayCount == 0, opens);
    });
}

quint32 TKestorRoadData::GetObligatoryCoursesCount() const {
    return quint32(std::ranges::count_if(Courses, [](const auto& course) { return course.KestorRoadDayCount != 0; }));
}

QString TKestorRoadData::ObligatoryCoursesFormatToString() const {
    QString text;
    int number = 0;
    for (const TObligatoryCourses& course : Courses) {
        const auto row = FindRow<TKestorRoadDayTask>(course.KestorRoadDayId);
        // The number goes up only for courses that are listed, so skipped ones leave no gaps.
        if (row && row->According && course.KestorRoadDayCount)
            text += u"%1. %2 (%3)\r\n"_s.arg(++number).arg(row->Name).arg(course.KestorRoadDayCount);
    }
    return text;
}
