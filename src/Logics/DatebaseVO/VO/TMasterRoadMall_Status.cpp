/*
 * Status is 1 when the venue points for the first number of venueCondition reach the second, else
 * 0, also with fewer than two numbers.
 */
#include "Logics/DatebaseVO/Cells.h"
#include "Logics/MasterRoad/TMasterRoad.h"
#include "Logics/TLogicsCore.h"

qint32 TMasterRoadMall::Status() const {
    const auto condition = Cells::List<qint32>(venueCondition);
    return condition.size() > 1 && SLogicsCore->MasterRoad()->GetVenuePointByIdentify(condition[0]) >= condition[1];
}
