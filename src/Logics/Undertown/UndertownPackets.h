#pragma once

#include "Logics/DatebaseVO/VO/DungeonRows.h"
#include "Logics/Items/RewardPacket.h"

// A practice layer, and who holds it.
struct TUndertownPracticeListData {
    Ptr<TDungeonsPractise> DungeonsPractiseData; // the layer
    quint32 Identifier0 = 0, Identifier1 = 0;    // 0: nobody
    QString UserName;
    // Server times.
    quint32 PracticeEndTime = 0, FirstOccupyProtectEndTime = 0, AttackedProtectEndTime = 0;
    template <class V> void Fields(V& v) { // the number of the layer follows
        v("Identifier0", Identifier0)("Identifier1", Identifier1)("PracticeEndTime", PracticeEndTime);
        v("UserName", UserName)("FirstOccupyProtectEndTime", FirstOccupyProtectEndTime);
        v("AttackedProtectEndTime", AttackedProtectEndTime);
    }
};

// Something that dropped while the player practised.
struct TUndertownRewardListData {
    quint32 DiaoLuoTime = 0; // server time; it identifies the drop
    quint32 AllPracticeTime = 0;
    quint8 Type = 0;
    QString Name;
    QList<TRewardPacket> AwardVect;
    template <class V> void Fields(V& v) {
        v("DiaoLuoTime", DiaoLuoTime)("AllPracticeTime", AllPracticeTime)("Type", Type)("Name", Name);
        v("AwardVect", As<Counted<qint16>>(AwardVect));
    }
};
