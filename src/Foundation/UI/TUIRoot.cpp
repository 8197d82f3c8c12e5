/*
 * Draws the cursor of the component that holds the capture, as a bitmap at the pointer. On each
 * Render it asks OnQuerySequenceCursor for the sequence, picks the frame for the current tick and
 * moves the bitmap there. The pointer comes from the core, so the core's Update should run earlier
 * in the frame, or the cursor lags behind.
 */
#include "Foundation/UI/TUIRoot.h"

#include "Foundation/Resources/TTexture.h"
#include "Foundation/Timing/TTimingCore.h"
#include "Foundation/UI/TUICore.h"
#include "Platform/Display/BitmapNode.h"
#include "Resources/Constants/CONST_LOBBY.h"

void TUIRoot::Construct(TUICore* core) {
    TUIComponent::Construct(nullptr);
    FUICore = core;
    FBitmapCursor = Create<BitmapNode>();
    core->UIStage()->AddChild(this);
}

void TUIRoot::OnDiscard() {
    // The bitmap may lie under some holder or nowhere, so it isn't left to the discard of this
    // component.
    FBitmapCursor->Discard();
    TUIComponent::OnDiscard();
}

void TUIRoot::Render() { RenderCursor(); }

void TUIRoot::RenderCursor() {
    TUIComponent* holder = FUICore->MouseCapturingComponent();
    if (!holder) {
        FBitmapCursor->SetPicture(nullptr);
        FBitmapCursor->RemoveFromParent();
        return;
    }
    // Emptied first, so that a query without an answer doesn't show the sequence of an earlier
    // frame.
    FQuerySequence.SetValue(nullptr);
    if (OnQuerySequenceCursor)
        OnQuerySequenceCursor(this, CONST_LOBBY::RESOURCESID_Textures_CURSOR, holder->Cursor(), FQuerySequence);
    TAnimationSequence* sequence = FQuerySequence.Value();
    if (!sequence) return;
    const TBounds offset = sequence->Evaluate({});
    const Ptr<TAnimationFrame> frame = sequence->GetAnimationFrameByTick(STimingCore->TickCount());
    if (!frame) return;
    FBitmapCursor->SetPicture(frame->Surface());
    // Attached only while it has no parent. It comes loose above, on a frame without a holder.
    if (!FBitmapCursor->Parent())
        if (TUIComponent* under = holder->CursorDisplayObject()) under->AddChild(FBitmapCursor);
    // With the pointer at 200, 100 and an offset of -5, -3 the bitmap goes to 195, 97.
    FBitmapCursor->Move(FUICore->MouseCoordinate().X() + offset.X(), FUICore->MouseCoordinate().Y() + offset.Y());
}
