#pragma once

#include "Platform/Fields.h"

#include <limits>

// A battle as the server has fought it. The client only shows it: each turn's actions, with what they did to whom.

inline constexpr double NotANumber = std::numeric_limits<double>::quiet_NaN();

struct TResultInfo {
    quint32 CMD = 0;
    double HurtHp = 0;    // damage; below 0: healing
    qint32 HurtAnger = 0; // lost; below 0: gained
    qint32 BuffId = 0, BuffTurn = 0;
    double CurHp = NotANumber, CurAllHp = NotANumber; // health and its limit afterwards
    bool IsNull = false;
    template <class V> void Fields(V& v) {
        v("CMD", CMD)("HurtHp", HurtHp)("HurtAnger", HurtAnger)("BuffId", BuffId)("BuffTurn", BuffTurn)("CurHp", CurHp)(
            "CurAllHp", CurAllHp);
    }

    void SetDataByObj(const Value& data);
    QString toString() const;
};

// One target of an action. The stage and the effects use up the working words while they show it.
struct TTargetInfo : Object {
    enum : qint32 {
        CMD_NONE = 0,
        CMD_ATTACK = 1,
        CMD_ATTRBUFF = 2,
        CMD_HURTBUFF = 3, // what a buff did to the attacker, before its action
        CMD_CONTROLBUFF = 4,
        CMD_POSITION = 5,
        CMD_STATUS = 6,
        CMD_ATTACKEX = 7,
        CMD_AllHertHp = 8, // health and its limit are set
        CMD_NEW_SKILL = 9,
        CMD_BUFF_TEXT = 10,
        CMD_RELIVE = 11,
        CMD_HurtHp = 12, // health is lost before the action
        CMD_MIXRBUFF = 13,
    };

    void Construct(qint32 index = 0) { Index = index; }

    qint32 Index = 0, CMD = 0;
    qint32 TargetCamp = 0, TargetPos = 0;                           // position 100: the camp's mount
    quint32 TargetStatus = 0, TargetStatus1 = 0, TargetStatus2 = 0; // CONST_BATTLE::ActiveType_*
    quint32 ReportTargetStatus = 0, ReportTargetStatus1 = 0;        // as they were reported
    TResultInfo ResultInfo;
    quint32 SaidStatus2 = 0;                     // bits of TargetStatus2 whose word was shown
    quint32 HealthGaining = 0, AngerGaining = 0; // percent of the healing and of the anger that were shown
    template <class V> void Fields(V& v) {
        v("CMD", CMD)("TargetCamp", TargetCamp)("TargetPos", TargetPos)("TargetStatus", TargetStatus)(
            "TargetStatus1", TargetStatus1)("TargetStatus2", TargetStatus2)("Result", ResultInfo);
    }

    void FillData(); // as it was before it was shown
    void SetDataByObj(const Value& data);
    QString GetStatus() const;
    QString toString() const;
};
using TTargetInfos = QList<Ref<TTargetInfo>>;

struct TActiveInfo {
    qint32 Index = 0;
    qint32 ActiveCamp = 0, ActivePos = 0; // position 100: the camp's mount, 99: an explosion without a fighter
    qint32 SkillEffectId = 0;             // the SkillId of a TSkillConfig: the key of the effect script
    qint32 ActiveType = 0;                // CONST_BATTLE::Active_*
    qint32 TargetCount = 0;
    TTargetInfos TargetInfos;
    template <class V> void Fields(V& v) {
        v("ActiveCamp", ActiveCamp)("ActivePos", ActivePos)("SkillEffectId", SkillEffectId)("ActiveType", ActiveType)(
            "Target", TargetInfos);
    }

    void SetSkillEffectId(qint32 skillConfig); // by the row of TSkillConfig
    TTargetInfo& AddTarget();
    void FillData();
    void SetDataByObj(const Value& data);
    QString toString() const;
};

struct TTurnInfo {
    qint32 CurTurn = 0, ActiveCount = 0;
    QList<TActiveInfo> ActiveInfos;
    template <class V> void Fields(V& v) { v("CurTurn", CurTurn)("Active", ActiveInfos); }

