/*
 * Works out where the player stands in the undertown from table rows, configured values and the
 * day's counters. The two setters turn stage numbers into rows, which the getters and the record
 * text then read. Practice layers are built on first use by UndertownPracticeListDataVector, and
 * both lookups go through it, so neither needs a call before it.
 */
#include "Logics/Undertown/TUndertownLogicData.h"

#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/Cells.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/DatebaseVO/VO/VipRows.h"
#include "Logics/TLogicsCore.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"

using namespace CONST_CONFIGVALUE;

void TUndertownLogicData::SetLastCustomsId(quint32 identifier) {
    FLastCustomsData = nullptr;
    // With 0 nothing has been passed and the first row is next; with 12 the last is row 12 and the
    // next row 13, so stage numbers must run without gaps.
    FCurCustomsData = AllRows<TDungeonsBattle>().value(0);
    if (identifier == 0) return;
    FLastCustomsData = FindRow<TDungeonsBattle>(identifier);
    FCurCustomsData = FindRow<TDungeonsBattle>(identifier + 1);
}

void TUndertownLogicData::SetHistoricHighsCustomsId(quint32 identifier) {
    FHistoricHighsCustomsData = FindRow<TDungeonsBattle>(identifier);
}

QString TUndertownLogicData::TheHighestCustomsClearanceRecord() const {
    const auto stages = AllRows<TDungeonsBattle>();
    // Counts by distance from the first stage: if that is 101 and the record 112, 112 - 101 + 1
    // gives 12.
    const qint32 passed = FHistoricHighsCustomsData && !stages.isEmpty()
                              ? FHistoricHighsCustomsData->Identifier() - stages.first()->Identifier() + 1
                              : 0;
    return u"%1/%2"_s.arg(passed).arg(stages.size());
}

quint32 TUndertownLogicData::GetRestCount() const {
    const auto vip = FindRow<TVipConfig>(SLogicsCore->Character()->VipLevel());
    const quint32 allowed = vip ? vip->DungeonsRefresh : 0;
    // The minimum keeps the unsigned result from wrapping: 3 resets used of 2 allowed leave 0.
    return allowed - std::min(RestCount, allowed);
}

quint32 TUndertownLogicData::OpenVipLevel() const {
    const auto levels = AllRows<TVipConfig>();
    const auto first =
        std::ranges::find_if(levels, [](const TVipConfig* level) { return level->DungeonsRefresh != 0; });
    // This is a position in the table, which equals the level only while the rows start at level 0
    // and skip none.
    return quint32(first - levels.begin());
}

// Widened to 64 bits so that the sum cannot overflow.
bool TUndertownLogicData::CheckLimitTimes() const { return qint64(BuyCount) + DefaultCount() > CostCount; }

void TUndertownLogicData::UndertownRewardListDeleteDataByTime(quint32 time) {
    auto& drops = UndertownRewardListDataVector;
    const auto drop = std::ranges::find(drops, time, &TUndertownRewardListData::DiaoLuoTime);
    if (drop != drops.end()) drops.erase(drop);
}

QList<TUndertownPracticeListData>& TUndertownLogicData::UndertownPracticeListDataVector() {
    // An empty list means not built yet; each new layer starts with nobody holding it.
    if (FUndertownPracticeListDataVector.isEmpty())
        for (TDungeonsPractise* layer : AllRows<TDungeonsPractise>())
            FUndertownPracticeListDataVector.append({.DungeonsPractiseData = layer});
    return FUndertownPracticeListDataVector;
}

Ptr<TUndertownPracticeListData> TUndertownLogicData::GetTUndertownPracticeListDataByLayer(quint32 layer) {
    // The result points into the list itself, so it must not be kept across changes to the list.
    for (auto& practice : UndertownPracticeListDataVector())
        if (quint32(practice.DungeonsPractiseData->Identifier()) == layer) return &practice;
    return nullptr;
}

Ptr<TUndertownPracticeListData> TUndertownLogicData::GetTUndertownPracticeListDataById64(quint32 identifier0,
                                                                                         quint32 identifier1) {
    // Both halves 0 find the first layer that nobody holds.
    for (auto& practice : UndertownPracticeListDataVector())
        if (practice.Identifier0 == identifier0 && practice.Identifier1 == identifier1) return &practice;
    return nullptr;
}

QList<quint32> TUndertownLogicData::Dungeons_Reset_Cost() const {
    const Value resets = ConfigValueOrNone(Undertown_0);
    QList<quint32> costs;
    // Only the second cell of each entry is the cost.
    for (const Value& reset : resets.AsList()) costs.append(reset[1].ToUInt());
    return costs;
}
quint32 TUndertownLogicData::FistZhanLingProtectTime() const { return Configured(Undertown_1); }
quint32 TUndertownLogicData::AttackProtectTime() const { return Configured(Undertown_2); }
qint32 TUndertownLogicData::SaoDangCostTime() const { return qint32(Configured(Undertown_3)); }
quint32 TUndertownLogicData::DefaultCount() const { return Configured(Undertown_4); }
QList<quint32> TUndertownLogicData::CountAndCost() const {
    return Cells::ListOrEmpty<quint32>(ConfigValueOrNone(Undertown_5));
}
