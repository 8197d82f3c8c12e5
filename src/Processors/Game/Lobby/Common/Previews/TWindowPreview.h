#pragma once

#include "Components/Standard/TUIHero.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyWindow.h"
#include "Utilities/Skin.h"

// The base of the previews: a small window in the middle of the stage with a moving figure. It shows above whatever is
// open, and stays until the player closes it.
class TWindowPreview : public TProcessorLobbyWindow {
protected:
    void Construct(TUIComponent* parent, const QString& looks); // a class of the common module
    Skin Parts() { return {FClip, this}; }
    void Show();

    Ref<TUIHero> FFigure;

private:
    Ref<DisplayContainer> FClip;
};
