#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"

#include "Resources/Strings/STRING_LOADING.h"

void TProcessorLobbyWindows::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyModule::Construct(parent, parameters);
    SetVisible(false);
}

// It couldn't be built. Without its close button, the player would be left before the barrier.
void TProcessorLobbyWindows::ResourcesPerform_Idle() {
    if (!MountWaits()) return;
    EffectGenerateText(STRING_LOADING::STRING_NotLoaded);
    ProcessorClose();
}

void TProcessorLobbyWindows::ProcessorClose() {
    if (!Visible()) return; // a late reply must not close what has been opened meanwhile
    if (OnClose) OnClose(this);
    else Call(&TLobbyParameters::OnClose);
    SetVisible(false);
}

Ref<TUIShowItem> TProcessorLobbyWindows::MakeShowItems(DisplayContainer* clip, qint32 count) {
    const auto items = Create<TUIShowItem>(this, count, ModuleID());
    items->OnOverlay = [this](TInventory& item, auto*) { UIComponentsHintOnOver(item); };
    items->OnOut = [this](auto&, auto*) { UIComponentsHintOnOut(); };
    items->Perform_UIDispatch(clip);
    return items;
}
