/*
 * Builds the shared frame of the previews from a named display class, centres it and wires its
 * close button; Show then raises and reveals it.
 */
#include "Processors/Game/Lobby/Common/Previews/TWindowPreview.h"

#include "Foundation/Utilities/TUtilityReflection.h"
#include "Resources/Constants/CONST_COMMON.h"

void TWindowPreview::Construct(TUIComponent* parent, const QString& looks) {
    TProcessorLobbyWindow::Construct(parent);
    const Ref<DisplayNode> clip = TUtilityReflection::CreateDisplayObjectInstance(looks);
    if (!clip) throw Failure(u"No module has the class "_s + looks);
    FClip = &dynamic_cast<DisplayContainer&>(*clip);
    FClip->SetName(looks);
    AddChild(FClip);
    // Whole pixels: a clip 401 wide on a stage 1000 wide would start at 299, not 299.5.
    Move(std::floor((CONST_COMMON::STAGE_Width - FClip->Width()) / 2),
         std::floor((CONST_COMMON::STAGE_Height - FClip->Height()) / 2));
    FFigure = Create<TUIHero>(this);
    Parts().Clip(u"MC_Figure"_s)->AddChild(FFigure);
    Parts().Button<&TWindowPreview::Close>(u"Btn_Close"_s);
}

void TWindowPreview::Show() {
    DisplayParent()->AddChild(this);
    SetVisible(true);
}
