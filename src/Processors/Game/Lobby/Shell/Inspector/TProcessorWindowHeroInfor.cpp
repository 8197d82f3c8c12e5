/*
 * Fills a window with the heroes of one player, a page of tabs at a time. Construct must come
 * before UIDispatch, which hands the tooltips and the module on to what it builds, and UIDispatch
 * before SetHeros, which writes into the skin. SetHeros sets the number of pages and the player's
 * own texts; from there ShowPage names the tabs and ShowHero fills the slots, the figure and the
 * attributes. Whatever depends on the chosen hero asks Hero(), which adds the tab to the first
 * index of the page. Beasts and relics start empty and are filled by later calls.
 */
#include "Processors/Game/Lobby/Shell/Inspector/TProcessorWindowHeroInfor.h"

#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/DatebaseVO/VO/ActivityRows.h"
#include "Logics/DatebaseVO/VO/BeastRows.h"
#include "Logics/DatebaseVO/VO/SkillRows.h"
#include "Logics/DatebaseVO/VO/TitleRows.h"
#include "Logics/DatebaseVO/VO/WingRows.h"
#include "Resources/Strings/STRING_COMMON.h"
#include "Resources/Strings/STRING_INSPECTOR.h"
#include "Utilities/Skin.h"

using namespace CONST_COMMON;

namespace {
constexpr qint32 CAPACITY_Tabs = 9;
// The rows are the attributes in front of this index, so the order of that enumeration decides
// what is listed.
constexpr qint32 CAPACITY_Attributes = BASEATTRIBUTEINDEX_Hurt;
} // namespace

// The tooltips are kept as a bare pointer and bound into handlers later, so they have to outlive
// this window.
void TProcessorWindowHeroInfor::Construct(TUIComponent* parent, TOverlayers* tooltips, quint32 module) {
    TUIComponent::Construct(parent);
    FTooltips = tooltips;
    FModule = module;
}

void TProcessorWindowHeroInfor::UIDispatch(DisplayContainer* clip) {
    FClip = clip;
    const Skin skin(clip, this);
    FTab = Create<TUITab>(this);
    for (qint32 i = 0; i < CAPACITY_Tabs; ++i) FTab->SetTabByIndex(skin.Clip(u"BTN_Hero_%1"_s.arg(i)), i);
    FTab->OnSwitch = Bind<&TProcessorWindowHeroInfor::ShowHero>(this);
    FPage = Create<TUIPage>(this);
    FPage->SetButtons(skin.Button(u"BTN_Left"_s), skin.Button(u"BTN_Right"_s));
    FPage->SetLabelPage(skin.Text(u"TF_Page"_s));
    // One page holds as many heroes as there are tabs, otherwise page and tab would not add up to
    // the index of a hero.
    FPage->SetPageSize(CAPACITY_Tabs);
    FPage->OnChangePage = Bind<&TProcessorWindowHeroInfor::ShowPage>(this);
    FFigure = Create<TUIHero>(this);
    skin.Part<DisplayContainer>(u"MC_Hero"_s).AddChild(FFigure);
    skin.Button<&TProcessorWindowHeroInfor::ButtonOnSkillShow>(u"BTN_SkillShow"_s);

    // Keeps each row of slots together with the member function that yields its collection, so
    // that ShowHero can fill all the rows in one loop. The number in a clip's name is also the
    // index in the collection: MC_Medal_2 shows the medal at index 2.
    const auto slots = [&](const QString& name, qint32 count, TCollectionInventory& (THeroState::*collection)()) {
        FWorn.push_back({collection, {}});
        for (qint32 i = 0; i < count; ++i) {
            TUISlot* slot = Create<TUISlot>(this, FModule);
            slot->SetResource(skin.Clip(name + QString::number(i)));
            slot->OnOverlay = Bind<&TProcessorWindowHeroInfor::SlotOnOver>(this);
            slot->OnOut = Bind<&TOverlayers::HideItem>(FTooltips);
            slot->OnQueryEuqipLevel = TUISlot::EuqipLevel;
            FWorn.back().Slots.push_back(slot);
        }
    };
    slots(u"MC_Equipment_"_s, CONST_CHARACTER::CAPACITY_EquipmentsMounted, &THeroState::EquipmentsMounted);
    slots(u"MC_Talisman_"_s, CONST_CHARACTER::CAPACITY_TalismansMounted, &THeroState::TalismansMounted);
    slots(u"MC_Accessory_"_s, CONST_CHARACTER::CAPACITY_AccessoryMounted, &THeroState::AccessoryMounted);
    slots(u"MC_Medal_"_s, CONST_CHARACTER::CAPACITY_MedalsMounted, &THeroState::MedalsMounted);

    for (qint32 i = 0; i < CAPACITY_Attributes; ++i)
        skin.Text(u"TF_AttributeName_%1"_s.arg(i))->SetText(STRING_INSPECTOR::STRINGS_Attributes[i]);
    // This field has a tooltip of its own kind, built when the pointer comes over it, and
    // therefore SetHeros gives it no description.
    TextField* formation = skin.Text(u"TF_SoulFormation"_s);
    formation->On<&TProcessorWindowHeroInfor::SoulFormationOnOver>(Pointer::RollOver, this);
    formation->On<&TOverlayers::Hide>(Pointer::RollOut, FTooltips);
}

