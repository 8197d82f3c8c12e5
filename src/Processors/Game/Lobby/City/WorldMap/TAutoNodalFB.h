#pragma once

#include "Processors/Game/Lobby/City/Campaign/TNodalWindow.h"
#include "Processors/Game/Lobby/City/WorldMap/WorldMapPackets.h"

// The sweep of a camp, layer by layer.
class TAutoNodalFB : public TNodalWindow {
public:
    void Construct(TProcessorLobbyModule* plate);

    void OpenWindow() { SetVisible(true); }
    void AutoBattleInfo(ByteBuffer& report);
    bool StatusEnd() const { return FStatusEnd; } // it is over

    std::function<void()> OnEndAutoCamp;
    std::function<void()> BackFunction; // the window was left

protected:
    void SkinDispatch(const Skin& skin) override;

private:
    void ButtonOnClose();

    bool FStatusEnd = true;
    QStringList FLines;
    Ptr<TextField> FName, FReport;
};
