/*
 * Fades in the lobby module it is given: a plate from beneath a black layer, a window by its own
 * alpha. SetEffectByDisplayObject keeps the target and generates an affair, whose routine picks
 * the effect; a module of neither sort is left alone.
 */
#include "Processors/Game/Lobby/Common/TEffectTransition.h"

#include "Platform/Tween.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyPlate.h"
#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"
#include "Resources/Constants/CONST_COMMON.h"

namespace {
constexpr double TIME_Plate = 1000, TIME_Window = 500;
} // namespace

void TEffectTransition::Construct(TUIComponent* parent) {
    TProcessorGame::Construct(parent);
    FTransitionSimpleLayer = Create<DisplayContainer>();
    FTransitionSimpleLayer->Graphics().BeginFill(Qt::black);
    FTransitionSimpleLayer->Graphics().DrawRect(0, 0, CONST_COMMON::STAGE_Width, CONST_COMMON::STAGE_Height);
    FTransitionSimpleLayer->Graphics().EndFill();
    FTransitionSimpleLayer->SetTakesPointer(false);
}

void TEffectTransition::AffairRegisterRoutines() {
    TProcessorGame::AffairRegisterRoutines();
    FAffairRoutines.Register<&TEffectTransition::AffairPerform_EffectTransition>(AFFAIRID_EffectTransition, this);
}

void TEffectTransition::SetEffectByDisplayObject(TProcessorLobbyModule* object) {
    // Kept before the affair is generated, because the routine finds its target only here; a
    // second call before it runs replaces the first.
    FTarget = object;
    FAffairGenerator->Generate(AFFAIRID_EffectTransition);
}

void TEffectTransition::AffairPerform_EffectTransition() {
    TProcessorLobbyModule* target = FTarget.Get();
    if (!target) return;
    if (dynamic_cast<TProcessorLobbyPlate*>(target)) {
        target->AddChild(FTransitionSimpleLayer);
        // The same layer serves for each plate and the last fade left it at 0, so it is made
        // opaque again.
        FTransitionSimpleLayer->SetAlpha(1);
        Tweens::To<&DisplayNode::Alpha, &DisplayNode::SetAlpha>(FTransitionSimpleLayer.Get(), 0, TIME_Plate)->OnEnd =
            Bind<&TEffectTransition::TransitionOnEnd>(this);
    } else if (dynamic_cast<TProcessorLobbyWindows*>(target)) {
        target->SetAlpha(0);
        Tweens::To<&DisplayNode::Alpha, &DisplayNode::SetAlpha>(target, 1, TIME_Window, Curves::CubicOut);
    }
}

// Without this the layer would stay among the plate's children, unseen, after the fade.
void TEffectTransition::TransitionOnEnd() { FTransitionSimpleLayer->RemoveFromParent(); }
