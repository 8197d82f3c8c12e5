/*
 * Takes sweeps from the server's packets to their windows. A mission's sweep is shown by
 * FAutoNodal, which the first OpenAutoInfo makes; what comes before that waits in FContinue and
 * FAutoBattleReport until ResumeSweep hands it over. ShowSweep swaps this window for the small
 * sign, whose text LogicsPerform_Sweep keeps current. A camp's sweep has its own window,
 * FAutoNodalFB, and CampSweepOnEnd shows the result once both it and the end of the sweep are
 * there.
 */
#include "Foundation/Timing/TTimingCore.h"
#include "Logics/DatebaseVO/VO/EnemyRows.h"
#include "Logics/DatebaseVO/VO/WorldRows.h"
#include "Processors/Game/Lobby/City/WorldMap/TProcessorWorldMap.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Processors/Game/Lobby/TProcessorLobby.h"
#include "Resources/Constants/CONST_BATTLE.h"
#include "Resources/Strings/STRING_WORLDMAP.h"
#include "Utilities/TGameUtil.h"

using namespace STRING_WORLDMAP;

namespace {
// How many groups of the mission have each enemy.
TNodalAutoMonsterInfo Summary(quint32 mission, quint32 city) {
    TNodalAutoMonsterInfo info;
    info.CurAutoMissionId = mission;
    info.CurAutoCityId = city;
    const auto row = FindRow<TBlockPoint>(mission);
    // Missing rows count as empty lists, so an unknown mission still gives its ids, but no
    // monsters.
    for (const quint32 army : row ? row->Armys : QList<quint32>()) {
        const auto group = FindRow<TEnemyArmy>(army);
        for (const quint32 enemy : group ? group->EnemyIdVect : QList<quint32>()) {
            // Each enemy gets one entry however often it occurs: groups of 7, 8 and of 7 give 7 a
            // count of 2 and 8 a count of 1.
            const auto known = std::ranges::find(info.HootMonster, enemy, &TMonster::Identifier);
            if (known != info.HootMonster.end()) {
                ++(*known)->MonsterCount;
                continue;
            }
            const auto monster = SLogicsCore->PoolCampaign()->AcquireMonster(enemy);
            const auto level = FindRow<TEnemy>(enemy);
            monster->MonsterLevel = level ? level->Level : 0;
            monster->MonsterCount = 1;
            info.HootMonster += monster;
        }
    }
    return info;
}
} // namespace

void TProcessorWorldMap::SweepDispatch(const Skin& skin) {
    // A skin may lack the sign. FAutoBattle then stays null, and ShowSweep and LogicsPerform_Sweep
    // pass over it.
    if (!skin.Has(u"mc_autoBattle"_s)) return;
    skin.Clip(u"mc_autoBattle"_s, FAutoBattle);
    skin.Text(u"mc_autoBattle/tf_info"_s, FAutoBattleInfo);
    skin.Button<&TProcessorWorldMap::OnLookAutoBattle>(u"mc_autoBattle/btn_look"_s);
    FAutoBattle->SetVisible(false);
}

void TProcessorWorldMap::AutoBattleMainUISet(bool on) {
    if (const auto lobby = Feature<TProcessorLobby>()) lobby->ProcessorOnAutoBattleMainUISet(on);
}

void TProcessorWorldMap::OnEnterAutoBattle() {
    OnLookAutoBattle();
    const auto lobby = Feature<TProcessorLobby>();
    // Opened only if another plate is active, so the map isn't opened a second time over itself.
    if (!lobby || lobby->ActivePlate() != this) Open<TProcessorWorldMap>();
}

void TProcessorWorldMap::OpenAutoInfo(quint32 mission, quint32 city) {
    // A running sweep keeps its window and its mission; the new request ends with a text.
    if (FAutoNodal && FAutoNodal->IsAutoBattle()) return EffectGenerateText(STRINGS_AutoBattle);
    // The window is made once and used again for later sweeps, so its callbacks are bound only
    // here.
    if (!FAutoNodal) {
        FAutoNodal = Create<TAutoNodal>(this);
        FAutoNodal->OnPay = Bind<&TProcessorWorldMap::Pay>(this);
        FAutoNodal->OnSmallAutoBattle = Bind<&TProcessorWorldMap::OnSmallAutoBattle>(this);
        FAutoNodal->OnTurnBackWorldMap = Bind<&TProcessorWorldMap::AutoBattleMainUISet>(this);
    }
    FAutoNodal->OpenWindow(Summary(mission, city));
    FNodalChoose->SetVisible(false);
    ShowSweep(true);
}

// The window, with the player's card and the chat beside it, or the small sign in its place.
void TProcessorWorldMap::ShowSweep(bool window) {
    // Window and sign are never both visible after this. Either may not exist yet.
    if (FAutoNodal) FAutoNodal->SetVisible(window);
    if (FAutoBattle) FAutoBattle->SetVisible(!window);
    AutoBattleMainUISet(window);
}
void TProcessorWorldMap::OnSmallAutoBattle() { ShowSweep(false); }
void TProcessorWorldMap::OnLookAutoBattle() { ShowSweep(true); }

// Its window is as the player has left it.
void TProcessorWorldMap::RestoreSweep() {
    if (FAutoNodal && FAutoNodal->IsAutoBattle())
        SLogicsCore->Character()->RoleSencePosition = CONST_COMMON::SCENEPOSITION_BATTLESENCE_AUTO;
}

