#pragma once

#include "Platform/Owner.h"

#include <functional>

// Milliseconds since the process start, one-shot delays and repeating timers. They run in real time and fire on the
// frame thread between frames, never inside the call that arms them. Each ends with its owner.
namespace Clock {
qint64 Now();

using Handle = quint32; // never 0, never reused

Handle After(qint64 milliseconds, Owner* owner, std::function<void()> run); // 0: after the current event
Handle Every(qint64 milliseconds, Owner* owner, std::function<void()> run); // 0: between frames, for a small budget
template <auto Method, class T> Handle After(qint64 milliseconds, T* owner) {
    return After(milliseconds, owner, Bind<Method>(owner));
}
template <auto Method, class T> Handle Every(qint64 milliseconds, T* owner) {
    return Every(milliseconds, owner, Bind<Method>(owner));
}
void Cancel(Handle handle); // harmless for one that has fired or is unknown

// For tests: from here on time stands still until it is advanced. What falls due on the way fires in its order, each
// at its own time; a timer of period 0 fires once in each call.
void DriveByHand();
void Advance(qint64 milliseconds);
void FollowRealTime(); // forgets all timers and goes back to the process's own time
} // namespace Clock
