#pragma once

#include "Processors/Game/Lobby/Common/TProcessorLobbyModule.h"
#include "Processors/Game/Lobby/Shell/Post/TUnstreamizerPost.h"

// Takes the server's announcements, and hands them on to the chat and the banner. It never shows.
class TProcessorPost : public TProcessorLobbyModule {
protected:
    void PacketRegisterRoutines() override;

private:
    void PacketPerform_SC_NotifyInfo(TPacket& packet);
    void PacketPerform_SC_OnlyPostMarquee(TPacket& packet);

    TUnstreamizerPost FUnstreamizer;
};
