/*
 * Draws the pages of the accessory trial: campaigns with their stages, the recipes, and the
 * upgrades of owned accessories. Each Update builds its rows afresh from the tables and the
 * player's data, so a button's state is only as new as the last Update. Clicks leave through
 * callbacks; the pages change no progress or items themselves. The campaign page has two views,
 * and FCampaign decides which one shows.
 */
#include "Processors/Game/Lobby/Trials/TransmigrationAccessory/TTransmigrationAccessoryPages.h"

#include "Logics/Characters/OwnedItems.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/Cells.h"
#include "Logics/DatebaseVO/RowItems.h"
#include "Logics/TLogicsCore.h"
#include "Resources/Strings/STRING_TRANSMIGRATIONACCESSORY.h"
#include "Utilities/HeroFace.h"

using namespace STRING_TRANSMIGRATIONACCESSORY;

namespace {
// Filters its own copy of the row list, and the stages keep their table order.
QList<TNewornament_battle*> StagesOf(quint32 campaign) {
    QList<TNewornament_battle*> stages = AllRows<TNewornament_battle>();
    stages.removeIf([campaign](const TNewornament_battle* stage) { return stage->Location != campaign; });
    return stages;
}
quint32 Level() { return SLogicsCore->Character()->GetMainLevel(); }
} // namespace

Ref<TUIList> TTransmigrationAccessoryPage::MakeList(const Skin& clip) {
    const auto list = Create<TUIList>(this, clip, u"MC_Row_"_s, u"MC_Page"_s);
    // The handler is looked up when the mouse comes over an item, so the owner may set OnItemOver
    // after the list has been built, as it does.
    list->OnItemOver = [this](TInventory& item) { OnItemOver(item); };
    list->OnItemOut = [this] { OnItemOut(); };
    return list;
}

quint32 TTransmigrationAccessoryPage::Owned(quint32 article) { return OwnedItems(article); }

// The lists run in parallel. An article without a quantity needs 0 and passes, and an empty list
// gives true, so callers must test apart whether there is anything to make or upgrade.
bool TTransmigrationAccessoryPage::HasAll(const QList<quint32>& articles, const QList<quint32>& quantities) {
    for (qsizetype i = 0; i < articles.size(); ++i)
        if (Owned(articles[i]) < quantities.value(i)) return false;
    return true;
}

// --- Campaigns

void TProcessorWindowTransmigrationAccessory::Construct(TUIComponent* window, DisplayContainer* clip) {
    using T = TProcessorWindowTransmigrationAccessory;
    TUIPanel::Construct(window, clip);
    FCampaigns = MakeList(In().In(u"mc_Campaign"_s));
    const Skin stages = In().In(u"mc_Stage"_s);
    FStages = MakeList(stages);
    stages.Button<&T::ButtonOnBack>(u"btn_Back"_s);
    stages.Button<&T::ButtonOnReset>(u"btn_Reset"_s);
    ShowCampaigns();
}

// Null when the data has no entry for this campaign; callers take that as no stage won and no
// reset used.
Ptr<TAccessoryCampaign> TProcessorWindowTransmigrationAccessory::Campaign() const {
    return SLogicsCore->TransmigrationAccessoryData()->GetAccessoryCampaignByCampaignId(FCampaign);
}

void TProcessorWindowTransmigrationAccessory::ShowStages(quint32 campaign) {
    FCampaign = campaign;
    // No stage has the number 0, so UpdateStages sees a change and turns the list to the next
    // stage, even when the same campaign is entered again.
    FNext = 0;
    Update();
}

