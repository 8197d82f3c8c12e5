// One step of the effects, and what their scripts do at each frame. A script is a record of tables, whose keys are
// frames:
//
//     {"effectId": 13630103, "newPoint": {"0": {"target": 2}}, "voice": {"1": 900101},
//      "appendEffect": {"2": {"target": 2, "effectId": 13610012}}, "anmyhp": {"2": 60, "4": 40, "checkDie": 1}}
//
// An entry that acts once is cleared when it has; a looping effect goes on with the others.

#include "Logics/Characters/TCharacter.h"
#include "Logics/TLogicsCore.h"
#include "Platform/Numbers.h"
#include "Platform/Random.h"
#include "Processors/Game/Battle/Character/TRole.h"
#include "Processors/Game/Battle/Effect/TEffects.h"
#include "Processors/Game/Battle/SBattleConfig.h"
#include "Processors/Game/Battle/TBattleStage.h"
#include "Processors/TGameSpeed.h"
#include "Resources/Constants/CONST_BATTLE.h"
#include "Resources/Constants/CONST_MUSIC.h"
#include "Resources/Constants/CONST_SIGNAL.h"

#include <cmath>

using namespace CONST_BATTLE;
using Battle::TEffectText;
using Battle::TRole;

namespace {
constexpr FixedList EFFECTS_Scattered{13610004u, 13610005u}; // each time somewhere else
constexpr qint32 STEP_Chain = 30, WAIT_Link = 300;           // milliseconds of a step, and between two links
constexpr double DISTANCE_Targets = 100;                     // before them
constexpr qint32 SLOT_Middle = 6;                            // of a side

// Values of "target" in a "newPoint" entry. With another value the effect stays where Place has
// put it by its anchor.
enum TNewPoint { FromAnchor = 1, AtTargets = 2, FromReset = 3, AtOtherSide = 4, AtReset = 6 };
// Values of "target" in an "appendEffect" entry. Another value starts nothing, but RunScreen still
// reads the entry's "blackwhite" and "ChgBg".
enum TAppend {
    OnContainer = 1,
    OnTargets = 2,
    BehindInitiator = 3,
    OnField = 4,
    OnFieldFromOtherEdge = 5,
    WhiteFlash = 8,
    OnOtherSide = 11,
};

void PlaySound(quint32 sound) {
    SLogicsCore->SignalPost(CONST_SIGNAL::SIGNALDESTINATION_SOUND, CONST_MUSIC::PLAY_SOUND_EFFECT, qint32(sound), true);
}

// While this holds, Strike shows its numbers without taking health, and Heal changes health
// without adding to HealthGaining. Chains do not ask for it.
bool IsSkillShow() { return SLogicsCore->Character()->IsSkillShowTime; }

// Numbers fly away from the middle.
TEffectText TextAt(const TRole& target, const QString& text, bool big, qint32 status = 0) {
    return {.Type = TBattleStage::TYPETEXT_Float,
            .Direction = target.Camp() == 0 ? -1 : 1,
            .X = target.X(),
            .Y = target.Y() - target.RoleHeight(),
            .Text = text,
            .Big = big,
            .Status = status};
}

// What a strike says of its target before its number, each once.
void ShowHelp(TRole& target, TTargetInfo& result) {
    // The result is shared by all steps of the strike, so a flag cleared here stays cleared: with
    // shares at frames 2 and 4 the word appears at 2 only.
    for (const quint32 status : {ActiveType_Help, ActiveType_ImmCtrl, ActiveType_ImmCalm}) {
        if (!(result.TargetStatus & status)) continue;
        result.TargetStatus &= ~status;
        target.AddTextEffect(status);
    }
}

// Three outcomes: an immune target gets a "0" marked as lost, one with ActiveType_Punch shows
// nothing, and any other dodges.
void Missed(TRole& target, const TTargetInfo& result, const Battle::TTextFunction& text) {
    if (result.TargetStatus & (ActiveType_ImmCtrl | ActiveType_ImmCalm)) {
        if (text) text(TextAt(target, u"0"_s, false, TEXT_FIGHT_STATUS_Lost));
    } else if (!(result.TargetStatus & ActiveType_Punch)) {
        target.ActivePlay(TRole::TYPE_ACTIVE_DODGE, 0, {}, {}, {}, 0, result.CMD == 0);
    }
}

// One step of a scripted effect, at a change of its frame.
class TRoleStep {
public:
    // FSetup refers to the effect's own setup, so what a step clears or shifts lasts for the
    // following frames. FRole is null when the effect is not drawn on a fighter, FField when there
    // is no initiator.
    explicit TRoleStep(TRoleEffect& effect)
        : FEffect(effect), FSetup(effect.Setup), FFrame(QString::number(effect.Time.Frame)),
          FRole(dynamic_cast<TRole*>(effect.Container.Get())),
          FField(FSetup.Initiator ? FSetup.Initiator->BattleStage() : nullptr) {}

