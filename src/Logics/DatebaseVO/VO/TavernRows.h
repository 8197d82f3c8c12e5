#pragma once

#include "Logics/DatebaseVO/TDatebaseVO.h"

// Kinds of soul are counted from 3: blue, purple, gold and orange.

struct TTavernWarriorAwardSoul {
    quint32 Type = 0, Value = 0;
    template <class V> void Fields(V& v) { v("type", Type)("value", Value); }
};
struct TTavernPayConfigTypes {
    quint32 Type = 0;
    template <class V> void Fields(V& v) { v("type", Type); }
};

// A guest of the tavern, who plays against the main hero and can be recruited.
struct TTavernWarrior : TRow<CONST_DATEBASEVO::RESOURCEID_Tavern_Warrior> {
    qint32 Grade = 0;
    qint32 AwardId = 0; // the hero who is recruited
    qint32 ReturnType = 0, ReturnValue = 0;
    qint32 RecruitSoul = 0; // what that costs, in souls of the kind of Awardsouls
    QString RecruitName, WinDialogue, LoseDialogue, Awardsoul;
    void Fields(FieldVisitor& v) override;

    TTavernWarriorAwardSoul Awardsouls; // what a won game pays
    void Derive() override;
};

// A grade of the tavern.
struct TTavernGrade : TRow<CONST_DATEBASEVO::RESOURCEID_Tavern_Grade> {
    quint32 Level = 0, Page = 0;
    QString WineLv, PayConfigs, Vips;
    quint32 Preview = 0;
    QString Tips;
    quint32 IsTavern = 0, IsViolent = 0;
    void Fields(FieldVisitor& v) override;

    QList<qint32> WineLvs;
    Value PayConfigsVect, VipsVect; // lists or records
    void Derive() override;
};

// A way to pay in the tavern.
struct TTavernPayConfig : TRow<CONST_DATEBASEVO::RESOURCEID_Tavern_PayConfig> {
    QString Key, Types;
    qint32 Value = 0;
    QString Desc;
    void Fields(FieldVisitor& v) override;

    TTavernPayConfigTypes TypesVect;
    void Derive() override;
};

// A card of experience that the tavern sells for souls.
struct TExchangeExpCard : TRow<CONST_DATEBASEVO::RESOURCEID_Exchange_ExpCard> {
    quint32 Grade = 0, Item = 0;
    quint32 Quality = 0; // the kind of soul
    quint32 Value = 0;   // how many one card costs
    void Fields(FieldVisitor& v) override;
};

// A hero who can be drawn, with one list for each number of stars.
struct TDrawNinja : TRow<CONST_DATEBASEVO::RESOURCEID_DrawNinja> {
    qint32 Ninjaid = 0, Type = 0;
    QString Star1, Star2, Star3, Star4, Star5, Assess, Name;
    void Fields(FieldVisitor& v) override;

    QList<Value> StarVec1, StarVec2, StarVec3, StarVec4, StarVec5;
    void Derive() override;
};

// What so many drawn heroes give.
struct TDrawNinjaConfig : TRow<CONST_DATEBASEVO::RESOURCEID_DrawNinjaConfig> {
    qint32 ActivationNum = 0;
    QString AddAttribute, Topupgifts, Gifts;
    void Fields(FieldVisitor& v) override;

    QList<Value> AddAttributeVector, TopupgiftArr, GiftArr;
    void Derive() override;
};

// A hero in the archive of draws.
struct TDrawNinjaArchive : TRow<CONST_DATEBASEVO::RESOURCEID_DrawNinjaArchive> {
    QString Name, AddAttribute, Assess;
    void Fields(FieldVisitor& v) override;

    QList<Value> AddAttributeVector;
    void Derive() override;
};
