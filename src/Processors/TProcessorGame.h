#pragma once

#include "Processors/Affairs/TAffairGenerator.h"
#include "Processors/TProcessor.h"

// The base of every screen, window and controller that talks to the server: it handles packets by their number, and has
// a queue of jobs that run one after the other.
//
//     void TProcessorMail::PacketRegisterRoutines() {
//         TProcessorLobbyWindows::PacketRegisterRoutines();
//         FPacketRoutines.Register<&TProcessorMail::PacketPerform_SC_List>(PACKETID_SC_MAIL_List, this);
//     }
class TProcessorGame : public TProcessor {
public:
    void Construct(TUIComponent* parent);

    void PacketProcess(TPacket* packet); // ignored when no routine has its number
    void LogicsPerform() override;       // an override calls it first
    bool IsResourcesLoadCompleted() const { return FIsResourcesLoadCompleted; }

protected:
    enum : quint32 { AFFAIRID_TimingDelay = 0 };

    void OnDiscard() override;

    // Run while the base is set up, in this order. Each override calls its base's first, and only registers.
    virtual void AffairConstructGenerator();
    virtual void AffairRegisterRoutines();
    virtual void PacketRegisterRoutines() {}

    virtual void PacketPerform(TPacket& packet);
    void ResourcesPerform_UILocations() override;

    TEntityListOf<TAffair> FAffairs; // oldest first
    Ref<TAffairGenerator> FAffairGenerator;
    TRegistryRoutine<void(TAffair&)> FAffairRoutines;
    TRegistryRoutineRange<void(TPacket&)> FPacketRoutines;
    bool FIsResourcesLoadCompleted = false; // its parts are there; never set back

private:
    void LogicsPerform_Affairs();
    void AffairPerform(TAffair& affair);
    void AffairPerform_TimingDelay(TAffair& affair);
};
