/*
 * Unstreamize only notes the stream, the target and the first state; the decoding happens in
 * Process, which tells the listener once the state is idle.
 */
#include "Foundation/Resources/TResourceUnstreamizerAsynchronous.h"

void TResourceUnstreamizerAsynchronous::UnstreamizationPerform(ByteBuffer& stream, TResource& resource, void*) {
    FStream = &stream;
    FDestination = &resource;
    FUnstreamizationState = UNSTREAMIZATIONSTATE_First;
}

void TResourceUnstreamizerAsynchronous::Process() {
    while (Unstreamizing()) {
        const qint32 before = FUnstreamizationState;
        FUnstreamizationState = StatePerform(before, *FStream, *FDestination);
        if (FUnstreamizationState == before) return;
        if (!Unstreamizing()) ResourceNotifyUnstreamized(FDestination);
    }
}
