#pragma once

#include "Logics/GroupBattle/TGroupBattleRewards.h"
#include "Processors/Game/Battle/Lines/TBattleLinesStage.h"
#include "Resources/Constants/CONST_GROUPBATTLE.h"

class ByteBuffer;
class TGroupBattleWindow;
class TGroupBattleWindowLost;
class TGroupBattleWindowWin;
class TOverlayers;

// A battle of the league: the room's players against the armies on a path, or against other players. It begins with the
// first wave.
class TGroupBattleStage : public TBattleLinesStage {
public:
    std::function<void()> OnInitGroupBattle; // a wave loads: the lobby makes room for it

    void Construct(TUIComponent* parent);
    TGroupBattleStage();
    ~TGroupBattleStage() override;

    // What the server tells.
    void SetGroupBattleType(ByteBuffer& body);
    void SetGroupBattleInfor(ByteBuffer& body);
    void SetGroupBattleReward(ByteBuffer& body);

protected:
    Ref<TBattleLinesWindow> ConstructWindow() override;
    QString SceneClass() const override;
    void ConstructEnd() override;
    void ShowEnd() override;
    quint32 BattleType() const override { return FBattleType; }
    QList<quint32> Leaders() const override { return FLeaderIds; }
    void LoadingBegins() override;

private:
    quint32 FBattleType = CONST_GROUPBATTLE::BattleType_PVE;
    QList<quint32> FLeaderIds; // roles
    bool FWon = true;
    QList<TGroupBattleRewards> FGroupBattleRewardsVect;
    Ref<TGroupBattleWindow> FGroupBattleWindow;
    Ref<TGroupBattleWindowWin> FGroupBattleWindowWin;
    Ref<TGroupBattleWindowLost> FGroupBattleWindowLost;
    Ref<TOverlayers> FOverlayers;
};