// After a new login. Its window opens only with the results of one that has ended meanwhile.
void TProcessorWorldMap::ResumeSweep() {
    // Taking the mission out leaves 0 behind, so that a sweep is resumed only once.
    const quint32 mission = std::exchange(FContinue.MissionId, 0);
    if (mission) {
        OpenAutoInfo(mission);
        // The window must know the sweep before the report below is given to it.
        FAutoNodal->ContinueAutoBattleCount(FContinue.Count, FContinue.StartTime, FContinue.Fast);
    }
    // The stored report is emptied as it is handed over. Without a window it stays where it is.
    if (FAutoBattleReport && FAutoNodal) FAutoNodal->AutoBattleInfo(*std::exchange(FAutoBattleReport, {}));
    // Asked last, since the report may have ended the sweep: one that still runs shrinks to the
    // sign, a finished one keeps its window open.
    if (mission && FAutoNodal->IsAutoBattle()) OnSmallAutoBattle();
}

void TProcessorWorldMap::LogicsPerform_Sweep() {
    if (!FAutoBattle || !FAutoBattle->Visible()) return;
    const qint32 left = FAutoNodal ? FAutoNodal->TotleTimer() : 0;
    const QString text = left > 0 ? STRINGS_AutoBattle + TGameUtil::fomatTime(left) : QString(STRINGS_AutoBattleEnd);
    // This runs again and again, so the text is set only when it has changed.
    if (FAutoBattleInfo->Text() != text) FAutoBattleInfo->SetText(text);
}

void TProcessorWorldMap::PacketPerform_SC_ContinueAutoInfo(TPacket& packet) {
    FContinue = ReadRecord<TContinueAutoPacket>(packet.Data());
    // With the start noted, the next report counts as the same sweep and doesn't set FSweepRuns
    // back to 0, which would lose the -1 below.
    FSweepStart = FContinue.StartTime;
    FSweepRuns = -1;
    // The expected end in server time: a start of 1000, a CostTime of 60 and 10 runs give 1600.
    SLobbyNews->Sweep.Tell(true, FContinue.StartTime + quint32(TNodalAutoMonsterInfo().CostTime) * FContinue.Count);
    Open<TProcessorWorldMap>();
}

void TProcessorWorldMap::PacketPerform_SC_AutoBattleInfo(TPacket& packet) {
    const auto report = packet.Read<TAutoBattlePacket>();
    const auto runs = qint32(report.Runs.size());
    // A different start means a new sweep, whose runs are counted from 0.
    if (std::exchange(FSweepStart, report.StartTime) != report.StartTime) FSweepRuns = 0;
    // Reports hold all runs so far, so only the difference is told: 5 runs after 3 tell 2. At -1
    // nothing is told, and the number is just taken over.
    if (FSweepRuns >= 0 && runs > FSweepRuns) SLobbyNews->Won.Tell(report.MissionId, runs - FSweepRuns);
    FSweepRuns = runs;
    if (!FAutoNodal) {
        // A later report may replace this one without loss, as it repeats the earlier runs.
        FAutoBattleReport = report;
        return;
    }
    FAutoNodal->AutoBattleInfo(report);
    // The remaining time is asked for after the window has taken in the report, so that the end
    // told here fits it.
    SLobbyNews->Sweep.Tell(true, STimingCore->GetServerTick() + quint32(FAutoNodal->TotleTimer()));
}

// Camps.

void TProcessorWorldMap::PacketPerform_SC_AutoBattleFBInfo(TPacket& packet) {
    if (FCampChoose) FCampChoose->Updata();
    if (!Succeeded(packet)) return;
    if (!FAutoNodalFB) {
        FAutoNodalFB = Create<TAutoNodalFB>(this);
        FAutoNodalFB->OnEndAutoCamp = Bind<&TProcessorWorldMap::CampSweepOnEnd>(this);
        FAutoNodalFB->BackFunction = [this] { FCampChoose->Updata(); };
    }
    // Each report brings only the runs since the last one, so all of them must be passed on, also
    // while the window is open.
    FAutoNodalFB->AutoBattleInfo(packet.Data());
    if (!FAutoNodalFB->Visible()) FAutoNodalFB->OpenWindow();
}

void TProcessorWorldMap::CampSweepOnEnd() {
    // Clearing the flag shows a result once, whichever of the two callers comes first.
    if (!std::exchange(FIsPass, false)) return;
    FPassNodalWindow->ShowWindows();
    AddChild(FPassNodalWindow);
}

// The result comes before or after the end of the sweep.
void TProcessorWorldMap::PacketPerform_SC_Assessment(TPacket& packet) {
    const auto passed = ReadRecord<TAutoAssessmentPacket>(packet.Data());
    if (!FPassNodalWindow) FPassNodalWindow = Create<TPassNodalWindow>(this);
    FPassNodalWindow->SetPassNodalWindow(passed.BattleType, quint32(passed.StageId), passed.Stars);
    FIsPass = true;
    // If the sweep has already ended, its callback will not come for this result, so it is shown
    // now; otherwise it waits for OnEndAutoCamp.
    if (FAutoNodalFB && FAutoNodalFB->StatusEnd()) CampSweepOnEnd();
    TNodal& nodal = *SLogicsCore->Nodal();
    if (passed.BattleType == CONST_BATTLE::BattleType_Nodal)
        nodal.SetMissionStarByID(quint32(passed.StageId), passed.Stars);
    if (passed.BattleType != CONST_BATTLE::BattleType_Camp) return;
    nodal.SetCampStarByID(quint32(passed.StageId), passed.Stars);
    // Only camps are told here, since the runs of a mission's sweep are told from its reports and
    // would count twice.
    SLobbyNews->Won.Tell(quint32(passed.StageId), 1);
}

void TProcessorWorldMap::PacketPerform_SC_ChestRet(TPacket& packet) {
    // Without a result window there is nothing to show the chest in, and the answer is dropped.
    if (FPassNodalWindow) FPassNodalWindow->PacketProcess(&packet);
}
