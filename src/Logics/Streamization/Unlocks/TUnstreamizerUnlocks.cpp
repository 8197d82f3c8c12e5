/*
 * Fills the list of lobby buttons in two passes: first those with a condition, taken from
 * configured values, then a fixed set that is open from the start. Entries are added in that
 * order, and the list isn't emptied beforehand.
 */
#include "Logics/Streamization/Unlocks/TUnstreamizerUnlocks.h"

#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/Unlocks/TUnlocks.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Constants/CONST_SHORTCUTS.h"

using namespace CONST_SHORTCUTS;

namespace {
// Links lead to these as well, and nothing locks them.
constexpr std::pair<quint32, quint32> Unlocked[] = {
    {POSITION_Function, TYPE_Function_Homeland},
    {POSITION_Active_Special, TYPE_Active_Special_Discord},
    {POSITION_Avatar, TYPE_Avatar_Hero},
    {POSITION_Avatar, TYPE_Avatar_Military},
    {POSITION_Avatar, TYPE_Avatar_VIP},
    {POSITION_Map, TYPE_Map_EnterWorldMap},
    {POSITION_Map, TYPE_Map_Friend},
    {POSITION_Additional, TYPE_Additional_Tavern},
    {POSITION_Additional, TYPE_Additional_Jade},
    {POSITION_Additional, TYPE_Additional_MakeEquip},
    {POSITION_Additional, TYPE_Additional_MakeEquipAdvanced},
    {POSITION_Additional, TYPE_Additional_Accessory},
};
} // namespace

void TUnstreamizerUnlocks::Unstreamize(TUnlocks& unlocks) {
    for (const quint32 key : CONST_CONFIGVALUE::UNLOCKS) {
        const Value cells = ConfigValueOrNone(key); // [bar, type, condition, level or quest, text]
        // A value with fewer than five cells is skipped, since indices 0 to 4 are read below;
        // further cells are ignored.
        if (cells.Count() < 5) continue;
        const auto unlock = Create<TUnlock>();
        // Cells of 2, 7, 1, 30 and a text give position 2, location 7, condition 1 and value 30.
        // UnlockState isn't touched and keeps the default of a new TUnlock.
        unlock->Position = cells[0].ToUInt();
        unlock->Localtion = cells[1].ToUInt();
        unlock->UnlockCondition = cells[2].ToUInt();
        unlock->UnlockValue = cells[3].ToUInt();
        unlock->Desc = cells[4].ToText();
        unlocks.Add(unlock);
    }
    for (const auto& [position, type] : Unlocked) {
        const auto unlock = Create<TUnlock>();
        unlock->Position = position;
        unlock->Localtion = type;
        // The state is set outright, so condition, value and text are left at their defaults.
        unlock->UnlockState = TUnlock::UNLOCKSTATE_Unlocked;
        unlocks.Add(unlock);
    }
}
