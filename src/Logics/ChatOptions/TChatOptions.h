#pragma once

#include "Resources/Constants/CONST_CHAT.h"

// Whether the screen that is open shows the chat.
class TChatOptions {
public:
    quint32 ChatStatus = CONST_CHAT::MODE_None; // or MODE_Hidden
    void ChatOptionsReset() { ChatStatus = CONST_CHAT::MODE_None; }
};
