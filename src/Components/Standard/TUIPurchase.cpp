/*
 * Takes a purchase through a question and a balance check before the caller's callback runs. Buy
 * keeps both in FBuyBoxObj and FPaid, then asks or goes straight to Spend; an OK to the question
 * leads to Spend, too. Spend either opens the recharge window or calls FPaid.
 */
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

void TUIPurchase::Perform_UIDispatch() {
    FUIGoldConfirmation->Centre();
    TUtilityUIWindow::SetupWindowConfirmation(FUIGoldConfirmation);
    FUIGotoRecharge->Centre();
    TUtilityUIWindow::SetupWindowRecharge(FUIGotoRecharge);
}

void TUIPurchase::Hide() {
    FUIGoldConfirmation->SetVisible(false);
    FUIGotoRecharge->SetVisible(false);
}

// The callback must hold a function, since calling an empty std::function throws.
void TUIPurchase::Buy(const TPurchase& purchase, std::function<void()> paid) {
    FBuyBoxObj = purchase;
    FPaid = std::move(paid);
    // Other currencies are neither asked about nor checked against a balance here.
    if (purchase.CostType != SWEET_TYPE_GOLD && purchase.CostType != SWEET_TYPE_GOLD_GIFT) return FPaid();
    if (purchase.Cost <= FUnasked && !purchase.AskAlways) return Spend();
    FUIGoldConfirmation->SetCheckBox(!purchase.AskAlways);
    FUIGoldConfirmation->SetIsSelected(false);
    FUIGoldConfirmation->SetSelectedOrNot(false);
    FUIGoldConfirmation->SetText(purchase.Text.isEmpty()
                                     ? TUtilityString::Format(STRING_BASEACTIVITY::FORMAT_ConfirmGold, purchase.Cost)
                                     : purchase.Text);
    FUIGoldConfirmation->SetVisible(true);
}

void TUIPurchase::GoldConfirmationOnOK() {
    // After an OK with the box ticked at 50, costs up to 50 pass unasked and 51 asks again, unless
    // AskAlways is set.
    if (FUIGoldConfirmation->IsSelected()) FUnasked = FBuyBoxObj.Cost;
    Spend();
}

void TUIPurchase::Spend() {
    const TCharacter& character = *SLogicsCore->Character();
    qint64 gold = character.CreditGold();
    // With 30 gold and 40 in gift certificates, a cost of 60 passes as SWEET_TYPE_GOLD_GIFT but
    // not as SWEET_TYPE_GOLD.
    if (FBuyBoxObj.CostType == SWEET_TYPE_GOLD_GIFT) gold += character.CreditGiftCertificate();
    if (gold < FBuyBoxObj.Cost) return FUIGotoRecharge->SetVisible(true);
    FPaid();
}
