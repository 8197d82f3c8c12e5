#pragma once

#include "Platform/Display/InputRules.h"

#include <vector>

// One change of a text: [Begin, End) gave way to what was put in.
struct TextEdit {
    int Begin = 0, End = 0;
    QString Put;
    bool IsNothing() const { return Begin == End && Put.isEmpty(); }
};

// The caret, the selection and what can be undone in a text that somebody else keeps. Edits are answered, not made:
// whoever keeps the text makes them.
class TextEditor {
public:
    int Caret() const { return FCaret; }
    int Begin() const { return std::min(FAnchor, FCaret); } // of the selection
    int End() const { return std::max(FAnchor, FCaret); }
    bool HasSelection() const { return FAnchor != FCaret; }

    void Select(int anchor, int caret);
    void MoveTo(int caret, bool extend) { Select(extend ? FAnchor : caret, caret); }
    // One on, also over characters that take several units; without `extend` a selection ends at its edge.
    enum Steps { Character, Word };
    void Step(const QString& text, Steps by, bool forward, bool extend);
    void SelectWord(const QString& text, int index);
    // The text was replaced as a whole: a caret at its end stays there, and nothing is left to undo.
    void TextReplaced(int lengthBefore, int length);

    // It goes back word by word. Secret text goes back as a whole, or that would tell where its words end.
    TextEdit Insert(const QString& text, const QString& typed, const InputRules& rules, bool secret = false);
    TextEdit Erase(const QString& text); // the selection
    TextEdit Undo(const QString& text) { return TakeBack(text, FDone, FUndone); }
    TextEdit Redo(const QString& text) { return TakeBack(text, FUndone, FDone); }

    void Copy(const QString& text) const; // leaves the clipboard alone when nothing is selected
    static QString Clipboard();

private:
    using Edits = std::vector<TextEdit>;
    TextEdit Make(const QString& text, const TextEdit& edit, bool secret = false);
    TextEdit TakeBack(const QString& text, Edits& from, Edits& to);

    int FAnchor = 0, FCaret = 0;
    Edits FDone, FUndone; // what leads back
};
