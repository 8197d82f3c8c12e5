#pragma once

#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"

// The player's points, for who isn't on the master road yet. The answer says whether he is, and then it leads there.
class TProcessorMasterRoadOld : public TProcessorLobbyWindows {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);

protected:
    void PacketRegisterRoutines() override;
    void SkinDispatch(const Skin& skin) override;
    void AskServer() override;

private:
    void S_c(TPacket& packet);
    void ButtonOnGo();
    Ptr<TextField> FPoints;
    TUIButton FGo; // to the road, once he is let on it
};
