/*
 * Answers questions about the player's friends, blocked and recommended players, who share one
 * list and differ by Type, and about stamina gifts in a second list. Lookups of a single entry
 * give null when nothing fits.
 */
#include "Logics/Characters/TFriendDigests.h"

Ptr<TFriendDigest> TFriendDigests::GetDigestByName(const QString& name) const {
    // Both sides are raised to capitals, and the first match wins.
    const QString wanted = name.toUpper();
    return First([&](const TFriendDigest& digest) { return digest.Name.toUpper() == wanted; });
}

Ptr<TFriendDigest> TFriendDigests::GetListedByIdentifier(quint32 identifier0, quint32 identifier1) const {
    const auto known = GetDigestByIdentifier(identifier0, identifier1);
    return known && known->Type != CONST_FRIEND::TYPE_Recommend ? known : nullptr;
}

bool TFriendDigests::IsBlocked(quint32 identifier0, quint32 identifier1) const {
    const auto known = GetDigestByIdentifier(identifier0, identifier1);
    return known && known->Type == CONST_FRIEND::TYPE_Black;
}

void TFriendDigests::ClearRecommendList() {
    // Each pass deletes one, until no recommended digest is left.
    while (DeleteFirst([](const TFriendDigest& digest) { return digest.Type == CONST_FRIEND::TYPE_Recommend; })) {
    }
}

bool TFriendDigests::GetBooleanForEffect() const {
    return bool(FriendDigestTiLis.First(
        [](const TFriendDigestTiLi& gift) { return gift.Type == TFriendDigestTiLi::TYPE_Received && !gift.IsGet; }));
}

Ptr<TFriendDigestTiLi> TFriendDigests::GetTiLiFriendById(quint32 identifier0, quint32 identifier1) const {
    return FriendDigestTiLis.First([&](const TFriendDigestTiLi& gift) {
        // The Type is compared too, since a received gift may carry the same numbers.
        return gift.Type == TFriendDigestTiLi::TYPE_Given && gift.Identifier0() == identifier0 &&
               gift.Identifier1() == identifier1;
    });
}

QList<TFriendDigestTiLi*> TFriendDigests::GetVecByType(qint32 type) const {
    // Plain pointers, which don't keep a gift alive, so use them before the list changes.
    QList<TFriendDigestTiLi*> gifts;
    for (TFriendDigestTiLi* gift : FriendDigestTiLis)
        if (gift->Type == type) gifts.append(gift);
    return gifts;
}

qint32 TFriendDigests::GetLingQuCount() const {
    const auto received = GetVecByType(TFriendDigestTiLi::TYPE_Received);
    return qint32(std::count_if(received.begin(), received.end(), [](const auto* gift) { return gift->IsGet != 0; }));
}
