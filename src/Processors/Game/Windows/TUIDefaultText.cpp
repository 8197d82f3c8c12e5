/*
 * Swaps the default text of a field for the player's own as the focus comes and goes.
 */
#include "Processors/Game/Windows/TUIDefaultText.h"

void TUIDefaultText::Attach(TextField* field) {
    FField = field;
    FField->SetText(FText);
    FField->On<&TUIDefaultText::FieldOnFocusIn>(Focus::In, this);
    FField->On<&TUIDefaultText::FieldOnFocusOut>(Focus::Out, this);
}

void TUIDefaultText::FieldOnFocusIn() {
    // Only the first entry clears the field; later ones find his own text.
    if (!std::exchange(FTaken, true)) FField->SetText({});
}

void TUIDefaultText::FieldOnFocusOut() {
    if (!FField->Text().isEmpty()) return;
    FField->SetText(FText);
    FTaken = false;
}
