#pragma once

#include "Logics/Exercise/TTicketDraw.h"

// A draw of tickets that are paid for with boxes.
class TCornucopia : public TTicketDraw {
public:
    qint32 CurCount = 0; // tickets to be had
    qint32 BoxType = 0, BoxPrice = 0, BoxCount = 0;
    TInventories ShowItems;

    bool CanCollect() override { return CurCount > 0 && SelectedCount < MaxCount; }
};
