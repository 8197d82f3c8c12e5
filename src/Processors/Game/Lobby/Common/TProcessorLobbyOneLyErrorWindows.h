#pragma once

#include "Processors/Game/Lobby/Common/TProcessorLobbyWindows.h"

// Tells the player of the server's errors for those who are no lobby window themselves, the chat above all. It never
// shows, and all that it says floats.
class TProcessorLobbyOneLyErrorWindows : public TProcessorLobbyWindows {
public:
    void IntroductionError(quint32 code) { EffectGenerateTextByErrorCode(code); }

protected:
    void DialogMsgGenerateText(const QString& text) override { EffectGenerateText(text); }
};
