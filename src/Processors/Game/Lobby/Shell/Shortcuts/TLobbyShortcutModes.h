#pragma once

#include "Resources/Constants/CONST_SHORTCUTS.h"

#include <QList>

// Which buttons of one bar show, by their type. The lobby has one of these for each bar and lets the plate that opens
// fill it.
class TLobbyShortcutModes {
public:
    enum : quint32 {
        SHORTCUTMODE_Hidden = 0,
        SHORTCUTMODE_Show = 1,
        SHORTCUTMODE_Inactive = 2, // of the always-on bar in the beast fights: not to be had now
    };
    static constexpr quint32 BAR_QuestGuide = 0; // one panel, and no position of its own

    explicit TLobbyShortcutModes(quint32 bar);
    const quint32 Bar; // CONST_SHORTCUTS::POSITION_*

    qint32 Count() const { return qint32(FShortcutModes.size()); }
    // Both throw for a button that the bar doesn't have.
    quint32 GetShortcutModeByIndex(qint32 index) const { return FShortcutModes[Checked(index)]; }
    void SetShortcutModeByIndex(qint32 index, quint32 mode) { FShortcutModes[Checked(index)] = mode; }
    void Set(quint32 mode, std::initializer_list<quint32> types) {
        for (const quint32 type : types) SetShortcutModeByIndex(qint32(type), mode);
    }
    void ShortcutModesReset(quint32 mode) { FShortcutModes.fill(mode); }

    // As a plate wants it while it is open. A button that the plate has no wish for stays as the one before it left it;
    // a plate that isn't listed shows none.
    void SetupFor(const QString& plateClass);

    // Of the activity bar, but for the bug report.
    void SetAllShortcutShow();
    void SetAllShortcutHide();

private:
    qint32 Checked(qint32 index) const;

    QList<quint32> FShortcutModes;
};
