/*
 * Renders each effect; after a deletion the index stays for its successor.
 */
#include "Processors/Game/Common/Effects/TEffectLayer.h"

void TEffectLayer::Render() {
    for (qint32 i = 0; i < Count();) {
        if (FEffects.At(i)->Render()) ++i;
        else FEffects.DeleteAt(i);
    }
}
