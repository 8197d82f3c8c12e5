/*
 * Shows the exchange cards, each with a price in fragments, a gain and the number of exchanges
 * used, and below them the fragments in the bag. The terms come from the configuration, while
 * holdings, counters and limits come from the shared AwakenLogicDate. A click passes the card's
 * index to OnExchange, and the owning window does the asking.
 */
#include "Processors/Game/Lobby/Growth/Awaken/TProcessorWindowManChangePanel.h"

#include "Logics/DatebaseVO/RowItems.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/TLogicsCore.h"
#include "Rendering/Overlayers/TOverlayers.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Strings/STRING_AWAKEN.h"

namespace {
// What a kind of exchange takes and gives: `[fragments, article, quantity]`.
struct TTerms {
    qint32 Fragments = 0;
    quint32 Article = 0, Quantity = 0;
};
// A list of 30, 5001 and 2 means that 30 fragments buy 2 of article 5001. Entries that are absent
// read as 0, so a missing list gives a price of 0 and no article.
TTerms TermsOf(quint32 kind) {
    const Value terms = ConfigValueOrNone(CONST_CONFIGVALUE::AWAKEN_ChangeCount8 + kind);
    const auto& values = terms.AsList();
    return {values.value(0).ToInt(), values.value(1).ToUInt(), values.value(2).ToUInt()};
}
} // namespace

void TProcessorWindowManChangePanel::Construct(TUIComponent* owner, DisplayContainer* clip, TOverlayers& tooltips) {
    TLobbyView::Construct(owner, clip);
    const Skin skin = Parts();
    for (quint32 i = 0; i < FCards.size(); ++i) {
        const Skin part = skin.In(u"MC_Exchange"_s, int(i));
        TCard& card = FCards[i];
        card.Price = Create<TUIAwakenCells>(this, part.Clip(u"MC_Price"_s), tooltips);
        card.Gain = Create<TUIShowItem>(this, 1, CONST_MODULES::MODULE_Awaken);
        // Captures the address of the tooltips, which therefore have to live as long as the cards.
        card.Gain->OnOverlay = [tips = &tooltips](TInventory& item, TUISlot*) { tips->ShowItem(item); };
        card.Gain->OnOut = [tips = &tooltips](TInventory&, TUISlot*) { tips->HideItem(); };
        card.Gain->Perform_UIDispatch(part.Clip(u"MC_Gain"_s));
        const TTerms terms = TermsOf(i);
        // The gain is fixed by the configuration and set once; the price is redrawn in UpdateView
        // because it includes what the player holds.
        card.Gain->UpdateUI(RowItems::Make({terms.Article}, {terms.Quantity}));
        part.Text(u"TF_Exchanged"_s, card.Exchanged);
        card.Exchange = part.Button(u"Btn_Exchange"_s);
        card.Exchange->On<&TProcessorWindowManChangePanel::ExchangeOnClick>(Pointer::Click, this);
    }
    FBag = Create<TUIAwakenCells>(this, skin.Clip(u"MC_Bag"_s), tooltips);
}

void TProcessorWindowManChangePanel::UpdateView() {
    AwakenLogicDate& data = *SLogicsCore->AwakenDate();
    const qint32 held = data.GetCountById(data.SuiPianId);
    for (quint32 i = 0; i < FCards.size(); ++i) {
        const TTerms terms = TermsOf(i);
        // Both have to hold for the button to work. With 12 fragments of 30 the price reads 12/30
        // with its last flag set, and the button is off even if exchanges are left.
        const bool enough = held >= terms.Fragments, more = data.DangRiYiDuiHuanCount[i] < data.ChangeCountVec[i];
        FCards[i].Price->Show({{data.SuiPianId, u"%1/%2"_s.arg(held).arg(terms.Fragments), false, !enough}});
        FCards[i].Exchanged->SetText(
            STRING_AWAKEN::STRING_Exchanged.Arg(data.DangRiYiDuiHuanCount[i], data.ChangeCountVec[i]));
        FCards[i].Exchange.SetEnabled(enough && more);
    }
    QList<TUIAwakenCells::TItem> items;
    // The bag lists type 1 before type 2, each in the order in which the data returns it.
    for (const qint32 fragments : {1, 2})
        for (const auto& cell : data.GetVectorByType(fragments))
            items.append({cell->Identifier(), QString::number(cell->Count)});
    FBag->Show(items);
}

void TProcessorWindowManChangePanel::ExchangeOnClick(const Event& event) {
    // The enabled state is checked again here, so a click that reaches a disabled button asks for
    // nothing. The index counts from 0.
    for (size_t i = 0; i < FCards.size(); ++i)
        if (FCards[i].Exchange.Get() == event.CurrentTarget && FCards[i].Exchange.Enabled()) OnExchange(qint32(i));
}
