/*
 * Describes the opponents on a ladder and keeps them in a list in the order in which they were
 * added. An opponent's Fields cover his own values and the Pet and Heros of TRivalTeam. Complete()
 * has to follow them, since it derives TargetPetLevel and TargetHeros from those two.
 */
#pragma once

#include "Foundation/Common/Integer/UInt64.h"
#include "Logics/Characters/TRival.h"

// Somebody whom the player can challenge on a ladder of the war.
class TChallengePlayer : public Object, public TRivalTeam {
public:
    static constexpr quint32 TYPE_Step = 0;
    static constexpr quint32 TYPE_Skip = 1;

    quint32 TargetIndex = 0; // names it in requests
    QString TargetName, TargetServerName;
    quint32 TargetLevel = 0, TargetQuality = 0;
    UInt64 TargetFightingPower;
    quint32 TargetScore = 0;
    bool IsDefeated = false;
    template <class V> void Fields(V& v) {
        v("TargetIndex", TargetIndex)("TargetName", TargetName)("TargetServerName", TargetServerName);
        v("TargetLevel", TargetLevel)("TargetQuality", TargetQuality)("TargetFightingPower", TargetFightingPower);
        v("TargetScore", TargetScore)("IsDefeated", IsDefeated)("Pet", Pet)("Heros", As<Counted<qint16>>(Heros));
    }

    // Not among the Fields, so it stays TYPE_Step unless it is set separately.
    quint32 Type = TYPE_Step;
};

class TChallengePlayers {
public:
    qint32 Count() const { return qint32(FChallengePlayers.size()); }
    // An index outside the list gives null, as value() then returns an empty reference.
    Ptr<TChallengePlayer> GetChallengePlayerByIndex(qint32 index) const { return FChallengePlayers.value(index).Get(); }
    void Add(TChallengePlayer* player) { FChallengePlayers.append(player); }
    void Delete(qint32 index) {
        // Checked here because removeAt() requires a valid index.
        if (index >= 0 && index < Count()) FChallengePlayers.removeAt(index);
    }
    void Clear() { FChallengePlayers.clear(); }

private:
    QList<Ref<TChallengePlayer>> FChallengePlayers;
};
