#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"

#include "Foundation/UI/TUICore.h"
#include "Utilities/UI/TUtilityUIOverlayer.h"

void TProcessorLobbyWindows::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyModule::Construct(parent, parameters);
    FUIPurchase = Create<TUIPurchase>(parent);
    FUIPurchase->OnGetBox = Bind<&TProcessorLobbyWindows::ProcessorOnGetBoxClick>(this);
    FUIGoldConfirmation = FUIPurchase->GoldConfirmation();
    FUIGotoRecharge = FUIPurchase->GotoRecharge();
}

void TProcessorLobbyWindows::MountLoad() { FUIPurchase->Load(); }

void TProcessorLobbyWindows::ResourcesPerform_UIDispatch() {
    for (Ref<TOverlayer>* tooltip : {&FOverlayerHint, &FOverlayerInventory}) {
        if (*tooltip) continue; // of an attempt that failed
        *tooltip = Create<TOverlayer>(Parent());
        TUtilityUIOverlayer::ResourcesDispatch(*tooltip);
    }
    FUIPurchase->Perform_UIDispatch();
    TProcessorLobbyModule::ResourcesPerform_UIDispatch();
}

// It couldn't be built. Without its close button, the player would be left before the barrier.
void TProcessorLobbyWindows::ResourcesPerform_Idle() {
    if (MountWaits()) ProcessorClose();
}

void TProcessorLobbyWindows::Unmount() {
    FUIPurchase->Hide();
    TProcessorLobbyModule::Unmount();
}

void TProcessorLobbyWindows::ProcessorClose() {
    if (OnClose) OnClose(this);
    else Ask(&TLobbyParameters::OnClose);
    SetVisible(false);
}

void TProcessorLobbyWindows::ShowTooltip(TOverlayer& tooltip) {
    tooltip.Render(UICore()->MouseCoordinate());
    tooltip.Show();
}

Ref<TUIShowItem> TProcessorLobbyWindows::MakeShowItems(DisplayContainer* clip, qint32 count) {
    const auto items = Create<TUIShowItem>(this, count, ModuleID());
    items->OnOverlay = [this](TInventory& item, auto*) { UIComponentsHintOnOver(item); };
    items->OnOut = [this](auto&, auto*) { UIComponentsHintOnOut(); };
    items->Perform_UIDispatch(clip);
    return items;
}

void TProcessorLobbyWindows::ProcessorTipOnOver(const THint& hint) {
    FOverlayerHint->SetContext(hint);
    ShowTooltip(*FOverlayerHint);
}

void TProcessorLobbyWindows::UIComponentsHintOnOver(const TInventory& item) {
    FOverlayerInventory->SetContext(item);
    ShowTooltip(*FOverlayerInventory);
}

void TProcessorLobbyWindows::ProcessorOnShowHtmlText(const QString& text) {
    QString markup = text;
    markup.replace(u"&zt;"_s, u"<"_s).replace(u"&yt;"_s, u">"_s).replace(u"%n%"_s, u"<BR>"_s);
    if (markup.isEmpty()) return;
    FOverlayerHint->SetMarkedUpText(markup);
    ShowTooltip(*FOverlayerHint);
}