    // Called only when the frame brings a different picture, and before RunScript, which runs at
    // each change of frame: appended effects start from the position set here.
    void Place();
    void RunScript();

private:
    const Value& Entry(const QString& table) const { return FSetup.Logic[table][FFrame]; }
    // The table is copied, changed and set back into the script. When a looping effect comes to
    // this frame again, the entry is none and does not act twice.
    Value Take(const QString& table) { // clears it
        const Value entry = Entry(table);
        if (entry.IsNone()) return entry;
        Value rest = FSetup.Logic[table];
        rest.Set(FFrame, {});
        FSetup.Logic.Set(table, rest);
        return entry;
    }

    void PlaceByEntry(const Value& entry);
    void Append(const Value& entry);
    void AppendToField(const Value& entry, double x, double y, bool mirrored);
    void RunScreen(const Value& append);
    void ReachTargets();
    void Heal(TRole& target, TTargetInfo& result, double percent);
    void Strike(TRole& target, TTargetInfo& result, double percent);
    TEffectText Number(const TRole& target, const TTargetInfo& result, const QString& text, qint32 status = 0) const {
        TEffectText number = TextAt(target, text, result.TargetStatus & ActiveType_Crit, status);
        number.Penetration = result.TargetStatus1 & ActiveType_Penetrate;
        return number;
    }

