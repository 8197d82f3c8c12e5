/*
 * Declares the tree page, whose fixed fruit slots each pair a picture and texts with two buttons.
 * All of it is redrawn from Treasure, a view of the guild's record, so the page keeps no copy of
 * the tree.
 */
#pragma once

#include "Components/Standard/TUIExperienceBar.h"
#include "Components/Standard/TUIList.h"
#include "Processors/Game/Lobby/Guild/Guild/TGuildWindow.h"

// The tree on which each member grows fruits: picked when they are ripe, watered by the others.
class TCompOrgTree : public TGuildWindow {
public:
    std::function<void(qint32 index)> PickFruitOnClick;

    void Perform_UIDispatch(TimelineClip* clip) override;
    void UpdateUI() override;

private:
    // CAPACITY_Fruits also sizes FFruits and is the number of MC_Fruit parts looked up in the
    // skin, so the two must change together.
    static constexpr int CAPACITY_Fruits = 5, CAPACITY_Shows = 4;
    struct TFruit {
        Ptr<TimelineClip> Picture;
        Ptr<TextField> Name, Time;
        TUIButton Pick, Fast;
    };
    static const TBasicTreasureTree& Treasure() { return Guild().BasicTreasureTree; }
    void ShowFruit(qint32 index, quint32 now);
    void ShowWater(const TUIList::Row& row, const TUserWaterInfo& water);
    qint32 IndexOf(const Event& event) const;
    void FrameOnEnter();
    void ButtonPickOnClick(const Event& event) { PickFruitOnClick(IndexOf(event)); }
    void ButtonFastOnClick(const Event& event);
    void Buy(TBasicTreasureTree::TPrice what, std::function<void()> paid, Text question = {});
    void ButtonKeyWatersOnClick();
    void ButtonPushOnClick();
    void ButtonAddTimesOnClick();
    void ButtonClearOnClick();

    TFruit FFruits[CAPACITY_Fruits];
    Ref<TUIList> FWaters;
    TUIExperienceBar FExperience;
    Ptr<TextField> FLevel, FExperienceText, FCounts, FShows;
    TUIButton FKeyWaters, FPush, FAddTimes, FClear;
    // Written by UpdateUI and compared in FrameOnEnter to tell whether a redraw is due.
    quint32 FShownAt = 0; // server time
};
