/*
 * Shows the chosen hero with worn items, skills and attributes, beside a paged bag of things to
 * put on or use. FHeros holds the choice that the other parts read, and ShowHero redraws what
 * depends on it. Clicks change no game data here: they call Lock and pass the request to the
 * owner, and the buttons stay locked until SetBtnLock is called, directly or through Update.
 * Construct has to run first, as it makes the slots, tabs and pages the other methods use.
 */
#include "Processors/Game/Lobby/Heroes/Heros/TProcessorWindowHeros.h"

#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/ActivityRows.h"
#include "Logics/DatebaseVO/VO/HeroRows.h"
#include "Logics/TLogicsCore.h"
#include "Platform/Display/Stage.h"
#include "Processors/Game/Lobby/Heroes/Heros/TProcessorHeros.h"
#include "Processors/Game/Lobby/Heroes/Heros/TProcessorWindowTitle.h"
#include "Rendering/Overlayers/TOverlayers.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Strings/STRING_COMMON.h"
#include "Resources/Strings/STRING_HEROS.h"
#include "Resources/Strings/STRING_INSPECTOR.h"
#include "Utilities/TGameUtil.h"

using namespace CONST_COMMON;

namespace {
// Fetched anew at each call and not tested, so a character has to exist whenever the window is
// used.
TCharacter& Character() { return *SLogicsCore->Character(); }
} // namespace

