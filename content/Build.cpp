/*
 * Turns the sources in the content folder into the files the game loads, and publishes them in
 * numbered versions. BuildContent collects everything in memory, kind by kind, as a list of paths
 * and bytes; Publish compares it with what the last version holds and writes only what differs.
 * PublishChanges is the way in that saves work: under a lock, it builds only if the state of the
 * sources differs from the one it has noted. Faults are thrown as Failure, and as all is built
 * before anything is published, a faulty source leaves the published version as it was.
 */
#include "content/Build.h"

#include "Platform/Display/Module.h"
#include "Platform/Display/Stage.h"
#include "content/Effects.h"
#include "content/Links.h"
#include "content/Modules.h"
#include "content/Sound.h"
#include "content/Tables.h"
#include "content/Texture.h"

#include <QBuffer>
#include <QCoreApplication>
#include <QCryptographicHash>
#include <QDateTime>
#include <QDir>
#include <QDirIterator>
#include <QLockFile>
#include <QPainter>
#include <QSvgRenderer>
#include <QXmlStreamReader>

namespace {
QByteArray ReadFile(const QString& path) {
    QFile file(path);
    if (!file.open(QIODevice::ReadOnly)) throw Failure(u"%1 can't be read"_s.arg(path));
    return file.readAll();
}

// Makes the folders on the way and replaces an older file. A write that stops short counts as a
// failure, too.
void WriteFile(const QString& path, const QByteArray& bytes) {
    QDir().mkpath(QFileInfo(path).path());
    QFile file(path);
    if (!file.open(QIODevice::WriteOnly) || file.write(bytes) != bytes.size())
        throw Failure(u"%1 can't be written"_s.arg(path));
}

// Eight digits, filled with zeros: 2000 becomes 000007D0.
QString Hex(quint32 id) { return QString::number(id, 16).rightJustified(8, u'0').toUpper(); }

// The files below a folder of the content, in the order of their names, as paths from the content folder.
QStringList FilesIn(const QString& content, const QString& folder, const QString& suffix) {
    QStringList files;
    const QDir root(QDir(content).absolutePath());
    for (QDirIterator all(root.filePath(folder), {u"*"_s + suffix}, QDir::Files, QDirIterator::Subdirectories);
         all.hasNext();) {
        const QString path = root.relativeFilePath(all.next());
        // A name that begins with an underscore is passed over, so such a file can lie among the
        // others without being built.
        if (!QFileInfo(path).fileName().startsWith(u'_')) files += path;
    }
    files.sort();
    // After sorting, files with the same number are neighbours, so comparing each with the one
    // before is enough. What is compared is the path up to the first hyphen:
    // effects/2000-Night.svg and effects/2000-Day.svg clash, but the same number in two different
    // folders does not.
    for (qsizetype i = 1; i < files.size(); ++i) // a copy that was to have one of its own
        if (files[i].contains(u'-') && files[i].section(u'-', 0, 0) == files[i - 1].section(u'-', 0, 0))
            throw Failure(u"%1 and %2 have the same number"_s.arg(files[i - 1], files[i]));
    return files;
}

// Takes what stands before the first hyphen. A name without one is taken whole, with its suffix,
// and therefore fails: even 2000.svg does.
quint32 NumberOf(const QString& path) {
    bool number = false;
    const quint32 id = QFileInfo(path).fileName().section(u'-', 0, 0).toUInt(&number);
    if (!number) throw Failure(u"%1: the name begins with the number, like 2000-Night.svg"_s.arg(path));
    return id;
}

void AddModules(QList<ContentFile>& files, const QString& content, Skins& skins) {
    for (const ModuleSource& module : FindModules(content))
        files += {u"Resources/Swf/%1/%2%3"_s.arg(module.Repository, Hex(module.Id), QString(Module::Suffix)),
                  Module::Pack(MakeModule(skins, module.Folder, module.Classes))};
}

void AddEffects(QList<ContentFile>& files, const QString& content, Skins& skins) {
    const QString table = u"tables/SkillEffectConfig.txt"_s;
    // Stays empty if there is no such table; the effects are then built without the check of their
    // durations.
    TableContent rows;
    if (QFile::exists(content + u'/' + table))
        rows = ReadTable({table, QString::fromUtf8(ReadFile(content + u'/' + table))});
    for (const QString& path : FilesIn(content, u"effects"_s, u".svg"_s)) {
        const quint32 id = NumberOf(path);
        const ModuleFile effect = MakeEffect(skins, path, id);
        for (const TableRow& row : rows.Rows) {
            const QString durations = row.Cells.value(rows.Columns.indexOf(u"Durations"_s));
            // An effect has one class for each frame, and a row with its number must list as many
            // durations: three of them for four frames stop the build. Rows with other numbers are
            // ignored.
            if (const qsizetype count = Value::FromJsonOrNone(durations).Count();
                row.Id == id && count != effect.Classes.size())
                throw Failure(u"%1%2 durations for the %3 frames of %4"_s.arg(row.Place)
                                  .arg(count)
                                  .arg(effect.Classes.size())
                                  .arg(path));
        }
        files += {u"Resources/Swf/Skill/%1%2"_s.arg(Hex(id), QString(Module::Suffix)), Module::Pack(effect)};
    }
}

void AddTextures(QList<ContentFile>& files, const QString& content, Skins& skins) {
    for (const QString& path : FilesIn(content, u"textures"_s, u".svg"_s)) {
        const quint32 id = NumberOf(path);
        // The folder right below textures is kept: textures/City/2000-Night.svg becomes
        // Resources/Textures/City/000007D0.TexClient.
        files += {u"Resources/Textures/%1/%2.TexClient"_s.arg(path.section(u'/', 1, 1), Hex(id)),
                  MakeTexture(skins, path, id)};
    }
}

void AddTables(QList<ContentFile>& files, const QString& content) {
    QList<TableText> texts;
    QString maskwords;
    for (const QString& path : FilesIn(content, u"tables"_s, u".txt"_s)) {
        const QString text = QString::fromUtf8(ReadFile(content + u'/' + path));
        // The masked words have a format of their own and go into a separate file, so they must
        // not get among the tables.
        if (path.endsWith(u"/Maskword.txt")) maskwords = text;
        else texts += {path, text};
    }
    const QByteArray database = MakeDatabase(texts, TableForms()), words = MakeMaskwords(maskwords);
    CheckLinks(content, texts);
    // Both server folders get the same bytes.
    for (const QString& servers : {u"NormalServer"_s, u"CombinServer"_s})
        files += {{u"Resources/Bin/%1/01000000.bin"_s.arg(servers), database},
                  {u"Resources/Bin/%1/02000000.bin"_s.arg(servers), words}};
}

// Music and sounds are written as texts and turned into MP3, named by their numbers; the JSON
// files are passed on unchanged. What goes to `sons` carries false for Versioned, so Publish puts
// it at its plain path instead of into a numbered folder.
void AddSounds(QList<ContentFile>& files, const QString& content) {
    const auto made = [&](const QString& path) {
        return ToMp3(MakeSound(QString::fromUtf8(ReadFile(content + u'/' + path)), path));
    };
    for (const QString& path : FilesIn(content, u"music"_s, u".txt"_s))
        files += {u"Resources/Sound/%1.mp3"_s.arg(NumberOf(path)), made(path)};
    for (const QString& path : FilesIn(content, u"sounds"_s, u".txt"_s))
        files += {u"sons/%1.mp3"_s.arg(NumberOf(path)), made(path), false};
    for (const QString& path : FilesIn(content, u"sounds"_s, u".json"_s))
        files += {u"sons/"_s + QFileInfo(path).fileName(), ReadFile(content + u'/' + path), false};
}

// Pictures that are asked for by their own address, as `fundo/fundo.jpg`.
void AddPictures(QList<ContentFile>& files, const QString& content, Skins& skins) {
    for (const QString& path : FilesIn(content, u"pictures"_s, u".svg"_s)) {
        // Drops the first folder and the four characters of the suffix: pictures/fundo/fundo.svg
        // becomes fundo/fundo, and below fundo/fundo.jpg.
        const QString name = path.section(u'/', 1).chopped(4);
        const ModuleFile module = MakeModule(skins, QFileInfo(path).path(), {QFileInfo(path).completeBaseName()});
        const Ref<DisplayNode> node = Create<Module>(Module::Pack(module))->Make(module.Classes[0].Name);
        QByteArray bytes;
        QBuffer buffer(&bytes);
        // A JPG has no transparency, so the picture is drawn on black.
        DrawToImage(node, node->OwnBounds().size().toSize(), {}, Qt::black).save(&buffer, "JPG", 90);
        files += {name + u".jpg"_s, bytes, false};
    }
}

struct Listed {
    QString Version;
    qint64 Size = 0;
};

// The reverse of WriteList. A list that can't be opened counts as empty, which is the case before
// the first version. The key has to come before the version and the size, because it names the
// entry they are put into.
QHash<QString, Listed> ReadList(const QString& path) {
    QHash<QString, Listed> list;
    QFile file(path);
    if (!file.open(QIODevice::ReadOnly)) return list;
    QXmlStreamReader xml(&file);
    QString key;
    while (!xml.atEnd()) {
        if (xml.readNext() != QXmlStreamReader::StartElement) continue;
        if (xml.name() == u"key") key = xml.readElementText();
        else if (xml.name() == u"version") list[key].Version = xml.readElementText();
        else if (xml.name() == u"size") list[key].Size = xml.readElementText().toLongLong();
    }
    return list;
}

// Goes by the order of the files, not of the hash, so equal input gives equal text. Each versioned
// file must have its entry in the list; a missing one would be written without a version and with
// size 0.
QByteArray WriteList(const QList<ContentFile>& files, const QHash<QString, Listed>& list) {
    QByteArray text;
    QXmlStreamWriter xml(&text);
    xml.setAutoFormatting(true);
    xml.writeStartDocument();
    xml.writeStartElement(u"Resources"_s);
    for (const ContentFile& file : files) {
        if (!file.Versioned) continue;
        xml.writeStartElement(u"Data"_s);
        xml.writeTextElement(u"key"_s, file.Path);
        xml.writeTextElement(u"version"_s, list[file.Path].Version);
        xml.writeTextElement(u"size"_s, QString::number(list[file.Path].Size));
        xml.writeEndElement();
    }
    xml.writeEndDocument();
    return text;
}

// Which files there are, and when each was last touched. That time can't be set: an older file that is put in the place
// of another one counts as touched, too.
QByteArray StateOf(const QString& content) {
    // The program itself is one of the files, so a newly built one makes the content be built
    // again even if no source has changed.
    QStringList files{QCoreApplication::applicationFilePath()};
    for (QDirIterator all(content, QDir::Files, QDirIterator::Subdirectories); all.hasNext();) files += all.next();
    // Folders are listed in no fixed order, and the hash depends on it. The contents of the files
    // aren't read, which keeps this quick.
    files.sort();
    QCryptographicHash hash(QCryptographicHash::Sha1);
    for (const QString& path : files) {
        const QFileInfo file(path);
        const qint64 touched = file.metadataChangeTime().toMSecsSinceEpoch();
        hash.addData(u"%1 %2 %3\n"_s.arg(path).arg(file.size()).arg(touched).toUtf8());
    }
    return hash.result().toHex();
}

// 0 stands for nothing published yet, so the first version is 1.
quint32 VersionIn(const QString& folder) {
    const QString newest = folder + u"/version.txt"_s;
    return QFile::exists(newest) ? ReadFile(newest).trimmed().toUInt() : 0;
}
} // namespace

