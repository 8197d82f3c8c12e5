#pragma once

#include "Platform/Fields.h"

// What differs from one installation to the next. The values stand in settings/client.json; whoever starts the game may
// change them by name. They belong to the process.
struct Settings {
    QString Site;        // its root; HTTPS, unless it is on this machine. Empty: the game brings its own
    QString Holder;      // the game page's element that carries the launch parameters
    QString ConsoleCode; // unlocks the debug console, and opens what it exports
    QString Community;   // where players meet, unless the site says so
    QString Partner;     // the site to which players can take their accounts
    QString DropLog;     // the hosting page's function that is told of lost connections
    QString Service;     // the phone's library that keeps the game connected while it is minimised
    QString User;        // who is logged in at the start, with the password; empty: whoever types their name
    template <class V> void Fields(V& v) {
        v("site", Site)("holder", Holder)("console-code", ConsoleCode)("community", Community)("partner", Partner)(
            "drop-log", DropLog)("service", Service)("user", User);
    }
    QString Password;    // has no name: it must not stand in a file
    void TakePassword(); // out of GAME_PASSWORD, where nobody finds it afterwards

    static Settings& Current();
    static Settings Load(); // as the file has them
    void Set(const QString& name, const QString& value);

    static QByteArray ReadFile(const QString& name); // of the folder "settings"
    // The first of these files that stands beside the program or in a folder above it, wherever it was started from.
    static QByteArray ReadInstalled(const QStringList& paths);
    struct NotInstalled : Failure {
        using Failure::Failure;
    };
};
