#pragma once

#include "Logics/Exercise/Boxes.h"

class TInviteFriend : public TBaseActivity {
public:
    qint32 FeedBoxStatus = 0; // of the feed box
    TBoxes InviteBoxs;        // for friends who came
    qint32 CurIndex = 0;
    qint32 TotalInvite = 0;
    QList<Ref<TConsumeRankInfo>> InviteList;

    // A feed box that is still closed counts, too.
    bool CanCollect() override { return FeedBoxStatus != STATUS_GETED || Boxes::Any(InviteBoxs); }

    void Parts(TEventParts& parts) override {
        parts.Gifts(InviteBoxs).For(UNIT_Friends, TotalInvite);
        parts.Reward(FeedBoxStatus).Called(TAB_Daily);
        parts.Ranking(InviteList, CurIndex).Called(TAB_Friends);
    }
};
