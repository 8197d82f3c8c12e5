/*
 * Runs two tavern windows: one offers cards of experience for souls, the other turns souls into
 * the next kind. In the first, the buttons move FCard or FCount and Update redraws from them; the
 * purchase goes to OnBuy, which the owner must set before anyone can buy. In the second, a click
 * sends the request itself, and the owner calls Update to show the character's souls. Both start
 * hidden.
 */
#include "Processors/Game/Lobby/Heroes/Tavern/TTavernWindows.h"

#include "Components/Standard/TUISlot.h"
#include "Foundation/Network/TNetworkCore.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/RowItems.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Heroes/Tavern/TavernRequests.h"
#include "Rendering/Overlayers/TOverlayers.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Strings/STRING_TAVERN.h"

using namespace CONST_NETWORK;
using CONST_MODULES::MODULE_Tavern;

namespace {
constexpr quint32 SOULTYPE_First = 3, COUNT_MaxCards = 99;
QString Souls(quint32 count, quint32 kind) {
    return u"%1 %2"_s.arg(QString::number(count), QString(STRING_TAVERN::ColorDescription[kind]));
}
} // namespace

void TProcessorWindowChangeCard::Construct(TUIComponent* owner, DisplayContainer* clip, TOverlayers& tooltips) {
    TLobbyView::Construct(owner, clip);
    using T = TProcessorWindowChangeCard;
    const Skin skin = Parts();
    FSlot = Create<TUISlot>(this, MODULE_Tavern);
    FSlot->SetResource(skin.Clip(u"MC_Slot"_s));
    FSlot->OnOverlay = [&tooltips](TInventory& item, TUISlot*) { tooltips.ShowItem(item); };
    FSlot->OnOut = Bind<&TOverlayers::HideItem>(&tooltips);
    skin.Button<&T::ButtonOnCard>(u"Btn_Previous"_s, FPrevious);
    skin.Button<&T::ButtonOnCard>(u"Btn_Next"_s, FNext);
    skin.Button<&T::ButtonOnCount>(u"Btn_Less"_s, FLess);
    skin.Button<&T::ButtonOnCount>(u"Btn_More"_s, FMore);
    skin.Button<&T::ButtonOnBuy>(u"Btn_Buy"_s);
    skin.Button<&T::Close>(u"Btn_Close"_s);
    SetVisible(false);
}

// Opens on the first card with a count of 1, and draws before showing, so the previous choice
// isn't seen.
void TProcessorWindowChangeCard::SetChangeCardData() {
    FCard = 0;
    FCount = 1;
    Update();
    SetVisible(true);
}

Ptr<TExchangeExpCard> TProcessorWindowChangeCard::GetExchangeExpCard() const {
    return AllRows<TExchangeExpCard>().value(FCard);
}

void TProcessorWindowChangeCard::Update() {
    const auto card = GetExchangeExpCard();
    // The click handlers add and subtract without a check and rely on these limits. With 5 rows
    // FCard runs from 0 to 4; FCount runs from 1 to 99. This stands before the test for a card, so
    // that an empty table turns both card buttons off.
    FPrevious.SetEnabled(FCard > 0);
    FNext.SetEnabled(FCard + 1 < AllRows<TExchangeExpCard>().size());
    FLess.SetEnabled(FCount > 1);
    FMore.SetEnabled(FCount < COUNT_MaxCards);
    if (!card) return;
    const TInventories items = RowItems::Make({card->Item}, {FCount});
    FSlot->SetContext(items.GetInventoryByIndex(0));
    Parts().Text(u"TF_Cost"_s)->SetText(Souls(card->Value * FCount, card->Quality));
}

void TProcessorWindowChangeCard::ButtonOnCard(const Event& event) {
    FCard += event.CurrentTarget == FNext.Get() ? 1 : -1;
    Update();
}
void TProcessorWindowChangeCard::ButtonOnCount(const Event& event) {
    // FCount is unsigned, so adding -1 wraps round to one less: 5 becomes 4.
    FCount += event.CurrentTarget == FMore.Get() ? 1 : -1;
    Update();
}
void TProcessorWindowChangeCard::ButtonOnBuy() {
    if (const auto card = GetExchangeExpCard()) OnBuy(*card, FCount);
}

void TProcessorWindowChangeSoul::Construct(TUIComponent* owner, DisplayContainer* clip) {
    TLobbyView::Construct(owner, clip);
    const Skin skin = Parts();
    for (int i = 0; i < CAPACITY_Kinds; ++i)
        skin.Button<&TProcessorWindowChangeSoul::ButtonOnChange>(u"Btn_Change_%1"_s.arg(i), FButtons[i]);
    skin.Input(u"TF_Count"_s, FCount);
    FCount->SetText(u"10"_s);
    skin.Button<&TProcessorWindowChangeSoul::Close>(u"Btn_Close"_s);
    SetVisible(false);
}

void TProcessorWindowChangeSoul::Update() {
    const TCharacter& character = *SLogicsCore->Character();
    // One more than there are buttons: three trades link four kinds, 3 to 6.
    for (int i = 0; i <= CAPACITY_Kinds; ++i)
        Parts().Text(u"TF_Soul_%1"_s.arg(i))->SetText(Souls(character.GetHeroSoulByIndex(i), SOULTYPE_First + i));
}

void TProcessorWindowChangeSoul::ButtonOnChange(const Event& event) {
    // Text that isn't a number gives 0, and then nothing is sent. Button 0 asks for kind 3 to 4,
    // button 2 for 5 to 6.
    const quint32 count = FCount->Text().toUInt();
    for (quint32 i = 0; i < CAPACITY_Kinds; ++i)
        if (count > 0 && FButtons[i].Get() == event.CurrentTarget)
            SNetworkCore->PacketSendOnce(PACKETID_CS_Common_TavernChangeSoul_Req,
                                         TTavernSoulRequest{SOULTYPE_First + i, SOULTYPE_First + i + 1, count});
}
