#pragma once

#include "Foundation/Registries/TRegistryClass.h"

// Which element follows, in the byte form of a message.
namespace RTTI_HYPERSTRING {
inline constexpr quint32 ELEMENTCLASS_Text = 1;
inline constexpr quint32 ELEMENTCLASS_LinkURL = 2;
inline constexpr quint32 ELEMENTCLASS_Icon = 3;
inline constexpr quint32 ELEMENTCLASS_LinkInventory = 4;
inline constexpr quint32 ELEMENTCLASS_LinkItem = 5;
inline constexpr quint32 ELEMENTCLASS_LinkCharacter = 6;
inline constexpr quint32 ELEMENTCLASS_LinkHero = 7;
inline constexpr quint32 ELEMENTCLASS_LinkEvent = 8;
} // namespace RTTI_HYPERSTRING

// All classes of elements. It is closed.
class TRTTIHyperStringElement : public TRegistryClassManual {
public:
    TRTTIHyperStringElement();
    bool Register(quint32, const TClass&) override { return false; }
};
