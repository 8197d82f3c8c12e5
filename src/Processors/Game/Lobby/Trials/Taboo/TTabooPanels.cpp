/*
 * Fills the panels for learning seals, making them, listing the bag and passing seals on between
 * heroes. Each panel builds its controls once in Construct and redraws from the shared TabooData
 * and the character's heroes in OpenThisPanel, which is why calling that again is enough after a
 * change. Nothing is changed here: a click calls one of the std::function members, which must be
 * set before the button can be used. Practice and inheritance also redraw when another hero is
 * chosen.
 */
#include "Processors/Game/Lobby/Trials/Taboo/TTabooPanels.h"

#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/TLogicsCore.h"
#include "Logics/Taboo/TTabooItem.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_TABOO.h"
#include "Resources/Strings/STRING_TABOO.h"

using namespace STRING_TABOO;
using CONST_TABOO::MostTimes;

namespace {
// The categories and the bag's types are counted from 1 where they are looked up, while the tabs
// count from 0.
constexpr qint32 CAPACITY_Categories = 3, CAPACITY_Steps = 7, TYPES = 3;

const THeros& Heros() { return SLogicsCore->Character()->Heros; }

// The cell is made for display alone, so the count can be what is held, what is needed or what is
// made. A count of 0 still gives an item, which lets a row show a seal the player has none of.
Ref<TInventory> ItemOf(quint32 identifier, qint32 count) {
    const auto cell = Create<TabooDataCell>();
    cell->SetValueById(identifier);
    cell->Count = count;
    return Create<TTabooItem>(cell.Get());
}
// A seal the hero hasn't learned has no mounted cell and counts as 0.
qint32 TimesOf(const THero& hero, quint32 seal) {
    for (const auto& cell : hero.TabooMounted())
        if (cell->Identifier() == seal) return cell->SkillCount;
    return 0;
}
qint32 TimesOf(const THero& hero) { // of all seals
    qint32 times = 0;
    for (const auto& cell : hero.TabooMounted()) times += cell->SkillCount;
    return times;
}
} // namespace

TabooData& TTabooPanel::Data() { return *SLogicsCore->TBooData(); }

// The lambdas look up SlotsOnMove and SlotsOnOut when the event comes, so the window may set them
// after Construct. Passing the functions themselves here would copy them as they are now, perhaps
// still empty.
Ref<TUIList> TTabooPanel::MakeList(const Skin& clip) {
    const auto list = Create<TUIList>(this, clip, u"MC_Row_"_s, u"MC_Page"_s);
    list->OnItemOver = [this](TInventory& item) { SlotsOnMove(item); };
    list->OnItemOut = [this] { SlotsOnOut(); };
    return list;
}

Ref<TUIHeroList> TTabooPanel::MakeHeros(const QString& clip) {
    return Create<TUIHeroList>(this, In().Clip(clip), CONST_MODULES::MODULE_Taboo);
}

// --- Practice

void TProcessorWindowTabooPractice::Construct(TUIComponent* window, DisplayContainer* clip) {
    using T = TProcessorWindowTabooPractice;
    TUIPanel::Construct(window, clip);
    FHeros = MakeHeros(u"MC_Heros"_s);
    FHeros->OnChoose = Bind<&T::UpdateSeals>(this);
    FCategories = Create<TUITab>(this);
    for (qint32 i = 0; i < CAPACITY_Categories; ++i)
        FCategories->SetTabByIndex(In().Clip(u"MC_Category_%1"_s.arg(i)), i);
    FCategories->OnSwitch = Bind<&T::CategoryOnSwitch>(this);
    FCategories->SetTabIndex(0);
    FSeals = MakeList(In());
    In().Button<&T::ButtonOnInherit>(u"Btn_Inherit"_s);
}

