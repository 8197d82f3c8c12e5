#pragma once

#include "Components/Equipment/TSingleEquip.h"
#include "Components/Standard/TUIExperienceBar.h"
#include "Components/Standard/TUIPage.h"
#include "Components/Standard/TUITab.h"
#include "Logics/Characters/THero.h"
#include "Logics/DatebaseVO/TDatebaseVO.h"
#include "Logics/Inventories/InventoryPackets.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"
#include "Processors/Game/Windows/TUIConfirmOnce.h"

// The base of the windows in which the player works on one item at a time. On the left he chooses it, among what a hero
// wears and what lies in the bag; on the right he sees what can be done with it and what that needs, and does it.
//
// A window says what there is, and what a button does:
//
//     QList<TInventory*> Items() override { return ItemsOf(CATEGORY_Medals); }
//     TWork Describe(TInventory& item) override { return {.Details = …, .Needs = …, .Actions = {{u"Melhorar"_s}}}; }
//     void Perform(TInventory& item, qint32) override {
//         Request(MedalUpgrade, item, [this, item = Held<TInventory>(&item)] { Worked(*item); });
//     }
//
// The base asks again and again while it shows, and draws what has changed. So an item that the server changes, gives
// or takes needs no further care.
class TProcessorWorkbench : public TProcessorLobbyWindows {
public:
    void LogicsPerform() override;
    void Unmount() override;
    bool ShortcutOpens(Object* context) override { // at the item that the link is about
        FWanted = dynamic_cast<TInventory*>(context);
        return true;
    }

protected:
    // Something that takes part: an item that the player has, or else so many of a kind.
    struct TPart {
        TInventory* Item = nullptr;
        quint32 IDTemplate = 0, Quantity = 0;
        bool operator==(const TPart&) const = default;
    };
    struct TAction {
        QString Caption;
        quint32 Gold = 0;      // is asked for first
        bool Free = false;     // takes neither what the work needs nor silver
        qint32 Does = 0;       // the window's own name for it, which Perform gets
        QString Question = {}; // is asked first; for gold, in place of the usual one
        bool Rests = false;    // keeps its button, which can't be pressed now
        bool operator==(const TAction&) const = default;
    };
    struct TWork {
        QString Details; // marked up
        QList<TPart> Needs = {};
        quint32 Silver = 0;
        QString ChoicesCaption = {};
        QList<TPart> Choices = {}; // the player picks one: Choice()
        QStringList Options = {};  // boxes to tick: Option(0)
        QList<TAction> Actions = {};
        quint32 LevelMost = 0; // the highest that it can reach here: shows how far it is
        bool operator==(const TWork&) const = default;
    };

    void Construct(TUIComponent* parent, TLobbyParameters* parameters, quint32 module, const QString& className);
    void MountLoad() override;
    void SkinDispatch(const Skin& skin) override;

    virtual QStringList Tabs() const { return {}; }
    virtual QList<TInventory*> Items() = 0;
    virtual TWork Describe(TInventory& item) = 0;
    virtual void Perform(TInventory& item, qint32 does) = 0;

    virtual QString Nothing() const; // said when there are no items: where they come from
    virtual void ChoiceOnOver(TInventory& item) { UIComponentsHintOnOver(item); }

    // Asks the server; the button that the player has pressed rests until the answer.
    template <class Q, class A, class R, class F>
    void Request(const Exchange<Q, A, R>& exchange, const std::type_identity_t<Q>& question, F then) {
        FQuestions.Once(exchange, question, std::move(then)).Rests(FPressed);
    }
    // Asks before it takes gold, as long as what he sees stays.
    void Spend(quint32 gold, const QString& question, std::function<void()> paid);
    void Worked(const TInventory& item); // with success: it shines, and who wears it is stronger now

    void Refresh() { FStale = true; }
    qint32 Tab() const { return FTab->TabIndex(); }
    void SetTab(qint32 tab) { FTab->SwithTagManual(tab); }
    void ShowTab(qint32 tab, bool shown);
    Ptr<THero> Hero() const; // whose things are shown
    const TPart* Choice() const { return FChoice < FWork.Choices.size() ? &FWork.Choices[FChoice] : nullptr; }
    bool Option(qint32 index) const { return FTicked.value(index); }
    qint32 OnlyOption() const { return FTicked.count(true) == 1 ? qint32(FTicked.indexOf(true)) : -1; }
    void ClearOptions() { FTicked.fill(false); }

