#pragma once

#include <QtGlobal>

// The war of the servers.
namespace CONST_CROSSSERVERWAR {
inline constexpr quint32 RESOURCESID_Swf_CrossServerWar = 0x07000029;

// Its ladders.
inline constexpr quint8 TYPE_CommonChallenge = 0; // step by step
inline constexpr quint8 TYPE_DizozChallenge = 1;  // skips steps; it must be opened first

// The windows beside it.
inline constexpr quint32 TYPE_Explanation = 0;
inline constexpr quint32 TYPE_Rankings = 1;
inline constexpr quint32 TYPE_Cheers = 2;
inline constexpr quint32 TYPE_SoulExchange = 3;
inline constexpr quint32 TYPE_TokenExchange = 4;

// What one pays with in an exchange.
inline constexpr quint8 EXCHANGE_Token = 1;
inline constexpr quint8 EXCHANGE_Soul = 2;
// What an offer for souls brings (TGSPVP_GemExchange::Type).
inline constexpr quint32 OFFER_Item = 1;
inline constexpr quint32 OFFER_Hero = 2;
} // namespace CONST_CROSSSERVERWAR
