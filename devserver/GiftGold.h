#pragma once

#include "devserver/Player.h"

// A price for which gift certificates count as gold. They go first.
inline void PayWithGifts(Player& player, quint64 price) {
    using namespace CONST_CHARACTER;
    const quint64 gifts = std::min<quint64>(price, player.Amount(BASEINFOINDEX_GiftCertificate));
    player.Pay(BASEINFOINDEX_Gold, price - gifts); // refuses before anything is gone
    player.Pay(BASEINFOINDEX_GiftCertificate, gifts);
}

// How many times he can pay for. Even once may be too dear: that is refused at the till.
inline quint32 TimesFor(const Player& player, quint32 money, quint32 price, quint32 wanted) {
    return quint32(std::clamp<quint64>(player.Amount(money) / std::max(1u, price), 1, std::max(1u, wanted)));
}