void TProcessorWindowHeros::Construct(TProcessorHeros* owner, DisplayContainer* clip, TOverlayers& tooltips) {
    TLobbyView::Construct(owner, clip);
    FOwner = owner;
    // Set before any slot is made: MakeSlot and HintPvp use it further down.
    FTooltips = &tooltips;
    using T = TProcessorWindowHeros;
    const Skin skin = Parts();
    FHeros = Create<TUIHeroList>(this, skin.Clip(u"MC_Heros"_s), CONST_MODULES::MODULE_Heros);
    FHeros->OnChoose = Bind<&T::ShowHero>(this);
    FFigure = Create<TUIHero>(this);
    skin.Part<DisplayContainer>(u"MC_Figure"_s).AddChild(FFigure);

    // The order counts: 0 is equipment and 1 accessories, as in the part names below, and
    // BagOnOver picks by that index.
    FWorn = {{&THeroState::EquipmentsMounted, {}}, {&THeroState::AccessoryMounted, {}}};
    const QString parts[] = {u"MC_Equipment_%1"_s, u"MC_Accessory_%1"_s};
    // The skin decides how many slots there are: counting starts at 0 and stops at the first
    // number without a part. Slot i later shows the item at index i of the hero's collection.
    for (size_t kind = 0; kind < FWorn.size(); ++kind)
        for (int i = 0; skin.Has(parts[kind].arg(i)); ++i) {
            TUISlot* slot = MakeSlot(parts[kind].arg(i));
            slot->OnClick = Bind<&T::WornOnClick>(this);
            slot->OnOverlay = Bind<&T::WornOnOver>(this);
            FWorn[kind].Slots.push_back(slot);
        }
    // Unlike the worn slots, the bag has a fixed number, the same as the page size below, so the
    // skin needs a part for each.
    for (int i = 0; i < CAPACITY_Bag; ++i) {
        TUISlot* slot = MakeSlot(u"MC_Bag_%1"_s.arg(i));
        slot->OnClick = Bind<&T::BagOnClick>(this);
        slot->OnOverlay = Bind<&T::BagOnOver>(this);
        FBag.push_back(slot);
    }
    FSkills = Create<TUIList>(this, skin.In(u"MC_Skills"_s), u"MC_Row_"_s, u"MC_Page"_s);
    FTab = Create<TUITab>(this);
    // The number in the button's name is the tab's index, so the buttons have to follow the order
    // of the TAB_ values.
    for (int i = 0; i < TAB_Count; ++i) FTab->SetTabByIndex(skin.Clip(u"Btn_Tab_%1"_s.arg(i)), i);
    FPage = Create<TUIPage>(this);
    FPage->SetButtons(skin.Button(u"Btn_Left"_s), skin.Button(u"Btn_Right"_s));
    FPage->SetLabelPage(skin.Text(u"TF_Page"_s));
    FPage->SetPageSize(CAPACITY_Bag);
    // Changing the tab or the page redraws the bag alone; the hero's side stays as it is.
    FTab->OnSwitch = FPage->OnChangePage = Bind<&T::UpdateCharacterInventory>(this);

    // These two are kept in members because Lock and SetBtnLock switch them.
    skin.Button<&T::ButtonOnDismiss>(u"Btn_Dismiss"_s, FDismiss);
    skin.Button<&T::ButtonOnDismountAll>(u"Btn_DismountAll"_s, FDismountAll);
    skin.Button<&T::ButtonOnPvp>(u"Btn_Pvp"_s);
    HintPvp();
    // From here to the purchase of a place the clicks go straight to the owner, past FLocked.
    skin.Button(u"Btn_Swap"_s)->On<&TProcessorHeros::AKeySwapOnClick>(Pointer::Click, owner);
    skin.Button(u"Btn_Inherit"_s)->On<&TProcessorHeros::InheritOnClick>(Pointer::Click, owner);
    skin.Button(u"Btn_Titles"_s)->On<&TProcessorHeros::ProcessorOnOpenTitleManage>(Pointer::Click, owner);
    skin.Button(u"Btn_Jade"_s)->On<&TProcessorHeros::OpenJadeFun>(Pointer::Click, owner);
    skin.Button(u"Btn_Wing"_s)->On<&TProcessorHeros::GoWing>(Pointer::Click, owner);
    skin.Button(u"Btn_Relics"_s)->On<&TProcessorHeros::GoAccessoryPanel>(Pointer::Click, owner);
    skin.Button(u"Btn_PetSouls"_s)->On<&TProcessorHeros::GoSoulFormation>(Pointer::Click, owner);
    skin.Button(u"Btn_Group"_s)->On<&TProcessorHeros::GoToHerosFightWindow>(Pointer::Click, owner);
    skin.Button(u"Btn_Place"_s)->On<&TProcessorHeros::ProcessorOnBuyPlace>(Pointer::Click, owner);
    tooltips.HintOn(skin.Button(u"Btn_Place"_s).Get(), STRING_HEROS::STRING_Place);
    TextField* title = skin.Text(u"TF_Title"_s);
    title->On<&T::TitleOnOver>(Pointer::RollOver, this);
    title->On<&TOverlayers::HideHint>(Pointer::RollOut, FTooltips);
    // The names are written once; UpdateCharacterBaseAttributes fills in the value with the same
    // index.
    for (int i = 0; i < CAPACITY_Attributes; ++i)
        skin.Text(u"TF_AttributeName_%1"_s.arg(i))->SetText(STRING_INSPECTOR::STRINGS_Attributes[i]);
}

// What worn and bag slots have in common. The caller sets OnClick and OnOverlay, in which they
// differ.
TUISlot* TProcessorWindowHeros::MakeSlot(const QString& part) {
    TUISlot* slot = Create<TUISlot>(this, CONST_MODULES::MODULE_Heros);
    slot->SetResource(Parts().Clip(part));
    slot->OnOut = Bind<&TOverlayers::HideItem>(FTooltips);
    slot->OnQueryEuqipLevel = TUISlot::EuqipLevel;
    return slot;
}

void TProcessorWindowHeros::Update(quint32 tab) {
    // A tab beyond the last becomes the last: with 3 tabs, 7 gives 2.
    FTab->SetTabIndex(std::min<qint32>(qint32(tab), FTab->Count() - 1));
    Update();
}

