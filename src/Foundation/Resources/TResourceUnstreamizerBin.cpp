/*
 * Splits a table file into TBins by its directory and delivers each under its own identifier,
 * instead of filling the resource it is given.
 */
#include "Foundation/Resources/TResourceUnstreamizerBin.h"

#include "Foundation/Resources/ContentFiles.h"
#include "Foundation/Resources/TBins.h"
#include "Logics/DatebaseVO/TRowClasses.h"

void TResourceUnstreamizerBin::UnstreamizationPerform(ByteBuffer& stream, TResource&, void*) {
    const auto directory = ReadRecord<TTableDirectory>(stream);
    // All positions are checked before the first table goes out, so a directory that points past
    // the end delivers nothing.
    for (const auto& [identifier, position] : directory.Tables)
        if (position >= stream.Length()) throw EndOfData();
    for (const auto& [identifier, position] : directory.Tables) {
        if (!SRowClasses->Make(identifier)) continue;
        const auto table = Create<TBins>(identifier);
        table->Preguicosa(stream.Bytes(), position);
        ResourceNotifyUnstreamized(table);
    }
}