void TProcessorWindowTabooPractice::OpenThisPanel() {
    FHeros->SetHeros(Heros());
    // The main hero is chosen only while nobody is, so a refresh keeps the player's own choice.
    if (const auto main = SLogicsCore->Character()->MainHero(); main && !FHeros->Chosen())
        FHeros->Choose(main->Identifier());
    // Needed even when Choose wasn't called, since the counts may have changed for the same hero.
    UpdateSeals();
}

void TProcessorWindowTabooPractice::UpdateSeals() {
    const qint32 category = FCategories->TabIndex() + 1;
    // Tab 0 is category 1 and covers Configuration_Base + 1001 to + 1007; tab 2 is category 3 and
    // covers + 3001 to + 3007. Numbers without a row are left out, so fewer than seven seals may
    // show.
    const quint32 first = CONST_TABOO::Configuration_Base + quint32(category) * 1000 + 1;
    QList<TTabooAddition*> seals;
    for (quint32 seal = first; seal < first + CAPACITY_Steps; ++seal)
        if (const auto row = FindRow<TTabooAddition>(seal)) seals += row.Get();
    THero* const hero = FHeros->Chosen().Get();
    // The click handler keeps this number instead of the hero pointer, as it runs later than the
    // filling of the rows. It is 0 without a hero, but then the button is off.
    const quint32 learner = hero ? hero->Identifier() : 0;
    FSeals->Show(seals, [=, this](const TUIList::Row& row, qsizetype, const TTabooAddition* seal) {
        const auto id = quint32(seal->Identifier());
        // This undoes the sum above: the seal at + 2003 gives 3, provided that Configuration_Base
        // is a multiple of 1000.
        const auto index = qint32(id % 1000);
        const qint32 held = Data().GetJinShuCountById(id), times = hero ? TimesOf(*hero, id) : 0;
        TInventories shown;
        shown.Add(ItemOf(id, held));
        row.Items(u"MC_Item"_s, shown);
        row.Show(u"TF_Name"_s, seal->Name);
        row.Show(u"TF_Times"_s, FORMAT_Times.Arg(times, MostTimes(id)));
        row.Show(u"TF_Held"_s, FORMAT_Held.Arg(held));
        // Learning takes a chosen hero, a seal in the bag and room below the limit. With a limit
        // of 5, a hero who has learned it 5 times can't go on even if 3 more are held.
        row.Button(u"Btn_Learn"_s, hero && held > 0 && times < MostTimes(id),
                   [=, this] { SeeTaboo(index, category, learner); });
        // Both hints are worked out now and not when the pointer arrives, so they stay as they are
        // until the next UpdateSeals.
        OnHint(row.Text(u"TF_Name"_s), OnQuerySeal(category, index));
        OnHint(row.Text(u"TF_Times"_s), OnQueryEffect(category, index, times >= MostTimes(id), times));
    });
    Show(u"TF_Worth"_s, FORMAT_Worth.Arg(TabooData::GetAllValueByType(category)));
}

// --- Synthesis

void TProcessorWindowTabooSynthesis::Construct(TUIComponent* window, DisplayContainer* clip) {
    TUIPanel::Construct(window, clip);
    FRecipes = MakeList(In());
}

void TProcessorWindowTabooSynthesis::OpenThisPanel() {
    QList<TTabooAddition*> recipes = AllRows<TTabooAddition>();
    // A seal without materials can't be made. Only this list loses the row, not the table.
    recipes.removeIf([](const TTabooAddition* recipe) { return recipe->SMaterialArr.isEmpty(); });
    FRecipes->Show(recipes, [this](const TUIList::Row& row, qsizetype, const TTabooAddition* recipe) {
        const auto id = quint32(recipe->Identifier());
        TInventories made, needs;
        made.Add(ItemOf(id, 1));
        QStringList counts;
        bool can = true;
        // A need is a pair of identifier and amount. The loop goes on after a shortage so that the
        // text covers all materials: with 3 of 3 and 1 of 2 held, both counts show and the button
        // is off.
        for (const Value& need : recipe->SMaterialArr) {
            const qint32 held = Data().GetCountById(need[0].ToUInt());
            needs.Add(ItemOf(need[0].ToUInt(), need[1].ToInt()));
            counts += FORMAT_Times.Arg(held, need[1].ToInt());
            can = can && held >= need[1].ToInt();
        }
        row.Items(u"MC_Item"_s, made);
        row.Items(u"MC_Needs"_s, needs);
        row.Show(u"TF_Name"_s, recipe->Name);
        row.Show(u"TF_Held"_s, FORMAT_Held.Arg(Data().GetCountById(id)));
        row.Show(u"TF_Needs"_s, counts.join(u"  "_s));
        row.Button(u"Btn_Make"_s, can, [this, id] { MakeFun(id); });
    });
}

