#pragma once

#include "Platform/Fields.h"

// One of the pet's soul formations: the row of its present level, and how far it is within that.
struct TPetFormation {
    quint32 Identify = 0; // a TSoulArray
    qint32 CurExp = 0;
    bool Opened = false;
    template <class V> void Fields(V& v) { v("Identify", Identify)("CurExp", CurExp)("Opened", Opened); }
};

// How the formations are raised: five ways, and a shop for the stones that this brings.
struct TPetAddSoul {
    static constexpr int CAPACITY_Grades = 5;
    struct TGrade {
        quint32 Price = 0;
        qint32 LimitCount = 0; // left today
        qint32 Level = 0;      // the experience that it brings
        template <class V> void Fields(V& v) { v("Price", Price)("LimitCount", LimitCount)("Level", Level); }
    };
    struct TOffer {
        quint32 Item = 0, Quantity = 0, Price = 0; // in stones
        template <class V> void Fields(V& v) { v("Item", Item)("Quantity", Quantity)("Price", Price); }
    };
    quint32 StoneCount = 0;
    QList<TGrade> GradeInfo;
    qint32 DayItemLimit = 0; // exchanges of the day's item left
    TOffer DayItem;
    QList<TOffer> Items;
    template <class V> void Fields(V& v) {
        v("StoneCount", StoneCount)("GradeInfo", GradeInfo)("DayItemLimit", DayItemLimit)("DayItem", DayItem);
        v("Items", Items);
    }
};

// What the server tells of the player's pet.
struct TPetRecord {
    quint32 PetID = 0;      // a TBasePet: its level
    quint32 PetModelID = 0; // its look: a row of TPetImage
    bool RelexBoo = true;   // it rests, and doesn't follow him
    qint32 CurrentExp = 0;
    quint32 SoulID = 0; // a TPetMonsterExp
    qint32 CurrentSoulExp = 0;
    quint32 CurSoulFormationID = 0; // in force; 0: none
    QList<TPetFormation> SoulFormations;
    QList<quint32> UnlockedImages; // looks that were won with items
    template <class V> void Fields(V& v) {
        v("PetID", PetID)("PetModelID", PetModelID)("RelexBoo", RelexBoo)("CurrentExp", CurrentExp);
        v("SoulID", SoulID)("CurrentSoulExp", CurrentSoulExp)("CurSoulFormationID", CurSoulFormationID);
        v("SoulFormations", SoulFormations)("UnlockedImages", UnlockedImages);
    }
};

// The player's pet.
class TPet : public Object, public TPetRecord {
public:
    quint32 SmallCritCount = 0, BigCritCount = 0; // of the last training
    qint32 GainExp = 0;
    quint32 TrainTimes = 0; // that were asked for last

    quint32 AddSoulFormation = 0; // the one to be raised
    TPetAddSoul AddSoul;

    qint32 GetSoulFormationIndexByIdentify(quint32 id) const {
        const auto at = std::ranges::find(SoulFormations, id, &TPetFormation::Identify);
        return at == SoulFormations.end() ? -1 : qint32(at - SoulFormations.begin());
    }
    void ActiveSoulFormation(quint32 id) { CurSoulFormationID = GetSoulFormationIndexByIdentify(id) >= 0 ? id : 0; }
    void OpenSoulFormation(quint32 id) {
        if (const qint32 at = GetSoulFormationIndexByIdentify(id); at >= 0) SoulFormations[at].Opened = true;
    }
};
