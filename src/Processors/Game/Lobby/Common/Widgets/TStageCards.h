#pragma once

#include "Components/Standard/TUIHero.h"
#include "Components/Standard/TUIList.h"

// What a stage shows, and what the player can do there.
struct TStageCard {
    struct TAction {
        QString Caption;
        std::function<void()> Do;
        bool Enabled = true;
    };
    QString Name, Text;
    quint32 Figure = 0; // whom one fights there, by his model
    TInventories Rewards;
    bool Reached = true;  // else it lies in the shade
    bool Lit = false;     // the one to fight next
    TAction Actions[2]{}; // those without a caption don't show
};

// Pages of stages: _stages.svg#Stages.
class TStageCards : public TUIComponent {
public:
    void Construct(TUIComponent* owner, const Skin& clip);

    std::function<void(TInventory&)> OnItemOver; // the tooltips of the rewards
    std::function<void()> OnItemOut;

    void Show(const QList<TStageCard>& cards); // the page stays
    void TurnTo(qsizetype card) { FList->TurnTo(card); }

private:
    void FrameOnEnter();
    void ShowCard(const TUIList::Row& row, qsizetype index, const TStageCard& card);

    std::vector<Ref<TUIHero>> FFigures; // one for each place of a page
    Ref<TUIList> FList;
};
