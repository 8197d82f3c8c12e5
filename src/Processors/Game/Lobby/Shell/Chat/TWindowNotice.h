#pragma once

#include "Foundation/Common/Stubs/Held.h"
#include "Rendering/HyperStrings/TSketcherHyperString.h"

// The notice board over the chat: it slides in with one message, stays for a minute, and slides out again.
class TWindowNotice : public TUIComponent {
public:
    void Construct(TUIComponent* parent);
    void SetSheets(THyperStringFontSheet* fonts, THyperStringFormatSheet* formats);
    void Add(THyperString* message) { FMessages.emplaceBack(message); }
    void Update(); // once a frame

private:
    void Show(const THyperString& message);

    QList<Held<THyperString>> FMessages; // waiting, oldest first
    Ref<TSketcherHyperString> FSketcher;
};
