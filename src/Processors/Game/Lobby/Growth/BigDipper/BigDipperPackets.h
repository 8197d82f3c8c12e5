/*
 * Describes the two exchanges of the star training: one asks for the state of the stars, the other
 * upgrades them and tells which have grown. Each Fields hands its members to the visitor in a
 * fixed order, so changing the order of the calls changes the layout.
 */
#pragma once

#include "Foundation/Network/Exchange.h"
#include "Resources/Constants/CONST_NETWORK.h"

// One of the seven stars.
struct TStarEntry {
    quint32 StarNameID = 0; // TServenStar
    qint32 StarLevel = 0, CurrentExp = 0;
    template <class V> void Fields(V& v) {
        v("StarNameID", StarNameID)("StarLevel", StarLevel)("CurrentExp", CurrentExp);
    }
};
struct TStarsInfor {
    qint8 UsedTimes = 0;   // of the free upgrades of today
    qint32 FplayTimes = 0; // paid ones
    QList<TStarEntry> Stars;
    template <class V> void Fields(V& v) {
        v("UsedTimes", UsedTimes)("FplayTimes", FplayTimes)("Stars", As<Counted<quint8>>(Stars));
    }
};
struct TStarUpgradeInfor {
    struct TEntry : TStarEntry {
        qint32 ReceiveExperience = 0;
        template <class V> void Fields(V& v) {
            // The fields of the plain star go first and the experience follows, so an entry is a
            // TStarEntry with one value more.
            TStarEntry::Fields(v);
            v("ReceiveExperience", ReceiveExperience);
        }
    };
    qint32 CostFreeTime = 0;
    QList<TEntry> Stars; // that have grown
    template <class V> void Fields(V& v) { v("CostFreeTime", CostFreeTime)("Stars", As<Counted<quint8>>(Stars)); }
};

inline constexpr Exchange<TNothing, TStarsInfor, void> BigDipperStars{
    CONST_NETWORK::PACKETID_CS_BigDipper_StartsInfoReq, CONST_NETWORK::PACKETID_SC_BigDipper_StartsInfoRet};
// The answer has no count of paid upgrades, so whoever shows the next price has to ask for
// BigDipperStars again.
inline constexpr Exchange<quint8, TStarUpgradeInfor> BigDipperUpgrade{
    // 1 or 50 times
    CONST_NETWORK::PACKETID_CS_BigDipper_UpgradeStartInfoReq,
    CONST_NETWORK::PACKETID_SC_BigDipper_UpgradeStartsInfoRet};
