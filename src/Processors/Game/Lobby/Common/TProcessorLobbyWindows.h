#pragma once

#include "Components/Standard/TUIShowItem.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyModule.h"

// The base of the lobby's windows, of which one is open at a time. See TProcessorCDK for a small one.
class TProcessorLobbyWindows : public TProcessorLobbyModule {
public:
    void Construct(TUIComponent* parent, TLobbyParameters* parameters);

    // For the owner of a window that the lobby doesn't know, as those of an event: it has closed itself. Without it the
    // lobby closes the window that is open.
    std::function<void(TProcessorLobbyWindows*)> OnClose;

protected:
    void ProcessorClose(); // by its own close button, or since it is over; nothing if it isn't open
    // A row of items with their tooltips: `FRewards = MakeShowItems(skin.Clip("MC_ShowItems"), 6);`
    Ref<TUIShowItem> MakeShowItems(DisplayContainer* clip, qint32 count);

    void ResourcesPerform_Idle() override;
};
