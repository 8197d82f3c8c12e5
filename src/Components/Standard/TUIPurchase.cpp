#include "Components/Standard/TUIPurchase.h"

#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/TLogicsCore.h"
#include "Resources/Strings/STRING_BASEACTIVITY.h"
#include "Utilities/UI/TUtilityUIWindow.h"

void TUIPurchase::Construct(TUIComponent* parent) {
    FUIGoldConfirmation = Create<TUIWindowConfirmation>(parent);
    FUIGoldConfirmation->OnOK = Bind<&TUIPurchase::GoldConfirmationOnOK>(this);
    FUIGotoRecharge = Create<TUIWindowRecharge>(parent);
}

void TUIPurchase::Load() {
    FUIGoldConfirmation->Load();
    FUIGotoRecharge->Load();
}

void TUIPurchase::Perform_UIDispatch() {
    FUIGoldConfirmation->Centre();
    TUtilityUIWindow::SetupWindowConfirmation(FUIGoldConfirmation);
    FUIGoldConfirmation->SetCheckBox(true);
    FUIGotoRecharge->Centre();
    TUtilityUIWindow::SetupWindowRecharge(FUIGotoRecharge);
}

void TUIPurchase::Hide() {
    FUIGoldConfirmation->SetVisible(false);
    FUIGotoRecharge->SetVisible(false);
}

void TUIPurchase::Buy(const TPurchase& purchase) {
    FBuyBoxObj = purchase;
    if (purchase.CostType != SWEET_TYPE_GOLD && purchase.CostType != SWEET_TYPE_GOLD_GIFT) {
        if (OnGetBox) OnGetBox(purchase);
        return;
    }
    if (FUIGoldConfirmation->IsSelected() && !purchase.AskAlways) return GoldConfirmationOnOK();
    FUIGoldConfirmation->SetText(purchase.Text.isEmpty()
                                     ? TUtilityString::Format(STRING_BASEACTIVITY::FORMAT_ConfirmGold, purchase.Cost)
                                     : purchase.Text);
    FUIGoldConfirmation->SetVisible(true);
}

void TUIPurchase::GoldConfirmationOnOK() {
    const TCharacter& character = *SLogicsCore->Character();
    qint64 gold = character.CreditGold();
    if (FBuyBoxObj.CostType == SWEET_TYPE_GOLD_GIFT) gold += character.CreditGiftCertificate();
    if (gold < FBuyBoxObj.Cost) return FUIGotoRecharge->SetVisible(true);
    if (OnGetBox) OnGetBox(FBuyBoxObj);
}
