#pragma once

#include "content/Modules.h"

#include <QImage>

// `Preview({"MC_Mail", "MC_Mail:2"})`: classes, and frames of classes, on one sheet with their names; a single one as
// it is. Without names: every class there is. A file of a texture or an effect stands for all its pictures.
QImage Preview(const QString& content, QStringList names, double scale = 1);
QImage PreviewEffects(const QString& content);                 // all animated effects with all their frames
QImage PreviewSkins(const QString& content, double scale = 1); // all common skins with all their frames
