#pragma once

#include "Platform/Text.h"

// Names by which the client and its decoding worker find their channels, buffers and messages.
namespace CONST_WORKER {
inline constexpr Text SHARED_MainToBack = u"MainToBack";
inline constexpr Text SHARED_BackToMain = u"BackToMain";
inline constexpr Text SHARED_BmpDataRGB_Bytes = u"BmpDataRGBBytes";
inline constexpr Text SHARED_BmpDataAlpha_Bytes = u"BmpDataAlphaBytes";
inline constexpr Text SHARED_BmpData_Bytes = u"BmpDataBytes"; // and a number from 0 to 99
inline constexpr Text MESSAGE_PAKDECODER_START = u"PerformPakDecoder_Start";
inline constexpr Text MESSAGE_PAKDECODER_COMPLETED = u"PerformPakDecoder_Completed";
} // namespace CONST_WORKER
