/*
 * Opens the boxes of the tree by its level, unlocks the hero by score and tells whether anything
 * can be collected.
 */
#include "Logics/Exercise/AprilActive/TAprilActiveDatas.h"

#include "Logics/Exercise/Boxes.h"
#include "Logics/Exercise/TActivityTaskData.h"
#include "Logics/TLogicsCore.h"

void TAprilActive1::ChangeStatus() {
    // At TreeLevel 3 the first two boxes open, at level 1 none. Boxes in another status keep it.
    for (qsizetype i = 0; i < BoxList.size() && i + 1 < TreeLevel; ++i)
        if (BoxList[i]->Status == STATUS_CANNOTGET) BoxList[i]->Status = STATUS_CANGET;
}

bool TAprilActive1::IsBtnShine() const { return Boxes::AnyCount({Gift}) || Boxes::Any(BoxList); }

bool TAprilActive1::CanCollect() {
    return IsBtnShine() || Boxes::AnyCount(DailyGift) || SLogicsCore->ActivityTaskData()->CheckStatus();
}

void TAprilActive2::ChangeStatus() { Boxes::UnlockAgain(Hero, MyScore); }

bool TAprilActive2::HaveExpensive() const {
    return std::ranges::any_of(SaleItems, [this](const auto& item) {
        // Type 1 is index 0; a Type outside the list gives null, which the next line rejects.
        const auto kind = AllItems.value(qsizetype(item->Type) - 1);
        return kind && kind->Level == 1;
    });
}
