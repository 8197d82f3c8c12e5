#pragma once

#include <QtGlobal>

// What the formation's tip tells of a blood soul.
struct DataStructureForBloodSoul {
    qint32 SoulId = 0;
    qint32 CurExp = 0;
    qint32 goldTimes = 0; // practices for gold
    qint32 type = 0;
};
