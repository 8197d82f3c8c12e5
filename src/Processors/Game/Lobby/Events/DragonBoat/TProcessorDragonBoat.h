#pragma once

#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"

// A picture that leads to a page about an event. The server has no packet for it yet, and no button opens it: the icon
// of the dragon boats belongs to TProcessorCommonRecharge.
class TProcessorDragonBoat : public TProcessorLobbyWindows {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);
    void PerformPacket_SC_OpenActiveRet(TPacket& packet);
    void LogicsPerform() override;

protected:
    void SkinDispatch(const Skin& skin) override;

private:
    void ButtonOnGoto();

    qint32 FEndTime = 0; // server time
    QString FGotoURL;
};
