/*
 * Fights a battle between two teams and records each step in a TBattleInfo for the client to
 * replay. TFight copies the fighters of both sides into one list, settles their elements, and then
 * plays turns in which first the mounts and then the fighters act, by speed. An action picks
 * targets, changes their health, anger and buffs, and tells each change right after making it. All
 * chance comes from one seeded generator, so the number and order of draws are part of the result:
 * an extra draw changes everything that follows for that seed.
 */
#include "devserver/Forge.h"
#include "devserver/TableCells.h"
#include "devserver/game/BattleReport.h"

#include "Resources/Constants/CONST_BATTLE.h"

#include <random>

using namespace CONST_BATTLE;

namespace {
// The fighters' places run from 1 to 15, so 100 can't be mistaken for one of them.
constexpr qint32 POS_Mount = 100, PLACES_Row = 5;
// A fighter gains 25 for acting and 15 for each hit that he survives. Starting from 0, one who
// acts and is hit once in each turn has 80 after two turns and is full in the third.
constexpr qint32 ANGER_Turn = 25, ANGER_Hit = 15, ANGER_Full = 100;
constexpr int TURNS_Formation = 4; // the pet strikes in each second of them, and in the last by its formation's skill
constexpr double LEAST_Hurt = 0.2, MORE_Formation = 1.2, MORE_Crit = 1.6, LESS_Block = 0.5, MORE_Counter = 0.6;

// Rows of content/tables/BuffEffect.txt.
enum TBuffId : qint32 { Fury = 1, StoneSkin, Dazed, Confused, Poisoned };
// Counted down at the end of the turn in which it is given too, so a buff works for the rest of
// that turn and through the next.
constexpr qint32 TURNS_Buff = 2;
constexpr double MORE_Fury = 1.1, LESS_StoneSkin = 0.9, HURT_Poison = 0.05;

// What the active skills do beside the plain blow.
struct TSkill {
    enum TReach { One, Row, All };
    qint32 Id;
    double Strength;
    TReach Reach = One;
    TBuffId Buff = {};   // to the own side if it helps, else to whom it hits
    double Heals = 0;    // of the own side's health
    bool Chains = false; // it jumps from one to the next
};
constexpr TSkill SKILLS[] = {
    {13100101, 1.9, TSkill::Row},
    {13100102, 1.2, TSkill::Row, StoneSkin},
    {13100103, 1.6, TSkill::All},
    {13100104, 1.8, TSkill::One, Dazed},
    {13100105, 1.1, TSkill::All, {}, 0, true},
    {13100106, 1.1, TSkill::All},
    {13100107, 1.3, TSkill::Row, Poisoned},
    {13100108, 1.5, TSkill::Row},
    {13100115, 1.2, TSkill::All, Fury, 0.2},
    {13100201, 2.2, TSkill::Row, Poisoned},
    {13100203, 1.8, TSkill::All, Poisoned},
    {13100204, 2.3, TSkill::One, Dazed},
};
// Ids of reformed skills are 13101, the profession, the line, and two levels for each of three positions.
constexpr qint32 REFORMED_First = 13101000, REFORMED_Last = 13101999;
TSkill SkillOf(qint32 id);
// The digits make the skill. For 13101234 the profession is 2, the kind 2 and the step 3, so the
// position is 1. Skill 13100102 with its 1.2 becomes 1.2 * 1.4 = 1.68, with StoneSkin and a heal
// of 0.1. Reach and Id stay those of the plain skill, so the effect is looked up under that Id.
TSkill ReformedSkillOf(qint32 id) {
    const qint32 profession = id / 100 % 10, kind = (id / 10 % 10 - 1) % 3, step = id % 10 - 1, position = step / 2;
    // These ids lie below REFORMED_First, so SkillOf doesn't come back here.
    TSkill skill = SkillOf(13100100 + profession);
    constexpr TBuffId buffs[][3] = {{Poisoned, Dazed, Confused}, {Fury, Fury, Fury}, {StoneSkin, StoneSkin, StoneSkin}};
    skill.Strength *= 1.2 + 0.2 * (step % 2);
    // The clamps keep digits outside the scheme from reading beyond the table.
    skill.Buff = buffs[std::clamp(kind, 0, 2)][std::clamp(position, 0, 2)];
    if (kind > 0) skill.Heals = 0.1 * position;
    return skill;
}
TSkill SkillOf(qint32 id) {
    if (id >= REFORMED_First && id <= REFORMED_Last) return ReformedSkillOf(id);
    const auto known = std::ranges::find(SKILLS, id, &TSkill::Id);
    // An unknown skill hits one target at 1.8 times the power and does nothing else.
    return known == std::end(SKILLS) ? TSkill{id, 1.8} : *known;
}
// Under which the fighters have its look.
qint32 EffectOf(qint32 skill) {
    // Without an entry in the table the skill's own id serves as its effect.
    const qint32 effect = TableCells(u"SkillConfig"_s)[quint32(skill)][u"SkillId"_s].toInt();
    return effect ? effect : skill;
}
constexpr bool Helps(qint32 buff) { return buff == Fury || buff == StoneSkin; }

// The kinds (tType) of a talent's effects in content/tables/HeroTalent.txt, each with its value, in percent.
enum TTalent : qint32 { Command = 1, SureHit, ThickSkin, Drains, LastBlow, Revives, Confuses, Poisons };

// Metal, wood, water, fire, earth: which each of them beats, and by which it is fed.
constexpr qsizetype BEATS[] = {1, 4, 3, 0, 2}, FED_BY[] = {4, 2, 0, 1, 3};

// One object fights one battle. It keeps pointers to both teams, so these have to outlive it; the
// fighters are copied, and the teams themselves stay unchanged. FFighters is filled in the
// constructor and must not grow afterwards, because the lists of a turn point into it.
class TFight {
public:
    TFight(const TTeam& team, const TTeam& enemies, quint32 seed) : FRandom(seed), FTeams{&team, &enemies} {
        Join(FReport->PlayerInfo_1, team);
        Join(FReport->PlayerInfo_2, enemies);
        // Both sides must have joined first, since each element is compared with friends and
        // enemies alike.
        MeetElements();
    }
    Ref<TBattleInfo> Fight() {
        for (int turn = 0; turn < TURN_OF_CHALLENGE && Living(0).size() && Living(1).size(); ++turn) {
            FTurn = &FReport->AddTurn();
            // Turns count from 0, so the mounts act in turns 1, 3, 5 and 7, and use the
            // formation's skill in 3 and 7.
            for (const qint32 camp : {0, 1})
                if (turn % 2) ActMount(camp, turn % TURNS_Formation == TURNS_Formation - 1);
            QList<TOne*> order;
            for (TOne& one : FFighters) order += &one;
            // Fighters of equal speed keep the order of the list, which puts side 1 first. The
            // fallen stay in the order; Act passes over them, and one who is revived before his
            // place comes still acts.
            std::ranges::stable_sort(order, std::greater(), [](const TOne* one) { return one->Kind.Speed; });
            for (TOne* one : order) Act(*one);
            for (TOne& one : FFighters) one.EndTurn();
        }
        // Side 1 wins only when nobody of side 2 is left. Running out of turns is a defeat; if the
        // last of both sides fall together, it is a victory.
        FReport->GroupBattleData.FightResult = Living(1).isEmpty() ? 0 : 1;
        return FReport;
    }

private:
    // A fighter as he is during the battle. Health is what he has now, Kind.Health his full
    // health. Talents maps each kind to its percentage, and those that work once are taken out
    // when used.
    struct TOne {
        TFighter Kind;
        qint32 Camp;
        double Health;
        qint32 Anger;
        QHash<qint32, double> Talents;
        QMap<qint32, qint32> Buffs; // with the turns left

