/*
 * Shows a hero's animated model, and a general figure in its place while the model cannot be shown
 * yet. SetContext finds the model through the role's row, SetModel takes it directly, and both
 * draw at once. After that FrameOnEnter repeats Update, which moves the animation on and swaps the
 * figures.
 */
#include "Components/Standard/TUIHero.h"

#include "Foundation/UI/TShownFrames.h"
#include "Foundation/Utilities/TUtilityReflection.h"
#include "Logics/DatebaseVO/VO/HeroRows.h"
#include "Platform/Display/BitmapNode.h"
#include "Resources/Constants/CONST_COMMON.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Utilities/TGameUtil.h"

void TUIHero::Construct(TUIComponent* parent) {
    TUIComponent::Construct(parent);
    const auto figure = Create<BitmapNode>();
    AddChild(figure);
    FFigure = figure;
    SShownFrames->Hear<&TUIHero::FrameOnEnter>(this);
}

void TUIHero::SetContext(quint32 role) {
    FContext = role;
    const auto row = FindRow<TRoleModel>(role);
    // A role without a row has model 0.
    FModel = row ? row->Model : 0;
    Update();
}

void TUIHero::SetModel(quint32 model) {
    // FContext is set as well, because the general figure shows only if it is not 0.
    FContext = FModel = model;
    Update();
}

// Not in a window that is closed: see TUISlot.
void TUIHero::FrameOnEnter() { Update(); }

void TUIHero::Update() {
    const bool waits =
        !TGameUtil::ShowAnimationByID(TGameUtil::Type_Model, FFigure, CONST_MODULES::MODULE_Heros, FModel);
    if (waits && FContext && !FDefaultRole) {
        const auto role =
            TUtilityReflection::CreateDisplayObjectInstance(CONST_COMMON::RESOURCE_ClassName_MC_DefaultRoleTexture);
        // Nothing is kept, so the next Update tries again.
        if (!role) return;
        AddChild(role);
        FDefaultRole = role;
    }
    // Once made, the general figure stays a child and is only shown or hidden.
    if (FDefaultRole) FDefaultRole->SetVisible(waits && FContext);
}