void TProcessorWindowHeros::Update() {
    const TCharacter& character = Character();
    FHeros->SetHeros(character.Heros);
    // The main hero is the choice when there is none, as after Reset; a hero already chosen stays
    // chosen.
    if (const auto main = character.MainHero(); main && !FHeros->Chosen()) FHeros->Choose(main->Identifier());
    // The room for heroes is what the rank allows plus the places bought: 5 and 2 give 7. Without
    // a row for the rank only the bought ones count.
    const auto rank = FindRow<TMilitary>(character.MilitaryRank);
    Parts()
        .Text(u"TF_Heros"_s)
        ->SetText(STRING_HEROS::FORMAT_Heros.Arg(character.Heros.Count(),
                                                 (rank ? quint32(rank->MaxHeroNum) : 0) + character.BuyHeroSlot));
    UpdateTitle();
    ShowHero();
}

void TProcessorWindowHeros::Reset() {
    // Choosing 0 leaves nobody chosen, so the next Update starts with the main hero again.
    FHeros->Choose(0);
    FPage->Reset();
    FAsk.Hide();
}

// Works without a hero too: the slots are emptied, the texts cleared and the attributes shown as
// 0.
void TProcessorWindowHeros::ShowHero() {
    const auto hero = FHeros->Chosen();
    for (const TWorn& worn : FWorn)
        for (size_t i = 0; i < worn.Slots.size(); ++i)
            worn.Slots[i]->SetContext(hero ? (hero.Get()->*worn.Collection)().GetInventoryByIndex(qint32(i)).Get()
                                           : nullptr);
    FFigure->SetContext(hero ? hero->Identifier() : 0);
    const Skin skin = Parts();
    skin.Text(u"TF_Name"_s)->SetText(hero ? hero->Name : QString());
    // The row of the present level tells the experience needed. Without one a dash stands in its
    // place, as in "EXP 120/-".
    const auto next = hero ? FindRow<THeroExp>(hero->Level) : nullptr;
    skin.Text(u"TF_Level"_s)
        ->SetText(hero ? u"%1  EXP %2/%3"_s.arg(THero::GetLevelStrByLevel(hero->Level), hero->Experience.ToString(),
                                                next ? next->NeedExp.ToString() : u"-"_s)
                       : QString());
    UpdateSkills(hero.Get());
    // The bag depends on the hero as well, since some scrolls are offered to the main hero alone.
    UpdateCharacterInventory();
    // Has to come after the slots are filled, because WornSlots reads them to decide whether there
    // is anything to take off.
    SetBtnLock();
    UpdateCharacterBaseAttributes();
}

// The one that he fights with is marked.
void TProcessorWindowHeros::UpdateSkills(const THero* hero) {
    const quint32 owner = hero ? hero->Identifier() : 0;
    const auto skills = hero ? QList<Held<TSkill>>(hero->Skills.begin(), hero->Skills.end()) : QList<Held<TSkill>>();
    FSkills->Show(skills, [=, this](const TUIList::Row& row, qsizetype, const Held<TSkill>& skill) {
        // Keeps the identifiers of hero and skill, so a click means the pair the row was drawn
        // for.
        const auto use = [=, this, identifier = skill->Identifier()] {
            FOwner->ProcessorOnChangeSkill(owner, identifier);
        };
        row.Button(u"Btn_Use"_s, !skill->Mounted, use, skill->Name);
        FTooltips->HintOn(&row.Part<DisplayNode>(u"Btn_Use"_s), skill->Name + u'\n' + skill->Description);
    });
}

void TProcessorWindowHeros::UpdateCharacterBaseAttributes() {
    const auto hero = FHeros->Chosen();
    const Skin skin = Parts();
    for (int i = 0; i < CAPACITY_Attributes; ++i) {
        // Without a hero 0; otherwise the values for battles between players or the plain ones, as
        // FPvp says.
        const double value = !hero  ? 0
                             : FPvp ? hero->BaseAttributesCopy().value(i)
                                    : hero->GetBaseAttributeByIndex(quint32(i));
        // Rounded to one decimal: 12.36 becomes 123.6, then 124, and is shown as 12.4.
        skin.Text(u"TF_Attribute_%1"_s.arg(i))->SetText(Numbers::ToText(std::round(value * 10) / 10));
    }
    // The same in both modes; FPvp has no say in it.
    skin.Text(u"TF_FightingPower"_s)->SetText(hero ? Numbers::ToText(hero->BaseAttributeFightingPower()) : QString());
}

