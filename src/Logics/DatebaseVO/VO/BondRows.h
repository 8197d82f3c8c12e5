/*
 * Declares two row types that keep their cells as read: numbers are unsigned and 0 until filled,
 * and the rest is text with no derived form.
 */
#pragma once

#include "Logics/DatebaseVO/TDatebaseVO.h"

// A level of a bond between heroes.
struct TFetters : TRow<CONST_DATEBASEVO::RESOURCEID_Fetters> {
    quint32 TeamId = 0, FriendLevel = 0;
    QString Combination, Name;
    quint32 Formation = 0;
    QString AddAttr, AddAttrPercent, Description;
    quint32 NeedExp = 0, ExpAll = 0, ExpTotal = 0, IsMystical = 0, LevelLimit = 0;
    void Fields(FieldVisitor& v) override;
};

// Heroes with a bond, in five steps.
struct TFettersTeam : TRow<CONST_DATEBASEVO::RESOURCEID_FettersTeam> {
    // TeamId is text here but a number in TFetters, so matching the two needs a conversion.
    QString TeamId, TeamName;
    quint32 FormationOne = 0;
    QString TeamOne, DescriptionOne;
    quint32 FormationDouble = 0;
    QString TeamDouble, DescriptionDouble;
    quint32 FormationTriple = 0;
    QString TeamTriple, DescriptionTriple;
    quint32 FormationUltra = 0;
    QString TeamUltra, DescriptionUltra;
    quint32 FormationPenta = 0;
    QString TeamPenta, DescriptionPenta;
    void Fields(FieldVisitor& v) override;
};
