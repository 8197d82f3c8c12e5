#pragma once

#include "Platform/Display/TextField.h"
#include "Platform/Tween.h"

// A text that appears letter by letter. A new one takes the place of what the field shows.
class DynamicWordEffect {
public:
    static constexpr double TIME_Letter = 15; // milliseconds

    void CreateWordEffect(TextField* field, const QString& text) {
        remove();
        FTween = Create<Tween>(TIME_Letter * double(text.size()));
        FTween->Run(field, 0, double(text.size()),
                    [field, text](double letters) { field->SetText(text.left(qsizetype(letters))); });
        FTween->Start();
    }
    void remove() {
        if (FTween) FTween->Halt();
        FTween = nullptr;
    }

private:
    Ref<Tween> FTween;
};
