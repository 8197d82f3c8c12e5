#pragma once

#include "Logics/DatebaseVO/Cells.h"
#include "Logics/DatebaseVO/TDatebaseVO.h"

// An entry of the album.
struct TArchive : TRow<CONST_DATEBASEVO::RESOURCEID_Archive> {
    QString Name;
    quint32 Icon = 0;
    QString SuitId;
    quint32 Type = 0; // the tab, from 1
    quint32 Amount = 0, Resolve = 0;
    QString AddAttribute;
    void Fields(FieldVisitor& v) override;

    // Empty for a cell that holds something else; broken JSON throws whenever it is asked for.
    const QList<Value>& SuitIdVector() const {
        return FSuitIds([&] { return Cells::Json(SuitId).AsList(); });
    }
    const QList<Value>& AddAttributeVector() const {
        return FAttributes([&] { return Cells::Json(AddAttribute).AsList(); });
    }

private:
    Lazy<QList<Value>> FSuitIds, FAttributes;
};

// A way to raise the album, in the order of the table.
struct TArchiveCofig : TRow<CONST_DATEBASEVO::RESOURCEID_ArchiveCofig> {
    quint32 Time = 0, Type = 0, Cost = 0, GetExp = 0;
    void Fields(FieldVisitor& v) override;
};

// What a tab of the album gives from so many entries on.
struct TArchiveDizoz : TRow<CONST_DATEBASEVO::RESOURCEID_ArchiveDizoz> {
    quint32 ActivationNum = 0;
    quint32 Type = 0; // the tab, from 1
    quint32 Formation = 0;
    QString AddAttribute; // `[[101,500]]`: attributes and their values
    void Fields(FieldVisitor& v) override;

    const QList<Value>& AddAttributeVector() const {
        return FAttributes([&] { return Cells::Json(AddAttribute).AsList(); });
    }

private:
    Lazy<QList<Value>> FAttributes;
};

// A level of the album, in the order of the table.
struct TArchiveUpgrade : TRow<CONST_DATEBASEVO::RESOURCEID_ArchiveUpgrade> {
    quint32 Level = 0, NeedExp = 0, AllExp = 0;
    quint32 AddAttribute = 0; // raises the sum of each attribute, in ten-thousandths
    void Fields(FieldVisitor& v) override;
};

// An emblem or a ring.
struct TEmblem : TRow<CONST_DATEBASEVO::RESOURCEID_Emblem> {
    qint32 Type = 0; // 1: an emblem with the picture Imageid, 2: one whose picture the player has, 3: a ring
    QString Name;
    qint32 Unlockcondition = 0; // of a ring: the effect that shows it
    qint32 UnlockType = 0;
    QString Tips;
    qint32 Imageid = 0;
    QString Error;
    QString AddAttribute; // `[[101,500]]`
    void Fields(FieldVisitor& v) override;

    QList<Value> AddAttributes;
    void Derive() override;
};

// A level of the emblem ring.
struct TEmblemRing : TRow<CONST_DATEBASEVO::RESOURCEID_EmblemRing> {
    qint32 Class = 0, Classlevel = 0;
    qint32 NeedExp = 0, AllExp = 0; // to the next level, and where this one starts
    QString Porperty;               // `[[101,500]]`, the same attributes in the same order on each level
    qint32 Resource = 0;
    void Fields(FieldVisitor& v) override;

    QList<Value> Porperties;
    void Derive() override;
    Ptr<TEmblemRing> NextEmblemRing() const { return NextRow(*this); }
};
