#pragma once

#include "Platform/ByteBuffer.h"

// Writes an object as bytes, at the stream's position. The context is an optional second object.
template <class Source, class Context = void> class TStreamizer {
public:
    virtual ~TStreamizer() = default;
    virtual void Streamize(ByteBuffer& stream, const Source& source, Context* context = nullptr) {
        StreamizationPerform(stream, source, context);
    }

protected:
    virtual void StreamizationPerform(ByteBuffer&, const Source&, Context*) {}
};
