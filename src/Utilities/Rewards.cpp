/*
 * Turns rewards into text: a single one as its name and amount, a list as a heading with one line
 * for each merged reward.
 */
#include "Utilities/Rewards.h"

#include "Logics/Items/RewardPacket.h"
#include "Resources/Strings/STRING_ACTIVITYINNER.h"
#include "Resources/Strings/STRING_COMMON.h"

QString Rewards::Text(const TFixedAward& reward) {
    return STRING_COMMON::GetItemNameByType(qint32(reward.Type), qint32(reward.Code)) + u"*%1"_s.arg(reward.Amount);
}

QString Rewards::Received(const QList<TFixedAward>& rewards) {
    return Received(STRING_ACTIVITYINNER::STREING_REWARD_SUCCEED, rewards);
}

QString Rewards::Received(QString heading, const QList<TFixedAward>& rewards) {
    QList<TRewardPacket> all;
    // Merging works on packets, so each reward is converted here and converted back for Text
    // below.
    for (const TFixedAward& reward : rewards) all += {qint16(reward.Type), reward.Code, reward.Amount};
    for (const TRewardPacket& reward : MergedRewards(all))
        heading += u'\n' + Text({quint32(reward.Type), reward.ID, reward.Count});
    return heading;
}
