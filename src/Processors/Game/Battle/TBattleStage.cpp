/*
 * Plays a battle report on a field. CreditCommandList places mounts and fighters, has a
 * TCommandListBuilder turn the turns into FCommandList and starts a first wait; from then on
 * NextCommand takes one command at a time through Step and Play. Play answers whether the next
 * command may follow at once; if not, a timer from Later or an OnEffectEnd callback calls
 * NextCommand again. Once the list is empty, ButtonSkipOnClick, which also serves a skip, sets
 * FEndStatues and tells the owner. Reset gives the pooled fighters back and must come before the
 * stage takes another report.
 */
#include "Processors/Game/Battle/TBattleStage.h"

#include "Logics/Characters/TCharacter.h"
#include "Logics/TLogicsCore.h"
#include "Platform/Clock.h"
#include "Processors/Game/Battle/Character/TRole.h"
#include "Processors/Game/Battle/Effect/TEffectControl.h"
#include "Processors/Game/Battle/SBattleConfig.h"
#include "Processors/Game/Battle/TBattleResources.h"
#include "Processors/Game/Battle/TCommandListBuilder.h"
#include "Processors/TGameSpeed.h"
#include "Resources/Constants/CONST_BATTLE.h"
#include "Resources/Constants/CONST_MODULES.h"

using Battle::SPoolRole;
using Battle::TRole;

namespace {
// Milliseconds, before Later passes them through SGameSpeed. WAIT_First precedes the first
// command, WAIT_End follows the last.
constexpr double WAIT_First = 1500, WAIT_End = 1000, WAIT_Step = 200, WAIT_Boom = 1500;
// WAIT_ReliveShown is a slice of WAIT_Step, as PlayRelive subtracts it from that; it has to stay
// the smaller, or the remaining wait would be negative.
constexpr double WAIT_Confusion = 500, WAIT_Relive = 1000, WAIT_ReliveShown = 50;

// An explosion hits all its targets at the third frame.
Value BoomScript() { return Value::FromJson(R"({"target":1,"anmyhp":{"3":100,"checkDie":1}})"_ba); }
} // namespace

void TBattleStage::Construct(TUIComponent* parent, bool isGroupBattle) {
    TProcessor::Construct(parent);
    FIsGroupBattle = isGroupBattle;
    FBattleFiled = Create<TUIComponent>(this);
    // The effect layer is added after the battlefield, so that words and effects lie above the
    // fighters. Neither it nor its children take the pointer, or they would cover the mounts that
    // listen for it.
    const auto effects = Create<DisplayContainer>();
    effects->SetTakesPointer(false);
    effects->SetChildrenTakePointer(false);
    AddChild(effects);
    FEffectSprite = effects;
}

// The fighters.

TRole* TBattleStage::GetRole(qint32 camp, qint32 pos) const {
    // The hash gives nullptr for a position where nobody was placed, which includes a fighter who
    // was dead when the battle began.
    return camp == 0 || camp == 1 ? FPlayerRole[camp].value(pos) : nullptr;
}

TRole* TBattleStage::GetRoleOrMount(qint32 camp, qint32 pos) const {
    if (pos != PET_POS) return GetRole(camp, pos);
    return camp == 0 || camp == 1 ? FMounts[camp] : nullptr;
}

void TBattleStage::SetBattle(const TGroupRoleInfo& side1, const TGroupRoleInfo& side2) {
    // PlaceMount reads the first fighter of its side, so a side without any must not get past
    // here.
    if (side1.RoleBattleInfos.isEmpty() || side2.RoleBattleInfos.isEmpty()) return;
    for (const TGroupRoleInfo* side : {&side1, &side2})
        if (side->MountsId) PlaceMount(*side);
    // Whoever comes with no health left is not placed, and GetRole finds nobody at that position.
    for (const TGroupRoleInfo* side : {&side1, &side2})
        for (const auto& info : side->RoleBattleInfos)
            if (info->CurHealth() > 0) PlaceRole(info);
    ZBufferSort();
    // In a group battle or a skill show the fighters simply stand there, without an entrance.
    if (FIsGroupBattle || SLogicsCore->Character()->IsSkillShowTime) return;
    for (TRole* role : FPlayerRoleMgr) role->Enter();
}

