#pragma once

#include "Components/Standard/TUIList.h"

// Something that can be made, and what it takes.
struct TMaking {
    quint32 Result = 0;                   // an article
    QString Note;                         // what there is to know of it
    QList<quint32> Materials, Quantities; // articles
    quint32 Silver = 0;
    bool Possible = true; // apart from what it takes
    QString Button;
    std::function<void()> Make;
};

// Pages of them: _making.svg#Making.
class TMakingList : public TUIComponent {
public:
    void Construct(TUIComponent* owner, const Skin& clip);

    std::function<void(TInventory&)> OnItemOver;
    std::function<void()> OnItemOut;

    void Show(const QList<TMaking>& makings); // without any, a sentence of the looks says what to do

private:
    static void ShowMaking(const TUIList::Row& row, const TMaking& making);

    Ref<TUIList> FList;
};
