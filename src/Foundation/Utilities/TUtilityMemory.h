#pragma once

#include "Platform/ByteBuffer.h"

// Bytes from buffer to buffer.
class TUtilityMemory {
public:
    TUtilityMemory() = delete;
    // Moves neither cursor. Length 0: everything from the offset on.
    static void CopyMemory(ByteBuffer& destination, const ByteBuffer& source, qsizetype length = 0,
                           qsizetype destinationOffset = 0, qsizetype sourceOffset = 0);
};