// --- The bag

void TProcessorWindowTabooBackpack::Construct(TUIComponent* window, DisplayContainer* clip) {
    TUIPanel::Construct(window, clip);
    FItems = Create<TUIItemGrid>(this, CONST_MODULES::MODULE_Taboo);
    FItems->OnOverlay = [this](TInventory& item, auto*) { SlotsOnMove(item); };
    FItems->OnOut = [this](auto&, auto*) { SlotsOnOut(); };
    FItems->Perform_UIDispatch(clip);
}

void TProcessorWindowTabooBackpack::OpenThisPanel() {
    TInventories items;
    // Going type by type keeps the items grouped in the grid.
    for (qint32 type = 1; type <= TYPES; ++type)
        for (const auto& cell : Data().GetVectorByType(type)) items.Add(Create<TTabooItem>(cell.Get()));
    FItems->UpdateUI(items);
}

// --- Inheritance

void TProcessorWindowInherit::Construct(TUIComponent* window, DisplayContainer* clip) {
    using T = TProcessorWindowInherit;
    TUIPanel::Construct(window, clip);
    FFrom = MakeHeros(u"MC_From"_s);
    FTo = MakeHeros(u"MC_To"_s);
    // Either choice can change the counts, the price or whether the button is on, so both lists
    // share one handler.
    FFrom->OnChoose = FTo->OnChoose = Bind<&T::UpdateView>(this);
    In().Button<&T::ButtonOnInherit>(u"Btn_Inherit"_s);
    In().Button<&T::ButtonOnBack>(u"Btn_Back"_s);
}

void TProcessorWindowInherit::OpenThisPanel() {
    FFrom->SetHeros(Heros());
    FTo->SetHeros(Heros());
    UpdateView();
}

// The price depends on the giver alone: one seal learned 3 times and another 2 times cost 5 times
// the configured amount. Without a giver it is 0, which UpdateView shows as an empty text.
quint32 TProcessorWindowInherit::Cost() const {
    const auto from = FFrom->Chosen();
    return from ? quint32(TimesOf(*from)) * Configured(CONST_CONFIGVALUE::TABOO_COSTGOLDE) : 0;
}

void TProcessorWindowInherit::UpdateView() {
    const auto from = FFrom->Chosen(), to = FTo->Chosen();
    Show(u"TF_From"_s, from ? FORMAT_Seals.Arg(TimesOf(*from)) : QString());
    Show(u"TF_To"_s, to ? FORMAT_Seals.Arg(TimesOf(*to)) : QString());
    Show(u"TF_Cost"_s, Cost() > 0 ? FORMAT_Cost.Arg(Cost()) : QString());
    // A hero can't pass seals to himself, and one who has learned none has nothing to give.
    // ButtonOnInherit relies on this condition, because it dereferences both choices.
    In().Button(u"Btn_Inherit"_s).SetEnabled(from && to && from != to && TimesOf(*from) > 0);
}

// The price is worked out again at the click, from the hero chosen at that moment.
void TProcessorWindowInherit::ButtonOnInherit() { BInheritFun(*FFrom->Chosen(), *FTo->Chosen(), Cost()); }
