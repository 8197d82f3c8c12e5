#pragma once

#include "Logics/DatebaseVO/VO/ChatRows.h"
#include "Logics/HyperStrings/THyperString.h"

// Makes the message of an announcement. Its body is a record in JSON whose keys the pattern names between two "$"
// (CONST_POST tells what they hold); one without a pattern is a plain text. What is missing there is left out.
class TUnstreamizerPost {
public:
    void Unstreamize(ByteBuffer& stream, THyperString& message, const TPost* post) const;
    void UnstreamizeOnlyOnMarQueen(ByteBuffer& stream, THyperString& message, const QString& text) const;

private:
    void Fill(THyperString& message, const Value& data, const QString& pattern, quint32 color) const;
};
