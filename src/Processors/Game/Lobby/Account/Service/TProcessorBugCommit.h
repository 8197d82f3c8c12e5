#pragma once

#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"

// The player reports a problem in a letter to the game's masters.
class TProcessorBugCommit : public TProcessorLobbyWindows {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);

protected:
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;

private:
    void ButtonOnSend();

    Ptr<TextField> FSubject, FDetail;
};
