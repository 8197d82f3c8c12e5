#pragma once

#include <QtGlobal>

// The taboo tower and its forbidden skills.
namespace CONST_TABOO {
// A skill's number: this, a thousand for each category, and the step within it, from 1 to 7.
inline constexpr quint32 Configuration_Base = 16000000;
// A hero can learn it so many times, by its step. Then it has its whole effect.
constexpr qint32 MostTimes(quint32 skill) { return qint32(skill % 1000) + 3; }
} // namespace CONST_TABOO
