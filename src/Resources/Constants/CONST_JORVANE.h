#pragma once

#include "Platform/Text.h"

namespace CONST_JORVANE {
inline constexpr quint32 ResourceId = 0x0700004E;
inline constexpr Text MainPanelName = u"MC_Jorvane";

// Configured values.
inline constexpr quint32 JorvaneMoRenOpenCount = 90700001;
inline constexpr quint32 JorvaneBuyCountGoldCount = 90700002;
inline constexpr quint32 JorvanePuTongFanBeiGoldCount = 90700003;
inline constexpr quint32 JorvaneBiDingFanBeiGoldCount = 90700004;
// By the kind of training: the currency, and the prices of one run after the other.
inline constexpr quint32 COSTTYPES[] = {90700011, 90700013, 90700015};
inline constexpr quint32 COSTS[] = {90700012, 90700014, 90700016};

inline constexpr quint32 NODE_First = 10000001; // each next one has the next number
} // namespace CONST_JORVANE
