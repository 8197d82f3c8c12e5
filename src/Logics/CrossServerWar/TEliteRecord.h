#pragma once

#include "Platform/Fields.h"

// The player in the war of the servers.
struct TEliteRecord {
    quint32 RankYestoday = 0, RankToday = 0;
    quint32 FightingPower = 0, GroupLevel = 0;
    quint32 ScoreYestoday = 0, ScoreToday = 0;
    quint32 CurFightTimes = 0, LeftBuyCount = 0;
    quint32 LastFightTime = 0;
    bool ApplyStatus = false;
    quint32 YestodayIsApply = 0;
    quint32 ToastTimes = 0; // cheers given today
    quint32 TokenCount = 0, OrangeSoulCount = 0;
    quint32 IsJoinSkip = 0; // 1: the skip ladder is open
    template <class V> void Fields(V& v) {
        v("RankYestoday", RankYestoday)("RankToday", RankToday)("FightingPower", FightingPower);
        v("GroupLevel", GroupLevel)("ScoreYestoday", ScoreYestoday)("ScoreToday", ScoreToday);
        v("CurFightTimes", CurFightTimes)("LeftBuyCount", LeftBuyCount)("LastFightTime", LastFightTime);
        v("ApplyStatus", ApplyStatus)("YestodayIsApply", YestodayIsApply)("ToastTimes", ToastTimes);
        v("TokenCount", TokenCount)("OrangeSoulCount", OrangeSoulCount)("IsJoinSkip", IsJoinSkip);
    }

    quint32 TodayIsJoin = 2; // 1: yes, 0: no, 2: the server hasn't said yet
    // The season. Server time.
    quint32 SeasonStatus = 0, SeasonStartTime = 0, SeasonEndTime = 0, NextSeasonStartTime = 0;
    quint32 BattleID = 0;
    bool IsAutoBattle = false; // as the player chose
};
