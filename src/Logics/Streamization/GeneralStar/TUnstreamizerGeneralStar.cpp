/*
 * Builds the points of the star maps from table rows: those whose map suits the profession are
 * copied, bonuses included, into new TEsotericPoint objects.
 */
#include "Logics/Streamization/GeneralStar/TUnstreamizerGeneralStar.h"

#include "Logics/DatebaseVO/VO/StarRows.h"

namespace {
bool IsFor(const TStarPoint& point, quint32 profession) {
    constexpr quint32 firstMap = 17200000;
    const auto map = FindRow<TStarMap>(firstMap + quint32(point.MapId));
    // A MapId of 3 means row 17200003. A map that has no row, or whose Profession is 0, suits
    // everyone.
    return !map || !map->Profession || quint32(map->Profession) == profession;
}
} // namespace

void TUnstreamizerGeneralStar::Unstreamize(TEsotericPoints& points, quint32 profession) {
    points.Init();
    // Set after Init, so that Init can't reset it.
    points.Pofession = profession;
    for (const TStarPoint* row : AllRows<TStarPoint>()) {
        if (!IsFor(*row, profession)) continue;
        const auto point = Create<TEsotericPoint>(quint32(row->Identifier()));
        point->MapNum = quint32(row->MapId);
        point->PointIndex = quint32(row->Index);
        point->IsSkill = quint32(row->IsSkill);
        point->NeedFetch = quint32(row->NeedFetch);
        point->NeedNewFetch = quint32(row->NeedNewfetch);
        for (const TStarPointAddType& bonus : row->StarPointAddType) {
            // Three lists run in parallel: the same index in Type, Target and Value belongs to one
            // bonus.
            point->Type.append(bonus.Type);
            point->Target.append(bonus.Target);
            point->Value.append(bonus.Value);
        }
        points.AddEsotericPoint(point);
    }
}