void TProcessorWindowTransmigrationAccessory::Update() {
    In().Clip(u"mc_Campaign"_s)->SetVisible(FCampaign == 0);
    In().Clip(u"mc_Stage"_s)->SetVisible(FCampaign != 0);
    // 0 stands for the list of campaigns, any other value for the stages of that one.
    if (FCampaign != 0) return UpdateStages();
    FCampaigns->Show(AllRows<TNewornament_config>(),
                     [this](const TUIList::Row& row, qsizetype, const TNewornament_config* campaign) {
                         const auto id = quint32(campaign->Identifier());
                         row.Show(u"TF_Name"_s, campaign->CampaignName);
                         row.Clip(u"MC_Pic"_s)->GoToAndStop(qint32(campaign->PicID));
                         row.Show(u"TF_Level"_s, FORMAT_OpenLevel.Arg(campaign->OpenLevel));
                         row.Button(u"btn_Enter"_s, Level() >= campaign->OpenLevel, [this, id] { ShowStages(id); });
                     });
}

// The stages are won one after the other; those that were won before can be left to the heroes.
void TProcessorWindowTransmigrationAccessory::UpdateStages() {
    // Used without a null test: FCampaign must be the id of a TNewornament_config row, as the
    // campaign buttons supply it.
    const auto row = FindRow<TNewornament_config>(FCampaign);
    const auto campaign = Campaign();
    const quint32 last = campaign ? campaign->CurStageId : 0;
    // Relies on stage ids that run on without gaps. With a StageStartId of 11, nothing won gives
    // 11 and a last stage of 13 gives 14. Past the end no row of the campaign matches, so no fight
    // is offered.
    const quint32 next = last ? last + 1 : row->StageStartId;
    const Skin panel = In().In(u"mc_Stage"_s);
    panel.Text(u"TF_Name"_s)->SetText(row->CampaignName);
    const qint32 price = ResetPrice();
    panel.Text(u"TF_Reset"_s)->SetText(price < 0 ? QString(STRING_NoResets) : FORMAT_Reset.Arg(price));
    // There must be progress to give up and a price left for today.
    panel.Button(u"btn_Reset"_s).SetEnabled(last != 0 && price >= 0);
    FStages->Show(StagesOf(FCampaign),
                  [=, this](const TUIList::Row& cell, qsizetype, const TNewornament_battle* stage) {
                      const auto id = quint32(stage->Identifier());
                      cell.Show(u"TF_Name"_s, FORMAT_Stage.Arg(stage->SStageID, stage->Name));
                      cell.Show(u"TF_Boss"_s, stage->BossName);
                      HeroFace::Show(cell.Part<DisplayContainer>(u"MC_Face"_s), quint32(stage->Image));
                      cell.Items(u"MC_Items"_s, RowItems::Make(Cells::List<TFixedAward>(stage->BaseAward)));
                      // Ids rise with the stages, so all up to the last one won are passed.
                      cell.Clip(u"MC_Passed"_s)->SetVisible(id <= last);
                      cell.Button(u"btn_Fight"_s, id == next, [this, id] { OnChallenge(id); });
                      // Only the next stage can be swept, and only if it was won before. With a
                      // best of 15 and a last of 12, stage 13 offers both buttons; with a best of
                      // 12 it offers only the fight.
                      cell.Button(u"btn_Auto"_s, id == next && campaign && id <= campaign->BestStageId,
                                  [this, id] { OnAutoFight(id); });
                  });
    // Turns the list only when the next stage has changed, so that a plain redraw leaves the
    // player on the page he chose. The place counts from 0: stage 14 in a campaign from 11 is 3.
    if (std::exchange(FNext, next) != next) FStages->TurnTo(qsizetype(next) - row->StageStartId);
}

// The resets used today pick the price: for prices 50 and 100, one used gives 100 and two used
// give -1, which means that none is left.
qint32 TProcessorWindowTransmigrationAccessory::ResetPrice() const {
    const auto campaign = Campaign();
    const auto prices = FindRow<TNewornament_config>(FCampaign)->ReplayCostVect;
    const auto used = qsizetype(campaign ? campaign->TodayResetTimes : 0);
    return used < prices.size() ? prices[used].ToInt() : -1;
}

// The price is read at the click, so it fits the resets known by then.
void TProcessorWindowTransmigrationAccessory::ButtonOnReset() { OnReset(FCampaign, ResetPrice()); }

// --- Making

