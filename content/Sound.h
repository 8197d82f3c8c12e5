#pragma once

#include "Platform/Errors.h"

#include <QList>

// A tune or a sound out of a text:
//
//     tempo 90                       beats a minute
//     steps 2                        notes a beat
//     loop                           the end rings on into the beginning
//     koto 0.6: a4 . c5 e5+a5 - |    a note, a rest, two at once, one held; bars are for the eye
//     drum 0.8: c2 . . c2            begins with the others; the next line of one instrument goes on from its last
//     drum 0.8 x3: c2 . c2 .         three times
//
// Instruments: koto, flute, strings, bell, drum, wood, wind, steel.
QList<float> MakeSound(const QString& text, const QString& name);
QByteArray ToMp3(const QList<float>& samples);
inline constexpr int SampleRate = 32000;
