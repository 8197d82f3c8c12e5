/*
 * Declares the paged view of the camp's battles, which passes clicks on to its owner through the
 * public callbacks. The owner has to set these before the first click, as an empty std::function
 * throws when called.
 */
#pragma once

#include "Components/Standard/TUIHero.h"
#include "Components/Standard/TUIPage.h"
#include "Components/Standard/TUIShowItem.h"
#include "Processors/Game/Lobby/Trials/ChallengeCamp/ChallengeCampPackets.h"
#include "Utilities/Skin.h"

// The battles of the camp, one on each card.
class TProcessorWindowChallengeCamp : public TUIComponent {
public:
    std::function<void(quint32 battle)> OnStartFight, OnGetReward;
    // The battle is a reference into FCamp; a listener that answers later has to copy what it
    // needs.
    std::function<void(const TChallengeCampBattle&)> OnBuyRequest; // one more attempt
    std::function<void(TInventory&)> OnItemOver;
    std::function<void()> OnItemOut;

    void Construct(TUIComponent* owner, const Skin& skin);
    void UpdateUI(const TChallengeCamp& camp);

private:
    struct TCard {
        Ptr<TimelineClip> Clip;
        Ref<TUIHero> Leader;
        Ref<TUIShowItem> Rewards;
        Ptr<TextField> Name, Power, Count, Note;
        TUIButton Fight, Reward, Buy;
    };
    void ShowPage();
    void ShowCard(TCard& card, const TChallengeCampBattle& battle);
    const TChallengeCampBattle& BattleOf(const Event& event) const;
    void ButtonOnFight(const Event& event) { OnStartFight(BattleOf(event).BattleID); }
    void ButtonOnReward(const Event& event) { OnGetReward(BattleOf(event).BattleID); }
    void ButtonOnBuy(const Event& event) { OnBuyRequest(BattleOf(event)); }

    // A copy of what UpdateUI() was given, so the window can turn pages without asking its owner.
    TChallengeCamp FCamp;
    std::vector<TCard> FCards;
    Ref<TUIPage> FPage;
};
