#pragma once

#include "Platform/Display/ModuleFile.h"
#include "content/Skins.h"

// Builds a module out of composed classes. Whatever has a name, a kind or frames becomes a part; what is only drawn
// between parts is merged into one drawing.
class Parts {
public:
    explicit Parts(const Skins& skins) : FSkins(skins) {}

    void AddClass(const QString& name, const Element& root);
    const ModuleFile& Module() const { return FModule; }

private:
    void AddChildren(ModulePart& part, const Element& group, const QTransform& matrix, QList<Element>& shapes);
    void Flush(ModulePart& part, QList<Element>& shapes);
    ModulePart MakePart(const Element& element, const QTransform& matrix);
    QPointF MakeText(ModulePart& part, const Element& element); // gives its corner
    qint32 AddDrawing(const QList<Element>& shapes);

    const Skins& FSkins;
    ModuleFile FModule;
    QHash<QString, qint32> FDrawings;
};
