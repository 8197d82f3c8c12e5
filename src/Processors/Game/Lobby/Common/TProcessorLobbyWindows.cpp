#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"

#include "Foundation/UI/TUICore.h"
#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/TLogicsCore.h"
#include "Resources/Strings/STRING_BASEACTIVITY.h"
#include "Utilities/UI/TUtilityUIWindow.h"

void TProcessorLobbyWindows::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorLobbyModule::Construct(parent, parameters);
    FUIGoldConfirmation = Create<TUIWindowConfirmation>(parent);
    FUIGotoRecharge = Create<TUIWindowRecharge>(parent);
}

void TProcessorLobbyWindows::MountLoad() {
    FUIGoldConfirmation->Load();
    FUIGotoRecharge->Load();
}

void TProcessorLobbyWindows::ResourcesPerform_UIDispatch() {
    FOverlayerHint = Create<TOverlayer>(Parent());
    FOverlayerInventory = Create<TOverlayer>(Parent());
    FUIGoldConfirmation->OnOK = [this](auto*) { GoldConfirmationOnOK(); };
    FUIGoldConfirmation->Centre();
    TUtilityUIWindow::SetupWindowConfirmation(FUIGoldConfirmation);
    FUIGoldConfirmation->SetCheckBox(true);
    FUIGotoRecharge->Centre();
    TUtilityUIWindow::SetupWindowRecharge(FUIGotoRecharge);
    TProcessorLobbyModule::ResourcesPerform_UIDispatch();
}

void TProcessorLobbyWindows::Unmount() {
    FUIGoldConfirmation->SetVisible(false);
    FUIGotoRecharge->SetVisible(false);
    TProcessorLobbyModule::Unmount();
}

void TProcessorLobbyWindows::ProcessorClose() {
    Ask(&TLobbyParameters::OnClose);
    SetVisible(false);
}

void TProcessorLobbyWindows::ShowTooltip(TOverlayer& tooltip) {
    tooltip.Render(UICore()->MouseCoordinate());
    tooltip.Show();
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

void TProcessorLobbyWindows::ProcessorOnBuyBoxClick(const TPurchase& purchase) {
    FBuyBoxObj = purchase;
    if (purchase.CostType != SWEET_TYPE_GOLD && purchase.CostType != SWEET_TYPE_GOLD_GIFT)
        return ProcessorOnGetBoxClick(purchase);
    if (FUIGoldConfirmation->IsSelected() && !purchase.AskAlways) return GoldConfirmationOnOK();
    FUIGoldConfirmation->SetText(purchase.Text.isEmpty()
                                     ? TUtilityString::Format(STRING_BASEACTIVITY::FORMAT_ConfirmGold, purchase.Cost)
                                     : purchase.Text);
    FUIGoldConfirmation->SetVisible(true);
}

void TProcessorLobbyWindows::GoldConfirmationOnOK() {
    const TCharacter& character = *SLogicsCore->Character();
    qint64 gold = character.CreditGold();
    if (FBuyBoxObj.CostType == SWEET_TYPE_GOLD_GIFT) gold += character.CreditGiftCertificate();
    if (gold < FBuyBoxObj.Cost) return FUIGotoRecharge->SetVisible(true);
    ProcessorOnGetBoxClick(FBuyBoxObj);
}
