#pragma once

#include "Foundation/Common/Integer/UInt64.h"
#include "Logics/Characters/THeros.h"

// A member of a battle room, of group battles and of top teams.
class TRoomPlayer : public TEntity64 {
public:
    qint32 PositionIndex = 0; // group battle: the seat; top team: the place in the battle. Both from 0
    quint32 PlayerModelID = 0, PlayerHeadID = 0;
    QString PlayerName;
    quint32 PlayerLevel = 0;
    UInt64 FightPower;
    quint32 IsReady = 0;
    bool FriendBuff = false, OrganizationBuff = false;
    quint32 PetID = 0;
    QList<quint32> HeroIdentifiers; // templates
    quint32 FamilyId = 0;
    quint32 IsShadow = 0;   // the player himself isn't there
    quint32 IsCaptaian = 0; // top team only
    template <class V> void Fields(V& v) {
        v("Identifier0", FIdentifier0)("Identifier1", FIdentifier1)("PositionIndex", PositionIndex);
        v("PlayerModelID", PlayerModelID)("PlayerHeadID", PlayerHeadID)("PlayerName", PlayerName);
        v("PlayerLevel", PlayerLevel)("FightPower", FightPower)("IsReady", IsReady)("FriendBuff", FriendBuff);
        v("OrganizationBuff", OrganizationBuff)("PetID", PetID);
        v("HeroIdentifiers", As<Counted<qint16>>(HeroIdentifiers));
        v("FamilyId", FamilyId)("IsShadow", IsShadow)("IsCaptaian", IsCaptaian);
    }

    THeros Heros;
    void Complete(); // from their templates
};

// The seats of a room. An empty one counts, too.
class TRoomPlayers {
public:
    static constexpr qint32 CAPACITY = 3;

    qint32 Count() const { return qint32(FSeats.size()); }
    Ptr<TRoomPlayer> GetRoomPlayerByIndex(qint32 seat) const;
    Ptr<TRoomPlayer> GetRoomPlayerByIdentifier(quint32 identifier0, quint32 identifier1) const;
    QList<TRoomPlayer*> Occupants() const; // in the order of their seats

    void Clear() { FSeats.clear(); }
    void Seat(qint32 seat, const Ref<TRoomPlayer>& player); // where there is no such seat, he isn't let in
    // The others keep their seats.
    void Delete(qint32 seat);
    // His entry goes, and those behind it move up.
    void DeleteRoomPlayerByIdentifier(quint32 identifier0, quint32 identifier1);
    void ExchangeSequence(qint32 seatA, qint32 seatB); // the members know their new seats

private:
    QList<Ref<TRoomPlayer>> FSeats;
};
