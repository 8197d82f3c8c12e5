/*
 * Reads a battle report, two sides and then the turns, and afterwards sets the values that follow
 * from what was read: starting values of the roles, positions and counts in the turns.
 * StreamizeBattleRepot writes the same layout, so a change to the order here needs the same change
 * there.
 */
#include "Logics/Streamization/Battle/TUnstreamizerBattleRepot.h"

namespace {
void ReadSide(ByteBuffer& stream, TGroupRoleInfo& side) {
    ReadFields(stream, side);
    for (const auto& role : side.RoleBattleInfos) {
        role->Camp = side.Camp;
        role->SetCurHealth(role->CurHealth());
        role->ReportTotalHealth = role->TotleHealth;
        // Taken after CurHealth has gone through its setter, so it holds what the setter made of
        // the value.
        role->StartHealth = role->CurHealth();
        role->StartAnger = role->CurAnger;
    }
}

void Finish(TTurnInfo& turn) {
    turn.ActiveCount = qint32(turn.ActiveInfos.size());
    for (qint32 i = 0; i < turn.ActiveCount; ++i) {
        TActiveInfo& active = turn.ActiveInfos[i];
        active.Index = i;
        active.TargetCount = qint32(active.TargetInfos.size());
        for (qint32 k = 0; k < active.TargetCount; ++k) {
            TTargetInfo& target = *active.TargetInfos[k];
            target.Index = k;
            target.ReportTargetStatus = target.TargetStatus;
            target.ReportTargetStatus1 = target.TargetStatus1;
        }
    }
}
} // namespace

void TUnstreamizerBattleRepot::UnstreamizationPerform(ByteBuffer& stream, TBattleInfo& report, void*) {
    stream.ReadBytes(stream.Read<quint32>()); // a text for people
    ReadSide(stream, report.PlayerInfo_1);
    ReadSide(stream, report.PlayerInfo_2);
    report.TotleTurn = stream.Read<qint16>();
    // Checked before the list is read, as TotleTurn is its length. Zero passes and gives no turns.
    if (report.TotleTurn < 0) throw Failure(u"A battle report with fewer turns than none"_s);
    ReadList(stream, report.TotleTurn, report.TurnInfos);
    for (TTurnInfo& turn : report.TurnInfos) Finish(turn);
}

void StreamizeBattleRepot(ByteBuffer& stream, const TBattleInfo& report) {
    Wire<QString>::Write(stream, QString());
    WriteFields(stream, report.PlayerInfo_1);
    WriteFields(stream, report.PlayerInfo_2);
    // The count comes from the list itself, not from TotleTurn.
    Counted<qint16>::Write(stream, report.TurnInfos);
}
