#pragma once

#include "Logics/BloodFete/TBloodFeteSingle.h"
#include "Logics/Inventories/TEquipment.h"
#include "Logics/Inventories/TInventories.h"
#include "Logics/NijiaStar/TNijiaStars.h"
#include "Logics/Skills/TSkills.h"
#include "Logics/Taboo/TabooDataCell.h"
#include "Platform/Numbers.h"
#include "Resources/Constants/CONST_CHARACTER.h"

// What is known of a hero. Readers fill it, screens read it.
class THeroState {
public:
    QString Name = u""_s;
    quint32 Profession = 0;                  // PROFESSION_*
    quint32 Level = 0;                       // 1000, 2000 or 3000 and the level since, once reincarnated
    quint32 InitilizationLevel = 0;          // at which it joins
    quint32 OrigionId = 0;                   // the number under which it joined; its own may change
    quint32 ReincarnationOneOrTwo = 0;       // how many times it was reincarnated, up to 3
    quint32 ReincarnationId = 0;             // its next form; 0: none
    qint32 QuillonId = 0, TempQuillonId = 0; // its reincarnation talent, and one that may take its place
    QString Assess = u""_s;
    UInt64 Experience; // within the level
    TSkills Skills;
    bool IsSkillInherit = false, IsSkillInherited = false;
    TNijiaStars NijiaStars;
    qint32 FightPosition = 0; // in the formation; above 0 on the field
    bool Mounted = false;     // in the formation
    bool IsMain = false;      // the player's own character
    quint32 Quality = 0;
    bool IsNewEmployment = false;
    QString TalentName = u""_s, TalentDesc = u""_s, NormalAttackName = u""_s;
    quint32 ModelID = 0, LargeID = 0, SmallID = 0; // figure, portrait and small picture
    quint32 PotentialExp = 0;
    QString Reousrce = u""_s;
    bool RecruitStatus = false;
    quint32 ExpIsInherited = 0; // 1: took part in an inheritance of experience
    quint32 AwakenSpecialSkillId = 0, AwakenCommonSkillId = 0;
    bool IsRecommand = false, IsInHostel = false;
    quint32 AwakeLevel = 0; // 0: not awakened
    quint32 AwakeSkil = 0;  // 1: has learned the skill of its awakening

    quint32 ReincarnationLevel() const { return Level; }
    quint32 PotentialLv() const { return FPotentialLv; }
    quint32 PotentialLevelShow() const { return FPotentialLv; }
    void SetPotentialLv(quint32 level) { FPotentialLv = level; }

