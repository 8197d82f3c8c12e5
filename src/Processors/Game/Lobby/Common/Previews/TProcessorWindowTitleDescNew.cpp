/*
 * Fills the title preview from its row and shows it; without a row it changes nothing.
 */
#include "Processors/Game/Lobby/Common/Previews/TProcessorWindowTitleDescNew.h"

#include "Logics/DatebaseVO/VO/TitleRows.h"

void TProcessorWindowTitleDescNew::UpdateUI(quint32 title) {
    const auto row = FindRow<TTitleConfig>(title);
    if (!row) return;
    Parts().Text(u"TF_Name"_s)->SetText(row->Title);
    Parts().Text(u"TF_Desc"_s)->SetText(row->TitleDesc);
    Show();
}
