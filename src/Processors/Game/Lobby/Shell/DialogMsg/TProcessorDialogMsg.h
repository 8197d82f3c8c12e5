#pragma once

#include "Processors/Game/Windows/TUIWindowInformation.h"
#include "Processors/TProcessor.h"

// The lobby's message box: the last text that came, until the player presses OK.
class TProcessorDialogMsg : public TProcessor {
public:
    std::function<void(TProcessorDialogMsg*)> ClickFun; // on each OK

    void Construct(TUIComponent* parent);
    void ImportText(const QString& text); // one that comes before the box has its looks shows with them

protected:
    void ResourcesPerform_UIDispatch() override;

private:
    void WindowOnOK();

    Ref<TUIWindowInformation> FWindow;
    QString FText;
};
