/*
 * Fills the pages of the epic equipment trial from the table rows and the shared trial data. An
 * update builds its list afresh, so progress is read from that data and not kept here, and a press
 * leaves through a callback that the owning window has to set beforehand. The chapters and their
 * stages are two views of one panel, chosen by FCampaign. Making and casting turn recipes into
 * TMaking entries, and the exchange weighs prices against the player's points.
 */
#include "Processors/Game/Lobby/Trials/TransmigrationTrial/TTransmigrationPanels.h"

#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/RowItems.h"
#include "Logics/DatebaseVO/VO/EquipRows.h"
#include "Logics/DatebaseVO/VO/OrnamentRows.h"
#include "Logics/TLogicsCore.h"
#include "Resources/Strings/STRING_COMMON.h"
#include "Resources/Strings/STRING_TRANSMIGRATIONTRIAL.h"

using namespace STRING_TRANSMIGRATIONTRIAL;

namespace {
// The table gives each reward as a value with a type, a code and an amount, which become a
// TFixedAward in that order.
TInventories ItemsOf(const QList<Value>& rewards) {
    QList<TFixedAward> awards;
    for (const Value& reward : rewards)
        awards += {reward[u"type"].ToUInt(), reward[u"code"].ToUInt(), reward[u"amount"].ToUInt()};
    return RowItems::Make(awards);
}
QString PointsText(quint32 key, quint32 points) {
    return FORMAT_Points.Arg(STRING_COMMON::GetItemNameByType(TTransmigrationTrialData::TYPE_Point, qint32(key)),
                             points);
}
QString PointsText(const TTransmigrationTrialData& trial) { // those that have a name of their own
    QStringList texts;
    for (const auto& [key, points] : trial.ScoreList.asKeyValueRange())
        if (STRING_COMMON::GetFixedItemName(TTransmigrationTrialData::TYPE_Point, qint32(key)) != u""_s)
            texts += PointsText(key, points);
    return texts.join(u"   "_s);
}
} // namespace

TTransmigrationTrialData& TTransmigrationPanel::Trial() { return *SLogicsCore->TransmigrationTrialData(); }

// --- Chapters and stages

void TProcessorWindowTransmigrationTrial::Construct(TUIComponent* window, DisplayContainer* campaigns,
                                                    const Skin& stages) {
    using T = TProcessorWindowTransmigrationTrial;
    FChapters = campaigns; // showing and hiding reaches both from the start
    FStages = stages;
    TTransmigrationPanel::Construct(window, campaigns);
    FCampaigns = Create<TUIList>(this, In(), u"MC_Row_"_s, u"MC_Page"_s);
    In().Button<&T::ButtonOnChange>(u"Btn_Change"_s);
    FCards = Create<TStageCards>(this, stages.In(u"MC_Stages"_s));
    ShowTips(*FCards);
    stages.Button(u"Btn_Back"_s)->OnPress<&T::ButtonOnBack>(this);
    stages.Button(u"Btn_Reset"_s)->OnPress<&T::ButtonOnReset>(this);
}

// The stages' cards belong to the panel: it shows with them, too, or their pictures would not come.
void TProcessorWindowTransmigrationTrial::SetVisible(bool visible) {
    // FChapters is the clip that the base was constructed with, so it is set after the base's
    // call, which would otherwise have the last word on it.
    TTransmigrationPanel::SetVisible(visible);
    FChapters->SetVisible(visible && FCampaign == 0);
    FStages.Part<DisplayNode>(u"MC_Stages"_s).Parent()->SetVisible(visible && FCampaign != 0);
}

void TProcessorWindowTransmigrationTrial::RoleReset() { Show(0); }

void TProcessorWindowTransmigrationTrial::Show(quint32 campaign) {
    // Has to be set before SetVisible, which picks the view by it; 0 stands for the list of
    // chapters.
    FCampaign = campaign;
    SetVisible(true);
    Update();
}

void TProcessorWindowTransmigrationTrial::Update() {
    if (const auto campaign = FindRow<TEpicConfig>(FCampaign)) UpdateStages(*campaign);
    else UpdateCampaigns();
}

