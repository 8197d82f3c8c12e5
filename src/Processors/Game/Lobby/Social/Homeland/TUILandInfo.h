#pragma once

#include "Processors/Game/Lobby/Common/TLobbyView.h"
#include "Processors/Game/Lobby/Social/Homeland/HomelandPackets.h"

// The garden of the home that the player looks at: on each plot a rose grows.
class TUILandInfo : public TLobbyView {
public:
    void Construct(TUIComponent* owner, DisplayContainer* clip);

    std::function<void(const TPickRoses&)> OnPick;

    void UpdateUI();
    void LogicsPerform(); // the roses grow
    bool pickAllRose();   // false: none is ripe

private:
    struct TPlot {
        Ptr<TimelineClip> Clip, Rose;
        Ptr<TextField> Time;
    };
    static bool CanPick(const TLand& land);
    void LandOnClick(const Event& event);
    void Pick(const QList<qint32>& plots);

    std::vector<TPlot> FPlots;
};
