#pragma once

#include "Components/HyperStrings/THyperStringFontSheetMarquee.h"
#include "Resources/Constants/CONST_CHAT.h"

// The fonts of the chat: those of the banners, but small.
class THyperStringFontSheetChatView : public THyperStringFontSheetMarquee {
public:
    void Construct() {
        THyperStringFontSheetMarquee::Construct();
        FFontDefault.SetName(CONST_CHAT::FONT_DefaultName);
        FFontDefault.SetSize(CONST_CHAT::FONT_DefaultSize);
        FFontDefault.SetColor(CONST_CHAT::FONT_DefaultColor);
        FFontEffectDefault.SetShadowed(false);
    }
};
