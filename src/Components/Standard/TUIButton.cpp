/*
 * Switches a button on or off and sets its caption, whether its node is a timeline clip or a
 * simple button.
 */
#include "Components/Standard/TUIButton.h"

#include "Platform/Display/SimpleButton.h"
#include "Utilities/TGameUtil.h"

void TUIButton::SetEnabled(bool enabled) {
    DisplayNode& node = **this;
    if (enabled && node.ButtonMode()) return; // the pointer may be over it
    // Any other kind of node makes the reference cast throw std::bad_cast.
    if (auto* clip = dynamic_cast<TimelineClip*>(&node)) TGameUtil::setButtonMode(clip, enabled);
    else dynamic_cast<SimpleButton&>(node).SetEnabled(enabled);
}

void TUIButton::SetCaption(const QString& text) { TGameUtil::ChangeBtnContent(*this, text); }
