#pragma once

#include "Components/Standard/TUIList.h"
#include "Components/Standard/TUIPanel.h"

class TMorvath;

// The tails of the practice, each with its reward.
class TProcessorWindowMorvath : public TUIPanel {
public:
    void Construct(TUIComponent* window, DisplayContainer* clip, const QString& row); // its looks

    std::function<void(qint32 tail)> OnGetReward; // from 0
    std::function<void(TInventory&)> OnOverlay;
    std::function<void()> OnOut;
    bool BeClicked = false; // he has asked for one: no other until the reply

    void UpdateUI(const TMorvath& practice);

private:
    void Get(qint32 tail);
    Ref<TUIList> FRewards;
};
