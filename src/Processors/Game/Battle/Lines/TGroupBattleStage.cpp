/*
 * Turns the server's packets for a league battle into what the base stage plays.
 * SetGroupBattleType fills names, leaders and faces, SetGroupBattleInfor appends one wave to
 * FTurnReports and calls BeginBattle, and SetGroupBattleReward stores the result that ShowEnd
 * later reads to choose between the two end windows. The packet methods use windows made in
 * ConstructWindow, and ShowEnd those from ConstructEnd, so both have to have run by then.
 */
#include "Processors/Game/Battle/Lines/TGroupBattleStage.h"

#include "Logics/DatebaseVO/VO/InstanceRows.h"
#include "Logics/GroupBattle/BattlePackets.h"
#include "Logics/GroupBattle/TGroupBattleData.h"
#include "Logics/Streamization/Battle/TUnstreamizerBattleRepot.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Battle/Lines/TGroupBattleWindow.h"
#include "Processors/Game/Battle/Lines/TGroupBattleWindowLost.h"
#include "Processors/Game/Battle/Lines/TGroupBattleWindowWin.h"
#include "Rendering/Overlayers/TOverlayers.h"
#include "Resources/Constants/CONST_BATTLE.h"
#include "Resources/Constants/CONST_MODULES.h"

using namespace CONST_GROUPBATTLE;
using CONST_MODULES::MODULE_GroupBattle;

// Defined here because the header only forward-declares the window classes held by Ref, while
// their full types are included in this file.
TGroupBattleStage::TGroupBattleStage() = default;
TGroupBattleStage::~TGroupBattleStage() = default;

void TGroupBattleStage::Construct(TUIComponent* parent) { TBattleLinesStage::Construct(parent, MODULE_GroupBattle); }

Ref<TBattleLinesWindow> TGroupBattleStage::ConstructWindow() {
    FGroupBattleWindow = Create<TGroupBattleWindow>(this);
    return FGroupBattleWindow;
}

QString TGroupBattleStage::SceneClass() const { return CONST_BATTLE::RESOURCE_ClassName_GroupBattle_Main; }

void TGroupBattleStage::ConstructEnd() {
    FGroupBattleWindowWin = MakeEnd<TGroupBattleWindowWin>();
    FGroupBattleWindowLost = MakeEnd<TGroupBattleWindowLost>();
    FOverlayers = Create<TOverlayers>(this, MODULE_GroupBattle);
    FOverlayers->IsMeOrOthers = false;
    // The window only passes on what the pointer does over its slots; the overlay that shows the
    // item is held by the stage.
    FGroupBattleWindowWin->SlotsOnMove = [this](TInventory& item) { FOverlayers->ShowItem(item); };
    FGroupBattleWindowWin->SlotsOnOut = Bind<&TOverlayers::HideItem>(FOverlayers.Get());
}

void TGroupBattleStage::LoadingBegins() {
    if (OnInitGroupBattle) OnInitGroupBattle();
}

void TGroupBattleStage::SetGroupBattleType(ByteBuffer& body) {
    const auto battle = ReadRecord<TLeagueBattle>(body);
    // Whatever is not BattleType_PVP is taken as BattleType_PVE.
    FBattleType = battle.Type == BattleType_PVP ? BattleType_PVP : BattleType_PVE;
    QList<quint32> players, enemies;
    FPlayerNames.clear();
    FEnemyNames.clear();
    FLeaderIds.clear();
    const TRoomPlayers& room = SLogicsCore->GroupBattleData()->RoomDetailInfo.RoomPlayers;
    for (qint32 seat = 0; seat < room.Count(); ++seat) {
        const auto player = room.GetRoomPlayerByIndex(seat);
        // A vacant seat still adds a 0 and an empty name, so that the index in both lists remains
        // the seat number.
        players += player ? player->PlayerHeadID : 0;
        FPlayerNames += player ? player->PlayerName : QString();
    }
    // Stays 0 against other players, or when the mission has no row. Against players the enemies
    // list stays empty too, which leaves the enemy seats without faces.
    quint32 background = 0;
    if (FBattleType == BattleType_PVE) {
        TMonsterInfo armies;
        armies.Fill(battle.MissionID);
        for (const TMonsterInfo::TLeader& leader : armies.Leaders) {
            FLeaderIds += leader.RoleID;
            FEnemyNames += leader.Name;
            enemies += leader.HeadID;
        }
        if (const auto mission = FindRow<TLeagueMapPve>(battle.MissionID)) background = mission->Map;
    }
    FGroupBattleWindow->SetPlayerHead(players, enemies, background);
}

// One that breaks off is played as far as it goes.
void TGroupBattleStage::SetGroupBattleInfor(ByteBuffer& body) {
    // Declared outside the guarded block so that the duels read before a failure survive it. A
    // duel joins the wave only after its report has been read whole: if the third of five breaks
    // off, two are played.
    TWave wave;
    Guarded("Battle report", [&] {
        // Limits a count that is too large; a zero or negative one reads no duel.
        const auto duels = std::min<qint32>(body.Read<qint16>(), MAX_COUNT);
        while (wave.size() < duels) {
            const auto head = ReadRecord<TLeagueDuel>(body);
            const auto duel = Create<TBattleInfo>();
            duel->GroupBattleData = {head.FightReportId, quint32(qint32(head.FightResult)), head.DefNpcId, head.AtkHp,
                                     head.DefHp};
            TUnstreamizerBattleRepot().Unstreamize(body, *duel);
            wave += duel;
        }
    });
    // An empty wave is not queued, yet BeginBattle is called all the same.
    if (!wave.isEmpty()) FTurnReports += wave;
    BeginBattle();
}

void TGroupBattleStage::SetGroupBattleReward(ByteBuffer& body) {
    // In this packet 0 means won.
    FWon = body.Read<qint8>() == 0;
    FGroupBattleRewardsVect.clear();
    // The rewards follow one another without separators, so SetData has to consume exactly one
    // record for the next to be read rightly.
    for (qint16 left = body.Read<qint16>(); left > 0; --left) {
        TGroupBattleRewards record;
        record.SetData(body);
        FGroupBattleRewardsVect += record;
    }
}

void TGroupBattleStage::ShowEnd() {
    if (!FWon) return FGroupBattleWindowLost->SetVisible(true);
    FGroupBattleWindowWin->SetVisible(true);
    FGroupBattleWindowWin->SetGroupBattleWinRewards(FGroupBattleRewardsVect);
}
