#include "Logics/Campaign/TNodal.h"

#include "Logics/TLogicsCore.h"

namespace {
constexpr quint32 CAMPAIGN_Base = 15110000;
}

qint32 TCampaign::GetEnemyByIndex(qint32 difficulty, const QList<quint32>& armies) const {
    const auto& layers = Enemy(difficulty);
    for (qsizetype i = 0; i < layers.size(); ++i)
        if (layers[i].isSharedWith(armies)) return qint32(i + 1);
    return 0;
}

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
    star.MaxLayerIndex = std::max(star.MaxLayerIndex, layer);
    star.MaxEnemyIndex = std::max(star.MaxEnemyIndex, enemy);
}

void TNodal::ResetCampaign(quint32 camp) {
    const auto campaign = GetCampaignById(camp);
    if (!campaign) return;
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
    if (++campaign->EnemyIndex < layers[campaign->LayerIndex].size()) return;
    ++campaign->LayerIndex;
    campaign->EnemyIndex = 0;
}

quint32 TNodal::GetCampaignMaxId() const {
    quint32 highest = CAMPAIGN_Base;
    for (const TCampaign* campaign : FCampaigns) highest = std::max(highest, campaign->Identifier());
    return highest;
}
