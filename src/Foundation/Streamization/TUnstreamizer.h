#pragma once

#include "Platform/ByteBuffer.h"

// Fills an object from bytes, from the stream's position on, and leaves it after the last byte read. The context is an
// optional second object.
template <class Target, class Context = void> class TUnstreamizer {
public:
    virtual ~TUnstreamizer() = default;
    virtual void Unstreamize(ByteBuffer& stream, Target& target, Context* context = nullptr) {
        UnstreamizationPerform(stream, target, context);
    }

protected:
    virtual void UnstreamizationPerform(ByteBuffer&, Target&, Context*) {}
};
