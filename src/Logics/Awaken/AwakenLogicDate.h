#pragma once

#include "Logics/Awaken/AwakenDateCELL.h"

#include <array>

// Awakening: searches of three tiers find its items, of which three kinds can be exchanged. The plate sets what the
// tables configure, and the counts that the server tells.
class AwakenLogicDate {
public:
    static constexpr qint32 THREE = 3;
    using TThree = std::array<quint32, THREE>;
    using TCells = QList<Ref<AwakenDateCELL>>;

    // By tier: the low, the middle and the high one.
    TThree NextTimesVec{};                            // server time of the next free search
    TThree DanCiCountVec{}, PiLiangCountVec{};        // searches made: single ones, and many at once
    TThree DanCiMastCount{}, PiLiangDanCiMastCount{}; // how many there can be
    std::array<QList<quint32>, THREE> TanSuoCount;    // the first is the item that pays for a search
    qint32 GetDanCiMastCountByType(qint32 tier) const { return Of(DanCiMastCount, tier); } // 0 for any other tier
    qint32 GetPiLiangMastCountByType(qint32 tier) const { return Of(PiLiangDanCiMastCount, tier); }
    QList<quint32> GetArrByType(qint32 tier) const {
        return tier >= 0 && tier < THREE ? TanSuoCount[tier] : QList<quint32>();
    }
    quint32 GetDaoJuCountAtBeiBaoByType(qint32 tier) const; // such items in the backpack
    bool CheckStatus() const;                               // one of the searches is free

    // By the kind of exchange: made and used today, and how many there can be.
    TThree DangRiYiDuiHuanCount{}, DangRiYiShiYongDuiHuanCount{}, ChangeCountVec{};

    quint32 SuiPianId = 0; // the fragment
    qint32 DanRiMastCount = 0, PiLiangMastCount = 0;
    QList<quint32> TanSuoIdVec, TanSuoCountVec;
    qint32 TanSuoBtnIsCanClick = 0; // for the panel of searches

    // The bag. An unknown item is ignored.
    qint32 GetCountById(quint32 identifier) const;
    void AddBackPackageById(quint32 identifier, qint32 count = 1); // the new count; 0 removes it
    // Copies of the items of one type, or of all skills, as they are shown: in order, and by stacks. They last until
    // the next are made.
    const TCells& GetVectorByType(qint32 type, bool oneList = true);
    void CopyVector(const TCells& cells);                                    // not by stacks, like the next
    void CopyVectorBackAge();                                                // all skills
    static qint32 TotalClipType();                                           // how many items there are of type 2
    static qint32 GetClipIndexByID(quint32 identifier, const TCells& cells); // -1: none

    // What searches have found, the oldest first.
    qint32 BarCount = 0; // how many are kept
    const TCells& GetRewardTakeNotes() const { return FGetRewardTakeNotes; }
    void addGetRewardTakeNotesById(quint32 identifier, qint32 count = 1);
    void ClearRewardTakeNotes() { FGetRewardTakeNotes.clear(); }

private:
    static constexpr qint32 COUNT_Types = 4; // 1 and 2 are fragments, 3 and 4 skills
    static qint32 Of(const TThree& values, qint32 tier) { return tier >= 0 && tier < THREE ? qint32(values[tier]) : 0; }

    std::array<TCells, COUNT_Types> FBag;
    TCells FBackPackageVecCopy, FGetRewardTakeNotes;
};
