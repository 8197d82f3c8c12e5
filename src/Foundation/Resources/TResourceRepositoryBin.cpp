/*
 * Answers look-ups of configuration rows from the tables that have come. Construct hooks
 * GetDatebase and GetRows into SRowSource; both go through GetBinsByResourceID, and a table that
 * isn't there gives null or an empty list.
 */
#include "Foundation/Resources/TResourceRepositoryBin.h"

#include "Foundation/Resources/TResourceUnstreamizerBin.h"

void TResourceRepositoryBin::Construct(const QString& path, quint32 priority) {
    TResourceRepository::Construct(path, priority);
    SRowSource->GetDatebase = Bind<&TResourceRepositoryBin::GetDatebase>(this);
    SRowSource->GetRows = Bind<&TResourceRepositoryBin::GetRows>(this);
}

void TResourceRepositoryBin::ConstructLoaders() {
    ConstructLoadersOf<TResourceLoaderOf<TResource, TResourceUnstreamizerBin>>(u".bin"_s);
}

Ptr<TBins> TResourceRepositoryBin::GetBinsByResourceID(quint32 table) const {
    TBins*& found = FTables[table];
    // A null entry is looked up again on each call, so a table that comes later is still found.
    if (!found) found = static_cast<TBins*>(FResources.GetEntityByIdentifier(table).Get());
    return found;
}

Ptr<TDatebaseVO> TResourceRepositoryBin::GetDatebase(quint32 table, quint32 identifier) const {
    const auto bins = GetBinsByResourceID(table);
    return bins ? bins->GetDatebaseByIdentifier(identifier) : nullptr;
}

QList<TDatebaseVO*> TResourceRepositoryBin::GetRows(quint32 table) const {
    const auto bins = GetBinsByResourceID(table);
    return bins ? bins->Rows() : QList<TDatebaseVO*>();
}
