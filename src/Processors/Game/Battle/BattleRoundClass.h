/*
 * Drives the clip of the round counter, which initilization has to hand over before QuestionMark
 * is used.
 */
#pragma once

#include "Platform/Display/TimelineClip.h"

// The counter of a battle's rounds.
class BattleRoundClass {
public:
    static constexpr qint32 TOTAL_Turns = 20;

    void initilization(Ref<TimelineClip> clip);
    // Shows round 1 of 20.
    void Reset() { SetNumber(1); }
    void SetNumber(qint32 current, qint32 total = TOTAL_Turns); // two digits each
    DisplayNode* QuestionMark() const { return FRootPanel->Part(u"BTN_Help"_s); }
    TimelineClip* Clip() const { return FRootPanel.Get(); }

private:
    Ref<TimelineClip> FRootPanel;
};
