#pragma once

#include "Platform/Fields.h"

// The mystics, effects that the player raises with points. He gets the points for materials that he is offered.
class TNijiaMysticData {
public:
    static constexpr qint32 MAX_Material_Count = 9, MAX_Mystic_Count = 8, MAX_Refresh_Count = 8;

    QList<quint32> MysticPointVect = QList<quint32>(MAX_Material_Count);    // points of each kind
    QList<quint32> MysticIdVect = QList<quint32>(MAX_Mystic_Count);         // TNijiaMystic; 0: not learnt yet
    QList<quint32> RefreshMaterialVect = QList<quint32>(MAX_Refresh_Count); // offered now; 0: none
    QList<quint32> BoomVect;                                                // what the last making has brought on top
    quint32 CurSelectMystic = 0;                                            // in use
    quint32 FlushTimes = 0, CollectTimes = 0;                               // today

    bool CheckStatus() const; // a reset is free

    // Values beyond those that came stay.
    static void Store(const QList<quint32>& from, QList<quint32>& to) {
        if (to.size() < from.size()) to.resize(from.size());
        std::ranges::copy(from, to.begin());
    }
};
