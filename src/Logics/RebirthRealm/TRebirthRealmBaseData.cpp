/*
 * Turns the tables and the server's progress into what the rebirth realm shows. initilizationData
 * sorts the stages into tracks and counts them; SetCurCustomId relies on that count, so it should
 * come later. SetSixSamsaraId reads its own table directly and doesn't depend on this.
 */
#include "Logics/RebirthRealm/TRebirthRealmBaseData.h"

#include "Logics/DatebaseVO/VO/PracticeRows.h"

void TRebirthRealmBaseData::initilizationData() {
    const auto stages = AllRows<TRebirth_battle>();
    FAllCustomNum = qint32(stages.size());
    // Emptied first, since a second call would otherwise append each stage again.
    FTracks = {};
    for (const TRebirth_battle* stage : stages) {
        // Other locations would index outside the nine tracks; their stages still count in
        // FAllCustomNum.
        if (stage->Location < 1 || stage->Location > CAPACITY_Tracks) continue;
        TTrack& track = FTracks[stage->Location - 1];
        track.Images.append(stage->Image);
        track.Names.append(stage->BossName);
        track.RecommendPower = stage->RecommendPower;
    }
    if (const auto levels = AllRows<TRebirth>(); !levels.isEmpty())
        FSixSamsaraAttributeDescribe = levels.first()->AddProperty;
}

const TRebirthRealmBaseData::TTrack* TRebirthRealmBaseData::Shown() const {
    // 0 shows the first track, while negative numbers and those above 9 show none.
    const qint32 track = std::max(AssisttodayChallengeType, 1);
    return AssisttodayChallengeType < 0 || track > CAPACITY_Tracks ? nullptr : &FTracks[track - 1];
}
// Points into FTracks, whose lists the next initilizationData rebuilds.
Ptr<const QList<qint32>> TRebirthRealmBaseData::CustomImageVec() const {
    const TTrack* track = Shown();
    return track ? &track->Images : nullptr;
}
Ptr<const QStringList> TRebirthRealmBaseData::CustomImageName() const {
    const TTrack* track = Shown();
    return track ? &track->Names : nullptr;
}

void TRebirthRealmBaseData::SetCurCustomId(qint32 identifier) {
    // Without stages only the identifier is kept, as given; this also keeps first() below from an
    // empty list.
    if (FAllCustomNum == 0) {
        FCurCustomId = identifier;
        return;
    }
    const Ptr<TRebirth_battle> first = AllRows<TRebirth_battle>().first();
    // Any identifier but 0 must have a row, as the result is dereferenced.
    const Ptr<TRebirth_battle> passed = identifier == 0 ? nullptr : &*FindRow<TRebirth_battle>(quint32(identifier));
    const auto next = passed ? NextRow(*passed) : first;
    // After stage 5 the identifier becomes 6, while the current track and stage remain those of 5.
    // With 0 nothing is passed, and the first row comes next.
    FCurCustomId = passed ? identifier + 1 : 0;
    FCurCustomBig = passed ? passed->Location : 0;
    FCurCustomLittle = passed ? passed->SStage : 0;
    FNextCustomBig = next ? next->Location : 0;
    FNextCustomLittle = next ? next->SStage : 0;
    FIsPassCustom = !next;
}

void TRebirthRealmBaseData::SetSixSamsaraId(qint32 identifier) {
    Ptr<TRebirth> next;
    if (identifier == 0) {
        next = AllRows<TRebirth>().value(0);
        FSixSamsaraName = STRING_COMMON::SixFary_NameSpecial_Show;
        FSixSamsaraLevel = 0;
        FSixSamsaraAttribute.clear();
        FSixSamsaraId = 0;
    } else {
        const TRebirth& level = *FindRow<TRebirth>(quint32(identifier));
        // A Nextid without a row marks the last level: no attributes and no items are then shown
        // for a next one.
        next = FindRow<TRebirth>(quint32(level.Nextid));
        FSixSamsaraName = level.Name;
        FSixSamsaraLevel = level.Level;
        FSixSamsaraAttribute = level.AddProperty;
        FSixSamsaraId = level.Nextid;
        // Once set, this stays set, whatever level is told later.
        FSixSamsaraIsOver = FSixSamsaraIsOver || !next;
    }
    FSixSamsaraNextAttribute = next ? next->AddProperty : QList<Value>();
    FSixSamsaraStuffNum = next ? next->Num : 0;
}
