#pragma once

#include "Foundation/Common/TReferencedList.h"
#include "Foundation/Pools/TPoolAutomatic.h"
#include "Logics/DatebaseVO/Cells.h"

// Reports of fights.
template <class T> class TReports : public TReferencedList<T> {
public:
    void DeleteFirst() { this->DeleteAt(0); }
    void Delete(const T* report) {
        TReferencedList<T>::DeleteFirst([&](const T& each) { return &each == report; });
    }
    void KeepLast(qint32 count) {
        while (this->Count() > count) DeleteFirst();
    }
    void SortByTime() { // the oldest first
        this->Sort([](const T& a, const T& b) { return a.Time < b.Time; });
    }
};

// A fight of the player with somebody.
class TCrossServerReport : public TPooled<Object> {
public:
    QString Name; // the other one
    quint32 Time = 0;
    QString ReportID;
    bool IsWin = false;
    bool IsFight = false; // of the palace only, where it comes last
    template <class V> void Fields(V& v) { v("Name", Name)("Time", Time)("ReportID", ReportID)("IsWin", Flag(IsWin)); }
};

class TCrossServerReports : public TReports<TCrossServerReport> {
public:
    static constexpr qint32 CAPACITY = 5; // of the war
    Ptr<TCrossServerReport> GetCrossServerReportByIndex(qint32 index) const { return At(index); }
};

class TPoolCrossServerReport : public TPoolAutomatic {
public:
    Ref<TCrossServerReport> AcquireCrossServerReport() { return InstanceAcquire<TCrossServerReport>(); }

protected:
    void RegisterClasses() override { RegisterClass<TCrossServerReport>(); }
};