        bool Lives() const { return Health > 0; }
        void EndTurn() {
            for (qint32& turns : Buffs) --turns;
            Buffs.removeIf([](const auto& buff) { return *buff <= 0; });
        }
    };

    void Join(TGroupRoleInfo& side, const TTeam& team) {
        side.MountsId = team.Mount;
        side.MountsLevel = qint32(team.Pet);
        side.SoulFormationID = qint32(team.Formation);
        side.EmblemId = team.Emblem;
        side.RingId = team.Ring;
        side.UserId = team.User;
        for (const TFighter& fighter : team.Fighters) {
            TRoleBattleInfo& role = side.AddRole();
            role.Pos = fighter.Pos;
            role.RoleId = fighter.RoleId;
            role.TotleHealth = fighter.Health;
            role.SetCurHealth(fighter.Health - fighter.Wounds);
            role.CurAnger = fighter.Anger;
            role.SkillId = fighter.Skill;
            role.RoleLevel = fighter.Level;
            role.RoleName = fighter.Name;
            // One bit for each element above level 0: levels 0, 2, 0, 0, 1 set bits 1 and 4, which
            // makes 18.
            for (qsizetype i = 0; i < fighter.Elements.size(); ++i) role.ElementBit |= (fighter.Elements[i] > 0) << i;
            TOne one{fighter, side.Camp, fighter.Health - fighter.Wounds, fighter.Anger, {}, {}};
            const QString talent = TableCells(u"HeroTalent"_s)[quint32(fighter.Talent)][u"TalentEffect"_s];
            // A kind that he lacks reads as 0 later on, which gives no bonus and no chance.
            for (const Value& effect : EntriesOf(talent, u"talentEffect"))
                one.Talents[effect[u"tType"].ToInt()] = effect[u"tValue"].ToReal();
            FFighters += one;
        }
    }
    // The one to leave out is recognized by his address, so it must point into FFighters and not
    // to a copy.
    bool Has(qint32 camp, qsizetype element, const TOne* but = nullptr) const {
        return std::ranges::any_of(FFighters, [&](const TOne& one) {
            return one.Camp == camp && &one != but && one.Kind.Elements.value(element) > 0;
        });
    }
    // They count for as long as the battle lasts.
    void MeetElements() {
        // For wood, index 1, the first check looks for an enemy with earth, BEATS[1] = 4; the
        // second for one with metal, as BEATS[0] is 1; the third for a friend with water,
        // FED_BY[1] = 2. Each bonus counts once, however many such fighters there are. A fighter
        // may have at most five elements, the length of both tables.
        for (TOne& one : FFighters)
            for (qsizetype i = 0; i < one.Kind.Elements.size(); ++i) {
                const quint32 type = quint32(i) + 1, level = one.Kind.Elements[i];
                const auto& row = RowWith(u"WuxingConfig"_s, {{u"Type"_s, type}, {u"Level"_s, level}});
                const auto value = [&](const QString& column) { return EntriesOf(row[column]).value(0)[1].ToReal(); };
                if (Has(1 - one.Camp, BEATS[i])) one.Kind.Power += value(u"Xiangke"_s);
                if (Has(1 - one.Camp, std::ranges::find(BEATS, i) - BEATS)) one.Kind.Power += value(u"Fanxiangke"_s);
                if (Has(one.Camp, FED_BY[i], &one)) one.Kind.Defence += value(u"Xiangsheng"_s);
            }
    }
    QList<TOne*> Living(qint32 camp, const TOne* but = nullptr) {
        QList<TOne*> living;
        for (TOne& one : FFighters)
            if (one.Camp == camp && one.Lives() && &one != but) living += &one;
        return living;
    }
    // The draw is 0 to 99, so 5 percent succeeds on 0 to 4. Zero or less never succeeds, 100 or
    // more always does, yet a number is drawn in each case.
    bool Chance(double percent) { return FRandom() % 100 < percent; }
    // Works to a hundredth of a percent: 12.5 succeeds below 1250 of 10000. Whoever has no
    // resistance uses up no draw.
    bool Resists(const TOne& one) { return one.Kind.Resists > 0 && FRandom() % 10000 < 100 * one.Kind.Resists; }
    // The list must not be empty, or the remainder would be by zero.
    TOne* OneOf(const QList<TOne*>& all) { return all[qsizetype(FRandom() % quint32(all.size()))]; }
    // Places 1 to 5 give row 0, 6 to 10 row 1, and 11 to 15 row 2.
    static qint32 RowOf(const TOne* one) { return (one->Kind.Pos - 1) / PLACES_Row; }
    // Those who stand in front cover the others.
    QList<TOne*> Front(const QList<TOne*>& all) {
        // Needs at least one fighter. Since only the living are passed in, the next row is open to
        // attack as soon as the one before it has fallen.
        const qint32 row = RowOf(*std::ranges::min_element(all, {}, RowOf));
        return Filtered(all, row);
    }
    static QList<TOne*> Filtered(QList<TOne*> all, qint32 row) {
        all.removeIf([row](const TOne* one) { return RowOf(one) != row; });
        return all;
    }
    static QList<TOne*> Reached(const TSkill& skill, TOne* chosen, const QList<TOne*>& all) {
        if (skill.Reach == TSkill::One) return {chosen};
        return skill.Reach == TSkill::All ? all : Filtered(all, RowOf(chosen));
    }

