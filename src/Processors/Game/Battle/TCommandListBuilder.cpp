/*
 * Turns the actions of each turn into a flat list of commands, in the order they are to be played.
 * MakeTurn gathers an action and the ones that follow from it in a TMain: Collect sorts its
 * targets by command, Follow takes in the later actions, and Emit then writes everything out.
 * Nothing of an action is written before all its followers are known, since a block or a death
 * changes what comes after it. While writing, Current moves to the fighter whom the closing
 * commands concern.
 */
#include "Processors/Game/Battle/TCommandListBuilder.h"

#include "Processors/Game/Battle/Character/TRole.h"
#include "Resources/Constants/CONST_BATTLE.h"

using namespace CONST_BATTLE;
using Battle::TRole;

namespace {
constexpr qint32 TIME_Attack = 200, TIME_Short = 50, TIME_Dead = 1500;

struct TListEnds {}; // a fighter is missing
} // namespace

// The throw leaves all the nested loops at once and is caught in MakeCommandList, so the commands
// already added stay in the list.
TRole* TCommandListBuilder::Needed(TRole* role) const {
    if (!role) throw TListEnds();
    return role;
}

Battle::TRoles TCommandListBuilder::Roles(const TActiveInfo& active) const {
    Battle::TRoles roles;
    for (const auto& target : active.TargetInfos) roles += Role(*target);
    return roles;
}

void TCommandListBuilder::MakeCommandList(qint32 turns, const QList<TTurnInfo>& infos) {
    try {
        // The smaller of the two numbers counts: 3 turns with 2 infos give CheckTurn 1 and 2. If a
        // fighter is missing in turn 2, that turn gets no ChgNewBuffs and no later turn is begun.
        for (qsizetype i = 0; i < turns && i < infos.size(); ++i) {
            Add({.Kind = TCommand::CheckTurn, .Value = qint32(i + 1)});
            MakeTurn(infos[i]);
            Add({.Kind = TCommand::ChgNewBuffs});
        }
    } catch (const TListEnds&) {
    }
}

void TCommandListBuilder::MakeTurn(const TTurnInfo& turn) {
    const qsizetype count = std::min<qsizetype>(turn.ActiveCount, turn.ActiveInfos.size());
    // The index moves on inside the body, past the action and all its followers. For attack,
    // block, died skill, attack, the first attack takes in entries 1 and 2, Follow refuses entry
    // 3, and that one starts the next round as an action of its own. The first entry of a round is
    // not put to Follow, whatever its type.
    for (qsizetype i = 0; i < count;) {
        TMain main{turn.ActiveInfos[i]};
        const TActiveInfo& active = main.Active;
        // An explosion has no fighter behind it, so Actor stays null. FBoom isn't reset here, and
        // from then on an action whose actor is missing no longer ends the list.
        if (active.ActivePos == TBattleStage::BOOM_POS) FBoom = true;
        else main.Actor = FStage.GetRoleOrMount(active.ActiveCamp, active.ActivePos);
        if (!FBoom) Needed(main.Actor);
        main.Current = main.Actor;
        Collect(main);
        do ++i;
        while (i < count && Follow(main, turn.ActiveInfos[i]));
        Emit(main);
    }
}

void TCommandListBuilder::Collect(TMain& main) {
    for (const auto& target : main.Active.TargetInfos) {
        TRole* role = Needed(FStage.GetRoleOrMount(target->TargetCamp, target->TargetPos));
        // The flags are gathered over all targets: one critical hit or one block marks the whole
        // action.
        main.Crit |= bool(target->TargetStatus & ActiveType_Crit);
        main.Blocked |= bool(target->TargetStatus & ActiveType_Block);
        main.Confused |= (target->TargetStatus & ActiveType_Confusion) || (target->TargetStatus2 & ActiveType_Charm);

        // Plain and extended attacks go into the same group as CMD_ATTACK, so that Emit plays them
        // as one action; other commands keep a group of their own.
        const bool attack = target->CMD == TTargetInfo::CMD_NONE || target->CMD == TTargetInfo::CMD_ATTACKEX;
        TGroup& group = main.Groups[attack ? TTargetInfo::CMD_ATTACK : target->CMD];
        group.Roles += role;
        group.Results += target;
        // With several such targets the last one counts.
        if (target->CMD == TTargetInfo::CMD_NEW_SKILL) main.NewSkill = Role(*target);
        if (target->CMD == TTargetInfo::CMD_BUFF_TEXT) {
            main.NewBuff = Role(*target);
            main.Buff = target->ResultInfo.BuffId;
        }
    }
}

