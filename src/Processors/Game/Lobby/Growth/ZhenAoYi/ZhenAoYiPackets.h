#pragma once

#include "Foundation/Network/Exchange.h"
#include "Resources/Constants/CONST_NETWORK.h"

inline constexpr Exchange<quint32, quint32> ZhenAoYiReform{// a TSkillReform, and the skill that it brings
                                                           CONST_NETWORK::PACKETID_C2S_ZhenAoYi_Reform_Skill,
                                                           CONST_NETWORK::PACKETID_S2C_ZhenAoYi_Reform_Skill};
