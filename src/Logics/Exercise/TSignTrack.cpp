/*
 * Answers questions about a sign-in track by walking BoxList from CurIndex on each call; only
 * SignStatus is stored.
 */
#include "Logics/Exercise/TSignTrack.h"

qint32 TSignTrack::GetNextBoxIndex() const {
    if (CurIndex == BoxList.size() - 1) return CurIndex;
    // A negative CurIndex starts the search at box 0.
    for (qint32 i = std::max(CurIndex + 1, 0); i < BoxList.size(); ++i)
        if (BoxList[i] && BoxList[i]->Type == 2) return i;
    return -1;
}

TBoxes TDailySignTrack::Missed() const {
    TBoxes missed;
    // The clamp keeps first() inside the list, and the current box is left out: at CurIndex 3 only
    // boxes 0 to 2 can be missed.
    for (const auto& box : BoxList.first(std::clamp<qsizetype>(CurIndex, 0, BoxList.size())))
        if (box && box->Status == 0) missed += box;
    return missed;
}

qint32 TDailySignTrack::GetResidue() const { return qint32(Missed().size()); }
Ptr<TBaseBox> TDailySignTrack::GetResidueBaseBox() const { return Missed().value(0).Get(); }

qint32 TDailySignTrack::GetSignedNum() const {
    return qint32(std::ranges::count_if(BoxList, [](const auto& box) { return box && box->Status == 1; }));
}

void TDailySignTrack::ChangeSignStatus() {
    const auto box = BoxList.value(CurIndex);
    SignStatus = box ? box->Status : 0;
}
