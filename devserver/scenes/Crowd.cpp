#include "devserver/scenes/Crowd.h"

#include "Platform/Random.h"
#include "Resources/Constants/CONST_BATTLE.h"
#include "Resources/Constants/CONST_NETWORK.h"

using namespace CONST_NETWORK;

const QList<TRolePacket>& Crowd() {
    static const QList<TRolePacket> crowd{
        {0, 911, 88, 4, u"Akemi"_s, 11100005, 4, 18100002, 480, 500, 0, 0},
        {0, 912, 71, 3, u"Ren da Névoa"_s, 11100003, 3, 0, 360, 560, 1, 0},
        {0, 913, 102, 6, u"Mestra Kiyo"_s, 11100004, 5, 0, 240, 450, 1, 0},
        {0, 914, 95, 5, u"Daichi"_s, 11100002, 4, 18100001, 560, 470, 0, 0},
        {0, 915, 64, 2, u"Sora"_s, 11100006, 2, 0, 420, 580, 1, 0},
        {0, 916, 110, 7, u"Takeo"_s, 11100001, 5, 0, 300, 520, 1, 0},
    };
    return crowd;
}

const TRolePacket& Anybody() { return Crowd()[Random::Source().bounded(Crowd().size())]; }

void WalkAbout(GamePlayer& player, const QRect& area) {
    QRandomGenerator& random = Random::Source();
    const TRolePacket& one = Anybody();
    player.Send(PACKETID_SC_LOBBY_Town_RoleMove,
                TRoleMovePacket{one.Identifier0, one.Identifier1, quint16(random.bounded(area.left(), area.right())),
                                quint16(random.bounded(area.top(), area.bottom()))});
}

void RunScene(GamePlayer& player, std::function<void()> second) { player.Every(1000, u"Town"_s, std::move(second)); }

quint32 DamageTo(const TBattleInfo& report, qint32 side) {
    double damage = 0;
    for (const TTurnInfo& turn : report.TurnInfos)
        for (const TActiveInfo& active : turn.ActiveInfos)
            for (const auto& target : active.TargetInfos)
                if (target->TargetCamp == side) damage += std::max(0.0, double(target->ResultInfo.HurtHp));
    return quint32(damage);
}

bool HasFallen(const TBattleInfo& report, qint32 side) {
    int fallen = 0;
    for (const TTurnInfo& turn : report.TurnInfos)
        for (const TActiveInfo& active : turn.ActiveInfos)
            for (const auto& target : active.TargetInfos)
                fallen += target->TargetCamp == side && target->TargetStatus & CONST_BATTLE::ActiveType_Died;
    return fallen == (side == 0 ? report.PlayerInfo_1 : report.PlayerInfo_2).RoleCount();
}

void ShowFight(Player& player, const TBattleInfo& report, const QList<TRewardPacket>& rewards) {
    const bool stands = !HasFallen(report, 0);
    player.Send(PACKETID_SC_Battle_StartReportDataReq, TBattleReportPacket{BattleReport(report)});
    player.Send(PACKETID_SC_SingleBattleResult,
                TBattleResultPacket{0, qint8(stands), stands ? rewards : QList<TRewardPacket>()});
    if (stands) player.Reward(rewards);
}
