/*
 * Finds the modules of a content folder by the names of folders and files, and builds one module
 * out of its SVG files. FindModules only lists what there is and refuses names that clash; the
 * files are composed in MakeModule.
 */
#include "content/Modules.h"

#include <QDir>

QList<ModuleSource> FindModules(const QString& content) {
    QList<ModuleSource> modules;
    // Spans all repositories, as a class name may be used only once in the whole content.
    QHash<QString, QString> folders;
    const QDir root(content + u"/modules"_s);
    for (const QString& repository : root.entryList(QDir::Dirs | QDir::NoDotAndDotDot))
        for (const QString& name : QDir(root.filePath(repository)).entryList(QDir::Dirs | QDir::NoDotAndDotDot)) {
            ModuleSource module{repository, 0, u"modules/%1/%2"_s.arg(repository, name), {}};
            bool number = false;
            // The number is hexadecimal: 07000038 is 117440568.
            module.Id = name.section(u'-', 0, 0).toUInt(&number, 16);
            if (!number) throw Failure(u"%1: a module's folder is named like 07000038-Mail"_s.arg(module.Folder));
            // Numbers only have to differ within one repository.
            for (const ModuleSource& other : modules)
                if (other.Repository == repository && other.Id == module.Id)
                    throw Failure(u"%1 and %2 have the same number"_s.arg(other.Folder, module.Folder));
            for (const QString& file : QDir(content + u'/' + module.Folder).entryList({u"*.svg"_s}, QDir::Files)) {
                if (file.startsWith(u'_')) continue;
                const QString exported = file.chopped(4);
                if (folders.contains(exported))
                    throw Failure(u"%1 is exported by %2 and by %3"_s.arg(exported, folders[exported], module.Folder));
                folders.insert(exported, module.Folder);
                module.Classes += exported;
            }
            modules += module;
        }
    return modules;
}

// One Parts takes all classes, so equal drawings and text formats are stored once for the module.
ModuleFile MakeModule(Skins& skins, const QString& folder, const QStringList& classes) {
    Parts parts(skins);
    for (const QString& name : classes) parts.AddClass(name, skins.Compose(u"%1/%2.svg"_s.arg(folder, name)));
    return parts.Module();
}
