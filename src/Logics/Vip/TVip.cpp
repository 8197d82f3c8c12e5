/*
 * Clears the privileges by assigning a fresh set into which the three exempt fields were copied
 * first; level, experience and opening levels aren't touched.
 */
#include "Logics/Vip/TVip.h"

void TVip::Reset() {
    TVipPrivileges cleared;
    cleared.DailyReward = DailyReward;
    cleared.AddFollowBloodBoundAutoSell = AddFollowBloodBoundAutoSell;
    cleared.AddFollowBloodBoundAutoSynthesis = AddFollowBloodBoundAutoSynthesis;
    CoerceProperties(cleared);
}
