#pragma once

#include "Components/Standard/TUIList.h"
#include "Components/Standard/TUIPanel.h"

class TMorvath;

// The tails of the practice, each with its reward.
class TProcessorWindowMorvath : public TUIPanel {
public:
    void Construct(TUIComponent* window, DisplayContainer* clip, const QString& row); // its looks

    std::function<void(qint32 reward)> OnGetReward;
    std::function<void(TInventory&)> OnOverlay;
    std::function<void()> OnOut;

    void UpdateUI(const TMorvath& practice);

private:
    Ref<TUIList> FRewards;
};
