/*
 * Ties a count to the two table rows that share one identifier. The identifier isn't stored: it is
 * read back from the TAwakenConfig row, so an unknown one reads as 0.
 */
#pragma once

#include "Logics/DatebaseVO/VO/AwakenRows.h"

// So many of one awakening item.
class AwakenDateCELL : public Object {
public:
    void Construct(quint32 identifier = 0, qint32 count = 1) {
        SetValueById(identifier);
        Count = count;
    }

    qint32 Count = 1;

    // Changes both rows together and leaves Count as it is.
    void SetValueById(quint32 identifier) {
        FAwakenConfigDate = FindRow<TAwakenConfig>(identifier);
        FAwakenSkillDate = FindRow<TAwakenSkillConfig>(identifier);
    }
    quint32 Identifier() const { return FAwakenConfigDate ? quint32(FAwakenConfigDate->Identifier()) : 0; }
    Ptr<TAwakenConfig> AwakenConfigDate() const { return FAwakenConfigDate; }
    Ptr<TAwakenSkillConfig> AwakenSkillDate() const { return FAwakenSkillDate; } // none unless it is a skill

private:
    Ptr<TAwakenConfig> FAwakenConfigDate;
    Ptr<TAwakenSkillConfig> FAwakenSkillDate;
};
