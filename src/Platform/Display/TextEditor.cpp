#include "Platform/Display/TextEditor.h"

#include <QClipboard>
#include <QGuiApplication>
#include <QTextBoundaryFinder>

namespace {
int Neighbour(const QString& text, int index, bool forward) {
    QTextBoundaryFinder finder(QTextBoundaryFinder::Grapheme, text);
    finder.setPosition(index);
    const qsizetype next = forward ? finder.toNextBoundary() : finder.toPreviousBoundary();
    return next < 0 ? index : int(next);
}
} // namespace

void TextEditor::Select(int anchor, int caret) {
    FAnchor = anchor;
    FCaret = caret;
}

void TextEditor::Step(const QString& text, bool forward, bool extend) {
    if (HasSelection() && !extend) MoveTo(forward ? End() : Begin(), false);
    else MoveTo(Neighbour(text, FCaret, forward), extend);
}

void TextEditor::TextReplaced(int lengthBefore, int length) {
    const auto place = [&](int index) { return index == lengthBefore ? length : std::min(index, length); };
    Select(place(FAnchor), place(FCaret));
}

TextEdit TextEditor::Insert(const QString& text, const QString& typed, const InputRules& rules) {
    const QString accepted = rules.Accept(typed, text.size() - (End() - Begin()));
    if (accepted.isEmpty()) return {};
    const TextEdit edit{Begin(), End(), accepted};
    MoveTo(edit.Begin + int(accepted.size()), false);
    return edit;
}

TextEdit TextEditor::Erase(const QString& text, bool forward) {
    if (!HasSelection()) Step(text, forward, true);
    const TextEdit edit{Begin(), End(), {}};
    MoveTo(edit.Begin, false);
    return edit;
}

void TextEditor::Copy(const QString& text) const {
    if (HasSelection()) QGuiApplication::clipboard()->setText(text.mid(Begin(), End() - Begin()));
}

QString TextEditor::Clipboard() { return QGuiApplication::clipboard()->text(); }
