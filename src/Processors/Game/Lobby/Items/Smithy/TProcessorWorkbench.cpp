/*
 * Runs a window in which one item at a time is chosen, described and worked on. LogicsPerform
 * polls: once FStale is set or TIME_Look has passed, UpdateUI asks the derived window's Items and
 * Describe again and redraws if the answer differs from what is kept in FCells and FWork. Clicks
 * on a cell, a choice or a box change the state and set FStale, which leaves the drawing to the
 * next pass. A press on an action goes through ActionOnClick, which checks the costs, asks if need
 * be, and ends in the derived window's Perform. SkinDispatch has to come before the first drawing,
 * since it makes the clips and slots that are drawn into.
 */
#include "Processors/Game/Lobby/Items/Smithy/TProcessorWorkbench.h"

#include "Logics/Characters/TCharacter.h"
#include "Logics/Characters/THero.h"
#include "Logics/DatebaseVO/RowItems.h"
#include "Logics/DatebaseVO/VO/EquipRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/Inventories/InventoryTables.h"
#include "Logics/Inventories/TPoolInventory.h"
#include "Logics/TLogicsCore.h"
#include "Platform/Clock.h"
#include "Platform/Display/Stage.h"
#include "Processors/Game/Common/Effects/TEffectParameters.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Processors/Game/Lobby/Heroes/Heros/TProcessorHeros.h"
#include "Resources/Constants/CONST_SHORTCUTS.h"
#include "Resources/Strings/STRING_COMMON.h"
#include "Resources/Strings/STRING_SMITHY.h"
#include "Utilities/TGameUtil.h"

using namespace CONST_INVENTORY;
using namespace STRING_SMITHY;

namespace {
constexpr double SIZE_HEIGHT_Cell = 58, WIDTH_Price = 120;
constexpr qint32 QUESTION_Work = 100; // and the tab's number: none that a window has for itself
constexpr qint64 TIME_Look = 100;     // each look goes through tables, and all that the heroes wear

// Where the things of a category are: on a hero, and in the bag.
struct TPlace {
    quint32 Category;
    TCollectionInventory& (THeroState::*Worn)();
    TInventories& (TBackpacks::*Bag)();
};
// Gems have no place of their own on a hero, so their Worn is null and has to be tested before it
// is called through.
constexpr TPlace PLACES[] = {
    {CATEGORY_Equipment, &THeroState::EquipmentsMounted, &TBackpacks::Equipments},
    {CATEGORY_Treasure, &THeroState::TalismansMounted, &TBackpacks::Treasures},
    {CATEGORY_Accessories, &THeroState::AccessoryMounted, &TBackpacks::Accessories},
    {CATEGORY_Medals, &THeroState::MedalsMounted, &TBackpacks::Medals},
    {CATEGORY_Gem, nullptr, &TBackpacks::Gems},
};

// A plain number unless Percentage is 1: then a Divisor of 1000 turns the value 125 into 125 / 10
// = "12.5%". A Divisor of 0 also gives the plain number, as nothing can be divided by it.
QString AttributeText(const TEquipmentAppendAttribute& attribute, quint32 value) {
    if (attribute.Percentage != 1 || attribute.Divisor == 0) return QString::number(value);
    return QString::number(value / (attribute.Divisor / 100.0), 'f', 1) + u'%';
}
} // namespace

void TProcessorWorkbench::Construct(TUIComponent* parent, TLobbyParameters* parameters, quint32 module,
                                    const QString& className) {
    TProcessorLobbyWindows::Construct(parent, parameters);
    SetLooks(module, className);
    // Made under the parent, not under this window, so DropQuestions hides it explicitly.
    // MountLoad and SkinDispatch use it without a test, so it has to exist before them.
    FConfirm = Create<TUIConfirmOnce>(parent);
}

QString TProcessorWorkbench::Nothing() const { return STRING_NoItems; }

void TProcessorWorkbench::MountLoad() {
    TProcessorLobbyWindows::MountLoad();
    FConfirm->Load();
}

// The questions go first, while the window that they belong to is still mounted.
void TProcessorWorkbench::Unmount() {
    DropQuestions();
    TProcessorLobbyWindows::Unmount();
}

