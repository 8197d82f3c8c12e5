/*
 * Runs the jade workbench: combining jades, mounting and unmounting them in equipment, and raising
 * master stones. For the open tab, Items gives the list and Describe tells what can be done with
 * the chosen item; the action's Does value then reaches Perform, which sends the request. Answers
 * report through Worked and a floating text. Experience and seal of master stones come in a
 * message of their own, so AskServer is called again after whatever may change them, and Take
 * writes them into the character's items.
 */
#include "Processors/Game/Lobby/Items/Jade/TProcessorJade.h"

#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/Cells.h"
#include "Logics/DatebaseVO/VO/ItemRows.h"
#include "Logics/DatebaseVO/VO/JadeRows.h"
#include "Logics/LostShenQi/TLostShenQiLogicData.h"
#include "Logics/TLogicsCore.h"
#include "Resources/Constants/CONST_FEATUREKEYS.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Resources/Constants/CONST_SYSTEMLANGUAGE.h"
#include "Resources/Strings/STRING_JADE.h"

using namespace CONST_INVENTORY;
using namespace CONST_SYSTEMLANGUAGE;
using namespace STRING_JADE;

namespace {
constexpr quint32 RESOURCESID_JADE = 0x07000046;
// Both the need that is shown and the count that is sent, so the two can't differ.
constexpr quint32 JADES_Combined = 3; // become one
// Set as Does in the Describe methods and told apart in Perform and PerformMasterStone. The same
// value can mean different work on different tabs: WORK_All combines on one and unmounts on
// another.
enum { WORK_Plain, WORK_All, WORK_DevourGold, WORK_Unlock, WORK_Forge };

// Of one that has just been taken out: the hole after the last gem, which the server refuses.
TJadeUnmountRequest PlaceOf(const TInventory& jade, quint32 hero) {
    // The jade must know its equipment here; PerformMasterStone checks this before it calls.
    const TEquipment& holder = *jade.EquipmentDeJade.Get();
    const auto& gems = holder.GiftedStoneItems;
    // The place is the position in the list, counted from 0: the second of three gems gives 1, and
    // one that isn't found gives 3.
    const auto place = std::find(gems.begin(), gems.end(), &jade) - gems.begin();
    return {{hero, holder}, quint8(place)};
}

Ptr<TInventory> Find(const TMasterStones::TInlaid& stone) {
    TCharacter& character = *SLogicsCore->Character();
    const auto& [high, low] = stone.Equipment;
    Ptr<TInventory> holder;
    // Hero 0 stands for the bag; any other number is looked up among the heroes and then in what
    // that hero wears. If the hero or the piece is gone, the result is null, and Take passes over
    // the stone.
    if (!stone.HeroID) holder = character.Equipments().GetInventoryByIdentifier(high, low);
    else if (const auto hero = character.Heros.GetHeroByIdentifier(stone.HeroID))
        holder = hero->EquipmentsMounted().GetInventoryByIdentifier(high, low);
    if (!holder) return nullptr;
    return dynamic_cast<TEquipment&>(*holder).GiftedStoneItems.GetGiftedStoneByIndex(stone.Place).Get();
}
} // namespace

void TProcessorJade::Construct(TUIComponent* parent, TLobbyParameters* parameters) {
    TProcessorWorkbench::Construct(parent, parameters, RESOURCESID_JADE, u"MC_Jade"_s);
    SetUIModuleID(CONST_MODULES::MODULE_Jade);
}

void TProcessorJade::SkinDispatch(const Skin& skin) {
    TProcessorWorkbench::SkinDispatch(skin);
    Overlayers().Tools_Help(skin.Button(u"BTN_Help"_s).Get(), CONST_SYSTEMLANGUAGE::HELPTIPS_Jade);
}

void TProcessorJade::MountPerform(ByteBuffer& arguments) {
    TProcessorWorkbench::MountPerform(arguments);
    // The level that shows the tab is not the one that opens it. If they were 50 and 60, a player
    // of level 55 would see the tab, but DescribeMasterStone would give only the text with the
    // level needed.
    ShowTab(TAB_MasterStone,
            SLogicsCore->Character()->GetMainLevel() >= SLogicsCore->LostShenQiLogicData()->DizozJadeShowLevel());
}

