#pragma once

#include "Processors/Game/Battle/Lines/TBattleLinesWindow.h"

// Of the league: the faces stand close together on both sides of the reports.
class TGroupBattleWindow : public TBattleLinesWindow {
public:
    static constexpr qint32 MAX_ENEMY_COUNT = 6;

    void Construct(TUIComponent* parent);
    void SetScene(TimelineClip* scene) override;
    void SetPlayerHead(const QList<quint32>& players, const QList<quint32>& enemies, quint32 background) override;

private:
    void PlaceHeads();

    double FHeadUIWidth = 0, FReportUIWidth = 0, FReportUIX = 0;
};
