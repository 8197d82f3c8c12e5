/*
 * Reads one type for the whole list, then a counted run of pooled entries; the reports come in a
 * message of their own.
 */
#include "Logics/Streamization/Tavern/TUnstreamizerTavern.h"

#include "Logics/TLogicsCore.h"

void TUnstreamizerTavern::UnstreamizationPerform(ByteBuffer& stream, TMoras& moras, void*) {
    moras.Clear();
    // Set after Clear, so nothing that Clear resets can undo it.
    moras.MoraType = stream.Read<quint8>();
    for (quint16 left = stream.Read<quint16>(); left > 0; --left) {
        const auto mora = SLogicsCore->PoolTavern()->AcquireMora();
        ReadFields(stream, *mora);
        moras.Add(mora);
    }
}

void TUnstreamizerTavern::UnstreamizeReportList(ByteBuffer& stream, QList<TReportList>& reports) {
    Counted<quint16>::Read(stream, reports);
}
