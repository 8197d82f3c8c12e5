/*
 * Declares the rows of the two festivals as plain data, each tied to its table by the resource id
 * given to TRow. Numbers start at 0 and texts empty, so a member has a defined value even before
 * Fields has run.
 */
#pragma once

#include "Logics/DatebaseVO/TDatebaseVO.h"

// A team to bet on.
struct TWorldCupVo1 : TRow<CONST_DATEBASEVO::RESOURCEID_WorldCup1> {
    QString name;
    qint32 flag = 0, odds = 0, min = 0, max = 0;
    // These are texts, deadline included, while TWorldCupVo2 holds its deadline as a number.
    // Convert before comparing the two.
    QString starttime, endtime, deadline, group;
    void Fields(FieldVisitor& v) override;
};

// A match.
struct TWorldCupVo2 : TRow<CONST_DATEBASEVO::RESOURCEID_WorldCup2> {
    qint32 hometeam = 0, guestteam = 0, matchday = 0, deadline = 0, win = 0, draw = 0, defeat = 0, single = 0, max = 0,
           results = 0;
    QString score, currency;
    qint32 awardtime = 0, page = 0;
    void Fields(FieldVisitor& v) override;
};

// What the winnings buy.
struct TWorldCupVo3 : TRow<CONST_DATEBASEVO::RESOURCEID_WorldCup3> {
    qint32 item = 0, num = 0, price = 0, personallimit = 0, servicelimit = 0;
    void Fields(FieldVisitor& v) override;
};

// An exchange of the festival.
struct TNewSpring2018Config1 : TRow<CONST_DATEBASEVO::RESOURCEID_NewSpring2018Config1> {
    qint32 bigType = 0;
    QString remark;
    qint32 id = 0, limit = 0, level = 0, needScore = 0;
    QString items;
    void Fields(FieldVisitor& v) override;
};

// An offer of the festival.
struct TNewSpring2018Config2 : TRow<CONST_DATEBASEVO::RESOURCEID_NewSpring2018Config2> {
    // bigType is a qint32 in TNewSpring2018Config1 as well, so the two can be compared directly.
    qint32 id = 0, bigType = 0;
    QString startTime, endTime, name, houduan, qianduan, orgPrice, dadao, jifeng, photo, chongzhi;
    void Fields(FieldVisitor& v) override;
};
