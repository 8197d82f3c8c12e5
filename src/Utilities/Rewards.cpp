#include "Utilities/Rewards.h"

#include "Resources/Strings/STRING_ACTIVITYINNER.h"
#include "Resources/Strings/STRING_COMMON.h"

QString Rewards::Text(const TFixedAward& reward) {
    return STRING_COMMON::GetItemNameByType(qint32(reward.Type), qint32(reward.Code)) + u"*%1"_s.arg(reward.Amount);
}

QString Rewards::Received(const QList<TFixedAward>& rewards) {
    return Received(STRING_ACTIVITYINNER::STREING_REWARD_SUCCEED, rewards);
}

QString Rewards::Received(QString heading, const QList<TFixedAward>& rewards) {
    QList<TFixedAward> sums;
    for (const TFixedAward& reward : rewards) {
        const auto same = std::ranges::find_if(
            sums, [&](const auto& each) { return each.Type == reward.Type && each.Code == reward.Code; });
        if (same == sums.end()) sums += reward;
        else same->Amount += reward.Amount;
    }
    for (const TFixedAward& reward : sums) heading += u'\n' + Text(reward);
    return heading;
}
