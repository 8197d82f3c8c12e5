#pragma once

#include "Platform/Display/InputRules.h"

// One change of a text: [Begin, End) gave way to what was put in.
struct TextEdit {
    int Begin = 0, End = 0;
    QString Put;
    bool IsNothing() const { return Begin == End && Put.isEmpty(); }
};

// The caret and the selection in a text that somebody else keeps. Edits are answered, not made: whoever keeps the text
// makes them.
class TextEditor {
public:
    int Caret() const { return FCaret; }
    int Begin() const { return std::min(FAnchor, FCaret); } // of the selection
    int End() const { return std::max(FAnchor, FCaret); }
    bool HasSelection() const { return FAnchor != FCaret; }

    void Select(int anchor, int caret);
    void MoveTo(int caret, bool extend) { Select(extend ? FAnchor : caret, caret); }
    // One character on, also over those that take several units; without `extend` a selection ends at its edge.
    void Step(const QString& text, bool forward, bool extend);
    // The text was replaced as a whole: a caret at its end stays there.
    void TextReplaced(int lengthBefore, int length);

    TextEdit Insert(const QString& text, const QString& typed, const InputRules& rules);
    TextEdit Erase(const QString& text, bool forward); // the selection, or the character beside the caret

    void Copy(const QString& text) const; // leaves the clipboard alone when nothing is selected
    static QString Clipboard();

private:
    int FAnchor = 0, FCaret = 0;
};
