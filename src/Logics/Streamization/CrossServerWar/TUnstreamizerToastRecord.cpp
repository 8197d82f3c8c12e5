/*
 * Reads a signed 16-bit count, then a name, a quality and a toast number for each record, in that
 * order; zero or less adds nothing.
 */
#include "Logics/Streamization/CrossServerWar/TUnstreamizerToastRecord.h"

#include "Logics/TLogicsCore.h"
#include "Platform/Fields.h"

void TUnstreamizerToastRecord::UnstreamizationPerform(ByteBuffer& stream, TToastRecords& records, void*) {
    for (qint16 left = stream.Read<qint16>(); left > 0; --left) {
        const auto record = SLogicsCore->PoolToastRecord()->AcquireToastRecord();
        Wire<QString>::Read(stream, record->Name);
        record->Quality = stream.Read<quint32>();
        record->ToastID = stream.Read<quint32>();
        records.Add(record);
    }
}
