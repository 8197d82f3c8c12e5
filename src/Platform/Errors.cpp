/*
 * Puts exceptions into words and hands such texts to one reporter that can be exchanged; Guarded
 * joins the two.
 */
#include "Platform/Errors.h"

#include <QDebug>

#include <cxxabi.h>

namespace {
TReporter& Reporter() {
    static TReporter reporter = [](const QString& text) { qWarning().noquote() << text; };
    return reporter;
}
} // namespace

void Report(const QString& text) { Reporter()(text); }

TReporter SetReporter(TReporter reporter) { return std::exchange(Reporter(), std::move(reporter)); }

QString CurrentError() {
    try {
        // Throws the current exception again to learn its type, so this may only be called while
        // one is being handled; otherwise the program terminates. Failure comes before its base
        // class.
        throw;
    } catch (const Failure& failure) {
        return failure.What();
    } catch (const std::exception& error) {
        return QString::fromUtf8(error.what());
    } catch (...) {
        return u"an error without a text"_s;
    }
}

QString ClassName(const std::type_info& type) {
    int status = 0;
    // The demangled name is allocated with malloc, hence std::free. It is null on failure, and the
    // raw name serves.
    const std::unique_ptr<char, void (*)(void*)> name(abi::__cxa_demangle(type.name(), nullptr, nullptr, &status),
                                                      std::free);
    return QString::fromUtf8(name ? name.get() : type.name()).remove(u"(anonymous namespace)::"_s);
}
