#pragma once

#include "Foundation/Common/Stubs/TStubModification.h"
#include "Platform/Display/TextFormat.h"
#include "Resources/Constants/CONST_COMMON.h"

// The font of a text that the client draws. It belongs to whoever draws with it, and tells them of real changes only;
// values go from one to another with Assign. Colours are 0xAARRGGBB, and text is always opaque.
class TFont : public TModifiable {
public:
    explicit TFont(TStubModification* modification = nullptr) : TModifiable(modification) {}

    const QString& Name() const { return FValues.Name; }
    qint32 Size() const { return FValues.Size; }
    quint32 Color() const { return FValues.Color; }
    bool Bold() const { return FValues.Bold; }
    bool Italic() const { return FValues.Italic; }
    bool Underline() const { return FValues.Underline; }
    quint32 LetterSpacing() const { return FValues.LetterSpacing; }
    quint32 Leading() const { return FValues.Leading; }

    void SetName(const QString& name) { Change(FValues.Name, name); }
    void SetSize(qint32 size) { Change(FValues.Size, size); }
    void SetColor(quint32 color) { Change(FValues.Color, color); }
    void SetBold(bool bold) { Change(FValues.Bold, bold); }
    void SetItalic(bool italic) { Change(FValues.Italic, italic); }
    void SetUnderline(bool underline) { Change(FValues.Underline, underline); }
    // These two tell nobody: they are set before the text.
    void SetLetterSpacing(quint32 spacing) { FValues.LetterSpacing = spacing; }
    void SetLeading(quint32 leading) { FValues.Leading = leading; }

    void Assign(const TFont& source) { Change(FValues, source.FValues); }
    void FlushTextFormat(TextFormat& format) const;

private:
    struct TValues {
        QString Name = CONST_COMMON::FONT_DefaultName;
        qint32 Size = CONST_COMMON::FONT_DefaultSize;
        quint32 Color = 0xFFFFFFFF;
        bool Bold = false, Italic = false, Underline = false;
        quint32 LetterSpacing = 1, Leading = 1; // pixels
        bool operator==(const TValues&) const = default;
    };
    TValues FValues;
};
