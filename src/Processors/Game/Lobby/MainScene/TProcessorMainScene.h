#pragma once

#include "Processors/Game/Lobby/Common/TProcessorLobbyPlate.h"

// The city, as far as it stands: a view of it.
class TProcessorMainScene : public TProcessorLobbyPlate {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);

protected:
    void MountPerform(ByteBuffer& arguments) override;
};
