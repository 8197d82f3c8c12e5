/*
 * Describes what the magic window and the server tell each other. Each struct names its members to
 * a visitor in Fields, and the Exchange constants below tie such structs to the pair of packet
 * numbers for request and answer. A member that isn't passed on in Fields stays unknown to the
 * visitor and keeps its default.
 */
#pragma once

#include "Foundation/Network/Exchange.h"
#include "Logics/Magic/TMagicData.h"
#include "Resources/Constants/CONST_NETWORK.h"

struct TMagicEnergies {
    TMagics Magics;
    quint32 SilverPracticeCount = 0;
    template <class V> void Fields(V& v) {
        // The magics pass their own fields to the same visitor, ahead of the count.
        Magics.Fields(v);
        v("SilverPracticeCount", SilverPracticeCount);
    }
};
struct TMagicPractice {
    quint32 Kind = 0, Index = 0, Count = 1; // CONST_MAGIC::TYPE_*; which of his energies
    template <class V> void Fields(V& v) { v("Kind", Kind)("Index", Index)("Count", Count); }
};
struct TMagicPractised {
    quint32 Kind = 0, LittleCriticals = 0, BigCriticals = 0, Index = 0;
    quint32 MagicID = 0; // its level now
    quint32 Gained = 0, CurExp = 0, Count = 0;
    template <class V> void Fields(V& v) {
        v("Kind", Kind)("LittleCriticals", LittleCriticals)("BigCriticals", BigCriticals)("Index", Index);
        v("MagicID", MagicID)("Gained", Gained)("CurExp", CurExp)("Count", Count);
    }
};
struct TMagicFought {
    quint32 StageID = 0; // to fight next
    bool Won = false;
    template <class V> void Fields(V& v) { v("StageID", StageID)("Won", Won); }
};
struct TMagicUpdate {
    quint32 Index = 0, MagicID = 0;
    template <class V> void Fields(V& v) { v("Index", Index)("MagicID", MagicID); }
};

namespace Magic {
using namespace CONST_NETWORK;
// The first type is what goes out, the second what comes back; TNothing stands for a request
// without contents.
inline constexpr Exchange<TNothing, TMagicEnergies, void> InitEnergy{PACKETID_CS_Magic_InitEnergyReq,
                                                                     PACKETID_SC_Magic_InitEnergyRet};
inline constexpr Exchange<TMagicPractice, TMagicPractised> Levelup{PACKETID_CS_Magic_LevelupReq,
                                                                   PACKETID_SC_Magic_LevelupRet};
// The answer is a bare number, whereas a fight's answer also tells whether it was won.
inline constexpr Exchange<TNothing, quint32, void> InitStage{PACKETID_CS_Magic_InitStageReq,
                                                             PACKETID_SC_Magic_InitStageRet};
inline constexpr Exchange<TNothing, TMagicFought> StageFight{PACKETID_CS_Magic_StageFightReq,
                                                             PACKETID_SC_Magic_StageFightRet};
} // namespace Magic
