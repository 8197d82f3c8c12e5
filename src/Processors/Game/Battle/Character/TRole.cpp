/*
 * Plays one fighter's part in a battle. CommandPlay looks up a script, lets the fighter run up or
 * announces its skill, and comes to Strike; Perform then hands the script to the effects.
 * UpdateActive watches the play, sends the fighter home and finishes through EndPlay, which calls
 * OnEffectEnd. FPhase goes from Resting to Going, Acting, perhaps Returning and Acting again, and
 * back to Resting, while FPlay changes with each play so that late callbacks can tell theirs is
 * over. Health, anger, buffs and words hang on the same figure, and TPoolRole hands figures out
 * again after use.
 */
#include "Processors/Game/Battle/Character/TRole.h"

#include "Foundation/Utilities/TUtilityReflection.h"
#include "Logics/TLogicsCore.h"
#include "Platform/Display/Module.h"
#include "Platform/Display/Stage.h"
#include "Platform/Numbers.h"
#include "Platform/Tween.h"
#include "Processors/Game/Battle/Effect/TEffectControl.h"
#include "Processors/Game/Battle/Effect/TGoneWord.h"
#include "Processors/Game/Battle/SBattleConfig.h"
#include "Processors/Game/Battle/TBattleStage.h"
#include "Processors/Game/Sound/TProcessorSounds.h"
#include "Processors/TGameSpeed.h"
#include "Resources/Constants/CONST_BATTLE.h"
#include "Resources/Constants/CONST_CHARACTER.h"
#include "Resources/Constants/CONST_MUSIC.h"
#include "Resources/Constants/CONST_SIGNAL.h"
#include "Resources/Strings/STRING_COMMON.h"
#include "Utilities/TGameUtil.h"

using namespace CONST_BATTLE;

