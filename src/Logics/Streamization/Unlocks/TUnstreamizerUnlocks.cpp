#include "Logics/Streamization/Unlocks/TUnstreamizerUnlocks.h"

#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/Unlocks/TUnlocks.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"

void TUnstreamizerUnlocks::Unstreamize(TUnlocks& unlocks) {
    for (const quint32 key : CONST_CONFIGVALUE::UNLOCKS) {
        const Value cells = ConfigValueOrNone(key); // [bar, type, condition, level or quest, text]
        if (cells.Count() < 5) continue;
        const auto unlock = Create<TUnlock>();
        unlock->Position = cells[0].ToUInt();
        unlock->Localtion = cells[1].ToUInt();
        unlock->UnlockCondition = cells[2].ToUInt();
        unlock->UnlockValue = cells[3].ToUInt();
        unlock->Desc = cells[4].ToText();
        unlocks.Add(unlock);
    }
}
