#pragma once

#include "Platform/Display/BitmapNode.h"
#include "Utilities/Skin.h"

#include <QImage>

// Makes a picture of the player's own his emblem, a file or one that he has copied: he names it, sees it, and has it
// sent to the site.
class TWindowEmblem : public Object {
public:
    std::function<void()> OnConfirmCallback; // he wants it: ask, then StartupLoadFile
    std::function<void(qint32 emblem, const QString& name)> OnUploadCompleteHandler;
    std::function<void(const QString& text)> OnEffectText;
    std::function<void()> OnChoose; // he picks a file: SetImage

    void Construct(const Skin& skin);
    void Open(qint32 emblem, const QString& address); // where it is kept
    void SetImage(const QImage& image);               // its middle, as a square
    void Hide();
    void StartupLoadFile();
    const TUIButton& Help() const { return FHelp; }

private:
    void ButtonOnPaste();
    void ButtonOnChoose() { OnChoose(); }
    void ButtonOnOk();

    DisplayNode* FWindow = nullptr;
    Ptr<TextField> FName;
    TUIButton FHelp, FOk;
    BitmapNode* FPreview = nullptr;
    QImage FImage;
    qint32 FEmblemId = 0;
    QString FAddress;
};
