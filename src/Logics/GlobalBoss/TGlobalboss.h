#pragma once

#include "Logics/DatebaseVO/VO/InstanceRows.h"

// A stage of the bosses of the world.
class TGlobalboss : public Object {
public:
    static constexpr qint32 STATUS_Locked = 0, STATUS_Open = 1, STATUS_Perfect = 2;

    qint32 stageId = 0, starNum = 0; // 0 to 3 stars
    QList<quint32> PassIds;          // the conditions that the player has met: TDafubenCondition
    Ref<TGlobalboss> Next;           // of the chapter, in the order of the map
    Ptr<TGlobalboss> Current;        // of the first one: the stage that is shown first

    qint32 Status() const { return starNum >= 3 ? STATUS_Perfect : starNum > 0 ? STATUS_Open : FStatus; }
    void SetStatus(qint32 status) { FStatus = status; } // of a stage without stars
    Ptr<TDafuben> Dafuben() const { return FindRow<TDafuben>(quint32(stageId)); }

    template <class V> void Fields(V& v) {
        v("stageId", stageId)("starNum", starNum)("Status", FStatus)("PassIds", PassIds);
    }

private:
    qint32 FStatus = STATUS_Locked;
};

// A chapter of them, with its star boxes.
class TGlobalbossChapter : public Object {
public:
    struct TReward {
        static constexpr qint32 REWARD_Waits = 0, REWARD_Taken = 1, REWARD_Locked = 2;

        qint32 awardId = 0, reward = REWARD_Locked; // from 1
        template <class V> void Fields(V& v) { v("awardId", awardId)("reward", reward); }
    };
    qint32 Identity = 0, starNum = 0;
    qint32 unlock = 0; // 1: it can be entered
    QList<TReward> rewardInfo;
    Ref<TGlobalbossChapter> Next; // of its track

    Ptr<TDafubenAward> DafubenAward() const { return FindRow<TDafubenAward>(quint32(Identity)); }
    QList<TDafubenAward*> DafubenAwards() const { return DafubenAwardsOf(Identity); }
    static QList<TDafubenAward*> DafubenAwardsOf(qint32 chapter) { // one for each box
        auto rows = AllRows<TDafubenAward>();
        rows.removeIf([chapter](const TDafubenAward* row) { return row->Identifier() != chapter; });
        return rows;
    }

    template <class V> void Fields(V& v) {
        v("Identity", Identity)("starNum", starNum)("unlock", unlock)("rewardInfo", rewardInfo);
    }
};