    // Telling of it. An action's followers come right after it, so it is found by its place.

    TActiveInfo& Action(qint32 type, qint32 camp, qint32 position, qint32 skill) {
        TActiveInfo& active = FTurn->AddActive();
        active.ActiveType = type;
        active.ActiveCamp = camp;
        active.ActivePos = position;
        active.SkillEffectId = skill;
        return active;
    }
    // Reads the target's health as it is now, so the change has to be made before it is told. A
    // negative hurt is a healing, and the callers likewise write a gain of anger as a negative
    // HurtAnger.
    static TTargetInfo& Tell(TActiveInfo& active, const TOne& target, qint32 command, double hurt = 0,
                             quint32 status = 0) {
        TTargetInfo& told = active.AddTarget();
        told.CMD = command;
        told.TargetCamp = target.Camp;
        told.TargetPos = target.Kind.Pos;
        told.TargetStatus = status;
        told.ResultInfo.HurtHp = hurt;
        told.ResultInfo.CurHp = std::max(target.Health, 0.0);
        told.ResultInfo.CurAllHp = target.Kind.Health;
        return told;
    }
    void AddBuff(TActiveInfo& active, TOne& target, qint32 buff) {
        // The fallen take no buffs. Resistance helps only against being dazed or confused, not
        // against poison.
        if (!target.Lives() || ((buff == Dazed || buff == Confused) && Resists(target))) return;
        // A buff given again starts over at two turns instead of adding to what is left.
        target.Buffs[buff] = TURNS_Buff;
        const qint32 command = Helps(buff) ? TTargetInfo::CMD_ATTRBUFF : TTargetInfo::CMD_CONTROLBUFF;
        TResultInfo& result = Tell(active, target, command).ResultInfo;
        result.BuffId = buff;
        result.BuffTurn = TURNS_Buff;
    }