    TActiveInfo& AddActive(); // the reference holds until the next one is added
    void FillData();
    void SetDataByObj(const Value& data);
    QString toString() const;
};

struct TRoleBattleInfo : Object {
    static constexpr qint32 LAST_Hero = 12101000, ELEMENTS = 5;
    void Construct(qint32 camp = 0) { Camp = camp; }

    qint32 Camp = 0, Pos = 0;
    qint32 RoleId = 0; // a TEnemy or a TBaseHero; also the key of TRoleModel
    double TotleHealth = NotANumber;
    qint32 CurAnger = 0, TotleAnger = 100;
    qint32 SkillId = 0; // a TSkillConfig
    qint32 RoleLevel = 0;
    QString RoleName;
    qint32 Quality = 1;
    double StartHealth = NotANumber;
    qint32 StartAnger = 0;
    qint32 SoulFormationID = 0; // of a mount
    double ReportTotalHealth = NotANumber;
    qint32 ElementBit = 0; // of the elements that work: metal, wood, water, fire, earth
    template <class V> void Fields(V& v) {
        v("Pos", Pos)("RoleId", RoleId)("CurHealth", FCurHealth)("TotleHealth", TotleHealth)("CurAnger", CurAnger)(
            "TotleAnger", TotleAnger)("SkillId", SkillId)("RoleLevel", RoleLevel)("RoleName", RoleName)(
            "Quality", Quality)("ElementBit", ElementBit);
    }

    bool IsEnemy() const { return RoleId > LAST_Hero; }
    double CurHealth() const { return FCurHealth; }
    void SetCurHealth(double health); // two decimals
    Ref<TRoleBattleInfo> Clone(qint32 camp) const;
    void SetDataByObj(const Value& data);
    QString toString() const;

private:
    double FCurHealth = NotANumber;
};

// One side. Its first fighter leads it.
struct TGroupRoleInfo {
    qint32 Camp = 0;
    qint32 MountsId = 0;    // the mount's role; 0: none
    qint32 MountsLevel = 0; // a TBasePet
    qint32 SoulFormationID = 0, EmblemId = 0, RingId = 0;
    QString UserId;
    QList<Ref<TRoleBattleInfo>> RoleBattleInfos;
    template <class V> void Fields(V& v) {
        v("MountsId", MountsId)("MountsLevel", MountsLevel)("SoulFormationID", SoulFormationID)("EmblemId", EmblemId)(
            "RingId", RingId)("UserId", UserId)("RoleBattleInfo", RoleBattleInfos);
    }

    qint32 RoleCount() const { return qint32(RoleBattleInfos.size()); }
    qint32 GetSkillById(qint32 role) const; // of the first with this role id; else 0
    TRoleBattleInfo& AddRole();
    void SetDataByObj(const Value& data);
    QString toString() const;
};

namespace Battle {
// What a lane of a group battle says about its fight.
struct TGroupBattleData {
    QString FightReportId;
    quint32 FightResult = 0; // 0: side 1 has won, 1: side 2
    quint32 DefNpcId = 0, AtkHp = 0, DefHp = 0;
};
} // namespace Battle

struct TBattleInfo : Object {
    Battle::TGroupBattleData GroupBattleData;
    TGroupRoleInfo PlayerInfo_1{.Camp = 0}, PlayerInfo_2{.Camp = 1};
    qint32 TotleTurn = 0;
    QList<TTurnInfo> TurnInfos;

    TTurnInfo& AddTurn(); // the reference holds until the next one is added
    // Before the same battle is shown again.
    void ResetTotalHp();
    void FillData();

    qint32 GetRole1SkillById(qint32 role) const { return PlayerInfo_1.GetSkillById(role); }
    qint32 GetRole2SkillById(qint32 role) const { return PlayerInfo_2.GetSkillById(role); }
    void SetDataByStr(const QString& json); // throws when it is not a whole report
    QString toString() const;               // for people
};
