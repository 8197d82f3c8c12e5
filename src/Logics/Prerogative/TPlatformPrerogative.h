#pragma once

#include "Platform/Text.h"

#include <QList>
#include <QMap>

struct TPlatformReward;

// The membership that the player has on the platform through which he plays, and what it pays him.
class TPlatformPrerogative {
public:
    // Of one kind of rewards: nothing waits if he has no such membership, or has taken what it gives.
    struct TStatus {
        bool Common = true, Year = true;
        bool operator==(const TStatus&) const = default;
    };

    bool IsOpen = false; // his platform has memberships
    QString AgentName;
    quint32 MemberLevel = 0, YearStatus = 0; // 0: none
    quint32 LastLoginMemberLevel = 0;
    QString BecomeMemberURL, YearMemberURL, MemberDescURL;
    QList<const TPlatformReward*> PrerogativeOnes; // by their types
    QMap<qint32, TStatus> Statuses;                // by the kind of rewards, from 1

    void SetAgent(quint32 agent); // a PlatformID row
    bool CheckStatues() const;    // a reward waits
};
