/*
 * Makes title objects from table rows, one by its identifier or all at once. The bulk pass looks
 * each row up again by number, so both ways share one conversion.
 */
#include "Logics/Streamization/Title/TUnstreamizerTitle.h"

#include "Logics/DatebaseVO/VO/TitleRows.h"

Ref<TTitle> TUnstreamizerTitle::UnstreamizeGenerateTitle(quint32 identifier) {
    const auto row = FindRow<TTitleConfig>(identifier);
    if (!row) return nullptr;
    // Each call makes an object of its own, even for the same identifier.
    const auto title = Create<TTitle>();
    title->Identifier = identifier;
    title->TitleName = row->Title;
    title->TitleSource = row->TitleDesc;
    title->VipLevel = row->VipLv;
    title->Level = row->UsrLv;
    title->ImageId = row->ImageId;
    title->AddValues = row->AddValues;
    return title;
}

void TUnstreamizerTitle::UnstreamizeTitleByDatabase(TTitles& titles) {
    for (const TTitleConfig* row : AllRows<TTitleConfig>())
        titles.Add(UnstreamizeGenerateTitle(quint32(row->Identifier())));
}
