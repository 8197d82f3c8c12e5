/*
 * Decides by the main hero's level whether an event's packet may be handled now, and keeps those
 * that must wait. All callers share one gate with one callback; levelChange passes on what has
 * become ready.
 */
#include "Processors/Game/Lobby/Events/ServerEvents/TProcessorActivityLevelManager.h"

#include "Logics/Characters/TCharacter.h"
#include "Logics/TLogicsCore.h"

namespace {
constexpr quint32 LEVEL_Events = 30;
// Both ends belong to the range: 14 and 16 need the level, 15 doesn't. Events outside all ranges
// always pass.
constexpr std::pair<quint32, quint32> ACTIVITY_LEVEL[] = { // from and to
    {2, 5}, {11, 14}, {16, 17}, {19, 41}, {43, 81}, {1000, 1000}, {2000, 2026}};

bool Passes(quint32 activity) {
    const bool gated = std::ranges::any_of(
        ACTIVITY_LEVEL, [&](const auto& range) { return range.first <= activity && activity <= range.second; });
    return !gated || SLogicsCore->Character()->GetMainLevel() >= LEVEL_Events;
}

struct TGate {
    struct TWaiting {
        quint32 ActivityID = 0;
        Held<TPacket> Packet;
    };
    std::vector<TWaiting> Waiting;
    TProcessorActivityLevelManager::TCallback Callback;
};
constexpr Single<TGate> SGate;
} // namespace

bool TProcessorActivityLevelManager::verifyActivityLevel(quint32 activity, TPacket& packet, bool hold,
                                                         TCallback callback) {
    // Replaced even if the packet passes, since it also serves those already waiting.
    if (callback) SGate->Callback = std::move(callback);
    if (Passes(activity)) return true;
    if (hold) SGate->Waiting.push_back({activity, &packet});
    return false;
}

// Whoever gets a packet may come back to the gate with it, or with another one.
void TProcessorActivityLevelManager::levelChange() {
    std::vector<TGate::TWaiting> ready, waiting;
    for (auto& each : SGate->Waiting) (Passes(each.ActivityID) ? ready : waiting).push_back(std::move(each));
    // Put back before any callback runs, as a callback may add to Waiting while the ready ones are
    // being gone through.
    SGate->Waiting = std::move(waiting);
    for (const auto& each : ready)
        if (const TCallback callback = SGate->Callback)
            Guarded("TProcessorActivityLevelManager", [&] { callback(*each.Packet); });
}
