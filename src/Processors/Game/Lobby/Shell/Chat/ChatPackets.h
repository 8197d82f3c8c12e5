#pragma once

#include "Platform/Fields.h"

// A message that the player has written. The body is a THyperString in its byte form.
struct TChatMessageRequest {
    quint8 Channel = 0;
    quint32 Target0 = 0, Target1 = 0; // of a whisper
    QString Name;                     // the target's; else the player's own
    QByteArray Body;
    void Fields(FieldVisitor& v) {
        v("Channel", Channel)("Target0", Target0)("Target1", Target1)("Name", Name)("Body", Body);
    }
};

// A message that arrives, behind its result. The body follows without a count.
struct TChatMessageHead {
    quint8 Channel = 0;
    quint32 Sender0 = 0, Sender1 = 0;
    QString Name;
    qint32 Extra = 0;
    quint32 Reserved = 0;
    void Fields(FieldVisitor& v) {
        v("Channel", Channel)("Sender0", Sender0)("Sender1", Sender1)("Name", Name);
        v("Extra", Extra)("Reserved", Reserved);
    }
};
