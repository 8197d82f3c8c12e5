#pragma once

#include "Processors/Game/Lobby/Post/TUnstreamizerPost.h"
#include "Processors/TProcessorGame.h"

// Takes the server's announcements, and hands them on as messages. It never shows.
class TProcessorPost : public TProcessorGame {
public:
    std::function<void(THyperString*, const TPost*)> OnPost; // with its row, if the tables have one
    std::function<void(THyperString*)> OnMarquee;            // for the banner only

protected:
    void PacketRegisterRoutines() override;

private:
    void PacketPerform_SC_NotifyInfo(TPacket& packet);
    void PacketPerform_SC_OnlyPostMarquee(TPacket& packet);

    TUnstreamizerPost FUnstreamizer;
};
