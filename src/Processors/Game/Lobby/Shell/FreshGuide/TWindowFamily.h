#pragma once

#include "Components/Standard/TUIShowItem.h"
#include "Processors/Game/Lobby/Shell/FreshGuide/TWindowFreshGuide.h"

// The player chooses his family, for good. The smallest one thanks him for it.
class TWindowFamily : public TWindowFreshGuide {
public:
    static constexpr quint32 COUNT_Families = 3;

    std::function<void(TInventory&)> OnHintMove, OnHintOut; // its tooltip

    void Construct(TUIComponent* parent);
    void SetVisible(bool visible) override;
    void SetPunyFamily(quint32 family);
    void UpdateFamily(); // he has one now, or another one

protected:
    void SkinDispatch(const Skin& skin) override;

private:
    void FamilyOnClick(const Event& event);
    void ButtonOnEnter();
    void Show();

    quint32 FPuny = 0, FChosen = 0; // 0: none
    Ptr<TimelineClip> FFamilies[COUNT_Families];
    Ptr<DisplayContainer> FAward;
    Ref<TUIShowItem> FItems;
    Ptr<TextField> FPrompt;
    TUIButton FEnter;
};
