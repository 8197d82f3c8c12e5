/*
 * Lets the player turn items into potential experience for a hero. Clicked items gather in
 * FChoices, which both grids, the second progress bar and the limits are computed from; the
 * inventory itself is not touched. A change of choices ends in UpdateChoices, which redraws the
 * grids and the hero. Usable limits how many of an item may be added, the editor asks for a
 * number, and ButtonUseOnClick sends the choices and clears them. SetHero needs the controls that
 * Construct makes.
 */
#include "Processors/Game/Lobby/Growth/Practice/TPracticePotential.h"

#include "Foundation/Network/TNetworkCore.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/ItemRows.h"
#include "Logics/DatebaseVO/VO/PracticeRows.h"
#include "Logics/TLogicsCore.h"
#include "Platform/Display/BitmapNode.h"
#include "Processors/Game/Lobby/Growth/Practice/PracticePackets.h"
#include "Processors/Game/Windows/TUtilityUIWindow.h"
#include "Rendering/Overlayers/TOverlayers.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Strings/STRING_INHERITPRACTICE.h"
#include "Resources/Strings/STRING_TONGLING.h"
#include "Utilities/TGameUtil.h"

using namespace CONST_COMMON;
using namespace CONST_CONFIGVALUE;
using namespace STRING_INHERITPRACTICE;

namespace {
// Levels count from 0, their rows from 1.
Ptr<TNinJaPractice> RowOf(quint32 level) { return FindRow<TNinJaPractice>(level + 1); }
// The experience that lies below a level, counted from the very beginning. A level without a row
// gives 0.
qint64 TotalCost(quint32 level) {
    const auto row = RowOf(level);
    return row ? row->TotalCost : 0;
}

// What one piece of the item is worth; 0 for items that the table doesn't know.
qint64 ExperienceOf(const TInventory& item) {
    const auto row = FindRow<TPropSwitch>(item.IDTemplate);
    return row ? row->ExchageExp : 0;
}

// The highest potential that the hero can have before his next reincarnation.
quint32 Cap(const THero& hero) {
    // Each reincarnation raises the limit to another value. An unknown stage gives 0, which makes
    // Usable refuse everything.
    switch (hero.ReincarnationOneOrTwo) {
    case 0:
        return quint32(TCharacter::GetConfigValueById(NinjaUpgrade_MaxLevel));
    case 1:
        return quint32(TCharacter::GetConfigValueById(NinjaUpgrade_MaxLevelOne));
    case 2:
        return quint32(TCharacter::GetConfigValueById(NinjaUpgrade_MaxLevelTwo));
    case 3:
        return Ninja_Max_QianNeng;
    default:
        return 0;
    }
}

// The one that his level allows.
quint32 HighestLevel(const THero& hero) {
    // Climbs from the present level until a row is missing or a demand isn't met, so the result is
    // never below what the hero has.
    quint32 level = hero.PotentialLv();
    for (;; ++level) {
        const auto next = RowOf(level), following = RowOf(level + 1);
        // The demand is eased by one: with a NeedLv of 30 a hero of level 29 passes and one of 28
        // stops. The level with the last row also ends the climb, as nothing follows it.
        if (!next || !following || next->NeedLv - 1 > qint64(hero.Level)) return level;
        // The stage is checked against the following row, one further than the hero's level is.
        if (following->NeedTransLv > qint64(hero.ReincarnationOneOrTwo)) return level;
    }
}

struct TGain {
    QString Name;
    // Names a column and not a value, so UpdateHero can read the same gain from the present and
    // the next row.
    qint32 TNinJaPractice::*Value;
};
std::array<TGain, 5> Gains(const THero& hero) {
    const auto& names = STRING_COMMON::STRINGS_BASEATTRIBUTENAMES;
    // Heroes of intellect get the strategy attack, and their strategy defence comes before the
    // near one; for the others it is the other way round. Speed and life close the list for both.
    const bool clever = hero.Profession == CONST_CHARACTER::PROFESSION_Intellect;
    const TGain nearDefense{names[10], &TNinJaPractice::AddNearDefense};
    const TGain strategyDefense{names[14], &TNinJaPractice::AddStrategyDefense};
    return {clever ? TGain{names[13], &TNinJaPractice::AddStrategyAttack}
                   : TGain{names[9], &TNinJaPractice::AddNearAttack},
            clever ? strategyDefense : nearDefense,
            clever ? nearDefense : strategyDefense,
            {names[4], &TNinJaPractice::AddSpeed},
            {INHERIT_LIFE, &TNinJaPractice::AddMaxHp}};
}
} // namespace

