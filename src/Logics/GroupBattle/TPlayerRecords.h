#pragma once

#include "Logics/Characters/FriendPackets.h"

// Records of players, found by both halves of their number. What isn't there is none, or left alone.
template <class T> class TPlayerRecords {
public:
    QList<T> Entries;

    qint32 Count() const { return qint32(Entries.size()); }
    Ptr<T> At(qint32 index) { return index >= 0 && index < Count() ? &Entries[index] : nullptr; }
    Ptr<T> ByIdentifier(quint32 identifier0, quint32 identifier1) { return At(IndexOf(identifier0, identifier1)); }
    void Add(const T& player) { Entries.append(player); }
    void Delete(quint32 identifier0, quint32 identifier1) {
        if (const qint32 index = IndexOf(identifier0, identifier1); index >= 0) Entries.removeAt(index);
    }
    void Clear() { Entries.clear(); }

    template <class V> void Fields(V& v) { v("Entries", As<Counted<qint16>>(Entries)); }

private:
    qint32 IndexOf(quint32 identifier0, quint32 identifier1) const {
        for (qint32 i = 0; i < Count(); ++i)
            if (Entries[i].Identifier0 == identifier0 && Entries[i].Identifier1 == identifier1) return i;
        return -1;
    }
};

// Somebody who can be invited into a room.
struct TInviteShadow : TFriendKey {
    QString Name;
    quint32 Level = 0, HeadID = 0, FightPower = 0;
    quint32 CDTime = 0; // server time from which on he can be invited again
    template <class V> void Fields(V& v) {
        TFriendKey::Fields(v);
        v("Name", Name)("Level", Level)("HeadID", HeadID)("FightPower", FightPower)("CDTime", CDTime);
    }
};
class TInviteShadows : public TPlayerRecords<TInviteShadow> {
public:
    Ptr<TInviteShadow> GetInviteShadowByIndex(qint32 index) { return At(index); }
    Ptr<TInviteShadow> GetInviteShadowByIdentifier(quint32 identifier0, quint32 identifier1) {
        return ByIdentifier(identifier0, identifier1);
    }
};
