#include "Logics/Exercise/OneWorthThousand/TOneWorthThousand.h"

#include "Logics/Exercise/Boxes.h"

void TOneWorthThousand::ChangeStatus() { Boxes::Unlock(BoxList, TotalMoney); }

bool TOneWorthThousand::CanCollect() {
    // Unlocks first, so that the answer fits the current TotalMoney.
    ChangeStatus();
    // The boxes must also be bought, the gift not.
    return Boxes::AnyBought(BoxList) || Boxes::CanGet(Gift);
}