    // Acting.

    // All whom the skill hits share the blow. What it does in a hero's hands would decide each battle.
    void ActMount(qint32 camp, bool skilled) {
        // The mount strikes only if it has power and both sides still have somebody standing. It
        // takes its targets from all living enemies; the front row doesn't cover the others here.
        const TTeam& team = *FTeams[camp];
        const QList<TOne*> enemies = Living(1 - camp);
        if (!team.Mount || team.MountPower <= 0 || enemies.isEmpty() || Living(camp).isEmpty()) return;
        // Without a formation, or without an active skill in its row, this reads 0 and the mount
        // strikes plainly even in the formation's turn.
        const Value known = EntriesOf(TableCells(u"SoulArray"_s)[team.Formation][u"active"_s]).value(0);
        skilled = skilled && known[1].ToInt() > 0;
        const TSkill skill = skilled ? SkillOf(known[1].ToInt()) : TSkill{0, 1};
        TActiveInfo& active =
            Action(skilled ? Active_SoulFormationAttck : Active_NormalAttack, camp, POS_Mount, EffectOf(skill.Id));
        const QList<TOne*> targets = Reached(skill, OneOf(enemies), enemies);
        for (TOne* target : targets) {
            // A hurt of 300 by the formation's skill against three targets is 300 * 1.2 / 3 = 120
            // for that target.
            const double hurt =
                std::floor(Hurt(team.MountPower, *target) * (skilled ? MORE_Formation : 1) / double(targets.size()));
            target->Health -= hurt;
            Tell(active, *target, TTargetInfo::CMD_ATTACK, hurt,
                 ActiveType_Hit | (target->Lives() ? 0 : quint32(ActiveType_Died)));
        }
        Revive(active);
    }

