/*
 * Keeps a square picture and a name until the player confirms them. SetImage takes the picture
 * from the clipboard or from outside, ButtonOnOk checks that both are there and calls
 * OnConfirmCallback, and StartupLoadFile saves the picture and then reports emblem and name. The
 * owner must set the callbacks before the buttons are used.
 */
#include "Processors/Game/Lobby/Growth/Emblem/TWindowEmblem.h"

#include "Platform/Device.h"
#include "Resources/Strings/STRING_EMBLEM.h"
#include "Utilities/EmblemPicture.h"

using namespace STRING_EMBLEM;
using EmblemPicture::SIZE_Emblem;

void TWindowEmblem::Construct(const Skin& skin) {
    const Skin own(skin.Clip(u"MC_Editor"_s), this);
    FWindow = skin.Clip(u"MC_Editor"_s);
    const auto preview = Create<BitmapNode>();
    own.Clip(u"MC_Preview"_s)->AddChild(preview);
    FPreview = preview.Get();
    own.Input(u"TF_Name"_s, FName);
    own.Button<&TWindowEmblem::ButtonOnChoose>(u"BTN_Choose"_s);
    own.Button<&TWindowEmblem::ButtonOnPaste>(u"BTN_Paste"_s);
    own.Button<&TWindowEmblem::ButtonOnOk>(u"BTN_Ok"_s, FOk);
    own.Button<&TWindowEmblem::Hide>(u"BTN_Close"_s);
    FHelp = own.Button(u"BTN_Help"_s);
    Hide();
}

// Starts empty, so that nothing of the emblem edited before is sent for this one. Ok is enabled
// again because an upload still under way may have left it disabled.
void TWindowEmblem::Open(qint32 emblem, const QString& address) {
    FEmblemId = emblem;
    FAddress = address;
    FImage = {};
    FPreview->SetPicture(nullptr);
    FName->SetText({});
    FOk.SetEnabled(true);
    FWindow->SetVisible(true);
}

void TWindowEmblem::Hide() { FWindow->SetVisible(false); }

void TWindowEmblem::ButtonOnPaste() { SetImage(Device::CopiedPicture()); }

void TWindowEmblem::SetImage(const QImage& image) {
    if (image.isNull()) return OnEffectText(STRING_NoPicture);
    // The largest square in the middle: 300 x 200 gives a side of 200, cut from x = 50, y = 0.
    const int side = std::min(image.width(), image.height());
    FImage = image.copy((image.width() - side) / 2, (image.height() - side) / 2, side, side)
                 .scaled(SIZE_Emblem, SIZE_Emblem, Qt::IgnoreAspectRatio, Qt::SmoothTransformation);
    FPreview->SetPicture(Create<Picture>(FImage));
}

void TWindowEmblem::ButtonOnOk() {
    if (FImage.isNull()) return OnEffectText(STRING_NoPicture);
    if (FName->Text().trimmed().isEmpty()) return OnEffectText(STRING_NoName);
    OnConfirmCallback();
}

void TWindowEmblem::StartupLoadFile() {
    FOk.SetEnabled(false); // until it has arrived
    // Emblem and name are kept from the start, because the window may be opened for another emblem
    // before the saving ends. Its button and window are then left alone, but the finished upload
    // is still reported.
    const auto done = [this, emblem = FEmblemId, name = FName->Text().trimmed()](bool saved) {
        if (emblem == FEmblemId) FOk.SetEnabled(true);
        if (!saved) return OnEffectText(STRING_NotSaved);
        if (emblem == FEmblemId) Hide();
        OnUploadCompleteHandler(emblem, name);
    };
    EmblemPicture::Save(this, FAddress, FImage, done);
}
