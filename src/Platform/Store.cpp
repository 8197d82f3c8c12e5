/*
 * Keeps named records of values as JSON files, one per name, in a folder that is settled when the
 * first store is opened. Named makes a store once and hands out the same object afterwards; its
 * constructor reads the file, changes stay in memory, and Flush writes the whole record.
 */
#include "Platform/Store.h"

#include "Platform/Errors.h"

#include <QCryptographicHash>
#include <QDir>
#include <QFile>
#include <QFileInfo>
#include <QSaveFile>
#include <QStandardPaths>

#include <map>

namespace {
struct {
    QString Folder;
    std::map<QString, std::unique_ptr<Store>> Open;
} Stores;

// Letters, digits, - and _ stay, all else is escaped: a name can neither leave the folder nor meet another.
QString SafeName(const QString& name) {
    constexpr qsizetype longest = 200; // most file systems take 255 bytes
    // The dot and the tilde are escaped too: "a.b" becomes "a%2Eb".
    const QByteArray utf8 = name.toUtf8(), safe = utf8.toPercentEncoding({}, ".~");
    if (safe.size() <= longest) return QString::fromLatin1(safe);
    // Names that are merely cut could meet, so 136 characters stay and the 64 hex digits of the
    // full name's hash follow.
    const QByteArray hash = QCryptographicHash::hash(utf8, QCryptographicHash::Sha256).toHex();
    return QString::fromLatin1(safe.left(longest - hash.size()) + hash);
}
} // namespace

Store& Store::Named(const QString& name) {
    auto& store = Stores.Open[name];
    if (!store) {
        if (Stores.Folder.isEmpty())
            Stores.Folder = QStandardPaths::writableLocation(QStandardPaths::AppLocalDataLocation) + u"/stores"_s;
        store.reset(new Store(Stores.Folder + u'/' + SafeName(name) + u".json"_s));
    }
    return *store;
}

Store::Store(QString file) : FFile(std::move(file)) {
    QFile stored(FFile);
    if (stored.open(QFile::ReadOnly)) Replace(Value::FromJsonOrNone(QString::fromUtf8(stored.readAll())));
}

void Store::Replace(Value record) { FAll = record.Is() == Value::Record ? std::move(record) : Value(); }

bool Store::Flush() {
    QDir().mkpath(QFileInfo(FFile).path());
    QSaveFile file(FFile); // the old content stays until the new one is complete
    const QByteArray json = FAll.ToJson();
    if (file.open(QFile::WriteOnly) && file.write(json) == json.size() && file.commit()) return true;
    Report(u"A local store could not be written: %1"_s.arg(file.errorString()));
    return false;
}

// Destroys the open stores: references from Named are dead afterwards, and changes not flushed are
// gone. An empty folder means the default one again.
void Store::UseFolder(const QString& folder) { Stores = {folder, {}}; }
