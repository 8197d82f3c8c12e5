#pragma once

#include "Processors/Game/Lobby/Common/Previews/TProcessorWindowPetDesc.h"
#include "Processors/Game/Lobby/Common/Previews/TProcessorWindowRecruit.h"
#include "Processors/Game/Lobby/Common/Previews/TProcessorWindowTitleDescNew.h"

// What an offer or a reward brings, for any window: a field of this kind is all that it needs. Each preview is made
// when it is first shown; it lies above the window and stays until the player closes it, also when the window closes.
//
//     FPreviews.ShowHero(Parent(), offer.Heroid);
class TPreviews {
public:
    void ShowHero(TUIComponent* parent, quint32 hero) { Made(FHero, parent).SetHeroData(hero); }  // a row of TBaseHero
    void ShowPet(TUIComponent* parent, quint32 pet) { Made(FPet, parent).SetPetData(pet); }       // a row of TPetImage
    void ShowTitle(TUIComponent* parent, quint32 title) { Made(FTitle, parent).UpdateUI(title); } // of TTitleConfig

private:
    template <class T> static T& Made(Ref<T>& preview, TUIComponent* parent) {
        if (!preview) preview = Create<T>(parent);
        return *preview;
    }
    Ref<TProcessorWindowRecruit> FHero;
    Ref<TProcessorWindowPetDesc> FPet;
    Ref<TProcessorWindowTitleDescNew> FTitle;
};
