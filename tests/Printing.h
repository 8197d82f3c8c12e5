#pragma once

#include <QString>

#include <ostream>

// Lets the test runner show texts.
inline void PrintTo(const QString& text, std::ostream* out) { *out << '"' << text.toStdString() << '"'; }