void TProcessorWorkbench::SkinDispatch(const Skin& skin) {
    using T = TProcessorWorkbench;
    FConfirm->Perform_UIDispatch();
    FTab = Create<TUITab>(this);
    const QStringList tabs = Tabs();
    for (qint32 i = 0; i < tabs.size(); ++i) {
        FTab->SetTabByIndex(skin.Clip(u"MC_Tab_%1"_s.arg(i)), i);
        FTab->SetTabCaptionByIndex(tabs[i], i);
    }
    // Another tab may list other items and offer other work, so the choice, the ticks and the page
    // start afresh.
    FTab->OnSwitch = [this](qint32) { Reset(); };
    // The list is optional. Without it FPage and FHeroes stay null, which is why FPage is tested
    // before use and Hero() falls back to the first hero.
    if (skin.Has(u"MC_List"_s)) DispatchList(skin);

    skin.Text(u"TF_Name"_s, FName);
    skin.Text(u"TF_State"_s, FState);
    skin.Text(u"TF_Details"_s, FDetails);
    skin.Text(u"TF_Choices"_s, FChoicesCaption);
    skin.Text(u"TF_Needs"_s, FNeedsCaption);
    const auto price = [&skin](const QString& part, TPrice& shown) {
        skin.Part(part, shown.Clip);
        skin.Text(part + u"/TF_Price"_s, shown.Amount);
    };
    price(u"MC_Silver"_s, FSilver);
    price(u"MC_Gold"_s, FGold);
    skin.Part(u"MC_Level"_s, FLevelClip);
    skin.Text(u"MC_Level/TF_Value"_s, FLevelText);
    FLevel.SetResource(&skin.Part<DisplayNode>(u"MC_Level/MC_ProgressBar"_s));
    skin.Part(u"MC_ChoicePage"_s, FChoicePager);
    FChoicePage = MakePage(skin, u"MC_ChoicePage"_s, CAPACITY_Choices);
    // Turning the page changes nothing in FWork, so without the mark UpdateUI would return early
    // and the slots would keep the old page.
    FChoicePage->OnChangePage = [this](qint32) { FStale = true; };
    FItemSlot = AddSlot(skin.Clip(u"MC_Item"_s));
    skin.Clip(u"MC_Success"_s, FSuccess);
    for (qint32 i = 0; i < CAPACITY_Choices; ++i) {
        FChoiceSlots.push_back(AddSlot(skin.Clip(u"MC_Choice_%1"_s.arg(i))));
        // Replaces the handler that AddSlot has set, so that a derived window can show something
        // else by overriding ChoiceOnOver. Leaving the slot therefore closes both kinds of hint.
        FChoiceSlots.back()->OnOverlay = [this](TInventory& item, TUISlot*) { ChoiceOnOver(item); };
        FChoiceSlots.back()->OnOut = [this](TInventory&, TUISlot*) {
            UIComponentsHintOnOut();
            UIHelpTipsHintOnOut();
        };
        FChoiceSlots.back()->Resource()->On<&T::ChoiceOnClick>(Pointer::Click, this);
    }
    for (qint32 i = 0; i < CAPACITY_Needs; ++i) {
        FNeedSlots.push_back(AddSlot(skin.Clip(u"MC_Need_%1"_s.arg(i))));
        // Shows how many he has against how many are needed: 3 owned of 5 reads "3/5". The needed
        // number is the Quantity of the item that Show puts into the slot.
        FNeedSlots.back()->OnQuerySubscript = [](const TInventory& item) {
            return u"%1/%2"_s.arg(Owned(item.IDTemplate)).arg(item.Quantity);
        };
    }
    for (qint32 i = 0; i < CAPACITY_Options; ++i) {
        // The reference is good only until the next emplace_back, which may move the elements, so
        // each option is filled within its own round.
        TOption& option = FOptions.emplace_back();
        const Skin part = skin.In(u"MC_Option_"_s, i);
        skin.Part(u"MC_Option_%1"_s.arg(i), option.Clip);
        part.Part(u"MC_Choice/MC_Selected"_s, option.Selected);
        part.Part(u"MC_Choice/MC_UnSelect"_s, option.UnSelect);
        part.Text(u"TF_Option"_s, option.Caption);
        option.Clip->On<&T::OptionOnClick>(Pointer::Click, this);
    }
    for (qint32 i = 0; i < CAPACITY_Actions; ++i)
        skin.Button<&T::ActionOnClick>(u"BTN_Work_%1"_s.arg(i), FActions.emplace_back());
    skin.Button<&T::ProcessorClose>(u"BTN_Close"_s);
}

