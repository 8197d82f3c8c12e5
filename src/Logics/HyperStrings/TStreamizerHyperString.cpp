/*
 * Writes a message as a count followed by class number and fields for each element, and reads it
 * back in the same order. Both sides use the pool of the logics core to go between numbers and
 * elements.
 */
#include "Logics/HyperStrings/TStreamizerHyperString.h"

#include "Logics/HyperStrings/TPoolHyperString.h"
#include "Logics/TLogicsCore.h"

void TStreamizerHyperString::StreamizationPerform(ByteBuffer& stream, const THyperString& source, void*) {
    stream.Write<qint32>(source.Count());
    for (qint32 i = 0; i < source.Count(); ++i) {
        const THyperStringElement& element = *source.GetElementByIndex(i);
        stream.Write<quint32>(SLogicsCore->PoolHyperString()->GetIdentifierByElement(element));
        WriteFields(stream, element);
    }
}

void TUnstreamizerHyperString::UnstreamizationPerform(ByteBuffer& stream, THyperString& target, void*) {
    // With a count of 5 and MaxElements 3, three are read and the bytes of the other two stay in
    // the stream. A count of 0 or less adds nothing.
    const qint32 count = std::min(stream.Read<qint32>(), MaxElements);
    for (qint32 i = 0; i < count; ++i) {
        const quint32 identifier = stream.Read<quint32>();
        const auto element = SLogicsCore->PoolHyperString()->AcquireElementByIdentifier(identifier);
        // The length of unknown fields can't be known, so reading can't skip them. Elements added
        // before this stay in the target.
        if (!element) throw Failure(u"Rich text has no element %1"_s.arg(identifier));
        ReadFields(stream, *element);
        target.Add(element);
    }
}
