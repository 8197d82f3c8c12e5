/*
 * Feeds the device's current memory reading to the one-argument overload.
 */
#include "Platform/Device.h"
#include "Resources/Constants/CONST_COMMON.h"

bool CONST_COMMON::GAME_MemCriticalUpperLimit() {
    return GAME_MemCriticalUpperLimit(quint64(Device::MeasureMemory().InUse));
}
