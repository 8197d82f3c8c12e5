#pragma once

#include "content/Svg.h"

#include <QHash>
#include <QSet>

// Reads the SVG files of a content folder and puts the skins in their places.
class Skins {
public:
    explicit Skins(const QString& folder) : FFolder(folder) {}

    // The file with every `use` replaced by what it stands for. Its gradients are named for all files.
    Element Compose(const QString& path);
    // The common skins, as `skins.svg#Panel`, and one of them by itself.
    QStringList Names();
    Element Sample(const QString& name);

    const Element& Gradient(const QString& name) const;

private:
    struct File {
        Element Root;
        QHash<QString, const Element*> Groups;
    };

    File& Open(const QString& path);
    void NameGradients(File& file, const QString& path);
    const Element& Find(const Element& use, const QString& from, QString& path);
    void Expand(Element& element, const QString& path);
    QList<Element> Placed(const Element& use, const QString& path);
    Element PutIn(const Element& use, const QString& path);
    Element PutInFile(const Element& use, const QString& path);
    void Replace(Element& group, const Element& use);

    QString FFolder;
    QHash<QString, std::shared_ptr<File>> FFiles;
    QHash<QString, Element> FGradients;
    int FDepth = 0;          // of skins in skins
    QSet<QString> FReplaced; // the rules of `data-replace` that have found something
};