void TProcessorWorkbench::DispatchList(const Skin& skin) {
    FHeroes = Create<TUIPage>(this);
    FHeroes->SetButtons(skin.Button(u"BTN_HeroLeft"_s), skin.Button(u"BTN_HeroRight"_s));
    // One hero to a page makes the page index the index of the hero, and Hero() relies on that.
    FHeroes->SetPageSize(1);
    FHeroes->OnChangePage = [this](qint32) { Reset(); };
    skin.Text(u"TF_Hero"_s, FHeroName);
    FPage = MakePage(skin, u"MC_Page"_s, CAPACITY_Cells);
    skin.Part(u"MC_Empty"_s, FEmpty);
    auto& list = skin.Part<DisplayContainer>(u"MC_List"_s);
    for (qint32 i = 0; i < CAPACITY_Cells; ++i) {
        const auto cell = SLogicsCore->PoolUISingleEquipment()->AcquireUISingleEquipment(this);
        cell->OnClick = [this](TSingleEquip&, TInventory& item) { CellOnClick(item); };
        cell->Slot().OnOverlay = [this](TInventory& item, TUISlot*) { CellOnOver(item); };
        cell->Slot().OnOut = [this](TInventory&, TUISlot*) { UIComponentsHintOnOut(); };
        cell->Move(0, i * SIZE_HEIGHT_Cell);
        cell->SetVisible(false);
        list.AddChild(cell);
        FCellClips.emplace_back(cell);
    }
}

Ref<TUIPage> TProcessorWorkbench::MakePage(const Skin& skin, const QString& part, qint32 size) {
    const auto page = Create<TUIPage>(this);
    page->SetButtons(skin.Button(part + u"/BTN_Left"_s), skin.Button(part + u"/BTN_Right"_s));
    page->SetLabelPage(skin.Text(part + u"/TF_Page"_s));
    page->SetPageSize(size);
    return page;
}

TUISlot* TProcessorWorkbench::AddSlot(TimelineClip* clip) {
    TUISlot* const slot = Create<TUISlot>(this, ModuleID());
    slot->SetResource(clip);
    slot->OnOverlay = [this](TInventory& item, TUISlot*) { UIComponentsHintOnOver(item); };
    slot->OnOut = [this](TInventory&, TUISlot*) { UIComponentsHintOnOut(); };
    slot->OnQueryEuqipLevel = TUISlot::EuqipLevel;
    return slot;
}

// ---- what there is

void TProcessorWorkbench::ShowTab(qint32 tab, bool shown) {
    if (shown) FTab->SetTabShowByIndex(tab);
    else FTab->SetTabHideByIndex(tab);
}

// May be null, so callers have to test it or make sure beforehand that there is a hero.
Ptr<THero> TProcessorWorkbench::Hero() const {
    return SLogicsCore->Character()->Heros.GetHeroByIndex(FHeroes ? FHeroes->PageIndex() : 0);
}

// Worn things come first and the bag after them, which is also their order in the list. The
// category must have a row in PLACES, because the result of the search is used at once.
QList<TInventory*> TProcessorWorkbench::ItemsOf(quint32 category) const {
    QList<TInventory*> items;
    const TPlace& place = *std::ranges::find(PLACES, category, &TPlace::Category);
    if (const auto hero = Hero(); hero && place.Worn) {
        TCollectionInventory& worn = ((*hero).*place.Worn)();
        // Places on a hero may be empty; these are skipped, so the list has no null entries.
        for (qint32 i = 0; i < worn.Capacity(); ++i)
            if (const auto item = worn.GetInventoryByIndex(i)) items += item.Get();
    }
    TCharacter& character = *SLogicsCore->Character();
    for (TInventory* item : (character.*place.Bag)()) items += item;
    return items;
}

Ptr<THero> TProcessorWorkbench::Wearer(const TInventory& item) {
    // A gem set into a piece counts as worn by whoever wears that piece, and as lying in the bag
    // if nobody does.
    if (const TEquipment* holder = item.EquipmentDeJade.Get()) return Wearer(*holder);
    const THeros& heros = SLogicsCore->Character()->Heros;
    // Goes through all heroes, not just the one shown. The identifiers find a candidate, and
    // comparing addresses then makes sure that it is this very object.
    for (THero* hero : heros)
        for (const TPlace& place : PLACES)
            if (place.Worn &&
                (hero->*place.Worn)().GetInventoryByIdentifier(item.Identifier0(), item.Identifier1()).Get() == &item)
                return hero;
    return nullptr;
}

