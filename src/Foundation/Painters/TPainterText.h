#pragma once

#include "Foundation/Common/TAlignment.h"
#include "Foundation/Fonts/TFont.h"
#include "Foundation/Fonts/TFontEffect.h"
#include "Foundation/UI/TUIComponent.h"
#include "Platform/Display/TextField.h"

// A text that the client draws itself, from its own corner on. A change of its font shows at once. The pointer goes
// through it.
class TPainterText : public TUIComponent {
public:
    void Construct(TUIComponent* parent);

    TFont& Font() { return FFont; }
    const QString& Text() const { return FText; }
    void SetText(const QString& text); // without the formats of the text before
    // Of the characters from `begin` up to `end`, as far as the text has them; -1 and -1: of all.
    void SetTextFormat(const TextFormat& format, qint32 begin = -1, qint32 end = -1);
    bool WordWrap() const { return FWordWrap; }
    qint32 WordWrapWidth() const { return FWordWrapWidth; }
    void SetWordWrap(bool wrap);
    void SetWordWrapWidth(qint32 width);

    // Sizes as shown, with the painter's scale.
    void Evaluate(TBounds& bounds) const; // sets the size only
    qint32 TextHeight() const;
    qint32 NumLines() const { return FField->LineCount(); }
    double CharacterX(qsizetype index) const; // where a character begins; behind the last one, where it ends

    // Where the painter's corner comes to lie when the text sits on the point. Its owner goes there.
    void Render(const TCoordinate& point, qint32 horizontal = TAlignment::HORIZONTAL_Left,
                qint32 vertical = TAlignment::VERTICAL_Top);
    qint32 TextX() const { return FTextPlace.X(); }
    qint32 TextY() const { return FTextPlace.Y(); }
    // Lays the lines out in the width of the box, until something else changes.
    void RenderBounds(const TBounds& box, qint32 horizontal);

protected:
    virtual TextEffects Effects() const { return {}; }
    virtual void FlushText(TextField& field) const { field.SetText(FText); }

    TStubModification FStubModification;

private:
    struct TRange {
        TextFormat Format;
        qint32 Begin, End;
    };
    void Refresh();
    void FontOnModified();

    TextField* FField = nullptr;
    TFont FFont{&FStubModification};
    QString FText;
    QList<TRange> FRanges;
    TCoordinate FTextPlace;
    qint32 FWordWrapWidth = 256, FAlignment = TAlignment::HORIZONTAL_Left;
    bool FWordWrap = false;
};

// With an outline, a shadow or a gradient.
class TPainterTextEffect : public TPainterText {
public:
    TFontEffect& FontEffect() { return FFontEffect; }

protected:
    TextEffects Effects() const override { return FFontEffect.Effects(); }

private:
    TFontEffect FFontEffect{&FStubModification};
};

// The same for marked-up text (Markup.h).
class TPainterTextEffectHTML : public TPainterTextEffect {
protected:
    void FlushText(TextField& field) const override { field.SetMarkedUpText(Text()); }
};
using TPainterHtmlTextEffect = TPainterTextEffectHTML;
