#pragma once

#include "Components/Standard/TUIList.h"

class TActivityAtoms;

// The steps of an activity as a list: what each asks, what it gives, and the button that claims it.
//
//     FStages = Create<TUIActivityStages>(this, skin.Clip("mc_list"), 300);
//     FStages->OnReceiveAwards = Bind<&TProcessorGiftBag::OnGetGiftBagAward>(this);
//     FStages->Show(group);
class TUIActivityStages : public TUIComponent {
public:
    void Construct(TUIComponent* owner, DisplayContainer* list, double height);

    std::function<void(quint32 atom)> OnReceiveAwards;
    std::function<void(TInventory&)> OnItemOver;
    std::function<void()> OnItemOut;

    void Show(const TActivityAtoms* group); // none: an empty list

private:
    Ref<TUIList> FList;
    const TActivityAtoms* FGroup = nullptr; // only to know it again
};
