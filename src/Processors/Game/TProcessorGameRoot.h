#pragma once

#include "Processors/Game/Login/TProcessorLogin.h"

// The root of the game's screens. For the time being it only loads what all of them need, and logs in.
class TProcessorGameRoot : public TProcessorGame {
public:
    std::function<void()> OnGarbageCollector; // when memory is to be given back

    void Construct(TUIComponent* parent);

protected:
    void PacketRegisterRoutines() override;
    void ResourcesPerform_UIRequest() override;

private:
    void PacketPerform_Login(TPacket& packet);

    Ref<TProcessorLogin> FProcessorLogin;
};