void TProcessorWindowTransmigrationTrial::UpdateCampaigns() {
    In().Text(u"TF_Points"_s)->SetText(PointsText(Trial()));
    FCampaigns->Show(AllRows<TEpicConfig>(), [this](const TUIList::Row& row, qsizetype, const TEpicConfig* campaign) {
        const auto id = quint32(campaign->Identifier());
        const auto state = Trial().GetTrialCampaignByCampaignId(id);
        // CurStageId is a stage's id and not a count, so the chapter's start is taken off: one
        // that begins at 11 and stands at 13 has 13 - 11 + 1 = 3 done. Without a state, or with
        // CurStageId at 0, nothing is done.
        const quint32 done = state && state->CurStageId ? state->CurStageId - campaign->StageStartId + 1 : 0;
        const bool open = SLogicsCore->Character()->GetMainLevel() >= campaign->OpenLevel;
        row.Show(u"TF_Name"_s, campaign->CampaignName);
        row.Show(u"TF_Text"_s, open ? FORMAT_Progress.Arg(done, campaign->CampaignCount)
                                    : FORMAT_NeedsLevel.Arg(campaign->OpenLevel));
        row.Button(u"Btn_Enter"_s, open, [this, id] { Show(id); });
    });
}

void TProcessorWindowTransmigrationTrial::UpdateStages(const TEpicConfig& campaign) {
    const auto state = Trial().GetTrialCampaignByCampaignId(quint32(campaign.Identifier()));
    // The stage to be fought now: the one behind CurStageId, or the chapter's first if none is
    // passed. After the last stage it lies one beyond the chapter and no card is lit: 10 stages
    // from 11 with 20 passed give 21.
    const quint32 next = state && state->CurStageId ? state->CurStageId + 1 : campaign.StageStartId;
    QList<TStageCard> cards;
    for (const TEpicEquip_battle* stage : AllRows<TEpicEquip_battle>()) {
        if (stage->Location != quint32(campaign.Identifier())) continue;
        const quint32 id = quint32(stage->Identifier());
        TStageCard card{.Name = stage->Name, .Text = FORMAT_Boss.Arg(stage->BossName), .Figure = stage->Image};
        card.Rewards = ItemsOf(stage->BaseAwardItem + stage->PieceAwardItem);
        // Points are not among the card's items; they are added to its text, a line for each kind.
        for (const Value& points : stage->PiecepoitAwardItem)
            card.Text += u'\n' + PointsText(points[u"code"].ToUInt(), points[u"amount"].ToUInt());
        card.Reached = id <= next;
        card.Lit = id == next;
        // A stage below next is done and its button is disabled. The next one can be fought, and
        // swept as well if it was reached before a reset: with next at 13 and a highest of 18,
        // both are open. A later stage gets no action.
        if (id < next) card.Actions[0] = {STRING_Done, {}, false};
        else if (card.Lit) {
            card.Actions[0] = {STRING_Fight, [this, id] { OnFight(id); }};
            card.Actions[1] = {STRING_Sweep, [this, id] { OnSweep(id); }, state && id <= state->HighestStageId};
        }
        cards += card;
    }
    FCards->Show(cards);
    // The index counts from the chapter's first stage, which relies on the rows coming in the
    // order of their ids and without gaps. In a finished chapter of 10 stages from 11, 21 - 11 =
    // 10 is held to 9, the last card.
    FCards->TurnTo(std::min<qsizetype>(next - campaign.StageStartId, cards.size() - 1));
    FStages.Text(u"TF_Chapter"_s)->SetText(campaign.CampaignName);
    const quint32 resets = state ? state->TodayResetTimes : 0;
    // ReplayCostVect has one price for each reset of the day, so its size is also the limit. With
    // two prices and two resets used none is left, and value() then gives a default instead of
    // reading past the end.
    const bool left = resets < quint32(campaign.ReplayCostVect.size());
    FPrice = campaign.ReplayCostVect.value(resets).ToInt();
    const TUIButton reset = FStages.Button(u"Btn_Reset"_s);
    TUIButton(reset).SetCaption(left ? FORMAT_Reset.Arg(FPrice) : QString(STRING_NoReset));
    // A chapter that still stands at its first stage has nothing to reset.
    TUIButton(reset).SetEnabled(left && next != campaign.StageStartId);
}

