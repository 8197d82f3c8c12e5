#pragma once

#include "Logics/Vip/TVip.h"

// What goes by the kind of a battle.
struct TBattleRule {
    qint32 BattleType = 0;
    // Who may skip it: whoever has this privilege, from this VIP level on. None: for everybody, or for nobody.
    bool TVipPrivileges::*SkipPrivilege = nullptr;
    qint32 TVipOpenLevels::*SkipLevel = nullptr;
    quint32 DefeatTips = 0; // a TConfigValue; 0: none

    static const TBattleRule& Of(qint32 battleType); // an unknown kind has none of all that

    bool MaySkip(const TVip& vip) const;
    qint32 OpenLevel(const TVip& vip) const { return SkipLevel ? vip.*SkipLevel : 0; }
    bool IsShared() const;           // against one that all fight: whoever has hurt it is told that he has won
    bool InArena() const;            // else on the ground of the scene in which it began
    quint32 Music() const;           // CONST_MUSIC::PLAY_SCENE_*
    bool KeepsScene(bool won) const; // the way back leads into the campaign, which goes on with it
};
