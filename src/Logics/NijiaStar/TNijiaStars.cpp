/*
 * Replaces the star in a slot, or appends one when the index equals Count.
 */
#include "Logics/NijiaStar/TNijiaStars.h"

void TNijiaStars::SetNijiaStarByIndex(qint32 index, TNijiaStar* star) {
    if (index < 0 || index > Count()) throw Failure(u"There is no star %1"_s.arg(index));
    if (index == Count()) Add(star);
    else FNijiaStars[index] = star;
}
