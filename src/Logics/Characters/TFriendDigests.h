#pragma once

#include "Foundation/Common/TReferencedList.h"
#include "Logics/Characters/TDigest.h"

// The friends, blocked and recommended players, told apart by their Type.
class TFriendDigests : public TReferencedList<TFriendDigest> {
public:
    Ptr<TFriendDigest> GetDigestByIndex(qint32 index) const { return At(index); }
    Ptr<TFriendDigest> GetDigestByIdentifier(quint32 identifier0, quint32 identifier1) const {
        return ByIdentifier(identifier0, identifier1);
    }
    Ptr<TFriendDigest> GetDigestByName(const QString& name) const; // in capital or small letters
    // One of his friends or of those whom he has blocked, and not just recommended.
    Ptr<TFriendDigest> GetListedByIdentifier(quint32 identifier0, quint32 identifier1) const;
    bool IsBlocked(quint32 identifier0, quint32 identifier1) const;
    void ClearRecommendList();

    // Gifts of stamina, received and given.
    TReferencedList<TFriendDigestTiLi> FriendDigestTiLis;
    bool GetBooleanForEffect() const; // one was received and not collected yet
    bool OneKeyGetIsCanClcik() const { return GetBooleanForEffect(); }
    Ptr<TFriendDigestTiLi> GetTiLiFriendById(quint32 identifier0, quint32 identifier1) const; // a given one
    QList<TFriendDigestTiLi*> GetVecByType(qint32 type) const;
    qint32 GetCountByType(qint32 type) const { return qint32(GetVecByType(type).size()); }
    qint32 GetLingQuCount() const; // of those that were collected

    qint32 GiveCountMax = 0, GetCountMax = 0; // that may be given and collected
    qint32 OneTimesNum = 0;                   // what one gift is worth
};
