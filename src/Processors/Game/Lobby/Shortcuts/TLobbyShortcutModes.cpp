/*
 * Holds the display mode of each button of one shortcut bar, in a list whose length depends on the
 * bar. A button's type is its index in that list, and whole bars are shown or hidden by walking
 * through it.
 */
#include "Processors/Game/Lobby/Shortcuts/TLobbyShortcutModes.h"

#include "Logics/TLogicsCore.h"
#include "Platform/Errors.h"

using namespace CONST_SHORTCUTS;

namespace {
int Capacity(quint32 bar) {
    switch (bar) {
    case POSITION_Function:
        return FUNCTIONS_TYPE.Count();
    case POSITION_Activity:
        return ACTIVITYS_TYPE.Count();
    case POSITION_Constantly:
        return CONSTANTLY_TYPE.Count();
    case POSITION_Map:
        return MAP_TYPE.Count();
    default:
        return 1;
    }
}
constexpr quint32 TYPE_Activity_None = 45;
} // namespace

// All buttons begin hidden, until a mode is set for them.
TLobbyShortcutModes::TLobbyShortcutModes(quint32 bar) : Bar(bar), FShortcutModes(Capacity(bar), SHORTCUTMODE_Hidden) {}

// Gives the index back unchanged, so it can stand inside a subscript; a negative one or one past
// the end throws.
qint32 TLobbyShortcutModes::Checked(qint32 index) const {
    if (index < 0 || index >= Count()) throw Failure(u"Bar %1 has no button %2"_s.arg(Bar).arg(index));
    return index;
}

void TLobbyShortcutModes::SetAllShortcutShow() {
    for (qint32 type = 0; type < Count(); ++type)
        if (type != TYPE_Activity_SubmitBug && type != TYPE_Activity_None) FShortcutModes[type] = SHORTCUTMODE_Show;
    // These exceptions and the fold button below must follow the loop, which would otherwise show
    // them like the rest.
    Set(SHORTCUTMODE_Hidden, {TYPE_Activity_Magic, TYPE_Activity_NijiaStar});
    const bool unfolded = SLogicsCore->ButtonStatus().value(TYPE_Activity_More); // false while nobody has said so
    SetShortcutModeByIndex(TYPE_Activity_More, unfolded ? 0 : 1);
}

void TLobbyShortcutModes::SetAllShortcutHide() {
    for (qint32 type = 0; type < Count(); ++type)
        if (type != TYPE_Activity_SubmitBug && type != TYPE_Activity_None) FShortcutModes[type] = SHORTCUTMODE_Hidden;
}