void TProcessorWindowTransmigrationAccessoryMake::Construct(TUIComponent* window, DisplayContainer* clip,
                                                            bool advanced) {
    TUIPanel::Construct(window, clip);
    FAdvanced = advanced;
    FRecipes = MakeList(In());
}

void TProcessorWindowTransmigrationAccessoryMake::Update() {
    QList<TNewornamentGenerate*> recipes = AllRows<TNewornamentGenerate>();
    // Keeps the recipes whose IsEpic agrees with the page: nonzero for the advanced one, 0 for the
    // other.
    recipes.removeIf([this](const TNewornamentGenerate* recipe) { return (recipe->IsEpic != 0) != FAdvanced; });
    FRecipes->Show(recipes, [this](const TUIList::Row& row, qsizetype, const TNewornamentGenerate* recipe) {
        const auto id = quint32(recipe->Identifier());
        // The recipe's id is also that of the article it makes.
        const TInventories made = RowItems::Make({id}, {1});
        const auto item = made.GetInventoryByIndex(0);
        row.Show(u"TF_Name"_s, item ? item->Name : QString());
        row.Items(u"MC_Item"_s, made);
        row.Items(u"MC_Needs"_s, RowItems::Make(recipe->Materials, recipe->Quantitys));
        row.Show(u"TF_Cost"_s, recipe->Cost);
        const bool can = Level() >= quint32(recipe->OpenLevel) && HasAll(recipe->Materials, recipe->Quantitys);
        // FMaking disables every recipe of the page, not only the one in the making.
        row.Button(u"btn_Make"_s, can && !FMaking, [this, id] { OnMake(id); });
    });
}

// The buttons take their state only in Update, hence the redraw.
void TProcessorWindowTransmigrationAccessoryMake::SetMaking(bool making) {
    FMaking = making;
    Update();
}

// --- Levels

void TProcessorWindowTransmigrationAccessoryUpgrade::Construct(TUIComponent* window, DisplayContainer* clip) {
    TUIPanel::Construct(window, clip);
    FAccessories = MakeList(In());
}

void TProcessorWindowTransmigrationAccessoryUpgrade::Update() {
    QList<Ref<TInventory>> accessories;
    TInventories& list = SLogicsCore->Character()->GetBackpackByIndex(CONST_COMMON::INVENTORIESINDEX_Accessories);
    for (qint32 i = 0; i < list.Count(); ++i) accessories += list.GetInventoryByIndex(i).Get();
    FAccessories->Show(accessories, [this](const TUIList::Row& row, qsizetype, const Ref<TInventory>& item) {
        // Looks for the row one level up: an accessory at level 4 needs the row for 5. Null means
        // that it cannot go higher.
        const TOrnamentBuildConsume* next = nullptr;
        for (const TOrnamentBuildConsume* level : AllRows<TOrnamentBuildConsume>())
            if (level->AccessoryId == item->IDTemplate && level->AccessoryLevel == item->UpgradingLevel + 1)
                next = level;
        QList<quint32> needs, quantities;
        if (next)
            for (const QStringList& cost : next->ItemsArr) {
                // A cost is a pair of texts, article and quantity: "301" and "4" ask for four of
                // 301. A missing or unreadable part becomes 0.
                needs += cost.value(0).toUInt();
                quantities += cost.value(1).toUInt();
            }
        TInventories shown;
        // The owned item itself is shown, not one made from the tables, so that the row stands for
        // this very accessory.
        shown.Add(item);
        row.Items(u"MC_Item"_s, shown);
        row.Items(u"MC_Needs"_s, RowItems::Make(needs, quantities));
        row.Show(u"TF_Name"_s, item->Name);
        row.Show(u"TF_Gain"_s,
                 next ? FORMAT_Gain.Arg(item->UpgradingLevel + 1, next->AddValue) : QString(STRING_Highest));
        // Without a next level the needs are empty and HasAll would say true, so next is tested
        // first. The handler holds its own Ref, which keeps the item alive until the click.
        row.Button(u"btn_Upgrade"_s, next && HasAll(needs, quantities), [this, item] { OnUpgrade(*item); });
    });
}
