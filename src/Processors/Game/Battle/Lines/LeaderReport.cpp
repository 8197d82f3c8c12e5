/*
 * Boils a battle of many fighters down to a duel of two. Each TSide first sums the health of its
 * fighters and picks its leader, who gets the sums. Then, turn by turn, Take adds up what the
 * fighters of a side really lost and gained, and Strike writes these sums as one blow. FRoles
 * follows the health of single fighters to limit what counts, while FHealth is that of the whole
 * side in the duel. The leader's record is shared with the source report and changed in place.
 */
#include "Processors/Game/Battle/Lines/LeaderReport.h"

#include "Logics/DatebaseVO/VO/EnemyRows.h"
#include "Logics/DatebaseVO/VO/HeroRows.h"
#include "Platform/Numbers.h"
#include "Resources/Constants/CONST_BATTLE.h"
#include "Resources/Constants/CONST_GROUPBATTLE.h"

using namespace CONST_GROUPBATTLE;

namespace {
constexpr qint32 MAIN_First = 11100001, MAIN_Last = 11100024; // main characters
constexpr qint32 POSITION = 1;
constexpr quint32 STATUS_Healed = 1;

bool IsMain(const TRoleBattleInfo& role) { return role.RoleId >= MAIN_First && role.RoleId <= MAIN_Last; }

// One side and what becomes of it.
class TSide {
public:
    template <class IsLeader> TSide(const TGroupRoleInfo& from, TGroupRoleInfo& to, IsLeader isLeader) {
        quint32 all = 0;
        for (const auto& role : from.RoleBattleInfos) {
            FHealth += Numbers::ToUInt(role->CurHealth());
            all += Numbers::ToUInt(role->TotleHealth);
            // Kept under the position from the report, before a leader is moved to position 1,
            // because the targets of the turns name the old positions.
            FRoles[role->Pos] = {role->CurHealth(), role->TotleHealth};
            if (!isLeader(*role)) continue;
            role->Pos = POSITION;
            to.RoleBattleInfos += role;
        }
        to.Camp = from.Camp;
        // FLeader stays null here. Strike needs it, so MakeFightReport returns before any blow if
        // either side is empty.
        if (to.RoleBattleInfos.isEmpty()) return;
        FLeader = to.RoleBattleInfos.first();
        FLeader->StartHealth = FHealth;
        FLeader->SetCurHealth(FHealth);
        FLeader->TotleHealth = all;
        FLeader->CurAnger = 0;
    }

    bool Lives() const { return FHealth > 0; }

    void BeginTurn() { FHurt = FHealed = 0; }
    void Take(const TTargetInfo& target) { // one who isn't there, as a mount, takes nothing
        const auto role = FRoles.find(target.TargetPos);
        if (role == FRoles.end()) return;
        // Above 0 is harm, below 0 is healing, and only what the fighter can lose or gain counts.
        // With 30 of 100 left, a hit of 50 adds 30 to FHurt; a healing of -90 instead would add
        // -70 to FHealed.
        const double change = target.ResultInfo.HurtHp;
        if (change >= 0) {
            const double lost = std::min(change, role->Now);
            FHurt = Numbers::ToInt(FHurt + lost);
            role->Now -= lost;
        } else if (change < 0) {
            const double gained = std::min(-change, role->All - role->Now);
            FHealed = Numbers::ToInt(FHealed - gained);
            role->Now += gained;
        }
    }

