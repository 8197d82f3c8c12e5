/*
 * Keeps controls by caption in a map made at first use, so static objects elsewhere can already
 * add to it.
 */
#include "devserver/Controls.h"

namespace {
std::map<QString, TControl>& Kept() {
    static std::map<QString, TControl> controls;
    return controls;
}
} // namespace

void Controls::Add(const QString& caption, TControl control) { Kept()[caption] = std::move(control); }
const std::map<QString, TControl>& Controls::All() { return Kept(); }
