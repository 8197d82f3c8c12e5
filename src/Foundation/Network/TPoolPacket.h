/*
 * Lends out packets of the class TPacket, each under the number that is asked for.
 */
#pragma once

#include "Foundation/Network/TPacket.h"
#include "Foundation/Pools/TPoolAutomatic.h"

class TPoolPacket : public TPoolAutomatic {
public:
    Ref<TPacket> Acquire(quint32 identifier) { return InstanceAcquire<TPacket>(identifier); }

protected:
    void RegisterClasses() override { RegisterClass<TPacket>(); }
};
