#pragma once

#include "Processors/Game/Windows/TUIWindow.h"

// Announces a daily activity. The owner counts down, and enters it by itself when the time is over.
class TUIWindowDailyActivityNotify : public TUIWindowOf<TUIWindowDailyActivityNotify, bool /*automatic*/> {
public:
    void Construct(TUIComponent* parent);

    void UpdataEnterTime(const QString& text) { FTextEnterTime->SetText(text); }
    void TimeOutAutoEnter() { Accept(true); }

    quint32 ActivityId() const { return FActivityId; }
    void SetActivityId(quint32 activity) { FActivityId = activity; }

protected:
    void ConstruceComponentTextfield() override;
    void Accepted() override { Accept(false); }

private:
    Ptr<TextField> FTextEnterTime;
    quint32 FActivityId = 0;
};
