#pragma once

#include <QList>
#include <QString>

class DisplayNode;

// Counts what stands on the stage, for the reports.
namespace StageCensus {
struct TCount {
    qint32 Objects = 0;
    qint32 Visible = 0;                    // with everything above them
    qint32 Playing = 0, PlayingHidden = 0; // clips
};
TCount Count(const DisplayNode& root);

struct TEntry {
    QString Name; // its class, with the name of a part of a skin; "~" when it is hidden
    qint32 Objects = 0, Children = 0;
    const DisplayNode* Node = nullptr;
};
using TEntries = QList<TEntry>;
TEntries ChildrenBySize(const DisplayNode& parent); // the largest first

QString Describe(const TEntry& layer); // what is large in it, and in that
} // namespace StageCensus
