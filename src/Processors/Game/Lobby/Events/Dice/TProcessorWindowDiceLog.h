#pragma once

#include "Components/Standard/TUIList.h"
#include "Logics/Exercise/Dice/TPoolUIDiceLog.h"
#include "Processors/Game/Lobby/Common/Widgets/TProcessorSubWindow.h"

// What the player has won with the dice, and how his rounds went.
class TProcessorWindowDiceLog : public TProcessorSubWindow {
public:
    static constexpr quint32 RESOURCESID_SWF_DICE = 0x07004000;

    void Construct(TUIComponent* owner, TLobbyParameters* parameters);
    void UpdateUI();

protected:
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;

private:
    Ref<TUIList> FRewards;
    Ref<TScrollBar> FRounds;
    std::vector<Held<TUIAutoLog>> FLines;
};
