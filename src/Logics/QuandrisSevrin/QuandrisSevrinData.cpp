/*
 * Keeps the privilege's level and works out what follows from it. SetCurLevel stores the level and
 * derives the experience bounds and rewards from the TNightPowerConfig rows. The queries by type
 * compare that stored level with the TNightPowerPrivilege rows on each call, so the level has to
 * be set before they mean anything. The requests only send packets and change nothing here.
 */
#include "Logics/QuandrisSevrin/QuandrisSevrinData.h"

#include "Foundation/Network/TNetworkCore.h"
#include "Foundation/Timing/TTimingCore.h"
#include "Logics/DatebaseVO/VO/NightPowerRows.h"
#include "Platform/Numbers.h"
#include "Resources/Constants/CONST_NETWORK.h"
#include "Resources/Constants/CONST_QuandrisSevrin.h"

#include <cmath>

namespace {
Ptr<TNightPowerConfig> RowOf(qint32 level) {
    return FindRow<TNightPowerConfig>(CONST_QuandrisSevrin::ConfigTimeValue + quint32(level));
}
// TypeValueArr holds the type first and the amount second. The rows left keep their order in the
// table, on which GetValueByTypeCopy depends.
QList<TNightPowerPrivilege*> Privileges(qint32 type) {
    auto rows = AllRows<TNightPowerPrivilege>();
    rows.removeIf([&](const TNightPowerPrivilege* row) { return row->TypeValueArr.value(0).ToInt() != type; });
    return rows;
}
qint32 ValueOf(const TNightPowerPrivilege& row) { return row.TypeValueArr.value(1).ToInt(); }
} // namespace

// When EndTime equals the server's tick, the privilege already counts as over.
bool QuandrisSevrinData::CheckStatus() const { return EndTime > STimingCore->GetServerTick() && !IsCanGetReward; }

void QuandrisSevrinData::SetCurLevel(qint32 level) {
    FCurLevel = level;
    const auto levels = AllRows<TNightPowerConfig>();
    const auto row = RowOf(level);
    if (!row) {
        // A level without a row takes only the deduction of the first row; the other derived
        // values stay as they were.
        if (!levels.isEmpty()) CurPoint = levels.first()->Deduction;
        return;
    }
    CurPoint = row->Deduction;
    OneDAY = quint32(row->DailyReward);
    CurNeedExp = quint32(row->Exp);
    CurLevelAllExp = quint32(row->AllExp);
    if (level <= 1) PerLevelAllExp = 0;
    else if (const auto before = RowOf(level - 1)) PerLevelAllExp = quint32(before->AllExp);
    // Counts on levels numbered from 1 without gaps. With 10 rows, level 10 stays at 10, so
    // NextLevelAllExp equals CurLevelAllExp.
    NextLevel = std::min(level + 1, qint32(levels.size()));
    const auto next = RowOf(NextLevel);
    if (!next) NextLevel = 0;
    NextLevelAllExp = next ? quint32(next->AllExp) : CurLevelAllExp;
    IsHighestLevel = NextLevel >= levels.size();
}

// A level that brings nothing new of this type gives 0, even if an earlier level granted some.
qint32 QuandrisSevrinData::GetValueByType(qint32 type) const {
    for (const TNightPowerPrivilege* row : Privileges(type))
        if (row->Needlevel == FCurLevel) return ValueOf(*row);
    return 0;
}

qint32 QuandrisSevrinData::GetMaxValueByType(qint32 type) const {
    qint32 most = 0;
    // An unknown state, 0, doesn't count as run out, so an activated privilege still grants its
    // amounts.
    if (OpenState == 0 || IsLongTime == STATE_RunOut) return most;
    for (const TNightPowerPrivilege* row : Privileges(type))
        if (row->Needlevel <= FCurLevel) most = std::max(most, ValueOf(*row));
    return most;
}

qint32 QuandrisSevrinData::GetValueByTypeCopy(qint32 type) const {
    qint32 latest = 0;
    // The last fitting row of the table wins, even with a smaller amount, and whether the
    // privilege runs doesn't matter. With 5 at level 1 and 3 at level 2, level 2 gives 3 here but
    // 5 from GetMaxValueByType.
    for (const TNightPowerPrivilege* row : Privileges(type))
        if (row->Needlevel <= FCurLevel) latest = ValueOf(*row);
    return latest;
}

QString QuandrisSevrinData::getArrByType(qint32 type) const {
    for (const TNightPowerPrivilege* row : Privileges(type))
        if (row->Needlevel == FCurLevel) return row->AddAttr;
    return u""_s;
}

// The server counts in just these steps: a share taken at once would differ by one now and then.
qint32 QuandrisSevrinData::GetExpByExp(qint32 exp) const {
    if (FCurLevel <= 1) return 0;
    // The experience passed in already contains the share, so it is divided out first. With 50
    // percent, 150 gives a factor of 1.5, a plain amount of 100 and a share of 50.
    const double factor = GetValueByType(TYPE_Experience) / 100.0 + 1;
    const qint32 plain = Numbers::ToInt(exp / factor);
    const double rate = factor - 1;
    // From level 2 on the share is at least 1, even where the level has no percentage.
    return std::max(Numbers::ToInt(std::ceil(plain * rate)), 1);
}

void QuandrisSevrinData::C_S_Privilege(qint32 type) const {
    SNetworkCore->PacketSend(CONST_NETWORK::PACKETID_CS_Dark_Bright_Privilege, quint32(type));
}
void QuandrisSevrinData::InitilizationBackFun() const {
    SNetworkCore->PacketSend(CONST_NETWORK::PACKETID_CS_Dark_Bright_Get_Info);
}
void QuandrisSevrinData::C_S_RenJie(qint32 count) const {
    SNetworkCore->PacketSendOnce(CONST_NETWORK::PACKETID_CS_Dark_Bright_addTems, quint32(count));
}
