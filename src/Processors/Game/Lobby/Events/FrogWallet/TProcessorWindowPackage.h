#pragma once

#include "Components/Standard/TUIItemGrid.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyWindow.h"

// Lets the player choose what he puts up against his shadow: what he has of the goods that it takes.
class TProcessorWindowPackage : public TProcessorLobbyWindow {
public:
    void Construct(TUIComponent* parent);

    std::function<void()> OnCloseUp;
    std::function<void(TInventory&)> OnOverlay, OnItemSelected;
    std::function<void()> OnOut;

    void Reset(const QList<quint32>& articles); // the bag as it is now, from its first page
    void ProcessorWindowClose() override;

private:
    Ref<TUIItemGrid> FItems;
    Ptr<DisplayNode> FEmpty;
};
