/*
 * Hands out waiting texts in batches of at most FLines under a headline. The pause runs from the
 * last batch handed out; empty calls don't prolong it.
 */
#include "Utilities/TTextQueue.h"

#include "Foundation/Utilities/TUtilityString.h"
#include "Resources/Constants/CONST_SYSTEMLANGUAGE.h"

QString TTextQueue::Take() {
    if (FTexts.isEmpty() || STimingCore->TickCount() - FReferenceTick < FPause) return {};
    FReferenceTick = STimingCore->TickCount();
    QStringList lines = FTexts.mid(0, FLines);
    FTexts.remove(0, lines.size());
    lines.prepend(TUtilityString::GetText(CONST_SYSTEMLANGUAGE::BACKPACK_FORMAT_02).section(u"\\n"_s, 0, 0));
    return lines.join(u'\n');
}
