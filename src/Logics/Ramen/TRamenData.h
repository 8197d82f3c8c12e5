#pragma once

#include "Foundation/Common/TEntity.h"
#include "Foundation/Common/TReferencedList.h"
#include "Foundation/Pools/TPoolAutomatic.h"

// The ramen shop of a friend, by the friend's identifier.
class TFriendRamenData : public TPooled<TEntity64> {
public:
    quint32 FriendRamenSendGoodsCount = 0;
    quint32 FriendRamenLevel = 1;
    quint32 FriendRamenCurrentExp = 0;
};

class TPoolFriendRamen : public TPoolAutomatic {
public:
    Ref<TFriendRamenData> AcquireFriendRamen(quint32 identifier0, quint32 identifier1) {
        return InstanceAcquire<TFriendRamenData>(identifier0, identifier1); // its values are those of before
    }

protected:
    void RegisterClasses() override { RegisterClass<TFriendRamenData>(); }
};

// The player's ramen shop, and those of the friends.
class TRamenData {
public:
    quint32 SelfRamenLevel = 1;
    quint32 SelfRamenCurrentExp = 0;
    quint32 SelfRamenSendGoodsCount = 0, SelfRamenSendCount = 0; // sends used, and allowed
    quint32 SelfRamenRewardCount = 0;                            // to be claimed
    quint32 SelfRamenSendCD = 0;                                 // server time of the last send
    TReferencedList<TFriendRamenData> FriendsRamen;

    quint32 CanSendGoodsCount() const {
        return SelfRamenSendCount - std::min(SelfRamenSendGoodsCount, SelfRamenSendCount);
    }
    qint32 FriendCount() const { return FriendsRamen.Count(); }
    Ptr<TFriendRamenData> GetFriendByIndex(qint32 index) const { return FriendsRamen.At(index); }
    Ptr<TFriendRamenData> GetFriendById(quint32 identifier0, quint32 identifier1) const {
        return FriendsRamen.ByIdentifier(identifier0, identifier1);
    }
    void ClearFriend() { FriendsRamen.Clear(); }
};
