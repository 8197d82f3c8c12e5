#pragma once

#include "Platform/Object.h"

// The base of every record that goes by one number: packets, resources, affairs, items.
class TEntity : public Object {
public:
    void Construct(quint32 identifier = 0) { FIdentifier = identifier; }
    quint32 Identifier() const { return FIdentifier; }

    // Gives a recycled record its new number. A class that must start afresh in more than that has its own.
    void Coerce(quint32 identifier) { FIdentifier = identifier; }

protected:
    quint32 FIdentifier = 0;
};

// The same for records that go by two numbers, the halves of a 64-bit one with the high half first: characters and
// whatever they own.
class TEntity64 : public Object {
public:
    void Construct(quint32 identifier0 = 0, quint32 identifier1 = 0) { Coerce(identifier0, identifier1); }
    quint32 Identifier0() const { return FIdentifier0; }
    quint32 Identifier1() const { return FIdentifier1; }

    void Coerce(quint32 identifier0, quint32 identifier1) {
        FIdentifier0 = identifier0;
        FIdentifier1 = identifier1;
    }

protected:
    quint32 FIdentifier0 = 0, FIdentifier1 = 0;
};
