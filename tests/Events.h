/*
 * Builds boxes for event tests and turns a list of statuses into boxes and back, so that a test
 * can compare many boxes as plain numbers.
 */
#pragma once

#include "Game.h"
#include "Logics/Exercise/TBaseBox.h"

// What tests of events need: boxes, and what stands in them.
class Events : public Game {
protected:
    static Ref<TBaseBox> Box(qint32 price, qint32 status = 0, qint32 count = 0) {
        const auto box = Create<TBaseBox>();
        box->Price = price;
        box->Status = status;
        box->Count = count;
        return box;
    }
    // The boxes keep the order of the list, and each has price 0 and count 0.
    static TBoxes WithStatuses(const QList<qint32>& statuses) {
        TBoxes boxes;
        for (const qint32 status : statuses) boxes += Box(0, status);
        return boxes;
    }
    static QList<qint32> Statuses(const TBoxes& boxes) {
        QList<qint32> statuses;
        for (const auto& box : boxes) statuses += box->Status;
        return statuses;
    }
};
