#pragma once

#include "Components/Standard/TUIList.h"
#include "Components/Standard/TUIPanel.h"

// Proofs that become better ones: old ones new ones, or new ones among themselves.
class TProcessorProofChange : public TUIPanel {
public:
    std::function<void(quint32 index)> OnChange;
    std::function<void(TInventory&)> OnItemOver;
    std::function<void()> OnItemOut;

    // The configuration lists what is given, how many, and what it becomes.
    void Construct(TUIComponent* window, DisplayContainer* clip, quint32 configuration);
    void Update();

private:
    quint32 FConfiguration = 0;
    Ref<TUIList> FList;
};
