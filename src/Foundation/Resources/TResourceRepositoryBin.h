#pragma once

#include "Foundation/Resources/TBins.h"
#include "Foundation/Resources/TResourceRepository.h"

// The configuration tables. They come in two files: RESOURCEID_Base has all but the banned words, which have their own.
// Single rows are best had by FindRow, all of a table by AllRows.
class TResourceRepositoryBin : public TResourceRepository {
public:
    void Construct(const QString& path, quint32 priority);

    Ptr<TBins> GetBinsByResourceID(quint32 table) const;
    // None when the table has no such row, or is not there.
    Ptr<TDatebaseVO> GetDatebase(quint32 table, quint32 identifier) const;

protected:
    void ConstructLoaders() override;

private:
    QList<TDatebaseVO*> GetRows(quint32 table) const;

    mutable QHash<quint32, TBins*> FTables; // those that have been asked for
};
