/*
 * Shows a caption and the seconds left, and calls back once when they have run out; being visible
 * is what counts as running, so no other flag is kept.
 */
#include "Processors/Game/Lobby/Common/Scenes/TProcessorWindowCountdown.h"

#include "Logics/Characters/TCharacter.h"
#include "Logics/TLogicsCore.h"

void TProcessorWindowCountdown::Construct(TUIComponent* owner, DisplayContainer* clip, qint32 cooldown) {
    TLobbyView::Construct(owner, clip);
    Parts().Text(u"TF_Caption"_s, FCaption);
    Parts().Text(u"TF_Time"_s, FTime);
    FCoolDown = Create<TTimeCoolDown>(quint32(cooldown));
    SLogicsCore->Character()->TimeCoolDowns.Add(FCoolDown);
    Stop();
}

void TProcessorWindowCountdown::StartCountdown(quint32 seconds, const QString& caption,
                                               std::function<void()> timeOver) {
    FCoolDown->SetTimingTime(seconds);
    FTimeOver = std::move(timeOver);
    FCaption->SetText(caption);
    FTime->SetText(QString::number(seconds));
    SetVisible(true);
}

void TProcessorWindowCountdown::Stop() {
    FTimeOver = nullptr;
    SetVisible(false);
}

void TProcessorWindowCountdown::Update() {
    if (!getBoo()) return;
    FTime->SetText(QString::number(FCoolDown->TimingTime()));
    if (FCoolDown->TimingTime() > 0) return;
    // The callback is taken out and the window hidden before the call, so that it may start a new
    // countdown; hiding afterwards would put that one out again.
    const auto timeOver = std::exchange(FTimeOver, nullptr);
    SetVisible(false);
    if (timeOver) timeOver();
}
