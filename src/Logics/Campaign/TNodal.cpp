/*
 * Keeps the player's progress in the world: best results, which can only rise, and the current
 * place in each open camp, which can be moved back. Stars are added when first written, while a
 * camp must be opened from the tables before its place can change. A single step by layer or group
 * also raises the best results of the stage; the automatic step moves the place alone.
 */
#include "Logics/Campaign/TNodal.h"

#include "Logics/DatebaseVO/VO/WorldRows.h"
#include "Logics/Items/TPoolItem.h"
#include "Logics/TLogicsCore.h"

namespace {
constexpr quint32 CAMPAIGN_Base = 15110000;
constexpr qint32 TYPE_Award = 1;

// What a camp gives at one difficulty, and who is in its layers.
void Fill(TCampaign& camp, qint32 difficulty, const TSingle& row) {
    const bool hard = difficulty == TCampaign::Type_Hard;
    TItems& items = hard ? camp.HardDropItems : camp.NormalDropItems;
    auto& layers = hard ? camp.HardEnemy : camp.NormalEnemy;
    (hard ? camp.HardCampId : camp.NormalCampId) = row.Identifier();
    for (const qint32 award : row.Awards) {
        // An award named twice becomes one item, with a count of 1.
        if (items.GetItemById(award)) continue;
        const auto item = SLogicsCore->PoolItem()->AcquireItem();
        item->Type = TYPE_Award;
        item->ID = award;
        item->Count = 1;
        items.Add(item);
    }
    for (quint32 path = row.StartId; path <= row.EndId; ++path) {
        const auto layer = FindRow<TSinglePointPath>(path);
        // The list that is added shares its data with the row's. GetEnemyByIndex relies on that to
        // find a layer, so neither may be modified.
        if (layer && camp.GetEnemyByIndex(difficulty, layer->Armys) == 0) layers += layer->Armys;
    }
}
} // namespace

qint32 TCampaign::GetEnemyByIndex(qint32 difficulty, const QList<quint32>& armies) const {
    const auto& layers = Enemy(difficulty);
    for (qsizetype i = 0; i < layers.size(); ++i)
        if (layers[i].isSharedWith(armies)) return qint32(i + 1);
    return 0;
}

// An unknown identifier gives a star of zeros and adds nothing, so that reading leaves the list
// unchanged.
TStarState TNodal::Find(const TStars& stars, quint32 identifier) {
    const auto star = stars.ByIdentifier(identifier);
    return star ? *star : TStarState();
}

TStar& TNodal::FindOrAdd(TStars& stars, quint32 identifier) {
    if (const auto star = stars.ByIdentifier(identifier)) return *star;
    const auto star = SLogicsCore->PoolCampaign()->AcquireStar(identifier);
    stars.Add(star);
    return *star;
}

void TNodal::SetStar(TStars& stars, quint32 identifier, qint32 count) {
    qint32& best = FindOrAdd(stars, identifier).StarCount;
    best = std::max(best, count);
}

void TNodal::SetCampFarDataByID(quint32 stage, qint32 layer, qint32 enemy) {
    TStar& star = FindOrAdd(FCampStars, stage);
    // The two maxima are independent: 3 and 2, told of 2 and 5, become 3 and 5.
    star.MaxLayerIndex = std::max(star.MaxLayerIndex, layer);
    star.MaxEnemyIndex = std::max(star.MaxEnemyIndex, enemy);
}

void TNodal::ResetCampaign(quint32 camp) {
    const auto campaign = GetCampaignById(camp);
    if (!campaign) return;
    // Without a difficulty AutoAddCampaignIndex does nothing. The best results stay.
    campaign->Diffculty = -1;
    ++campaign->ResetCount;
    campaign->LayerIndex = campaign->EnemyIndex = 0;
}

void TNodal::SetCampaignPos(qint32, quint32 camp, qint32 layer, qint32 enemy) {
    const auto campaign = GetCampaignById(camp);
    if (!campaign) return;
    campaign->LayerIndex = layer;
    campaign->EnemyIndex = enemy;
}

void TNodal::AddCampaignLayerIndex(quint32 camp, quint32 stage) {
    const auto campaign = GetCampaignById(camp);
    if (!campaign) return;
    ++campaign->LayerIndex;
    campaign->EnemyIndex = 0;
    // The 0 leaves the furthest enemy as it is, since only a greater value is taken.
    SetCampFarDataByID(stage, campaign->LayerIndex, 0);
}

void TNodal::AddCampaignEnemyIndex(quint32 camp, quint32 stage) {
    const auto campaign = GetCampaignById(camp);
    if (!campaign) return;
    ++campaign->EnemyIndex;
    SetCampFarDataByID(stage, 0, campaign->EnemyIndex);
}

void TNodal::AutoAddCampaignIndex(quint32 camp) {
    const auto campaign = GetCampaignById(camp);
    if (!campaign || campaign->Diffculty < 0) return;
    const auto& layers = campaign->Enemy(campaign->Diffculty);
    if (campaign->LayerIndex < 0 || campaign->LayerIndex >= layers.size()) return;
    // In a layer of 3 groups the index goes from 0 to 1 and 2; the third step reaches 3, so the
    // next layer starts at 0. After the last layer LayerIndex equals the number of layers, and the
    // check above stops further steps.
    if (++campaign->EnemyIndex < layers[campaign->LayerIndex].size()) return;
    ++campaign->LayerIndex;
    campaign->EnemyIndex = 0;
}

Ptr<TCampaign> TNodal::MakeCampData(quint32 camp) {
    if (const auto open = GetCampaignById(camp)) return open;
    const auto city = FindRow<TCity>(camp);
    const auto normal = city ? FindRow<TSingle>(quint32(city->Start)) : nullptr;
    if (!normal) return nullptr;
    const auto made = SLogicsCore->PoolCampaign()->AcquireCampaign(camp);
    made->OpenLevel = normal->Level;
    Fill(*made, TCampaign::Type_Noraml, *normal);
    // The hard stage may be absent: the camp then opens with only its normal one.
    if (const auto hard = FindRow<TSingle>(quint32(city->Last))) Fill(*made, TCampaign::Type_Hard, *hard);
    made->IsInit = true;
    AddCampaign(made);
    return made.Get();
}

quint32 TNodal::GetCampaignMaxId() const {
    // With no camp open this is the result, so the next to open is 15110001.
    quint32 highest = CAMPAIGN_Base;
    for (const TCampaign* campaign : FCampaigns) highest = std::max(highest, campaign->Identifier());
    return highest;
}
