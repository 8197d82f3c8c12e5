#pragma once

#include "Foundation/Common/TEntity.h"
#include "Foundation/Common/TReferencedList.h"
#include "Foundation/Pools/TPoolAutomatic.h"
#include "Platform/Fields.h"

// One who takes part in the defence of the city, on either side, as the server tells of him.
struct TCityDefendPlayer {
    QString UserName;
    quint8 Quality = 0;
    quint32 MilitaryRank = 0;
    bool PetStatus = false; // his pet rests; who comes later is told of with the opposite
    quint32 PetModelId = 0, RoleTemplateId = 0;
    quint8 UserType = 0; // his side
    quint16 UserLevel = 0;
    template <class V> void Fields(V& v) {
        v("UserName", UserName)("Quality", Quality)("MilitaryRank", MilitaryRank)("PetStatus", PetStatus);
        v("PetModelId", PetModelId)("RoleTemplateId", RoleTemplateId)("UserType", UserType)("UserLevel", UserLevel);
    }
};
// In the list of those at the gate he has only his name and his level.
class TCityDefendHero : public TPooled<TEntity64>, public TCityDefendPlayer {
public:
    // At the gate, and open to a challenge or not.
    enum : qint8 { STATUS_Camp = 0, STATUS_Door = 1, STATUS_DoorBusy = 2 };
    qint8 Status = STATUS_Camp; // below 0: he has left
};

class TCityDefendReport : public TPooled<Object> {
public:
    QString UserName;
    bool IsInitiative = false; // he has begun the fight
    bool IsWin = false;
    QString ReportId;
    float LastHp = 0;
    template <class V> void Fields(V& v) {
        v("UserName", UserName)("IsInitiative", IsInitiative)("IsWin", IsWin)("ReportId", ReportId)("LastHp", LastHp);
    }
};

class TCityDefendRank : public TPooled<Object> {
public:
    QString RankName;
    quint32 RankHarm = 0;
    template <class V> void Fields(V& v) { v("RankName", RankName)("RankHarm", RankHarm); }
};

class TPoolCityDefend : public TPoolAutomatic {
public:
    Ref<TCityDefendHero> AcquireCityDefendHero(quint32 identifier0 = 0, quint32 identifier1 = 0) {
        return InstanceAcquire<TCityDefendHero>(identifier0, identifier1);
    }
    Ref<TCityDefendReport> AcquireCityDefendReport() { return InstanceAcquire<TCityDefendReport>(); }
    Ref<TCityDefendRank> AcquireCityDefendRank() { return InstanceAcquire<TCityDefendRank>(); }

protected:
    void RegisterClasses() override {
        RegisterClass<TCityDefendHero>();
        RegisterClass<TCityDefendReport>();
        RegisterClass<TCityDefendRank>();
    }
};

using TCityDefendHeros = TReferencedList<TCityDefendHero>;
using TCityDefendReports = TReferencedList<TCityDefendReport>;
using TCityDefendRanks = TReferencedList<TCityDefendRank>;

// The defence of the city, which has two gates, one behind the other.
class TCityDefendData {
public:
    enum : quint8 { TYPE_Defend = 0, TYPE_Attack = 1 };

    quint8 CityDefendType = TYPE_Defend; // the player's side
    quint32 BeferStartColdDown = 0;      // the fighting begins then, in the server's seconds
    QString DefendOrganizationName;
    quint8 CityDoorIndex = 0; // the gate that is fought for: the outer one, then the inner one
    quint32 WorldLevel = 0;
    float CityDoorCurHp = 0;
    quint8 BoomLevel = 0;
    template <class V> void Fields(V& v) { // on the wire, before the lists
        v("CityDefendType", CityDefendType)("BeferStartColdDown", BeferStartColdDown);
        v("DefendOrganizationName", DefendOrganizationName)("CityDoorIndex", CityDoorIndex)("WorldLevel", WorldLevel);
        v("CityDoorCurHp", CityDoorCurHp)("BoomLevel", BoomLevel);
    }

    qint32 CityDoorTotleHp = 0;
    quint32 ActivityColdDown = 0; // its end, as the server's clock shows it
    quint32 OrganizationBuffLevel = 0, DefendBuffLevel = 0;
    TCityDefendHeros HeroList, DoorHeroList; // all; and whom the player can challenge at the gate
    TCityDefendRanks OrganizationRank, HeroRank;
    TCityDefendReports ReportList; // the newest last
};
