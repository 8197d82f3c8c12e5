#pragma once

#include "Platform/Errors.h"

#include <QDir>
#include <QFile>
#include <QTemporaryDir>

// A content folder of a test's own.
class Folder {
public:
    void Write(const QString& path, const QString& text) const {
        const QString file = FDirectory.filePath(path);
        QDir().mkpath(QFileInfo(file).path());
        QFile to(file);
        if (!to.open(QIODevice::WriteOnly)) throw Failure(file);
        to.write(text.toUtf8());
    }
    // A file with this between its <svg> tags.
    void WriteSvg(const QString& path, const char* content) const {
        Write(path, u"<svg xmlns=\"http://www.w3.org/2000/svg\" width=\"100\" height=\"50\">\n%1</svg>"_s.arg(
                        QString::fromUtf8(content)));
    }
    QString Path() const { return FDirectory.path(); }

private:
    QTemporaryDir FDirectory;
};

// What goes wrong when it runs, or nothing.
template <class F> std::string ErrorOf(F&& run) {
    try {
        run();
    } catch (const Failure& failure) {
        return failure.what();
    }
    return {};
}
