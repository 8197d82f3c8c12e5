#pragma once

#include "Components/Standard/TUIItemGrid.h"
#include "Components/Standard/TUIPage.h"
#include "Processors/Game/Lobby/Guild/Guild/TGuildWindow.h"

// The guild's depot. Its leaders give the things in it to the members.
class TCompOrgBags : public TGuildWindow {
public:
    void Perform_UIDispatch(TimelineClip* clip) override;
    void UpdateUI() override;

private:
    void UpdateReceiver();
    void ButtonAssignOnClick();

    Ref<TUIItemGrid> FGrid;
    Ref<TUIPage> FReceiver; // a member a page
    quint32 FReceiverNumber = 0;
    Ptr<TextField> FReceiverName;
    TUIButton FAssign;
    UInt64 FChosen; // 0: nothing
};
