#include "Processors/Game/Lobby/Common/TQuestions.h"

TQuestions::TAsked& TQuestions::TAsked::Rests(const TUIButton& button) {
    if (!button.Enabled()) return *this;
    FResting = button.Get();
    TUIButton(button).SetEnabled(false);
    return *this;
}

void TQuestions::TAsked::End() {
    if (FResting) TUIButton(FResting.Get()).SetEnabled(true);
    if (FOver) FOver();
}

TQuestions::TKind& TQuestions::Kind(quint32 answer) {
    const auto [place, first] = FKinds.try_emplace(answer);
    if (first) FRoutines.Register(answer, [this, &kind = place->second](TPacket& packet) { Take(kind, packet); });
    return place->second;
}

TQuestions::TAsked& TQuestions::Put(quint32 answer, TRead then) {
    TAsked& asked = Kind(answer).Out.emplace_back();
    asked.FEnd = Clock::Now() + TIME_Longest;
    asked.FThen = std::move(then);
    Clock::After<&TQuestions::GiveUp>(TIME_Longest, this);
    return asked;
}

void TQuestions::Take(TKind& kind, TPacket& packet) {
    if (kind.Out.empty()) {
        if (kind.Unasked) TRead(kind.Unasked)(packet, {});
        return;
    }
    TAsked asked = std::move(kind.Out.front());
    kind.Out.pop_front();
    asked.End();
    asked.FThen(packet, asked);
}

void TQuestions::GiveUp() {
    for (auto& [answer, kind] : FKinds)
        while (!kind.Out.empty() && kind.Out.front().FEnd <= Clock::Now()) {
            TAsked asked = std::move(kind.Out.front());
            kind.Out.pop_front();
            asked.End();
        }
}

QList<quint32> TQuestions::Out() const {
    QList<quint32> out;
    for (const auto& [answer, kind] : FKinds)
        if (!kind.Out.empty()) out += answer;
    return out;
}

void TQuestions::Refuse(quint32 code, const TAsked& asked) const {
    if (OnRefused) OnRefused(code);
    if (asked.FRefused) asked.FRefused(code);
}