void TPracticePotential::Construct(TUIComponent* owner, DisplayContainer* clip, TOverlayers& tooltips) {
    TLobbyView::Construct(owner, clip);
    using T = TPracticePotential;
    const Skin skin = Parts();
    const auto grid = [&](const auto& onClick) {
        const auto items = Create<TUIItemGrid>(this, CONST_MODULES::MODULE_NinJaPractice);
        // The overlay's address is copied into the routine, which lives on after this method has
        // returned; the overlay must outlive the grid.
        items->OnOverlay = [tips = &tooltips](TInventory& item, TUISlot*) { tips->ShowItem(item); };
        items->OnOut = [tips = &tooltips](TInventory&, TUISlot*) { tips->HideItem(); };
        items->OnClick = onClick;
        return items;
    };
    FItems = grid(Bind<&T::ItemOnClick>(this));
    // An item counts as spent here once it is chosen completely, though the inventory still has
    // it.
    FItems->OnQuerySpent = [this](const TInventory& item) { return Left(item) == 0; };
    FItems->OnQuerySubscript = [this](const TInventory& item) { return QString::number(Left(item)); };
    FItems->Perform_UIDispatch(skin.Clip(u"MC_Items"_s));
    FSelection = grid(Bind<&T::ChoiceOnClick>(this));
    FSelection->OnQuerySubscript = [this](const TInventory& item) { return QString::number(Chosen(item)); };
    FSelection->Perform_UIDispatch(skin.Clip(u"MC_Selection"_s));

    // Two bars: what the hero has, and what he would have with the chosen items.
    FExperience.SetResource(skin.Clip(u"ExpItem/MC_ProgressBarExp0"_s));
    FExperienceToCome.SetResource(skin.Clip(u"ExpItem/MC_ProgressBarExp1"_s));
    const auto face = Create<BitmapNode>();
    skin.Clip(u"MC_Face"_s)->AddChild(face);
    FFace = face;
    skin.Button<&T::Clear>(u"Btn_Clear"_s);
    skin.Button<&T::ButtonUseOnClick>(u"Btn_Use"_s);

    // Hangs on the owner instead of this view, so hiding it is up to Clear.
    FEditor = Create<TUIWindowEditor>(owner, CONST_MODULES::MODULE_NinJaPractice);
    FEditor->Centre();
    FEditor->OnOK = Bind<&T::EditorOnOK>(this);
    // Max is what Usable allowed when the editor was opened.
    FEditor->OnMax = [](TUIWindowEditor* editor) { editor->SetValue(quint32(editor->Max())); };
    TUtilityUIWindow::SetupWindowEditor(FEditor);
}

// Resets the grids, then fills them from the present inventory. Choices are not dropped, only
// fitted to what is still there.
void TPracticePotential::Open() {
    FItems->Reset();
    FSelection->Reset();
    UpdateItems();
}

void TPracticePotential::SetHero(THero* hero) {
    // Choices were measured by the old hero's limits and can't pass to another one. For the same
    // hero they stay, so this may be called just to redraw.
    if (hero != FHero.Get()) Clear();
    FHero = hero;
    UpdateHero();
}

