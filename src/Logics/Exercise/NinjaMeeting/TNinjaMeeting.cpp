/*
 * Tests a price against score and gold together, summed in 64 bits so the total cannot wrap.
 */
#include "Logics/Exercise/NinjaMeeting/TNinjaMeeting.h"

#include "Logics/Characters/TCharacter.h"
#include "Logics/TLogicsCore.h"

bool TNinjaMeeting::IsMoneyEnough(qint32 price) const {
    return qint64(Score) + SLogicsCore->Character()->CreditGold() >= price;
}
