#pragma once

#include "Logics/DatebaseVO/TDatebaseVO.h"

#include <unordered_map>
#include <vector>

// The row class of each table. A table whose class isn't written yet has none, and is skipped.
class TRowClasses {
public:
    static const TRowClasses& All(); // what the files VO/*Rows.cpp add

    template <class... T> void Add() { (AddFor<T>(T::Table), ...); }
    template <class T> void AddFor(quint32 table) { // also for a further table of the same form
        if (!FMakers.emplace(table, [] { return Ref<TDatebaseVO>(Create<T>()); }).second)
            throw Failure(u"Table %1 has two row classes"_s.arg(table, 8, 16, QChar(u'0')));
    }

    Ref<TDatebaseVO> Make(quint32 table) const; // an empty row; none when there is no class
    std::vector<quint32> Tables() const;

private:
    std::unordered_map<quint32, Ref<TDatebaseVO> (*)()> FMakers;
};
