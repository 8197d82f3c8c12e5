#pragma once

#include "Platform/Text.h"

#include <exception>
#include <functional>
#include <typeinfo>

// What goes wrong while the client runs. Result codes of the server are numbers, not errors.
class Failure : public std::exception {
public:
    explicit Failure(const QString& text) : FText(text), FUtf8(text.toUtf8()) {}
    const QString& What() const { return FText; }
    const char* what() const noexcept override { return FUtf8.constData(); }

private:
    QString FText;
    QByteArray FUtf8;
};

// A read past the end of a buffer: the one error that every short packet and file ends in.
class EndOfData : public Failure {
public:
    EndOfData() : Failure(QStringLiteral("End of data")) {}
};

// Tells of an error that the client survives. Goes to the log, or to whoever listens instead.
void Report(const QString& text);
using TReporter = std::function<void(const QString& text)>;
TReporter SetReporter(TReporter reporter); // gives the one before: at first, the log

// The text of the exception being handled.
QString CurrentError();

// Runs one handler. An error that leaves it is reported under the given name, and the client goes on.
// False when there was one.
template <class F> bool Guarded(QByteArrayView where, F&& run) {
    try {
        run();
        return true;
    } catch (...) {
        Report(QString::fromUtf8(where) + QStringLiteral(": ") + CurrentError());
        return false;
    }
}

// A class's name as it stands in the source, for messages.
QString ClassName(const std::type_info& type);
template <class T> QString ClassName(const T& object) { return ClassName(typeid(object)); }
template <class T> QString ClassName() { return ClassName(typeid(T)); }
