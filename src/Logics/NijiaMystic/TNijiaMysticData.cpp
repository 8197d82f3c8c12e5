/*
 * Compares today's resets with the number of zero entries in the configured costs.
 */
#include "Logics/NijiaMystic/TNijiaMysticData.h"

#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"

bool TNijiaMysticData::CheckStatus() const {
    const auto costs = ConfigValueOrNone(CONST_CONFIGVALUE::MYSTIC_ResetCost).AsList();
    // Costs of 0, 0 and 50 give 2, so the check holds while FlushTimes is 0 or 1.
    return FlushTimes < std::ranges::count_if(
                            costs, [](const Value& cost) { return cost.ToUInt() == 0; });
}
