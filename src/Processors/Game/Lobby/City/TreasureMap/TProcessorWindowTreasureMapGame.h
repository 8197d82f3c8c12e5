#pragma once

#include "Components/Standard/TUIPanel.h"
#include "Platform/Display/TimelineClip.h"

// The treasure lies under one of the mounds. Each hole tells how near it is.
class TProcessorWindowTreasureMapGame : public TUIPanel {
public:
    static constexpr int COLUMNS = 5, MOUNDS = 15;

    std::function<void()> OnFound;

    void Construct(TUIComponent* window, DisplayContainer* clip);
    void OpenGame();

private:
    void MoundOnClick(const Event& event);

    Ptr<TimelineClip> FMounds[MOUNDS];
    int FTreasure = 0;
    bool FFound = false;
};