// Title and pet belong to the character, so they don't change with the chosen hero.
void TProcessorWindowHeros::UpdateTitle() {
    const auto title = SLogicsCore->Titles()->GetTitleByIdentifier(Character().TitleId);
    const auto pet = FindRow<TActivityPetConfig>(Character().LittlePetId);
    const Skin skin = Parts();
    skin.Text(u"TF_Title"_s)->SetText(title ? title->TitleName : QString(STRING_HEROS::STRING_NoTitle));
    skin.Text(u"TF_Pet"_s)->SetText(pet ? pet->Title : QString(STRING_COMMON::COMMON_NONE));
    skin.Part<DisplayNode>(u"MC_NewTitle"_s).SetVisible(SLogicsCore->Titles()->HasNewTitle);
}

void TProcessorWindowHeros::TitleOnOver() {
    // Looked up when the pointer comes, so the hint follows a change of title. Without a title
    // there is no hint.
    const auto title = SLogicsCore->Titles()->GetTitleByIdentifier(Character().TitleId);
    if (!title) return;
    THint hint;
    hint.SetContent(TProcessorWindowTitle::Describe(*title));
    FTooltips->ShowHelp(hint);
}

// What the open tab offers. Equipment and accessories are the character's whole lists; for the
// experience tab a list is gathered from the appliances.
TInventories TProcessorWindowHeros::Bag() const {
    if (FTab->TabIndex() == TAB_Equipment) return Character().Equipments();
    if (FTab->TabIndex() == TAB_Accessories) return Character().Accessories();
    TInventories scrolls;
    const bool main = FHeros->Chosen() == Character().MainHero();
    // Used-up scrolls, with a quantity of 0, are passed over. Ordinary experience scrolls are for
    // any hero, the other sort is added when the main hero is chosen.
    for (TInventory* item : Character().Appliances())
        if (item->Quantity > 0 &&
            (item->CategorySecond == CONST_INVENTORY::CATEGORYSECOND_ExperienceReel ||
             (main && item->CategorySecond == CONST_INVENTORY::CATEGORYSECOND_MainHeroExperienceReel)))
            scrolls.Add(item);
    return scrolls;
}

void TProcessorWindowHeros::UpdateCharacterInventory() {
    const TInventories bag = Bag();
    // The page learns the new total before it is asked for its first item, as the bag may have
    // become shorter or another tab been opened.
    FPage->SetTotalQuantity(bag.Count());
    // Slot i shows item First() + i: if the page starts at 20, slot 3 has item 23.
    for (int i = 0; i < CAPACITY_Bag; ++i) FBag[i]->SetContext(bag.GetInventoryByIndex(FPage->First() + i));
}

// Anything that is neither equipment nor accessory leads to the experience tab, so callers have to
// sort out other kinds beforehand.
void TProcessorWindowHeros::ShowTabOf(const TInventory& item) {
    FTab->SetTabIndex(item.Category == CONST_INVENTORY::CATEGORY_Equipment     ? TAB_Equipment
                      : item.Category == CONST_INVENTORY::CATEGORY_Accessories ? TAB_Accessories
                                                                               : TAB_Experience);
    UpdateCharacterInventory();
}

// Called before a request goes out, so that a second click can't ask for the same item again.
// FLocked stops the slots, which have no disabled state here.
void TProcessorWindowHeros::Lock() {
    FLocked = true;
    FDismiss.SetEnabled(false);
    FDismountAll.SetEnabled(false);
}

// The counterpart of Lock. It doesn't simply enable the buttons but judges them by the present
// hero and what he wears.
void TProcessorWindowHeros::SetBtnLock() {
    FLocked = false;
    const auto hero = FHeros->Chosen();
    // The main hero can't be dismissed.
    FDismiss.SetEnabled(hero && hero != Character().MainHero());
    FDismountAll.SetEnabled(!WornSlots().isEmpty());
    // Both need a second hero to swap with or inherit from.
    for (const QString& withTwo : {u"Btn_Swap"_s, u"Btn_Inherit"_s})
        Parts().Button(withTwo).SetEnabled(Character().Heros.Count() > 1);
}

