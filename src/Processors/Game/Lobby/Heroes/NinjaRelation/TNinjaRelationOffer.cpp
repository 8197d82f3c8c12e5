/*
 * Works out what one kind of gift costs, yields and is called, how much of it the player has, and
 * how often a bond can take it. An offer is a snapshot: after a gift or a change of stock, Of has
 * to be called again.
 */
#include "Processors/Game/Lobby/Heroes/NinjaRelation/TNinjaRelationOffer.h"

#include "Logics/Characters/TCharacter.h"
#include "Logics/DatebaseVO/VO/TextRows.h"
#include "Logics/TLogicsCore.h"
#include "Processors/Game/Lobby/Heroes/NinjaRelation/NinjaRelationPackets.h"
#include "Resources/Strings/STRING_COMMON.h"
#include "Resources/Strings/STRING_NINJARELATION.h"

namespace {
constexpr Text Names[] = {STRING_COMMON::ITEMNAME_BlueSoul, STRING_COMMON::ITEMNAME_PurpleSoul,
                          STRING_COMMON::ITEMNAME_GoldenSoul, STRING_NINJARELATION::STRING_RedSoul,
                          STRING_COMMON::ITEMNAME_Gold};
static_assert(std::size(Names) == std::size(NinjaRelationGifts));
// Must rise, so that Counts yields its choices in order.
constexpr quint32 Several[] = {10, 50};
} // namespace

bool TNinjaRelationOffer::IsGold() const {
    return NinjaRelationGifts[Kind].Money == CONST_CHARACTER::BASEINFOINDEX_Gold;
}

TNinjaRelationOffer TNinjaRelationOffer::Of(quint32 kind) {
    const TNinjaRelationGiftKind& gift = NinjaRelationGifts[kind];
    const auto value = [](quint32 key) { return Configured(key); };
    TNinjaRelationOffer offer{kind, value(gift.Open) != 0, value(gift.Expend), value(gift.GetExp), 0, Names[kind]};
    const auto character = SLogicsCore->Character();
    // For souls the kind doubles as the index of the stock; gold is kept elsewhere.
    offer.Have = offer.IsGold() ? character->CreditGold() : character->GetHeroSoulByIndex(qint32(kind));
    return offer;
}

quint32 TNinjaRelationOffer::Needed(const TNinjaGroupBuff& bond) const {
    // Rounded up, so that the last gift may overshoot: 95 left at 10 each makes (95 + 9) / 10 = 10
    // times. A gift without experience gives 0 and avoids the division.
    return Exp == 0 ? 0 : (bond.ExpLeft() + Exp - 1) / Exp;
}

QList<quint32> TNinjaRelationOffer::Counts(const TNinjaGroupBuff& bond) const {
    const quint32 needed = Needed(bond);
    QList<quint32> counts;
    // If 30 are needed the choices are 10 and 30. If 50 are needed they are 10 and 50, with 50
    // coming from the line below and not twice. If 1 is needed there are none.
    for (const quint32 count : Several)
        if (count < needed) counts += count;
    if (needed > 1) counts += needed;
    return counts;
}
