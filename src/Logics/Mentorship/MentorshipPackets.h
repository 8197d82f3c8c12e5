#pragma once

#include "Platform/Fields.h"

// A player who can be arrested, rescued or called for help.
struct TMentorshipPlayer {
    quint32 ID0 = 0, ID1 = 0;
    QString Name;
    quint32 Level = 0;
    QString GuildName, MasterName;
    quint32 HeroID = 0; // his main one
    template <class V> void Fields(V& v) {
        v("ID0", ID0)("ID1", ID1)("Name", Name)("Level", Level)("GuildName", GuildName)("MasterName", MasterName);
        v("HeroID", HeroID);
    }
};
struct TMentorshipPlayers {
    QList<TMentorshipPlayer> Players;
    template <class V> void Fields(V& v) { v("Players", As<Counted<quint16>>(Players)); }
};

struct TInteractionLog {
    struct TEntry {
        quint32 Time = 0, Message = 0; // the row of what was done
        QString Who, Whom;
        template <class V> void Fields(V& v) { // saves have these names
            v("Time", Time)("Message", Message)("Master", Who)("Disciple", Whom);
        }
    };
    QList<TEntry> Entries; // the newest first
    template <class V> void Fields(V& v) { v("Entries", As<Counted<quint16>>(Entries)); }
};

struct TMentorshipCommand {
    quint8 Command = 0, Detail = 0; // COMMAND_*, and the kind of interaction
    quint32 ID0 = 0, ID1 = 0;
    template <class V> void Fields(V& v) { v("Command", Command)("Detail", Detail)("ID0", ID0)("ID1", ID1); }
};

struct TMentorshipExp {
    quint32 Command = 0, ID0 = 0, ID1 = 0;
    quint32 StartWorkTime = 0, DrawTime = 0, TodayGetExp = 0, Reserved = 0, AddUpExp = 0;
    template <class V> void Fields(V& v) {
        v("Command", Command)("ID0", ID0)("ID1", ID1)("StartWorkTime", StartWorkTime)("DrawTime", DrawTime);
        v("TodayGetExp", TodayGetExp)("Reserved", Reserved)("AddUpExp", AddUpExp);
    }
};
