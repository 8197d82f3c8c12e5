#pragma once

#include "Platform/Text.h"

#include <QHash>

// A table of content/tables as text, by the rows' numbers: `TableCells(u"Article"_s)[14100001][u"Name"_s]`.
const QHash<quint32, QHash<QString, QString>>& TableCells(const QString& table);
