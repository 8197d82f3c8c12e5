/*
 * Keeps the seats of a room in a list that grows on demand up to CAPACITY, with null for an empty
 * seat. Lookups by identifier go through Occupants and so skip the gaps; a lookup by index gives
 * none for them.
 */
#include "Logics/GroupBattle/TRoomPlayers.h"

#include "Logics/Streamization/Characters/TUnstreamizerCharacter.h"

void TRoomPlayer::Complete() {
    // Heroes from an earlier call must not remain beside the new ones.
    Heros.Clear();
    TUnstreamizerCharacter().UnstreamizeGenerateHerosByIdentifiers(Heros, HeroIdentifiers);
}

Ptr<TRoomPlayer> TRoomPlayers::GetRoomPlayerByIndex(qint32 seat) const {
    return seat >= 0 && seat < Count() ? FSeats[seat].Get() : nullptr;
}

Ptr<TRoomPlayer> TRoomPlayers::GetRoomPlayerByIdentifier(quint32 identifier0, quint32 identifier1) const {
    for (TRoomPlayer* player : Occupants())
        if (player->Identifier0() == identifier0 && player->Identifier1() == identifier1) return player;
    return nullptr;
}

QList<TRoomPlayer*> TRoomPlayers::Occupants() const {
    QList<TRoomPlayer*> occupants;
    for (const auto& player : FSeats)
        if (player) occupants.append(player.Get());
    return occupants;
}

void TRoomPlayers::Seat(qint32 seat, const Ref<TRoomPlayer>& player) {
    if (seat < 0 || seat >= CAPACITY) return;
    // Seating someone at 2 in a room without entries makes three of them, the first two null.
    if (seat >= Count()) FSeats.resize(seat + 1);
    FSeats[seat] = player;
}

void TRoomPlayers::Delete(qint32 seat) {
    if (seat >= 0 && seat < Count()) FSeats[seat] = nullptr;
}

void TRoomPlayers::DeleteRoomPlayerByIdentifier(quint32 identifier0, quint32 identifier1) {
    if (const auto player = GetRoomPlayerByIdentifier(identifier0, identifier1))
        FSeats.removeIf([&](const Ref<TRoomPlayer>& each) { return each.Get() == player.Get(); });
}

void TRoomPlayers::ExchangeSequence(qint32 seatA, qint32 seatB) {
    if (std::min(seatA, seatB) < 0 || std::max(seatA, seatB) >= CAPACITY) return;
    // Both places must exist before the swap. With only seat 0 in the list, exchanging 0 and 2
    // grows it to 3 and leaves the member at 2, with PositionIndex 2.
    if (std::max(seatA, seatB) >= Count()) FSeats.resize(std::max(seatA, seatB) + 1);
    FSeats.swapItemsAt(seatA, seatB);
    for (const qint32 seat : {seatA, seatB})
        if (FSeats[seat]) FSeats[seat]->PositionIndex = seat;
}
