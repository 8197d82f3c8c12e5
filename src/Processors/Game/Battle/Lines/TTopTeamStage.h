#pragma once

#include "Logics/GroupBattle/BattlePackets.h"
#include "Logics/GroupBattle/TGroupBattleRewards.h"
#include "Processors/Game/Battle/Lines/TBattleLinesStage.h"
#include "Resources/Constants/CONST_GROUPBATTLE.h"

class ByteBuffer;
class TTopTeamWindow;
class TTopTeamWindowWin;

// A battle of two top teams. It begins when all of it has come, with the result.
class TTopTeamStage : public TBattleLinesStage {
public:
    static constexpr qsizetype MAX_PLAYERCOUNT = 3, MAX_TURN = 3; // of a team, and waves

    void Construct(TUIComponent* parent);
    TTopTeamStage();
    ~TTopTeamStage() override;

    // What the server tells.
    void SetTopTeamBattleType(ByteBuffer& body);
    void SetTopTeamBattleInfor(ByteBuffer& body);
    void SetTopTeamBattleReward(ByteBuffer& body);

protected:
    Ref<TBattleLinesWindow> ConstructWindow() override;
    QString SceneClass() const override;
    void ConstructEnd() override;
    void ShowEnd() override;
    quint32 BattleType() const override { return CONST_GROUPBATTLE::BattleType_PVP; }
    void CheckResources(const TBattleInfo& duel) const override;

private:
    bool HasLost(const TFriendKey& winner) const;

    TTeamSide FPlayers, FEnemies;
    quint32 FWinType = 0;
    QList<TGroupBattleRewards> FGroupBattleRewardsVect;
    Ref<TTopTeamWindow> FTopTeamWindow;
    Ref<TTopTeamWindowWin> FTopTeamWindowWin;
};
