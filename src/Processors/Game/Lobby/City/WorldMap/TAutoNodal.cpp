/*
 * Drives the repeated sweep of one mission. OpenWindow sets the mission and the time for each run,
 * the buttons choose a count and send the request, and the server's reports set the running state.
 * SetRunning and Count both end in Update, which derives the buttons and the time text from
 * FRunning, FCount, FStart and FCostTime. Set those fields before calling either one, or the
 * window shows old values.
 */
#include "Processors/Game/Lobby/City/WorldMap/TAutoNodal.h"

#include "Foundation/Network/TNetworkCore.h"
#include "Foundation/Timing/TTimingCore.h"
#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/EnemyRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/DatebaseVO/VO/WorldRows.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Common/LobbyNews.h"
#include "Resources/Constants/CONST_CAMPAIGN.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Constants/CONST_NETWORK.h"
#include "Resources/Strings/STRING_WORLDMAP.h"
#include "Utilities/Rewards.h"
#include "Utilities/TGameUtil.h"

using namespace CONST_COMMON;
using namespace CONST_NETWORK;
using namespace STRING_WORLDMAP;

void TAutoNodal::Construct(TProcessorLobbyModule* plate) {
    TNodalWindow::Construct(plate, CONST_CAMPAIGN::RESOURCE_ClassName_AutoNodal);
}

void TAutoNodal::SkinDispatch(const Skin& skin) {
    skin.Text(u"TF_Name"_s, FName);
    skin.Text(u"TF_Enemies"_s, FEnemies);
    skin.Text(u"TF_Count"_s, FCountText);
    skin.Text(u"TF_Report"_s, FReport);
    skin.Button<&TAutoNodal::ButtonOnMinus>(u"BTN_Minus"_s, FMinus);
    skin.Button<&TAutoNodal::ButtonOnPlus>(u"BTN_Plus"_s, FPlus);
    skin.Button<&TAutoNodal::ButtonOnStart>(u"BTN_Start"_s, FStartButton);
    skin.Button<&TAutoNodal::ButtonOnStop>(u"BTN_Stop"_s, FStop);
    skin.Button<&TAutoNodal::ButtonOnFast>(u"BTN_Fast"_s, FFast);
    skin.Button<&TAutoNodal::ButtonOnSmall>(u"BTN_Small"_s);
    skin.Button<&TAutoNodal::ButtonOnClose>(u"BTN_Close"_s);
}

void TAutoNodal::OpenWindow(const TNodalAutoMonsterInfo& info) {
    FMission = info.CurAutoMissionId;
    FCostTime = info.CostTime;
    const auto mission = FindRow<TBlockPoint>(FMission);
    FName->SetText(mission ? mission->Name : QString());
    QStringList enemies;
    for (const auto& monster : info.HootMonster) {
        const auto row = FindRow<TEnemy>(monster->Identifier());
        // The higher level wins: an enemy of level 12 in a mission of level 15 is listed as 15.
        // Without a mission row the enemy's own level stands, as long as it is not negative.
        const qint32 level = std::max(monster->MonsterLevel, mission ? mission->Level : 0); // missions share enemies
        if (row) enemies += TUtilityString::Format(STRING_Enemy, row->Name, level, monster->MonsterCount);
    }
    FEnemies->SetText(enemies.join(u'\n'));
    FReport->SetText({});
    // Starts again from one run and refreshes the buttons and the time by way of Update.
    Count(1);
    SetVisible(true);
}

// On the map the player is in a scene of its own as long as it runs. He may have gone elsewhere.
void TAutoNodal::SetRunning(bool running) {
    // A reference, so the assignments below change the character itself. Each applies only if he
    // is in the matching scene; any other position is left alone.
    qint32& position = SLogicsCore->Character()->RoleSencePosition;
    if (running && position == SCENEPOSITION_WORLDMAP) position = SCENEPOSITION_BATTLESENCE_AUTO;
    if (!running && position == SCENEPOSITION_BATTLESENCE_AUTO) position = SCENEPOSITION_WORLDMAP;
    FRunning = running;
    Update();
}