    // One fighter's action: choose targets, suffer poison, strike, gain or spend anger, help
    // friends, then let the target answer, drain health and revive the fallen.
    void Act(TOne& one) {
        // A dazed fighter loses the whole action, so he gains no anger and isn't hurt by poison
        // either.
        if (!one.Lives() || one.Buffs.contains(Dazed)) return;
        const bool confused = one.Buffs.contains(Confused);
        // Confused, he turns on his own side but never on himself; if he is the last one there, he
        // does nothing.
        const QList<TOne*> all = Living(confused ? one.Camp : 1 - one.Camp, &one);
        if (all.isEmpty()) return;
        // Confusion holds the skill back but not the anger, which waits for a later action.
        const bool skilled = one.Kind.Skill && one.Anger >= ANGER_Full && !confused;
        const TSkill skill = skilled ? SkillOf(one.Kind.Skill) : TSkill{one.Kind.Attack, 1};
        TOne* chosen = OneOf(confused ? all : Front(all));
        const QList<TOne*> targets = Reached(skill, chosen, all);

        TActiveInfo& active =
            Action(skilled ? Active_SkillAttack : Active_NormalAttack, one.Camp, one.Kind.Pos, EffectOf(skill.Id));
        if (one.Buffs.contains(Poisoned)) { // it doesn't kill
            // At 2000 full health poison takes 100, but with only 60 left it takes 59. The
            // rounding up keeps the hurt from going below 0 when the health is a fraction under 1.
            const double hurt = std::min(std::floor(one.Kind.Health * HURT_Poison), std::ceil(one.Health) - 1);
            one.Health -= hurt;
            Tell(active, one, TTargetInfo::CMD_HURTBUFF, hurt, ActiveType_Hit).ResultInfo.BuffId = Poisoned;
        }
        TBlow blow;
        for (TOne* target : targets) Strike(active, one, *target, skill, confused, blow);
        if (!confused) {
            // A skill uses up all anger, including what went beyond 100.
            const qint32 anger = skilled ? -one.Anger : ANGER_Turn;
            one.Anger += anger;
            Tell(active, one, TTargetInfo::CMD_ATTACK).ResultInfo.HurtAnger = -anger;
            Help(active, one, skill);
        }
        // An answer or a healing adds further actions, after which the reference to this one may
        // no longer hold. The place is noted before that.
        const qsizetype place = FTurn->ActiveInfos.size() - 1;
        // The blow's Blocked tells only about the last target struck, so it can be used only when
        // there was a single one.
        if (targets.size() == 1 && !confused) Answer(one, *chosen, blow);
        // Drained from the hurt of all targets together. It comes after the answer, so an attacker
        // who has just been struck down gets nothing.
        if (const double healed = one.Lives() ? Heal(one, blow.Hurt * one.Talents.value(Drains) / 100) : 0; healed > 0)
            Tell(Action(Active_PassiveSkill, one.Camp, one.Kind.Pos, 0), one, TTargetInfo::CMD_NONE, -healed,
                 ActiveType_Hit);
        // Held back until the end, so that an attacker felled by the answer can rise too, while
        // the last blow still finds its owner fallen.
        Revive(FTurn->ActiveInfos[place]);
    }

    double Hurt(double power, const TOne& target) {
        // Defence can't take away more than four fifths: power 500 against defence 450 leaves 100,
        // not 50.
        const double left = std::max(power - target.Kind.Defence, power * LEAST_Hurt);
        // Talent and guard add up, but spare him 90 percent at most.
        const double skin = 1 - std::min(90.0, target.Talents.value(ThickSkin) + target.Kind.Guard) / 100;
        const double stone = target.Buffs.contains(StoneSkin) ? LESS_StoneSkin : 1;
        // The draw varies the hurt from 90 to 110 percent.
        return std::floor(left * skin * stone * (90 + FRandom() % 21) / 100);
    }
    double PowerOf(const TOne& one) {
        double power = one.Kind.Power * (one.Buffs.contains(Fury) ? MORE_Fury : 1);
        // Each living friend with Command multiplies the power, the fighter himself included: two
        // with 10 percent give 1.21. The fallen no longer count, not even for their own last blow.
        for (const TOne* friendly : Living(one.Camp)) power *= 1 + friendly->Talents.value(Command) / 100;
        return power;
    }
    static double Heal(TOne& one, double amount) {
        // Heals no further than full health and returns what was really gained, so that callers
        // tell nothing when it is 0.
        amount = std::min(std::floor(amount), one.Kind.Health - one.Health);
        one.Health += amount;
        return amount;
    }