// Adds up all bags but the temporary one. The need slots and the check in ActionOnClick both count
// this way, so what he reads and what he is allowed agree.
quint32 TProcessorWorkbench::Owned(quint32 identifierTemplate) {
    quint32 count = 0;
    TCharacter& character = *SLogicsCore->Character();
    for (qint32 i = 0; i < qint32(CONST_COMMON::CAPACITY_INVENTORIES); ++i)
        if (i != CONST_COMMON::INVENTORIESINDEX_Temporary)
            count += character.GetBackpackByIndex(i).GetAllCountByTempletID(identifierTemplate);
    return count;
}

// With the values 3 and 4 it gives "name: 3 → 4"; without a next value the arrow is left out. The
// result is markup with its own line break, so lines can simply be joined.
QString TProcessorWorkbench::Line(const QString& name, const QString& value, const QString& next) {
    const QString change = next.isEmpty() ? QString() : u" → <font color='#6CFF00'>%1</font>"_s.arg(next);
    // One call fills in all three texts together, so a percent sign within a value isn't taken for
    // a placeholder.
    return u"<font color='#D8B46A'>%1:</font> %2%3\n"_s.arg(name, value, change);
}

// The argument is the key of a configuration value, not a level itself. If that value is 30, a
// main level of 29 gets the text, while 30 gets an empty string and may go on.
QString TProcessorWorkbench::Locked(quint32 level) {
    const quint32 needed = Configured(level);
    return SLogicsCore->Character()->GetMainLevel() < needed ? FORMAT_Opens.Arg(needed) : QString();
}

// A missing quantity counts as 1: templates {7, 9} with quantities {3} give three of 7 and one of
// 9. Surplus quantities are ignored.
QList<TProcessorWorkbench::TPart> TProcessorWorkbench::Parts(const QList<quint32>& templates,
                                                             const QList<quint32>& quantities) {
    QList<TPart> parts;
    for (qsizetype i = 0; i < templates.size(); ++i) parts += TPart{nullptr, templates[i], quantities.value(i, 1)};
    return parts;
}

TProcessorWorkbench::TWork TProcessorWorkbench::DescribeWear(const TInventory& item) const {
    TWork work{.Details = Line(STRING_Level, QString::number(item.UpgradingLevel)) + item.Description};
    // The action is offered only while there is a hero, because PerformWear uses Hero() without a
    // test when it puts something on.
    if (item.CategorySecond && Hero()) work.Actions = {{Wearer(item) ? STRING_Dismount : STRING_Mount}};
    return work;
}

// Putting things on a hero and taking them off is up to the window of the heroes.
void TProcessorWorkbench::PerformWear(const TInventory& item) const {
    const auto heros = Feature<TProcessorHeros>();
    if (!heros) return;
    // Takes the thing off the hero who wears it, who needn't be the one shown; putting on goes to
    // the one shown.
    if (const auto wearer = Wearer(item)) heros->ProcessorOnDismountTalisman(wearer->Identifier(), item.CategorySecond);
    else heros->ProcessorOnMountTalisman(Hero()->Identifier(), item.Identifier0(), item.Identifier1());
}

// Offered attributes are matched to the present ones by position. The list may be shorter or
// empty, and then the rest show no change.
TProcessorWorkbench::TWork TProcessorWorkbench::DescribeAttributes(const TEquipment& item,
                                                                   const QList<TAppendAttributePacket>& offered) {
    TWork work;
    for (qint32 i = 0; i < item.AppendAttributes.Count(); ++i) {
        const auto attribute = item.AppendAttributes.GetAttributeByIndex(i);
        QString next;
        // An offer that equals what the piece has already gets no arrow.
        if (i < offered.size() &&
            (offered[i].Identifier != attribute->Identifier || offered[i].Value != attribute->Value)) {
            // A passing object, filled from the tables just for the name and the way of writing
            // the number. The offered value isn't put into it but goes to AttributeText
            // separately.
            const auto made = SLogicsCore->PoolInventory()->AcquireEquipmentAppendAttribute();
            made->Identifier = offered[i].Identifier;
            InventoryTables::Fill(*made);
            next = made->Name + u' ' + AttributeText(*made, offered[i].Value);
        }
        work.Details += Line(attribute->Name, AttributeText(*attribute, attribute->Value), next);
        // Options are added in step with the attributes, so the index of a ticked box is also the
        // index of its attribute.
        work.Options += attribute->Name;
    }
    if (work.Options.isEmpty()) return {.Details = STRING_NoAttributes};
    work.Actions = {{STRING_Refine}};
    return work;
}

