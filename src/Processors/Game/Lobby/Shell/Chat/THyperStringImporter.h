#pragma once

#include "Logics/HyperStrings/THyperString.h"
#include "Logics/HyperStrings/TStreamizerHyperString.h"
#include "Resources/Constants/CONST_CHAT.h"

// Puts in front of a message which channel it is of, and who wrote it. Its body comes from a stream; without one the
// message has it already, and only gets its label.
class THyperStringImporter : public Object {
public:
    struct TSender {
        QString Name;
        quint32 Identifier0 = 0, Identifier1 = 0;
    };

    void SetChannelsName(quint32 channel, const QString& name) { FNames[channel] = name; }
    void SetChannelsColor(quint32 channel, quint32 color) { FColors[channel] = 0xFF000000 | color; }

    void ImportAsUniversalChannel(ByteBuffer* stream, THyperString& message, quint32 channel, const TSender& sender);
    void ImportAsWhisperChannel(ByteBuffer* stream, THyperString& message, quint32 channel, const TSender& sender,
                                qint32 whisperMode);
    void ImportAsSystemChannel(ByteBuffer* stream, THyperString& message, quint32 channel);

private:
    void ReadBody(ByteBuffer* stream, THyperString& message, bool ofPlayer);
    qint32 AddLabel(THyperString& message, quint32 channel);
    void AddText(THyperString& message, qint32& index, const QString& text, quint32 channel);
    void AddSender(THyperString& message, qint32& index, const TSender& sender);

    TUnstreamizerHyperString FUnstreamizer;
    QString FNames[CONST_CHAT::CAPACITY_Channels];
    quint32 FColors[CONST_CHAT::CAPACITY_Channels] = {};
};
