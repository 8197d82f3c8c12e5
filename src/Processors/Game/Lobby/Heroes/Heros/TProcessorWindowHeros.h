#pragma once

#include "Components/Standard/TUIHero.h"
#include "Components/Standard/TUIHeroList.h"
#include "Components/Standard/TUIList.h"
#include "Components/Standard/TUISlot.h"
#include "Components/Standard/TUITab.h"
#include "Processors/Game/Lobby/Common/TLobbyView.h"
#include "Processors/Game/Windows/TUIAsk.h"

class TOverlayers;
class TProcessorHeros;

// The heroes on the left, what the chosen one wears in the middle, the bag and his attributes on the right. A click
// puts a piece on, or takes it off; one on a scroll of experience gives it to him.
class TProcessorWindowHeros : public TLobbyView {
public:
    void Construct(TProcessorHeros* owner, DisplayContainer* clip, TOverlayers& tooltips);

    void Update(quint32 tab); // an opening
    void Update();
    void UpdateCharacterInventory();
    void UpdateCharacterBaseAttributes();
    void UpdateTitle();
    void ShowTabOf(const TInventory& item);
    void Reset();
    void SetBtnLock(); // a reply is there: the buttons can be used again

private:
    static constexpr int CAPACITY_Bag = 10, CAPACITY_Attributes = 10;
    enum TBagTab { TAB_Equipment, TAB_Accessories, TAB_Experience, TAB_Count };
    struct TWorn {
        TCollectionInventory& (THeroState::*Collection)();
        std::vector<TUISlot*> Slots;
    };
    TInventories Bag() const; // what the tab shows
    TUISlot* MakeSlot(const QString& part);
    void ShowHero();
    void UpdateSkills(const THero* hero);
    void BagOnClick(TInventory& item, TUISlot* slot);
    void WornOnClick(TInventory& item, TUISlot* slot);
    void BagOnOver(TInventory& item, TUISlot* slot);
    void WornOnOver(TInventory& item, TUISlot* slot);
    void ButtonOnDismiss();
    QList<quint8> WornSlots() const; // of the chosen hero, by their second categories
    void ButtonOnDismountAll();
    void ButtonOnPvp();
    void HintPvp();
    void TitleOnOver();
    void Lock();

    TProcessorHeros* FOwner = nullptr;
    TOverlayers* FTooltips = nullptr;
    Ref<TUIHeroList> FHeros;
    Ref<TUIHero> FFigure;
    std::vector<TWorn> FWorn;
    std::vector<TUISlot*> FBag;
    Ref<TUIList> FSkills;
    Ref<TUITab> FTab;
    Ref<TUIPage> FPage;
    TUIButton FDismiss, FDismountAll;
    TUIAsk FAsk;
    bool FPvp = false, FLocked = false;
};
