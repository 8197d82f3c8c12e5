/*
 * Keeps the player's standing between masters and disciples: his identity, the day's counts, his
 * master and his disciples. A disciple is known by two numbers together, and both finding and
 * deleting one go through IndexOf. Fields carries the whole state, disciples included, in a fixed
 * order.
 */
#pragma once

#include "Platform/Fields.h"
#include "Platform/Object.h"
#include "Resources/Constants/CONST_MENTORSHIP.h"

// A disciple of the player.
struct TDisciple {
    quint32 DiscipleID0 = 0, DiscipleID1 = 0;
    QString DiscipleName;
    quint32 DiscipleLevel = 0; // TSlaveGainExp
    quint32 InteractionCDTime = 0;
    quint32 StartWorkTime = 0, DrawTime = 0;
    quint32 AddUpExp = 0; // to be drawn
    quint32 DiscipleHeroID = 0;
    // The order here is what a reader or writer follows, so it must stay the same on both sides.
    template <class V> void Fields(V& v) {
        v("DiscipleID0", DiscipleID0)("DiscipleID1", DiscipleID1)("DiscipleName", DiscipleName);
        v("DiscipleLevel", DiscipleLevel)("InteractionCDTime", InteractionCDTime)("StartWorkTime", StartWorkTime);
        v("DrawTime", DrawTime)("AddUpExp", AddUpExp)("DiscipleHeroID", DiscipleHeroID);
    }
};

// Players arrest others to be their masters, and draw experience from them. This is how the player stands.
class TMentorship {
public:
    static constexpr qint32 CAPACITY_Disciples = 3;

    quint32 Identity = CONST_MENTORSHIP::IDENTITY_Freedom;
    quint32 TodayArrestCount = 0, TodayRescueCount = 0, TodayGetExp = 0;
    quint32 TodayInteractionCount = 0, TodaySOSCount = 0, TodayResistCount = 0;
    quint32 BoughtArrestCount = 0; // that he has paid for today, beside the usual ones
    // The player's master.
    quint32 MasterID0 = 0, MasterID1 = 0;
    QString MasterName;
    quint32 MasterLevel = 0, MasterHeroID = 0;
    QString MasterGuildName;
    quint32 InteractionCDTime = 0, StartWorkTime = 0; // the player's own
    QList<TDisciple> DiscipleList;

    // The pointer leads into DiscipleList itself, so changes through it reach the list. Don't keep
    // it: adding or deleting a disciple can move the entries.
    Ptr<TDisciple> GetDiscipleByID(quint32 id0, quint32 id1) {
        const qsizetype index = IndexOf(id0, id1);
        return index < 0 ? nullptr : &DiscipleList[index];
    }
    // A disciple who isn't there is no error; the list then stays as it is.
    void DeleteDiscipleByID(quint32 id0, quint32 id1) {
        const qsizetype index = IndexOf(id0, id1);
        if (index >= 0) DiscipleList.removeAt(index);
    }

    template <class V> void Fields(V& v) {
        v("Identity", Identity)("TodayArrestCount", TodayArrestCount)("TodayRescueCount", TodayRescueCount);
        v("TodayGetExp", TodayGetExp)("TodayInteractionCount", TodayInteractionCount);
        v("TodaySOSCount", TodaySOSCount)("TodayResistCount", TodayResistCount)("MasterID0", MasterID0);
        v("MasterID1", MasterID1)("MasterName", MasterName)("MasterLevel", MasterLevel);
        v("MasterHeroID", MasterHeroID)("MasterGuildName", MasterGuildName);
        v("InteractionCDTime", InteractionCDTime)("StartWorkTime", StartWorkTime)("DiscipleList", DiscipleList);
        // Comes last, after the disciples, although it is declared with the other counts. Moving
        // it up to them would shift what follows in the data.
        v("BoughtArrestCount", BoughtArrestCount);
    }

private:
    // Both halves must match: with disciples (5, 0) and (5, 1), looking for (5, 1) passes over the
    // first and gives 1. The type is signed so that -1 can stand for no match.
    qsizetype IndexOf(quint32 id0, quint32 id1) const {
        for (qsizetype i = 0; i < DiscipleList.size(); ++i)
            if (DiscipleList[i].DiscipleID0 == id0 && DiscipleList[i].DiscipleID1 == id1) return i;
        return -1;
    }
};
