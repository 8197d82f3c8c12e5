#pragma once

#include "Logics/Exercise/NinjaMeeting/TNinjaMeeting.h"

// The same for the new year, with a reward of its own.
class TNewYear : public TNinjaMeeting {
public:
    qint32 Status = 0;

    bool CanCollect() override { return Status == STATUS_CANGET; }

    void Parts(TEventParts& parts) override {
        TNinjaMeeting::Parts(parts);
        parts.Reward(Status).Called(TAB_Daily);
    }
};
