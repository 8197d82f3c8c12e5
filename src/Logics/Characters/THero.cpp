#include "Logics/Characters/THero.h"

#include "Logics/DatebaseVO/VO/HeroRows.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Resources/Constants/CONST_CONFIGVALUE.h"
#include "Resources/Strings/STRING_COMMON.h"
#include "Resources/Strings/STRING_NINJIAREINCARNATION.h"

using namespace CONST_COMMON;

void THero::Reset() {
    static_cast<THeroState&>(*this) = {};
    FightPosition = -1;
}

quint32 THero::StandPositionWithProfession() const {
    switch (Profession) {
    case CONST_CHARACTER::PROFESSION_Agility:
    case CONST_CHARACTER::PROFESSION_Strength:
        return INDEX_Station_Middle;
    case CONST_CHARACTER::PROFESSION_Defending:
        return INDEX_Station_Front;
    case CONST_CHARACTER::PROFESSION_Intellect:
        return IsMain ? INDEX_Station_Middle : INDEX_Station_After;
    default:
        return 0;
    }
}

qint32 THero::PotentialIncrement() const {
    return ReincarnationOneOrTwo ? CONST_CHARACTER::POTENTIALINCREMENT_reincarnation_after
                                 : CONST_CHARACTER::POTENTIALINCREMENT_reincarnation_before;
}

namespace {
struct TTieredLevel {
    quint32 Tier, Level; // the level within the tier
};

TTieredLevel Tiered(quint32 level) {
    const quint32 tier = qMin(level / Ninja_One_Reincarnation_Footstone, 3u);
    return {tier, level - tier * Ninja_One_Reincarnation_Footstone};
}

// A potential level that is exactly the start of a tier belongs to it for a hero who has been reincarnated that many
// times, and else is the last one of the tier below.
TTieredLevel TieredPotential(qint32 level, quint32 reincarnations, quint32 tiers) {
    constexpr qint32 starts[] = {0, Ninja_One_QianNeng, Ninja_Two_QianNeng, Ninja_Three_QianNeng};
    for (quint32 tier = tiers; tier > 0; --tier)
        if (level > starts[tier] || (level == starts[tier] && reincarnations == tier))
            return {tier, quint32(level - starts[tier])};
    return {0, quint32(level)};
}

QString LevelText(TTieredLevel level, Text plain, Text reincarnated) {
    return level.Tier ? reincarnated.Arg(level.Tier, level.Level) : plain.Arg(qint32(level.Level));
}
constexpr Text Number = u"%0";
} // namespace

QString THero::GetLevelStrByLevel(quint32 level) {
    return STRING_COMMON::GetLevelStrByLevelLineFeed(level); // in spite of its name on one line
}

QString THero::GetLevelStrByLevelLineFeed(quint32 level) {
    return LevelText(Tiered(level), STRING_NINJIAREINCARNATION::LevelLv_DescribeCopy,
                     STRING_NINJIAREINCARNATION::Reincarnation_DescribeCopy);
}

QString THero::GetOnlyLevelStrByLevel(quint32 level) {
    return LevelText(Tiered(level), Number, STRING_NINJIAREINCARNATION::Reincarnation_Describe);
}

QString THero::GetQianNengLevelStr(qint32 level) const {
    return LevelText(TieredPotential(level, ReincarnationOneOrTwo, ReincarnationOneOrTwo ? 3 : 0),
                     STRING_NINJIAREINCARNATION::LevelLv_Describe, STRING_NINJIAREINCARNATION::Reincarnation_Describe);
}

QString THero::GetQianNengOnlyLevelStr(qint32 level) const {
    return LevelText(TieredPotential(level, ReincarnationOneOrTwo, ReincarnationOneOrTwo ? 3 : 0), Number,
                     STRING_NINJIAREINCARNATION::Reincarnation_Describe);
}

QString THero::GetQianNengOnlyLevelStrCao(qint32 level) const {
    return LevelText(TieredPotential(level, ReincarnationOneOrTwo, 2), Number,
                     STRING_NINJIAREINCARNATION::Reincarnation_Describe);
}

void THero::SetCopySkillsByIndex(qint32 category, bool withoutDuplicates) {
    FSkillsCopy.Clear();
    for (TSkill* skill : Skills)
        if (!category || skill->Mounted || skill->ScreeningVector.value(0) == category) FSkillsCopy.Add(skill);
    if (!category || !withoutDuplicates) return;
    // Which of several duplicates stay depends on these very steps: the list shrinks under both walks, the inner one
    // leaves out the first place, and a skill is still compared after it was taken out.
    for (qint32 i = 0; i < FSkillsCopy.Count(); ++i) {
        const Held<TSkill> a(FSkillsCopy.At(i));
        if (a->Mounted) continue;
        for (qint32 j = 1; j < FSkillsCopy.Count(); ++j) {
            if (j == i) continue;
            const Held<TSkill> b(FSkillsCopy.At(j));
            if (b->Mounted || a->ScreeningVector.value(1) != b->ScreeningVector.value(1)) continue;
            const bool better = a->ScreeningVector.value(2) > b->ScreeningVector.value(2);
            FSkillsCopy.Delete((better ? b : a)->Identifier());
        }
    }
}

namespace {
double AllExperienceOf(quint32 level) { return FindRow<THeroExp>(level)->AllExp.ToNumber(); }

// All that the hero has gained since its first level.
double TotalExperience(const THero& hero) {
    return AllExperienceOf(hero.Level) - FindRow<THeroExp>(hero.Level)->NeedExp.ToNumber() + hero.Experience.ToNumber();
}

// The first level of a tier that so much experience doesn't pass; its last one when it passes them all.
quint32 LevelWith(double experience, quint32 footstone) {
    const quint32 last = footstone + Ninja_Reincarnation_Logic_Footstone;
    quint32 level = footstone + 1;
    while (level < last && AllExperienceOf(level) < experience) ++level;
    return level;
}
} // namespace

quint32 THero::GetOneTurnLevel() const {
    const double before = AllExperienceOf(Ninja_Reincarnation_Logic_ - 1);
    const double rate = ConfigValue(CONST_CONFIGVALUE::NinjaReincarnaton_ExpRate).ToReal();
    return LevelWith((TotalExperience(*this) - before) * rate + before, Ninja_One_Reincarnation_Footstone);
}
quint32 THero::GetTwoTurnLevel() const { return LevelWith(TotalExperience(*this), Ninja_Two_Reincarnation_Footstone); }
quint32 THero::GetThreeTurnLevel() const {
    return LevelWith(TotalExperience(*this), Ninja_Three_Reincarnation_Footstone);
}
