#pragma once

#include "Platform/Owner.h"

#include <QString>

// Tells the site a line: about an error, or how the game performs. The root ends with a slash. Nobody waits for the
// answer, and a line that gets lost stays lost.
void SendReportLine(Owner* owner, const QString& root, qint32 number, const QString& summary, const QString& details);
