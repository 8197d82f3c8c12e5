/*
 * Allows one session at a time and ends its instances from the back of FOrder, after the root has
 * been discarded. Active is cleared last, so Current still works while they end.
 */
#include "Platform/Session.h"

namespace {
Session* Active = nullptr;
}

Session::Session() {
    if (Active) throw Failure(u"A session is running already"_s);
    Active = this;
}

Session::~Session() {
    FEnding = true;
    if (const Ref<Object> root = std::exchange(FRoot, nullptr)) Guarded("End of the session", [&] { root->Discard(); });
    while (!FOrder.empty()) {
        Entry& entry = FInstances[FOrder.back()];
        FOrder.pop_back();
        const auto end = std::exchange(entry.End, nullptr);
        // It can still be reached while it ends, and is gone afterwards.
        Guarded("End of the session", end);
        // Stays closed, so that a later Open of this place throws instead of making the instance
        // anew.
        entry = {nullptr, nullptr, true};
    }
    Active = nullptr;
}

bool Session::Running() { return Active; }

Session& Session::Current() {
    if (!Active) throw Failure(u"No session is running"_s);
    return *Active;
}

// Counts on across sessions, so a place is never given out twice in a run.
size_t Session::NextPlace() {
    static size_t next = 0;
    return next++;
}

Session::Entry& Session::Open(size_t place, const std::type_info& type) {
    if (place >= FInstances.size()) FInstances.resize(place + 1);
    Entry& entry = FInstances[place];
    // Closed is raised below, so a second Open of the same place throws while it stays raised.
    if (entry.Closed)
        throw Failure((FEnding ? u"Gone already: %1"_s : u"Asked for while it is made: %1"_s).arg(ClassName(type)));
    entry.Closed = true;
    return entry;
}
