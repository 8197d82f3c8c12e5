/*
 * Runs a queue of jobs and hands out packets, both through routines registered by number. The
 * queue reports to the base whether it holds anything, so a class without logic of its own is
 * stepped only while jobs wait. In each frame the jobs run from the front until one asks to stay.
 */
#include "Processors/TProcessorGame.h"

#include "Foundation/Timing/TTimingCore.h"

void TProcessorGame::Construct(TUIComponent* parent) {
    TProcessor::Construct(parent);
    SetListaDeTarefas(&FAffairs);
    AffairConstructGenerator();
    AffairRegisterRoutines();
    PacketRegisterRoutines();
    // The base's Construct put it among the loading ones; this takes it off again, so its resource
    // states run only once Load is called.
    SetResourcesState(RESOURCESSTATE_Ready);
}

void TProcessorGame::OnDiscard() {
    FAffairs.Clear();
    TProcessor::OnDiscard();
}

void TProcessorGame::AffairConstructGenerator() { FAffairGenerator = Create<TAffairGenerator>(&FAffairs); }

void TProcessorGame::AffairRegisterRoutines() {
    FAffairRoutines.Register<&TProcessorGame::AffairPerform_TimingDelay>(AFFAIRID_TimingDelay, this);
}

void TProcessorGame::LogicsPerform() {
    if (FAffairs.Tamanho() != 0) LogicsPerform_Affairs();
}

void TProcessorGame::LogicsPerform_Affairs() {
    // Finished jobs make way for the next within the same frame, while a pending one holds back
    // all those behind it.
    while (const Ref<TAffair> affair = FAffairs.GetEntityByIndex(0).Get()) {
        // One whose routine fails is dropped, so that it can't hold up the queue for ever.
        const bool good = Guarded(ClassName(*this).toUtf8(), [&] { AffairPerform(*affair); });
        if (good && affair->PostProcess() == TAffair::POSTPROCESS_Pend) return;
        if (FAffairs.GetEntityByIndex(0) == affair) FAffairs.Delete(0); // the routine may have emptied the queue
        FAffairGenerator->Dispose(affair);
    }
}

void TProcessorGame::AffairPerform(TAffair& affair) {
    if (const auto& routine = FAffairRoutines.GetRoutineByIndentifier(affair.Identifier())) routine(affair);
}

void TProcessorGame::AffairPerform_TimingDelay(TAffair& affair) {
    auto& delay = dynamic_cast<TAffairDelay&>(affair);
    const qint32 now = STimingCore->TickCount();
    // A reference tick of 0 means not started, so the delay counts from its first turn at the
    // front, not from when it was queued. Started at tick 500 with a delay of 30, it ends at tick
    // 530.
    if (delay.ReferenceTick() == 0) delay.SetReferenceTick(now);
    const bool over = now - delay.ReferenceTick() >= delay.DelayTicks();
    delay.SetPostProcess(over ? TAffair::POSTPROCESS_Remove : TAffair::POSTPROCESS_Pend);
}

void TProcessorGame::PacketProcess(TPacket* packet) {
    // Holds the packet until its routine has returned.
    const Held<TPacket> held = packet;
    PacketPerform(*packet);
}

void TProcessorGame::PacketPerform(TPacket& packet) {
    if (const auto& routine = FPacketRoutines.GetRoutineByIndentifier(packet.Identifier())) routine(packet);
}

void TProcessorGame::ResourcesPerform_UILocations() {
    FIsResourcesLoadCompleted = true;
    TProcessor::ResourcesPerform_UILocations();
}
