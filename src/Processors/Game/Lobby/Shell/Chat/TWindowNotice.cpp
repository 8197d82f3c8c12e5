/*
 * Shows queued notices one after another on a board that slides in from the left, stays and slides
 * out. Visibility doubles as the sign that the board is busy: Update takes the next message only
 * when it is hidden, and the end of the motion hides it.
 */
#include "Processors/Game/Lobby/Shell/Chat/TWindowNotice.h"

#include "Foundation/Utilities/TUtilityReflection.h"
#include "Platform/Tween.h"
#include "Processors/Game/Lobby/Shell/Chat/TWindowChatView.h"
#include "Resources/Constants/CONST_CHAT.h"

namespace {
constexpr double TIME_Slide = 500, TIME_Stay = 60'000;
constexpr qint32 SIZE_Text = 290, SIZE_Margin = 6;
} // namespace

void TWindowNotice::Construct(TUIComponent* parent) {
    TUIComponent::Construct(parent);
    SetTakesPointer(false);
    // Neither the board nor its children take the pointer, so it does not block what lies beneath.
    SetChildrenTakePointer(false);
    AddChild(TUtilityReflection::CreateDisplayObjectInstance(CONST_CHAT::RESOURCE_ClassName_MC_Notice));
    FSketcher = Create<TSketcherHyperString>(this);
    FSketcher->Move(SIZE_Margin, SIZE_Margin);
    FSketcher->SetAlignmentLineVertical(TAlignment::VERTICAL_Center);
    FSketcher->SetLineMinimumHeight(TWindowChatView::HEIGHT_Line);
    SetVisible(false);
}

void TWindowNotice::SetSheets(THyperStringFontSheet* fonts, THyperStringFormatSheet* formats) {
    FSketcher->SetFontSheet(fonts);
    FSketcher->SetFormatSheet(formats);
}

void TWindowNotice::Update() {
    if (!Visible() && !FMessages.isEmpty()) Show(*FMessages.takeFirst());
}

void TWindowNotice::Show(const THyperString& message) {
    FSketcher->Sketch(message, SIZE_Text);
    // Measured after the text is set. A board 300 wide starts at -300 and slides to 0; X is set
    // before it becomes visible, so it does not flash at its old place.
    const double hidden = -Width();
    SetX(hidden);
    SetVisible(true);
    const auto slide = [this](double x) {
        const auto tween = Create<Tween>(TIME_Slide);
        tween->To<&DisplayNode::X, &DisplayNode::SetX>(this, x);
        return tween;
    };
    const auto sequence = Create<MotionSequence>();
    sequence->Append(slide(0));
    // A tween without a target only lets time pass.
    sequence->Append(Create<Tween>(TIME_Stay));
    sequence->Append(slide(hidden));
    // The sequence may end after the board is gone, hence the weak reference.
    sequence->OnEnd = [board = Weak<TWindowNotice>(this)] {
        if (board) board->SetVisible(false);
    };
    sequence->Start();
}
