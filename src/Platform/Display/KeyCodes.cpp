/*
 * Translates Qt key events to virtual-key numbers. KeyCodeOf tries the keypad first, then digits
 * and letters, function keys, the table of named keys and last the signs. Whatever none of them
 * knows ends as 0.
 */
#include "Platform/Display/KeyCodes.h"

#include "Platform/Text.h"

#include <QHash>
#include <QKeyEvent>

namespace {
constexpr int Keypad0 = 96, F1 = 112;

// Signs by the key that they stand on, without and with shift.
int CodeOfSign(int key) {
    static const QHash<int, int> codes = [] {
        QHash<int, int> codes;
        // Gives the signs of a row consecutive codes: from '0', which is 48, ")" gets 48 and "!"
        // gets 49.
        const auto add = [&](int first, QStringView signs) {
            for (qsizetype i = 0; i < signs.size(); ++i) codes.insert(signs[i].unicode(), first + int(i));
        };
        add('0', u")!@#$%^&*(");
        // The plain row and the shifted row below start at the same code and must stay aligned:
        // ";" and ":" both give 186, "=" and "+" both 187.
        add(186, u";=,-./`");
        add(186, u":+<_>?~");
        add(219, u"[\\]'");
        add(219, u"{|}\"");
        return codes;
    }();
    return codes.value(key);
}

int CodeOnKeypad(int key) {
    // The 5 of the keypad gives 96 + 5 = 101.
    if (key >= Qt::Key_0 && key <= Qt::Key_9) return Keypad0 + key - Qt::Key_0;
    switch (key) {
    case Qt::Key_Asterisk:
        return 106;
    case Qt::Key_Plus:
        return 107;
    case Qt::Key_Enter:
        return 108;
    case Qt::Key_Minus:
        return 109;
    case Qt::Key_Period:
    case Qt::Key_Comma:
        return 110;
    case Qt::Key_Slash:
        return 111;
    default:
        return 0;
    }
}
} // namespace

int KeyCodeOf(const QKeyEvent& event) {
    static const QHash<int, int> named{
        {Qt::Key_Backspace, 8}, {Qt::Key_Tab, 9},       {Qt::Key_Backtab, 9},   {Qt::Key_Return, 13},
        {Qt::Key_Enter, 108},   {Qt::Key_Shift, 16},    {Qt::Key_Control, 17},  {Qt::Key_Alt, 18},
        {Qt::Key_Pause, 19},    {Qt::Key_CapsLock, 20}, {Qt::Key_Escape, 27},   {Qt::Key_Space, 32},
        {Qt::Key_PageUp, 33},   {Qt::Key_PageDown, 34}, {Qt::Key_End, 35},      {Qt::Key_Home, 36},
        {Qt::Key_Left, 37},     {Qt::Key_Up, 38},       {Qt::Key_Right, 39},    {Qt::Key_Down, 40},
        {Qt::Key_Insert, 45},   {Qt::Key_Delete, 46},   {Qt::Key_NumLock, 144}, {Qt::Key_ScrollLock, 145}};
    const int key = event.key();
    // A keypad key without a code of its own falls through: an arrow to the left that carries this
    // modifier still gives 37.
    if (event.modifiers() & Qt::KeypadModifier)
        if (const int code = CodeOnKeypad(key)) return code;
    // Qt's values for these keys are their character codes, so A is 65 with or without shift.
    if ((key >= Qt::Key_0 && key <= Qt::Key_9) || (key >= Qt::Key_A && key <= Qt::Key_Z)) return key;
    if (key >= Qt::Key_F1 && key <= Qt::Key_F12) return F1 + key - Qt::Key_F1;
    return named.value(key, CodeOfSign(key));
}