bool TCommandListBuilder::Follow(TMain& main, const TActiveInfo& active) {
    // Some of what it does belongs to the main action's own targets, with the last of them.
    const auto join = [&](std::initializer_list<qint32> commands) {
        const auto& targets = main.Active.TargetInfos;
        TRole* last =
            targets.isEmpty() ? nullptr : FStage.GetRoleOrMount(targets.last()->TargetCamp, targets.last()->TargetPos);
        for (const auto& target : active.TargetInfos)
            if (std::ranges::find(commands, target->CMD) != commands.end()) {
                // The role added is the last target of the main action, not the one named by the
                // follower. Roles and Results grow together, so both lists keep the same length
                // and order.
                main.Groups[target->CMD].Roles += last;
                main.Groups[target->CMD].Results += target;
            }
    };
    switch (active.ActiveType) {
    case Active_Block:
        join({TTargetInfo::CMD_ATTACK, TTargetInfo::CMD_RELIVE});
        // The address is kept, not a copy, so the turn infos must outlive the TMain; they belong
        // to the caller and aren't changed meanwhile.
        main.Counterattacks += &active;
        main.Blocked = true;
        return true;
    case Active_PassiveSkill:
        main.Passive += &active;
        return true;
    case Active_DiedSkill:
        join({TTargetInfo::CMD_AllHertHp});
        main.Dead += &active;
        return true;
    case Active_FightStatus:
        main.Status += &active;
        return true;
    // Any other type belongs to the next round, and MakeTurn stops gathering here.
    default:
        return false;
    }
}

void TCommandListBuilder::Emit(TMain& main) {
    const TActiveInfo& active = main.Active;
    const auto group = [&](qint32 command) { return main.Groups.value(command); };
    const auto has = [&](qint32 command) { return main.Groups.contains(command); };

    // Before the action.
    if (has(TTargetInfo::CMD_HURTBUFF))
        Add({.Kind = TCommand::CheckBuffHurt, .Play = main.Actor, .Result = group(TTargetInfo::CMD_HURTBUFF).Results});
    // Both kinds are built alike and differ only in the skill, which is 0 for a status. The status
    // comes first.
    for (const auto& [command, kind, skill] :
         {std::tuple(qint32(TTargetInfo::CMD_STATUS), TCommand::AddStatus, 0),
          std::tuple(qint32(TTargetInfo::CMD_HurtHp), TCommand::HurtHp, qint32(TRole::SKILL_HurtHp))})
        if (has(command))
            Add({.Kind = kind, .SkillId = skill, .Target = group(command).Roles, .Result = group(command).Results});
    if (active.ActivePos == TBattleStage::PET_POS) Add({.Kind = TCommand::SkillEffect, .Play = main.Actor});

    const TGroup attacked = group(TTargetInfo::CMD_ATTACK);
    // Added even when no target was attacked, with empty lists. HasEnemy is worked out only for a
    // confused actor, by comparing the camps of those attacked with its own.
    Add({.Kind = main.Confused ? TCommand::ConfusionPlay : TCommand::Action,
         .Play = main.Actor,
         .SkillId = active.SkillEffectId,
         .Target = attacked.Roles,
         .Result = attacked.Results,
         .Time = TIME_Attack,
         .Crit = main.Crit,
         .HasEnemy = main.Confused && main.Actor && HasEnemy(attacked.Roles, main.Actor->Camp())});

    // After it.
    for (const auto& target : group(TTargetInfo::CMD_AllHertHp).Results)
        Add({.Kind = TCommand::ResetHp, .Play = Needed(Role(*target)), .Result = {target}});
    EmitBuffs(main, TTargetInfo::CMD_ATTRBUFF);
    // Current is still the actor here. Passive skills, status actions and blocks may move it
    // afterwards, so the closing CheckBuff with value 1 can be for another fighter.
    if (!FBoom) Add({.Kind = TCommand::CheckBuff, .Play = main.Current, .Value = 2});
    EmitBuffs(main, TTargetInfo::CMD_CONTROLBUFF);
    EmitBuffs(main, TTargetInfo::CMD_MIXRBUFF);
    for (const TActiveInfo* passive : main.Passive) EmitPassive(main, *passive);
    EmitDead(main.Dead);
    const auto show = [&](TCommand::TKind kind, TRole* role, qint32 value) {
        Add({.Kind = kind,
             .Play = role,
             .Target = {role},
             .Result = active.TargetInfos,
             .Time = TIME_Short,
             .Value = value});
    };
    if (has(TTargetInfo::CMD_NEW_SKILL)) show(TCommand::NewSkill, main.NewSkill, 0);
    if (has(TTargetInfo::CMD_BUFF_TEXT)) show(TCommand::NewBuff, main.NewBuff, main.Buff);
    for (const TActiveInfo* status : main.Status) EmitStatus(main, *status);
    if (main.Blocked) EmitBlocked(main);
    for (const auto& target : group(TTargetInfo::CMD_RELIVE).Results)
        Add({.Kind = TCommand::Relive,
             .Play = Needed(Role(*target)),
             .SkillId = TRole::SKILL_Relive,
             .Result = {target}});
    for (const auto& target : group(TTargetInfo::CMD_POSITION).Results)
        Add({.Kind = TCommand::ChgPosition, .Play = Needed(Role(*target)), .Result = {target}});
    if (!FBoom) Add({.Kind = TCommand::CheckBuff, .Play = main.Current, .Value = 1});
}

