#pragma once

#include "Foundation/Common/Stubs/Held.h"
#include "Foundation/Resources/TTexture.h"
#include "Foundation/UI/TUIComponent.h"
#include "Logics/HyperStrings/THyperString.h"
#include "Platform/Display/BitmapNode.h"
#include "Platform/Display/TextField.h"

// A line of rich text that the player writes. In its field an expression is a single character, over which its picture
// lies, and an item is its name in brackets: whoever changes that writes plain text.
class THyperEditor : public TUIComponent {
public:
    std::function<void()> OnKeyDown; // the send key

    void Construct(TUIComponent* parent, DisplayContainer* substrate);
    void SetMaxChars(qint32 count) { FField->SetMaxLength(count); }
    void SetTextureExpression(TTexture* texture) { FTextureExpression = texture; }
    void SetFocus();

    void Add(const THyperStringElement& element); // at the caret
    Ref<THyperString> HyperString() const;        // a new one, of what stands there now
    bool IsEmpty() const { return FField->Length() == 0; }
    void SaveHistory(); // the arrow keys bring it back
    void Clear();
    void RenderingPerform(); // once a frame

private:
    void FieldOnChange();
    void FieldOnKey(KeyEvent& event);
    void SetText(const QString& text);
    Ptr<THyperStringElementLinkItem> LinkAt(const QString& text, qsizetype at) const;

    Ptr<TextField> FField;
    QList<Held<THyperStringElementLinkItem>> FLinks; // that were added of late
    QStringList FHistory;                            // oldest first
    qsizetype FHistoryIndex = 0;
    QList<Ref<BitmapNode>> FPictures; // of the expressions, in their order
    Ref<TTexture> FTextureExpression;
};
