/*
 * Works out from a battle's report which pictures it needs, and requests them.
 * TBattleResources::Of sends both sides through one TCollector, which gathers ids from fighters,
 * mounts, auras and soul formations into four lists; Load then passes these to the texture stores.
 * Ids without a table row are mostly passed over, so a gap in the data costs a picture and not the
 * battle.
 */
#include "Processors/Game/Battle/TBattleResources.h"

#include "Foundation/Resources/TResourcesCore.h"
#include "Logics/DatebaseVO/VO/EnemyRows.h"
#include "Logics/DatebaseVO/VO/HeroRows.h"
#include "Logics/DatebaseVO/VO/SkillRows.h"
#include "Logics/DatebaseVO/VO/TalentRows.h"
#include "Processors/Game/Battle/TSkillShow.h"
#include "Resources/Constants/CONST_BATTLE.h"
#include "Resources/Constants/CONST_CHARACTER.h"

namespace {
constexpr qint32 TALENT_Aura = 203;

// An id of 0 stands for none: 5, 0, 5 leaves a single 5. Ids keep the order in which they were
// first met.
void AddOnce(QList<quint32>& list, quint32 id) {
    if (id && !list.contains(id)) list += id;
}

// The tables come as lists or as records. Both give their values here, and a record's keys are
// dropped.
QList<Value> Entries(const Value& table) {
    QList<Value> entries = table.AsList();
    for (const auto& [key, entry] : table.AsRecord()) entries += entry;
    return entries;
}

class TCollector {
public:
    // The skills used in the whole report are noted first, because CheckRole loads a skill's
    // script only if it is among them.
    explicit TCollector(const TBattleInfo& report) {
        for (const TTurnInfo& turn : report.TurnInfos)
            for (const TActiveInfo& active : turn.ActiveInfos) AddOnce(FUseSkillList, quint32(active.SkillEffectId));
    }

    void CheckRole(const TRoleBattleInfo& role, const TSkillShow* show) {
        const auto model = FindRow<TRoleModel>(quint32(role.RoleId));
        if (model) AddOnce(Found.FModelVect, model->Model);
        // An ordinary enemy gets no portrait; the enemy row is looked up only to find out whether
        // he is a boss.
        const auto enemy = role.IsEnemy() ? FindRow<TEnemy>(quint32(role.RoleId)) : nullptr;
        if (model && (!role.IsEnemy() || (enemy && enemy->IsBoss))) AddOnce(Found.FLargeVect, model->RoleStyle);

        TFighterLooks looks = TFighterLooks::Of(role);
        // The show changes only which entries are picked; they are still looked up in the
        // fighter's own scripts.
        if (show) {
            looks.Normal = show->AttackId();
            looks.Skill = show->SkillId();
        }
        CheckEffect(looks.Scripts[QString::number(looks.Normal)]);
        if (FUseSkillList.contains(looks.Skill)) CheckEffect(looks.Scripts[QString::number(looks.Skill)]);
    }

    void CheckMount(const TGroupRoleInfo& side) {
        if (!side.MountsId) return;
        const auto model = FindRow<TRoleModel>(quint32(side.MountsId));
        // A mount without a row uses its own id as the model.
        AddOnce(Found.FModelVect, model ? model->Model : quint32(side.MountsId));
        AddOnce(Found.FSkillVect, CONST_BATTLE::Public_Effect_PetAttackEffect);
    }

    // The auras of the heroes who live. False: there are others too, and no auras behind them.
    bool CheckSkillGuangHuan(const TGroupRoleInfo& side) {
        for (const auto& role : side.RoleBattleInfos) {
            if (!(role->CurHealth() > 0)) continue;
            const auto hero = FindRow<TBaseHero>(quint32(role->RoleId));
            if (!hero) return false;
            AddOnce(Found.FSkillVect, AuraOf(hero->Talent));
        }
        return true;
    }

    void CheckSoulFormation(const TGroupRoleInfo& side) {
        const auto formation = FindRow<TSoulArray>(quint32(side.SoulFormationID));
        // The first fighter counts as the leader, and his profession chooses between the
        // formation's two sets of effects. If he isn't a hero, or the formation is unknown,
        // nothing is added.
        const auto leader =
            side.RoleBattleInfos.isEmpty() ? nullptr : FindRow<TBaseHero>(quint32(side.RoleBattleInfos[0]->RoleId));
        if (!formation || !leader) return;
        const bool intellect = leader->Profession == CONST_CHARACTER::PROFESSION_Intellect;
        const Value effects = Value::FromJsonOrNone(intellect ? formation->attackEffect1 : formation->attackEffect);
        for (const Value& element : effects.AsList())
            for (const Value& script : Entries(element)) CheckEffect(script);
    }

