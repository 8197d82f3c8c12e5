#pragma once

#include "Components/Standard/TUIHeroList.h"
#include "Components/Standard/TUIItemGrid.h"
#include "Components/Standard/TUIList.h"
#include "Components/Standard/TUIPanel.h"
#include "Components/Standard/TUITab.h"
#include "Logics/Taboo/TabooData.h"

// The panels of the forbidden seals. They show what there is, and tell their window what the player wants.
class TTabooPanel : public TUIPanel {
public:
    std::function<void(TInventory&)> SlotsOnMove;
    std::function<void()> SlotsOnOut;
    std::function<void(DisplayNode* node, const QString& hint)> OnHint; // what it always tells

    virtual void OpenThisPanel() = 0; // and after whatever has changed

protected:
    static TabooData& Data();
    Ref<TUIList> MakeList(const Skin& clip);
    Ref<TUIHeroList> MakeHeros(const QString& clip);
};

// The seals of a kind, and how many times the chosen hero has learned each.
class TProcessorWindowTabooPractice : public TTabooPanel {
public:
    std::function<void(qint32 index, qint32 category, quint32 hero)> SeeTaboo;
    std::function<QString(qint32 category, qint32 index)> OnQuerySeal; // its hint
    std::function<QString(qint32 category, qint32 index, bool complete, qint32 times)> OnQueryEffect;
    std::function<void()> InheritFun;

    void Construct(TUIComponent* window, DisplayContainer* clip);
    void OpenThisPanel() override;

private:
    void CategoryOnSwitch(qint32) { UpdateSeals(); }
    void UpdateSeals();
    void ButtonOnInherit() { InheritFun(); }

    Ref<TUIHeroList> FHeros;
    Ref<TUITab> FCategories;
    Ref<TUIList> FSeals;
};

// Seals that can be made of others.
class TProcessorWindowTabooSynthesis : public TTabooPanel {
public:
    std::function<void(quint32 seal)> MakeFun;

    void Construct(TUIComponent* window, DisplayContainer* clip);
    void OpenThisPanel() override;

private:
    Ref<TUIList> FRecipes;
};

class TProcessorWindowTabooBackpack : public TTabooPanel {
public:
    void Construct(TUIComponent* window, DisplayContainer* clip);
    void OpenThisPanel() override;

private:
    Ref<TUIItemGrid> FItems;
};

// Passes on what one hero has learned to another.
class TProcessorWindowInherit : public TTabooPanel {
public:
    std::function<void(THero& from, THero& to, quint32 cost)> BInheritFun;
    std::function<void()> BackFun;

    void Construct(TUIComponent* window, DisplayContainer* clip);
    void OpenThisPanel() override;

private:
    void UpdateView();
    void ButtonOnInherit();
    void ButtonOnBack() { BackFun(); }
    quint32 Cost() const;

    Ref<TUIHeroList> FFrom, FTo;
};
