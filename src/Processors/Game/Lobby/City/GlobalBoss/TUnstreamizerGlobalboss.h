#pragma once

#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/City/GlobalBoss/GlobalBossPackets.h"

// The chapters come in two tracks. What the server tells of them goes into the game's state, from which the windows
// show it.
class TUnstreamizerGlobalboss {
public:
    static constexpr qint32 LEVEL_Ordinary = 1, LEVEL_New = 3;
    static constexpr qsizetype STAGE_NUM = 11; // of a chapter, at most

    qint32 CurChapterId = 0, CurNewChapterId = 0; // where the player is; 0: not known yet

    static Replaceable<TGlobalboss>& Stages(qint32 level) {
        return level == LEVEL_Ordinary ? SLogicsCore->Globalboss : SLogicsCore->GlobalbossNew;
    }
    static Replaceable<TGlobalbossChapter>& Chapters(qint32 level) {
        return level == LEVEL_Ordinary ? SLogicsCore->GlobalbossChapter : SLogicsCore->GlobalbossChapterNew;
    }

    static void ReadStages(qint32 level, const TGlobalbossStages& stages);
    static void ReadStage(TGlobalboss& first, const TGlobalboss& fought); // as it is after a fight
    void ReadChapters(const TGlobalbossChapters& chapters);
};
inline constexpr Single<TUnstreamizerGlobalboss> SUnstreamizerGlobalboss;