void TBattleStage::PlaceMount(const TGroupRoleInfo& side) {
    // Anything but 0 counts as camp 1; PlaceRole does the same, so both index their arrays within
    // 0 and 1.
    const qint32 camp = side.Camp == 0 ? 0 : 1;
    const auto info = Create<TRoleBattleInfo>(camp);
    info->RoleId = side.MountsId;
    info->SoulFormationID = side.SoulFormationID;
    TRole* mount = SPoolRole->GetRole(FBattleFiled, info, CONST_MODULES::MODULE_Battle, this, false,
                                      Bind<&TBattleStage::SetEffectText>(this), side.SoulFormationID);
    // The end of a mount's play is what starts the next command; without this callback the battle
    // would stop at its first attack.
    mount->OnEffectEnd = Bind<&TBattleStage::NextCommand>(this);
    if (camp == 0) mount->SetPosition(Pet_1_Point_X, Pet_1_Point_Y);
    else mount->SetPosition(Pet_2_Point_X, Pet_2_Point_Y);
    // OnPetRoll reads this direction later to tell whose mount it is: true stands for camp 0 and
    // PlayerInfo_1.
    mount->SetDirection(camp == 0);
    // The figure was made from an info that holds little more than the mount's id; from here on it
    // carries the info of the first fighter of its side.
    mount->SetRoleBattleInfo(side.RoleBattleInfos.first());
    FMounts[camp] = mount;
    FPlayerPetMgr += mount;
    mount->On<&TBattleStage::OnPetRoll>(Pointer::Move, this);
    mount->On<&TBattleStage::OnPetRoll>(Pointer::RollOut, this);
    TEffectControl::ShowPublicEffect(mount->BgSprite(), CONST_BATTLE::BattlePetEffectId);
}

void TBattleStage::PlaceRole(TRoleBattleInfo* info) {
    TRole* role = SPoolRole->GetRole(FBattleFiled, info, CONST_MODULES::MODULE_Battle, this, true,
                                     Bind<&TBattleStage::SetEffectText>(this));
    role->OnEffectEnd = Bind<&TBattleStage::NextCommand>(this);
    role->OnBuffMouseMove = Bind<&TBattleStage::OnBuffMouseMove>(this);
    role->OnBuffMouseRollOut = [this](TRole*) { OnBuffMouseRollOut(); };
    // The hash serves the lookup by camp and position, FPlayerRoleMgr the loops over all fighters
    // and the drawing order. Both hold the same pooled figure, so Reset has to empty both.
    FPlayerRole[info->Camp == 0 ? 0 : 1][info->Pos] = role;
    FPlayerRoleMgr += role;
    ShowAura(role);
}

void TBattleStage::ShowAura(TRole* role) {
    const auto hero = role->HeroData();
    const auto enemy = role->EnemyData();
    if (!hero && !enemy) return;
    // An aura of 0 means that the talent has none. A hero's talent goes before an enemy's.
    if (const quint32 aura = AuraOf(hero ? hero->Talent : enemy->TalentId))
        TEffectControl::ShowPublicEffect(role->BgSprite(), aura);
}

// A battle, from its beginning to its end.

void TBattleStage::CreditCommandList(TBattleInfo* report) {
    FEndStatues = false;
    // Counted up before the first wait is set, so that this wait carries the new number and those
    // left from an earlier battle no longer match.
    ++FBattle;
    FBattleInfo = report;
    // The fighters must stand before the commands are made: the builder is handed this stage, and
    // commands hold pointers to the figures on it.
    SetBattle(report->PlayerInfo_1, report->PlayerInfo_2);
    MakeCommandList(report->TotleTurn, report->TurnInfos);
    if (FBuffTips) FBuffTips->SetVisible(false);
    if (!SLogicsCore->Character()->IsSkillShowTime) AddUIStageOnKeyDown();
    NextAfter(WAIT_First);
}

void TBattleStage::MakeCommandList(qint32 turns, const QList<TTurnInfo>& infos) {
    // The copy made for a confused fighter belongs to the battle before. The exchange clears the
    // field and passes on the old pointer, which is null if nobody was confused.
    SPoolRole->SaveRole(std::exchange(FConfusionRole, nullptr));
    TCommandListBuilder builder(*this, FCommandList);
    builder.MakeCommandList(turns, infos);
    FIsHadBoom = builder.HadBoom();
}

