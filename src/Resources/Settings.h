#pragma once

#include "Platform/Fields.h"

// What differs from one installation to the next: each setting with its name and its default. They belong to the
// process and are set before anything reads them, by name with SetFieldByName.
struct Settings {
    QString Site = u"http://127.0.0.1:8123/"_s; // the site's root; HTTPS, unless it is on this machine
    QString Holder = u"parametros"_s;           // the game page's element that carries the launch parameters
    QString ConsoleCode = u"pelican52"_s;       // unlocks the debug console, and opens what it exports
    QString Community = u"http://127.0.0.1:8123/comunidade"_s; // where players meet, unless the site says so
    template <class V> void Fields(V& v) {
        v("site", Site)("holder", Holder)("console-code", ConsoleCode)("community", Community);
    }

    static Settings& Current() {
        static Settings settings;
        return settings;
    }
};