    // The leader's blow, and what his side has gained.
    void Strike(TTurnInfo& turn, qint32 camp, TSide& other, bool skill) {
        TActiveInfo& active = turn.AddActive();
        active.ActiveCamp = camp;
        active.ActivePos = POSITION;
        active.SetSkillEffectId(skill ? FLeader->SkillId : NormalAttack());
        Add(active, 1 - camp, CONST_BATTLE::ActiveType_Hit, other.FHurt);
        // Held between 0 and what is left, as the health is unsigned and would wrap around: 80
        // less a hurt of 100 gives 0.
        other.FHealth -= std::min(other.FHealth, quint32(std::max(other.FHurt, 0)));
        // FHealed is 0 or below; at 0 there is no second target to write.
        if (FHealed >= 0) return;
        Add(active, camp, STATUS_Healed, FHealed);
        FHealth += quint32(-FHealed);
    }

private:
    struct TRole {
        double Now = 0, All = 0;
    };
    static void Add(TActiveInfo& active, qint32 camp, quint32 status, qint32 hurt) {
        TTargetInfo& target = active.AddTarget();
        target.CMD = TTargetInfo::CMD_ATTACK;
        target.TargetCamp = camp;
        target.TargetPos = POSITION;
        target.TargetStatus = status;
        target.ResultInfo.HurtHp = hurt;
    }
    // The id is looked up among enemies or heroes, according to the leader's kind; without a row
    // the effect is 0.
    qint32 NormalAttack() const {
        const auto id = quint32(FLeader->RoleId);
        if (FLeader->IsEnemy()) {
            const auto enemy = FindRow<TEnemy>(id);
            return enemy ? qint32(enemy->Normal) : 0;
        }
        const auto hero = FindRow<TBaseHero>(id);
        return hero ? qint32(hero->NormalAttack) : 0;
    }

    TRoleBattleInfo* FLeader = nullptr;
    quint32 FHealth = 0; // of all
    QHash<qint32, TRole> FRoles;
    qint32 FHurt = 0, FHealed = 0; // in this turn; healing is below 0
};
} // namespace

Ref<TBattleInfo> MakeFightReport(const TBattleInfo& report, quint32 battleType, const QList<quint32>& leaders) {
    const auto made = Create<TBattleInfo>();
    // The result and the report's id go along, since the screen reads the outcome of the duel from
    // the made report.
    made->GroupBattleData = report.GroupBattleData;
    TSide sides[] = {{report.PlayerInfo_1, made->PlayerInfo_1, IsMain},
                     {report.PlayerInfo_2, made->PlayerInfo_2, [&](const TRoleBattleInfo& role) {
                          // Against armies the enemy's leader is known by the given ids, elsewhere
                          // by the range of main characters.
                          return battleType == BattleType_PVE ? leaders.contains(quint32(role.RoleId)) : IsMain(role);
                      }}};
    // Returned without turns; the line takes an empty side as a duel that can't be played.
    if (made->PlayerInfo_1.RoleBattleInfos.isEmpty() || made->PlayerInfo_2.RoleBattleInfos.isEmpty()) return made;

    qint32 first = 0; // who begins; without a word the one who did last
    // Bounded by the stated number of turns and by the list itself, whichever is shorter.
    for (qsizetype i = 0; i < report.TotleTurn && i < report.TurnInfos.size(); ++i) {
        const TTurnInfo& turn = report.TurnInfos[i];
        // Any camp but 0 counts as side 1. A turn in which nobody acts leaves the order as it was.
        if (!turn.ActiveInfos.isEmpty()) first = turn.ActiveInfos.first().ActiveCamp != 0;
        // The sums of both sides must be complete before the first blow, as a blow uses the hurt
        // of the other side.
        for (TSide& side : sides) side.BeginTurn();
        for (const TActiveInfo& active : turn.ActiveInfos)
            for (const auto& target : active.TargetInfos) sides[target->TargetCamp != 0].Take(*target);

        TTurnInfo& blows = made->AddTurn();
        // Turns alternate: the first, third and fifth are normal attacks, the second and fourth
        // are skills.
        const bool skill = i % 2 != 0;
        sides[first].Strike(blows, first, sides[1 - first], skill);
        // The side struck first answers only with health left: at 40, a hurt of 40 brings it to 0
        // and there is no second blow.
        if (sides[1 - first].Lives()) sides[1 - first].Strike(blows, 1 - first, sides[first], skill);
    }
    return made;
}