// Makes one sample item for each row that isn't epic and keeps them in FRecipes, which holds what
// the returned pointers refer to. Later calls give the same objects, so a chosen recipe is found
// again at each look.
QList<TInventory*> TProcessorWorkbench::Recipes() {
    if (FRecipes.Count() == 0) {
        QList<quint32> made;
        for (const TEquipGenerate* row : AllRows<TEquipGenerate>())
            if (row->IsEpic == 0) made += quint32(row->Identifier());
        FRecipes = RowItems::Make(made, {});
    }
    return {FRecipes.begin(), FRecipes.end()};
}

TProcessorWorkbench::TWork TProcessorWorkbench::DescribeRecipe(const TInventory& recipe) {
    // The row is used without a test: the recipe has to come from Recipes(), where the template is
    // the identifier of a row in this very table.
    const auto row = FindRow<TEquipGenerate>(recipe.IDTemplate);
    TWork work{.Details = Line(STRING_NeededLevel, QString::number(row->OpenLevel)) + recipe.Description};
    work.Needs = Parts(row->Materials, row->Quantitys);
    work.Silver = quint32(row->Cost);
    work.Actions = {{STRING_Make}};
    return work;
}

TProcessorWorkbench::TWork TProcessorWorkbench::DescribeUpgrade(const TInventory& item, const QString& action) {
    const auto row = FindRow<TEquipUpgrade>(item.IDTemplate);
    // No row means that the piece turns into nothing further, so there is only a text and no
    // action to press.
    if (!row) return {.Details = STRING_Max};
    TWork work{.Details = STRING_BecomesHint};
    work.ChoicesCaption = STRING_Becomes;
    work.Choices = {{nullptr, quint32(row->GotEquipId), 1}};
    work.Needs = Parts(row->Materials, row->Quantitys);
    work.Actions = {{action}};
    return work;
}

void TProcessorWorkbench::ShowAcquired(TInventory& item) {
    // The flight is only for show: if the bag's place on the screen can't be found, it is left out
    // and nothing else changes.
    if (!FParameters || !FParameters->OnQueryShortcutCoordinate) return;
    TCoordinate bag;
    if (!FParameters->OnQueryShortcutCoordinate(CONST_SHORTCUTS::POSITION_Function,
                                                CONST_SHORTCUTS::TYPE_Function_Backpack, bag))
        return;
    TEffectCoordinateParameters flight;
    flight.SetCoordinateSource({CONST_COMMON::STAGE_Width / 2, CONST_COMMON::STAGE_Height / 2});
    flight.SetCoordinateDestination(bag);
    Call(&TLobbyParameters::OnEffectAcquireInventory, &item, &flight);
}

// ---- what shows

void TProcessorWorkbench::LogicsPerform() {
    TProcessorLobbyWindows::LogicsPerform();
    if (FClip && Visible() && (FStale || Clock::Now() >= FLooked + TIME_Look)) UpdateUI();
}

// With no item and FPlace at 0, the next UpdateUI takes the first item of the new list, or none if
// it is empty. FWanted is left alone, so an item asked for by a link still wins.
void TProcessorWorkbench::Reset() {
    Choose(nullptr);
    FPlace = 0;
    ClearOptions();
    if (FPage) FPage->Reset();
}

// Clears FWork too, so Choice() is null until the item has been described. The ticks stay; callers
// that want them gone call ClearOptions themselves.
void TProcessorWorkbench::Choose(TInventory* item) {
    DropQuestions();
    FItem = item;
    FWork = {};
    FChoice = 0;
    FStale = true;
}

