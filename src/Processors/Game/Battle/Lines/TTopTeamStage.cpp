/*
 * Gathers a battle between two teams from several packets and starts it when the result arrives.
 * SetTopTeamBattleType stores both teams and hands them to the window; SetTopTeamBattleInfor needs
 * those teams to tell who lost a duel, so it has to come after. Each duel goes into FTurnReports
 * under its wave, and SetTopTeamBattleReward keeps the rewards for ShowEnd before it calls
 * BeginBattle.
 */
#include "Processors/Game/Battle/Lines/TTopTeamStage.h"

#include "Logics/DatebaseVO/VO/HeroRows.h"
#include "Logics/Streamization/Battle/TUnstreamizerBattleRepot.h"
#include "Processors/Game/Battle/Lines/TTopTeamWindow.h"
#include "Processors/Game/Battle/Lines/TTopTeamWindowWin.h"
#include "Processors/Game/Battle/TBattleResources.h"
#include "Resources/Constants/CONST_BATTLE.h"
#include "Resources/Constants/CONST_MODULES.h"

namespace {
quint32 HeadOf(quint32 role) {
    const auto model = FindRow<TRoleModel>(role);
    return model ? model->Model : 0;
}

// Gives one entry per fighter in team order, as Names does, so an index means the same fighter in
// both lists.
QList<quint32> Heads(const TTeamSide& team) {
    QList<quint32> heads;
    for (const TTeamFighter& fighter : team.Fighters) heads += HeadOf(fighter.ModelId);
    return heads;
}

QStringList Names(const TTeamSide& team) {
    QStringList names;
    for (const TTeamFighter& fighter : team.Fighters) names += fighter.Name;
    return names;
}
} // namespace

TTopTeamStage::TTopTeamStage() = default;
TTopTeamStage::~TTopTeamStage() = default;

void TTopTeamStage::Construct(TUIComponent* parent) {
    TBattleLinesStage::Construct(parent, CONST_MODULES::MODULE_TopTeam);
}

Ref<TBattleLinesWindow> TTopTeamStage::ConstructWindow() {
    // Kept under its own type besides the one returned, because SetTopTeamBattleType also calls
    // SetTeams on it.
    FTopTeamWindow = Create<TTopTeamWindow>(this);
    return FTopTeamWindow;
}

QString TTopTeamStage::SceneClass() const { return CONST_BATTLE::RESOURCE_ClassName_TopTeamBattle_Main; }

void TTopTeamStage::ConstructEnd() { FTopTeamWindowWin = MakeEnd<TTopTeamWindowWin>(); }

void TTopTeamStage::SetTopTeamBattleType(ByteBuffer& body) {
    for (TTeamSide* team : {&FPlayers, &FEnemies}) {
        ReadFields(body, *team);
        // Cut only after the team has been read in full, so that the second team starts at the
        // right place in the buffer. A shorter team stays as it is.
        team->Fighters = team->Fighters.mid(0, MAX_PLAYERCOUNT);
    }
    FPlayerNames = Names(FPlayers);
    FEnemyNames = Names(FEnemies);
    FTopTeamWindow->SetPlayerHead(Heads(FPlayers), Heads(FEnemies), CONST_BATTLE::BATTLE_ARENA_BackGround_ID);
    FTopTeamWindow->SetTeams(FPlayers, FEnemies);
}

// Whoever is in neither team counts as one of the player's.
bool TTopTeamStage::HasLost(const TFriendKey& winner) const {
    const auto has = [&](const TTeamSide& team) {
        return std::ranges::any_of(team.Fighters, [&](const TTeamFighter& fighter) {
            // Both halves of the key must match; one alone doesn't name a fighter.
            return fighter.Identifier0 == winner.Identifier0 && fighter.Identifier1 == winner.Identifier1;
        });
    };
    // A winner found in both teams counts as the player's too.
    return !has(FPlayers) && has(FEnemies);
}

void TTopTeamStage::SetTopTeamBattleInfor(ByteBuffer& body) {
    const auto head = ReadRecord<TTeamDuel>(body);
    const auto duel = Create<TBattleInfo>();
    // Widened before the shift, since moving a 32-bit value by 32 is undefined. Halves 1 and 5
    // give "4294967301".
    duel->GroupBattleData.FightReportId = QString::number(quint64(head.ReportId0) << 32 | head.ReportId1);
    duel->GroupBattleData.FightResult = HasLost(head.Winner);
    TUnstreamizerBattleRepot().Unstreamize(body, *duel);
    // Waves count from 1. One outside 1 to MAX_TURN is dropped, though its report has been read by
    // then.
    if (head.Wave < 1 || head.Wave > MAX_TURN) return;
    // Makes room for waves that come out of order: if wave 3 comes first, the list grows to three,
    // with the first two empty until their duels arrive.
    if (FTurnReports.size() < head.Wave) FTurnReports.resize(head.Wave);
    FTurnReports[head.Wave - 1] += duel;
}

void TTopTeamStage::SetTopTeamBattleReward(ByteBuffer& body) {
    const auto result = ReadRecord<TTeamResult>(body);
    FWinType = result.Result;
    FGroupBattleRewardsVect.clear();
    for (const TTeamResult::TRow& row : result.Rows) {
        TGroupBattleRewards& rewards = FGroupBattleRewardsVect.emplaceBack();
        rewards.ModelId = HeadOf(row.ModelId);
        rewards.UserName = row.UserName;
        rewards.UserLevel = row.UserLevel;
        rewards.Score = row.Score;
        rewards.ExtraScore = row.ExtraScore;
        rewards.Point = row.Point;
    }
    // Comes last, when FWinType and the rewards are complete.
    BeginBattle();
}

// Reports each fighter's skill that its scripts lack, on both sides; a skill of 0 means there is
// none to look for. It only reports and changes nothing in the duel.
void TTopTeamStage::CheckResources(const TBattleInfo& duel) const {
    for (const TGroupRoleInfo* side : {&duel.PlayerInfo_1, &duel.PlayerInfo_2})
        for (const auto& role : side->RoleBattleInfos) {
            const auto looks = TFighterLooks::Of(*role);
            const QString skill = QString::number(looks.Skill);
            if (looks.Skill != 0 && !looks.Scripts.Has(skill)) Report(u"SkillId:%1在EffectObj内未能找到"_s.arg(skill));
        }
}

void TTopTeamStage::ShowEnd() {
    FTopTeamWindowWin->SetVisible(true);
    // The same window serves every outcome, so FWinType goes along with the rewards.
    FTopTeamWindowWin->SetGroupBattleWinRewards(FGroupBattleRewardsVect, FWinType);
}
