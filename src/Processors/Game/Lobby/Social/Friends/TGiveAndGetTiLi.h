#pragma once

#include "Components/Standard/TUIList.h"
#include "Logics/Characters/FriendPackets.h"

class TFriendDigests;

// The stamina that friends have given, in a small window over the list of friends.
class TGiveAndGetTiLi : public TUIComponent {
public:
    void Construct(TUIComponent* owner, DisplayContainer* clip, TFriendDigests* friends);

    std::function<void(const TFriendShare& gifts)> OnTake; // one or all

    void Open();
    void Close() { FClip->SetVisible(false); }
    void UpdateView();

private:
    void ButtonOnTakeAll() { OnTake({{}, TFriendShare::MODE_All}); }

    DisplayContainer* FClip = nullptr;
    TFriendDigests* FFriends = nullptr;
    Ref<TUIList> FList;
    Ptr<TextField> FTaken;
    TUIButton FTakeAll;
};
