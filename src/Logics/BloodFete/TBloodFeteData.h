#pragma once

#include "Logics/BloodFete/TBloodFeteSingle.h"
#include "Resources/Constants/CONST_BLOODFETE.h"

#include <array>

// The player's blood-fete items: those that masters were called for and that wait to be kept or sold (the numen bag),
// and those in the depot (the real bag). Heroes have those that they wear.
class TBloodFeteData {
public:
    static constexpr qint32 CONST_FIVE = 5;
    using TItems = QList<Ref<TBloodFeteSingle>>;

    // Set from the tables by the plate.
    qint32 CallCast = 0;                // of a summon
    QList<quint32> BodyLevel_OpenCount; // the level that opens each place on a hero
    qint32 BagCellOpened = 0;           // cells that are open from the start
    QList<quint32> BagCost_ByCount;     // to open further ones
    QList<qint32> CallCostPri;          // of a call at each master

    qint32 CallBloodFeteCountFree = 0; // free calls left
    bool CheckStatus() const { return CallBloodFeteCountFree > 0; }
    qint32 CallBtnCountFree = 0;         // 0: a summon costs half
    quint32 DebrisId = 0, DebrisNum = 0; // what is exchanged for items
    UInt64 Debris64int;
    qint32 MC_AutoSell_TaskIndex = 0, MC_AutoCompound_Task = 0; // the player's choices, which go with every call
    std::array<quint32, CONST_FIVE> FiveState{0, 1, 1, 1, 1};   // of the masters; 0: can be called
    void SetFiveStateByIndex(qint32 index, quint32 state) { FiveState.at(index) = state; }
    bool IsAutoClick = false;        // the player lets it go on by itself
    bool IsOneKeyBloodState = false; // and nothing speaks against it
    qint32 NewIndex = 0;             // of the last call
    QString NewName = u""_s;

    // The depot's cells: told as those that are locked, read as those that are not.
    quint32 BagFieldLocked() const {
        return CONST_BLOODFETE::PackageNum - std::min(FBagFieldLocked, CONST_BLOODFETE::PackageNum);
    }
    void SetBagFieldLocked(quint32 locked) { FBagFieldLocked = locked; }
    quint32 BagFieldIsOpen = 0;

    // Both bags. An item takes its values from its row when it comes in.
    const TItems& NumenBagBloodFete() const { return FNumenBag; }
    const TItems& RealBagBloodFete() const { return FRealBag; }
    void addNumenBagBloodFete(TBloodFeteSingle* item);
    void addRealBagBloodFete(TBloodFeteSingle* item); // the one that fills the depot stops the automatic calls
    Ref<TBloodFeteSingle> deleteNumenBagBloodFete(quint32 high, quint32 low); // gives what was removed
    qint32 deleteRealBagBloodFete(quint32 high, quint32 low);                 // gives its place; 0 also for none
    qint32 GetIndexByNumenBloodFete(quint32 high, quint32 low) const { return IndexOf(FNumenBag, high, low); }
    qint32 GetIndexByRealBloodFete(quint32 high, quint32 low) const { return IndexOf(FRealBag, high, low); } // -1: none
    Ptr<TBloodFeteSingle> GetBloodFeteById64Numen(quint32 high, quint32 low) const {
        return FNumenBag.value(IndexOf(FNumenBag, high, low));
    }
    Ptr<TBloodFeteSingle> GetBloodFeteById64Real(quint32 high, quint32 low) const {
        return FRealBag.value(IndexOf(FRealBag, high, low));
    }
    Ptr<TBloodFeteSingle> GetBloodFeteByNumenIndex(qint32 index) const { return FNumenBag.value(index); }
    Ptr<TBloodFeteSingle> GetBloodFeteByRealIndex(qint32 index) const { return FRealBag.value(index); }

private:
    static qint32 IndexOf(const TItems& items, quint32 high, quint32 low);

    TItems FNumenBag, FRealBag;
    quint32 FBagFieldLocked = 0;
};