// --- Making

void TProcessorWindowTransmigrationMakeEquip::Construct(TUIComponent* window, DisplayContainer* clip) {
    TTransmigrationPanel::Construct(window, clip);
    FList = Create<TMakingList>(this, In());
    ShowTips(*FList);
}

void TProcessorWindowTransmigrationMakeEquip::Update() {
    QList<TMaking> makings;
    for (const TEquipGenerate* recipe : AllRows<TEquipGenerate>()) {
        if (recipe->IsEpic == 0) continue;
        const auto id = quint32(recipe->Identifier());
        // The recipe's id is also the article that it makes, so it serves both as the result and
        // as what OnMake asks for. A recipe above the player's level stays in the list but is not
        // possible.
        makings += {.Result = id,
                    .Note = FORMAT_NeedsLevel.Arg(recipe->OpenLevel),
                    .Materials = recipe->Materials,
                    .Quantities = recipe->Quantitys,
                    .Silver = quint32(recipe->Cost),
                    .Possible = SLogicsCore->Character()->GetMainLevel() >= quint32(recipe->OpenLevel),
                    .Button = STRING_Make,
                    .Make = [this, id] { OnMake(id); }};
    }
    FList->Show(makings);
}

void TProcessorWindowTransmigrationMakeEquipAdvanced::Construct(TUIComponent* window, DisplayContainer* clip) {
    TTransmigrationPanel::Construct(window, clip);
    FList = Create<TMakingList>(this, In());
    ShowTips(*FList);
}

// Lists the player's equipment that has an epic upgrade. The context is only compared by address,
// so it may be null or something else than a piece, and then the order stays. With pieces A, B and
// C and C as the context, the list reads C, A, B.
void TProcessorWindowTransmigrationMakeEquipAdvanced::SetSelectContext(const Object* context) {
    QList<TMaking> makings;
    for (TInventory* piece : SLogicsCore->Character()->Equipments()) {
        const auto upgrade = FindRow<TEquipUpgrade>(piece->IDTemplate);
        if (!upgrade || upgrade->IsEpic == 0) continue;
        // The callback holds a copy of the piece's key and not the pointer, so a later press
        // doesn't rely on the piece still being there.
        const TMaking making{.Result = quint32(upgrade->GotEquipId),
                             .Note = FORMAT_From.Arg(piece->Name),
                             .Materials = upgrade->Materials,
                             .Quantities = upgrade->Quantitys,
                             .Button = STRING_Cast,
                             .Make = [this, key = TInventoryKey(*piece)] { OnCast(key); }};
        makings.insert(piece == context ? 0 : makings.size(), making);
    }
    FList->Show(makings);
}

// --- Points

void TUIChange::Construct(TUIComponent* window, DisplayContainer* clip) {
    TTransmigrationPanel::Construct(window, clip);
    FOffers = Create<TUIList>(this, In(), u"MC_Row_"_s, u"MC_Page"_s);
    ShowTips(*FOffers);
    In().Button<&TUIChange::ButtonOnClose>(u"Btn_Close"_s);
}

void TUIChange::Update() {
    In().Text(u"TF_Points"_s)->SetText(PointsText(Trial()));
    FOffers->Show(AllRows<TEpicExchange>(), [this](const TUIList::Row& row, qsizetype, const TEpicExchange* offer) {
        row.Items(u"MC_ShowItems"_s, RowItems::Make({offer->PieceId}, {1}));
        row.Show(u"TF_Name"_s, offer->PieceName);
        row.Show(u"TF_Price"_s, PointsText(offer->CostType, offer->ExchangeCost));
        // Points that just match the price are enough: 30 buy an offer at 30. The id is copied, as
        // the press comes long after the row was drawn.
        row.Button(u"Btn_Change"_s, Trial().GetScoreByReincarnatonLevel(offer->CostType) >= offer->ExchangeCost,
                   [this, id = quint32(offer->Identifier())] { OnChange(id); });
    });
}
