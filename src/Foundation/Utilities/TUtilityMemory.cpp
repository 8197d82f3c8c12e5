/*
 * Copies a run of bytes between buffers and puts the destination's cursor back afterwards.
 */
#include "Foundation/Utilities/TUtilityMemory.h"

void TUtilityMemory::CopyMemory(ByteBuffer& destination, const ByteBuffer& source, qsizetype length,
                                qsizetype destinationOffset, qsizetype sourceOffset) {
    const qsizetype left = source.Length() - sourceOffset;
    if (length == 0) length = std::max<qsizetype>(left, 0);
    // Comes before any write, so a bad range leaves the destination untouched. An offset right at
    // the end copies nothing; one beyond it throws, even for length 0.
    if (length < 0 || sourceOffset < 0 || length > left) throw EndOfData();
    // Taken out as a copy first, so both buffers may be the same one and the ranges may overlap.
    const QByteArray copied = source.Bytes().mid(sourceOffset, length);
    const qsizetype position = destination.Position();
    destination.SetPosition(destinationOffset);
    destination.WriteBytes(copied);
    destination.SetPosition(position);
}
