/*
 * Locks all gifts not yet collected, then has TNov unlock those the total covers.
 */
#include "Logics/Exercise/Nov2016/TNov2016.h"

void TNov2016::ChangeStatus() {
    for (const auto& gift : GiftList)
        if (gift && gift->Status != STATUS_GETED) gift->Status = STATUS_CANNOTGET;
    TNov::ChangeStatus();
}
