#pragma once

#include "Platform/Display/BitmapNode.h"
#include "Utilities/Skin.h"

#include <QImage>

// Makes a picture that the player has copied his emblem: he names it, sees it, and has it sent to the site.
class TWindowEmblem : public Object {
public:
    std::function<void()> OnConfirmCallback; // he wants it: ask, then StartupLoadFile
    std::function<void(qint32 emblem, const QString& name)> OnUploadCompleteHandler;
    std::function<void(const QString& text)> OnEffectText;

    void Construct(const Skin& skin);
    void Open(qint32 emblem, const QString& address); // where it is kept
    void Hide();
    void StartupLoadFile();
    const TUIButton& Help() const { return FHelp; }

private:
    void ButtonOnPaste();
    void ButtonOnOk();

    DisplayNode* FWindow = nullptr;
    Ptr<TextField> FName;
    TUIButton FHelp, FOk;
    BitmapNode* FPreview = nullptr;
    QImage FImage;
    qint32 FEmblemId = 0;
    QString FAddress;
};
