#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"

void TProcessorLobbyWindows::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyModule::Construct(parent, parameters);
    FUIPurchase = Create<TUIPurchase>(parent);
    FUIPurchase->OnGetBox = Bind<&TProcessorLobbyWindows::ProcessorOnGetBoxClick>(this);
    FUIGoldConfirmation = FUIPurchase->GoldConfirmation();
    FUIGotoRecharge = FUIPurchase->GotoRecharge();
}

void TProcessorLobbyWindows::MountLoad() { FUIPurchase->Load(); }

void TProcessorLobbyWindows::ResourcesPerform_UIDispatch() {
    FUIPurchase->Perform_UIDispatch();
    TProcessorLobbyModule::ResourcesPerform_UIDispatch();
}

void TProcessorLobbyWindows::Unmount() {
    FUIPurchase->Hide();
    TProcessorLobbyModule::Unmount();
}

void TProcessorLobbyWindows::ProcessorClose() {
    Ask(&TLobbyParameters::OnClose);
    SetVisible(false);
}
