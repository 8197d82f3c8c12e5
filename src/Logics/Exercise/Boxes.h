#pragma once

#include "Logics/Exercise/TBaseActivity.h"

// The rules that most events share.
namespace Boxes {
TBoxes Make(qint32 count);
// Is there one with that status?
bool Any(const TBoxes& boxes, qint32 status = TBaseActivity::STATUS_CANGET);
// One that was bought, too, and so has a BuyCount?
bool AnyBought(const TBoxes& boxes);
bool CanGet(const Ref<TBaseBox>& box); // may be none
// The first one that isn't collected yet; their number: there is none.
qint32 FirstLeft(const TBoxes& boxes);
// A box not yet claimable becomes so once the total has reached its Price, or what else it goes by.
void Unlock(const TBoxes& boxes, qint32 total, qint32 TBaseBox::*need = &TBaseBox::Price);
void Unlock(const Ref<TBaseBox>& box, qint32 total, qint32 TBaseBox::*need = &TBaseBox::Price); // may be none
// The same for one that only its collection closes: any other status gives way.
void UnlockAgain(const Ref<TBaseBox>& box, qint32 total);
// The last step that the total has reached, wherever it stands in the list; -1: none.
qint32 Reached(const QList<qint32>& steps, qint32 total);
// Is there one whose Count is above 0?
bool AnyCount(const TBoxes& boxes);
} // namespace Boxes
