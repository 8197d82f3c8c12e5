#pragma once

#include "Resources/Constants/CONST_EVENTBARS.h"

#include <QHash>

// Which activities of a bar of icons are open. Types that the bar doesn't have are ignored.
class TActivityFlags {
public:
    bool getActivityStatus(quint32 type) const { return FActivityStatus.value(type); }

protected:
    QHash<quint32, bool> FActivityStatus;
};

// The bar of new activities, in two rows. Its icon for more shows from the start.
class TNewActivityModes : public TActivityFlags {
public:
    TNewActivityModes() { SetActivityStatus(CONST_SHORTCUTS::TYPE_NewActiveList_ShowMore, true); }
    void SetActivityStatus(quint32 type, bool open) {
        if (CONST_SHORTCUTS::NEW_ACTIVELIST_TYPE.Contains(type) ||
            CONST_SHORTCUTS::NEW_ACTIVELIST_SECONDARY_TYPE.Contains(type))
            FActivityStatus[type] = open;
    }
};

// The third bar.
class TActivityThirdModes : public TActivityFlags {
public:
    void SetActivityStatus(quint32 type, bool open) {
        if (CONST_SHORTCUTS::ACTIVELIST_THIRD_TYPE.Contains(type)) FActivityStatus[type] = open;
    }
};
