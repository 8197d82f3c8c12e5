#pragma once

#include "Logics/NewMall/NewMallCellData.h"

#include <array>

// What the mall has on sale now. Offers of the types 1 to 5 and 7 come from the table and fill its six tabs; those of
// type 6 come from the server and fill its side.
class NewMallData {
public:
    using TCells = QList<Ref<NewMallCellData>>;

    quint32 OpenSeverTime = 0; // when the server was opened; some offers count their days from there

    void Initilization(); // adds what the table has on sale now
    void ClearVector();

    TCells& vc(qint32 type) { return FCells.at(type - 1); } // 1 to 7
    TCells* getArrByType(qint32 type); // of a tab, counted from 1: the sixth shows type 7. None for any other.

    void SetValueById(quint32 offer, qint32 count); // adds it, bought that many times
    void SetCountById(quint32 offer, qint32 count); // in the tabs. What can't be bought any more may vanish.
    void DeleteByNewMall(const NewMallCellData& cell);
    // The offer that sells an item, also when it isn't on sale. None when nothing sells it.
    static Ref<NewMallCellData> GetNewMallDateByPaream(qint32 item, qint32 count);
    qint32 GetSurplusByType(qint32 type) const; // offers that can be bought once, and weren't

    void UpdateSortOne() { Sort(1, 5); }
    void UpdateSortSix() { Sort(6, 7); }

private:
    static constexpr qint32 COUNT_Types = 7;
    static constexpr qint32 TYPE_Side = 6;

    static bool HasList(qint32 type) { return type >= 1 && type <= COUNT_Types; }
    bool IsOnSale(const TNewMall& offer) const;
    void Sort(qint32 from, qint32 to);

    std::array<TCells, COUNT_Types> FCells;
};