void TProcessorWindowHeros::BagOnClick(TInventory& item, TUISlot*) {
    const auto hero = FHeros->Chosen();
    if (!hero || FLocked) return;
    // Before the owner is called: if the request ended at once and freed the buttons, a later Lock
    // would close them again.
    Lock();
    // Scrolls are used up, not worn, so they take another way than the items of the other two
    // tabs.
    if (FTab->TabIndex() == TAB_Experience) return FOwner->ProcessorOnUseExperience(hero->Identifier(), item);
    FOwner->Perform_CS_MountEquipment(hero->Identifier(), item.Identifier0(), item.Identifier1());
}

void TProcessorWindowHeros::WornOnClick(TInventory& item, TUISlot*) {
    if (FLocked) return;
    Lock();
    // The hero needs no test: ShowHero fills these slots from the chosen hero and empties them
    // without one.
    FOwner->Perform_CS_DismountEquipment(FHeros->Chosen()->Identifier(), {quint8(item.CategorySecond)});
}

// The second categories of all that is shown as worn, equipment first and then accessories.
// Talismans and medals have no slots here, so taking everything off leaves them on. A category has
// to fit in 8 bits.
QList<quint8> TProcessorWindowHeros::WornSlots() const {
    QList<quint8> slots;
    for (const auto& worn : FWorn)
        for (const TUISlot* slot : worn.Slots)
            if (const auto item = slot->Context()) slots += quint8(item->CategorySecond);
    return slots;
}

void TProcessorWindowHeros::ButtonOnDismountAll() {
    const QList<quint8> slots = WornSlots();
    // Left before Lock, since without a request no answer would come to free the buttons. A worn
    // item also means that there is a hero.
    if (slots.isEmpty()) return;
    Lock();
    FOwner->Perform_CS_DismountEquipment(FHeros->Chosen()->Identifier(), slots);
}

// Beside it what the hero wears in its place.
void TProcessorWindowHeros::BagOnOver(TInventory& item, TUISlot*) {
    TInventory* mounted = nullptr;
    // The comparison gives 1 for accessories and 0 otherwise, the order set in Construct. An equal
    // second category means the same slot, so that piece is the one to be replaced.
    for (const TUISlot* slot : FWorn[FTab->TabIndex() == TAB_Accessories].Slots)
        if (const auto worn = slot->Context(); worn && worn->CategorySecond == item.CategorySecond) mounted = worn;
    FTooltips->ShowItem(item, mounted);
}
void TProcessorWindowHeros::WornOnOver(TInventory& item, TUISlot*) { FTooltips->ShowItem(item); }

void TProcessorWindowHeros::ButtonOnDismiss() {
    const auto hero = FHeros->Chosen();
    // The identifier is taken when the question is put, so choosing another hero before answering
    // doesn't change who goes. The buttons are locked on agreement, not while the question is
    // open.
    FAsk.Ask(FOwner, STRING_HEROS::FORMAT_Dismiss.Arg(hero->Name), [this, identifier = hero->Identifier()] {
        Lock();
        FOwner->ProcessorOnDismiss(identifier);
    });
}

void TProcessorWindowHeros::HintPvp() {
    // The hint follows the mode now shown, so it has to be set again after each switch.
    FTooltips->HintOn(&Parts().Part<DisplayNode>(u"Btn_Pvp"_s),
                      FPvp ? STRING_HEROS::HINT_Players : STRING_HEROS::HINT_Enemies);
}

void TProcessorWindowHeros::ButtonOnPvp() {
    // Only the display changes: the hero keeps both sets of values, so nothing is asked of the
    // server.
    FPvp = !FPvp;
    Stage::Main().ClickCounts();
    TGameUtil::ChangeBtnContent(&Parts().Part<DisplayNode>(u"Btn_Pvp"_s), FPvp ? u"JxJ"_s : u"JxA"_s);
    HintPvp();
    UpdateCharacterBaseAttributes();
}
