/*
 * Decodes ramen shops, the player's own and those of friends. The full message rewrites the own
 * figures and rebuilds the friend list, while the updates after a send write into the shops
 * already there. ReadFriends walks the entries, and a callback decides which object receives each
 * one.
 */
#include "Logics/Streamization/Ramen/TUnstreamizerRamen.h"

#include "Logics/TLogicsCore.h"

namespace {
// Goods come first here, unlike in the own block of the full message, which begins with level and
// experience. All are 32-bit, so a swapped read would mix up the values without failing.
void ReadShop(ByteBuffer& stream, TFriendRamenData& shop) {
    shop.FriendRamenSendGoodsCount = stream.Read<quint32>();
    shop.FriendRamenLevel = stream.Read<quint32>();
    shop.FriendRamenCurrentExp = stream.Read<quint32>();
}

// `find` gives the shop of a friend.
template <class F> void ReadFriends(ByteBuffer& stream, F&& find) {
    // The two numbers together identify a friend. `find` has to return an object for each pair, as
    // its result is dereferenced at once.
    for (quint16 left = stream.Read<quint16>(); left > 0; --left) {
        const quint32 identifier0 = stream.Read<quint32>();
        const quint32 identifier1 = stream.Read<quint32>();
        ReadShop(stream, *find(identifier0, identifier1));
    }
}
} // namespace

void TUnstreamizerRamen::UnstreamizationPerform(ByteBuffer& stream, TRamenData& data, void*) {
    data.SelfRamenLevel = stream.Read<quint32>();
    data.SelfRamenCurrentExp = stream.Read<quint32>();
    data.SelfRamenSendGoodsCount = stream.Read<quint32>();
    data.SelfRamenRewardCount = stream.Read<quint32>();
    data.SelfRamenSendCD = stream.Read<quint32>();
    data.ClearFriend();
    ReadFriends(stream, [&](quint32 identifier0, quint32 identifier1) {
        const auto shop = SLogicsCore->PoolFriendRamen()->AcquireFriendRamen(identifier0, identifier1);
        // The shop is listed first and filled afterwards by ReadShop, through the pointer returned
        // here.
        data.FriendsRamen.Add(shop);
        return shop;
    });
}

void TUnstreamizerRamen::UnstreamizeSelfRamen(ByteBuffer& stream, TRamenData& data) {
    // Skips the count and the two identifiers, 2 + 2 * 4 = 10 bytes, to reach the figures, which
    // keep the order of ReadShop.
    stream.ReadBytes(sizeof(quint16) + 2 * sizeof(quint32)); // the shape of a list with the one entry
    data.SelfRamenSendGoodsCount = stream.Read<quint32>();
    data.SelfRamenLevel = stream.Read<quint32>();
    data.SelfRamenCurrentExp = stream.Read<quint32>();
}

void TUnstreamizerRamen::UnstreamizeFriendRamen(ByteBuffer& stream, TRamenData& data) {
    // The figures of a friend who isn't listed land in this scratch object, so the next entry
    // starts at the right byte.
    const auto unknown = Create<TFriendRamenData>(); // read all the same
    ReadFriends(stream, [&](quint32 identifier0, quint32 identifier1) {
        const auto shop = data.GetFriendById(identifier0, identifier1);
        return shop ? shop : Ptr<TFriendRamenData>(unknown);
    });
}
