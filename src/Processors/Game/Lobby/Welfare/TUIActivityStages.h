#pragma once

#include "Components/Standard/TScrollBar.h"
#include "Components/Standard/TUIShowItem.h"

class TActivityAtom;
class TActivityAtoms;

// The steps of an activity as a list: what each asks, what it gives, and the button that claims it.
//
//     FStages = Create<TUIActivityStages>(this, skin.Clip("mc_list"), 300);
//     FStages->OnReceiveAwards = Bind<&TProcessorGiftBag::OnGetGiftBagAward>(this);
//     FStages->Show(group);
class TUIActivityStages : public TUIComponent {
public:
    static constexpr int CAPACITY_Items = 4;

    // The owner's module keeps the pictures.
    void Construct(TUIComponent* owner, DisplayContainer* list, double height, quint32 module);

    std::function<void(quint32 atom)> OnReceiveAwards;
    std::function<void(TInventory&, TUISlot*)> OnOverlay, OnOut;

    void Show(const TActivityAtoms* group); // none: an empty list

private:
    void Add(const TActivityAtom& atom);
    void ButtonOnGet(const Event& event);

    Ref<TScrollBar> FList;
    quint32 FModule = 0;
    std::vector<Ref<TUIShowItem>> FItems;
    QHash<const EventTarget*, quint32> FButtons; // the atom of each
};
