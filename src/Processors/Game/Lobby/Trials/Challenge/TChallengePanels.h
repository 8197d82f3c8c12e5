#pragma once

#include "Components/Standard/TUIList.h"
#include "Processors/Game/Lobby/Common/Widgets/TProcessorSubWindow.h"

class TBaseBox;

inline constexpr quint32 RESOURCESID_Challenge = 0x5D000000;

// What the boss challenge gives for so many fights in a day.
class TUIDailyReward : public TProcessorSubWindow {
public:
    std::function<void(qint32 box)> OnGetBox;

    void Construct(TUIComponent* owner, TLobbyParameters* parameters);
    void UpdateWindow();

protected:
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;

private:
    void ShowBox(const TUIList::Row& row, const TBaseBox& box);

    Ref<TUIList> FBoxes;
    Ptr<TextField> FTotal;
};

// What it gives at the end of the week, by the player's place.
class TUIRankReward : public TProcessorSubWindow {
public:
    void Construct(TUIComponent* owner, TLobbyParameters* parameters);
    void UpdateWindow();

protected:
    void SkinDispatch(const Skin& skin) override;
    void MountPerform(ByteBuffer& arguments) override;

private:
    Ref<TUIList> FRanks;
    Ptr<TextField> FOwnRank;
};
