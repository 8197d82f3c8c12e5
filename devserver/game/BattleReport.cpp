#include "devserver/game/BattleReport.h"

#include "Logics/Streamization/Battle/TUnstreamizerBattleRepot.h"
#include "Resources/Constants/CONST_BATTLE.h"
#include "Resources/Constants/CONST_NETWORK.h"
#include "devserver/game/GamePlayer.h"

#include <random>
#include <span>

using namespace CONST_BATTLE;

namespace {
constexpr qint32 TURNS = 12, ANGER_Turn = 25, ANGER_Hit = 15, ANGER_Full = 100;

struct TKind {
    qint32 RoleId, Pos, Attack, Skill, Health, Power; // by their rows
    Text Name;
    bool All; // its skill hits everybody
};
constexpr TKind Team[] = {
    {11100002, 1, 13100004, 13100104, 2600, 420, u"Kaito", false},
    {11100003, 2, 13100001, 13100101, 1900, 480, u"Ren", true},
    {11100001, 6, 13100003, 13100103, 1600, 360, u"Mestre Oda", true},
};
constexpr TKind Enemies[] = {
    {12101001, 1, 13100002, 13100104, 1500, 260, u"Bandido", false},
    {12101002, 3, 13100001, 13100101, 1300, 280, u"Bandido com Arco", false},
    {12101003, 6, 13100004, 13100104, 3200, 390, u"Chefe dos Bandidos", false},
};

class TFight {
public:
    explicit TFight(quint32 seed) : FRandom(seed) {
        Join(FReport->PlayerInfo_1, Team);
        Join(FReport->PlayerInfo_2, Enemies);
        FReport->PlayerInfo_1.MountsId = 18100001; // they only watch
        FReport->PlayerInfo_2.MountsId = 18100002;
        FReport->PlayerInfo_1.EmblemId = 1;
        FReport->PlayerInfo_1.RingId = 3;
        FReport->PlayerInfo_2.EmblemId = 2;
        FReport->PlayerInfo_1.MountsLevel = FReport->PlayerInfo_2.MountsLevel = 18000002;
    }
    Ref<TBattleInfo> Fight() {
        for (int turn = 0; turn < TURNS && Living(0).size() && Living(1).size(); ++turn) {
            TTurnInfo& info = FReport->AddTurn();
            for (const int next : {0, 3, 1, 4, 2, 5}) Act(info, FFighters[next]);
        }
        return FReport;
    }

private:
    struct TFighter {
        const TKind& Kind;
        qint32 Camp;
        double Health;
        qint32 Anger;
    };

    void Join(TGroupRoleInfo& side, std::span<const TKind> kinds) {
        for (const TKind& kind : kinds) {
            TRoleBattleInfo& role = side.AddRole();
            role.Pos = kind.Pos;
            role.RoleId = kind.RoleId;
            role.TotleHealth = kind.Health;
            role.SetCurHealth(kind.Health);
            role.SkillId = kind.Skill;
            role.RoleLevel = 12;
            role.RoleName = kind.Name;
            FFighters += TFighter{kind, side.Camp, double(kind.Health), 0};
        }
    }
    QList<TFighter*> Living(qint32 camp) {
        QList<TFighter*> living;
        for (TFighter& fighter : FFighters)
            if (fighter.Camp == camp && fighter.Health > 0) living += &fighter;
        return living;
    }
    bool Chance(quint32 percent) { return FRandom() % 100 < percent; }

    void Act(TTurnInfo& turn, TFighter& fighter) {
        QList<TFighter*> targets = Living(1 - fighter.Camp);
        if (fighter.Health <= 0 || targets.isEmpty()) return;
        const bool skill = fighter.Anger >= ANGER_Full;
        if (!skill || !fighter.Kind.All) targets = {targets[qsizetype(FRandom() % quint32(targets.size()))]};
        const qint32 anger = skill ? -fighter.Anger : ANGER_Turn;
        fighter.Anger += anger;

        TActiveInfo& active = turn.AddActive();
        active.ActiveCamp = fighter.Camp;
        active.ActivePos = fighter.Kind.Pos;
        active.ActiveType = skill ? Active_SkillAttack : Active_NormalAttack;
        active.SkillEffectId = skill ? fighter.Kind.Skill : fighter.Kind.Attack;
        for (TFighter* target : targets) Hit(active.AddTarget(), fighter, *target, skill);
        Tell(active.AddTarget(), fighter).ResultInfo.HurtAnger = -anger;
    }

    static TTargetInfo& Tell(TTargetInfo& told, const TFighter& target) {
        told.CMD = TTargetInfo::CMD_ATTACK;
        told.TargetCamp = target.Camp;
        told.TargetPos = target.Kind.Pos;
        return told;
    }

    void Hit(TTargetInfo& told, const TFighter& fighter, TFighter& target, bool skill) {
        Tell(told, target);
        if (!skill && Chance(10)) return; // it missed
        const bool crit = Chance(20);
        const double hurt =
            std::floor(fighter.Kind.Power * (skill ? 1.8 : 1) * (crit ? 1.6 : 1) * (90 + FRandom() % 21) / 100);
        target.Health -= hurt;
        target.Anger += ANGER_Hit;
        told.TargetStatus = ActiveType_Hit | (crit ? ActiveType_Crit : 0) | (target.Health <= 0 ? ActiveType_Died : 0);
        told.ResultInfo.HurtHp = hurt;
        told.ResultInfo.HurtAnger = -ANGER_Hit;
        told.ResultInfo.CurHp = std::max(target.Health, 0.0);
        told.ResultInfo.CurAllHp = target.Kind.Health;
    }

    std::mt19937 FRandom;
    Ref<TBattleInfo> FReport = Create<TBattleInfo>();
    QList<TFighter> FFighters; // side 1 first
};
} // namespace

Ref<TBattleInfo> FightBattle(quint32 seed) { return TFight(seed).Fight(); }

bool BattleWon(const TBattleInfo& report) {
    int fallen = 0;
    for (const TTurnInfo& turn : report.TurnInfos)
        for (const TActiveInfo& active : turn.ActiveInfos)
            for (const auto& target : active.TargetInfos)
                if (target->TargetCamp == 1 && target->TargetStatus & ActiveType_Died) ++fallen;
    return fallen == report.PlayerInfo_2.RoleCount();
}

QByteArray BattleReport(const TBattleInfo& report) {
    ByteBuffer bytes;
    StreamizeBattleRepot(bytes, report);
    return bytes.Bytes();
}

void SendBattle(GamePlayer& player, const TBattleInfo& report, const QList<TRewardPacket>& rewards) {
    const bool won = BattleWon(report);
    player.Send(CONST_NETWORK::PACKETID_SC_Battle_StartReportDataReq, TBattleReportPacket{BattleReport(report)});
    player.Send(CONST_NETWORK::PACKETID_SC_SingleBattleResult,
                TBattleResultPacket{0, qint8(won), won ? rewards : QList<TRewardPacket>()});
}
