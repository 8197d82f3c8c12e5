/*
 * Draws from one shared generator, seeded securely on first use, so that after Seed the same calls
 * give the same numbers.
 */
#include "Platform/Random.h"

namespace Random {
QRandomGenerator& Source() {
    static QRandomGenerator source = QRandomGenerator::securelySeeded();
    return source;
}
double Next() { return Source().generateDouble(); }
int Below(int bound) { return bound < 2 ? 0 : Source().bounded(bound); }
void Seed(quint32 seed) { Source().seed(seed); }
} // namespace Random
