#pragma once

#include "Platform/Display/Node.h"

// A button in a clip, whichever way it is drawn: a clip with the frames normal, over, pressed and disabled, or a simple
// button. A disabled one keeps silent. `->` reaches the node itself.
//
//     FReward.SetEnabled(mail.HasReward());
//     FReward->SetVisible(true);
class TUIButton : public Ptr<DisplayNode> {
public:
    using Ptr::Ptr;

    bool Enabled() const { return (*this)->ButtonMode(); }
    void SetEnabled(bool enabled);
    void SetCaption(const QString& text);
};
