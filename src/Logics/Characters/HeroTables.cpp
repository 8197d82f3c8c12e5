/*
 * Copies what the tables hold about a hero into it, looked up by its identifier. Fill lets
 * FillKind do the larger part and then adds name and quality; FillKind alone leaves these two as
 * they are.
 */
#include "Logics/Characters/HeroTables.h"

#include "Logics/Characters/THero.h"
#include "Logics/DatebaseVO/VO/HeroRows.h"
#include "Logics/DatebaseVO/VO/SkillRows.h"
#include "Logics/DatebaseVO/VO/TalentRows.h"

void HeroTables::Fill(THero& hero) {
    FillKind(hero);
    const auto row = FindRow<TBaseHero>(hero.Identifier());
    // FillKind has reported the missing row already.
    if (!row) return;
    hero.Name = row->Name;
    hero.Quality = QualityOf(hero);
}

quint32 HeroTables::QualityOf(const THero& hero) {
    const auto row = FindRow<TBaseHero>(hero.Identifier());
    // AwakeLevel must be set before this: 0 picks Quality, 1 or more Awakequality.
    return !row ? 0 : quint32(hero.AwakeLevel ? row->Awakequality : row->Quality);
}

void HeroTables::FillKind(THero& hero) {
    const auto row = FindRow<TBaseHero>(hero.Identifier());
    if (!row) {
        Report(u"BaseHero has no hero %1"_s.arg(hero.Identifier()));
        return;
    }
    hero.IsMain = row->IsMain;
    hero.Profession = quint32(row->Profession);
    hero.InitilizationLevel = quint32(row->Level);
    hero.Assess = row->Assess;
    // A missing talent, skill or model row isn't reported, and the hero keeps its former values.
    if (const auto talent = FindRow<THeroTalent>(quint32(row->Talent))) {
        hero.TalentName = talent->TalentName;
        hero.TalentDesc = talent->TalentDesc;
    }
    if (const auto attack = FindRow<TSkillConfig>(quint32(row->NormalAttack))) hero.NormalAttackName = attack->Name;
    if (const auto looks = FindRow<TRoleModel>(hero.Identifier())) {
        hero.ModelID = looks->Model;
        hero.LargeID = looks->RoleStyle;
        hero.SmallID = looks->RoleHead;
    }
}
