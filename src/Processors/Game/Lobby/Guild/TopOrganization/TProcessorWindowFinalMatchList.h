#pragma once

#include "Processors/Game/Lobby/Guild/TopOrganization/TProcessorWindowHistoryMatchList.h"

// This week's final: the player bets on the next matches, and looks at those that are over.
class TProcessorWindowFinalMatchList : public TProcessorWindowHistoryMatchList {
public:
    std::function<void(const TGVG3Match&match)> BetOnClick, LookOnClick;

    void Perform_UIDispatch(TimelineClip* clip) override;
    void UpdateUI() override;
    void UpdateCDTimeText(quint32 seconds); // until the next battles

protected:
    void ShowPlace(const TUIList::Row& row, const TPlace& place) override;

private:
    Ptr<TextField> FCircle, FTime;
};
