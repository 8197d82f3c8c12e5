/*
 * Pairs a pool of job objects with the list in which they wait. A processor calls Construct with
 * its list, queues work through the Generate methods, and hands each job back through Dispose.
 */
#pragma once

#include "Foundation/Pools/TPoolAutomatic.h"
#include "Processors/Affairs/TAffair.h"

class TEntityList;

// Makes the jobs of one processor, appends them to its queue, and takes finished ones back for reuse.
class TAffairGenerator : public TPoolAutomatic {
public:
    void Construct(TEntityList* affairList);
    TEntityList* AffairList() const { return FAffairList; }

    // For a job without a value: its identifier alone says what to do.
    Ref<TAffair> Generate(quint32 identifier);
    Ref<TAffairInt> GenerateInt(quint32 identifier, qint32 value);
    Ref<TAffairUInt> GenerateUInt(quint32 identifier, quint32 value);
    Ref<TAffairUInt64> GenerateUInt64(quint32 identifier, quint32 value0, quint32 value1);
    Ref<TAffairBoolean> GenerateBoolean(quint32 identifier, bool value);
    Ref<TAffairString> GenerateString(quint32 identifier, const QString& value);
    Ref<TAffairInstance> GenerateInstance(quint32 identifier, Object* instance);
    Ref<TAffairPacket> GeneratePacket(quint32 identifier, TPacket* packet);
    Ref<TAffairDelay> GenerateDelay(quint32 identifier, qint32 delayTicks, qint32 referenceTick = 0);
    // This only passes the job to the pool; it doesn't touch FAffairList, so the caller sees to
    // the queue.
    void Dispose(TAffair* affair) { InstanceRelease(affair); }

protected:
    void RegisterClasses() override;

private:
    // Defined in the .cpp file, so it can be used only there.
    template <class T, class F> Ref<T> Append(quint32 identifier, F&& fill);
    TEntityList* FAffairList = nullptr;
};
