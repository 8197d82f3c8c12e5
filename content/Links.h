#pragma once

#include "content/Tables.h"

// What the rows of the tables name must be there: other rows, and pictures. Throws with a line for each that isn't, and
// for what can't be so beside the other rows.
void CheckLinks(const QString& content, const QList<TableText>& tables);
