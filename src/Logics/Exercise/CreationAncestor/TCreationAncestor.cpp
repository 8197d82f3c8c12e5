/*
 * Derives the player's progress from the boxes collected, and from that progress the price of
 * going on.
 */
#include "Logics/Exercise/CreationAncestor/TCreationAncestor.h"

#include "Logics/Exercise/Boxes.h"

void TCreationAncestor::ChangeStatus() {
    if (ServerBox && ServerBox->Status == STATUS_CANNOTGET && ServerBox->CurPrice == 0)
        ServerBox->Status = STATUS_CANGET;
    // Progress never goes back: with three boxes collected, a MaxStep of 25 becomes 30, but 34
    // stays.
    MaxStep = std::max(MaxStep, Boxes::FirstLeft(BoxList) * BOX_STEPS);
}

qint32 TCreationAncestor::OpenGold(qint32 last) const {
    qint32 gold = 0;
    // Starts at the first box not yet passed: a MaxStep of 20 and last 3 add up the prices at 2
    // and 3. A last before the start gives 0.
    for (qint32 i = std::max(MaxStep / BOX_STEPS, 0); i <= last && i < PriceList.size(); ++i) gold += PriceList[i];
    return gold;
}