void TBattleStage::ButtonSkipOnClick() {
    if (FEndStatues) return;
    // Set before the owner is told, so that a skip and the wait at the end of the list can't both
    // report the same battle, even if the owner calls back from inside OnEndBattle.
    FEndStatues = true;
    if (OnEndBattle) OnEndBattle(this);
}

void TBattleStage::Reset() {
    // What stands on the field would go on in the next battle, and strike who then is somebody else.
    TEffectControl::RemoveContainerEffect(this);
    TEffectControl::RemoveContainerEffect(FBattleFiled);
    // The lists are emptied before their figures go back to the pool, so nothing called on the way
    // finds a figure here that has been given away.
    for (TRole* role : std::exchange(FPlayerRoleMgr, {})) SPoolRole->SaveRole(role);
    SPoolRole->SaveRole(std::exchange(FConfusionRole, nullptr));
    for (TRole* mount : std::exchange(FPlayerPetMgr, {})) {
        // Mounts are pooled too: their listeners and the effect at their feet must come off, or
        // they would go along to the next user of the figure.
        mount->Off<&TBattleStage::OnPetRoll>(Pointer::Move, this);
        mount->Off<&TBattleStage::OnPetRoll>(Pointer::RollOut, this);
        TEffectControl::RemovePublicEffect(mount->BgSprite(), CONST_BATTLE::BattlePetEffectId);
        SPoolRole->SaveRole(mount);
    }
    FCommandList.clear();
    for (auto& roles : FPlayerRole) roles.clear();
    for (TRole*& mount : FMounts) mount = nullptr;
    RemoveUIStageOnKeyDown();
}

void TBattleStage::OnDiscard() {
    // Guarded keeps a failure in Reset from skipping the base class's own clean-up. Without a
    // running session nothing is handed back to the pool.
    if (Session::Running()) Guarded("TBattleStage", [this] { Reset(); });
    TProcessor::OnDiscard();
}

void TBattleStage::LogicsPerform() {
    TProcessor::LogicsPerform();
    // A hidden stage stands still: its figures are not advanced, so a play in progress ends only
    // after the stage is shown again.
    if (!Visible()) return;
    if (!FIsGroupBattle) CheckMouseIn();
    RoleUpdata();
}

// A figure may end a play here, and the next command may end the battle.
void TBattleStage::RoleUpdata() {
    // The loops walk copies of the lists, because Reset may empty the originals while a figure is
    // being updated.
    for (TRole* role : Battle::TRoles(FPlayerRoleMgr)) {
        role->UpdateActive();
        role->CheckBuffUI();
    }
    for (TRole* mount : Battle::TRoles(FPlayerPetMgr)) mount->UpdateActive();
    if (FConfusionRole) FConfusionRole->UpdateActive();
}

// Playing the commands. At any time one thing alone will go on to the next: a wait, a fighter, or an effect.

void TBattleStage::Later(double milliseconds, std::function<void()> run) {
    // The number of the battle is captured with the callback; if another battle has begun by the
    // time it fires, it does nothing. If the callback itself fails, GoOn takes over, since nobody
    // else would call NextCommand.
    Clock::After(SGameSpeed->EsperaDoJogo(milliseconds), this, [this, battle = FBattle, run = std::move(run)] {
        if (battle == FBattle && !Guarded("TBattleStage", run)) GoOn();
    });
}

void TBattleStage::NextAfter(double milliseconds) {
    Later(milliseconds, [this] { NextCommand(); });
}

void TBattleStage::NextCommand() {
    // A loop in place of recursion: a call from inside Step only leaves this mark. Say CheckTurn
    // is followed by HurtHp: the first returns true and sets the mark, so the loop runs again; the
    // second sets a timer and returns false, so the loop ends until that timer fires.
    FStepAgain = true;
    if (FStepping) return; // from inside a step: it comes when that is done
    FStepping = true;
    while (std::exchange(FStepAgain, false)) {
        if (!Guarded("TBattleStage", [this] { Step(); })) GoOn();
    }
    FStepping = false;
}

// A command that can't be shown must not hold up the battle; nor may whoever has begun it go on as well, later.
void TBattleStage::GoOn() {
    // Each figure is broken off first, so that a play still under way doesn't call NextCommand a
    // second time and run two commands at once. When called from the loop in NextCommand, the last
    // line here only sets the mark.
    for (TRole* role : FPlayerRoleMgr + FPlayerPetMgr) role->BreakOff();
    if (FConfusionRole) FConfusionRole->BreakOff();
    NextCommand();
}