namespace Battle {
namespace {
constexpr qint32 SPEED_Attack = 1500, DISTANCE_Attack = 95; // of the run to the target, and where it ends
constexpr qint32 PLAY_Longest = 6000;                       // of an action whose effects don't come to an end
constexpr qint32 TIME_WindUp = 60;                          // milliseconds before a plain blow comes down
constexpr qint32 SPEED_Enter = 700, WAY_Enter = 360;
constexpr double DIE_Milliseconds = 700, LOSS_Milliseconds = 500;
constexpr double ELEMENT_X = 40, ELEMENT_Y = -3, ELEMENT_Step = 13; // beside the bar
constexpr FixedList STRIKES{qint32(TRole::TYPE_ACTIVE_ATTACK), qint32(TRole::TYPE_ACTIVE_SKILL),
                            qint32(TRole::TYPE_ACTIVE_GRIDFILE), qint32(TRole::TYPE_ACTIVE_DEADSKILL)};
constexpr Text SOUND_Run = u"corrida";
constexpr qint32 BUFF_Size = 20, BUFF_Step = 22, HEIGHT_Bar = 8, NAME_Room = 16;
constexpr double Y_Words = 150; // they rise from here at the highest: above them is the round

// What is said of a fighter when its status has the bit.
struct TStatusWord {
    // Points at one of the three status fields, so that a single loop can test bits in different
    // fields.
    quint32 TTargetInfo::*Status;
    quint32 Bit;
    qint32 Word;
};
constexpr auto First = &TTargetInfo::TargetStatus, Second = &TTargetInfo::TargetStatus1,
               Third = &TTargetInfo::TargetStatus2;
constexpr TStatusWord StatusWords[] = {
    {First, ActiveType_NoAddAnger, TEXT_FIGHT_STATUS_NoAddAnger},
    {First, ActiveType_NoSkill, TEXT_FIGHT_STATUS_NoSkill},
    {First, ActiveType_NoAddHp, TEXT_FIGHT_STATUS_NoAddHp},
    {First, ActiveType_NoAttack, TEXT_FIGHT_STATUS_NoAttack},
    {First, ActiveType_BeStone, TEXT_FIGHT_STATUS_BeStone},
    {First, ActiveType_Nothingness, TEXT_FIGHT_STATUS_Nothingness},
    {First, ActiveType_AllMiss, TEXT_FIGHT_STATUS_AllMiss},
    {First, ActiveType_Confusion, TEXT_FIGHT_STATUS_Confusion},
    {First, ActiveType_ImmNoAnger, TEXT_FIGHT_STATUS_ImmNoAnger},
    {First, ActiveType_ImmNoSkill, TEXT_FIGHT_STATUS_ImmNoSkill},
    {First, ActiveType_ImmNoHeal, TEXT_FIGHT_STATUS_ImmNoHeal},
    {First, ActiveType_ImmStone, TEXT_FIGHT_STATUS_ImmStone},
    {First, ActiveType_ImmFake, TEXT_FIGHT_STATUS_ImmFake},
    {First, ActiveType_ImmNoAttack, TEXT_FIGHT_STATUS_ImmNoAttack},
    {First, ActiveType_ImmConfusion, TEXT_FIGHT_STATUS_ImmConfusion},
    {First, ActiveType_ImmAllMiss, TEXT_FIGHT_STATUS_ImmAllMiss},
    {First, ActiveType_HitAcupoints, TEXT_FIGHT_STATUS_HitAcupoints},
    {First, ActiveType_ImmHitAcupoints, TEXT_FIGHT_STATUS_ImmHitAcupoints},
    {First, ActiveType_Awe, TEXT_FIGHT_STATUS_Awe},
    {First, ActiveType_ImmAwe, TEXT_FIGHT_STATUS_ImmAwe},
    {First, ActiveType_ImmDead, TEXT_FIGHT_STATUS_ImmDead},
    {Second, ActiveType_Cripple, TEXT_FIGHT_STATUS_Cripple1},
    {Second, ActiveType_ImmCripple, TEXT_FIGHT_STATUS_ImmCripple1},
    {Second, ActiveType_Expel, TEXT_FIGHT_STATUS_Expel},
    {Second, ActiveType_ImmExpel, TEXT_FIGHT_STATUS_ImmExpel},
    {Second, ActiveType_ImmParalysis, TEXT_FIGHT_STATUS_ImmParalysis},
    {Second, ActiveType_ImmBlind, TEXT_FIGHT_STATUS_ImmBlind},
    {Second, ActiveType_ImmMoon, TEXT_FIGHT_STATUS_ImmMoon},
    {Second, ActiveType_ImmSeal, TEXT_FIGHT_STATUS_ImmSeal},
    {Second, ActiveType_ImmHolding, TEXT_FIGHT_STATUS_ImmHolding},
    {Second, ActiveType_ImmBengHuai, TEXT_FIGHT_STATUS_ImmBengHuai},
    {Second, ActiveType_ImmIce, TEXT_FIGHT_STATUS_ImmIce},
    {Second, ActiveType_FastMiss, TEXT_FIGHT_STATUS_FastMiss},
    {Second, ActiveType_ImmFastMiss, TEXT_FIGHT_STATUS_ImmFastMiss},
    {Second, ActiveType_CritExtra, TEXT_FIGHT_STATUS_CritExtra},
    {Second, ActiveType_FengDun, TEXT_FIGHT_STATUS_FengDun},
    {Second, ActiveType_ImmFengFu, TEXT_FIGHT_STATUS_ImmFengFu},
    {Third, ActiveType_ImmWeak, TEXT_FIGHT_STATUS_ImmWeak},
    {Third, ActiveType_ImmCharm, TEXT_FIGHT_STATUS_ImmCharm},
    {Third, ActiveType_ImmJiban, TEXT_FIGHT_STATUS_ImmJiban},
    {Third, ActiveType_ImmDownWind, TEXT_FIGHT_STATUS_ImmDownWind},
    {Third, ActiveType_ImmUpWind, TEXT_FIGHT_STATUS_ImmUpWind},
    {Third, ActiveType_ImmDuFeng, TEXT_FIGHT_STATUS_ImmDuFeng},
    {Third, ActiveType_ImmPoison, TEXT_FIGHT_STATUS_ImmPoison},
    {Third, ActiveType_ImmBurn, TEXT_FIGHT_STATUS_ImmBurn},
    {Third, ActiveType_ImmEndure, TEXT_FIGHT_STATUS_ImmEndure},
};

// How an action looks whose fighter has no script for it: one effect on each target, all at once.
Value PlainScript(quint32 effect) {
    Value hit, heal, script;
    hit.Set(u"0"_s, 100);
    hit.Set(u"checkDie"_s, 1);
    heal.Set(u"0"_s, 100);
    // With 2 here Perform goes through ShowOnTargets instead of AddEffect.
    script.Set(u"target"_s, 2);
    script.Set(u"effectId"_s, effect);
    script.Set(u"anmyhp"_s, hit);
    script.Set(u"friendhp"_s, heal);
    return script;
}

QPoint PlaceOf(qint32 camp, qint32 slot) {
    return {SBattleConfig::GetPostionByCamyPos(camp, slot, SBattleConfig::Type_PostionX),
            SBattleConfig::GetPostionByCamyPos(camp, slot, SBattleConfig::Type_PostionY)};
}

QString BuffName(qint32 buff) {
    const auto row = FindRow<TBuffEffect>(quint32(buff));
    return row ? row->Name : QString();
}
} // namespace

// Starts without a parent or character; ResetRole gives it both. The listeners are added here and
// not there, so that repeated use doesn't add them twice.
void TRole::Construct() {
    TActive::Construct(nullptr, 0);
    FBuffSprite->On<&TRole::BuffMouse>(Pointer::Move, this);
    FBuffSprite->On<&TRole::BuffMouse>(Pointer::Out, this);
}

void TRole::ResetRole(TUIComponent* parent, TRoleBattleInfo* info, quint32 module, TBattleStage* stage, bool inFight,
                      TTextFunction text, qint32 soulFormation) {
    // Ends what is left of the former use before the new data comes in: movement, buffs and play.
    Stop();
    FRoleInfo = Create<TRoleBattleInfo>();
    *FRoleInfo = *info; // the report stays as it was read
    FBattleStage = stage;
    FTextFunction = std::move(text);
    // Has to be set before ResetActive, where CheckType decides by it. The leader is cleared too,
    // so a soul formation has no script until SetRoleBattleInfo is called.
    SoulFormationID = soulFormation;
    FRoleBattleInfo = nullptr;
    FAttackEffect = Value::NewRecord();
    SetAlpha(1);
    ResetActive(parent, quint32(info->RoleId), module, inFight, inFight);
    // ResetActive takes the filters off but leaves these flags, and a flag left on would keep the
    // highlight from working.
    FIsAntiColorBlackWhite = FIsRedAntiColor = FIsShowHighLight = false;
    if (inFight) SetRoleName(info->RoleName);
    SetDirection(info->Camp == 0);
    const QPoint place = PlaceOf(info->Camp, info->Pos);
    // Comes after ResetActive, which moves the figure to 0, 0.
    SetPosition(place.x(), place.y());
    if (!FHpBar) {
        const Ref<DisplayNode> bar = SModules->Make(RESOURCE_ClassName_HP_Bar);
        FHpBar = dynamic_cast<DisplayContainer*>(bar.Get());
        // Put in at the place of the effect layer, so that effects are drawn over the bar.
        if (FHpBar) AddChildAt(FHpBar, IndexOf(FEffectSprite));
    }
    if (auto* health = FHpBar ? dynamic_cast<TimelineClip*>(FHpBar->Child(u"mc_hp"_s).Get()) : nullptr)
        health->GoToAndStop(info->Camp == 0 ? 1 : 2); // the own side's colour, or the enemy's
    // Makes the next UpdateActive measure the new figure and place bar and buffs, even if the
    // display node is the same as before.
    FMeasured = nullptr;
    UpdateBars();
    UpdateElements();
}

void TRole::Stop() {
    Tweens::End(this);
    while (!FBuffs.isEmpty()) RemoveBuff(0);
    FPhase = Resting;
    // An announcement still on its way compares this number and then doesn't strike for a play
    // that was stopped.
    ++FPlay;
    FTargets.clear();
    FResults.clear();
}

void TRole::Releasing() {
    // Must come before the callbacks are cleared: removing the last buff calls OnBuffMouseRollOut,
    // so whoever shows a buff's description hears of it.
    Stop();
    TEffectControl::RemoveContainerEffect(this);
    TEffectControl::RemoveContainerPublicEffect(this);
    TEffectControl::RemoveContainerPublicEffect(BgSprite());
    TActive::Releasing();
    OnEffectEnd = nullptr;
    OnBuffMouseMove = nullptr;
    OnBuffMouseRollOut = nullptr;
    FTextFunction = nullptr;
}

void TRole::SetRoleBattleInfo(TRoleBattleInfo* info) {
    TActive::SetRoleBattleInfo(info);
    GetAttackEffect(); // the scripts of a soul formation follow from who leads
}

// Sets the home place and the resting place together. FPlace is where a play has to end;
// FIdlePosition is where UpdateAction puts the figure after an action, and Run changes that one
// alone.
void TRole::SetPosition(double x, double y) {
    FPlace = QPoint(int(x), int(y));
    FIdlePosition = FPlace;
    Move(x, y);
}

// Health stops at 0. Death isn't looked at here; callers follow up with CheckDie once the hurt has
// been shown.
void TRole::SetCurHealth(double health) {
    FRoleInfo->SetCurHealth(std::max(health, 0.0));
    UpdateBars();
}

void TRole::SetTotleHealth(double health) {
    FRoleInfo->TotleHealth = health;
    UpdateBars();
}

void TRole::AddAnger(qint32 anger) {
    // With 80 of 100, adding 50 gives 100 and taking 120 gives 0. The inner max keeps the upper
    // limit from falling below the lower one, which std::clamp requires.
    FRoleInfo->CurAnger = std::clamp(FRoleInfo->CurAnger + anger, 0, std::max(FRoleInfo->TotleAnger, 0));
    UpdateBars();
}

void TRole::UpdateBars() {
    if (!FHpBar) return;
    const auto show = [this](const QString& name, double now, double all) {
        if (const auto bar = FHpBar->Child(name)) bar->SetScaleX(Numbers::Share(now, all));
    };
    show(u"mc_hp"_s, CurHealth(), TotleHealth());
    // Reads the scale of the health bar, so it has to follow the line that sets it.
    ShowLoss();
    show(u"mc_sp"_s, CurAnger(), TotleAnger());
    FHpBar->SetVisible(FIsInFight && !FIsDie);
}

// What was lost stays pale for a moment, and follows the bar.
void TRole::ShowLoss() {
    const auto health = FHpBar->Child(u"mc_hp"_s), lost = FHpBar->Child(u"mc_lost"_s);
    if (!health || !lost) return;
    Tweens::End(lost.Get());
    // After healing the pale bar jumps up at once; after a loss from 0.8 to 0.5 it slides down in
    // 500 milliseconds.
    if (lost->ScaleX() <= health->ScaleX()) return lost->SetScaleX(health->ScaleX());
    Tweens::To<&DisplayNode::ScaleX, &DisplayNode::SetScaleX>(lost.Get(), health->ScaleX(), LOSS_Milliseconds,
                                                              Curves::CubicIn);
}

// Side by side, on a plate as wide as they need.
void TRole::UpdateElements() {
    const auto show = [this](BitmapNode*& mark, quint32 effect, qint32 frame, double x) {
        // A negative frame means nothing to show. A mark that was never made isn't made for that,
        // while an existing one loses its picture.
        if (!FHpBar || (frame < 0 && !mark)) return;
        if (!mark) {
            const auto made = Create<BitmapNode>();
            FHpBar->AddChild(made);
            mark = made;
        }
        const QString name = STRING_COMMON::COMMON_ResKey + u"%1_%2"_s.arg(effect).arg(frame);
        mark->SetPicture(frame < 0 ? nullptr : TUtilityReflection::CreatePictureInstance(name));
        mark->Move(x, ELEMENT_Y);
    };
    // Counts the bits that stand for elements. If the bits 0 and 2 are set, the count is 2, the
    // plate shows frame 1, and the icons stand at 40 and 53. Without elements the frame is -1 and
    // the plate is empty.
    const qint32 count = std::popcount(quint32(FRoleInfo->ElementBit) & ((1u << TRoleBattleInfo::ELEMENTS) - 1));
    show(FElementPlate, EFFECT_ElementPlates, count - 1, ELEMENT_X);
    double x = ELEMENT_X;
    for (qint32 i = 0; i < TRoleBattleInfo::ELEMENTS; ++i) {
        const bool works = FRoleInfo->ElementBit >> i & 1;
        show(FElements[i], EFFECT_Elements, works ? i : -1, x);
        if (works) x += ELEMENT_Step;
    }
}

void TRole::SetBodyFilters(const FilterList& filters) {
    TActive::SetBodyFilters(filters);
    if (FHpBar) FHpBar->SetFilters(filters);
}

// Playing a command: there, act, and back. It is over when the figure rests in its place and its effects are gone.

void TRole::CommandPlay(qint32 skill, const TRoles& targets, const TTargetInfos& results, qint32 time) {
    // Coming back to life and losing health are no plays: they return before Begin, so the phase
    // stays as it is and OnEffectEnd isn't called for them.
    if (skill == SKILL_Relive) {
        PlayFigure(TYPE_ACTIVE_RELIVE, RestAction());
        return ShowWord(TEXT_FIGHT_STATUS_Relive);
    }
    if (skill == SKILL_HurtHp) {
        if (!results.isEmpty()) ShowHurt(results.first()->ResultInfo.HurtHp, TEXT_FIGHT_STATUS_LostHp);
        return CheckDie();
    }

    Value script = ScriptOf(skill);
    if (skill == SKILL_Counterattack) ShowWord(TEXT_FIGHT_STATUS_Counterattack);
    if (skill == SKILL_Dead) ShowWord(TEXT_FIGHT_STATUS_DeadSkill);
    if (skill > 0 && FSoulArray) ShowText(FSoulArray->skillName);
    // Without a script of its own the action gets a plain one; for the last skill the effect
    // depends on the camp.
    if (script.IsNone()) {
        const quint32 last = Camp() == 0 ? Public_Effect_DeadSkillEffect_Friend : Public_Effect_DeadSkillEffect_Enemy;
        script = PlainScript(skill == SKILL_Dead ? last : Public_Effect_Daoguang);
    }
    Begin(script, targets, results, time);
    FSkillId = skill;
    FSkilling = IsSkill(skill);
    // A dead fighter strikes from where it lies, without announcement or run. A skill outside a
    // group battle is announced first, and Announce calls Strike later.
    if (FIsDie) return Strike();
    if (FSkilling && FBattleStage && !FBattleStage->IsGroupBattle()) return Announce();

    // Whoever fights with his hands runs up to the one that he hits.
    const auto enemy = std::ranges::find_if(targets, [&](const TRole* each) { return each && each->Camp() != Camp(); });
    const TRole* target = enemy != targets.end() ? *enemy : nullptr;
    const bool near = FHero ? FHero->Profession != qint32(CONST_CHARACTER::PROFESSION_Intellect)
                            : FEnemy && FEnemy->Profession != qint32(CONST_CHARACTER::PROFESSION_Intellect);
    // Fighters of the intellect profession, skills, shooting scripts and commands below
    // SKILL_Counterattack strike from their place, and so does a fighter that has no enemy among
    // its targets.
    if (!near || !target || FSkilling || skill < SKILL_Counterattack || script[u"shoots"].Truth()) return Strike();
    if (DisplayContainer* field = DisplayParent()) field->AddChild(this); // before those that it passes
    // It stops on its own side of the target: coming from 200 to one at 600, it ends at 505.
    const qint32 side = target->PosX() > PosX() ? -1 : 1;
    Run({target->PosX() + side * DISTANCE_Attack, target->PosY()}, Bind<&TRole::Strike>(this));
}

void TRole::Run(QPoint place, std::function<void()> onEnd) {
    // Without this UpdateAction would put the figure back at its old resting place as soon as the
    // blow has been played.
    FIdlePosition = place; // it stays there when it has struck
    FIndex = TYPE_ACTIVE_RUN;
    TProcessorSounds::TocarMovimento(SOUND_Run);
    MoveTo(std::move(onEnd), place.x(), place.y(), SPEED_Attack);
}

Value TRole::ScriptOf(qint32 skill) const {
    const QString key = QString::number(skill);
    for (const Value& scripts : FAttackEffect.AsList()) // those of a soul formation
        if (scripts.Has(key)) return scripts[key];
    return FAttackEffect[key];
}

// Stores what Strike and Perform use later. Raising FPlay cuts off callbacks of the play before;
// time is the least that this one lasts, even if its effects end sooner.
void TRole::Begin(const Value& script, const TRoles& targets, const TTargetInfos& results, qint32 time) {
    ++FPlay;
    FScript = script;
    FTargets = targets;
    FResults = results;
    FPlayTick = 0;
    FPlayTime = time;
    FPhase = Going;
    MarkTurn(true);
}

void TRole::MarkTurn(bool acts) {
    // Removed first in either case, so that two marks don't lie on top of each other.
    TEffectControl::RemovePublicEffect(BgSprite(), EFFECT_Turn);
    if (acts && FIsInFight && !FIsDie) TEffectControl::ShowPublicEffect(BgSprite(), EFFECT_Turn);
}

void TRole::Announce() {
    const auto row = FindRow<TSkillConfig>(quint32(FRoleInfo->SkillId));
    const QString caption = row ? row->Name : QString();
    // The figure may be gone or busy with another play when the announcement ends, so the callback
    // holds it weakly and compares the play's number.
    TEffectControl::ShowUIEffect(FBattleStage, BigHeadId(), Camp(), caption, [role = Weak(this), play = FPlay] {
        if (role && role->FPlay == play) role->Strike();
    });
}

void TRole::Strike() {
    FPhase = Acting;
    // Running may have turned the figure; this makes it face its own way again.
    SetDirection(FIsLeft);
    const qint32 action = ActiveType(FSkillId);
    // A dead fighter moves for its last skill only. A skill that maps to the idle action is shown
    // as an attack, and so is one whose sequence the texture lacks.
    if (!FIsDie || FSkillId == SKILL_Dead)
        PlayFigure(action == TYPE_ACTIVE_IDLE ? TYPE_ACTIVE_ATTACK : action, TYPE_ACTIVE_ATTACK);
    TProcessorSounds::InicioDaAcao(FHero    ? FHero->Profession
                                   : FEnemy ? FEnemy->Profession
                                            : 0,
                                   Voice(), FSkillId, FSkilling);
    if (const quint32 sound = FSkilling ? SkillSound() : SoundID())
        SLogicsCore->SignalPost(CONST_SIGNAL::SIGNALDESTINATION_SOUND, CONST_MUSIC::PLAY_SOUND_EFFECT, qint32(sound),
                                true);
    if (FSkilling || FIsDie) Perform(); // else it comes down first
}

void TRole::Perform() {
    // Taking the script out marks the blow as fallen, since UpdateActive performs as long as
    // FScript holds something. The copies of the lists outlast an EndPlay or Stop that clears the
    // members.
    const Value script = std::exchange(FScript, {});
    const TRoles targets = FTargets;
    const TTargetInfos results = FResults;
    // Targets and results belong together by index; the shorter list sets the end. A negative
    // HurtAnger adds anger.
    for (qsizetype i = 0; i < targets.size() && i < results.size(); ++i)
        if (targets[i]) targets[i]->AddAnger(-results[i]->ResultInfo.HurtAnger);
    if (script[u"target"].ToInt() != 2) return AddEffect(script, this, targets, results, 0, 0);
    TEffectControl::ShowOnTargets(script, this, targets, results);
}

void TRole::UpdateActive() {
    TActive::UpdateActive();
    if (!GetStage()) return;
    const qint32 frame = Numbers::ToInt(1000 / GetStage()->FrameRate()), speed = SGameSpeed->Velocidade();
    // The base class has added one frame already, so speed - 1 more are due: at 25 frames a second
    // and speed 3 that is 40 + 80 = 120 milliseconds.
    if (PlaysOnce()) FTickReference += frame * (speed - 1); // with its effects, which follow the game's speed
    // Measured again when the body takes the place of the common figure, or after ResetRole. A
    // height of 100 puts the bar at -92 and the buffs at -130.
    if (FMeasured != Display()) {
        FMeasured = Display();
        const double y = HEIGHT_Bar - RoleHeight();
        if (FHpBar) FHpBar->SetY(y);
        FBuffSprite->SetY(y - BUFF_Step - NAME_Room);
    }
    FBuffSprite->SetScaleX(ScaleX());                                  // like the name
    // The bar's own scale times the figure's gives 1 for camp 0 and -1 for the other, whichever
    // way the figure looks, so the bar doesn't flip when it turns.
    if (FHpBar) FHpBar->SetScaleX(Camp() == 0 ? ScaleX() : -ScaleX()); // also while it runs back
    if (FPhase != Acting) return;
    FPlayTick += frame * speed;
    if (!FScript.IsNone() && FPlayTick >= TIME_WindUp) Perform();
    // The play goes on while the blow hasn't fallen, the given time isn't over, a strike is still
    // being shown or an effect is left. A looping strike has no end and isn't waited for. After
    // 6000 milliseconds of game time it is over regardless.
    const bool lasts = !FScript.IsNone() || FPlayTick < FPlayTime || (STRIKES.Contains(FIndex) && PlaysOnce()) ||
                       TEffectControl::HasEffectOf(this);
    if (lasts && FPlayTick < PLAY_Longest) return;
    // Away from home it runs back first; Returned sets Acting again, and a later frame gets here
    // with the figure in its place.
    if (FIsDie || Place() == FPlace) EndPlay();
    else FightMoveBack();
}

bool TRole::PlaysOnce() const {
    const auto sequence = FTexture ? FTexture->GetAnimationSequenceByIndex(FIndex) : nullptr;
    return sequence && sequence->Timing() == TAnimationSequence::TIMING_Once;
}

void TRole::FightMoveBack() {
    if (FPhase != Acting || FIsDie || Place() == FPlace) return;
    FPhase = Returning;
    Run(FPlace, Bind<&TRole::Returned>(this));
}

void TRole::Returned() {
    FPhase = Acting; // its effects may last longer
    Rest();
}

void TRole::Rest() {
    if (FIsDie) return;
    FIndex = RestAction();
    SetDirection(FIsLeft);
}

// Camp 0 comes in from 360 pixels to the left of its place, the other from the right, in about 514
// milliseconds. Rest then ends the running action.
void TRole::Enter() {
    Move(FPlace.x() + (Camp() == 0 ? -WAY_Enter : WAY_Enter), FPlace.y());
    FIndex = TYPE_ACTIVE_RUN;
    MoveTo(Bind<&TRole::Rest>(this), FPlace.x(), FPlace.y(), SPEED_Enter);
}

void TRole::Celebrate() {
    if (!FIsDie && FPhase == Resting) PlayFigure(TYPE_ACTIVE_VICTORY, RestAction());
}

void TRole::EndPlay() {
    FPhase = Resting;
    MarkTurn(false);
    ++FPlay;
    Rest();
    // Whoever died with a last skill to come was left standing by CheckDie and falls now, unless
    // another one is waiting.
    if (FIsDie && FSkillId == SKILL_Dead && !HasLastSkill()) Fall();
    if (FBattleStage) FBattleStage->ZBufferSort(); // behind whoever stands lower: others may have gone forward too
    FTargets.clear();
    FResults.clear();
    // Comes last and through a copy: the callback may start the next play, which fills the lists
    // anew, or release the figure, which clears OnEffectEnd while it runs.
    if (const auto onEnd = OnEffectEnd) onEnd();
}

// Ends a play at once and puts the figure home. OnEffectEnd isn't called, so whoever breaks off
// has to go on by itself.
void TRole::BreakOff() {
    if (FPhase == Resting) return;
    FPhase = Resting;
    MarkTurn(false);
    ++FPlay;
    Tweens::End(this);
    SetPosition(FPlace.x(), FPlace.y());
    Rest();
}

void TRole::PlayFigure(qint32 action, qint32 otherwise) {
    // Models don't have a sequence for each action; without one, or without a texture, the other
    // action is taken.
    PlayAction(FTexture && FTexture->GetAnimationSequenceByIndex(action) ? action : otherwise);
}

qint32 TRole::Voice() const { return FHero ? FHero->Sex : FEnemy ? FEnemy->Sex : -1; }

// Works from the place, without run or figure action: the phase is set to Acting directly, and
// UpdateActive ends the play when the time is over and the effect gone.
void TRole::PassiveSkillPlay(const TRoles& targets, const TTargetInfos& results, qint32 time) {
    Begin(PlainScript(Public_Effect_AddHp), targets, results, time);
    FPhase = Acting;
    Perform();
}

void TRole::NewSkillPlay(const TRoles& targets, const TTargetInfos&, qint32 time) {
    const auto row = FindRow<TSkillConfig>(quint32(FRoleInfo->SkillId));
    ShowText(row ? row->Name : QString());
    // An empty script leaves nothing to perform, so the play lasts for the given time and as long
    // as effects of this figure are there.
    Begin({}, targets, {}, time);
    FPhase = Acting;
}

void TRole::NewTextBuffPlay(const TRoles& targets, qint32 buff, qint32 time) {
    ShowText(BuffName(buff));
    Begin({}, targets, {}, time);
    FPhase = Acting;
}

void TRole::ActivePlay(qint32 action, qint32 skill, const TRoles& targets, const TTargetInfos& results,
                       std::function<void()> onEnd, quint32 time, bool attacked) {
    if (FIsDie) return;
    if (action != TYPE_ACTIVE_ATTACKED && action != TYPE_ACTIVE_DODGE)
        return TActive::ActivePlay(action, skill, targets, results, std::move(onEnd), time, attacked);
    // Read before PlayAction overwrites FIndex. A second dodge while the first is still shown
    // doesn't raise the word again.
    const bool again = FIndex == action;
    if (FPhase == Resting) PlayAction(action); // whoever acts goes on
    if (!results.isEmpty()) TProcessorSounds::Impacto(results.first()->TargetStatus, Voice());
    if (action == TYPE_ACTIVE_DODGE && !again) ShowWord(TEXT_FIGHT_STATUS_Miss);
}

void TRole::CheckDie() {
    if (!FIsInFight || FIsDie || CurHealth() > 0) return; // a mount has no health to lose
    // Has to come before FIsDie is set, because SetShowHighLight does nothing for the dead.
    // UpdateBars comes after it, since it hides the bar by that flag.
    SetShowHighLight(false);
    FIsDie = true;
    while (!FBuffs.isEmpty()) RemoveBuff(0);
    UpdateBars();
    if (!HasLastSkill()) Fall();
}

bool TRole::HasLastSkill() const {
    if (!FBattleStage) return false;
    // The first fitting command decides: coming back to life before a last skill means that the
    // fighter falls now.
    for (const auto& command : FBattleStage->CommandList()) {
        if (command.Play != this) continue;
        if (command.Kind == TBattleStage::TCommand::Relive) return false;
        if (command.Kind == TBattleStage::TCommand::Action && command.SkillId == SKILL_Dead) return true;
    }
    return false;
}

void TRole::Fall() {
    PlayFigure(TYPE_ACTIVE_DIE, TYPE_ACTIVE_ATTACKED);
    // Fades out in 700 milliseconds and is then hidden; ResetRole makes a figure visible and
    // opaque again.
    Tweens::To<&DisplayNode::Alpha, &DisplayNode::SetAlpha>(static_cast<DisplayNode*>(this), 0, DIE_Milliseconds,
                                                            Curves::CubicIn)
        ->OnEnd = [this] { SetVisible(false); };
}

void TRole::ChgPosition(const TTargetInfos& results) {
    for (const auto& result : results) {
        // Here BuffId carries the new slot, and 0 or less means no move. FPlace changes before the
        // run, so the new slot is home from then on.
        const qint32 slot = result->ResultInfo.BuffId;
        if (slot <= 0 || FIsDie) continue;
        FPlace = PlaceOf(Camp(), slot);
        FIdlePosition = FPlace;
        MoveTo(Bind<&TRole::Rest>(this), FPlace.x(), FPlace.y());
    }
}

// Effects.

void TRole::AddEffect(const Value& script, TRole* source, const TRoles& targets, const TTargetInfos& results, double x,
                      double y, bool) {
    TEffectSetup setup;
    setup.Logic = script;
    setup.Source = source;
    setup.Initiator = this;
    setup.Targets = targets;
    setup.Results = results;
    setup.ResetPointX = x;
    setup.ResetPointY = y;
    setup.TextFunction = FTextFunction;
    TEffectControl::ShowEffect(this, script[u"effectId"].ToUInt(), std::move(setup));
}

void TRole::LoseHealth(double amount) {
    SetCurHealth(CurHealth() - amount);
    ShowHurt(amount, TEXT_FIGHT_STATUS_HurtSelf);
    CheckDie();
}

// Words.

void TRole::ShowWord(qint32 status) { RaiseWord({.Type = TBattleStage::TYPETEXT_Hold, .Status = status}); }

void TRole::ShowText(const QString& text) {
    RaiseWord({.Type = TBattleStage::TYPETEXT_UpNumber,
               .Text = text,
               .Color = TEXT_Add_Color,
               .FilterColor = TEXT_Add_FilterColor});
}

// Over the middle of its head.
void TRole::RaiseWord(TEffectText text) {
    if (!FTextFunction) return;
    text.X = X();
    // For a figure at 200 with a height of 120 the word would start at 80; it is lowered to 150.
    text.Y = std::max(Y() - RoleHeight(), Y_Words);
    const auto word = FTextFunction(text);
    if (!word) return;
    // The width is known once the word has been made, so it is centred afterwards, and a held word
    // is started after that.
    word->SetX(text.X - word->EffectWidth() / 2);
    if (text.Type == TBattleStage::TYPETEXT_Hold) word->StartUp();
}

void TRole::ShowHurt(double hurt, qint32 status) {
    if (hurt == 0) return;
    if (hurt > 0 && !FIsDie && FPhase == Resting) PlayFigure(TYPE_ACTIVE_HURTHP, TYPE_ACTIVE_ATTACKED);
    if (!FTextFunction) return;
    const QString amount = Numbers::ToText(std::floor(std::abs(hurt)));
    FTextFunction({.Type = TBattleStage::TYPETEXT_Float,
                   .Direction = Camp() == 0 ? -1 : 1,
                   .X = X(),
                   .Y = Y() - RoleHeight(),
                   .Text = hurt < 0 ? u'+' + amount : amount,
                   .Status = hurt < 0 ? 0 : status});
}

void TRole::CheckTextEffect(TTargetInfo& result) {
    // Bits of the first two fields are cleared once said. Those of the third stay set and are
    // noted in SaidStatus2 instead, so a second call with the same result repeats nothing either
    // way.
    for (const TStatusWord& word : StatusWords) {
        if (!(result.*word.Status & word.Bit)) continue;
        if (word.Status != Third) result.*word.Status &= ~word.Bit; // once
        else if (result.SaidStatus2 & word.Bit) continue;
        else result.SaidStatus2 |= word.Bit;
        ShowWord(word.Word);
    }
}

void TRole::AddTextEffect(quint32 status) {
    ShowWord(status == ActiveType_Help ? TEXT_FIGHT_STATUS_Help : TEXT_FIGHT_STATUS_Lost);
}

// Buffs.

void TRole::AddStatus(TTargetInfo& result) {
    CheckTextEffect(result);
    SetupBuff(result.ResultInfo.BuffId, result.ResultInfo.BuffTurn);
}

void TRole::AddBuffs(TRole*, const TTargetInfos& results) {
    for (const auto& result : results) {
        ShowText(BuffName(result->ResultInfo.BuffId));
        SetupBuff(result->ResultInfo.BuffId, result->ResultInfo.BuffTurn);
    }
}

void TRole::CheckBuffsHurt(const TTargetInfos& results) {
    for (const auto& result : results) {
        const qint32 word = GetBuffSkillIndex(quint32(result->ResultInfo.BuffId));
        // A negative HurtHp heals. Death is checked after the loop, so later healing in the same
        // list can still save the fighter.
        SetCurHealth(CurHealth() - result->ResultInfo.HurtHp);
        ShowHurt(result->ResultInfo.HurtHp, word > 0 ? word : TEXT_FIGHT_STATUS_LostHp);
    }
    CheckDie();
}

void TRole::CheckBuffs(qint32 acted) {
    // Does nothing if acted isn't 0. Going from the back keeps the indexes still to come valid
    // when a buff is removed.
    for (qsizetype i = FBuffs.size(); !acted && i-- > 0;)
        if (FBuffs[i].Turns <= 0) RemoveBuff(i); // they were for this one action
}

void TRole::ChgNewBuffs() {
    for (qsizetype i = FBuffs.size(); i-- > 0;)
        if (--FBuffs[i].Turns <= 0) RemoveBuff(i);
}

void TRole::SetupBuff(qint32 buff, qint32 turns) {
    if (buff == 0 || FIsDie) return;
    // A buff that is there already gets the new number of turns and no second icon.
    for (TBuff& each : FBuffs)
        if (each.Id == buff) {
            each.Turns = turns;
            return;
        }
    const auto icon = Create<BitmapNode>();
    FBuffSprite->AddChild(icon);
    FBuffs += TBuff{buff, turns, icon};
}

void TRole::RemoveBuff(qsizetype index) {
    FBuffSprite->RemoveChild(FBuffs[index].Icon);
    FBuffs.removeAt(index);
    if (FBuffs.isEmpty() && OnBuffMouseRollOut) OnBuffMouseRollOut(this); // nothing is left to leave
}

void TRole::CheckBuffUI() {
    // Centres the row over the figure: three buffs start at -33, -11 and 11.
    double x = -BUFF_Step * double(FBuffs.size()) / 2;
    for (const TBuff& buff : FBuffs) {
        const auto row = FindRow<TBuffEffect>(quint32(buff.Id));
        if (row && !buff.Icon->GetPicture())
            TGameUtil::ShowImageByID(TGameUtil::Type_Buff, buff.Icon, FModelId, quint32(row->IconUrl));
        if (buff.Icon->GetPicture()) { // it may have come since the last time
            buff.Icon->SetWidth(BUFF_Size);
            buff.Icon->SetHeight(BUFF_Size);
        }
        buff.Icon->Move(x, 0);
        x += BUFF_Step;
    }
}

void TRole::BuffMouse(Event& event) {
    const double x = FBuffSprite->PointerPosition().x();
    // Each icon answers for its full step of 22 pixels, so there are no gaps between neighbours 20
    // wide.
    const auto under = std::ranges::find_if(
        FBuffs, [x](const TBuff& buff) { return x >= buff.Icon->X() && x < buff.Icon->X() + BUFF_Step; });
    if (&event.Type == &Pointer::Out || under == FBuffs.end()) {
        if (OnBuffMouseRollOut) OnBuffMouseRollOut(this);
        return;
    }
    const auto row = FindRow<TBuffEffect>(quint32(under->Id));
    if (row && OnBuffMouseMove) OnBuffMouseMove(this, row->Name, QString::number(under->Turns), row->Description);
}

// The pool.

TRole* TPoolRole::GetRole(TUIComponent* parent, TRoleBattleInfo* info, quint32 module, TBattleStage* stage,
                          bool inFight, TTextFunction text, qint32 soulFormation) {
    // A new figure is made when none is free. FAll keeps them, so pointers to a figure stay valid
    // after it has been given back.
    if (FFree.empty()) {
        FAll.push_back(Create<TRole>());
        FFree.push_back(FAll.back());
    }
    TRole* role = FFree.back();
    FFree.pop_back();
    role->ResetRole(parent, info, module, stage, inFight, std::move(text), soulFormation);
    return role;
}

void TPoolRole::SaveRole(TRole* role) {
    // A figure given back twice would stand in FFree twice and be handed to two owners.
    if (!role || std::ranges::find(FFree, role) != FFree.end()) return;
    role->Releasing();
    role->RemoveFromParent();
    FFree.push_back(role);
}
} // namespace Battle
