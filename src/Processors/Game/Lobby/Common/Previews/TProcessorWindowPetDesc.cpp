/*
 * Fills the pet preview from its row and shows it; an unknown pet leaves the window as it was.
 */
#include "Processors/Game/Lobby/Common/Previews/TProcessorWindowPetDesc.h"

#include "Logics/DatebaseVO/VO/PetRows.h"

void TProcessorWindowPetDesc::SetPetData(quint32 pet) {
    const auto row = FindRow<TPetImage>(pet);
    if (!row) return;
    FFigure->SetModel(pet);
    Parts().Text(u"TF_Name"_s)->SetText(row->Name);
    Parts().Text(u"TF_Desc"_s)->SetText(row->Desc);
    Show();
}