    TRoleEffect& FEffect;
    TEffectSetup& FSetup;
    const QString FFrame;
    TRole* FRole;         // on whom it is drawn, if it is on a fighter
    TBattleStage* FField; // that of the initiator
};

void TRoleStep::Place() {
    BitmapNode& bitmap = *FEffect.Bitmap;
    const qint32 pivot = FEffect.Time.PivotX();
    // A mirrored picture extends to the left of its position, so the pivot is added instead: with
    // the anchor at 100 and a pivot of 30 it stands at 130, unmirrored at 70.
    bitmap.Move(FSetup.PointX + (bitmap.ScaleX() < 0 ? pivot : -pivot), FSetup.PointY - FEffect.Time.PivotY());
    if (const Value entry = Entry(u"newPoint"_s); !entry.IsNone()) PlaceByEntry(entry);
    if (FRole && !Take(u"backPoint"_s).IsNone()) FRole->FightMoveBack();
}

void TRoleStep::PlaceByEntry(const Value& entry) {
    BitmapNode& bitmap = *FEffect.Bitmap;
    // A coordinate that is not given counts as 0, and AtTargets in turn takes 0 as not given.
    const auto coordinate = [&](const QString& name) { return entry.Has(name) ? entry[name].ToReal() : 0; };
    const double newX = coordinate(u"newPointX"_s), newY = coordinate(u"newPointY"_s);
    const auto add = [&](double x, double y) { bitmap.Move(bitmap.X() + x, bitmap.Y() + y); };
    switch (entry[u"target"].ToInt()) {
    // The shift is added to the anchor itself, so later frames without an entry of their own keep
    // it. From an anchor of 0, a "newPointX" of 40 leaves the effect at 40 less the pivot.
    case FromAnchor:
        FSetup.PointX += newX;
        FSetup.PointY += newY;
        return add(FSetup.PointX, FSetup.PointY);
    // With an average of 700, a source of camp 0 gets 600 and one of the other camp 800. A given
    // coordinate replaces the average, and where the average is not a number the bitmap keeps its
    // own. The position is absolute: the pivot no longer counts.
    case AtTargets: {
        if (!FSetup.Source) return;
        const qint32 camp = FSetup.Source->Camp();
        const double before = camp == 0 ? -DISTANCE_Targets : DISTANCE_Targets;
        const double x = newX != 0 ? newX : AverageX(FSetup.Targets, camp) + before;
        const double y = newY != 0 ? newY : AverageY(FSetup.Targets, camp);
        return bitmap.Move(std::isnan(x) ? bitmap.X() : x, std::isnan(y) ? bitmap.Y() : y);
    }
    case FromReset:
        return add(FSetup.ResetPointX, FSetup.ResetPointY);
    case AtOtherSide: {
        if (!FSetup.Initiator) return;
        const qint32 other = FSetup.Initiator->Camp() == 0 ? 1 : 0;
        return add(SBattleConfig::GetPostionByCamyPos(other, SLOT_Middle, SBattleConfig::Type_PostionX),
                   SBattleConfig::GetPostionByCamyPos(other, SLOT_Middle, SBattleConfig::Type_PostionY));
    }
    // Sets an absolute position, whereas FromReset adds the reset point to the one reached so far
    // and ignores the entry's coordinates.
    case AtReset:
        return bitmap.Move(newX + FSetup.ResetPointX, newY + FSetup.ResetPointY);
    }
}

void TRoleStep::RunScript() {
    if (FSetup.Logic.IsNone()) return;
    // Cleared even when there is no initiator to append for, so the entry is gone after this frame
    // in either case.
    const Value append = Take(u"appendEffect"_s);
    if (FSetup.Initiator) {
        if (!append.IsNone()) Append(append);
        if (FField) RunScreen(append);
    }
    if (const Value sound = Take(u"voice"_s); !sound.IsNone()) PlaySound(sound.ToUInt());
    ReachTargets();
    // Cleared only now, after the loop over the targets, because each of them reads the same
    // share. "checkDie" is no frame and stays in its table.
    for (const QString& table : {u"anmyhp"_s, u"friendhp"_s, u"hurthp"_s})
        if (Entry(table).Truth()) Take(table);
}

// Called without an appended entry, too, as "red", "ChgBg" and the gradient have tables of their
// own. The first two are only read and act again whenever a looping effect returns to the frame;
// the gradient is taken and acts once. If both kinds of "ChgBg" are there, the table's comes last.
void TRoleStep::RunScreen(const Value& append) {
    if (const Value& on = append[u"blackwhite"]; !on.IsNone())
        FField->AntiColorBlackWhite(FSetup.Initiator, on.Truth());
    if (const Value& bg = append[u"ChgBg"]; !bg.IsNone()) FField->ChangeBg(FSetup.Initiator, bg.ToInt());
    if (const Value red = Entry(u"red"_s); !red.IsNone()) FField->RedAntiColor(FSetup.Initiator, red.Truth());
    if (const Value bg = Entry(u"ChgBg"_s); !bg.IsNone()) FField->ChangeBg(FSetup.Initiator, bg.ToInt());
    if (const Value colour = Take(u"FullScreenGradient"_s); !colour.IsNone())
        FField->FullScreenGradient(FSetup.Initiator, colour[u"color"].ToUInt(), colour[u"time"].ToReal());
}

// Needs an initiator, which RunScript has checked. The entry itself becomes the script of the new
// effect, so it can have its own "voice", "anmyhp" or further "appendEffect". The results are
// passed on as shared objects: what one effect notes in them, the others see.
void TRoleStep::Append(const Value& entry) {
    TRole* initiator = FSetup.Initiator;
    const bool left = initiator->Camp() == 0;
    const double x = FEffect.Bitmap->X(), y = FEffect.Bitmap->Y();
    switch (entry[u"target"].ToInt()) {
    case OnContainer:
        if (FRole) FRole->AddEffect(entry, FSetup.Source, FSetup.Targets, FSetup.Results, x, y);
        return;
    case OnTargets:
        return TEffectControl::ShowOnTargets(entry, FSetup.Source, FSetup.Targets, FSetup.Results, x, y);
    // Inserted at the initiator's own index in its layer, which puts the effect right behind the
    // fighter.
    case BehindInitiator:
        if (DisplayContainer* layer = initiator->DisplayParent())
            TEffectControl::ShowEffect(layer, entry[u"effectId"].ToUInt(),
                                       {.Logic = entry,
                                        .Source = FSetup.Source,
                                        .Initiator = initiator,
                                        .Targets = FSetup.Targets,
                                        .Results = FSetup.Results,
                                        .PointX = initiator->X(),
                                        .PointY = initiator->Y(),
                                        .ScaleX = left ? 1.0 : -1.0,
                                        .ChildIndex = layer->IndexOf(initiator)});
        return;
    // Camp 0 gets it mirrored from the right edge, the other camp unmirrored from x 0. The next
    // case keeps the mirroring and swaps the edges.
    case OnField:
        return AppendToField(entry, left ? CONST_COMMON::STAGE_Width : 0, 0, left);
    case OnFieldFromOtherEdge:
        return AppendToField(entry, left ? 0 : CONST_COMMON::STAGE_Width, 0, left);
    case WhiteFlash:
        if (FField) FField->ShowWhiteSprite();
        return;
    case OnOtherSide:
        return AppendToField(
            entry, SBattleConfig::GetPostionByCamyPos(left ? 1 : 0, SLOT_Middle, SBattleConfig::Type_PostionX),
            SBattleConfig::GetPostionByCamyPos(left ? 1 : 0, SLOT_Middle, SBattleConfig::Type_PostionY), left);
    }
}

void TRoleStep::AppendToField(const Value& entry, double x, double y, bool mirrored) {
    if (!FField) return;
    TEffectControl::ShowEffect(FField, entry[u"effectId"].ToUInt(),
                               {.Logic = entry,
                                .Source = FSetup.Source,
                                .Initiator = FSetup.Initiator,
                                .Targets = FSetup.Targets,
                                .Results = FSetup.Results,
                                .PointX = x,
                                .PointY = y,
                                .TextFunction = FSetup.TextFunction,
                                .ScaleX = mirrored ? -1.0 : 1.0});
}

// Targets and results belong together by index; a surplus in either list is ignored. Lists and
// shares are copied first, so that nothing the fighters' calls set off can change them during the
// loop.
void TRoleStep::ReachTargets() {
    const Battle::TRoles targets = FSetup.Targets;
    const TTargetInfos results = FSetup.Results;
    const Value heals = Entry(u"friendhp"_s), losses = Entry(u"hurthp"_s), strikes = Entry(u"anmyhp"_s);
    for (qsizetype i = 0; i < targets.size() && i < results.size(); ++i) {
        if (!targets[i] || !results[i]) continue;
        TRole& target = *targets[i];
        TTargetInfo& result = *results[i];
        target.CheckTextEffect(result);
        // Without a source everyone counts as an enemy. For the own side "hurthp" goes before
        // "friendhp", and nothing more is given once the shares noted in HealthGaining have
        // reached 100, by whichever effect.
        if (FSetup.Source && target.Camp() == FSetup.Source->Camp()) {
            const Value& share = losses.IsNone() ? heals : losses;
            if (!share.IsNone() && result.HealthGaining < 100) Heal(target, result, share.ToReal());
        } else if (!strikes.IsNone()) {
            Strike(target, result, strikes.ToReal());
        }
    }
}

// HurtHp is negative for a gain: -500 with a share of 60 gives -300, so health rises by 300, the
// text is "+300" and HealthGaining grows by 60. A positive amount goes to LoseHealth instead, and
// no number is shown from here.
void TRoleStep::Heal(TRole& target, TTargetInfo& result, double percent) {
    const double amount = result.ResultInfo.HurtHp * percent / 100;
    if (amount != 0 && !IsSkillShow()) result.HealthGaining += Numbers::ToUInt(percent);
    if (amount > 0) return target.LoseHealth(amount); // it hurts itself, or one of its own
    target.SetCurHealth(target.CurHealth() - amount);
    if (FSetup.TextFunction) FSetup.TextFunction(Number(target, result, u'+' + Numbers::ToText(std::abs(amount))));
}

// Each entry of "anmyhp" is a percentage of the whole damage: 250 with 60 and 40 costs 150 and
// then 100. Only the text is rounded down: half of 125 takes 62.5 and shows "62".
void TRoleStep::Strike(TRole& target, TTargetInfo& result, double percent) {
    const bool critical = result.TargetStatus & ActiveType_Crit;
    if (result.TargetStatus & ActiveType_Hit) {
        ShowHelp(target, result);
        const bool blocked = result.TargetStatus & ActiveType_Block;
        const double amount = result.ResultInfo.HurtHp * percent / 100;
        const QString text = Numbers::ToText(std::floor(amount));
        if (amount != 0) {
            if (!IsSkillShow()) target.SetCurHealth(target.CurHealth() - amount);
            target.ActivePlay(TRole::TYPE_ACTIVE_ATTACKED, 0, {}, {&result});
            if (blocked) TEffectControl::ShowPublicEffect(&target, Public_Effect_Smoke);
            if (FSetup.TextFunction)
                FSetup.TextFunction(Number(target, result, text, blocked ? TEXT_FIGHT_STATUS_Block : 0));
        }
        // Both bits have to be set in ReportTargetStatus. This text does not depend on the amount
        // and comes even when that is 0.
        constexpr quint32 stone = ActiveType_Block | ActiveType_BeStone;
        if ((result.ReportTargetStatus & stone) == stone && FSetup.TextFunction)
            FSetup.TextFunction(Number(target, result, text, TEXT_FIGHT_STATUS_Block));
        // A blocked strike does not ask whether the target dies. Otherwise a script with
        // "checkDie" asks at each of its shares.
        if (!blocked && FSetup.Logic[u"anmyhp"][u"checkDie"].Truth()) target.CheckDie();
    } else {
        Missed(target, result, FSetup.TextFunction);
    }
    if (!critical) return;
    // An effect on a fighter finds the stage through him; one drawn on the stage has it as its
    // container. On anything else the critical display is left out.
    TBattleStage* field = FRole ? FRole->BattleStage() : dynamic_cast<TBattleStage*>(FEffect.Container.Get());
    if (!field) return;
    field->SetIsCrit(false);
    if (const auto show = field->CriticalUI) show();
}

// Between two frames only the time goes on. At a change of frame the picture comes first, then the
// place, the script and the movement. The caller holds a reference to the effect, so it can still
// be read here after its script has ended it.
void StepRole(TRoleEffect& effect) {
    TEffectTime& time = effect.Time;
    TEffectSetup& setup = effect.Setup;
    if (time.NextFrame()) {
        double x = setup.PointX, y = setup.PointY;
        const Ref<Picture> picture = SEffects->QuadroDoEfeito(time.Id, time.Frame);
        TRoleStep step(effect);
        if (picture && picture != effect.Bitmap->GetPicture()) {
            // A scattered effect is shifted once, at its first frame, and the anchor keeps the
            // shift for the rest of the run. A random 0.2 moves it by 3, 0.9 by -4.
            if (time.Frame == 0 && EFFECTS_Scattered.Contains(time.Id)) {
                x = setup.PointX += 5 - 10 * Random::Next();
                y = setup.PointY += 5 - 10 * Random::Next();
            }
            effect.Bitmap->SetPicture(picture);
            step.Place();
        }
        step.RunScript();
        if (effect.Ended) return; // its own script has ended it
        // Replaces the position set by Place. The way is used before it grows: from 0, a speed of
        // 12 gives 0, 12, 24 at successive frames.
        if (setup.SpeedX != 0 || setup.SpeedY != 0) {
            effect.Bitmap->Move(x - time.PivotX() + effect.MoveX, y - time.PivotY() + effect.MoveY);
            effect.MoveX += setup.SpeedX;
            effect.MoveY += setup.SpeedY;
        }
        // The frame after the last picture ends the effect, but its script has run by then, so an
        // entry for that frame still acts. A positive speed can end it earlier, once Tick has
        // passed MoveTick.
        const bool arrived = (setup.SpeedX > 0 || setup.SpeedY > 0) && setup.MoveTick < time.Tick;
        if (arrived || !picture) return SEffects->End(&effect);
    }
    // The script may have removed the container, so it is asked for again.
    if (effect.Container) time.Go(effect.Container.Get());
}

// False when it has ended.
bool StepPublic(TPublicEffect& effect) {
    TEffectTime& time = effect.Time;
    if (time.NextFrame()) {
        const Ref<Picture> picture = SEffects->QuadroDoEfeito(time.Id, time.Frame);
        // Ended before the callback runs, so that `onEnd` can show something new in the same
        // place.
        if (!picture) {
            SEffects->End(&effect);
            if (const auto onEnd = effect.OnEnd) onEnd();
            return false;
        }
        effect.Bitmap->SetPicture(picture);
        effect.Bitmap->Move(effect.PointX - time.PivotX(), effect.PointY - time.PivotY());
    }
    time.Go(effect.Container.Get());
    return true;
}

// Chains.

void StrikeLink(const TChainEffect& chain, TRole& target, TTargetInfo& result) {
    // Unlike Strike, this takes the whole damage at once and as a whole number, whether or not a
    // skill is being shown. Hit effect and sound need damage above 0, but death is checked even at
    // 0 unless the strike was blocked.
    if (!(result.TargetStatus & ActiveType_Hit)) return Missed(target, result, chain.TextFunction);
    ShowHelp(target, result);
    const bool blocked = result.TargetStatus & ActiveType_Block;
    if (const qint32 damage = Numbers::ToInt(result.ResultInfo.HurtHp)) {
        target.SetCurHealth(target.CurHealth() - damage);
        if (damage > 0) {
            target.ActivePlay(TRole::TYPE_ACTIVE_ATTACKED, 0, {}, {&result});
            TEffectControl::ShowPublicEffect(&target, chain.HitEffect);
            PlaySound(chain.Sound);
        }
        if (blocked) TEffectControl::ShowPublicEffect(&target, Public_Effect_Smoke);
        if (chain.TextFunction)
            chain.TextFunction(TextAt(target, QString::number(damage), result.TargetStatus & ActiveType_Crit,
                                      blocked ? TEXT_FIGHT_STATUS_Block : 0));
    }
    if (!blocked) target.CheckDie();
}

// False when it has ended.
bool StepChain(TChainEffect& chain) {
    chain.IndexTick += STEP_Chain;
    // Each visible link has its own Tick, so the animation starts afresh where the chain has just
    // arrived, while earlier links are further on.
    for (auto& link : chain.Links) {
        if (!link.Holder->Visible()) continue;
        const Ref<Picture> picture = SEffects->QuadroDoEfeito(chain.Time.Id, chain.Time.FrameAt(quint32(link.Tick)));
        if (!picture) continue;
        link.Bitmap->SetPicture(picture);
        link.Bitmap->Move(-chain.Time.PivotX(), -chain.Time.PivotY());
        link.Tick += STEP_Chain;
    }
    // The first change comes at the 11th step, when 330 is more than 300. The remaining 30 are
    // kept, so the following ones come every 10 steps.
    if (chain.IndexTick <= WAIT_Link) return true;
    chain.IndexTick -= WAIT_Link;
    // The last link, too, has its full wait before the chain ends: of three links, an index of 2
    // becomes 3 and is past the end.
    if (++chain.ShowIndex >= chain.Links.size()) {
        SEffects->End(&chain);
        return false;
    }
    chain.Links[chain.ShowIndex].Holder->SetVisible(true);
    // Targets begins with the fighter the chain starts from, so result 0 belongs to target 1. A
    // link without a result is shown but strikes no one.
    if (const Ref<TTargetInfo> result = chain.Results.value(chain.ShowIndex))
        StrikeLink(chain, *chain.Targets[chain.ShowIndex + 1], *result);
    return true;
}

// A higher speed repeats whole steps instead of skipping frames, so no script entry is missed. A
// speed below 1 still gives one step.
qint32 Steps() { return std::max(SGameSpeed->Velocidade(), 1); }
} // namespace

