/*
 * Takes a purchase past the player's consent and then his balance before the paid callback runs.
 * Costs other than the two gold types skip both and call it at once. The balance is read after the
 * consent, so it is the one at that moment, and a shortfall opens the recharge window in place of
 * the callback. Nothing is deducted here.
 */
#include "Processors/Game/Windows/TUIPurchase.h"

#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Windows/TUtilityUIWindow.h"
#include "Resources/Strings/STRING_BASEACTIVITY.h"

#include <QRegularExpression>

namespace {
// Questions that differ in their numbers only are about the same thing, if they end in the same request.
qint32 KindOf(const TPurchase& purchase, QString question) {
    static const QRegularExpression numbers(u"\\d+"_s);
    // "3 for 50" and "10 for 90" are the same once their digits are gone. ActivityType seeds the
    // hash, so that equal words for another request count as another kind.
    return qint32(qHash(question.remove(numbers), size_t(purchase.ActivityType)));
}
} // namespace

void TUIPurchase::Construct(TUIComponent* parent) {
    FUIGoldConfirmation = Create<TUIConfirmOnce>(parent);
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

void TUIPurchase::Buy(const TPurchase& purchase, std::function<void()> paid) {
    if (purchase.CostType != SWEET_TYPE_GOLD && purchase.CostType != SWEET_TYPE_GOLD_GIFT) return paid();
    const QString question = purchase.Text.isEmpty()
                                 ? TUtilityString::Format(STRING_BASEACTIVITY::FORMAT_ConfirmGold, purchase.Cost)
                                 : purchase.Text;
    FUIGoldConfirmation->SetCheckBox(!purchase.AskAlways);
    FUIGoldConfirmation->Ask(
        purchase.AskAlways ? 0 : KindOf(purchase, question), question,
        [=, this, paid = std::move(paid)] { Spend(purchase, paid); }, quint32(purchase.Cost));
}

void TUIPurchase::Spend(const TPurchase& purchase, const std::function<void()>& paid) {
    const TCharacter& character = *SLogicsCore->Character();
    qint64 gold = character.CreditGold();
    // With 30 gold and 40 in certificates, a cost of 60 passes here, but not as SWEET_TYPE_GOLD.
    if (purchase.CostType == SWEET_TYPE_GOLD_GIFT) gold += character.CreditGiftCertificate();
    if (gold < purchase.Cost) return FUIGotoRecharge->SetVisible(true);
    paid();
}