void TBattleStage::Step() {
    // Waits and plays may still end after a skip; this check lets them run out without effect.
    if (FEndStatues) return;
    if (NegotiateBrforeBattle) NegotiateBrforeBattle();
    if (FEndStatues) return; // it was skipped
    // The copy is shown for its own command alone; PlayConfusion makes it visible again when
    // needed.
    if (FConfusionRole) FConfusionRole->SetVisible(false);
    if (FCommandList.empty()) {
        CelebrateVictory();
        return Later(WAIT_End, [this] { ButtonSkipOnClick(); });
    }
    // Taken out of the list before it is played, so the command stays valid even if the list is
    // cleared meanwhile.
    const TCommand command = std::move(FCommandList.front());
    FCommandList.pop_front();
    if (SLogicsCore->Character()->IsSkillShowTime) FCommandList.push_back(command); // over and over
    if (Play(command)) FStepAgain = true;
}

// Of those who are left, if their enemies are not.
void TBattleStage::CelebrateVictory() {
    const auto stands = [this](qint32 camp) {
        return std::ranges::any_of(FPlayerRoleMgr,
                                   [camp](const TRole* role) { return role->Camp() == camp && role->CurHealth() > 0; });
    };
    // Equal means that both sides still stand or that neither does; in both cases there is no
    // winner to show.
    if (stands(0) == stands(1)) return;
    for (TRole* role : FPlayerRoleMgr) role->Celebrate();
}

bool TBattleStage::Play(const TCommand& command) {
    const auto wait = [this](double milliseconds) {
        NextAfter(milliseconds);
        return false;
    };
    TRole* role = command.Play;
    switch (command.Kind) {
    case TCommand::CheckTurn:
        if (SetTrunNumber) SetTrunNumber(command.Value);
        return true;
    case TCommand::ChgNewBuffs:
        for (TRole* each : FPlayerRoleMgr) each->ChgNewBuffs();
        return true;
    case TCommand::AddStatus:
        // Targets and results run side by side here, so there must be a result for each target.
        for (qsizetype i = 0; i < command.Target.size(); ++i) command.Target[i]->AddStatus(*command.Result[i]);
        return true;
    case TCommand::HurtHp:
        PlayHurtHp(command);
        return wait(WAIT_Step);
    case TCommand::Action:
        // Without a fighter an action can only be an explosion. If the builder found none, the
        // command falls through to the check below and is passed over.
        if (role || !FIsHadBoom) break;
        PlayBoom(command);
        return wait(WAIT_Boom);
    default:
        break;
    }
    // The kinds below all need a fighter; if the builder found none, the next command follows at
    // once.
    if (!role) return true;

    switch (command.Kind) {
    case TCommand::CheckBuff:
        role->CheckBuffs(command.Value == 2);
        return true;
    case TCommand::ResetHp:
        role->SetTotleHealth(command.Result.first()->ResultInfo.CurAllHp);
        role->SetCurHealth(command.Result.first()->ResultInfo.CurHp);
        return true;
    case TCommand::ChgPosition:
        role->ChgPosition(command.Result);
        return true;
    case TCommand::CheckBuffHurt:
        role->CheckBuffsHurt(command.Result);
        return wait(WAIT_Step);
    case TCommand::AddBuff:
        role->AddBuffs(command.Source, command.Result);
        return wait(WAIT_Step);
    case TCommand::CheckDie:
        role->CheckDie();
        return wait(WAIT_Step);
    case TCommand::SkillEffect:
        // The effect's end calls NextCommand, so no wait is set here; doing both would advance the
        // list twice.
        TEffectControl::ShowPublicEffect(role, CONST_BATTLE::Public_Effect_PetAttackEffect, 0, 0,
                                         Bind<&TBattleStage::NextCommand>(this));
        return false;
    case TCommand::PassiveSkill:
        role->PassiveSkillPlay(command.Target, command.Result, command.Time);
        return false;
    case TCommand::NewSkill:
        role->NewSkillPlay(command.Target, command.Result, command.Time);
        return false;
    case TCommand::NewBuff:
        role->NewTextBuffPlay(command.Target, command.Value, command.Time);
        return false;
    case TCommand::ConfusionPlay:
        PlayConfusion(command);
        return false;
    case TCommand::Relive:
        PlayRelive(command);
        return false;
    default:
        // Kept on the stage because the effects of this action ask for it through IsCrit while
        // they run.
        FIsCrit = command.Crit;
        role->CommandPlay(command.SkillId, command.Target, command.Result, command.Time);
        return false;
    }
}

