#pragma once

#include "Logics/GroupBattle/TGroupBattleRewards.h"
#include "Processors/Game/Battle/Lines/TBattleLinesEndWindow.h"

// How a battle of the top teams ended, and what it yielded for each member.
class TTopTeamWindowWin : public TBattleLinesEndWindow {
public:
    static constexpr qint32 MAX_COUNT = 3;

    void Construct(TUIComponent* parent);
    void SetGroupBattleWinRewards(const QList<TGroupBattleRewards>& rows, quint32 result);
    void LogicsPerform() override;

private:
    struct TPanel {
        TimelineClip* Clip = nullptr;
        BitmapNode* Head = nullptr;
        quint32 HeadId = 0;
    };
    std::array<TPanel, MAX_COUNT> FPanels;
};
