#pragma once

#include "Components/Standard/TUIPage.h"
#include "Logics/Characters/THeros.h"
#include "Platform/Display/TimelineClip.h"

class BitmapNode;

// Heroes to choose from, with their faces. Its clip has the rows "MC_Hero_0", "MC_Hero_1" and so on, and buttons to
// turn the pages: _heroes.svg#HeroList.
//
//     FHeros = Create<TUIHeroList>(this, skin.Clip("MC_Heros"), MODULE_Heros);
//     FHeros->OnChoose = Bind<&TProcessorWindowHeros::ShowHero>(this);
//     …
//     FHeros->SetHeros(character.Heros);
class TUIHeroList : public TUIComponent {
public:
    void Construct(TUIComponent* owner, DisplayContainer* clip, quint32 module);

    std::function<void()> OnChoose;                    // the player has picked one
    std::function<QString(const THero&)> OnQueryLevel; // in place of his level
    std::function<void(const THero&)> OnOver;          // the pointer is on one
    std::function<void()> OnOut;

    void SetHeros(const THeros& heros); // who was chosen stays so, if he is still there
    Ptr<THero> Chosen() const { return FHeros.GetHeroByIdentifier(FChosen); }
    void Choose(quint32 identifier); // 0: nobody
    void Reset() { FPage->Reset(); } // to the first page; whoever calls it updates
    void Update();

private:
    struct TRow {
        Ptr<TimelineClip> Clip, Back;
        Ptr<TextField> Name, Level;
        BitmapNode* Face;
        bool Over = false; // the pointer is on it
    };
    Ptr<THero> HeroAt(size_t row) const { return FHeros.GetHeroByIndex(FPage->First() + qint32(row)); }
    void RowOnClick(Event& event);
    void RowOnOver(Event& event);
    void RowOnOut();
    void FrameOnEnter();

    std::vector<TRow> FRows;
    Ref<TUIPage> FPage;
    THeros FHeros;
    quint32 FChosen = 0, FModule = 0;
};
