#pragma once

#include "Logics/DatebaseVO/TDatebaseVO.h"

// A level of the pet.
struct TBasePet : TRow<CONST_DATEBASEVO::RESOURCEID_BasePet> {
    quint32 NextId = 0;     // the next level
    qint32 ReviceCount = 0; // the big level, counted from 0
    qint32 Star = 0;        // the small level within it
    qint32 CanRevive = 0, LevelLimit = 0, NormalExp = 0, GoldExp = 0, NeedExp = 0, Power = 0, Agile = 0;
    qint32 Intelligence = 0, Life = 0;
    QString Images, Name;
    float AddRate = 0;
    quint32 NeedTransLv = 0; // its reincarnation: 0 none, 1 and 2 the first, 3 the second
    QString Item, Special;
    void Fields(FieldVisitor& v) override;

    QList<quint32> ImagesVect; // rows of TPetImage
    QList<Value> ItemArr, SpecialArr;
    void Derive() override;
};

// A look of the pet, by its texture.
struct TPetImage : TRow<CONST_DATEBASEVO::RESOURCEID_PetImage> {
    QString Name, Desc;
    qint32 Level = 0;
    QString LockDesc;
    qint32 HeadPic = 0; // the texture of the pet that walks through the city, for looks above 18101900
    void Fields(FieldVisitor& v) override;
};

// A kind of pet soul.
struct TPetMonster : TRow<CONST_DATEBASEVO::RESOURCEID_PetMonster> {
    QString Name;
    qint32 LevelLimit = 0;
    QString EffectName;
    void Fields(FieldVisitor& v) override;
};

// A step in the training of a pet soul.
struct TPetMonsterExp : TRow<CONST_DATEBASEVO::RESOURCEID_PetMonsterExp> {
    qint32 MonsterId = 0; // the row of TPetMonster
    qint32 MonsterLevel = 0, NeedExp = 0, GotExp = 0;
    QString AddValue;
    void Fields(FieldVisitor& v) override;

    quint32 AddType = 0, AddValues = 0;
    void Derive() override;
};
