/*
 * Loads the settings once per process from a JSON file, found by climbing from the program's
 * folder, and lets named values replace them; the password comes only from the environment.
 */
#include "Resources/Settings.h"

#include <QCoreApplication>
#include <QDir>
#include <QFile>

#include <cstdlib>
#include <cstring>

Settings& Settings::Current() {
    static Settings settings = Load();
    return settings;
}

Settings Settings::Load() {
    const QString name = u"client.json"_s;
    // Outside the try, so that NotInstalled reaches the caller as its own type and isn't rewrapped
    // as a plain Failure.
    const QByteArray text = ReadFile(name);
    Settings settings;
    try {
        const Value file = Value::FromJson(text);
        for (const auto& [setting, value] : file.AsRecord()) settings.Set(setting, value.ToText());
    } catch (const Failure& error) {
        throw Failure(u"settings/%1: %2"_s.arg(name, error.What()));
    }
    return settings;
}

void Settings::Set(const QString& name, const QString& value) {
    if (!SetFieldByName(*this, name, value)) throw Failure(u"There is no setting %1"_s.arg(name));
}

// What the program was started with can be read from outside as long as it runs, also when it is unset.
void Settings::TakePassword() {
    constexpr const char* name = "GAME_PASSWORD";
    char* const value = getenv(name);
    if (!value) return;
    Password = QString::fromLocal8Bit(value);
    // The copy above must come first, and the overwriting before the unsetting, after which the
    // pointer may no longer be valid.
    std::fill_n(value, strlen(value), '\0');
    qunsetenv(name);
}

QByteArray Settings::ReadFile(const QString& name) { return ReadInstalled({u"settings/"_s + name}); }

QByteArray Settings::ReadInstalled(const QStringList& paths) {
    QDir folder(QCoreApplication::applicationDirPath());
    do
        for (const QString& path : paths) {
            QFile file(folder.filePath(path));
            // A file that can't be opened counts as absent, and the search goes on.
            if (file.open(QIODevice::ReadOnly)) return file.readAll();
        }
    while (folder.cdUp());
    throw NotInstalled(paths.first() + u" is missing"_s);
}
