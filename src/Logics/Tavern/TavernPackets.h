#pragma once

#include "Platform/Fields.h"

// The tavern's finger-guessing game against one opponent.
struct TMoraPacket {
    quint32 TavernHeroId = 0; // the opponent's row
    bool IsMoraWin = false;
    quint32 ReturnMoney = 0;
    template <class V> void Fields(V& v) {
        v("TavernHeroId", TavernHeroId)("IsMoraWin", IsMoraWin)("ReturnMoney", ReturnMoney);
    }
};

// Souls that a game has won.
struct TMoraSoul {
    quint32 SoulType = 0; // 3 blue, 4 purple, 5 gold, 6 orange
    quint32 SoulCount = 0;
    template <class V> void Fields(V& v) { v("SoulType", SoulType)("SoulCount", SoulCount); }
};

// A line of the log. It tells of one kind of soul.
struct TReportList : TMoraSoul {
    quint32 Time = 0;     // server time
    quint32 MoraType = 0; // 0 normal, 1 advance, 2 ten, 3 ten wins, 4 violent
    template <class V> void Fields(V& v) {
        v("Time", Time)("MoraType", MoraType)("Souls", As<LastSoul>(SoulOf(*this)));
    }

private:
    struct LastSoul { // of a list
        static void Read(ByteBuffer& from, TMoraSoul& field) {
            QList<TMoraSoul> souls;
            Counted<quint16>::Read(from, souls);
            field = souls.isEmpty() ? TMoraSoul() : souls.last();
        }
        static void Write(ByteBuffer& to, const TMoraSoul& field) { Counted<quint16>::Write(to, QList{field}); }
    };
    static TMoraSoul& SoulOf(TReportList& report) { return report; }
};