QList<ContentFile> BuildContent(const QString& content) {
    Skins skins(content);
    QList<ContentFile> files;
    AddTables(files, content); // first: its faults are found at once
    AddModules(files, content, skins);
    AddEffects(files, content, skins);
    AddTextures(files, content, skins);
    AddSounds(files, content);
    AddPictures(files, content, skins);
    return files;
}

// Each version has a folder that holds only what changed with it; its list names, for every
// versioned file, the version where the bytes lie. If version 3 is followed by one changed file,
// that file goes to folder 4, and the others keep the number they had. Returns the version that is
// now the newest, which is the old one if nothing changed.
quint32 Publish(const QList<ContentFile>& files, const QString& folder) {
    const auto listPath = [&](quint32 version) { return u"%1/%2/resource_%2.xml"_s.arg(folder).arg(version); };
    const quint32 before = VersionIn(folder), next = before + 1;
    const QHash<QString, Listed> old = ReadList(listPath(before));
    QHash<QString, Listed> list;
    bool changed = false;
    for (const ContentFile& file : files) {
        // These have one fixed place, are written each time and never lead to a new version by
        // themselves.
        if (!file.Versioned) {
            WriteFile(folder + u'/' + file.Path, file.Bytes);
            continue;
        }
        const QString known = u"%1/%2/%3"_s.arg(folder, old[file.Path].Version, file.Path);
        // Compared with the published bytes themselves, not with their size. If the old copy is
        // gone, the file is published again.
        if (old.contains(file.Path) && QFile::exists(known) && ReadFile(known) == file.Bytes) {
            list[file.Path] = old[file.Path];
            continue;
        }
        changed = true;
        list[file.Path] = {QString::number(next), file.Bytes.size()};
        WriteFile(u"%1/%2/%3"_s.arg(folder).arg(next).arg(file.Path), file.Bytes);
    }
    // A file that was removed changes no other one, but leaves the new list shorter than the old,
    // such as 9 entries instead of 10; that needs a new version as well.
    if (!changed && list.size() == old.size()) return before;
    WriteFile(listPath(next), WriteList(files, list));
    // Written last, so it never names a version whose files or list are still missing. If the work
    // breaks off before, the old version stays in force and the next run uses the same number
    // again.
    WriteFile(folder + u"/version.txt"_s, QByteArray::number(next));
    return next;
}

quint32 PublishChanges(const QString& content, const QString& folder) {
    // The lock lies in this folder, so the folder has to exist first. The lock is released on
    // every way out, also when the build throws.
    QDir().mkpath(folder);
    QLockFile lock(folder + u"/lock"_s); // whoever comes second finds it done
    lock.setStaleLockTime(0);            // however long it takes, while its owner lives
    if (!lock.lock()) throw Failure(u"%1 can't be written"_s.arg(folder));
    const QString mark = folder + u"/built.txt"_s;
    const QByteArray state = StateOf(content); // before it is read: what changes meanwhile is built the next time
    if (QFile::exists(mark) && ReadFile(mark) == state) return VersionIn(folder);
    // Until the build is done there is no mark, so one that fails or breaks off is repeated by the
    // next call.
    QFile::remove(mark);
    const quint32 version = Publish(BuildContent(content), folder);
    // Only after everything was published, and with the state taken before the build.
    WriteFile(mark, state);
    return version;
}