// They were about what he saw then.
void TProcessorWorkbench::DropQuestions() {
    FConfirm->SetVisible(false);
    // Hides the purchase window only if this window has asked there, and takes the flag back in
    // the same step.
    if (std::exchange(FAsksForGold, false)) Purchase().Hide();
}

void TProcessorWorkbench::UpdateUI() {
    FLooked = Clock::Now();
    const QList<TInventory*> items = Items();
    // The wish is cleared by this look whether or not the item is listed, so it gets a single try.
    // Without a wish the search is for null, which isn't in the list, and gives -1.
    if (const auto wanted = qint32(items.indexOf(std::exchange(FWanted, nullptr).Get())); wanted >= 0) {
        Choose(items[wanted]);
        // Turns to the page that holds it: place 13 with 6 cells to a page is page 2, counted from
        // 0.
        if (FPage) FPage->SetPageIndex(wanted / CAPACITY_Cells);
    }
    // In the place of one that is gone stands the next one, or what it has become.
    if (!items.contains(FItem.Get())) Choose(items.value(std::min(FPlace, qint32(items.size()) - 1)));
    // Remembered for the look at which the item is gone. If the last of five, at place 4,
    // disappears, min(4, 3) picks place 3, the new last one. With an empty list it is 0.
    FPlace = std::max(0, qint32(items.indexOf(FItem.Get())));
    // Has to come before the test of FStale below, because a change in the list sets it.
    if (FPage) UpdateList(items);
    TWork work = FItem ? Describe(*FItem) : TWork{.Details = Nothing()};
    if (!FStale && work == FWork) return;
    // A copy, since Choice() points into FWork, which the next line replaces.
    const TPart chosen = Choice() ? *Choice() : TPart();
    FWork = std::move(work);
    // The choice follows the part, not its number: if an earlier part goes, a choice at 2 moves to
    // 1. A part whose Quantity has changed counts as another one.
    if (const auto place = qint32(FWork.Choices.indexOf(chosen)); place >= 0) {
        FChoice = place;
    } else {
        if (chosen != TPart()) DropQuestions(); // they were about what is gone
        // The part is gone, so the nearest place that still exists is taken. With no choices this
        // gives 0, and Choice() is null.
        FChoice = std::clamp(FChoice, 0, std::max(0, qint32(FWork.Choices.size()) - 1));
    }
    // Cleared before the drawing, so that a mark set while UpdateWork runs isn't lost but brings
    // another pass.
    FStale = false;
    UpdateWork();
}

void TProcessorWorkbench::UpdateList(const QList<TInventory*>& items) {
    // Recipes are told from real items by looking for the first sample in the list. They belong to
    // no hero, so there is then a single page and a general caption.
    const bool recipes = FRecipes.Count() && items.contains(FRecipes.At(0).Get());
    const auto hero = Hero();
    const QString name = recipes ? QString(STRING_Recipes) : hero ? hero->Name : QString();
    if (FHeroName->Text() != name) FHeroName->SetText(name);
    FHeroes->SetTotalQuantity(recipes ? 1 : SLogicsCore->Character()->Heros.Count());
    // The total has to be set before First and Last are read, as they bound the index into items.
    FPage->SetTotalQuantity(qint32(items.size()));
    FEmpty->SetVisible(items.isEmpty());
    QList<TCell> cells;
    for (qint32 i = FPage->First(); i < FPage->Last(); ++i) {
        const TInventory& item = *items[i];
        QString level =
            item.Category == CATEGORY_Gem ? u"x%1"_s.arg(item.Quantity) : FORMAT_Level.Arg(item.UpgradingLevel);
        // Later lines overrule earlier ones: a gem shows its number, but one set in a piece shows
        // that piece's name. The mark for worn things is added to whichever text is left.
        if (const TEquipment* holder = item.EquipmentDeJade.Get()) level = FORMAT_In.Arg(holder->Name);
        if (recipes) level = FORMAT_NeedsLevel.Arg(THero::GetLevelStrByLevel(item.RequirementLevel));
        if (Wearer(item)) level += STRING_Worn;
        cells += TCell{items[i], item.IDTemplate, level, items[i] == FItem.Get()};
    }
    if (cells == FCells) return;
    FCells = cells;
    // Makes UpdateUI draw the right side as well, even if Describe gives the same as before: the
    // item's level or wearer may have changed, which FWork doesn't hold.
    FStale = true;
    for (qint32 i = 0; i < CAPACITY_Cells; ++i) {
        TSingleEquip& cell = *FCellClips[size_t(i)];
        cell.SetVisible(i < cells.size());
        if (i >= cells.size()) continue;
        TInventory& item = *cells[i].Item;
        cell.SetEquip(&item, item.Name, cells[i].Level, item.Quality);
        cell.SetBClick(cells[i].Chosen);
    }
}

