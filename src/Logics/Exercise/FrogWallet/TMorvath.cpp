/*
 * Reads the practice and works out from the points how far the player is. The Real lists hold
 * running totals, so the number of steps reached is also the index of the next one, on which the
 * indexes and descriptions rest. RewardID, RewardStatus, RewardColor and Rewards run in parallel:
 * a place found in the first one serves for the others.
 */
#include "Logics/Exercise/FrogWallet/TMorvath.h"

#include "Foundation/Utilities/TUtilityString.h"
#include "Logics/Exercise/EventLists.h"
#include "Resources/Strings/STRING_FROGWALLET.h"

using namespace STRING_FROGWALLET;

namespace {
// A step counts once it is met exactly: of 10, 30 and 60, 30 points reach 2.
qint32 Reached(const QList<qint32>& steps, qint32 points) {
    return qint32(std::ranges::count_if(steps, [points](qint32 step) { return points >= step; }));
}

// With steps of 10, 30 and 60 and 35 points, 2 are reached and steps[2] - 35 = 25 are missing.
// Past the last step there is nothing to index, so the other text comes first.
QString NextDesc(const QList<qint32>& steps, qint32 points, Text next, Text all) {
    const qint32 reached = Reached(steps, points);
    return reached >= steps.size() ? QString(all) : TUtilityString::Format(next, steps[reached] - points);
}

// A list with a place for each level: of more than these only the first count, and what isn't told is nothing.
template <qint32 Places, class Entry = Wire<qint32>> struct Levels {
    // Takes every entry from the buffer before the cut, since any left over would be read as the
    // next field. The list itself changes only at the end, so a read that throws leaves it as it
    // was.
    template <class L> static void Read(ByteBuffer& from, L& list) {
        L all;
        ReadList(from, from.Read<qint16>(), all, [&](auto& entry) { Entry::Read(from, entry); });
        all.resize(Places);
        list = std::move(all);
    }
    template <class L> static void Write(ByteBuffer& to, const L& list) {
        to.Write<qint16>(qint16(list.size()));
        for (const auto& entry : list) Entry::Write(to, entry);
    }
};

// The three lists about the rewards travel as one.
struct TRewardLists {
    // These refer to the event's own lists, so that reading fills the TMorvath directly.
    QList<qint32>&ID, &Status, &Color;
    void Fields(FieldVisitor& v) { v("RewardID", ID)("RewardStatus", Status)("RewardColor", Color); }

    static void Read(ByteBuffer& from, TRewardLists& lists) {
        struct TReward {
            qint32 ID = 0, Status = TMorvath::REWARD_NotYet, Color = 0;
        };
        QList<TReward> all;
        ReadList(from, from.Read<qint16>(), all, [&](TReward& reward) {
            reward.ID = from.Read<qint32>();
            reward.Status = from.Read<qint8>();
            reward.Color = from.Read<qint32>();
        });
        // Places that weren't sent get the defaults of TReward. Their status is thus REWARD_NotYet
        // and not 0, which is REWARD_Waits and would make CanCollect say yes.
        all.resize(TMorvath::TAIL_COUNT);
        // TMorvath sizes RewardID and RewardColor itself, but not RewardStatus, which needs its
        // places before the loop writes to them.
        lists.Status.resize(TMorvath::TAIL_COUNT);
        for (qint32 i = 0; i < TMorvath::TAIL_COUNT; ++i) {
            lists.ID[i] = all[i].ID;
            lists.Status[i] = all[i].Status;
            lists.Color[i] = all[i].Color;
        }
    }
    static void Write(ByteBuffer& to, const TRewardLists& lists) {
        to.Write<qint16>(qint16(lists.ID.size()));
        for (qsizetype i = 0; i < lists.ID.size(); ++i) {
            to.Write<qint32>(lists.ID[i]);
            to.Write<qint8>(qint8(lists.Status.value(i)));
            to.Write<qint32>(lists.Color.value(i));
        }
    }
};
} // namespace

void TMorvath::Fields(FieldVisitor& v, bool alone) {
    v("Identify", Identify)("BeginTime", BeginTime)("EndTime", EndTime);
    // The flag has to match the record: with the wrong one, all fields from here on would be read
    // from the wrong bytes.
    if (alone) v("PayEndTime", PayEndTime);
    v("ActivityName", ActivityName)("ActivityTabName", ActivityTabName)("ActivityDesc", ActivityDesc);
    if (alone) v("ActivityDesc2", ActivityDesc2);
    v("CurSoul", CurSoul)("CurMorvath", CurMorvath)("ExchangeScale", ExchangeScale)("FireColor", FireColor);
    TRewardLists rewards{RewardID, RewardStatus, RewardColor};
    using Souls = Levels<SOUL_COUNT>;
    using Tails = Levels<TAIL_COUNT>;
    v("RewardLists", As<TRewardLists>(rewards));
    v("DisplaySoulConfig", As<Souls>(DisplaySoulConfig))("RealSoulConfig", As<Souls>(RealSoulConfig));
    v("CertificateConfig", As<Souls>(CertificateConfig))("DisplayMorvathConfig", As<Tails>(DisplayMorvathConfig));
    v("RealMorvathConfig", As<Tails>(RealMorvathConfig));
    v("Rewards", As<Levels<TAIL_COUNT, CountedItems<qint16>>>(Rewards));
}

void TMorvath::ChangeBoxStatus(qint32 reward, qint32 status, qint32) {
    const qsizetype place = RewardID.indexOf(reward);
    if (place >= 0 && place < RewardStatus.size()) RewardStatus[place] = status;
}

TInventories TMorvath::Collect(qint32 reward) {
    ChangeBoxStatus(reward, REWARD_Taken, 0);
    // For an unknown reward the index is -1, and value then gives a default TInventories.
    return Rewards.value(RewardID.indexOf(reward));
}

qint32 TMorvath::GetCurSoulIndex() const { return Reached(RealSoulConfig, CurSoul); }
qint32 TMorvath::GetCurTailIndex() const { return Reached(RealMorvathConfig, CurMorvath); }

QString TMorvath::GetNextSoulDesc() const {
    return NextDesc(RealSoulConfig, CurSoul, FORMAT_NEXT_SOUL, FORMAT_MAX_SOUL);
}
QString TMorvath::GetNextTailDesc() const {
    return NextDesc(RealMorvathConfig, CurMorvath, FORMAT_NEXT_TAIL, FORMAT_MAX_TAIL);
}
