#pragma once

#include "Processors/Game/Battle/Battle.h"

class DisplayContainer;
class DisplayNode;
class TProcessor;

// What a scripted effect is started with.
struct TEffectSetup {
    Value Logic;                        // its script; the effect uses up its own copy
    Battle::TRole* Source = nullptr;    // whose action it is: tells friend from foe
    Battle::TRole* Initiator = nullptr; // by whom it stands
    Battle::TRoles Targets;
    TTargetInfos Results; // one for each target
    double ResetPointX = 0, ResetPointY = 0;
    double PointX = 0, PointY = 0;
    Battle::TTextFunction TextFunction;
    qint32 SpeedX = 0, SpeedY = 0, MoveTick = 0;
    double ScaleX = 1; // -1: mirrored
    qint32 ChildIndex = -1;
    bool CheckHave = true; // not while the same one has just begun there
};

// The animated effects of all battles: one set for the whole client.
class TEffectControl {
public:
    TEffectControl() = delete;

    // Scripted effects, on a fighter, a stage or another component.
    static void ShowEffect(DisplayContainer* container, quint32 effect, TEffectSetup setup = {});
    // One for each target of an action: enemies get the script, the source's own side marks of what they gain or lose.
    // Those who are struck one after the other get a chain, if the script has an "AttackedEffectId" for it.
    static void ShowOnTargets(const Value& script, Battle::TRole* source, const Battle::TRoles& targets,
                              const TTargetInfos& results, double x = 0, double y = 0);
    static void RemoveEffect(DisplayContainer* container, quint32 effect = 0);
    static void RemoveContainerEffect(DisplayContainer* container); // chains, too
    static void RemoveAllEffect();
    // Whether one with this source still runs that ends by itself: the fighter's action lasts as long.
    static bool HasEffectOf(const Battle::TRole* source);

    // Plain animations.
    static void ShowPublicEffect(DisplayContainer* container, quint32 effect, double x = 0, double y = 0,
                                 std::function<void()> onEnd = {});
    static void RemovePublicEffect(DisplayContainer* container, quint32 effect = 0);
    static void RemoveContainerPublicEffect(DisplayContainer* container);

    // From fighter to fighter, the first is where it starts; `info` has its "voice" and "AttackedEffectId".
    static void ShowSpecialChainEffect(TBattleStage* stage, quint32 effect, const Value& info,
                                       const Battle::TRoles& roles, const TTargetInfos& results,
                                       Battle::TTextFunction text = {});
    static void RemoveAllSpecialChainEffect();

    static void ShowMoveEffect(DisplayNode* node, double x, double y, double milliseconds,
                               std::function<void(DisplayNode*)> onEnd = {});
    // A skill is announced with a large portrait.
    static void ShowUIEffect(DisplayContainer* field, quint32 portrait, qint32 direction, const QString& caption,
                             std::function<void()> onEnd = {});
    static void MakeCritical(TProcessor* screen); // its corners flash, and it shakes

    static quint32 PlayFlicker(DisplayNode* node, qint32 milliseconds); // until the caller cancels that timer
    // Each step is weaker and goes the other way, until it rests.
    static void PlayShake(DisplayNode* node, qint32 margin, std::function<void()> onEnd = {}, bool first = true);

    // Once a frame, by the screens that show a battle.
    static void UpdataRoleEffect();
    static void UpdataPublicEffect();
    static void UpdataSpecialChainEffect();
    static qint32 EffectCount();
};
