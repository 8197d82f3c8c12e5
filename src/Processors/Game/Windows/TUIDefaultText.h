#pragma once

#include "Platform/Display/TextField.h"

// The text that an input field shows until the player goes into it, and again when it is left empty.
class TUIDefaultText : public Owner {
public:
    const QString& Text() const { return FText; }
    void SetText(const QString& text) { FText = text; } // shown from the next time on
    void Attach(TextField* field);

private:
    void FieldOnFocusIn();
    void FieldOnFocusOut();

    Ptr<TextField> FField;
    QString FText;
    bool FTaken = false; // by the player
};