void TProcessorJade::AskServer() {
    FQuestions.Ask(Jade::MasterStones, {}, [this](const TMasterStones& stones) { Take(stones); });
}

// ---- the tabs

QStringList TProcessorJade::Tabs() const {
    return {STRING_JADE::STRINGS_Tabs.begin(), STRING_JADE::STRINGS_Tabs.end()};
}

QList<TInventory*> TProcessorJade::Items() {
    if (Tab() == TAB_Combine) return ItemsOf(CATEGORY_Gem);
    if (Tab() == TAB_MasterStone) return MasterStones();
    QList<TInventory*> pieces = ItemsOf(CATEGORY_Equipment);
    // A piece without gems has nothing to take out.
    if (Tab() == TAB_Unmount)
        pieces.removeIf([](TInventory* item) { return !dynamic_cast<TEquipment&>(*item).GiftedStoneItems.Count(); });
    return pieces;
}

QList<TInventory*> TProcessorJade::MasterStones() const {
    QList<TInventory*> stones;
    // Inlaid jades first, then the loose ones, all in one list.
    for (TInventory* item : ItemsOf(CATEGORY_Equipment))
        for (TAppliance* jade : dynamic_cast<TEquipment&>(*item).GiftedStoneItems) stones += jade;
    stones += ItemsOf(CATEGORY_Gem);
    // Keeps what is a master stone already and what can be forged into one. DescribeForge relies
    // on this: a jade without the first row must have the second.
    stones.removeIf([](const TInventory* jade) {
        return !FindRow<TMasterStone>(jade->IDTemplate) && !FindRow<TMasterStoneConfig>(jade->IDTemplate);
    });
    return stones;
}

TProcessorWorkbench::TWork TProcessorJade::Describe(TInventory& item) {
    if (Tab() == TAB_Combine) return DescribeCombine(item);
    if (Tab() == TAB_MasterStone) return DescribeMasterStone(item);
    const auto& piece = dynamic_cast<TEquipment&>(item);
    // Holes opened later count as well: 3 and 1 more make 4, and with 2 gems the line says 2/4.
    const auto holes = qint32(piece.HoleCount) + piece.ExpandHoleCount;
    TWork work{.Details = Line(STRING_Holes, u"%1/%2"_s.arg(piece.GiftedStoneItems.Count()).arg(holes))};
    for (const TAppliance* jade : piece.GiftedStoneItems) work.Details += Line(jade->Name, jade->Description);
    if (Tab() == TAB_Mount) {
        // A full piece shows its gems but offers neither choices nor an action.
        if (piece.GiftedStoneItems.Count() >= holes) return work;
        work.ChoicesCaption = STRING_WhichToMount;
        for (TInventory* jade : SLogicsCore->Character()->Gems()) work.Choices += TPart{jade};
        if (!work.Choices.isEmpty()) work.Actions = {{STRING_Mount}};
    } else {
        work.ChoicesCaption = STRING_WhichToUnmount;
        for (TAppliance* jade : piece.GiftedStoneItems) work.Choices += TPart{jade};
        work.Actions = {{STRING_Unmount}, {.Caption = STRING_UnmountAll, .Does = WORK_All}};
    }
    return work;
}

TProcessorWorkbench::TWork TProcessorJade::DescribeCombine(const TInventory& jade) {
    TWork work{.Details = jade.Description};
    const auto row = FindRow<TBaseStone>(jade.IDTemplate);
    // The last of its line has no next jade, so only the description is left.
    if (!row || !row->NextId) return work;
    work.ChoicesCaption = STRING_Becomes;
    work.Choices = {{nullptr, row->NextId, 1}};
    work.Needs = {{nullptr, jade.IDTemplate, JADES_Combined}};
    work.Actions = {{STRING_Combine}, {.Caption = STRING_CombineAll, .Free = true, .Does = WORK_All}};
    return work;
}