void TCommandListBuilder::EmitBuffs(const TMain& main, qint32 group) {
    for (const auto& target : main.Groups.value(group).Results)
        Add({.Kind = TCommand::AddBuff, .Play = Needed(Role(*target)), .Result = {target}, .Source = main.Actor});
}

// Targets who aren't there are passed over instead of ending the list. A control buff on the other
// camp becomes an AddBuff and leaves Current alone; everything else becomes a PassiveSkill and
// makes its target Current, so the last of them remains.
void TCommandListBuilder::EmitPassive(TMain& main, const TActiveInfo& active) {
    bool emitted = false;
    for (const auto& target : active.TargetInfos) {
        TRole* role = Role(*target);
        if (!role) continue;
        emitted = true;
        if (target->TargetCamp != active.ActiveCamp && target->CMD == TTargetInfo::CMD_CONTROLBUFF &&
            target->ResultInfo.BuffId != 0) {
            Add({.Kind = TCommand::AddBuff, .Play = role, .Result = {target}, .Source = Role(active)});
            continue;
        }
        Add({.Kind = TCommand::PassiveSkill, .Play = role, .Target = {role}, .Result = {target}, .Time = TIME_Short});
        main.Current = role;
    }
    // A buff counts as emitted too. Only when no target was found does the owner play the skill
    // itself, with all the results in one command.
    if (emitted) return;
    main.Current = Role(active);
    Add({.Kind = TCommand::PassiveSkill, .Play = main.Current, .Result = active.TargetInfos, .Time = TIME_Short});
}

// The critical mark is that of the main action, since Collect doesn't run for a follower.
void TCommandListBuilder::EmitStatus(TMain& main, const TActiveInfo& active) {
    main.Current = Role(active);
    Add({.Play = main.Current,
         .SkillId = active.SkillEffectId,
         .Target = Roles(active),
         .Result = active.TargetInfos,
         .Time = TIME_Attack,
         .Crit = main.Crit});
}

// Whoever blocked may strike back; then all who were in it may fall.
void TCommandListBuilder::EmitBlocked(TMain& main) {
    for (const auto& target : main.Groups.value(TTargetInfo::CMD_ATTACK).Results) {
        if (!(target->TargetStatus & ActiveType_Block)) continue;
        TRole* blocker = Role(*target);
        // A blocker who died can't strike back and only gets its CheckDie. For a living one the
        // counterattack is found by camp and position among the block actions that Follow
        // gathered.
        if (!(target->TargetStatus & ActiveType_Died)) {
            const auto found = std::ranges::find_if(main.Counterattacks, [&](const TActiveInfo* active) {
                return active->ActiveCamp == target->TargetCamp && active->ActivePos == target->TargetPos;
            });
            FCounterattacked = found != main.Counterattacks.end();
            // Without a counterattack the search ends for the remaining blockers as well, while
            // one without targets is merely passed over.
            if (!FCounterattacked) break;
            if ((*found)->TargetCount < 1) continue;
            main.Current = Role(main.Active);
            Add({.Play = blocker,
                 .SkillId = TRole::SKILL_Counterattack,
                 .Target = {main.Current, main.Current},
                 .Result = (*found)->TargetInfos,
                 .Time = TIME_Attack});
        }
        Add({.Kind = TCommand::CheckDie, .Play = blocker});
    }
    // Current is the attacker if a counterattack was played, otherwise whoever the commands before
    // left there.
    Add({.Kind = TCommand::CheckDie, .Play = main.Current});
    if (FCounterattacked) EmitDead(main.Dead);
}

// An owner who isn't there is skipped without ending the list. The buffs come after the owner's
// death skill, with the owner as their source, and only for targets who are found.
void TCommandListBuilder::EmitDead(const TActives& actives) {
    for (const TActiveInfo* active : actives) {
        TRole* owner = Role(*active);
        if (!owner) continue;
        Add({.Play = owner,
             .SkillId = TRole::SKILL_Dead,
             .Target = Roles(*active),
             .Result = active->TargetInfos,
             .Time = TIME_Dead});
        for (const auto& target : active->TargetInfos)
            if (target->CMD == TTargetInfo::CMD_CONTROLBUFF || target->CMD == TTargetInfo::CMD_ATTRBUFF)
                if (TRole* role = Role(*target))
                    Add({.Kind = TCommand::AddBuff, .Play = role, .Result = {target}, .Source = owner});
    }
}
