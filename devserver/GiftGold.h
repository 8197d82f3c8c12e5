#pragma once

#include "devserver/Player.h"

// A price for which gift certificates count as gold. They go first.
inline void PayWithGifts(Player& player, quint64 price) {
    using namespace CONST_CHARACTER;
    const quint64 gifts = std::min<quint64>(price, player.Amount(BASEINFOINDEX_GiftCertificate));
    player.Pay(BASEINFOINDEX_Gold, price - gifts); // refuses before anything is gone
    player.Pay(BASEINFOINDEX_GiftCertificate, gifts);
}
