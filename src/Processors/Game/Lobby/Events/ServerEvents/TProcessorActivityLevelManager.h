#pragma once

#include "Foundation/Network/TPacket.h"

// Holds back the packets of events for which the main hero's level is too low yet, and hands them over once he has it.
//
//     if (!TProcessorActivityLevelManager::verifyActivityLevel(type, packet, true, Bind<&T::Replay>(this))) return;
class TProcessorActivityLevelManager {
public:
    using TCallback = std::function<void(TPacket& packet)>;
    TProcessorActivityLevelManager() = delete;

    // May the event be handled now? If not, the packet waits, unless `hold` is false. The callback that was given last
    // gets all that have waited, as they were when they came.
    static bool verifyActivityLevel(quint32 activity, TPacket& packet, bool hold = true, TCallback callback = nullptr);
    static void levelChange(); // he has another level
};
