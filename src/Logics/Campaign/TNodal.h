#pragma once

#include "Logics/Campaign/TPoolCampaign.h"

// How far the player has come in the world: through the missions of its cities, and in each camp. What is told of a
// camp that isn't open yet is ignored.
class TNodal {
public:
    qint32 CurMissionID = 0; // TBlockPoint: the furthest that can be entered

    // The best results, by TBlockPoint and by TSingle. A worse one changes nothing.
    void SetMissionStarByID(quint32 mission, qint32 stars) { SetStar(FMissionStars, mission, stars); }
    qint32 GetMissionStarByID(quint32 mission) const { return Find(FMissionStars, mission).StarCount; }
    void SetCampStarByID(quint32 stage, qint32 stars) { SetStar(FCampStars, stage, stars); }
    qint32 GetCampStarByID(quint32 stage) const { return Find(FCampStars, stage).StarCount; }
    void SetCampFarDataByID(quint32 stage, qint32 layer, qint32 enemy);
    qint32 GetCampMaxLayerIndex(quint32 stage) const { return Find(FCampStars, stage).MaxLayerIndex; }
    qint32 GetCampMaxEnemyIndex(quint32 stage) const { return Find(FCampStars, stage).MaxEnemyIndex; }

    // Where the player stands in a camp.
    void ResetCampaign(quint32 camp);
    void SetCampaignPos(qint32, quint32 camp, qint32 layer, qint32 enemy);
    void AddCampaignLayerIndex(quint32 camp, quint32 stage); // the next layer; the stage notes how far it goes
    void AddCampaignEnemyIndex(quint32 camp, quint32 stage); // the next group, likewise
    void AutoAddCampaignIndex(quint32 camp);                 // the next group, or the next layer after the last

    Ptr<TCampaign> GetCampaignByIndex(quint32 index) const { return FCampaigns.At(qint32(index)); }
    Ptr<TCampaign> GetCampaignById(quint32 camp) const { return FCampaigns.ByIdentifier(camp); }
    void AddCampaign(TCampaign* campaign) { FCampaigns.Add(campaign); }
    Ptr<TCampaign> MakeCampData(quint32 camp); // opens it, once. None: there is no such camp
    quint32 GetCampaignMaxId() const;          // the next camp to open is the one after it

private:
    using TStars = TReferencedList<TStar>;
    static TStarState Find(const TStars& stars, quint32 identifier);
    static TStar& FindOrAdd(TStars& stars, quint32 identifier);
    static void SetStar(TStars& stars, quint32 identifier, qint32 count);

    TStars FMissionStars, FCampStars;
    TReferencedList<TCampaign> FCampaigns;
};
