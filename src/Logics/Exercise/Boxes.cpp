/*
 * Answers questions about boxes and opens those whose total is reached, so that events can build
 * their ChangeStatus and CanCollect on it. Unlocking changes the Status in the shared box itself,
 * and the questions read it afterwards. Nothing here marks a box as collected. Entries without a
 * box are passed over, except in FirstLeft.
 */
#include "Logics/Exercise/Boxes.h"

TBoxes Boxes::Make(qint32 count) {
    TBoxes boxes;
    while (boxes.size() < count) boxes += Create<TBaseBox>();
    return boxes;
}

bool Boxes::Any(const TBoxes& boxes, qint32 status) {
    return std::ranges::any_of(boxes, [&](const auto& box) { return box && box->Status == status; });
}

bool Boxes::CanGet(const Ref<TBaseBox>& box) { return box && box->Status == TBaseActivity::STATUS_CANGET; }

bool Boxes::AnyBought(const TBoxes& boxes) {
    return std::ranges::any_of(boxes, [](const auto& box) { return CanGet(box) && box->BuyCount > 0; });
}

qint32 Boxes::FirstLeft(const TBoxes& boxes) {
    // A missing box counts as left, so the search stops at it.
    const auto isLeft = [](const auto& box) { return !box || box->Status != TBaseActivity::STATUS_GETED; };
    return qint32(std::ranges::find_if(boxes, isLeft) - boxes.begin());
}

void Boxes::Unlock(const TBoxes& boxes, qint32 total, qint32 TBaseBox::*need) {
    for (const auto& box : boxes) Unlock(box, total, need);
}

void Boxes::Unlock(const Ref<TBaseBox>& box, qint32 total, qint32 TBaseBox::*need) {
    // The test for STATUS_CANNOTGET lets this run after every update without reopening what was
    // collected.
    if (box && box->Status == TBaseActivity::STATUS_CANNOTGET && total >= (*box).*need)
        box->Status = TBaseActivity::STATUS_CANGET;
}

void Boxes::UnlockAgain(const Ref<TBaseBox>& box, qint32 total) {
    if (box && box->Status != TBaseActivity::STATUS_GETED && total >= box->Price)
        box->Status = TBaseActivity::STATUS_CANGET;
}

qint32 Boxes::Reached(const QList<qint32>& steps, qint32 total) {
    // From the back, so that the highest place wins: {0, 100, 300} with a total of 150 gives 1.
    // The test comes before the decrement, so place 0 is looked at too.
    for (qsizetype i = steps.size(); i-- > 0;)
        if (total >= steps[i]) return qint32(i);
    return -1;
}

bool Boxes::AnyCount(const TBoxes& boxes) {
    return std::ranges::any_of(boxes, [](const auto& box) { return box && box->Count > 0; });
}
