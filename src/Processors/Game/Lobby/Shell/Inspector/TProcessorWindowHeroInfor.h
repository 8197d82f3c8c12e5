#pragma once

#include "Components/Standard/TUIHero.h"
#include "Components/Standard/TUIPage.h"
#include "Components/Standard/TUISlot.h"
#include "Components/Standard/TUITab.h"
#include "Logics/Characters/THeros.h"
#include "Logics/TongLing/TTongLingDatas.h"
#include "Processors/Game/Lobby/Shell/Inspector/InspectorPackets.h"
#include "Rendering/Overlayers/TOverlayers.h"

// Shows the heroes of a player: one at a time, with all that it wears.
class TProcessorWindowHeroInfor : public TUIComponent {
public:
    void Construct(TUIComponent* parent, TOverlayers* tooltips, quint32 module);
    void UIDispatch(DisplayContainer* clip);

    std::function<void(quint32 hero)> OnSkillShow; // what this kind of hero can do

    void SetHeros(THeros* heros, const TInspectedPacket& player);
    void UpdateHeroInformation(); // the attributes are there
    void UpdateLittlePet(quint32 identifier);
    void UpdateBeasts(const QList<TTongLingRecord>& beasts);
    void SetShowsRelics(bool shows); // once it is known what the heroes wear

private:
    struct TWorn {
        TCollectionInventory& (THeroState::*Collection)();
        std::vector<TUISlot*> Slots;
    };
    Ptr<THero> Hero() const { // the one that is chosen
        return FHeros ? FHeros->GetHeroByIndex(FPage->First() + FTab->TabIndex()) : nullptr;
    }
    void ShowPage();
    void ShowHero();
    void ShowRelics();
    void SlotOnOver(TInventory& item) { FTooltips->ShowItem(item); }
    void SoulFormationOnOver();
    void ButtonOnSkillShow();
    void Tell(const QString& part, const QString& name, const QString& description);

    TOverlayers* FTooltips = nullptr;
    quint32 FModule = 0;
    Ptr<THeros> FHeros;
    quint32 FSoulFormationID = 0;
    bool FIsCanShow = false; // the relics

    DisplayContainer* FClip = nullptr;
    Ref<TUITab> FTab;
    Ref<TUIPage> FPage;
    Ref<TUIHero> FFigure;
    std::vector<TWorn> FWorn;
};