TProcessorWorkbench::TWork TProcessorJade::DescribeMasterStone(const TInventory& jade) {
    const quint32 level = SLogicsCore->LostShenQiLogicData()->DizozJadeOpenLevel();
    if (SLogicsCore->Character()->GetMainLevel() < level) return {.Details = FORMAT_Opens.Arg(level)};
    const auto row = FindRow<TMasterStone>(jade.IDTemplate);
    // No master stone yet, so the only work on it is forging.
    if (!row) return DescribeForge(jade);
    TWork work{.Details = Line(STRING_Level, QString::number(row->Level)) +
                          Line(STRING_Experience, u"%1/%2"_s.arg(jade.CurJadeExp).arg(row->NeedExp)) +
                          Line(STRING_Seal, jade.CurUnlock ? STRING_SealOpen : STRING_SealShut)};
    // At the top level there is nothing to devour for, and the unlocking below is left out too.
    if (row->NextId == 0) {
        work.Details += STRING_Max;
        return work;
    }
    work.ChoicesCaption = STRING_Materials;
    // A stone can't devour itself, and jades that would give no experience aren't offered.
    for (TInventory* material : SLogicsCore->Character()->Gems())
        if (material != &jade && TLostShenQiLogicData::GetTunShiExpById(material->IDTemplate))
            work.Choices += TPart{material};
    if (!work.Choices.isEmpty())
        work.Actions = {{.Caption = STRING_Devour, .Free = true},
                        {.Caption = STRING_DevourGold, .Free = true, .Does = WORK_DevourGold}};
    // Needs and the unlock action are for a shut seal only. They are added to the actions above,
    // so a sealed stone without materials still offers the unlocking.
    if (jade.CurUnlock) return work;
    const auto [hearts, counts] = Cells::Pairs(row->Costjheart);
    work.Needs = Parts(hearts, counts);
    work.Actions += TAction{.Caption = STRING_Unlock, .Does = WORK_Unlock};
    return work;
}

// The best jades can become master stones.
TProcessorWorkbench::TWork TProcessorJade::DescribeForge(const TInventory& jade) {
    TWork work{.Details = STRING_ForgeHint};
    work.ChoicesCaption = STRING_Becomes;
    // Read without a check, because the list holds no jade that lacks both rows.
    work.Choices = {{nullptr, FindRow<TMasterStoneConfig>(jade.IDTemplate)->UpgradeId, 1}};
    work.Needs = {{nullptr, SLogicsCore->LostShenQiLogicData()->ShenJiFuId(),
                   TLostShenQiLogicData::GetJinJieCostById(jade.IDTemplate)}};
    work.Actions = {{.Caption = STRING_Advance, .Does = WORK_Forge}};
    return work;
}

// Over what a master stone could devour: what it would give.
void TProcessorJade::ChoiceOnOver(TInventory& item) {
    const auto food = FindRow<TMasterStoneUpgrade>(item.IDTemplate);
    // Other tabs, and items that give nothing to devour, keep the workbench's own hint.
    if (Tab() != TAB_MasterStone || !food) return TProcessorWorkbench::ChoiceOnOver(item);
    THint hint;
    hint.SetContent(Line(item.Name, FORMAT_Gained.Arg(food->NormalDevour)) +
                    Line(FORMAT_ForGold.Arg(food->GoldExpend), FORMAT_Gained.Arg(food->DizozDevour)));
    UIHelpTipsHintOnOver(hint);
}

// ---- what he does

void TProcessorJade::Perform(TInventory& item, qint32 does) {
    // Holds the item itself and not the reference, since the answer comes after this call has
    // returned.
    const auto done = [this, held = Held<TInventory>(&item)] {
        Worked(*held);
        EffectGenerateText(STRING_Done);
    };
    if (Tab() == TAB_MasterStone) return PerformMasterStone(item, does);
    if (Tab() == TAB_Combine) {
        if (does == WORK_Plain) return Request(Jade::Combine, {0, item, JADES_Combined}, done);
        // The action exists only if the row was found in DescribeCombine, so it isn't checked
        // again. Level stays 0, which sets no limit.
        return Request(Jade::CombineAll, {quint8(FindRow<TBaseStone>(item.IDTemplate)->AddType)}, done);
    }
    const auto wearer = Wearer(item);
    // Without a wearer the piece is in the bag, which the request writes as hero 0.
    const TJadeHolder holder{wearer ? wearer->Identifier() : 0, item};
    // The server lists loose and inlaid master stones apart, so their state is asked for again
    // once a jade has moved.
    const auto moved = [=, this] {
        done();
        AskServer();
    };
    // Must stay ahead of Choice(): this action takes every gem and needs no chosen one.
    if (does == WORK_All) return Request(Jade::UnmountAll, holder, moved);
    const TInventory& chosen = *Choice()->Item;
    if (Tab() == TAB_Mount) return Request(Jade::Mount, {holder, chosen}, moved);
    Request(Jade::Unmount, PlaceOf(chosen, holder.HeroID), moved);
}