// The relics are held back and the beasts emptied first, so that nothing of the player before
// stays on view while the answers about this one are awaited.
void TProcessorWindowHeroInfor::SetHeros(THeros* heros, const TInspectedPacket& player) {
    FHeros = heros;
    FSoulFormationID = player.SoulFormationID;
    FIsCanShow = false;
    UpdateBeasts({});
    FPage->SetTotalQuantity(heros->Count());
    // Total and page have to be set before ShowPage, which reads the first index from the pager.
    FPage->Reset();
    ShowPage();

    const auto title = FindRow<TTitleConfig>(player.TitleID);
    Tell(u"TF_Title"_s, title ? title->Title : QString(), title ? title->TitleDesc : QString());
    UpdateLittlePet(player.LittlePetID);
    const auto formation = FindRow<TSoulArray>(player.SoulFormationID);
    Tell(u"TF_SoulFormation"_s, formation ? formation->name : QString(), {});
    const auto wing = FindRow<TWingUpgrade>(player.WingID);
    const auto look = FindRow<TWingAdvanced>(player.TransformID);
    // The look goes before the wing: with both rows found, its name and description show; with the
    // wing alone, just the wing's name, without a description.
    Tell(u"TF_Wing"_s, look ? look->name : wing ? wing->name : QString(), look ? look->description : QString());
}

void TProcessorWindowHeroInfor::UpdateLittlePet(quint32 identifier) {
    const auto pet = FindRow<TActivityPetConfig>(identifier);
    Tell(u"TF_Pet"_s, pet ? pet->Title : QString(), pet ? pet->TitleDesc : QString());
}

// How many, and which ones beside the pointer.
void TProcessorWindowHeroInfor::UpdateBeasts(const QList<TTongLingRecord>& beasts) {
    QStringList lines;
    for (const TTongLingRecord& beast : beasts)
        if (const auto kind = FindRow<TBB_Status>(quint32(beast.Id)))
            lines += TUtilityString::Format(STRING_INSPECTOR::FORMAT_Level, kind->Name, beast.Level);
    Tell(u"TF_Beasts"_s, lines.isEmpty() ? QString() : QString::number(lines.size()), lines.join(u"%n"_s));
}

void TProcessorWindowHeroInfor::SetShowsRelics(bool shows) {
    FIsCanShow = shows;
    ShowRelics();
}

