#pragma once

#include "Foundation/Common/TReferencedList.h"
#include "Logics/DatebaseVO/VO/Json/TSuitEffect.h"
#include "Logics/Inventories/TAppliance.h"

#include <QMap>

// An additional attribute of a piece, with what refining offers in its place.
class TEquipmentAppendAttribute : public TPooled<Object> {
public:
    quint32 Identifier = 0;
    quint32 Category = 0; // BASEATTRIBUTENAME_*
    quint32 Value = 0, MinValue = 0, MaxValue = 0;
    quint32 Divisor = 0, Percentage = 0; // Percentage 1: shown as Value / (Divisor / 100) with one decimal
    QString Name;
    quint32 Sort = 0;

    quint32 IdentifierNew = 0, RefineIndex = 0;
    QString NewCategory;
    double OldValue = 0, NewValue = 0;
};
class TEquipmentAppendAttributes : public TReferencedList<TEquipmentAppendAttribute> {
public:
    Ptr<TEquipmentAppendAttribute> GetAttributeByIndex(qint32 index) const { return At(index); }
};

// The gems of a piece, by hole.
class TGiftedStoneItems : public TReferencedList<TAppliance> {
public:
    Ptr<TAppliance> GetGiftedStoneByIndex(qint32 hole) const { return At(hole); }
};

namespace Inventories {
class TSuitEffect : public TPooled<Object>, public Json::TSuitEffect {};
} // namespace Inventories

class TSuitEffects : public TReferencedList<Inventories::TSuitEffect> {
public:
    Ptr<Inventories::TSuitEffect> GetSuitEffectByIndex(qint32 index) const { return At(index); }
};
struct TSuitData {
    QString Name;
    quint32 MaxCount = 0; // pieces; 0: there is no suit
    TSuitEffects SuitEffects;

    void Reset() { *this = {}; }
};
// By a number of worn pieces: the highest grade of the suit that so many of them reach.
using TSuitGrades = QMap<qint32, qint32>;

// What is known of a piece that heroes wear.
struct TEquipmentState {
    QList<quint32> RequirementCareer;  // REQUIREMENTCAREER_*
    quint32 BasisPropertyCategory = 0; // BASEATTRIBUTENAME_*
    quint32 BasisProperty = 0;
    quint32 UpgradingBasisProperty = 0; // what upgrades add to it
    quint32 MainAdditionalCategory = 0;
    double MainAdditionalValue = 0;
    quint32 MaxAdditionalCount = 0; // places for AppendAttributes
    TEquipmentAppendAttributes AppendAttributes;
    quint32 WeaponSkillID = 0; // 0: none
    QString WeaponSkillName = u""_s, WeaponSkillDesc = u""_s;
    quint32 HoleCount = 0;
    qint32 ExpandHoleCount = 0; // holes added later
    quint32 DigHoleNum = 0;
    TGiftedStoneItems GiftedStoneItems;
    double EnchantCoefficient = 0; // above 0: enchanted
    qint32 EnchantLevel = 0, EnchantValue = 0;
    bool IsAdvancedEquip = false, IsCastEquip = false;
    qint32 Display = 7;

    qint32 SuitID = 0; // 0: none
    TSuitData SuitData;
    // Kept by the hero who wears the piece.
    qint32 SuitCount = 0;        // worn pieces of the suit
    QList<quint32> SuitMemberId; // their templates, for accessories
    TSuitGrades SuitObject;      // for 2, 4 and 6 pieces
    TSuitGrades EightSuitObject; // for 8 accessories
};

// A piece that heroes wear: equipment, treasures, accessories and medals.
class TEquipment : public TInventory, public TEquipmentState {
public:
    bool IsEpic() const { return RequirementLevel > quint32(CONST_COMMON::Ninja_One_Reincarnation_Footstone); }
    void Reset() override {
        TInventory::Reset();
        static_cast<TEquipmentState&>(*this) = {};
    }
};