// Somebody confused is not himself: a copy attacks from the middle of the field, for the side that it then is on.
void TBattleStage::PlayConfusion(const TCommand& command) {
    const TRoleBattleInfo* info = command.Play->RoleInfo();
    // With HasEnemy the copy keeps its camp, otherwise it changes sides: from camp 0, (0 + 1) % 2
    // gives 1, from camp 1 it gives 0.
    const auto copy = info->Clone(command.HasEnemy ? info->Camp : (info->Camp + 1) % 2);
    // One copy serves the whole battle: the first confusion takes it from the pool, later ones
    // only dress it anew.
    if (FConfusionRole) {
        FConfusionRole->ResetRole(FBattleFiled, copy, CONST_MODULES::MODULE_Battle, this, true);
    } else {
        FConfusionRole = SPoolRole->GetRole(FBattleFiled, copy, CONST_MODULES::MODULE_Battle, this, true);
        FConfusionRole->OnEffectEnd = Bind<&TBattleStage::NextCommand>(this);
    }
    FConfusionRole->SetVisible(true);
    FConfusionRole->SetPosition(CONST_COMMON::STAGE_Width / 2,
                                SBattleConfig::GetPostionByCamyPos(0, 1, SBattleConfig::Type_PostionY));
    // The command is captured by value, as the one in Step is gone when the wait is over. Reset
    // may have given the copy back by then, hence the check.
    Later(WAIT_Confusion, [this, command] {
        if (FConfusionRole) FConfusionRole->CommandPlay(command.SkillId, command.Target, command.Result, command.Time);
    });
}

void TBattleStage::PlayRelive(const TCommand& command) {
    Later(WAIT_Relive, [this, role = command.Play, result = command.Result.first()] {
        // Reset may have returned the figure to the pool during the wait.
        if (!FPlayerRoleMgr.contains(role)) return;
        const auto info = role->RoleInfo()->Clone(role->Camp());
        info->ElementBit = role->RoleInfo()->ElementBit;
        role->ResetRole(FBattleFiled, info, CONST_MODULES::MODULE_Battle, this, true,
                        Bind<&TBattleStage::SetEffectText>(this));
        // The health comes after ResetRole, so that the values of the report replace those of the
        // cloned info.
        role->SetTotleHealth(result->ResultInfo.CurAllHp);
        role->SetCurHealth(result->ResultInfo.CurHp);
        Later(WAIT_ReliveShown, [this, role] {
            role->CommandPlay(TRole::SKILL_Relive, {}, {}, 0);
            // The two short waits add up to one WAIT_Step: 50 + 150 = 200, after the 1000 before
            // the figure is rebuilt.
            NextAfter(WAIT_Step - WAIT_ReliveShown);
        });
    });
}

void TBattleStage::PlayHurtHp(const TCommand& command) {
    for (TRole* role : command.Target) {
        // The result is found by position alone, not by camp, so the targets of one command should
        // stand on one side. A target without a result is left as it is.
        const auto result =
            std::ranges::find_if(command.Result, [role](const auto& each) { return each->TargetPos == role->Pos(); });
        if (result == command.Result.end()) continue;
        // HurtHp is a loss: 500 health and a HurtHp of 120 leave 380. The bar is set first, then
        // the hit is played.
        role->SetCurHealth(role->CurHealth() - (*result)->ResultInfo.HurtHp);
        role->CommandPlay(TRole::SKILL_HurtHp, {}, {*result}, 0);
    }
}

void TBattleStage::PlayBoom(const TCommand& command) {
    // Each target gets an explosion of its own with its own result, up to the end of the shorter
    // list. None of them reports its end; the wait set in Play carries the battle on.
    for (qsizetype i = 0; i < command.Target.size() && i < command.Result.size(); ++i) {
        TEffectSetup setup;
        setup.Logic = BoomScript();
        setup.Targets = {command.Target[i]};
        setup.Results = {command.Result[i]};
        setup.TextFunction = Bind<&TBattleStage::SetEffectText>(this);
        setup.ScaleX = -1;
        TEffectControl::ShowEffect(command.Target[i], BOOM_EFFECT_ID, std::move(setup));
    }
}