// Without a part the slot is emptied and hidden. A part that is only a kind and a number gets a
// sample item made for it, so the slot can show it like a real one.
void TProcessorWorkbench::Show(TUISlot* slot, const TPart* part) const {
    slot->Resource()->SetVisible(part);
    if (!part) return slot->SetContext(nullptr);
    if (part->Item) return slot->SetContext(part->Item);
    slot->SetContext(RowItems::Make({part->IDTemplate}, {part->Quantity}).At(0).Get());
}

void TProcessorWorkbench::UpdateWork() {
    FItemSlot->SetContext(FItem);
    FName->SetText(FItem ? FItem->Name : QString());
    if (FItem) FName->SetColor(QColor::fromRgb(CONST_COMMON::QUALITYCOLOR_INDEX[FItem->Quality]));
    const auto wearer = FItem ? Wearer(*FItem) : Ptr<THero>();
    FState->SetText(wearer ? FORMAT_WornBy.Arg(wearer->Name) : QString());
    FDetails->SetMarkedUpText(FWork.Details);
    const quint32 level = FItem ? FItem->UpgradingLevel : 0;
    // A window that leaves LevelMost at 0 shows no level at all; otherwise level 4 of 10 reads
    // "4/10".
    FLevelClip->SetVisible(FWork.LevelMost > 0);
    FLevelText->SetText(u"%1/%2"_s.arg(level).arg(FWork.LevelMost));
    FLevel.Show(level, FWork.LevelMost);

    // Null past the end, which Show takes as an empty slot, so short lists need no care of their
    // own.
    const auto at = [](const QList<TPart>& parts, qint32 i) { return i < parts.size() ? &parts[i] : nullptr; };
    FChoicePage->SetTotalQuantity(qint32(FWork.Choices.size()));
    FChoicePager->SetVisible(FChoicePage->TotalPage() > 1);
    FChoicesCaption->SetText(FWork.Choices.isEmpty() ? QString() : FWork.ChoicesCaption);
    for (qint32 i = 0; i < CAPACITY_Choices; ++i) {
        TUISlot* const slot = FChoiceSlots[size_t(i)];
        // Counts through all pages: slot 3 on page 1 is choice 7 + 3 = 10. FChoice is counted the
        // same way, so the highlight is seen only on the page of the chosen part.
        const qint32 choice = FChoicePage->First() + i;
        Show(slot, at(FWork.Choices, choice));
        slot->Resource()->SetFilters(choice == FChoice && Choice()
                                         ? QList<Ref<const Filter>>{TGameUtil::GetFilter(TGameUtil::GoldFilters)}
                                         : QList<Ref<const Filter>>{});
    }
    // Only the first action's gold is shown as a price; with no actions the default gives 0.
    const quint32 gold = FWork.Actions.value(0).Gold;
    FNeedsCaption->SetText(FWork.Needs.isEmpty() || FWork.Silver || gold ? QString() : QString(STRING_Needs));
    const auto price = [](const TPrice& shown, quint32 amount) {
        shown.Clip->SetVisible(amount > 0);
        shown.Amount->SetText(QString::number(amount));
    };
    price(FSilver, FWork.Silver);
    price(FGold, gold);
    // Gold stands 120 to the right of silver, or in its place when the work costs no silver.
    FGold.Clip->SetX(FSilver.Clip->X() + (FWork.Silver ? WIDTH_Price : 0));
    for (qint32 i = 0; i < CAPACITY_Needs; ++i) Show(FNeedSlots[size_t(i)], at(FWork.Needs, i));
    for (qint32 i = 0; i < CAPACITY_Options; ++i) {
        const TOption& option = FOptions[size_t(i)];
        option.Clip->SetVisible(i < FWork.Options.size());
        option.Caption->SetText(FWork.Options.value(i));
        option.Selected->SetVisible(Option(i));
        option.UnSelect->SetVisible(!Option(i));
    }
    for (qint32 i = 0; i < CAPACITY_Actions; ++i) {
        TUIButton& button = FActions[size_t(i)];
        button->SetVisible(i < FWork.Actions.size());
        button.SetCaption(FWork.Actions.value(i).Caption);
        const bool rests = FWork.Actions.value(i).Rests; // an unanswered question lets it rest, too
        // The button is touched only when Rests itself changes. Setting it at each drawing would
        // wake a button that Request has put to rest until the answer comes.
        if (std::exchange(FRests[size_t(i)], rests) != rests) button.SetEnabled(!rests);
    }
}