    // By BASEATTRIBUTEINDEX_*. Writing behind the last one adds it.
    double GetBaseAttributeByIndex(quint32 index) const { return FBaseAttributes.value(index); }
    void SetBaseAttributeByIndex(quint32 index, double value) { Put(FBaseAttributes, index, value); }
    double BaseAttributePower() const { return GetBaseAttributeByIndex(CONST_COMMON::BASEATTRIBUTEINDEX_Power); }
    double BaseAttributeIntelligence() const {
        return GetBaseAttributeByIndex(CONST_COMMON::BASEATTRIBUTEINDEX_Intelligence);
    }
    double BaseAttributeAgile() const { return GetBaseAttributeByIndex(CONST_COMMON::BASEATTRIBUTEINDEX_Agile); }
    double BaseAttributeLife() const { return GetBaseAttributeByIndex(CONST_COMMON::BASEATTRIBUTEINDEX_Life); }
    double BaseAttributeSpeed() const { return GetBaseAttributeByIndex(CONST_COMMON::BASEATTRIBUTEINDEX_Speed); }
    double BaseAttributeHealth() const { return GetBaseAttributeByIndex(CONST_COMMON::BASEATTRIBUTEINDEX_Health); }
    double BaseAttributePhysicalAttack() const {
        return GetBaseAttributeByIndex(CONST_COMMON::BASEATTRIBUTEINDEX_PhysicalAttack);
    }
    double BaseAttributeMagicAttack() const {
        return GetBaseAttributeByIndex(CONST_COMMON::BASEATTRIBUTEINDEX_MagicAttack);
    }
    double BaseAttributePhysicalDefends() const {
        return GetBaseAttributeByIndex(CONST_COMMON::BASEATTRIBUTEINDEX_PhysicalDefends);
    }
    double BaseAttributeMagicDefends() const {
        return GetBaseAttributeByIndex(CONST_COMMON::BASEATTRIBUTEINDEX_MagicDefends);
    }
    double BaseBeginAnger() const { return GetBaseAttributeByIndex(CONST_COMMON::BASEATTRIBUTEINDEX_BeginAnger); }
    double BaseAvoidInjury() const { return GetBaseAttributeByIndex(CONST_COMMON::BASEATTRIBUTEINDEX_AvoidInjury); }
    double BaseAttributeHit() const { return GetBaseAttributeByIndex(CONST_COMMON::BASEATTRIBUTEINDEX_Hit); }
    double BaseAttributeDodge() const { return GetBaseAttributeByIndex(CONST_COMMON::BASEATTRIBUTEINDEX_Dodge); }
    double BaseAttributeCrit() const { return GetBaseAttributeByIndex(CONST_COMMON::BASEATTRIBUTEINDEX_Crit); }
    double BaseAttributeGridFile() const { return GetBaseAttributeByIndex(CONST_COMMON::BASEATTRIBUTEINDEX_GridFile); }
    double BaseAttributePunch() const { return GetBaseAttributeByIndex(CONST_COMMON::BASEATTRIBUTEINDEX_Punch); }
    double BaseAttributeHelp() const { return GetBaseAttributeByIndex(CONST_COMMON::BASEATTRIBUTEINDEX_Help); }
    double BaseAttributeWreck() const { return GetBaseAttributeByIndex(CONST_COMMON::BASEATTRIBUTEINDEX_Wreck); }
    double BaseAttributeUprising() const { return GetBaseAttributeByIndex(CONST_COMMON::BASEATTRIBUTEINDEX_Uprising); }
    double BaseAttributeHurt() const { return GetBaseAttributeByIndex(CONST_COMMON::BASEATTRIBUTEINDEX_Hurt); }
    double BaseAttributeFightingPower() const {
        return GetBaseAttributeByIndex(CONST_COMMON::BASEATTRIBUTEINDEX_FightingPower);
    }
    // The second set, which the inspector of other players writes.
    const QList<double>& BaseAttributesCopy() const { return FBaseAttributesCopy; }
    void SetBaseAttributesCopyByIndex(quint32 index, double value) { Put(FBaseAttributesCopy, index, value); }

    // By FIRSTATTRIBUTERATEINDEX_*: whole numbers, and how much each grows.
    double GetFirstAttributeByIndex(quint32 index) const { return FFirstAttributes.value(index); }
    void SetFirstAttributeByIndex(quint32 index, double value) { Put(FFirstAttributes, index, Numbers::ToUInt(value)); }
    double FirstAttributePower() const { return GetFirstAttributeByIndex(CONST_COMMON::FIRSTATTRIBUTERATEINDEX_Power); }
    double FirstAttributeIntelligence() const {
        return GetFirstAttributeByIndex(CONST_COMMON::FIRSTATTRIBUTERATEINDEX_Intelligence);
    }
    double FirstAttributeAgile() const { return GetFirstAttributeByIndex(CONST_COMMON::FIRSTATTRIBUTERATEINDEX_Agile); }
    double FirstAttributeHealth() const {
        return GetFirstAttributeByIndex(CONST_COMMON::FIRSTATTRIBUTERATEINDEX_Health);
    }
    double GetFirstAttributeRateByIndex(quint32 index) const { return FFirstAttributesRate.value(index); }
    void SetFirstAttributeRateByIndex(quint32 index, double value) { Put(FFirstAttributesRate, index, value); }
    double FirstAttributePowerRate() const {
        return GetFirstAttributeRateByIndex(CONST_COMMON::FIRSTATTRIBUTERATEINDEX_Power);
    }
    double FirstAttributeIntelligenceRate() const {
        return GetFirstAttributeRateByIndex(CONST_COMMON::FIRSTATTRIBUTERATEINDEX_Intelligence);
    }
    double FirstAttributeAgileRate() const {
        return GetFirstAttributeRateByIndex(CONST_COMMON::FIRSTATTRIBUTERATEINDEX_Agile);
    }
    double FirstAttributeHealthRate() const {
        return GetFirstAttributeRateByIndex(CONST_COMMON::FIRSTATTRIBUTERATEINDEX_Health);
    }

    // What the hero wears, by slot.
    TCollectionInventory& EquipmentsMounted() { return FEquipmentsMounted; }
    TCollectionInventory& TalismansMounted() { return FTalismansMounted; }
    TCollectionInventory& AccessoryMounted() { return FAccessoryMounted; }
    TCollectionInventory& MedalsMounted() { return FMedalsMounted; }
    const QList<Ref<TBloodFeteSingle>>& BloodFeteMounted() const { return FBloodFeteMounted; }
    const QList<Ref<TabooDataCell>>& TabooMounted() const { return FTabooMounted; }

protected:
    template <class T> static void Put(QList<T>& list, quint32 index, T value) {
        if (index > list.size()) throw Failure(u"There is no attribute %1"_s.arg(index));
        if (index == list.size()) list.append(value);
        else list[index] = value;
    }

