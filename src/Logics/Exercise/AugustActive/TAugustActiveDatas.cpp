/*
 * Unlocks the rewards of darts and cards by score, and works out what opening the cards still
 * costs.
 */
#include "Logics/Exercise/AugustActive/TAugustActiveDatas.h"

#include "Logics/Exercise/Boxes.h"
#include "Logics/Exercise/TActivityTaskData.h"
#include "Logics/TLogicsCore.h"

void TAugustActive1::ChangeStatus() { Boxes::Unlock(BigBox, RankPoint); }

bool TAugustActive1::HasUnlocked() const {
    return Boxes::CanGet(BigBox) || Boxes::Any(BoxList) || SLogicsCore->ActivityTaskData()->CanCollect();
}

bool TAugustActive1::CanCollect() {
    // Unlocking comes first so that the answer fits the current RankPoint.
    ChangeStatus();
    return HasUnlocked();
}

void TCardGame::ChangeStatus() { Boxes::Unlock(BoxList, BoxScore); }

// With 12 cards closed and 2 free ones, 10 are to be paid for.
qint32 TCardGame::OpenAllCount() const { return qint32(CardList.count(0)) - FreeCount; }

// Takes the first locked box in list order: at price 300 and score 250 the result is 50.
qint32 TCardGame::NextAwardDiff() const {
    for (const auto& box : BoxList)
        if (box->Status == STATUS_CANNOTGET) return box->Price - BoxScore;
    return 0;
}

bool TCardGame::IsBoxAllGet() const { return !Boxes::Any(BoxList); }
