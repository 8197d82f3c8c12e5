/*
 * Describes the records of the guild's requests and replies, and pairs some of them into
 * exchanges. Each record lists its members in a Fields template, and a visitor passed to it gets
 * them name by name, so one list can serve different visitors. The visitor meets the members in
 * the order of the calls, not of the declarations, so moving a call changes the record even if the
 * struct stays the same. The lists of guilds and members that arrive this way are kept in
 * TGuildLists for the windows.
 */
#pragma once

#include "Logics/Characters/FriendPackets.h"
#include "Logics/Organization/OrganizationPackets.h"

// What the guild's window and the server exchange. Players go by their numbers (TFriendKey).

// A guild in the list of all, or in a ranking.
struct TBaseOrganiztionList {
    quint32 OrgID = 0, Rank = 0;
    QString OrgName, MasterName;
    quint32 OrgLevel = 0, OrgMembers = 0, OrgMaxMemberCount = 0;
    qint32 Score = 0;
    template <class V> void Fields(V& v) {
        v("OrgID", OrgID)("Rank", Rank)("OrgName", OrgName)("MasterName", MasterName)("OrgLevel", OrgLevel);
        // Continues the sequence of the statement above; the two together make up one record.
        v("OrgMembers", OrgMembers)("OrgMaxMemberCount", OrgMaxMemberCount)("Score", Score);
    }
};

struct TOrgLogEntry {
    QString subject;
    quint32 verbType = 0;
    QString object;
    quint32 time = 0;
    template <class V> void Fields(V& v) {
        v("subject", subject)("verbType", verbType)("object", object)("time", time);
    }
};
struct TOrgLog {
    QList<TOrgLogEntry> Entries;
    // Counted<qint16> gives the list a 16-bit signed count, which ends at 32767. The rankings
    // below pass their lists without it, so the two forms are not interchangeable.
    template <class V> void Fields(V& v) { v("Entries", As<Counted<qint16>>(Entries)); }
};
struct TOrgCamp {
    QList<TOrgLevelEntry> Buildings;
    template <class V> void Fields(V& v) { v("Buildings", As<Counted<qint16>>(Buildings)); }
};

// How the defence of the city went.
struct TBrindelGuardRank {
    QList<TBaseOrganizationMember> Members;
    quint32 Waves = 0; // that were beaten off
    template <class V> void Fields(V& v) { v("Members", Members)("Waves", Waves); }
};
struct TBrindelBattleRank {
    QList<TBaseOrganiztionList> Orgs;
    QList<TBaseOrganizationMember> Players;
    template <class V> void Fields(V& v) { v("Orgs", Orgs)("Players", Players); }
};

// The beast that the guild has sealed.
struct TSealPanel {
    // Based on qint32 like BtnState, so that the two compare without a change of sign.
    enum : qint32 { BTNSTATE_Over = 2 };
    qint32 BossLevel = 0, CalledCount = 0, CurApplyCount = 0, BtnState = 0, ApplyState = 0;
    template <class V> void Fields(V& v) {
        v("BossLevel", BossLevel)("CalledCount", CalledCount)("CurApplyCount", CurApplyCount);
        v("BtnState", BtnState)("ApplyState", ApplyState);
    }
};

// Requests.
struct TOrgConfirm : TFriendKeys {
    bool Accept = false;
    template <class V> void Fields(V& v) {
        // Accept goes ahead of the keys although the base comes first in memory. The base's Fields
        // is called by its full name, since this one hides it.
        v("Accept", Accept);
        TFriendKeys::Fields(v);
    }
};
struct TOrgSwitchPower : TFriendKey {
    quint8 Duty = 0;
    template <class V> void Fields(V& v) {
        // As in TOrgConfirm, the own member precedes the player's key.
        v("Duty", Duty);
        TFriendKey::Fields(v);
    }
};
struct TOrgAssign : TFriendKey {
    // TCompOrgBags fills it with the chosen one of TGuildLists::DepotIdentifiers, not with a
    // position in the list.
    UInt64 Entry; // of the depot
    template <class V> void Fields(V& v) {
        v("Entry", Entry);
        TFriendKey::Fields(v);
    }
};

// Replies, behind their result.
struct TOrgUpgrade {
    quint32 Level = 0, Type = 0, Money = 0;
    // Level comes before Type here, but after it in TOrgTechnology. Both are quint32, so a mix-up
    // would compile and merely swap the values.
    template <class V> void Fields(V& v) { v("Level", Level)("Type", Type)("Money", Money); }
};
struct TOrgTechnology {
    quint32 Type = 0, Level = 0;
    UInt64 Exploit;
    template <class V> void Fields(V& v) { v("Type", Type)("Level", Level)("Exploit", Exploit); }
};
struct TOrgDepotEntry {
    UInt64 Identifier;
    // Quantity belongs to the entry as a whole; the entry is addressed by Identifier, which is 64
    // bits wide, unlike these two.
    quint32 Template = 0, Quantity = 0;
    template <class V> void Fields(V& v) { v("Identifier", Identifier)("Template", Template)("Quantity", Quantity); }
};
struct TOrgDepot {
    QList<TOrgDepotEntry> Entries;
    template <class V> void Fields(V& v) { v("Entries", As<Counted<qint16>>(Entries)); }
};
struct TOrgDonation {
    quint32 Contribution = 0;
    UInt64 Exploit;
    quint32 Money = 0;
    // Exploit is a UInt64 between two quint32 values, so the order of the calls also settles where
    // the wider number is read.
    template <class V> void Fields(V& v) { v("Contribution", Contribution)("Exploit", Exploit)("Money", Money); }
};
struct TOrgFruit {
    quint32 Index = 0, FruitID = 0, MatureTime = 0;
    template <class V> void Fields(V& v) { v("Index", Index)("FruitID", FruitID)("MatureTime", MatureTime); }
};
struct TOrgPush {
    quint32 Experience = 0, Cooldown = 0;
    UInt64 Exploit;
    template <class V> void Fields(V& v) { v("Experience", Experience)("Cooldown", Cooldown)("Exploit", Exploit); }
};

// The request names the player and his new duty; no record is given for the reply.
inline constexpr Exchange<TOrgSwitchPower> GuildSwitchPower{CONST_NETWORK::PACKETID_CS_Organization_SwitchPowerReq,
                                                            CONST_NETWORK::PACKETID_SC_Organization_SwitchPowerRet};
// The sealed beast. How it stands is told unasked, too.
inline constexpr Exchange<TNothing, TSealPanel, void> GuildSealPanel{
    CONST_NETWORK::PACKETID_CS_AnimalSeall_SealPanel_Req, CONST_NETWORK::PACKETID_SC_AnimalSeall_SealPanel_Ret};
// Neither applying nor calling sends any data along, and no record is given for their replies. The
// state of the beast has its own record, TSealPanel, in the exchange above.
inline constexpr Exchange<TNothing> GuildSealApply{CONST_NETWORK::PACKETID_CS_AnimalSeall_Apply_Req,
                                                   CONST_NETWORK::PACKETID_SC_AnimalSeall_Apply_Ret};
inline constexpr Exchange<TNothing> GuildSealCall{CONST_NETWORK::PACKETID_CS_AnimalSeall_Open_Req,
                                                  CONST_NETWORK::PACKETID_SC_AnimalSeall_Open_Ret7};
