#pragma once

#include "Foundation/Queries/Queries.h"
#include "Foundation/UI/TUIComponent.h"
#include "Platform/Display/BitmapNode.h"

class TAnimationSequence;

// The top of the component tree, directly on the stage. Draws the cursor of the component that holds the capture.
class TUIRoot : public TUIComponent {
public:
    void Construct(TUICore* core);
    void Render(); // once a frame, after the logic

    // Puts the sequence of a cursor into the holder, or leaves it empty.
    std::function<void(TUIRoot* root, quint32 texture, quint32 cursor, TQueryAnimationSequence& answer)>
        OnQuerySequenceCursor;

protected:
    void OnDiscard() override;

private:
    void RenderCursor();

    Ref<BitmapNode> FBitmapCursor;
    TQueryAnimationSequence FQuerySequence;
};
