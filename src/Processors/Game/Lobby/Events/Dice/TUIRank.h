#pragma once

#include "Components/Standard/TUIList.h"

// Who has won the most rounds in a row.
class TUIRank : public TUIComponent {
public:
    std::function<void(quint32 identifier0, quint32 identifier1)> OnNameUp;

    void Perform_UIDispatch(TimelineClip* clip);
    void UpdateUI();

private:
    Ref<TUIList> FRows;
};
