/*
 * Finds the mean place of the other camp's fighters and tells whether there are any, passing over
 * empty entries.
 */
#include "Processors/Game/Battle/Character/TRole.h"
#include "Resources/Constants/CONST_BATTLE.h"

namespace CONST_BATTLE {
namespace {
double Average(const Battle::TRoles& roles, qint32 camp, qint32 (TActive::*place)() const) {
    double sum = 0, count = 0;
    for (const Battle::TRole* role : roles)
        if (role && role->Camp() != camp) {
            sum += (role->*place)();
            ++count;
        }
    // Enemies at 100 and 300 give 200; with no enemy there is no mean, hence NotANumber instead of
    // a division by zero.
    return count > 0 ? sum / count : NotANumber;
}
} // namespace

double AverageX(const Battle::TRoles& roles, qint32 camp) { return Average(roles, camp, &TActive::PosX); }
double AverageY(const Battle::TRoles& roles, qint32 camp) { return Average(roles, camp, &TActive::PosY); }
bool HasEnemy(const Battle::TRoles& roles, qint32 camp) {
    return std::ranges::any_of(roles, [&](const auto* role) { return role && role->Camp() != camp; });
}
} // namespace CONST_BATTLE
