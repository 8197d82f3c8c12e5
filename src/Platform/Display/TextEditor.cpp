/*
 * Works out caret moves and edits on a text that the caller passes in, and remembers for each edit
 * the one that leads back. An edit is reckoned from the text as it stands before it; the caller
 * must then apply it, or the places kept here no longer fit. Make puts the inverse of an edit on
 * FDone, and TakeBack moves entries between FDone and FUndone, turning each round on the way.
 */
#include "Platform/Display/TextEditor.h"

#include <QClipboard>
#include <QGuiApplication>
#include <QTextBoundaryFinder>

namespace {
// Word steps go on until a word starts or the text ends: from 0 in "ab cd" the boundary at 2 only
// ends a word, so the answer is 3.
int Neighbour(const QString& text, int index, TextEditor::Steps by, bool forward) {
    const bool words = by == TextEditor::Word;
    QTextBoundaryFinder finder(words ? QTextBoundaryFinder::Word : QTextBoundaryFinder::Grapheme, text);
    finder.setPosition(index);
    qsizetype next = index;
    do next = forward ? finder.toNextBoundary() : finder.toPreviousBoundary();
    while (words && next > 0 && next < text.size() && !(finder.boundaryReasons() & QTextBoundaryFinder::StartOfItem));
    // The finder answers -1 when it has nowhere to go; the caret then stays.
    return next < 0 ? index : int(next);
}

// The edit that leads back from this one.
TextEdit Inverse(const QString& text, const TextEdit& edit) {
    return {edit.Begin, edit.Begin + int(edit.Put.size()), text.mid(edit.Begin, edit.End - edit.Begin)};
}
} // namespace

void TextEditor::Select(int anchor, int caret) {
    FAnchor = anchor;
    FCaret = caret;
}

void TextEditor::Step(const QString& text, Steps by, bool forward, bool extend) {
    if (HasSelection() && !extend) MoveTo(forward ? End() : Begin(), false);
    else MoveTo(Neighbour(text, FCaret, by, forward), extend);
}

void TextEditor::SelectWord(const QString& text, int index) {
    QTextBoundaryFinder finder(QTextBoundaryFinder::Word, text);
    finder.setPosition(index);
    if (!finder.isAtBoundary()) finder.toPreviousBoundary();
    const qsizetype begin = finder.position();
    // At the end of the text there is no next boundary (-1), and the selection comes out empty.
    Select(int(begin), int(std::max(finder.toNextBoundary(), begin)));
}

void TextEditor::TextReplaced(int lengthBefore, int length) {
    const auto place = [&](int index) { return index == lengthBefore ? length : std::min(index, length); };
    Select(place(FAnchor), place(FCaret));
    FDone.clear();
    FUndone.clear();
}

TextEdit TextEditor::Insert(const QString& text, const QString& typed, const InputRules& rules, bool secret) {
    const QString accepted = rules.Accept(typed, text.size() - (End() - Begin()));
    if (accepted.isEmpty()) return {};
    return Make(text, {Begin(), End(), accepted}, secret);
}

TextEdit TextEditor::Erase(const QString& text) { return Make(text, {Begin(), End(), {}}); }

TextEdit TextEditor::Make(const QString& text, const TextEdit& edit, bool secret) {
    MoveTo(edit.Begin + int(edit.Put.size()), false);
    if (edit.IsNothing()) return edit;
    const TextEdit back = Inverse(text, edit);
    // One unit typed right behind the last joins its step; a blank starts a new one, so undoing
    // "ab cd" takes " cd" first, then "ab".
    const bool goesOn = !FDone.empty() && FUndone.empty() && FDone.back().End > FDone.back().Begin &&
                        back.Put.isEmpty() && FDone.back().End == back.Begin && edit.Put.size() == 1 &&
                        (secret || !edit.Put[0].isSpace());
    if (goesOn) FDone.back().End = back.End;
    else FDone.push_back(back);
    FUndone.clear();
    return edit;
}

TextEdit TextEditor::TakeBack(const QString& text, Edits& from, Edits& to) {
    if (from.empty()) return {};
    const TextEdit edit = from.back();
    from.pop_back();
    to.push_back(Inverse(text, edit));
    MoveTo(edit.Begin + int(edit.Put.size()), false);
    return edit;
}

void TextEditor::Copy(const QString& text) const {
    if (HasSelection()) QGuiApplication::clipboard()->setText(text.mid(Begin(), End() - Begin()));
}

QString TextEditor::Clipboard() { return QGuiApplication::clipboard()->text(); }