void TAutoNodal::Update() {
    // The two buttons keep the count between 1 and COUNT_Max, and Count itself does not check it.
    // During a sweep the count is fixed, because the end time is worked out from it.
    FMinus.SetEnabled(!FRunning && FCount > 1);
    FPlus.SetEnabled(!FRunning && FCount < COUNT_Max);
    FStartButton.SetEnabled(!FRunning);
    FStop.SetEnabled(FRunning);
    FFast.SetEnabled(FRunning);
    // Before the start this is an estimate: 3 runs of 180 seconds show 540. Once it runs, it is
    // the time that is left.
    const qint32 seconds = FRunning ? TotleTimer() : FCount * FCostTime;
    const QString text = TUtilityString::Format(STRING_Runs, FCount, TGameUtil::fomatTime(seconds));
    // LogicsPerform comes here again and again while the sweep runs, so the field is touched only
    // when its text differs.
    if (FCountText->Text() != text) FCountText->SetText(text);
}

void TAutoNodal::Count(qint32 count) {
    FCount = count;
    Update();
}

qint32 TAutoNodal::TotleTimer() const {
    // Summed in 64 bits so that a large start time cannot wrap. Start 1000 with 3 runs of 180 ends
    // at 1540; at server time 1400 that leaves 140 seconds, and after 1540 it stays at 0.
    const qint64 end = qint64(FStart) + qint64(FCount) * FCostTime;
    return FRunning ? qint32(std::max<qint64>(0, end - STimingCore->GetServerTick())) : 0;
}

void TAutoNodal::LogicsPerform() {
    TNodalWindow::LogicsPerform();
    if (Visible() && FRunning) Update();
}

void TAutoNodal::ContinueAutoBattleCount(quint16 count, quint32 start, bool fast) {
    FCount = count;
    FStart = start;
    // A fast sweep is not treated as running. Otherwise the time left uses the seconds for each
    // run from the last OpenWindow, or 180 if there was none.
    SetRunning(!fast);
}

void TAutoNodal::AutoBattleInfo(const TAutoBattlePacket& report) {
    FMission = report.MissionId;
    FCount = report.Count;
    FStart = report.StartTime;
    QStringList lines;
    for (const TAutoRunPacket& run : report.Runs) {
        // Each run adds exactly one line, so the number of lines so far plus one is the number of
        // the run. The article is appended to that same line to keep this true.
        lines += TUtilityString::Format(STRING_Run, lines.size() + 1, run.Exp, run.Money);
        if (run.Article != 0) lines.last() += u", "_s + Rewards::Text({1, run.Article, run.Quantity});
    }
    // An end with fewer runs than were asked for counts as stopped: 3 of 5 gives the stopped text,
    // 5 of 5 the normal one.
    if (report.Ended) lines += report.Runs.size() < FCount ? STRING_Stopped : STRINGS_AutoBattleEnd;
    FReport->SetText(lines.join(u'\n'));
    FReport->SetScrollLine(FReport->LineCount());
    // Comes last because it refreshes the window from the count and start time taken over above.
    SetRunning(!report.Ended);
}

void TAutoNodal::ButtonOnStart() {
    if (SNetworkCore->Expect(PACKETID_SC_LOBBY_WorldMap_AutoBattleInfo))
        SNetworkCore->PacketSend(PACKETID_CS_LOBBY_WorldMap_AutoBattle, TAutoBattleRequest{FMission, quint16(FCount)});
}
void TAutoNodal::ButtonOnStop() { SNetworkCore->PacketSend(PACKETID_CS_LOBBY_WorldMap_StopAutoBattle); }
// For each minute that is left.
void TAutoNodal::ButtonOnFast() {
    constexpr qint32 MINUTE = 60;
    // Rounds up, so a minute that has begun is paid in full: 61 seconds cost 2 minutes, 60 cost 1,
    // and 0 cost nothing.
    const qint32 minutes = (TotleTimer() + MINUTE - 1) / MINUTE;
    TPurchase purchase{.Cost = minutes * ConfigValueOrNone(CONST_CONFIGVALUE::AUTO_TIME_GOLD).ToInt()};
    purchase.Text = TUtilityString::Format(STRING_Fast, purchase.Cost);
    OnPay(purchase, [] {
        if (SNetworkCore->Expect(PACKETID_SC_LOBBY_WorldMap_AutoBattleInfo))
            SNetworkCore->PacketSend(PACKETID_CS_LOBBY_WorldMap_GoldFastAutoBattle);
    });
}

void TAutoNodal::ButtonOnSmall() {
    if (OnSmallAutoBattle) OnSmallAutoBattle();
}

void TAutoNodal::ButtonOnClose() {
    // A running sweep cannot be closed, only made small, so the lobby is not told that it is over.
    if (FRunning) return ButtonOnSmall();
    SetVisible(false);
    if (OnTurnBackWorldMap) OnTurnBackWorldMap(false);
    SLobbyNews->Sweep.Tell(false, 0);
}