    TBattleResources Found;

private:
    // A script, and those that follow from it, however deep.
    void CheckEffect(const Value& script) {
        for (const QString& effect : {u"effectId"_s, u"AttackedEffectId"_s})
            AddOnce(Found.FSkillVect, script[effect].ToUInt());
        // The background is either one number or a table of them: 7 adds 7, and [7, 8] adds both.
        const Value& background = script[u"ChgBg"];
        AddOnce(Found.FBackgroundVect, background.IsNumber() ? background.ToUInt() : 0);
        for (const Value& each : Entries(background)) AddOnce(Found.FBackgroundVect, each.ToUInt());
        for (const Value& entry : Entries(script[u"appendEffect"])) CheckEffect(entry);
    }

    QList<quint32> FUseSkillList; // by which the fighters' scripts go
};
} // namespace

// An enemy's skill comes from his table row, a hero's from the report. For an unknown id the
// scripts are empty and both keys are 0.
TFighterLooks TFighterLooks::Of(const TRoleBattleInfo& role) {
    const auto id = quint32(role.RoleId);
    if (role.IsEnemy()) {
        const auto enemy = FindRow<TEnemy>(id);
        if (!enemy) return {};
        return {Value::FromJsonOrNone(enemy->Effects), quint32(enemy->Normal), quint32(enemy->Skill)};
    }
    const auto hero = FindRow<TBaseHero>(id);
    if (!hero) return {};
    const auto skill = FindRow<TSkillConfig>(quint32(role.SkillId));
    return {Value::FromJsonOrNone(hero->AttackEffect), quint32(hero->NormalAttack),
            skill ? quint32(skill->SkillId) : 0};
}

// Follows a chain: the talent's first effect of type TALENT_Aura names a skill, that skill's first
// effect names an aura, and the aura names the picture. A missing link gives 0, and later aura
// effects of the same talent aren't tried.
quint32 AuraOf(qint32 talent) {
    const auto row = FindRow<THeroTalent>(quint32(talent));
    if (!row) return 0;
    for (const Value& effect : row->TalentEffectObject[u"talentEffect"].AsList()) {
        if (effect[u"tType"].ToInt() != TALENT_Aura) continue;
        const auto skill = FindRow<TSkillConfig>(effect[u"tValue"].ToUInt());
        const auto aura = skill ? FindRow<TSkillAura>(skill->EffectsObject[u"effects"][0].ToUInt()) : nullptr;
        return aura ? aura->ResourceId : 0;
    }
    return 0;
}

TBattleResources TBattleResources::Of(const TBattleInfo& report, const TSkillShow* show) {
    const TGroupRoleInfo &side1 = report.PlayerInfo_1, &side2 = report.PlayerInfo_2;
    TCollector collector(report);
    for (const auto& role : side1.RoleBattleInfos) collector.CheckRole(*role, show);
    for (const auto& role : side2.RoleBattleInfos) collector.CheckRole(*role, nullptr);
    collector.CheckMount(side1);
    collector.CheckMount(side2);
    // If the first side holds a living fighter who isn't a hero, the second side isn't looked at.
    // Auras found before him stay in the list.
    if (collector.CheckSkillGuangHuan(side1)) collector.CheckSkillGuangHuan(side2);
    collector.CheckSoulFormation(side1);
    collector.CheckSoulFormation(side2);
    return collector.Found;
}

void TBattleResources::Load(quint32 module) const {
    TResourcesCore& resources = *SResourcesCore;
    for (const quint32 id : FModelVect) resources.TexturesModel()->LoadPrimary(id, module);
    for (const quint32 id : FLargeVect) resources.TexturesLargeIcon()->LoadPrimary(id, module);
    for (const quint32 id : FSkillVect) resources.TexturesSwfSkill()->LoadPrimary(id);
    for (const quint32 id : FBackgroundVect) resources.TexturesBackgroundIcon()->LoadPrimary(id, module);
}
