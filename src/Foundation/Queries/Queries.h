#pragma once

#include "Foundation/Common/TCoordinate.h"
#include "Platform/Object.h"

class TAnimationSequence;

// The holder in which a callback hands its answer back. Who asks sets a default first, passes the holder as the last
// argument, and reads the value afterwards; a callback without an answer leaves it as it was.
template <class T> class TQuery {
public:
    const T& Value() const { return FValue; }
    void SetValue(const T& value) { FValue = value; }

private:
    T FValue{};
};

using TQueryBoolean = TQuery<bool>;
using TQueryCoordinate = TQuery<TCoordinate>;
using TQueryAnimationSequence = TQuery<Ptr<TAnimationSequence>>;