void TPracticePotential::UpdateHero() {
    // Comes before the check, so that the face is replaced even when there is no hero.
    TGameUtil::ShowImageByID(TGameUtil::Type_HeadIcon, FFace, CONST_MODULES::MODULE_NinJaPractice,
                             FHero ? FHero->SmallID : 0);
    if (!FHero) return;
    const Skin skin = Parts();
    const quint32 level = FHero->PotentialLv();
    const auto color = QColor::fromRgb(QUALITYCOLOR_INDEX[FHero->Quality]);
    for (const auto& [part, text] :
         {std::pair(u"TF_Name"_s, FHero->Name), std::pair(u"TF_Level"_s, THero::GetLevelStrByLevel(FHero->Level))}) {
        skin.Text(part)->SetText(text);
        skin.Text(part)->SetColor(color);
    }
    // At the highest potential there is no next level, and its texts are left empty.
    const auto now = RowOf(level), next = level < Ninja_Max_QianNeng ? RowOf(level + 1) : nullptr;
    skin.Text(u"level01"_s)->SetText(FHero->GetQianNengLevelStr(qint32(level)));
    skin.Text(u"level02"_s)->SetText(next ? FHero->GetQianNengLevelStr(qint32(level) + 1) : QString());
    int i = 0;
    for (const TGain& gain : Gains(*FHero)) {
        // Both parts take the same number; i is raised only after the second one has been fetched.
        const Skin before = skin.In(u"MC_Old"_s, i), after = skin.In(u"MC_New"_s, i++);
        before.Text(u"TF_name"_s)->SetText(gain.Name);
        before.Text(u"TF_Text"_s)->SetText(now ? QString::number((*now).*gain.Value) : QString());
        after.Text(u"TF_name"_s)->SetText(gain.Name);
        after.Text(u"TF_Text"_s)->SetText(next ? QString::number((*next).*gain.Value) : QString());
    }

    // With 40 gained, 25 chosen and a cost of 100, the bars show 40 and 65 of 100. Without a row
    // the cost is 0.
    const qint64 cost = now ? now->Cost : 0, chosen = ChosenExperience();
    FExperience.Show(FHero->PotentialExp, double(cost));
    FExperienceToCome.Show(double(FHero->PotentialExp + chosen), double(cost));
    skin.Text(u"ExpItem/exp"_s)->SetMarkedUpText(FORMAT_Experience.Arg(FHero->PotentialExp, chosen, cost));
}

// Offers the items that are marked as exchangeable and also have a row with their worth. Call it
// when the inventory changes.
void TPracticePotential::UpdateItems() {
    TCharacter& character = *SLogicsCore->Character();
    TInventories items;
    for (TInventories* list : {&character.Appliances(), &character.Accessories(), &character.Materials()})
        for (TInventory* item : *list)
            if (item->IsExchage == 1 && FindRow<TPropSwitch>(item->IDTemplate)) items.Add(item);
    // Fits the choices to the present stock: with 5 chosen and 3 left the choice becomes 3, and an
    // item that has gone gets 0 and is removed below. This must come before drawing, as the grids
    // ask for these counts.
    for (TChoice& choice : FChoices)
        choice.Count = items.Contains(choice.Item.Get()) ? std::min(choice.Count, choice.Item->Quantity) : 0;
    FChoices.removeIf([](const TChoice& choice) { return choice.Count == 0; });
    // Hands over the new list; UpdateChoices then just redraws it.
    FItems->UpdateUI(items);
    UpdateChoices();
}

// One place for all that hangs on the choices: the chosen items, the remaining numbers in the item
// grid, and the hero's second bar.
void TPracticePotential::UpdateChoices() {
    TInventories items;
    for (const TChoice& choice : FChoices) items.Add(choice.Item.Get());
    FSelection->UpdateUI(items);
    FItems->UpdateUI();
    UpdateHero();
}

void TPracticePotential::Clear() {
    // An open editor would still hold a limit that was worked out with the old choices.
    FEditor->SetVisible(false);
    FChoices.clear();
    UpdateChoices();
}

// Compares addresses, not identifiers, so the item must be the very one that was chosen. Not
// chosen gives 0.
quint32 TPracticePotential::Chosen(const TInventory& item) const {
    const auto same = [&](const TChoice& choice) { return choice.Item.Get() == &item; };
    const auto choice = std::ranges::find_if(FChoices, same);
    return choice == FChoices.end() ? 0 : choice->Count;
}

quint32 TPracticePotential::Left(const TInventory& item) const {
    // Quantities are unsigned. If the stock has sunk to 3 while 5 are chosen, the smaller number
    // is taken off and 0 remains instead of a huge value.
    return item.Quantity - std::min(item.Quantity, Chosen(item));
}

qint64 TPracticePotential::ChosenExperience() const {
    qint64 sum = 0;
    // The worth is 64 bits wide, so the product is too.
    for (const TChoice& choice : FChoices) sum += ExperienceOf(*choice.Item) * choice.Count;
    return sum;
}

