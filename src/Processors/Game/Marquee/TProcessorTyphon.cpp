/*
 * Shows a single broadcast with a glow and a picture to the left of its text. StartMarquee()
 * replaces whatever stands there and starts a timer, which ends the broadcast by calling
 * StartMarquee() again with null. While the bar animates, LogicsPerform() redraws the text, places
 * the picture and runs the glow.
 */
#include "Processors/Game/Marquee/TProcessorTyphon.h"

#include "Components/HyperStrings/THyperStringFontSheetMarquee.h"
#include "Foundation/Resources/TResourcesCore.h"
#include "Platform/Display/BitmapNode.h"
#include "Resources/Constants/CONST_COMMON.h"
#include "Resources/Constants/CONST_LOBBY.h"
#include "Resources/Constants/CONST_MODULES.h"
#include "Utilities/TGameUtil.h"
#include "Utilities/UI/TUtilityUIMarquee.h"

namespace {
constexpr double BarY = 50;
constexpr qint64 TIME_Broadcast = 5000;
constexpr quint32 COLOR_Glow = 0xF8F4B4;
constexpr quint32 TEXTUREID_Picture = 90000001;
constexpr qint32 PictureRaised = 12; // above the text
} // namespace

void TProcessorTyphon::Construct(TUIComponent* parent) {
    TProcessorOverView::Construct(parent);
    SetTakesPointer(false);
    FUIHyperStringMarquee = Create<TUIHyperStringMarquee>(this);
    FUIHyperStringMarquee->SetY(BarY);
    FUIHyperStringMarquee->SetFontSheet(Create<THyperStringFontSheetMarquee>());
    FUIHyperStringMarquee->SetVisible(false);
    const auto picture = Create<BitmapNode>();
    FBitmap = picture;
    FUIHyperStringMarquee->AddChild(picture);
    EffectBaseGlow.SetParameters(FUIHyperStringMarquee, COLOR_Glow, 1);
    SetResourcesState(RESOURCESSTATE_UIRequest);
}

void TProcessorTyphon::ResourcesPerform_UIRequest() {
    SResourcesCore->TexturesSwfCommon()->LoadPrimary(CONST_COMMON::RESOURCESID_Swf_Common);
    TProcessorOverView::ResourcesPerform_UIRequest();
}

void TProcessorTyphon::ResourcesPerform_UIDispatch() {
    TUtilityUIMarquee::ResourcesDispatch(FUIHyperStringMarquee);
    TProcessorOverView::ResourcesPerform_UIDispatch();
}

// The chat has loaded the expressions.
void TProcessorTyphon::StartMarquee(const THyperString* message) {
    // The old timer has to go first. Otherwise a broadcast that arrives 3 seconds after another
    // would be taken down by its predecessor's timer after 2 seconds instead of 5.
    Clock::Cancel(FTimerThree);
    if (message) FTimerThree = Clock::After<&TProcessorTyphon::TimerOnTimer>(TIME_Broadcast, this);
    else EffectBaseGlow.Stop();
    FUIHyperStringMarquee->SetTextureExpression(
        SResourcesCore->TexturesLobby()->GetTextureByIdentifier(CONST_LOBBY::RESOURCESID_TextureVital_Expression));
    FUIHyperStringMarquee->Animate(message);
    // The pointer serves as the condition: null hides the bar.
    FUIHyperStringMarquee->SetVisible(message);
}

// Below, the bar takes the second row from the stage's bottom, one height above the lowest
// announcement; Y() turns the stage position into one relative to this plate.
void TProcessorTyphon::SetBelow(bool below) {
    FUIHyperStringMarquee->SetY(below ? CONST_COMMON::STAGE_Height - 2 * TUIHyperStringMarquee::SIZE_Height - Y()
                                      : BarY);
}

void TProcessorTyphon::LogicsPerform() {
    TProcessorOverView::LogicsPerform();
    if (!FUIHyperStringMarquee->Animating()) return;
    FUIHyperStringMarquee->RenderingPerform_HyperString_Copy();
    TGameUtil::ShowImageByID(TGameUtil::Type_Tryout, FBitmap, CONST_MODULES::MODULE_Typhon, TEXTUREID_Picture);
    const TCoordinate text = FUIHyperStringMarquee->TextCorner();
    // The picture's right edge meets the text's left one: with text at x 300 and a width of 40 it
    // goes to 260. The width is read in each pass, so a picture that changes size stays aligned.
    FBitmap->Move(text.X() - FBitmap->Width(), text.Y() - PictureRaised);
    EffectBaseGlow.Run();
}