// ---- what he does

void TProcessorWorkbench::CellOnClick(TInventory& item) {
    Choose(&item);
    ClearOptions();
}

// Beside a thing from the bag shows what the hero wears in its place.
void TProcessorWorkbench::CellOnOver(TInventory& item) {
    TInventory* worn = nullptr;
    // ItemsOf also gives what lies in the bag, so Wearer picks out the worn ones. If several share
    // the CategorySecond, the last one found is compared.
    if (item.Category != CATEGORY_Gem && !Wearer(item))
        for (TInventory* each : ItemsOf(item.Category))
            if (each->CategorySecond == item.CategorySecond && Wearer(*each)) worn = each;
    Overlayers().ShowItem(item, worn);
}

void TProcessorWorkbench::ChoiceOnClick(const Event& event) {
    for (qint32 i = 0; i < CAPACITY_Choices; ++i)
        if (FChoiceSlots[size_t(i)]->Resource() == event.CurrentTarget) FChoice = FChoicePage->First() + i;
    // An open question was about the choice before this one, and its answer would now start
    // different work.
    DropQuestions();
    FStale = true;
}

void TProcessorWorkbench::OptionOnClick(const Event& event) {
    for (qint32 i = 0; i < CAPACITY_Options; ++i)
        if (FOptions[size_t(i)].Clip.Get() == event.CurrentTarget) FTicked[i] = !FTicked[i];
    DropQuestions();
    FStale = true;
    Stage::Main().ClickCounts();
}

void TProcessorWorkbench::ActionOnClick(const Event& event) {
    qint32 index = 0;
    while (FActions[size_t(index)].Get() != event.CurrentTarget) ++index;
    // There are more buttons than most work has actions, and the item may have gone since the last
    // drawing.
    if (!FItem || index >= FWork.Actions.size()) return;
    const TAction& action = FWork.Actions[index];
    // A free action skips both checks. Gold isn't checked here in either case but left to Spend.
    if (!action.Free) {
        if (!SLogicsCore->Character()->CheckCreditSilverCoinEnough(FWork.Silver))
            return EffectGenerateText(STRING_COMMON::NOTENOUGH_Coin);
        for (const TPart& need : FWork.Needs)
            if (Owned(need.IDTemplate) < need.Quantity) return EffectGenerateText(STRING_NotEnough);
    }
    // Set before any question, because Request reads it, perhaps much later, to know which button
    // rests.
    FPressed = FActions[size_t(index)];
    // Keeps its own copies of the item and of Does, since FItem and FWork may have been replaced
    // by the time a question is answered.
    const auto perform = [this, item = FItem, does = action.Does] { Perform(*item, does); };
    if (action.Gold) {
        Spend(action.Gold, action.Question, perform);
    } else if (!action.Question.isEmpty()) {
        // Each tab asks under its own number: tab 2 uses 102.
        FConfirm->Ask(QUESTION_Work + Tab(), action.Question, perform);
    } else {
        perform();
    }
}

void TProcessorWorkbench::Spend(quint32 gold, const QString& question, std::function<void()> paid) {
    FAsksForGold = true;
    Pay({.Cost = qint32(gold), .Text = question}, [this, paid = std::move(paid)] {
        // Cleared before the work starts, so that a DropQuestions during it doesn't hide a
        // purchase that is already settled.
        FAsksForGold = false;
        paid();
    });
}

// To be called once the server has agreed. By then he may have chosen another item, so the shine
// plays only if this one is still shown, while its wearer is told in either case.
void TProcessorWorkbench::Worked(const TInventory& item) {
    FStale = true;
    if (FItem.Get() == &item) FSuccess->GoToAndPlay(2);
    if (const auto wearer = Wearer(item)) SLobbyNews->Hero.Tell(wearer->Identifier());
}