// How many more pieces the hero can take up, beyond those already chosen. FHero must be set.
quint32 TPracticePotential::Usable(const TInventory& item) const {
    const quint32 level = FHero->PotentialLv(), cap = Cap(*FHero);
    if (level >= cap) return 0;
    const quint32 highest = HighestLevel(*FHero);
    // Experience still missing to the highest allowed level, one point less if that level lies
    // under the cap. With totals of 1000 and 600, 50 gained and 100 chosen, 249 are left, or 250
    // at the cap.
    const qint64 room =
        TotalCost(highest) - (highest != cap) - TotalCost(level) - FHero->PotentialExp - ChosenExperience();
    const qint64 each = ExperienceOf(item), left = Left(item);
    // Must stand before the division: an item worth 0 then never reaches it, since a positive room
    // is larger than 0.
    if (room <= 0) return 0;
    // Rounded up, so the last piece may exceed the room. For a room of 249 and a worth of 100, 5
    // pieces left give 3, but 2 pieces left give 2.
    return quint32(room <= each * left ? (room + each - 1) / each : left);
}

// Picks the reason once Usable has given 0. Below the cap it is the hero's level that holds him
// back; at the cap it depends on his reincarnation.
QString TPracticePotential::Refusal() const {
    if (FHero->PotentialLv() < Cap(*FHero)) return INHERIT_FORTION01;
    const auto row = RowOf(FHero->PotentialLv());
    const qint64 needed = row ? row->NeedTransLv : -1, stage = FHero->ReincarnationOneOrTwo;
    // The smallest step that matches either number decides. A need of 2 at stage 1 matches at step
    // 1, a need of 1 at stage 0 already at step 0. Numbers beyond 2 on both sides match nothing
    // and get the general text.
    for (const qint64 step : {0, 1, 2})
        if (needed == step || stage == step)
            return step == 1 ? STRING_TONGLING::TONGLING_58 : STRING_TONGLING::TONGLING_57;
    return INHERIT_FORTION01;
}

void TPracticePotential::ItemOnClick(TInventory& item, TUISlot*) {
    // Asked before Usable, which needs a hero, and so that a spent item stays silent instead of
    // giving a refusal.
    if (!FHero || Left(item) == 0) return;
    const quint32 usable = Usable(item);
    if (usable == 0) return OnEffectText(Refusal());
    // Equipment and accessories are taken whole, without asking for a number.
    if (item.Category == CONST_INVENTORY::CATEGORY_Equipment || item.Category == CONST_INVENTORY::CATEGORY_Accessories)
        return Choose(item, item.Quantity);
    FEditor->SetContext(&item);
    FEditor->SetLabel(item.Name);
    FEditor->SetQuantity(QString::number(usable));
    // The editor runs from 1 to the usable number and starts at the upper end, so a mere OK takes
    // as many as allowed.
    FEditor->SetMax(qint32(usable));
    FEditor->SetMin(1);
    FEditor->SetValue(usable);
    FEditor->SetVisible(true);
}

void TPracticePotential::EditorOnOK(TUIWindowEditor* editor) {
    // The stock may have shrunk while the editor was open, so the number is limited again. If
    // nothing is left, Choose ignores the 0.
    if (const auto item = editor->Context()) Choose(*item, std::min(editor->Value(), Left(*item)));
}

// Keeps one entry per item: a second choice of 2 after 3 makes 5. Limits are not checked here but
// by the callers.
void TPracticePotential::Choose(TInventory& item, quint32 count) {
    if (count == 0) return;
    const auto same = [&](const TChoice& choice) { return choice.Item.Get() == &item; };
    const auto choice = std::ranges::find_if(FChoices, same);
    if (choice != FChoices.end()) choice->Count += count;
    else FChoices.append({Held<TInventory>(&item), count});
    UpdateChoices();
}

// A click on a chosen item takes back its whole number, not one piece.
void TPracticePotential::ChoiceOnClick(TInventory& item, TUISlot*) {
    FChoices.removeIf([&](const TChoice& choice) { return choice.Item.Get() == &item; });
    UpdateChoices();
}

void TPracticePotential::ButtonUseOnClick() {
    if (!FHero || FChoices.isEmpty()) return;
    TPotentialRequest request{FHero->Identifier(), {}};
    // Copied before Clear, which empties the choices.
    for (const auto& [item, count] : FChoices) request.Items.append({item->Identifier0(), item->Identifier1(), count});
    // The view returns to the hero's real state at once. Neither potential nor stock is changed
    // here; both are drawn anew through UpdateHero and UpdateItems.
    Clear();
    SNetworkCore->PacketSend(CONST_NETWORK::PACKETID_CS_NinJaPractice_AddExp_Rep, request);
}
