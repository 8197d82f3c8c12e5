#pragma once

#include "Foundation/Utilities/TSensitiveWord.h"
#include "Logics/Organization/OrganizationPackets.h"

// The player's own guild. A fresh one takes its place when the player leaves it: `*SLogicsCore->Organization() = {}`.
class TBaseOrganization {
public:
    quint32 OrgId = 0; // 0: the player has no guild
    quint32 OrgFamily = 0;
    quint32 OrgLevel = 0;
    qint32 OrgMoney = 0;
    quint32 OrgMembers = 0;
    qint32 OrgContribution = 0;
    // The player's own.
    qint32 SelfContribution = 0;
    UInt64 OrgExploit;
    quint32 OrgPower = DUTY_Member;
    quint32 OrgApplied = 0; // to this one, as long as he has none and nobody has answered him
    // What the level gives.
    quint32 MoneyAddition = 0, ExpAddition = 0;
    quint32 OrgMaxMemberCount = 0;

    QList<TOrgLevelEntry> OrgAddition; // technologies
    QList<TOrgLevelEntry> OrgCampData; // buildings, by TYPE_ORGACTIVITY_*
    QList<TOrgStatusEntry> OrgActivityStatus;
    TBasicTreasureTree BasicTreasureTree;

    // What players have written, with the banned words masked that are known by now.
    QString OrgName() const { return SSensitiveWord->Filter(FOrgName); }
    void SetOrgName(const QString& name) { FOrgName = name; }
    QString MasterName() const { return SSensitiveWord->Filter(FMasterName); }
    void SetMasterName(const QString& name) { FMasterName = name; }
    QString OrgNotice() const { return SSensitiveWord->Filter(FOrgNotice); }
    void SetOrgNotice(const QString& notice) { FOrgNotice = notice; }

    // 0 for a building or an activity that isn't listed, which can't be set either.
    quint32 GetOrgActivityLevelByType(quint32 type) const;
    void SetOrgActivityLevel(quint32 type, quint32 level);
    quint32 GetOrgActivityStatusByType(quint32 type) const;
    void SetOrgActivityStatus(quint32 type, quint32 status);

    // What the server tells of a guild. The rest comes one by one.
    template <class V> void Fields(V& v) {
        v("OrgId", OrgId)("OrgFamily", OrgFamily)("OrgName", FOrgName)("MasterName", FMasterName);
        v("OrgLevel", OrgLevel)("OrgMoney", OrgMoney)("OrgMembers", OrgMembers);
        v("OrgContribution", OrgContribution)("SelfContribution", SelfContribution)("OrgExploit", OrgExploit);
        v("OrgPower", OrgPower)("OrgNotice", FOrgNotice)("OrgAddition", OrgAddition);
        v("MoneyAddition", MoneyAddition)("ExpAddition", ExpAddition)("OrgMaxMemberCount", OrgMaxMemberCount);
        v("OrgApplied", OrgApplied);
    }

private:
    QString FOrgName, FMasterName, FOrgNotice;
};
