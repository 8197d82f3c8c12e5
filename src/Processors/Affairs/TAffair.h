#pragma once

#include "Foundation/Common/Stubs/Held.h"
#include "Foundation/Common/TEntity.h"
#include "Foundation/Network/TPacket.h"

// One queued job of a game processor. Its routine, found by the identifier, says whether it is done or must wait.
class TAffair : public TEntity {
public:
    enum : qint32 {
        POSTPROCESS_Remove = 0, // done: the next one follows in the same frame
        POSTPROCESS_Pend = 1,   // it runs again on the next frame, and all behind it wait
    };
    qint32 PostProcess() const { return FPostProcess; }
    void SetPostProcess(qint32 postProcess) { FPostProcess = postProcess; }

    void Coerce(quint32 identifier) {
        TEntity::Coerce(identifier);
        FPostProcess = POSTPROCESS_Remove;
    }

private:
    qint32 FPostProcess = POSTPROCESS_Remove;
};

// A job that carries one value.
template <class T, int Kind> class TAffairOf : public TAffair {
public:
    const T& Value() const { return FValue; }
    void SetValue(T value) { FValue = std::move(value); }

private:
    T FValue{};
};
using TAffairInt = TAffairOf<qint32, 0>;
using TAffairUInt = TAffairOf<quint32, 1>;
using TAffairBoolean = TAffairOf<bool, 2>;
using TAffairString = TAffairOf<QString, 3>;

class TAffairUInt64 : public TAffair {
public:
    quint32 Value0() const { return FValue0; }
    quint32 Value1() const { return FValue1; }
    void SetValue(quint32 value0, quint32 value1) {
        FValue0 = value0;
        FValue1 = value1;
    }

private:
    quint32 FValue0 = 0, FValue1 = 0;
};

class TAffairInstance : public TAffair {
public:
    Object* Instance() const { return FInstance.Get(); } // none when it has ended meanwhile
    void SetInstance(Object* instance) { FInstance = instance; }

private:
    Weak<Object> FInstance;
};

class TAffairPacket : public TAffair {
public:
    TPacket* Packet() const { return FPacket; }
    void SetPacket(TPacket* packet) { FPacket = packet; }
    void Release() { FPacket = nullptr; }

private:
    Held<TPacket> FPacket;
};

class TAffairDelay : public TAffair {
public:
    qint32 DelayTicks() const { return FDelayTicks; }
    qint32 ReferenceTick() const { return FReferenceTick; } // 0: it counts from when it first runs
    void SetDelayTicks(qint32 ticks) { FDelayTicks = ticks; }
    void SetReferenceTick(qint32 tick) { FReferenceTick = tick; }

private:
    qint32 FDelayTicks = 0, FReferenceTick = 0;
};
