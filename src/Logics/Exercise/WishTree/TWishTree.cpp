/*
 * Opens the boxes that Point has reached and reports what waits for the player.
 */
#include "Logics/Exercise/WishTree/TWishTree.h"

#include "Logics/Exercise/Boxes.h"

void TWishTree::ChangeStatus() { Boxes::Unlock(KillBox, Point); }

bool TWishTree::CanCollect() {
    // Unlocking comes first so that newly won points count.
    ChangeStatus();
    return FreeTimes > 0 || Boxes::Any(KillBox);
}
