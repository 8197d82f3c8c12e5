#pragma once

#include "Processors/Game/Windows/TUIWindow.h"

// A message with an OK button. What lies below can still be clicked.
class TUIWindowInformation : public TUIWindowOf<TUIWindowInformation> {
public:
    void Construct(TUIComponent* parent) { TUIWindow::Construct(parent, 272, 150); }

protected:
    void ConstruceComponentTextfield() override { ConstructMessage(); }
};

// The same over a dark cover.
class TUIWindowInformationNew : public TUIWindowInformation {
public:
    void Construct(TUIComponent* parent) {
        TUIWindowInformation::Construct(parent);
        DrawCover(0.6, COVER_TwiceTheStage);
    }
};
