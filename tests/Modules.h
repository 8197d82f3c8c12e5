#pragma once

#include "Platform/Display/Module.h"
#include "content/Modules.h"

#include <map>

// Loads the interface modules of content/ whose folders have this in their names, as the client would get them:
//
//     LoadModules(u"-Mail"_s);
inline void LoadModules(const QString& part) {
    static std::map<QString, QByteArray> packed; // for all tests of this program
    for (const ModuleSource& module : FindModules(u"content"_s)) {
        if (!module.Folder.contains(part)) continue;
        QByteArray& bytes = packed[module.Folder];
        if (bytes.isEmpty()) {
            static Skins skins(u"content"_s);
            bytes = Module::Pack(MakeModule(skins, module.Folder, module.Classes));
        }
        SModules->Add(Create<Module>(bytes));
    }
}

// Those that the game loads by itself, for the bars of the lobby, the curtain of the battles and whatever else is
// always there.
inline void LoadLobbyModules() {
    for (const QString& module : {u"-Common"_s, u"-Shortcut"_s, u"02000000-Unlock"_s, u"-MainScene"_s, u"-Inspector"_s,
                                  u"-FreshGuide"_s, u"00000001-Chat"_s, u"-Loading"_s})
        LoadModules(module);
}
