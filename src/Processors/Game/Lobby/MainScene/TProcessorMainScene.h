#pragma once

#include "Processors/Game/Lobby/Common/TProcessorLobbyPlate.h"

// The city, as far as it stands: a view of it, the player's name, and the way to the windows that there are.
class TProcessorMainScene : public TProcessorLobbyPlate {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);

    std::function<void(const QString& className)> OnOpenWindow;

protected:
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;

private:
    void ButtonOnCDK() { OnOpenWindow(u"TProcessorCDK"_s); }
    void ButtonOnDiscord() { OnOpenWindow(u"TProcessorDiscord"_s); }

    Ptr<TextField> FName, FLevel;
};