    struct TBlow {
        double Hurt = 0;
        bool Blocked = false;
    };
    // Strikes one target and adds to the blow that Act shares among all of them. A dodge returns
    // early and leaves it as it was, so no counter and no drained health follow from it.
    void Strike(TActiveInfo& active, const TOne& one, TOne& target, const TSkill& skill, bool confused, TBlow& blow) {
        const quint32 lost = confused ? ActiveType_Confusion : 0;
        // Only the plain attack can be dodged or blocked; skills always land.
        const bool normal = skill.Id == one.Kind.Attack;
        if (normal && !one.Talents.contains(SureHit) && Chance(target.Kind.Dodge - one.Kind.Aim)) {
            Tell(active, target, TTargetInfo::CMD_ATTACK, 0, lost);
            return;
        }
        // Both may happen at once: a hurt of 200 becomes 200 * 1.6 * 0.5 = 160.
        const bool crit = Chance(one.Kind.Crit), blocked = normal && !confused && Chance(target.Kind.Block);
        const double hurt = std::floor(Hurt(PowerOf(one) * skill.Strength, target) * (crit ? MORE_Crit : 1) *
                                       (blocked ? LESS_Block : 1));
        target.Health -= hurt;
        const quint32 status = lost | ActiveType_Hit | (crit ? ActiveType_Crit : 0) | (blocked ? ActiveType_Block : 0) |
                               (target.Lives() ? 0 : quint32(ActiveType_Died)) |
                               (skill.Chains ? ActiveType_TargetEffect : 0);
        // The fallen gain no anger, so one who is revived comes back with what he had before.
        const qint32 anger = target.Lives() ? ANGER_Hit : 0;
        target.Anger += anger;
        Tell(active, target, TTargetInfo::CMD_ATTACK, hurt, status).ResultInfo.HurtAnger = -anger;
        if (skill.Buff && !Helps(skill.Buff)) AddBuff(active, target, skill.Buff);
        if (Chance(one.Talents.value(Confuses))) AddBuff(active, target, Confused);
        if (Chance(one.Talents.value(Poisons))) AddBuff(active, target, Poisoned);
        // The hurt is summed over the targets, while Blocked is replaced by each one.
        blow = {blow.Hurt + hurt, blocked};
    }

    // Works for the living of his own side, himself included. After a plain attack it changes
    // nothing, as that has neither a healing nor a buff.
    void Help(TActiveInfo& active, TOne& one, const TSkill& skill) {
        for (TOne* friendly : Living(one.Camp)) {
            if (skill.Heals > 0)
                if (const double healed = Heal(*friendly, friendly->Kind.Health * skill.Heals); healed > 0)
                    Tell(active, *friendly, TTargetInfo::CMD_ATTACK, -healed, ActiveType_Hit);
            if (Helps(skill.Buff)) AddBuff(active, *friendly, skill.Buff);
        }
    }

    // Whoever was the only target may answer: by a blow back when he blocked, by his last when he falls.
    void Answer(TOne& one, TOne& target, const TBlow& blow) {
        if (blow.Blocked && target.Lives())
            StrikeBack(Action(Active_Block, target.Camp, target.Kind.Pos, 0), target, one, MORE_Counter);
        // The talent's value is a percentage of his power: 80 strikes at 0.8. Taking it out makes
        // it work once, even if he is revived. One who falls while blocking doesn't strike at all.
        if (!blow.Blocked && !target.Lives() && target.Talents.contains(LastBlow))
            StrikeBack(Action(Active_DiedSkill, target.Camp, target.Kind.Pos, 0), target, one,
                       target.Talents.take(LastBlow) / 100);
    }
    // Such a blow can't be dodged, blocked or critical and gives no anger, but it can kill.
    void StrikeBack(TActiveInfo& active, const TOne& one, TOne& target, double strength) {
        const double hurt = Hurt(PowerOf(one) * strength, target);
        target.Health -= hurt;
        Tell(active, target, TTargetInfo::CMD_NONE, hurt,
             ActiveType_Hit | (target.Lives() ? 0 : quint32(ActiveType_Died)));
    }
    // Looks through both sides, whoever acted. A value of 30 at 2000 full health brings him back
    // with 600, free of buffs. Taking the talent out is what keeps it to once.
    void Revive(TActiveInfo& active) { // each of them once
        for (TOne& fallen : FFighters) {
            if (fallen.Lives() || !fallen.Talents.contains(Revives)) continue;
            fallen.Health = std::floor(fallen.Kind.Health * fallen.Talents.take(Revives) / 100);
            fallen.Buffs.clear();
            Tell(active, fallen, TTargetInfo::CMD_RELIVE, 0, ActiveType_Hit);
        }
    }

    // Its sequence is fixed by the C++ standard, so a seed gives the same draws on every platform.
    std::mt19937 FRandom;
    const TTeam* FTeams[2];
    Ref<TBattleInfo> FReport = Create<TBattleInfo>();
    TTurnInfo* FTurn = nullptr;
    QList<TOne> FFighters; // side 1 first
};
} // namespace

Ref<TBattleInfo> FightBattle(const TTeam& team, const TTeam& enemies, quint32 seed) {
    return TFight(team, enemies, seed).Fight();
}

// Agrees with what Fight writes there: 0 is a victory of side 1.
bool BattleWon(const TBattleInfo& report) { return report.GroupBattleData.FightResult == 0; }
