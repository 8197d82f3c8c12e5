/*
 * Passes queued announcements through two bars placed one below the other. StartMarquee() appends
 * to one shared queue, and LogicsPerform() hands the oldest waiting message to whichever bar is
 * idle. Hiding the plate is separate from hiding a bar and leaves the queue as it is.
 */
#include "Processors/Game/Marquee/TProcessorMarquee.h"

#include "Components/HyperStrings/THyperStringFontSheetMarquee.h"
#include "Foundation/Resources/TResourcesCore.h"
#include "Resources/Constants/CONST_COMMON.h"
#include "Utilities/UI/TUtilityUIMarquee.h"

void TProcessorMarquee::Construct(TUIComponent* parent) {
    TProcessorOverView::Construct(parent);
    SetTakesPointer(false);
    const auto fonts = Create<THyperStringFontSheetMarquee>();
    for (qint32 i = 0; i < CAPACITY_BARS; ++i) {
        const auto bar = FUIHyperStringMarquees[i] = Create<TUIHyperStringMarquee>(this);
        bar->Move(0, i * TUIHyperStringMarquee::SIZE_Height);
        bar->SetFontSheet(fonts);
        // A hide from one bar closes the whole plate, the other bar included.
        bar->OnHideMarquee = Bind<&TProcessorMarquee::HideMarquee>(this);
        bar->SetVisible(false);
    }
    SetResourcesState(RESOURCESSTATE_UIRequest);
}

void TProcessorMarquee::ResourcesPerform_UIRequest() {
    SResourcesCore->TexturesSwfCommon()->LoadPrimary(CONST_COMMON::RESOURCESID_Swf_Common);
    TProcessorOverView::ResourcesPerform_UIRequest();
}

void TProcessorMarquee::ResourcesPerform_UIDispatch() {
    for (const auto& bar : FUIHyperStringMarquees) TUtilityUIMarquee::ResourcesDispatch(bar);
    TProcessorOverView::ResourcesPerform_UIDispatch();
}

void TProcessorMarquee::StartMarquee(THyperString* message) {
    SetVisible(true);
    if (message) FHyperStrings.emplaceBack(message);
}

void TProcessorMarquee::SetBelow(bool below) {
    constexpr double height = TUIHyperStringMarquee::SIZE_Height;
    // Bars are placed relative to this plate, so its own Y() is taken off. Bar 0 gets the stage's
    // last row and bar 1 the row two heights above it, which turns their order round.
    const double last = CONST_COMMON::STAGE_Height - height - Y();
    for (qint32 i = 0; i < CAPACITY_BARS; ++i)
        FUIHyperStringMarquees[i]->SetY(below ? last - 2 * i * height : i * height); // a broadcast has the row between
}

void TProcessorMarquee::LogicsPerform() {
    TProcessorOverView::LogicsPerform();
    for (const auto& bar : FUIHyperStringMarquees) {
        if (!bar->Animating() && !FHyperStrings.isEmpty()) {
            bar->Animate(FHyperStrings.takeFirst());
            bar->SetBtnCloseVisible(true);
        }
        // Asked again after Animate(), so that a bar that has just taken a message shows in the
        // same pass.
        bar->SetVisible(bar->Animating());
        if (!bar->Animating()) bar->SetBtnCloseVisible(false);
        bar->UpdateRenderingPerform();
    }
}
