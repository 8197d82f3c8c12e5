#pragma once

#include "Foundation/Streamization/TStreamizer.h"
#include "Foundation/Streamization/TUnstreamizer.h"
#include "Logics/HyperStrings/THyperString.h"

// The byte form of a rich-text message, as the chat sends it: an i32 count and, for each element, the u32 of its class
// (RTTI_HYPERSTRING) with its fields. What a server has otherwise is changed here and in the elements' lists of fields.
using TStreamizerHyperStringUnknown = TStreamizer<THyperString>;
using TUnstreamizerHyperStringUnknown = TUnstreamizer<THyperString>;

class TStreamizerHyperString : public TStreamizerHyperStringUnknown {
protected:
    void StreamizationPerform(ByteBuffer& stream, const THyperString& source, void* context) override;
};

// Adds to what the message has. An element of an unknown class ends the reading with an error.
class TUnstreamizerHyperString : public TUnstreamizerHyperStringUnknown {
public:
    qint32 MaxElements = std::numeric_limits<qint32>::max(); // what comes after them isn't read

protected:
    void UnstreamizationPerform(ByteBuffer& stream, THyperString& target, void* context) override;
};
