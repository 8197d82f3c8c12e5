/*
 * Wraps a UTF-16 literal as a view that can be built at compile time and becomes a QString where
 * one is needed. The characters are never owned, so they have to outlive both the Text and the
 * strings made from it without copying; a literal does.
 */
#pragma once

#include <QString>
#include <QStringView>

using namespace Qt::Literals::StringLiterals;

// A fixed text: constexpr, and a QString without copying. `inline constexpr Text Caption = u"Correio";`
class Text {
public:
    constexpr Text() = default;
    // N counts the closing zero: u"Correio" has 8 units and a length of 7.
    template <size_t N> constexpr Text(const char16_t (&text)[N]) : FView(text, N - 1) {}

    constexpr QStringView View() const { return FView; }
    constexpr qsizetype Length() const { return FView.size(); }
    operator QString() const {
        // An empty view may have no data at all, so it becomes a string that is empty but not
        // null.
        return FView.isEmpty() ? QString(u""_s) : QString::fromRawData(FView.data(), FView.size());
    }
    // Fills %1, %2 and so on.
    template <class... Args> QString Arg(const Args&... args) const { return QString(*this).arg(AsText(args)...); }
    QString Replaced(QStringView before, QStringView after) const {
        return FView.toString().replace(before.toString(), after.toString());
    }

    friend bool operator==(Text a, Text b) { return a.FView == b.FView; }
    friend bool operator==(Text a, const QString& b) { return a.FView == b; }
    friend QString operator+(Text a, const QString& b) { return QString(a) + b; }
    friend QString operator+(const QString& a, Text b) { return a + QString(b); }
    friend QString operator+(Text a, Text b) { return QString(a) + QString(b); }

private:
    static QString AsText(const QString& text) { return text; }
    template <class T>
    requires std::is_arithmetic_v<T>
    static QString AsText(T number) { return QString::number(number); }

    QStringView FView;
};
