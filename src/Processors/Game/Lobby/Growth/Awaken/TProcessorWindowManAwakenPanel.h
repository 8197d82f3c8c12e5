#pragma once

#include "Logics/Awaken/AwakenLogicDate.h"
#include "Logics/DatebaseVO/VO/AwakenRows.h"
#include "Processors/Game/Lobby/Common/TLobbyView.h"
#include "Processors/Game/Lobby/Growth/Awaken/TUIAwakenCells.h"

// The searches: one or many at once in each of the three tiers, and what they have found.
class TProcessorWindowManAwakenPanel : public TLobbyView {
public:
    void Construct(TUIComponent* owner, DisplayContainer* clip, TOverlayers& tooltips);

    std::function<void(const TAwakenExploration& search)> OnSearch; // the player wants it

    void UpdateView(); // the buttons follow `TanSuoBtnIsCanClick`
    void UpdategetRewardNone();
    void StartPlayer(qint32 tier); // something was found there,
    void UpdateTip();              // and this is it
    void HideTip();

private:
    static constexpr int THREE = AwakenLogicDate::THREE;

    static Ptr<TAwakenExploration> SearchOf(qint32 tier, bool batch); // the one that comes next
    static QString SearchHint(qint32 tier, bool batch);

    void FrameOnEnter();
    void SearchOnClick(const Event& event);
    void SearchOnOver(const Event& event);
    void SearchOnOut();
    void ShowSearchHint();
    int IndexOf(const Event& event) const;

    TOverlayers* FTooltips = nullptr;
    std::array<TUIButton, THREE * 2> FSearches; // single and many of each tier
    int FHovered = -1;                          // the one under the pointer
    std::array<Ptr<TextField>, THREE> FFree;
    std::array<Ptr<TimelineClip>, THREE> FEffects;
    Ptr<TimelineClip> FTip;
    Ref<TUIAwakenCells> FFound, FLog;
};