// If no target is an enemy, each gets the script itself. Otherwise enemies get the script or
// become links of a chain, and the source's own side gets only marks. Pairs with a null target or
// result are skipped.
void TEffectControl::ShowOnTargets(const Value& script, TRole* source, const Battle::TRoles& targets,
                                   const TTargetInfos& results, double x, double y) {
    const bool enemies = source && HasEnemy(targets, source->Camp());
    const bool chains = enemies && source->BattleStage() && !script[u"AttackedEffectId"].IsNone();
    // The source comes first, so strikes[i] belongs to links[i + 1], as StepChain reads them.
    Battle::TRoles links{source};
    TTargetInfos strikes;
    for (qsizetype i = 0; i < targets.size() && i < results.size(); ++i) {
        TRole* target = targets[i];
        if (!target || !results[i]) continue;
        TTargetInfo& result = *results[i];
        const double hurt = result.ResultInfo.HurtHp;
        const qint32 anger = result.ResultInfo.HurtAnger;
        // The source's own anger alone is no matter of the effect.
        if (target == source && hurt == 0 && (source->Skilling() ? anger > 0 : anger < 0)) continue;
        // Builds a little script of its own. With a table, the entry "2": 100 applies the whole
        // gain or loss at frame 2 of the mark, by way of Heal.
        const auto mark = [&](quint32 effect, const QString& table = {}) {
            Value own;
            own.Set(u"target"_s, qint32(OnTargets));
            own.Set(u"effectId"_s, effect);
            if (!table.isEmpty()) own.Set(table, Value::Entries{{u"2"_s, 100}});
            target->AddEffect(own, source, {target}, {results[i]}, x, y);
        };
        if (!enemies) {
            target->AddEffect(script, source, {target}, {results[i]}, x, y);
        } else if (target->Camp() != source->Camp()) {
            if (chains && result.TargetStatus & ActiveType_TargetEffect) {
                links += target;
                strikes += results[i];
            } else {
                target->AddEffect(script, source, {target}, {results[i]}, x, y, false);
            }
            // Positive anger is a loss and negative a gain, as with health. This mark comes in
            // addition to the script or the chain link.
            if (anger > 0) mark(Public_Effect_DecAngle);
        } else {
            if (hurt < 0 && result.HealthGaining < 100) mark(Public_Effect_AddHp, u"friendhp"_s);
            if (hurt > 0) mark(Public_Effect_AddHp, u"hurthp"_s);
            // Set to 100 at once, so that another effect with the same result does not mark the
            // gain again. For health, Heal does the counting when the mark reaches its frame.
            if (anger < 0 && result.AngerGaining < 100) {
                mark(Public_Effect_AddAngle);
                result.AngerGaining = 100;
            }
        }
    }
    // Waits for the end of the loop because a chain needs all its links. Strikes are collected
    // only if there is a source with a stage, so both can be used here without a check.
    if (!strikes.isEmpty())
        ShowSpecialChainEffect(source->BattleStage(), script[u"effectId"].ToUInt(), script, links, strikes,
                               source->TextFunction());
}

void TEffectControl::UpdataRoleEffect() {
    for (qint32 i = Steps(); i > 0; --i) {
        // A copy for each step: effects may start or end others meanwhile. Those ended in this
        // pass are skipped by their flag, those just begun wait for the next.
        const auto running = SEffects->FRoleVect;
        for (const auto& effect : running) {
            if (effect->Ended) continue;
            if (effect->Container) StepRole(*effect);
            else SEffects->End(effect.Get());
        }
    }
}

void TEffectControl::UpdataPublicEffect() {
    for (qint32 i = Steps(); i > 0; --i) {
        // When one effect ends, its callback may have changed much, and the rest of the list waits
        // for the next pass.
        const auto running = SEffects->FPublicEffectVect;
        for (const auto& effect : running) {
            if (effect->Ended) continue;
            if (!effect->Container) SEffects->End(effect.Get());
            else if (!StepPublic(*effect)) break;
        }
    }
}

// One step a call, whatever the game's speed. After a chain has ended, the remaining ones go on at
// the next call.
void TEffectControl::UpdataSpecialChainEffect() {
    const auto running = SEffects->FRoleSpecialChainVect;
    for (const auto& chain : running)
        if (!chain->Ended && !StepChain(*chain)) return;
}
