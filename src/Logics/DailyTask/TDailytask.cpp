/*
 * Compares the current task's progress with its table row; without a task or a row it isn't ready.
 */
#include "Logics/DailyTask/TDailytask.h"

#include "Logics/DatebaseVO/VO/SignInRows.h"

bool TDailytask::IsReady() const {
    const auto row = FindRow<TDailyTask>(CurrentID);
    return CurrentID != 0 && row && CurrentProgress == row->Complete;
}
