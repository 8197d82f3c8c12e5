/*
 * Plays one duel on a battle stage of its own. SetBattleInfo makes the leaders' report and marks
 * the fight as open, and StartBattle hands that report to the stage. The end of the stage and a
 * failed start both come to OnEndBattle, which tells the owner once. SetBattleInfo must come
 * first, because the other steps and the getters read the reports without a check.
 */
#include "Processors/Game/Battle/Lines/TBattleLine.h"

#include "Processors/Game/Battle/Lines/LeaderReport.h"
#include "Processors/Game/Battle/TBattleStage.h"

void TBattleLine::Construct(TUIComponent* parent) {
    TProcessor::Construct(parent);
    FBattleStage = Create<TBattleStage>(this, true);
    FBattleStage->OnEndBattle = [this](auto*) { OnEndBattle(); };
    SetResourcesState(RESOURCESSTATE_Ready);
}

void TBattleLine::SetBattleInfo(TBattleInfo* report, quint32 battleType, const QList<quint32>& leaders) {
    FBattleStage->Reset();
    FBattleInfo = report;
    FFightReport = MakeFightReport(*report, battleType, leaders);
    FInFight = true;
}

QString TBattleLine::LeaderName(qint32 camp) const {
    // The inner loop returns at the first record it meets, so the whole report is asked only if
    // the side has no leader.
    for (const auto& report : {FFightReport, FBattleInfo})
        for (const auto& role : (camp == 0 ? report->PlayerInfo_1 : report->PlayerInfo_2).RoleBattleInfos)
            return role->RoleName;
    return {};
}

void TBattleLine::StartBattle() {
    const bool complete =
        !FFightReport->PlayerInfo_1.RoleBattleInfos.isEmpty() && !FFightReport->PlayerInfo_2.RoleBattleInfos.isEmpty();
    // What can't be played still has to end, or the wave would wait for it for good.
    const bool plays = complete && Guarded("Battle line", [this] { FBattleStage->CreditCommandList(FFightReport); });
    if (!plays) OnEndBattle();
}

void TBattleLine::SkipBattle() { FBattleStage->ButtonSkipOnClick(); }

void TBattleLine::SetVisible(bool visible) {
    TProcessor::SetVisible(visible);
    if (FBattleStage) FBattleStage->SetVisible(visible);
}

void TBattleLine::OnEndBattle() {
    // Cleared before the call: a second end stays silent, and the owner already finds this line
    // out of the fight when it looks for others still fighting.
    if (std::exchange(FInFight, false) && EndFight) EndFight(this);
}
