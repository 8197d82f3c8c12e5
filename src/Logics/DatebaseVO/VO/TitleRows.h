#pragma once

#include "Logics/DatebaseVO/TDatebaseVO.h"
#include "Logics/DatebaseVO/VO/Json/Bonuses.h"

// A title that a player can hold.
struct TTitleConfig : TRow<CONST_DATEBASEVO::RESOURCEID_TitleConfig> {
    QString Title, TitleDesc; // its name, and where it comes from
    quint32 TitleType = 0, VipLv = 0, UsrLv = 0;
    QString Time;
    quint32 Type = 0, ImageId = 0;
    QString AddValue;
    quint32 IsHide = 0;
    void Fields(FieldVisitor& v) override;

    QList<quint32> LastTime; // how long it can last
    QList<TAddValue> AddValues;
    void Derive() override;
};
