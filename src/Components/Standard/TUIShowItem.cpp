/*
 * Makes a fixed number of slots, ties each to a part of the clip and hands out items by index,
 * with Construct, Perform_UIDispatch and UpdateUI called in that order.
 */
#include "Components/Standard/TUIShowItem.h"

#include "Utilities/Skin.h"

void TUIShowItem::Construct(TUIComponent* owner, qint32 count, quint32 module) {
    TUIComponent::Construct(owner);
    for (qint32 i = 0; i < count; ++i) FSlots.push_back(Create<TUISlot>(this, module));
}

void TUIShowItem::Perform_UIDispatch(DisplayContainer* clip) {
    const Skin skin(clip, this);
    for (size_t i = 0; i < FSlots.size(); ++i) {
        FSlots[i]->SetResource(skin.Clip(u"MC_Slot_%1"_s.arg(i)));
        // Copies: callbacks set on this component later don't reach the slots.
        FSlots[i]->OnOverlay = OnOverlay;
        FSlots[i]->OnOut = OnOut;
    }
    UpdateUI({});
}

void TUIShowItem::UpdateUI(const TInventories& items) {
    for (size_t i = 0; i < FSlots.size(); ++i) {
        const auto item = items.GetInventoryByIndex(qint32(i));
        FSlots[i]->SetContext(item);
        FSlots[i]->Resource()->SetVisible(bool(item));
    }
}
