/*
 * Each Generate method runs the same steps through Append: take a job of the wanted class from the
 * pool, store its value, and put it at the queue if there is one. The methods differ only in the
 * class they ask for and in the lambda that fills it. RegisterClasses names the job classes to the
 * pool, so a new kind of job needs an entry there as well as its own Generate method.
 */
#include "Processors/Affairs/TAffairGenerator.h"

#include "Foundation/Common/TEntityList.h"

// The list is kept as a plain pointer and may be null; jobs are then still made and returned, but
// not queued.
void TAffairGenerator::Construct(TEntityList* affairList) {
    FAffairList = affairList;
    TPoolAutomatic::Construct();
}

void TAffairGenerator::RegisterClasses() {
    RegisterClass<TAffair>();
    RegisterClass<TAffairInt>();
    RegisterClass<TAffairUInt>();
    RegisterClass<TAffairUInt64>();
    RegisterClass<TAffairBoolean>();
    RegisterClass<TAffairString>();
    RegisterClass<TAffairInstance>();
    // Release empties FPacket, so it is registered with the class to let a job give up its packet;
    // the other jobs are registered without such a step.
    RegisterClass<TAffairPacket, &TAffairPacket::Release>();
    RegisterClass<TAffairDelay>();
}

// The value is filled in before the job is added, so a job in the queue already carries its data.
// The reference returned is to the same job that was queued, not to a copy.
template <class T, class F> Ref<T> TAffairGenerator::Append(quint32 identifier, F&& fill) {
    const Ref<T> affair = InstanceAcquire<T>(identifier);
    fill(*affair);
    if (FAffairList) FAffairList->Add(affair);
    return affair;
}

Ref<TAffair> TAffairGenerator::Generate(quint32 identifier) {
    return Append<TAffair>(identifier, [](TAffair&) {});
}
Ref<TAffairInt> TAffairGenerator::GenerateInt(quint32 identifier, qint32 value) {
    return Append<TAffairInt>(identifier, [&](auto& affair) { affair.SetValue(value); });
}
Ref<TAffairUInt> TAffairGenerator::GenerateUInt(quint32 identifier, quint32 value) {
    return Append<TAffairUInt>(identifier, [&](auto& affair) { affair.SetValue(value); });
}
Ref<TAffairUInt64> TAffairGenerator::GenerateUInt64(quint32 identifier, quint32 value0, quint32 value1) {
    return Append<TAffairUInt64>(identifier, [&](auto& affair) { affair.SetValue(value0, value1); });
}
Ref<TAffairBoolean> TAffairGenerator::GenerateBoolean(quint32 identifier, bool value) {
    return Append<TAffairBoolean>(identifier, [&](auto& affair) { affair.SetValue(value); });
}
Ref<TAffairString> TAffairGenerator::GenerateString(quint32 identifier, const QString& value) {
    return Append<TAffairString>(identifier, [&](auto& affair) { affair.SetValue(value); });
}
Ref<TAffairInstance> TAffairGenerator::GenerateInstance(quint32 identifier, Object* instance) {
    return Append<TAffairInstance>(identifier, [&](auto& affair) { affair.SetInstance(instance); });
}
Ref<TAffairPacket> TAffairGenerator::GeneratePacket(quint32 identifier, TPacket* packet) {
    return Append<TAffairPacket>(identifier, [&](auto& affair) { affair.SetPacket(packet); });
}
Ref<TAffairDelay> TAffairGenerator::GenerateDelay(quint32 identifier, qint32 delayTicks, qint32 referenceTick) {
    return Append<TAffairDelay>(identifier, [&](auto& affair) {
        affair.SetDelayTicks(delayTicks);
        affair.SetReferenceTick(referenceTick);
    });
}