    // What the hero wears and what is in the bag, of one of CATEGORY_*.
    QList<TInventory*> ItemsOf(quint32 category) const;
    static Ptr<THero> Wearer(const TInventory& item); // none: it lies in the bag
    static quint32 Owned(quint32 identifierTemplate); // in the bag
    static QString Line(const QString& name, const QString& value, const QString& next = {}); // for the details
    // What he is told instead, until his main hero has the level for a work: a configuration value. Else nothing.
    static QString Locked(quint32 level);
    // For LevelMost: what the rows of a table go up to.
    template <class T> static quint32 Highest(auto T::*level, auto&& isFor) {
        quint32 highest = 0;
        for (const T* row : AllRows<T>())
            if (isFor(*row)) highest = std::max(highest, quint32(row->*level));
        return highest;
    }
    static QList<TPart> Parts(const QList<quint32>& templates, const QList<quint32>& quantities);

    // The additional attributes of a piece, which can be refined: the one that he ticks, or all.
    static TWork DescribeAttributes(const TEquipment& item, const QList<TAppendAttributePacket>& offered = {});

    // On the hero that is shown, and off whoever wears it.
    TWork DescribeWear(const TInventory& item) const;
    void PerformWear(const TInventory& item) const;

    // Making equipment: what can be made, what that takes, and what one piece turns into.
    QList<TInventory*> Recipes();
    static TWork DescribeRecipe(const TInventory& recipe);
    static TWork DescribeUpgrade(const TInventory& item, const QString& action);
    void ShowAcquired(TInventory& item); // it flies into the bag

    Ref<TUIConfirmOnce> FConfirm;
    TUIButton FPressed; // the action that he wants

private:
    static constexpr qint32 CAPACITY_Cells = 6, CAPACITY_Choices = 7, CAPACITY_Needs = 4, CAPACITY_Options = 3,
                            CAPACITY_Actions = 4;
    struct TCell {
        TInventory* Item = nullptr;
        quint32 IDTemplate = 0; // which may change
        QString Level;
        bool Chosen = false;
        bool operator==(const TCell&) const = default;
    };
    struct TOption {
        Ptr<DisplayContainer> Clip;
        Ptr<DisplayNode> Selected, UnSelect;
        Ptr<TextField> Caption;
    };
    struct TPrice {
        Ptr<DisplayContainer> Clip;
        Ptr<TextField> Amount;
    };

    void DispatchList(const Skin& skin);
    Ref<TUIPage> MakePage(const Skin& skin, const QString& part, qint32 size);
    TUISlot* AddSlot(TimelineClip* clip);
    void UpdateUI();
    void Choose(TInventory* item);
    void DropQuestions();
    void UpdateList(const QList<TInventory*>& items);
    void UpdateWork();
    void Show(TUISlot* slot, const TPart* part) const;
    void CellOnClick(TInventory& item);
    void CellOnOver(TInventory& item);
    void ChoiceOnClick(const Event& event);
    void OptionOnClick(const Event& event);
    void ActionOnClick(const Event& event);
    void Reset();

    Ref<TUITab> FTab;
    Ref<TUIPage> FHeroes, FPage, FChoicePage;
    Ptr<DisplayContainer> FChoicePager;
    Ptr<TextField> FHeroName, FName, FState, FDetails, FChoicesCaption, FNeedsCaption;
    std::vector<Held<TSingleEquip>> FCellClips;
    Ptr<DisplayNode> FEmpty;
    TUISlot* FItemSlot = nullptr;
    std::vector<TUISlot*> FChoiceSlots, FNeedSlots;
    std::vector<TOption> FOptions;
    std::vector<TUIButton> FActions;
    std::array<bool, CAPACITY_Actions> FRests{}; // of them
    TPrice FSilver, FGold;
    Ptr<DisplayContainer> FLevelClip;
    Ptr<TextField> FLevelText;
    TUIExperienceBar FLevel;
    Ptr<TimelineClip> FSuccess;

    TInventories FRecipes;
    QList<TCell> FCells; // as they are drawn
    TWork FWork;
    Held<TInventory> FItem, FWanted; // chosen; to be chosen
    qint32 FPlace = 0;               // of the chosen one in the list
    qint32 FChoice = 0;
    QList<bool> FTicked = QList<bool>(CAPACITY_Options);
    bool FStale = true, FAsksForGold = false;
    qint64 FLooked = 0; // when it was last described
};
