#pragma once

#include "Foundation/Common/Integer/UInt64.h"
#include "Logics/Characters/THeros.h"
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

// Somebody whom the player can challenge on a ladder of the war.
class TChallengePlayer : public Object {
public:
    static constexpr quint32 TYPE_Step = 0;
    static constexpr quint32 TYPE_Skip = 1;

    quint32 TargetIndex = 0; // names it in requests
    QString TargetName, TargetServerName;
    quint32 TargetLevel = 0, TargetQuality = 0;
    UInt64 TargetFightingPower;
    quint32 TargetScore = 0;
    bool IsDefeated = false;
    quint32 Pet = 0;      // a BasePet row
    QList<quint32> Heros; // templates
    template <class V> void Fields(V& v) {
        v("TargetIndex", TargetIndex)("TargetName", TargetName)("TargetServerName", TargetServerName);
        v("TargetLevel", TargetLevel)("TargetQuality", TargetQuality)("TargetFightingPower", TargetFightingPower);
        v("TargetScore", TargetScore)("IsDefeated", IsDefeated)("Pet", Pet)("Heros", As<Counted<qint16>>(Heros));
    }

    quint32 Type = TYPE_Step;
    QString TargetPetLevel;
    THeros TargetHeros;
};

class TChallengePlayers {
public:
    qint32 Count() const { return qint32(FChallengePlayers.size()); }
    Ptr<TChallengePlayer> GetChallengePlayerByIndex(qint32 index) const { return FChallengePlayers.value(index).Get(); }
    void Add(TChallengePlayer* player) { FChallengePlayers.append(player); }
    void Delete(qint32 index) {
        if (index >= 0 && index < Count()) FChallengePlayers.removeAt(index);
    }
    void Clear() { FChallengePlayers.clear(); }

private:
    QList<Ref<TChallengePlayer>> FChallengePlayers;
};

// A place in the war's ranking by score.
struct TIntegralRanking {
    quint32 CurRanking = 0;
    QString PlayerName, ServerName;
    quint32 Score = 0;
    template <class V> void Fields(V& v) {
        v("CurRanking", CurRanking)("PlayerName", PlayerName)("ServerName", ServerName)("Score", Score);
    }
};

class TIntegralRankings {
public:
    qint32 Count() const { return qint32(FRankings.size()); }
    Ptr<const TIntegralRanking> GetIntegralRankingByIndex(qint32 index) const {
        return index >= 0 && index < Count() ? &FRankings[index] : nullptr;
    }
    void Add(const TIntegralRanking& ranking) { FRankings.append(ranking); }
    void Clear() { FRankings.clear(); }
    void Sort() { std::ranges::stable_sort(FRankings, {}, &TIntegralRanking::CurRanking); }

private:
    QList<TIntegralRanking> FRankings;
};
