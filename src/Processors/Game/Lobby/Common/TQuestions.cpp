/*
 * Pairs each answer with the oldest question of its kind. Put appends to the kind's queue and sets
 * a timer; Take removes the front on an answer, and GiveUp ends what has waited too long. Ended
 * questions stay queued, so that a late answer still finds its own place and isn't taken for the
 * next one's.
 */
#include "Processors/Game/Lobby/Common/TQuestions.h"

#include <QScopeGuard>

TQuestions::TAsked& TQuestions::TAsked::Rests(const TUIButton& button) {
    // A button that is disabled already isn't taken over, else End would enable what somebody else
    // had disabled.
    if (FEnded || !button.Enabled()) return *this;
    FResting = button.Get();
    TUIButton(button).SetEnabled(false);
    return *this;
}

TQuestions::TAsked& TQuestions::TAsked::Locks(const std::function<void(bool)>& lock) {
    if (FEnded) return *this;
    lock(true);
    return Over([lock] { lock(false); });
}

void TQuestions::TAsked::End() {
    // Marked before FOver runs, so a second call does nothing.
    if (std::exchange(FEnded, true)) return;
    if (FResting) TUIButton(FResting.Get()).SetEnabled(true);
    if (FOver) FOver();
}

TQuestions::TKind& TQuestions::Kind(quint32 answer) {
    // The routine is registered once per answer. It may keep a reference to the kind, since a
    // std::map doesn't move its entries.
    const auto [place, first] = FKinds.try_emplace(answer);
    if (first) FRoutines.Register(answer, [this, &kind = place->second](TPacket& packet) { Take(kind, packet); });
    return place->second;
}

TQuestions::TAsked& TQuestions::Put(quint32 answer, TRead then) {
    TKind& kind = Kind(answer);
    TAsked& asked = kind.Out.emplace_back();
    asked.FTime = Clock::Now();
    asked.FBefore = kind.Answers;
    asked.FThen = std::move(then);
    Clock::After<&TQuestions::GiveUp>(TIME_Longest, this);
    return asked;
}

void TQuestions::Take(TKind& kind, TPacket& packet) {
    while (!kind.Out.empty() && kind.Out.front().Age() >= TIME_Longest + TIME_Late) kind.Out.pop_front();
    if (kind.Out.empty()) {
        // Called through a copy, which lives on if the handler replaces itself by Hear.
        if (kind.Unasked) TRead(kind.Unasked)(packet, {});
        return;
    }
    TAsked asked = std::move(kind.Out.front());
    kind.Out.pop_front();
    ++kind.Answers;
    const auto read = qScopeGuard([this] { FLate = false; });
    // Not late while a newer question of the kind still waits.
    FLate = asked.FEnded && (kind.Out.empty() || kind.Out.back().FEnded);
    asked.End();
    asked.FThen(packet, asked);
}

void TQuestions::GiveUp() {
    bool lost = false;
    for (auto& [answer, kind] : FKinds) {
        bool missing = false;
        for (size_t i = 0; i < kind.Out.size() && kind.Out[i].Age() >= TIME_Longest; ++i) {
            // Two questions are put at Answers 0 and one answer comes: the first takes it, and the
            // count is 1. When the second runs out, 0 != 1 shows a gap, and nobody can tell whose
            // answer came.
            missing = missing || (!kind.Out[i].FEnded && kind.Out[i].FBefore != kind.Answers);
            kind.Out[i].End(); // which may ask the next one
        }
        if (!missing) continue;
        // Emptied before the calls, so that what End asks anew lands in the fresh queue and stays.
        for (TAsked& asked : std::exchange(kind.Out, {})) asked.End();
        lost = true;
    }
    if (lost && OnLost) OnLost();
}

QList<quint32> TQuestions::Out() const {
    QList<quint32> out;
    for (const auto& [answer, kind] : FKinds)
        if (!kind.Out.empty() && !kind.Out.back().FEnded) out += answer;
    return out;
}

void TQuestions::Refuse(quint32 code, const TAsked& asked) const {
    if (OnRefused) OnRefused(code);
    if (asked.FRefused && !FLate) asked.FRefused(code);
}
