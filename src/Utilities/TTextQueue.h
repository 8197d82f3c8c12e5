#pragma once

#include "Foundation/Timing/TTimingCore.h"

#include <QStringList>

// What the player has won, told a few lines at a time.
//
//     FEffectTexts.Add(Rewards::Text(reward));
//     …
//     if (const QString text = FEffectTexts.Take(); !text.isEmpty()) EffectGenerateText(text);
class TTextQueue {
public:
    explicit TTextQueue(qint32 lines = 10, qint32 pause = 2000) : FLines(lines), FPause(pause) {}

    void Add(const QString& text) { FTexts += text; }
    void Clear() { FTexts.clear(); }
    bool IsEmpty() const { return FTexts.isEmpty(); }

    // Once a frame: the next lines under their headline, when there are some and it is time for them.
    QString Take();

private:
    QStringList FTexts;
    qint32 FLines, FPause; // at once, and milliseconds in between
    qint32 FReferenceTick = 0;
};
