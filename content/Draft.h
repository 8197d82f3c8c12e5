#pragma once

#include "content/Svg.h"

// A first SVG file for an exported class: the parts that a screen asked for and did not find, in that order, with
// fitting skins. `asked` holds a line for each: `button MC_Mail/Btn_Ok`.
QString DraftClass(const QString& name, const QStringList& asked);
