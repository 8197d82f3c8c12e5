#pragma once

#include "Foundation/Common/Integer/UInt64.h"

// The level of a technology, or of a building.
struct TOrgLevelEntry {
    quint32 type = 0, level = 0;
    template <class V> void Fields(V& v) { v("type", type)("level", level); }
};

// How an activity of the guild stands.
struct TOrgStatusEntry {
    quint32 type = 0;   // TYPE_ORGACTIVITY_*
    quint32 status = 0; // STATUS_ORGACTIVITY_*
    template <class V> void Fields(V& v) { v("type", type)("status", status); }
};

inline constexpr quint32 DUTY_Member = 0, DUTY_Vice = 1, DUTY_Leader = 2;

// A player as guilds see one: a member, an applicant, or an entry of a ranking.
struct TBaseOrganizationMember {
    quint32 Identifier0 = 0, Identifier1 = 0;
    quint32 Rank = 0;
    QString PlayerName;
    quint32 PlayerFamily = 0, PlayerLevel = 0;
    qint32 TodayContribution = 0, TotalContribution = 0;
    qint32 LastLogginTime = 0;
    quint32 OrgDuties = DUTY_Member;
    qint32 Score = 0;
    QString OrgName;
    UInt64 PlayerOrgPower;
    template <class V> void Fields(V& v) {
        v("Identifier0", Identifier0)("Identifier1", Identifier1)("Rank", Rank)("PlayerName", PlayerName);
        v("PlayerFamily", PlayerFamily)("PlayerLevel", PlayerLevel)("TodayContribution", TodayContribution);
        v("TotalContribution", TotalContribution)("LastLogginTime", LastLogginTime)("OrgDuties", OrgDuties);
        v("Score", Score)("OrgName", OrgName)("PlayerOrgPower", PlayerOrgPower);
    }
};

// A fruit that grows on the guild's tree.
struct TUserFruitInfo {
    quint32 FruitID = 0; // TKamiTree
    QString FruitName;   // of that row, like the level
    quint32 FruitLevel = 0;
    quint32 FruitMatureTime = 0; // server time; 0: ripe
    quint32 FruitEvolveTime = 0;
    template <class V> void Fields(V& v) {
        v("FruitID", FruitID)("FruitMatureTime", FruitMatureTime)("FruitEvolveTime", FruitEvolveTime);
    }
};

// A member whose fruit the player can water.
struct TUserWaterInfo {
    quint32 Identifier0 = 0, Identifier1 = 0;
    quint32 NextWaterTime = 0; // server time
    template <class V> void Fields(V& v) {
        v("Identifier0", Identifier0)("Identifier1", Identifier1)("NextWaterTime", NextWaterTime);
    }
};

// Something that has happened to the tree.
struct TOperatingShowInfo {
    quint32 ShowIndex = 0, ShowType = 0;
    QString UserName;
    quint32 UserQuality = 0, AddExp = 0, CurrentTreeLevel = 0;
    quint32 RewardType = 0, RewardValue = 0, RewardCount = 0;
    quint32 FruitID = 0;
    QString RewardName, FruitName; // of the above
    template <class V> void Fields(V& v) {
        v("ShowIndex", ShowIndex)("ShowType", ShowType)("UserName", UserName)("UserQuality", UserQuality);
        v("AddExp", AddExp)("CurrentTreeLevel", CurrentTreeLevel)("RewardType", RewardType);
        v("RewardValue", RewardValue)("RewardCount", RewardCount)("FruitID", FruitID);
    }
};

// The tree of a guild, as one of its members sees it.
struct TBasicTreasureTree {
    static constexpr qint32 INDEX_OrgFruit = 4;
    enum TPrice { PRICE_Ripen, PRICE_Evolve, PRICE_Push, PRICE_Pause }; // in gold: CONST_CONFIGVALUE::BUY_PRICE

    QList<TUserFruitInfo> UserFruitInfos; // the player's own, and at INDEX_OrgFruit that of all
    QList<TUserWaterInfo> UserWaterInfos;
    QList<TOperatingShowInfo> OperatingShowInfos;
    quint32 UserFruitPickCount = 0, UserWaterCount = 0; // left
    quint32 OrgFruitPickCount = 0, IsPickOrgFruit = 0;
    quint32 OrgFruitMatureTimes = 0; // server time
    quint32 TreeCurrentExp = 0, TreeLevel = 0;
    quint32 TreeLevelupExp = 0;                                // 0: the highest level
    quint32 PushChakaraCount = 0, AddPushChakaraRestCount = 0; // pushes left, and how many can be bought
    quint32 PushChakaraCDTime = 0;                             // 0: at once
    quint32 IsNew = 0;                                         // 1: the guide still leads through it

    // Its time has come, and the player may still pick it today.
    bool IsMatureFruit(qsizetype index, quint32 now) const {
        const TUserFruitInfo fruit = UserFruitInfos.value(index);
        const bool mayPick = index == INDEX_OrgFruit ? IsPickOrgFruit == 0 : UserFruitPickCount > 0;
        return mayPick && fruit.FruitID != 0 && fruit.FruitMatureTime <= now;
    }
    bool HasMatureFruit(quint32 now) const {
        for (qsizetype i = 0; i < UserFruitInfos.size(); ++i)
            if (IsMatureFruit(i, now)) return true;
        return false;
    }

    template <class V> void Fields(V& v) {
        v("UserFruitInfos", UserFruitInfos)("UserWaterInfos", UserWaterInfos);
        v("OperatingShowInfos", OperatingShowInfos)("UserFruitPickCount", UserFruitPickCount);
        v("UserWaterCount", UserWaterCount)("OrgFruitPickCount", OrgFruitPickCount);
        v("IsPickOrgFruit", IsPickOrgFruit)("OrgFruitMatureTimes", OrgFruitMatureTimes);
        v("TreeCurrentExp", TreeCurrentExp)("TreeLevel", TreeLevel)("TreeLevelupExp", TreeLevelupExp);
        v("PushChakaraCount", PushChakaraCount)("AddPushChakaraRestCount", AddPushChakaraRestCount);
        v("PushChakaraCDTime", PushChakaraCDTime);
    }
};