    TSkills FSkillsCopy;
    quint32 FPotentialLv = 0;
    QList<double> FBaseAttributes = QList<double>(CONST_COMMON::CAPACITY_BaseAttributes);
    QList<double> FBaseAttributesCopy = QList<double>(CONST_COMMON::CAPACITY_BaseAttributes - 2);
    QList<quint32> FFirstAttributes = QList<quint32>(CONST_COMMON::CAPACITY_FirstAttributes);
    QList<double> FFirstAttributesRate = QList<double>(CONST_COMMON::CAPACITY_FirstAttributesRate);
    TCollectionInventory FEquipmentsMounted{CONST_CHARACTER::CAPACITY_EquipmentsMounted};
    TCollectionInventory FTalismansMounted{CONST_CHARACTER::CAPACITY_TalismansMounted};
    TCollectionInventory FAccessoryMounted{CONST_CHARACTER::CAPACITY_AccessoryMounted};
    TCollectionInventory FMedalsMounted{CONST_CHARACTER::CAPACITY_MedalsMounted};
    QList<Ref<TBloodFeteSingle>> FBloodFeteMounted;
    QList<Ref<TabooDataCell>> FTabooMounted;
};

// A hero: the player's own character, one that fights with it, or one of another player. It goes by its row in the
// tables of heroes.
class THero : public TPooled<TEntity>, public THeroState {
public:
    static constexpr quint32 INDEX_Station_Front = 1;
    static constexpr quint32 INDEX_Station_Middle = 2;
    static constexpr quint32 INDEX_Station_After = 3;

    void Reset(); // all but its number

    quint32 StandPositionWithProfession() const; // INDEX_Station_*
    qint32 PotentialIncrement() const;

    // Texts for any level; they don't depend on the hero.
    static QString GetLevelStrByLevel(quint32 level);
    static QString GetLevelStrByLevelLineFeed(quint32 level);
    static QString GetOnlyLevelStrByLevel(quint32 level); // plain below the first reincarnation
    static QString GetOnlyLevelStrByLevelCopy(quint32 level) { return GetOnlyLevelStrByLevel(level); }
    // Texts for a potential level, as this hero would show it.
    QString GetQianNengLevelStr(qint32 level) const;
    QString GetQianNengOnlyLevelStr(qint32 level) const;
    QString GetQianNengOnlyLevelStrCao(qint32 level) const;

    // The level that the hero would have after its first, second or third reincarnation.
    quint32 GetOneTurnLevel() const;
    quint32 GetTwoTurnLevel() const;
    quint32 GetThreeTurnLevel() const;

    Ptr<TSkill> SkillActivedByID(quint32 identifier) const { return Skills.GetSkillByIdentifier(identifier); }
    // The skills of one category, and the mounted one; 0 takes all. Without duplicates only the highest grades of a
    // group stay.
    const TSkills& SkillsCopy() const { return FSkillsCopy; }
    void SetCopySkillsByIndex(qint32 category, bool withoutDuplicates = false);

    void AddBloodFete(TBloodFeteSingle* item); // fills it by its row, unless it is worn already
    void DeleteBloodFete(quint32 high, quint32 low);
    Ptr<TBloodFeteSingle> GetBloodFeteById64(quint32 high, quint32 low) const;

    void AddTaboo(TabooDataCell* cell);     // or counts one more of a skill that is there
    void AddTabooCopy(TabooDataCell* cell); // or takes over the count; 0 removes it
    void DeleteTabooById(quint32 identifier);

    // Suits. Whoever changes what the hero wears counts anew, for each worn piece.
    quint32 GetSuitCountByEquipment(const TEquipment& piece);
    void SetSuitCount(TEquipment& piece, qint32 count);
    QMap<qint32, qint32> GroupEpicEquipmentCountByLevel(const TEquipment& piece, bool eight = false); // by grade
    TSuitGrades GetSuitCountByEpicEquipment(const TEquipment& piece);
    TSuitGrades GetEightsuitCountByEpicAccessory(const TEquipment& piece);
    void SetSuitObject(TEquipment& piece, const TSuitGrades& grades) { piece.SuitObject = grades; }

private:
    template <class F> void ForEachWornWith(const TEquipment& piece, F&& visit);
};