void TProcessorJade::PerformMasterStone(TInventory& jade, qint32 does) {
    const auto wearer = Wearer(jade);
    TMasterStoneKey key;
    // An inlaid stone is named by hero, piece and place, a loose one by its own number; only one
    // of the two is filled in.
    if (jade.EquipmentDeJade.Get()) key.Inlaid = PlaceOf(jade, wearer ? wearer->Identifier() : 0);
    else key.Jade = jade;
    const Held<TInventory> stone = &jade;
    const auto tell = [=, this](const QString& text) {
        Worked(*stone);
        EffectGenerateText(text);
    };
    if (does == WORK_Unlock) {
        FQuestions.Once(Jade::Unlock, key, [=] { tell(STRING_Unlocked); }).Rests(FPressed).Over([this] {
            AskServer();
        });
        return;
    }
    if (does == WORK_Forge) {
        const auto charm = FindRow<TArticle>(SLogicsCore->LostShenQiLogicData()->ShenJiFuId());
        FConfirm->SetCheckBox(false); // always asks
        // This request has no field for the hero, so just the piece and the place are taken over.
        // For a loose stone both are as they were made.
        const TMasterStoneForge forge{key.Jade, 0, key.Inlaid.Equipment, key.Inlaid.Place};
        return FConfirm->Ask(0,
                             TUtilityString::Format(Jade_ConfirmForge,
                                                    TLostShenQiLogicData::GetJinJieCostById(jade.IDTemplate),
                                                    charm ? charm->Name : QString()),
                             [=, this] {
                                 Request(Jade::Forge, forge, [=, this] {
                                     tell(STRING_Forged);
                                     AskServer();
                                 });
                             });
    }
    // The devour actions are offered only when there are materials to choose from.
    const TInventory& food = *Choice()->Item;
    // Kind is 1 for gold and 0 without. The keys are copied now, so the later answer to a
    // confirmation doesn't depend on the food or the choice.
    const TMasterStoneLevelUp request{key, food, quint8(does == WORK_DevourGold)};
    // After an error, too, the window goes back to what the server knows.
    const auto devour = [=, this] {
        Request(Jade::Devour, request, [=, this](const Jade::TDevoured& devoured) {
            // Both texts can appear: with RESULT_Full and 40 gained, the error text comes and then
            // the gain. With any other error Gained isn't read from the message and stays 0.
            if (devoured.Result) EffectGenerateTextByErrorCode(devoured.Result);
            if (devoured.Gained) tell(FORMAT_Gained.Arg(devoured.Gained));
            AskServer();
        });
    };
    // Only the gold way goes through Spend, with the price for this food; the plain one is sent at
    // once.
    if (does != WORK_DevourGold) return devour();
    const quint32 gold = TLostShenQiLogicData::GetTunShiCostById(food.IDTemplate);
    Spend(gold, TUtilityString::Format(Jade_ConfirmDevour, gold), devour);
}

// Updates only the stones named in the answer; others keep what they had. Loose ones are looked up
// by number among the gems, inlaid ones by their place through Find.
void TProcessorJade::Take(const TMasterStones& stones) {
    const auto apply = [](Ptr<TInventory> jade, const TMasterStoneState& state) {
        if (!jade) return; // it went away meanwhile
        jade->CurJadeExp = state.Experience;
        jade->CurUnlock = state.Unlock;
    };
    for (const auto& stone : stones.Loose)
        apply(SLogicsCore->Character()->Gems().GetInventoryByIdentifier(stone.Identifier0, stone.Identifier1), stone);
    for (const auto& stone : stones.Inlaid) apply(Find(stone), stone);
}