void TProcessorWindowHeroInfor::ShowRelics() {
    const auto hero = Hero();
    QStringList lines;
    // Until SetShowsRelics(true) the field says that there are none, whatever the hero holds.
    if (hero && FIsCanShow)
        for (const auto& relic : hero->BloodFeteMounted()) {
            lines += TUtilityString::Format(STRING_INSPECTOR::FORMAT_Level, relic->Name, relic->Level);
            // Each entry is a pair, the type of the attribute and then its amount. They go onto
            // the line of their relic, so that the number of lines stays the number of relics.
            for (const Value& added : relic->AddAttrArr)
                lines.last() += TUtilityString::Format(STRING_INSPECTOR::FORMAT_Added,
                                                       STRING_COMMON::GetBaseAttributeNameByType(added[0].ToInt()),
                                                       added[1].ToInt());
        }
    Tell(u"TF_Relics"_s, lines.isEmpty() ? QString() : QString::number(lines.size()), lines.join(u"%n"_s));
}

// Writes the word for none where the name is empty, and passes the description on in any case, so
// that a hint from the hero or player before is replaced.
void TProcessorWindowHeroInfor::Tell(const QString& part, const QString& name, const QString& description) {
    TextField* field = Skin(FClip, this).Text(part);
    field->SetText(name.isEmpty() ? QString(STRING_COMMON::COMMON_NONE) : name);
    FTooltips->HintOn(field, description);
}

void TProcessorWindowHeroInfor::ShowPage() {
    for (qint32 i = 0; i < CAPACITY_Tabs; ++i) {
        // Where the page begins at 9, tab 3 stands for hero 12. Tabs beyond the last hero get none
        // and are hidden.
        const auto hero = FHeros->GetHeroByIndex(FPage->First() + i);
        FTab->GetTabByIndex(i)->SetVisible(bool(hero));
        if (hero) FTab->SetTabCaptionByIndex(hero->Name, i);
    }
    FTab->Reset();
    // Comes after the reset, as Hero() reads the chosen tab.
    ShowHero();
}

// Runs on each switch of the tab as well as from ShowPage. Without a hero it clears slots, figure
// and texts rather than leaving the old ones.
void TProcessorWindowHeroInfor::ShowHero() {
    const auto hero = Hero();
    for (const TWorn& worn : FWorn)
        for (size_t i = 0; i < worn.Slots.size(); ++i)
            worn.Slots[i]->SetContext(hero ? (hero.Get()->*worn.Collection)().GetInventoryByIndex(qint32(i)).Get()
                                           : nullptr);
    FFigure->SetContext(hero ? hero->Identifier() : 0);
    const Skin skin(FClip, this);
    skin.Text(u"TF_Name"_s)->SetText(hero ? hero->Name : QString());
    skin.Text(u"TF_Level"_s)->SetText(hero ? STRING_COMMON::GetLevelStrByLevelLineFeed(hero->Level) : QString());
    Tell(u"TF_Talent"_s, hero ? hero->TalentName : QString(), hero ? hero->TalentDesc : QString());
    ShowRelics();
    UpdateHeroInformation();
}

void TProcessorWindowHeroInfor::ButtonOnSkillShow() {
    const auto hero = Hero();
    if (hero && OnSkillShow) OnSkillShow(hero->Identifier());
}

void TProcessorWindowHeroInfor::UpdateHeroInformation() {
    // This can be called from outside before any heroes are set; there is nothing to write then.
    if (!FHeros) return;
    const auto hero = Hero();
    for (qint32 i = 0; i < CAPACITY_Attributes; ++i) {
        const QString value = hero ? Numbers::ToText(hero->BaseAttributesCopy().value(i)) : QString();
        // From this index on the values are rates: 12 is written as 12%. Without a hero the field
        // stays empty, with no lone percent sign.
        const bool rate = i >= qint32(BASEATTRIBUTEINDEX_BeginAnger);
        Skin(FClip, this).Text(u"TF_Attribute_%1"_s.arg(i))->SetText(rate && hero ? value + u"%"_s : value);
    }
}

void TProcessorWindowHeroInfor::SoulFormationOnOver() {
    // Looks the row up again by the number that SetHeros kept; without a row no tooltip opens.
    if (const auto formation = FindRow<TSoulArray>(FSoulFormationID)) FTooltips->ShowSoulFormation(formation, {});
}
