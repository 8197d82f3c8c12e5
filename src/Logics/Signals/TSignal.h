#pragma once

#include "Foundation/Common/Stubs/TStubReferences.h"

#include <any>

// A small message from one part of the client to another.
class TSignal : public TPooled<Object> {
public:
    quint32 Destination() const { return FDestination; } // SIGNALDESTINATION_*
    quint32 Identifier() const { return FIdentifier; }   // what it is about there
    qint32 Value() const { return FValue; }              // an unsigned one is kept bit for bit
    // What came with it: `signal->UserData<bool>()`, or this default when nothing of that type did.
    template <class T> T UserData(T otherwise = {}) const {
        const T* data = std::any_cast<T>(&FUserData);
        return data ? *data : otherwise;
    }

    void Coerce(quint32 destination, quint32 identifier, qint32 value, std::any userData) {
        FDestination = destination;
        FIdentifier = identifier;
        FValue = value;
        FUserData = std::move(userData);
    }
    void Construct(quint32 destination = 0, quint32 identifier = 0, qint32 value = 0, std::any userData = {}) {
        Coerce(destination, identifier, value, std::move(userData));
    }

private:
    quint32 FDestination = 0, FIdentifier = 0;
    qint32 FValue = 0;
    std::any FUserData;
};
